/** The level rush: a level that is reached by the end of its `~day` can be claimed for as long as the rush runs. */
import { Open_otherrewardVo, Venue } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Opening, Rqst14321, Rspd14321 } from '../../../../src/protocol/opening';
import { StruckReddot } from '../../../../src/protocol/player';
import { StruckActivityList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { on, onNewDay, onSettle, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { wealth } from '../../account/money';
import { give, shown } from '../../items/bag';
import { firstDay, openDay, scheduleOpening, WINDOW_DOTS, watchDots } from './calendar';
import { endOfDay, eventPart, groupEnds, nameOfGroup } from './firstWeek';
import { leaveBehind } from './leftBehind';

const goals = records(Open_otherrewardVo).filter(({ type }) => type === Opening.LEVEL_RUSH);
const rush = eventPart('levelRush', firstDay, () => ({ reached: [] as number[], taken: [] as number[] }));

const ends = (player: Player) => groupEnds(player, Opening.LEVEL_RUSH);

/** The goals that are neither claimed nor missed. */
function openGoals(player: Player) {
  if (!ends(player)) return [];
  const { reached, taken } = rush(player);
  return goals.flatMap(({ service_id: id, notes, reward }) => {
    const [day, isReady] = [Number(notes.day), reached.includes(id)];
    return !taken.includes(id) && (isReady || openDay(player) <= day) ? { id, day, isReady, reward } : [];
  });
}

scheduleOpening(Opening.LEVEL_RUSH, (player) => (openGoals(player).length ? ends(player) : undefined));

watchDots((player) => {
  const state = Number(openGoals(player).some(({ isReady }) => isReady));
  return [new StruckReddot({ id: WINDOW_DOTS[Venue.LIMITED], page: Opening.LEVEL_RUSH, state })];
});

onSettle((player) => {
  if (!ends(player)) return;
  const { reached } = rush(player);
  for (const { service_id, rank, notes } of goals)
    if (!reached.includes(service_id) && wealth(player).lv >= rank && openDay(player) <= Number(notes.day))
      reached.push(service_id);
});

onNewDay((player) => {
  if (ends(player)) return;
  const { reached, taken } = rush(player);
  const left = goals.filter(({ service_id: id }) => reached.includes(id) && !taken.includes(id));
  taken.push(...left.map(({ service_id }) => service_id));
  leaveBehind(
    player,
    nameOfGroup(Opening.LEVEL_RUSH),
    left.flatMap(({ reward }) => reward),
  );
});

on(Rqst14321, (player, { code }) => {
  if (code) {
    const goal = openGoals(player).find(({ id, isReady }) => id === code && isReady);
    if (!goal) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
    rush(player).taken.push(code);
    give(player, goal.reward, shown.AT_ONCE);
  }
  const list = openGoals(player).map(
    ({ id, day, isReady }) =>
      new StruckActivityList({ type: id, id: Number(isReady), time: endOfDay(player, day) }),
  );
  player.send(new Rspd14321({ end_time: ends(player), list }));
});
