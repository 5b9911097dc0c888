/** The carnival of a server's first week. Top-ups and goals count on their own day; what is reached stays claimable. */
import {
  type CarnivalRow,
  ChallengeType,
  HappySevenChallengeVo,
  HappySevenShopVo,
  HappySevenWelfareVo,
} from '../../../../src/config/carnival';
import { sharedTips } from '../../../../src/config/sharedTips';
import {
  CARNIVAL_DAYS,
  GoalState,
  Rqst14323,
  Rqst14324,
  Rqst14325,
  Rqst14326,
  Rspd14323,
  Rspd14324,
  Rspd14325,
  Rspd14326,
} from '../../../../src/protocol/carnival';
import { StruckCarnivalRewardList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { on, onSettle, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { openingOf } from '../../account/functions';
import { reached, timesToday } from '../../hud/deeds';
import { give, money, shown, take } from '../../items/bag';
import { firstDay, openDay, watchDots } from './calendar';
import { endOfDay, eventPart, paidOn } from './firstWeek';

/**
 * Pays rewards for top-ups and goals by day of a server's first week, and sells an offer for each
 * day. Settling writes goal progress into the player's carnival state, while top-ups are read from
 * what `paidOn` has kept. `entryOf` turns either figure into a state, and the day's list, the
 * claims and the red dots all go by it, so they can't disagree.
 */
const opening = openingOf('HAPPY_SEVEN');
const days = Array.from({ length: CARNIVAL_DAYS }, (_, index) => index + 1);

const challenges = records(HappySevenChallengeVo);

const carnival = eventPart('carnival', firstDay, () => ({
  /** By challenge, the best progress reached on its day. */
  progress: {} as Record<string, number>,
  taken: [] as string[],
  bought: {} as Record<number, number>,
}));

/** A channel's own top-up rows replace the common ones. They share their numbers, so each is claimed once. */
function welfareOf(player: Player): HappySevenWelfareVo[] {
  const rows = records(HappySevenWelfareVo);
  const channel = player.main?.account?.partid;
  // A channel without rows of its own, or an unknown one, falls back to the common rows under 0.
  // Rows without a condition pass the filter below for everybody.
  const own = rows.some(({ partid }) => partid === channel) ? channel : 0;
  return rows.filter(({ condition, partid }) => !condition || partid === own);
}

const isWelfare = (row: CarnivalRow) => row instanceof HappySevenWelfareVo;
/**
 * The prefix keeps welfare row 1 of a day apart from challenge row 1. The channel is left out, so
 * a claim still counts if the player's rows change from common to channel ones.
 */
const keyOf = (row: CarnivalRow) => `${isWelfare(row) ? 'welfare' : 'challenge'}_${row.day}_${row.num}`;
const ofDay = <Row extends CarnivalRow>(rows: readonly Row[], day: number) =>
  rows.filter((row) => row.day === day).sort((a, b) => a.num - b.num);

/** A player who first came after the carnival takes no part in it. */
const hasBegun = (player: Player, day: number) =>
  day <= openDay(player) && opening.isOpen(player) && player.state.created < endOfDay(player, CARNIVAL_DAYS);

function entryOf(player: Player, row: CarnivalRow): StruckCarnivalRewardList {
  const own = carnival(player);
  const figure = isWelfare(row) ? paidOn(player, row.day) : (own.progress[keyOf(row)] ?? 0);
  // A goal without a condition still needs a progress of 1, but a top-up row without one is ready
  // as soon as its day begins, as 0 paid is enough.
  const isReached =
    hasBegun(player, row.day) && figure >= (isWelfare(row) ? row.condition : row.condition || 1);
  const state = own.taken.includes(keyOf(row))
    ? GoalState.CLAIMED
    : isReached
      ? GoalState.READY
      : GoalState.NOT_YET;
  return new StruckCarnivalRewardList({ id: row.num, progress: Math.min(figure, row.condition), state });
}

const isReady = (player: Player, row: CarnivalRow) => entryOf(player, row).state === GoalState.READY;

function tell(player: Player, day: number) {
  const entries = (rows: readonly CarnivalRow[]) => ofDay(rows, day).map((row) => entryOf(player, row));
  const count = carnival(player).bought[day];
  player.send(new Rspd14323({ day, list1: entries(welfareOf(player)), list2: entries(challenges), count }));
}

function claim(player: Player, rows: readonly CarnivalRow[], day: number, id: number) {
  const row = ofDay(rows, day).find(({ num }) => num === id);
  if (!row || !isReady(player, row)) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  // The key must be stored with the reward: it is what turns the row to CLAIMED and makes a
  // repeated request fail in `isReady`.
  carnival(player).taken.push(keyOf(row));
  give(player, row.reward, shown.AT_ONCE);
}

on(Rqst14323, (player, { day }) => tell(player, day));

on(Rqst14324, (player, { day, id }) => {
  claim(player, welfareOf(player), day, id);
  player.send(new Rspd14324());
});

on(Rqst14325, (player, { day, id }) => {
  claim(player, challenges, day, id);
  player.send(new Rspd14325());
});

on(Rqst14326, (player, { day }) => {
  const offer = records(HappySevenShopVo).find((one) => one.day === day);
  // Offers of earlier days can still be bought, but only until the carnival's last day is over.
  // Reached rows have no such end.
  if (!offer || !hasBegun(player, day) || openDay(player) > CARNIVAL_DAYS)
    throw new Refusal(sharedTips.NOT_RUNNING);
  const { bought } = carnival(player);
  bought[day] = (bought[day] ?? 0) + 1;
  // The count already includes this purchase: with a `buy` of 2 the second passes and the third is
  // refused.
  if (bought[day] > offer.buy) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
  take(player, [money(offer.type, offer.now_price)]);
  give(player, [offer.condition], shown.AT_ONCE);
  player.send(new Rspd14326());
});

function measure(player: Player, row: (typeof challenges)[number]) {
  const { progress } = carnival(player);
  const figure = (row.type === ChallengeType.TODAY ? timesToday : reached)(player, row.notes.deed);
  // Progress never falls and stops at the condition. With a condition of 5 and 3 stored, a figure
  // of 2 leaves 3 and a figure of 9 gives 5.
  progress[keyOf(row)] = Math.max(progress[keyOf(row)] ?? 0, Math.min(figure, row.condition || 1));
}

onSettle((player) => {
  const today = openDay(player);
  // Whoever was away on a day comes back as they were then, so what stands now stood on that day too.
  const wasAway = (row: CarnivalRow) => row.day < today && !(keyOf(row) in carnival(player).progress);
  for (const row of challenges)
    if (row.day === today || (row.type === ChallengeType.STANDING && wasAway(row))) measure(player, row);
});

watchDots((player) =>
  days.map((day) => {
    const isDue =
      hasBegun(player, day) &&
      [...ofDay(welfareOf(player), day), ...ofDay(challenges, day)].some((row) => isReady(player, row));
    return opening.dot(day, isDue);
  }),
);
