/** What the arena, the fight-soul hall and the encounters share: fights between two lineups. */
import { StruckSceneUser } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { Fight } from '../../fight/Fight';
import { teamSide } from '../../fight/sides';
import { lookOf } from '../account/looks';
import { type Person, peopleOf } from '../account/people';
import { levelOf, mightOf, type Somebody, vipOf } from '../account/somebody';

export const duelTips = { OWN_ROW: 830, NOT_ON_OFFER: 831 };

const LOG_LINES = 20;

/** A row of the ladder, where `sex` names the head picture. */
export const figureOf = (who: Somebody) =>
  new StruckSceneUser({
    playerid: who.id,
    nickname: who.name,
    lv: levelOf(who),
    vip: vipOf(who),
    power: mightOf(who),
    ...lookOf(who),
  });

/** This many of the server's people, those first whose power is nearest to the player's. */
export function matchesFor(player: Player, count: number): Person[] {
  const own = mightOf(player);
  const distance = ({ power }: Person) => Math.abs(Math.log(power / Math.max(1, own)));
  return [...peopleOf(player.world, player.sid)].sort((a, b) => distance(a) - distance(b)).slice(0, count);
}

/** Picks this many different ones at random. */
export function drawSome<T>({ random }: Pick<Player, 'random'>, from: readonly T[], count: number): T[] {
  const left = [...from];
  return Array.from(
    { length: Math.min(count, from.length) },
    () => left.splice(random.between(0, left.length - 1), 1)[0],
  );
}

/** Simulates an attack on the player without a report; returns whether the attacker won. */
export const beats = (attacker: Somebody, player: Player): boolean =>
  new Fight(teamSide(attacker), teamSide(player), player.random).outcome.won;

/** Adds to a log, which keeps its latest lines only, the newest first. */
export function note<Line>(log: Line[], line: Line) {
  log.unshift(line);
  log.splice(LOG_LINES);
}
