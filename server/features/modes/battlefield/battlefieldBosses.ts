/** The five bosses of a war zone. Everybody there wears the same ones down, and is paid by their share of the damage. */
import { HOUR } from '../../../../src/basics/seconds';
import { RunningBossVo } from '../../../../src/config/battlefield';
import { parseRewards } from '../../../../src/config/kinds';
import { sharedTips } from '../../../../src/config/sharedTips';
import { MonsterBaseVo } from '../../../../src/config/world';
import * as field from '../../../../src/protocol/battlefield';
import { StruckEscapeBoosInfo, StruckEscapeHurtRank } from '../../../../src/protocol/battlefield';
import { StruckReward } from '../../../../src/protocol/records';
import { MonsterKind, Rqst14616, Rspd10106, Rspd10108, StruckSceneMon } from '../../../../src/protocol/scene';
import { MoneyTypeEnum } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { Refusal } from '../../../core/registry';
import { recordOf, records } from '../../../core/sheets';
import { monsterSide } from '../../../fight/sides';
import type { Person } from '../../account/people';
import { fight } from '../../battle/battle';
import { money, take } from '../../items/bag';
import { sendMail } from '../../social/mail';
import { announce } from '../../social/notices';
import { populate, stepsBetween, tellMap } from '../../world/scene';
import { ARENA, beginFight, canFight, healthOf, hurtSide, OUT_OF_REACH } from './battlefieldDuels';
import {
  areaOf,
  type Boss,
  config,
  noteInRecord,
  onField,
  placeIn,
  placeOnField,
  visit,
  zoneOf,
} from './warZones';

/** How many times its monster's life a boss has, and for how many rounds it is fought. */
const TOUGHNESS = 12;
const ROUNDS = 8;
/** Seconds until a boss is back, until an attack is, and until its victim may revive for nothing. */
const RETURN_TIME = 300;
const REFILL = HOUR;
const REVIVE_WAIT = 9;
/** In cells: a client attacks from four, and may have moved since it last sent its position. */
const REACH = 8;
const CHEER_BONUS = 0.05;
const RANKED = 30;
/** How many times the reward the first places get. */
const SHARES = [4, 3, 2];
const BOSS_MAIL = 6;
const BOSS_BEATEN = 84;

const tips = { NO_MORE_CHEERS: 258, NO_ATTACKS: 870 };

const unhurt = (): Boss => ({ hurt: 0, back: 0, hunters: [], cheers: {} });

const rowsFor = (player: Player) => records(RunningBossVo).filter(({ area }) => area === areaOf(player));

/** A boss of the player's zone. */
function bossOf(player: Player, id: number): Boss | undefined {
  if (!rowsFor(player).some((row) => row.id === id)) return undefined;
  const { bosses } = zoneOf(player);
  bosses[id] ??= unhurt();
  return bosses[id];
}

export const fullLife = (id: number): number => recordOf(MonsterBaseVo, id)!.hp * TOUGHNESS;

/** The living bosses of the player's zone. A boss's id is also its id on the map. */
export const standingBosses = (player: Player): StruckSceneMon[] =>
  rowsFor(player).flatMap(({ id, posX: x, posY: y }) => {
    const { back, hurt } = bossOf(player, id)!;
    const life = { hp: fullLife(id) - hurt, hp_lim: fullLife(id) };
    return back
      ? []
      : [new StruckSceneMon({ id, prototype_id: id, mon_type: MonsterKind.MONSTER, ...life, x, y })];
  });

populate((player) => (placeOnField(player) ? { monsters: standingBosses(player) } : {}));

const figures = (player: Player, of: (boss: Boss) => number) =>
  rowsFor(player).map(({ id }) => new StruckEscapeBoosInfo({ boosid: id, time: of(bossOf(player, id)!) }));

const returns = (player: Player) =>
  new field.Rspd14613({
    bossInfo: figures(player, ({ back }) => player.world.clock.until(back, RETURN_TIME)),
  });

/** Respawns the bosses that are due. `witness` is any player in the zone. */
export function returnBosses(witness: Player) {
  const { bosses } = zoneOf(witness);
  for (const { id } of rowsFor(witness)) {
    if (!bosses[id]?.back || witness.world.clock.until(bosses[id].back, RETURN_TIME)) continue;
    bosses[id] = unhurt();
    tellMap(witness, new Rspd10106({ mondata: standingBosses(witness).filter((one) => one.id === id) }));
    tellMap(witness, returns(witness));
  }
}

/** Records an attack on a living boss of the witness's zone. */
export function hurtBoss(witness: Player, id: number, by: Player | Person, damage: number) {
  const boss = bossOf(witness, id)!;
  const dealt = Math.min(Math.round(damage), fullLife(id) - boss.hurt);
  if (!boss.hunters.some((one) => one.id === by.id))
    boss.hunters.push({ id: by.id, name: by.name, count: 0, hurt: 0 });
  const hunter = boss.hunters.find((one) => one.id === by.id)!;
  hunter.count = Math.min(0xff, hunter.count + 1);
  hunter.hurt += dealt;
  boss.hunters.sort((a, b) => b.hurt - a.hurt);
  boss.hurt += dealt;
  tellMap(witness, new Rspd10108({ monId: id, hp: fullLife(id) - boss.hurt }));
  if (boss.hurt >= fullLife(id)) fell(witness, id, boss);
}

function fell(witness: Player, id: number, boss: Boss) {
  const { world } = witness;
  Object.assign(boss, { back: world.clock.now() + RETURN_TIME, cheers: {} });
  tellMap(witness, returns(witness));
  announce(world, BOSS_BEATEN, id);
  boss.hunters.forEach((hunter, at) => {
    const player = world.player(hunter.id);
    const share = (one: StruckReward) => new StruckReward({ ...one, num: one.num * (SHARES[at] ?? 1) });
    if (player)
      sendMail(player, BOSS_MAIL, [areaOf(witness), id, at + 1], parseRewards(config.notes.boss).map(share));
  });
}

// Attacks

function setAttacks(player: Player, count: number, code: number = field.AttackCount.CHANGED) {
  const own = visit(player);
  if (own.attacks >= config.attack_max) own.refillAt = player.world.clock.now() + REFILL;
  own.attacks = count;
  if (placeOnField(player)) player.sendCross(new field.Rspd14607({ count, code }));
}

/** One comes back every hour, also while the player is away. */
export function refillAttacks(player: Player) {
  const own = visit(player);
  const now = player.world.clock.now();
  own.refillAt = Math.min(own.refillAt, now + REFILL);
  const hours = Math.floor((now - own.refillAt) / REFILL) + 1;
  if (own.attacks >= config.attack_max || hours < 1) return;
  own.refillAt += hours * REFILL;
  setAttacks(player, Math.min(config.attack_max, own.attacks + hours));
}

onField(field.Rqst14607, (player) => {
  const own = visit(player);
  if (own.bought >= config.buy_max) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
  if (own.attacks >= config.attack_max) throw new Refusal(sharedTips.NO_MORE);
  take(player, [money(MoneyTypeEnum.GOLD, config.getAttackCost(own.bought++))]);
  setAttacks(player, own.attacks + 1, field.AttackCount.BOUGHT);
});

onField(Rqst14616, (player, { id }) => {
  if (!canFight(player)) return;
  const target = standingBosses(player).find((one) => one.id === id);
  if (!target || stepsBetween(target, placeOnField(player)!) > REACH) throw new Refusal(OUT_OF_REACH);
  const own = visit(player);
  if (!own.attacks) throw new Refusal(tips.NO_ATTACKS);
  setAttacks(player, own.attacks - 1);
  own.challenges++;
  const foe = monsterSide(`8*${id}`);
  for (const one of foe.fighters)
    Object.assign(one, { life: target.hp, attributes: { ...one.attributes, hp: target.hp_lim } });
  const side = hurtSide(player, own.hp, 1 + CHEER_BONUS * (bossOf(player, id)!.cheers[player.id] ?? 0));
  fight(player, { map: ARENA, own: side, foe, rounds: ROUNDS, cross: true }, (outcome) => {
    hurtBoss(player, id, player, outcome.won ? target.hp : target.hp - (outcome.foe.fighters[0].life ?? 0));
    const rank = placeIn(bossOf(player, id)!.hunters, player);
    noteInRecord(player, { type: field.LogLine.BOSS, rank, nickname: '', num: id });
    beginFight(player, healthOf(outcome.own), REVIVE_WAIT);
  });
});

// What is asked about them

onField(field.Rqst14613, (player) => player.sendCross(returns(player)));

onField(field.Rqst14614, (player, { type, boss_id }) => {
  if (type !== field.Cheering.CHEER)
    return player.sendCross(
      new field.Rspd14614({ cheer: figures(player, ({ cheers }) => cheers[player.id] ?? 0) }),
    );
  const boss = bossOf(player, boss_id);
  // A cheer for a dead boss would be lost when it respawns.
  if (!boss || boss.back) throw new Refusal(OUT_OF_REACH);
  const given = boss.cheers[player.id] ?? 0;
  if (given >= config.cheer_max) throw new Refusal(tips.NO_MORE_CHEERS);
  take(player, [money(MoneyTypeEnum.GOLD, config.cheer)]);
  boss.cheers[player.id] = given + 1;
});

onField(field.Rqst14615, (player, { bossid }) => {
  const hunters = bossOf(player, bossid)?.hunters ?? [];
  const list = hunters.slice(0, RANKED).map((one, at) => new StruckEscapeHurtRank({ ...one, rank: at + 1 }));
  const hurt = hunters.find(({ id }) => id === player.id)?.hurt ?? 0;
  player.sendCross(new field.Rspd14615({ rank: placeIn(hunters, player), hurt, list }));
});
