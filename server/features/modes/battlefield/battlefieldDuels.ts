/**
 * Duels on the battlefield. Both sides start with the health that they have left, dice decide who begins, and the loser
 * dies.
 */

import { sumOf } from '../../../../src/basics/numbers';
import { FULL_HEALTH, LogLine, Rspd14602, Rspd14606, Rspd14618 } from '../../../../src/protocol/battlefield';
import { LookKind, Rqst14606 } from '../../../../src/protocol/scene';
import { Player } from '../../../core/Player';
import { Refusal } from '../../../core/registry';
import { firstStriker, type Side, teamSide } from '../../../fight/sides';
import type { Person } from '../../account/people';
import { fight, isFighting } from '../../battle/battle';
import { announce } from '../../social/notices';
import { companyOf, stepsBetween } from '../../world/scene';
import {
  countKill,
  type Masked,
  noteInRecord,
  onField,
  placeOnField,
  setHealth,
  setState,
  tellState,
  visit,
  zoneOf,
} from './warZones';

export const ARENA = 137;
export const OUT_OF_REACH = 871;
const BUSY = 256;

/** In cells: a client attacks from four, and shows other players with some lag. */
const REACH = 14;
/** Seconds for which one of the server's people is seen to fight. */
export const FIGHT_TIME = 10;
/** Every so many wins in a row are announced, and so is the end of such a streak. */
const STREAK = 5;
const notices = { STREAK: 82, STREAK_ENDED: 83 };

export const canFight = (player: Player): boolean => visit(player).hp > 0 && !isFighting(player);

/** A lineup with this percentage of its life, and its attack this many times as strong. */
export function hurtSide(who: Player | Person, hp: number, strength = 1): Side {
  const side = teamSide(who);
  const fighters = side.fighters.map(({ attributes, ...one }) => ({
    ...one,
    attributes: { ...attributes, att: Math.round(attributes.att * strength) },
    life: Math.ceil((attributes.hp * hp) / FULL_HEALTH),
  }));
  return { ...side, fighters };
}

/** In percent; 0 only when all have fallen. */
export function healthOf({ fighters }: Side): number {
  const left = sumOf(fighters, ({ life = 0 }) => life);
  return left && Math.ceil((FULL_HEALTH * left) / sumOf(fighters, (one) => one.attributes.hp));
}

/** Before the report: the client must know the health that is left when the fight has been shown. */
export function beginFight(player: Player, hp: number, reviveWait = 0) {
  Object.assign(visit(player), { reviveWait });
  setState(player, LookKind.FIGHTING);
  setHealth(player, hp);
}

type Duellist = Player | Masked;

const whoIs = (one: Duellist) => (one instanceof Player ? one : one.person);
const standingOf = (one: Duellist) => (one instanceof Player ? visit(one) : one);

/** Records a duel between any two in the witness's zone; the winner has `hp` left. */
export function settleDuel(witness: Player, winner: Duellist, loser: Duellist, hp: number) {
  const { world } = witness;
  const ended = standingOf(loser).streak;
  const streak = ++standingOf(winner).streak;
  standingOf(loser).streak = 0;
  countKill(zoneOf(witness), whoIs(winner));
  if (streak % STREAK === 0) announce(world, notices.STREAK, streak);
  if (ended >= STREAK) announce(world, notices.STREAK_ENDED, ended);
  for (const one of [winner, loser]) {
    const won = one === winner;
    const left = won ? hp : 0;
    if (one instanceof Player) {
      const nickname = whoIs(won ? loser : winner).name;
      noteInRecord(one, { type: LogLine.DUEL, rank: won ? 1 : 0, nickname, num: ended > 1 ? ended : 0 });
      if (won) one.sendCross(new Rspd14602({ kill_count: ++visit(one).kills }));
      one.sendCross(new Rspd14606({ attack_hp: left }));
      beginFight(one, left);
    } else {
      Object.assign(one, { hp: left, state: LookKind.FIGHTING, until: world.clock.now() + FIGHT_TIME });
      tellState(witness, one.person.id, LookKind.FIGHTING, true);
    }
  }
}

/** Two different faces; the higher begins. A side with the first strike always gets the higher. */
function rollDice({ random }: Player, own: Side, foe: Side): number[] {
  const face = random.between(1, 6);
  const faces = [face, random.pick([1, 2, 3, 4, 5, 6].filter((other) => other !== face))];
  const first = firstStriker(own, foe);
  return first ? faces.sort((a, b) => (first === own ? b - a : a - b)) : faces;
}

export function duel(player: Player, other: Duellist) {
  const [own, foe] = [player, other].map((one) => hurtSide(whoIs(one), standingOf(one).hp));
  const [num, num2] = rollDice(player, own, foe);
  const defender = other instanceof Player ? other : undefined;
  player.sendCross(new Rspd14618({ num, num2, name: whoIs(other).name }));
  defender?.sendCross(new Rspd14618({ num: num2, num2: num, name: player.name }));
  fight(player, { map: ARENA, own, foe, foeBegins: num2 > num, defender, cross: true }, (outcome) => {
    const [winner, loser] = outcome.won ? [player, other] : [other, player];
    settleDuel(player, winner, loser, Math.max(1, healthOf(outcome.won ? outcome.own : outcome.foe)));
  });
}

onField(Rqst14606, (player, { attack_id }) => {
  if (!canFight(player)) return;
  const other =
    companyOf(player).find(({ id }) => id === attack_id) ??
    zoneOf(player).folk.find(({ person }) => person.id === attack_id);
  if (!other) throw new Refusal(OUT_OF_REACH);
  const isPlayer = other instanceof Player;
  if (isPlayer ? isFighting(other) : other.state === LookKind.FIGHTING) throw new Refusal(BUSY);
  const steps = stepsBetween(placeOnField(player)!, isPlayer ? placeOnField(other)! : other);
  if (!standingOf(other).hp || steps > REACH) throw new Refusal(OUT_OF_REACH);
  duel(player, other);
});
