/** Starts every fight: simulates it, sends its report, and returns the player to the map after its playback. */

import { PassVo } from '../../../src/config/battle';
import { sharedTips } from '../../../src/config/sharedTips';
import { BattleResult, Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import { Rspd11801 } from '../../../src/protocol/player';
import type { StruckReward } from '../../../src/protocol/records';
import type { Link } from '../../core/Link';
import type { Player } from '../../core/Player';
import { Random } from '../../core/Random';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { Fight, type Outcome } from '../../fight/Fight';
import { mirror } from '../../fight/mirror';
import { monsterSide, type Side, teamSide } from '../../fight/sides';
import { peopleOf } from '../account/people';
import { give, shown } from '../items/bag';
import { detours, enterScene, placeOf } from '../world/scene';

export interface Challenge {
  /** A map of the kind for fights. */
  map: number;
  foe: Side;
  /** The player's lineup as it stands, unless another side is given, such as one that is already hurt. */
  own?: Side;
  /** The round limit, after which the fight is lost; 20 by default. */
  rounds?: number;
  /** Sends the report by the battle server's connection. The mode then calls `endFight` itself. */
  cross?: boolean;
  /** The foe's fighters have their turns before the player's. */
  foeBegins?: boolean;
  /** The player whose side the foe is, on the battle server: they are shown the fight from their side. */
  defender?: Player;
  /** The player is the foe of a fight that is replayed, and sees it from that side. */
  asDefender?: boolean;
  /** The same sides and seed replay the same fight. Without one the player's random sequence gives it. */
  seed?: number;
  /** Only the damage counts: it is reported as won although the foe survives, so that its rewards are shown. */
  sparring?: boolean;
}

export const DUEL_MAP = 138;

/** In seconds: the slowest playback of a turn, and the time in which any client has loaded the fight. */
const SLOWEST_TURN = 3;
const LOADING = 60;

/**
 * Connections that are playing a fight back, and when that must be over even if the client never says so. Kept by
 * connection, so that a reconnect starts in the scene.
 */
const watching = new WeakMap<Link, number>();

export const isFighting = ({ main, world }: Player): boolean =>
  main !== undefined && (watching.get(main) ?? 0) > world.clock.now();

/** Refuses what must wait until the running fight has been watched. */
export function needNoFight(player: Player) {
  if (isFighting(player)) throw new Refusal(sharedTips.STILL_FIGHTING);
}

/**
 * Fights and sends the report. `settle` runs in between, for the mode's own reply and its rewards (given with
 * `shown.WITH_BATTLE`): the client wants both before the report. Refused while another fight is being watched.
 *
 *     fight(player, { map: 123, foe: monsterSide('8*26001,11*22200', 500) }, ({ won }) => { … });
 */
export function fight(player: Player, challenge: Challenge, settle?: (outcome: Outcome) => void): Outcome {
  needNoFight(player);
  const { map, foe, own = teamSide(player), rounds, cross, seed } = challenge;
  // A client on the battle server would ask that one to end the fight.
  if (!cross && placeOf(player)?.link.route === 'cross') throw new Refusal(sharedTips.STILL_FIGHTING);
  const random = new Random({ chance: seed ?? player.random.between(0, 0xffffffff) });
  const { array, steps, outcome } = new Fight(own, foe, random, rounds, challenge.foeBegins);
  settle?.(outcome);
  const result = outcome.won || challenge.sparring ? BattleResult.WON : BattleResult.LOST;
  // Holders of a month card may skip every fight.
  const report = new Rspd10200({ map, array, report: steps, skip: 1, result });
  if (cross) player.sendCross(report);
  else player.send(challenge.asDefender ? mirror(report) : report);
  const { defender } = challenge;
  defender?.sendCross(mirror(report));
  const end = player.world.clock.now() + LOADING + steps.length * SLOWEST_TURN;
  for (const one of [player, defender])
    player.world.afterwards(() => one?.main && watching.set(one.main, end));
  return outcome;
}

/** Gives a fight's rewards for its result screen. After a loss an empty list clears what an earlier fight left there. */
export function giveSpoils(player: Player, won: boolean, things: readonly StruckReward[]) {
  if (won) give(player, things, shown.WITH_BATTLE);
  else player.send(new Rspd11801({ goods: [], code: shown.WITH_BATTLE }));
}

// Whoever left in the middle of a fight would never tell its end.
detours.push((player) => {
  needNoFight(player);
  return undefined;
});

export function endFight(player: Player) {
  if (player.main) watching.delete(player.main);
}

/** Where a stage is fought, and against whom. */
export function stageChallenge(stage: number): Challenge | undefined {
  const pass = recordOf(PassVo, stage);
  if (!pass) return undefined;
  const { map, foes, str } = pass.notes;
  return { map: Number(map), foe: monsterSide(foes, Number(str), pass.boosID) };
}

on(Rqst10111, (player) => {
  endFight(player);
  enterScene(player);
});

/** One of the server's people against the next, or against the player. */
function duel(player: Player, watched: boolean): Challenge {
  const people = [...peopleOf(player.world, player.sid)].sort((a, b) => b.lv - a.lv);
  const first = player.random.between(0, 20);
  const [one, other] = people.slice(first, first + 2).map(teamSide);
  return { map: DUEL_MAP, foe: other, own: watched ? one : undefined };
}

command(
  'fight 5',
  'A fight that brings nothing: of a stage, "duel" with somebody, "show" between two others; then a map',
  (player, [what = '1', map]) => {
    const challenge = ['duel', 'show'].includes(what)
      ? duel(player, what === 'show')
      : stageChallenge(Number(what));
    if (!challenge) throw new NotDone(`There is no stage "${what}"`);
    endFight(player);
    fight(player, { ...challenge, map: Number(map) || challenge.map });
  },
);
