/** Founding a legion, the list of all, and applications to them. */

import { Building } from '../../../src/config/city';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  ApplyCode,
  ApplyState,
  Duty,
  EMBLEMS,
  InfoCode,
  Rqst13600,
  Rqst13601,
  Rqst13602,
  Rspd13601,
  Rspd13602,
  StruckLegionList,
} from '../../../src/protocol/legion';
import type { Player } from '../../core/Player';
import { on, onSecond, Refusal } from '../../core/registry';
import type { World } from '../../core/World';
import { wealth } from '../account/money';
import { money, take } from '../items/bag';
import { needBuilding } from '../modes/city';
import { announce } from '../social/notices';
import { attract, live } from './legionLife';
import {
  admit,
  config,
  forgetApplication,
  found,
  isFull,
  type Legion,
  leaderOf,
  legionary,
  legionById,
  legionOf,
  legionsOf,
  powerOfLegion,
  tellLegion,
  tips,
  whoIs,
} from './legions';

import { checkName, faultOfText, letters, write } from './legionTexts';

const refusals = { APPLIED_ENOUGH: 94 };
const APPLIED = 774;
const FOUNDED = 90;

/** Seconds after which one of the server's people, leading a legion, answers an application. */
const ANSWER_TIME = 20;
const FIRST_APPLICANTS = 3;

/**
 * Founding and applying share these conditions and differ only in the level they need.
 */
function needNewcomer(player: Player, level: number) {
  if (legionOf(player)) throw new Refusal(tips.HAS_LEGION);
  if (wealth(player).lv < level) throw new Refusal(sharedTips.OPENS_AT_LEVEL, level);
  needBuilding(player, Building.LEGION);
}

on(Rqst13600, (player, { code, name, icon, skin, notive }) => {
  const { world, sid } = player;
  if (code === InfoCode.CREATE) {
    needNewcomer(player, config.create_lv);
    checkName(player, name);
    // A notice that the config itself proposes passes unchecked; only the player's own words are
    // examined.
    const fault = config.proposes(notive) ? undefined : faultOfText(notive, config.notive);
    if (fault) throw new Refusal(fault);
    // Both emblem numbers run from 1 to EMBLEMS inclusive.
    if ([icon, skin].some((number) => number < 1 || number > EMBLEMS)) throw new Refusal(tips.NOT_ALLOWED);
    // Payment follows all the checks on the request, so a refused name, notice or emblem costs
    // nothing.
    take(player, [money(config.type, config.cost)]);
    const legion = found(world, sid, { name, icon, skin, notice: notive });
    admit(world, legion, player.id, Duty.LEADER);
    // Each call brings at most one applicant, and none when nobody without a legion is left.
    for (let count = 0; count < FIRST_APPLICANTS; count++) attract(world, legion);
    announce(player, FOUNDED, player.name, name);
  }
  const legion = legionOf(player);
  // A client that has just left a legion asks once more, and a reply would reopen the screen.
  if (!legion) return;
  // Catches up first, so that the client is told the present state of the legion.
  live(world, legion);
  tellLegion(player);
});

/**
 * A player who belongs to any legion sees all of them as closed, including the own one.
 */
function stateOf(player: Player, legion: Legion): number {
  if (legionOf(player)) return ApplyState.CLOSED;
  return legion.applicants.includes(player.id) ? ApplyState.PENDING : ApplyState.OPEN;
}

on(Rqst13601, (player) => {
  const { world, sid } = player;
  // Ranks by level and, within a level, by power: a legion of level 5 stands before one of level
  // 4, however strong that is. The ranks can be numbered only after the sorting.
  const list = legionsOf(world, sid)
    .map((legion) => {
      const { id, name, lv, icon, skin, members, notice } = legion;
      const leader = whoIs(world, legion, leaderOf(legion).id);
      return new StruckLegionList({
        ...{ id, name, lv, icon, skin },
        col_id: leader.id,
        col_name: leader.name,
        menber: members.length,
        manifest: notice,
        state: stateOf(player, legion),
        power: powerOfLegion(world, legion),
      });
    })
    .sort((a, b) => b.lv - a.lv || b.power - a.power)
    .map((row, index) => Object.assign(row, { rank: index + 1 }));
  player.send(new Rspd13601({ list }));
});

export function accept(world: World, legion: Legion, id: number) {
  // What its people have given meanwhile is for those who belonged to it.
  live(world, legion);
  admit(world, legion, id);
  write(world, id, letters.ACCEPTED, legion.name);
}

/**
 * Takes the same parameters as accept, so that callers can choose between the two in one
 * expression.
 */
export function turnDown(world: World, legion: Legion, id: number) {
  forgetApplication(world, legion, id);
  write(world, id, letters.REFUSED, legion.name);
}

function apply(player: Player, legion: Legion) {
  const { applied } = legionary(player);
  needNewcomer(player, config.join_lv);
  // A repeated application changes nothing and is no error; the reply just states how things
  // stand.
  if (applied[legion.id]) return;
  if (isFull(legion)) throw new Refusal(tips.FULL);
  // Counts the applications still open, one key for each legion.
  if (Object.keys(applied).length >= config.max) throw new Refusal(refusals.APPLIED_ENOUGH);
  // An automatic legion admits at once, so nothing is noted as pending.
  if (legion.auto) return accept(player.world, legion, player.id);
  // An application is noted on both sides: stateOf reads the legion's list, while the player's
  // entry holds the time for the answer below and counts towards the limit.
  legion.applicants.push(player.id);
  applied[legion.id] = player.world.clock.now();
  player.tell(APPLIED, legion.name);
}

on(Rqst13602, (player, { code, legion_id }) => {
  const legion = legionById(player.world, player.sid, legion_id);
  if (!legion) throw new Refusal(tips.NO_SUCH_LEGION);
  // Any code other than APPLY withdraws the application.
  if (code === ApplyCode.APPLY) apply(player, legion);
  else forgetApplication(player.world, legion, player.id);
  // Worked out after the change, so an instant admission already shows as closed.
  player.send(new Rspd13602({ legion_id, state: stateOf(player, legion) }));
});

onSecond((player) => {
  const { world, sid } = player;
  // Object.entries makes a copy, so answering an application may remove its entry during the loop.
  for (const [id, time] of Object.entries(legionary(player).applied)) {
    // False while the application is too young and undefined if the legion is gone; the next line
    // skips both.
    const legion = world.clock.since(time) >= ANSWER_TIME && legionById(world, sid, Number(id));
    // A legion led by a player waits for that player's own answer. Membership is tested in every
    // round, because an earlier one may have just admitted the applicant.
    if (!legion || world.player(leaderOf(legion).id) || legionOf(player)) continue;
    world.act(player, () => (isFull(legion) ? turnDown : accept)(world, legion, player.id));
  }
});
