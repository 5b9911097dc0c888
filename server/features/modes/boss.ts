/** The timed boss: in its hours it wakes again and again, and a server's players and people wear it down together. */

import { sumOf } from '../../../src/basics/numbers';
import { ActivityVo } from '../../../src/config/activities';
import { Boss_rewardVo, BossVo, TIMED_BOSS } from '../../../src/config/boss';
import { parseRewards } from '../../../src/config/kinds';
import { screens } from '../../../src/config/screens';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  BossAttack,
  BossState,
  Rqst13500,
  Rqst13501,
  Rspd13500,
  Rspd13501,
  StruckBossRank,
} from '../../../src/protocol/boss';
import { StruckReward } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Link } from '../../core/Link';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onEnter, onSecond, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import type { World } from '../../core/World';
import { monsterSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { type Person, peopleOf } from '../account/people';
import { fight } from '../battle/battle';
import { runningEvent } from '../economy/activity/activityHub';
import { powerOf } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { give, money, take } from '../items/bag';
import { sendMail } from '../social/mail';
import { notice } from '../social/notices';

const MAP = 127;
const ROUNDS = 5;
const tips = { ASLEEP: 843 };
const letters = { PLACE: 3, FINAL_BLOW: 4 };
const notices = { STIRS: 70, WAKES: 71, FELLED: 72, LEAVES: 73 };
/** Seconds by which a spawn is announced ahead, and for which a past event is still announced. */
const NEWS = { ahead: 120, fresh: 30 };
const LISTED = 20;

/** The boss scales with its challenger: one point of strength for this much power. */
const POWER_A_STRENGTH = 90;

/** This many of the server's people take part. One strikes every `pause` seconds, for a share of their power. */
const PEOPLE = { count: 12, pause: 10, share: 0.6 };
/** Without players, the people kill it after this share of its stay. */
const FELLED_AFTER = 0.9;

const [boss] = records(BossVo).filter(({ type }) => type === TIMED_BOSS);
const [MULTIPLE, EVERY, STAYS] = [boss.notes.times, boss.notes.every, boss.notes.stays].map(Number);
const opening = openingOf('BOSS');

interface Appearance {
  began: number;
  lv: number;
  life: number;
  fullLife: number;
  /** The share of their power that the people strike for, and the strikes that they have made. */
  share: number;
  strikes: number;
  /** By the id of the player or person. */
  hurts: Record<number, { name: string; hurt: number }>;
  isOver: boolean;
}

interface Lair {
  appearance?: Appearance;
  /** The time of a spawn forced by a developer command. */
  called?: number;
  /** The last waking that was announced ahead. */
  heralded?: number;
  /** The power of the strongest player who has met it. */
  might: number;
  first: string;
  killer: string;
}

const lairs = part('bossLairs', () => ({ bySid: {} as Record<string, Lair> }));
/** In the boss's hours a client asks once as it enters the game, which is no visit. */
const askingByThemselves = new WeakSet<Link>();
const cooldown = part('bossCooldown', () => ({ ends: 0 }));
const restsFor = (player: Player) => player.world.clock.until(cooldown(player).ends, boss.cooling_time);

/** Its spawn times today and tomorrow, in order. */
function wakings({ clock }: World, { called }: Lair): number[] {
  const events = records(ActivityVo).filter(({ module }) => module === screens.BOSS.name);
  const today = clock.dayOf(clock.now());
  const planned = [0, 1].flatMap((days) =>
    events.flatMap(({ opensAt, closesAt }) => {
      const first = clock.startOf(today + days, opensAt);
      return Array.from(
        { length: Math.floor((closesAt - opensAt) / EVERY) },
        (_, index) => first + index * EVERY,
      );
    }),
  );
  return [...planned, ...(called ? [called] : [])].sort((a, b) => a - b);
}

/** The people who take part: strong and weak ones, so that every player has close rivals in the ranking. */
function helpersOf({ world, sid }: Player): Person[] {
  const people = [...peopleOf(world, sid)].sort((a, b) => b.power - a.power);
  const step = Math.ceil(people.length / PEOPLE.count);
  return people.filter((_, index) => index % step === 0);
}

/** Spawns the boss. It and the people scale with the strongest player, so that nobody kills it with one blow. */
function appear(helpers: Person[], began: number, might: number): Appearance {
  const share = PEOPLE.share * Math.max(1, might / helpers[0].power);
  const meanPower = sumOf(helpers, ({ power }) => power) / helpers.length;
  const life = Math.ceil((meanPower * share * STAYS * FELLED_AFTER) / PEOPLE.pause);
  const lv = Math.max(opening.level, helpers[0].lv);
  return { began, lv, life, fullLife: life, share, strikes: 0, hurts: {}, isOver: false };
}

const rankingOf = (appearance?: Appearance) =>
  Object.entries(appearance?.hurts ?? {})
    .sort(([, a], [, b]) => b.hurt - a.hurt)
    .map(([id, one], index) => ({ id: Number(id), rank: index + 1, ...one }));

function rewardAt(place: number): StruckReward[] {
  const row = records(Boss_rewardVo).find(({ id }) => place <= Number(id.split('-')[1]));
  if (!row) return [];
  return [
    money(MoneyTypeEnum.COIN, row.coin),
    money(MoneyTypeEnum.INTEGRAL, row.god),
    ...parseRewards(row.item),
  ];
}

/** Tells those of the lair's server who may fight the boss. */
function proclaim(world: World, lair: Lair, id: number, ...parameters: (string | number)[]) {
  const { bySid } = lairs(world);
  for (const player of world.players)
    if (player.main && bySid[player.sid] === lair && opening.isOpen(player))
      player.send(notice(id, parameters));
}

/** Ends an appearance and mails the players' rewards. */
function end(world: World, lair: Lair, appearance: Appearance, killer?: Player | Person) {
  const ranking = rankingOf(appearance);
  appearance.isOver = true;
  lair.first = ranking[0]?.name ?? '';
  lair.killer = killer?.name ?? '';
  for (const { id, rank } of ranking) {
    const player = world.player(id);
    if (!player) continue;
    sendMail(player, letters.PLACE, [boss.bossid, rank], rewardAt(rank));
    if (player === killer) sendMail(player, letters.FINAL_BLOW, [boss.bossid], parseRewards(boss.item2));
  }
  if (world.clock.now() > appearance.began + STAYS + NEWS.fresh) return;
  if (killer) proclaim(world, lair, notices.FELLED, killer.name, boss.bossid);
  else proclaim(world, lair, notices.LEAVES, boss.bossid);
}

/** Returns the damage done. */
function strike(
  world: World,
  lair: Lair,
  appearance: Appearance,
  who: Player | Person,
  damage: number,
): number {
  const hurt = Math.min(damage, appearance.life);
  appearance.life -= hurt;
  appearance.hurts[who.id] = { name: who.name, hurt: (appearance.hurts[who.id]?.hurt ?? 0) + hurt };
  if (!appearance.life) end(world, lair, appearance, who);
  return hurt;
}

/** Lets the people make the strikes that are due, and the boss leave when its time is up. */
function catchUp(player: Player, lair: Lair) {
  const { appearance } = lair;
  if (!appearance || appearance.isOver) return;
  const helpers = helpersOf(player);
  const passed = Math.min(STAYS, player.world.clock.now() - appearance.began);
  while (!appearance.isOver && appearance.strikes * PEOPLE.pause <= passed) {
    const who = helpers[appearance.strikes++ % helpers.length];
    strike(player.world, lair, appearance, who, Math.ceil(who.power * appearance.share));
  }
  if (!appearance.isOver && passed >= STAYS) end(player.world, lair, appearance);
}

/** The lair of the player's server as it stands now. */
function lairOf(player: Player): Lair {
  const { world, sid } = player;
  const { bySid } = lairs(world);
  bySid[sid] ??= { might: 0, first: '', killer: '' };
  const lair = bySid[sid];
  // It came while the clock was ahead, and would stay until then.
  if (lair.appearance) lair.appearance.began = Math.min(lair.appearance.began, world.clock.now());
  catchUp(player, lair);
  const began = wakings(world, lair).findLast((time) => time <= world.clock.now());
  if (began && began > (lair.appearance?.began ?? 0) && !upIn(lair)) {
    lair.might = Math.max(lair.might, powerOf(player));
    lair.appearance = appear(helpersOf(player), began, lair.might);
    if (world.clock.now() <= began + NEWS.fresh) proclaim(world, lair, notices.WAKES, boss.bossid);
    catchUp(player, lair);
  }
  return lair;
}

const upIn = ({ appearance }: Lair) => (appearance?.isOver ? undefined : appearance);

function tellBoss(player: Player) {
  const { world } = player;
  const now = world.clock.now();
  const lair = lairOf(player);
  const up = upIn(lair);
  const ranking = rankingOf(up);
  const own = ranking.find(({ id }) => id === player.id);
  const wait = (wakings(world, lair).find((time) => time > now) ?? now) - now;
  const resting = runningEvent(world, 'BOSS') && wait <= EVERY ? BossState.RESTING : BossState.OVER;
  player.send(
    new Rspd13500({
      state: up ? BossState.UP : resting,
      left_time: up ? up.began + STAYS - now : wait,
      frist_name: lair.first,
      kill_name: lair.killer,
      rank_info: ranking
        .slice(0, LISTED)
        .map(({ rank, name, hurt }) => new StruckBossRank({ rank, name, hurt })),
      rank: own?.rank ?? 0,
      hurt: own?.hurt ?? 0,
      boss_lv: up?.lv ?? 0,
      boss_hp: up ? Math.ceil((100 * up.life) / up.fullLife) : 0,
      player_cd: restsFor(player),
    }),
  );
}

// A main task asks only for a visit: a fight would hold up everybody who never plays in the boss's hours.
on(Rqst13500, (player) => {
  if (!player.main || !askingByThemselves.delete(player.main)) did(player, 'boss_visit');
  tellBoss(player);
});

onEnter(({ main, world }) => {
  if (main && runningEvent(world, 'BOSS')) askingByThemselves.add(main);
});

on(Rqst13501, (player, { type }) => {
  opening.require(player);
  const { world } = player;
  const lair = lairOf(player);
  const up = upIn(lair);
  if (!up) throw new Refusal(tips.ASLEEP);
  const times = type === BossAttack.MULTIPLE ? MULTIPLE : 1;
  if (type === BossAttack.MULTIPLE) take(player, [money(MoneyTypeEnum.GOLD, boss.consume)]);
  else if (restsFor(player)) throw new Refusal(sharedTips.BOSS_RESTS);
  else cooldown(player).ends = world.clock.now() + boss.cooling_time;
  lair.might = Math.max(lair.might, powerOf(player));
  const foe = monsterSide(`8*${boss.bossid}`, powerOf(player) / POWER_A_STRENGTH);
  foe.fighters[0].attributes.hp = up.fullLife;
  foe.fighters[0].life = up.life;
  fight(player, { map: MAP, foe, rounds: ROUNDS, sparring: true }, ({ damage }) => {
    const reward = parseRewards(boss.item1).map(
      ({ type, id, num }) => new StruckReward({ type, id, num: num * times }),
    );
    give(player, reward);
    did(player, 'boss');
    player.send(new Rspd13501({ hurt: strike(world, lair, up, player, damage * times), reward }));
  });
});

function herald(world: World, lair: Lair) {
  const now = world.clock.now();
  const next = wakings(world, lair).find((time) => time > now);
  if (!next || next === lair.heralded || next - now > NEWS.ahead || upIn(lair)) return;
  lair.heralded = next;
  proclaim(world, lair, notices.STIRS, boss.bossid, Math.ceil((next - now) / 60));
}

// Notices and letters go out also when nobody looks at the boss.
onSecond((player) => {
  const { world } = player;
  if (world.clock.now() % PEOPLE.pause || !opening.isOpen(player)) return;
  world.act(player, () => herald(world, lairOf(player)));
});

command(
  'boss 5',
  'Sends the timed boss to sleep, and wakes it in so many seconds',
  (player, [seconds = '0']) => {
    const lair = lairOf(player);
    const up = upIn(lair);
    if (up) end(player.world, lair, up);
    lair.called = player.world.clock.now() + (Number(seconds) || 0);
    if (lair.appearance) lair.appearance.began = Math.min(lair.appearance.began, lair.called - 1);
    tellBoss(player);
  },
);
