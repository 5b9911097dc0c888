/** A legion's daily boss: the members share its life bar and its loot. */
import { clamp } from '../../../src/basics/numbers';
import { parseRewards } from '../../../src/config/kinds';
import { LeagueBossVo } from '../../../src/config/legion';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  BossCode,
  Duty,
  Rqst13615,
  Rqst13616,
  Rspd13615,
  Rspd13616,
  StruckBossHurtRank,
} from '../../../src/protocol/legion';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import type { World } from '../../core/World';
import { monsterSide, type Side } from '../../fight/sides';
import { standing } from '../account/player';
import { fight, isFighting } from '../battle/battle';
import { give, shown } from '../items/bag';
import { sendMail } from '../social/mail';
import { announce } from '../social/notices';
import { config, type Legion, legionary, seatOf, whoIs } from './legions';
import { stock } from './legionWelfare';

const MAP = 128;
const ROUNDS = 5;
/** A boss lasts this many times its monster's life: it is for a whole legion. */
const TOUGHNESS = 4;
/** What every member who took part adds to everybody's legion coins. */
const SHARE_A_HEAD = 0.05;

const refusals = { BEATEN: 124, NO_FIGHTS_LEFT: 762, SUMMONED: 767, NOT_SUMMONED: 768 };
/** Tells how much of the boss's life a challenge took. */
const BLOW = 775;
const notices = { SUMMONED: 92, BEATEN: 93 };
const VICTORY = 15;

/**
 * A boss of an earlier day counts as none, so nothing has to remove it when the day changes. A
 * boss beaten today is still returned, with a life of 0.
 */
export const bossOf = (world: World, { boss }: Legion) => (boss.day === world.clock.day() ? boss : undefined);

/**
 * Multiplies the hp in place, which relies on monsterSide building a fresh side for each call.
 * Without a life the field stays undefined, which is enough for fullLife, as it reads only the hp.
 */
function sideOf(id: number, life?: number): Side {
  const side = monsterSide(`8*${id}`);
  side.fighters[0].attributes.hp *= TOUGHNESS;
  side.fighters[0].life = life;
  return side;
}

export const fullLife = (id: number) => sideOf(id).fighters[0].attributes.hp;

/** The strongest boss that the legion's level allows. */
const nextBoss = ({ lv }: Legion) =>
  records(LeagueBossVo).findLast(({ condition }) => condition <= lv)?.id ?? config.boss_id;

/**
 * Overwrites the stored boss together with its hits. Callers check bossOf first, since a second
 * call on the same day would restore the full life and forget who had fought.
 */
export function summon(world: World, legion: Legion) {
  const id = nextBoss(legion);
  legion.boss = { id, day: world.clock.day(), life: fullLife(id), hits: [] };
}

/** Counts a member's challenge of a living boss. */
export function wound(world: World, legion: Legion, id: number, damage: number) {
  // Takes the stored boss without looking at its day, so callers must have found it through
  // bossOf.
  const { boss } = legion;
  // Only life that was really there counts: a blow of 500 at a boss with 300 left is credited as
  // 300, and the life ends at exactly 0.
  const hurt = clamp(Math.round(damage), 0, boss.life);
  const own = boss.hits.find((hit) => hit.id === id) ?? { id, hurt: 0, count: 0 };
  // The count before this blow is 0 only for a new entry, which is then added; a known member's
  // entry just counts up.
  if (!own.count++) boss.hits.push(own);
  own.hurt += hurt;
  // The order of this list is the ranking. It has to be right before the spoils are shared,
  // because places are taken from the index.
  boss.hits.sort((a, b) => b.hurt - a.hurt);
  boss.life -= hurt;
  if (!boss.life) shareSpoils(world, legion);
}

/**
 * The depot goes to the legion's stock once, the reward by mail to each player among the hitters.
 * Simulated members get no mail, yet they hold their places and count towards the bonus.
 */
function shareSpoils(world: World, legion: Legion) {
  const { id, hits } = legion.boss;
  const { notes } = recordOf(LeagueBossVo, id)!;
  stock(legion, parseRewards(notes.depot));
  hits.forEach((hit, place) => {
    const player = world.player(hit.id);
    // Else one blow at the boss of each legion in turn would bring the spoils of all.
    if (!player || legionary(player).today.hasSpoils) return;
    legionary(player).today.hasSpoils = true;
    const reward = parseRewards(notes.reward);
    // Only the first reward grows. With 12 hitters, 1000 becomes 1000 * (1 + 12 * 0.05) = 1600.
    reward[0].num = Math.round(reward[0].num * (1 + hits.length * SHARE_A_HEAD));
    sendMail(player, VICTORY, [id, place + 1], reward);
  });
  announce(world, notices.BEATEN, legion.name, id);
}

/**
 * Zero once the player may fight again; any other result makes challenge refuse.
 */
const restsFor = (player: Player) => player.world.clock.until(legionary(player).nextFight, config.fight_cd);

function tellBoss(player: Player) {
  const { legion } = seatOf(player);
  const boss = bossOf(player.world, legion);
  const state = boss
    ? {
        state: 1,
        boss: boss.id,
        life: Math.ceil((100 * boss.life) / fullLife(boss.id)),
        num: boss.hits.length,
      }
    : {};
  // Sends the moment at which the rest ends, not the seconds left, and 0 when there is no rest.
  player.send(new Rspd13615({ ...state, time: restsFor(player) && legionary(player).nextFight }));
}

function challenge(player: Player, id: number) {
  const { world } = player;
  const { legion } = seatOf(player);
  const boss = bossOf(world, legion);
  const own = legionary(player);
  // Also refuses when there is no boss today, as undefined equals no id.
  if (boss?.id !== id) throw new Refusal(refusals.NOT_SUMMONED);
  if (!boss.life) throw new Refusal(refusals.BEATEN);
  if (restsFor(player)) throw new Refusal(sharedTips.BOSS_RESTS);
  // Compares the count before this fight: an allowance of 2 lets counts 0 and 1 through. The rest
  // is checked earlier, so asking too soon uses up no fight.
  if (own.today.fights++ >= config.copyCount(standing(player).vip))
    throw new Refusal(refusals.NO_FIGHTS_LEFT);
  own.nextFight = world.clock.now() + config.fight_cd;
  // The foe starts with the life that earlier challenges have left it.
  const foe = sideOf(id, boss.life);
  fight(player, { map: MAP, foe, rounds: ROUNDS, sparring: true }, ({ won, damage }) => {
    give(player, parseRewards(recordOf(LeagueBossVo, id)!.notes.hit), shown.WITH_BATTLE);
    // Must come before wound, which lowers the boss's life that this line reads. The percentage is
    // at least 1, because 0 means that there is nothing to tell: 10 of 4000 rounds to 0 and is
    // told as 1.
    own.blow = Math.max(1, Math.round((100 * Math.min(damage, boss.life)) / fullLife(id)));
    // A victory takes all the life that is left, whatever damage was counted.
    wound(world, legion, player.id, won ? boss.life : damage);
    tellBoss(player);
  });
}

on(Rqst13615, (player, { code }) => {
  const { world } = player;
  // One field serves three purposes: a code above SUMMON is the id of the boss to fight, SUMMON
  // calls today's boss, and anything lower only asks for the state.
  if (code > BossCode.SUMMON) return challenge(player, code);
  if (code === BossCode.SUMMON) {
    const { legion } = seatOf(player, Duty.DEPUTY, sharedTips.OFFICERS_ONLY);
    if (bossOf(world, legion)) throw new Refusal(refusals.SUMMONED);
    summon(world, legion);
    announce(player, notices.SUMMONED, legion.name, legion.boss.id);
  }
  tellBoss(player);
  // The page asks again once the fight has been watched.
  const own = legionary(player);
  // During the fight the blow stays stored; the first request after it tells the blow once and
  // clears it.
  if (!own.blow || isFighting(player)) return;
  player.tell(BLOW, own.blow);
  own.blow = 0;
});

on(Rqst13616, (player, { boss: asked }) => {
  const { world } = player;
  const { legion } = seatOf(player);
  const boss = bossOf(world, legion);
  // Asking for any boss but today's gets an empty list.
  const hits = boss?.id === asked ? boss.hits : [];
  const list = hits.map(
    ({ id, hurt, count }, place) =>
      new StruckBossHurtRank({ rank: place + 1, name: whoIs(world, legion, id).name, hurt, count }),
  );
  // The rows carry names but no ids, so the player's place is looked up in hits, which has the
  // same order. For someone who has not fought, index -1 finds no row and the defaults of 0 apply.
  const { rank = 0, count = 0, hurt = 0 } = list[hits.findIndex(({ id }) => id === player.id)] ?? {};
  player.send(new Rspd13616({ boss: asked, list, rank, count, hurt }));
});
