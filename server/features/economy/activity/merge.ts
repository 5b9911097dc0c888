/** The event after a merge of servers: gifts for coming and topping up, rewards for power gained, and a ranking. */

import { sum } from '../../../../src/basics/numbers';
import { parseRewards } from '../../../../src/config/kinds';
import { CombineConfigVo, CombineRewardVo } from '../../../../src/config/merge';
import { sharedTips } from '../../../../src/config/sharedTips';
import { GoalState } from '../../../../src/protocol/carnival';
import {
  MergeTab,
  Rqst14332,
  Rqst14333,
  Rqst14334,
  Rqst14335,
  Rspd14332,
  Rspd14333,
  Rspd14334,
  Rspd14335,
} from '../../../../src/protocol/merge';
import { Rqst10008, Rspd10008 } from '../../../../src/protocol/player';
import { RankType } from '../../../../src/protocol/rankings';
import { StruckCarnivalRewardList, StruckIdList, StruckOpenRank } from '../../../../src/protocol/records';
import { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { command, NotDone, on, onNewDay, onSettle, Refusal } from '../../../core/registry';
import { recordOf, records } from '../../../core/sheets';
import { openingOf } from '../../account/functions';
import { wealth } from '../../account/money';
import { powerOf } from '../../heroes/heroes';
import { onDeed } from '../../hud/deeds';
import { give, shown } from '../../items/bag';
import { sendMail } from '../../social/mail';
import { ranking, scoreOf } from '../../social/rankings';
import { openDay, watchDots } from './calendar';
import { placesOf } from './contests';
import { eventPart } from './firstWeek';
import { leaveBehind } from './leftBehind';

const NOT_REACHED = 222;
const mails = { WELCOME: 24, PRIZE: 25 };
const WELCOME_GIFT = '0*1*100,0*0*50000';
const EVENT = '合服庆典';
const { GIFT, TOP_UP, RACE, RANKING } = MergeTab;

const opening = openingOf('COMBINE');
const tabs = records(CombineConfigVo);

/** By server: the clock's day of its merge, and whether the ranking is paid. */
const merges = part('merges', () => ({
  servers: {} as Record<string, { day: number; isPaid: boolean } | undefined>,
}));

const mergeOf = ({ world, sid }: Player) => merges(world).servers[sid];
const mergedOn = (player: Player) => mergeOf(player)?.day ?? 0;
/** From 1. A server that was never merged is long past the event. */
const mergeDay = (player: Player) => player.world.clock.day() - mergedOn(player) + 1;

const event = eventPart('merge', mergedOn, () => ({
  /** Yuan by day, for every day on which the player came. */
  paid: {} as Record<number, number>,
  /** The power that the player began with, and the most that was gained. */
  power: 0,
  gain: 0,
  taken: [] as string[],
}));

const daysOf = (tab: number) => recordOf(CombineConfigVo, tab)?.time.split('-').map(Number) ?? [0, 0];
const rowsOf = (tab: number) => records(CombineRewardVo).filter(({ id_1 }) => id_1 === tab);
const keyOf = ({ id_1, id_2 }: CombineRewardVo) => `${id_1}_${id_2}`;

function runs(player: Player, tab: number): boolean {
  const [first, last] = daysOf(tab);
  return first <= mergeDay(player) && mergeDay(player) <= last;
}

const isOn = (player: Player) => tabs.some(({ id }) => runs(player, id));
const endOf = (player: Player, tab: number) =>
  mergeOf(player) ? player.world.clock.startOf(mergedOn(player) + daysOf(tab)[1]) : 0;
const paidInAll = (player: Player) => sum(Object.values(event(player).paid));

function entryOf(player: Player, row: CombineRewardVo): StruckCarnivalRewardList {
  const { paid, gain, taken } = event(player);
  const { lv, daily_money, all_money } = recordOf(CombineConfigVo, row.id_1)!;
  const figure = row.id_1 === RACE ? gain : (paid[row.id_2] ?? 0);
  const conditions: Record<number, boolean> = {
    [GIFT]: row.id_2 in paid,
    [TOP_UP]: figure >= daily_money,
    [RACE]: figure >= row.fight && paidInAll(player) >= all_money,
  };
  const isReached = conditions[row.id_1] && wealth(player).lv >= lv;
  const state = taken.includes(keyOf(row))
    ? GoalState.CLAIMED
    : isReached
      ? GoalState.READY
      : GoalState.NOT_YET;
  return new StruckCarnivalRewardList({ id: row.id_2, progress: Math.min(figure, row.fight), state });
}

const entriesOf = (player: Player, tab: number) =>
  runs(player, tab) ? rowsOf(tab).map((row) => entryOf(player, row)) : [];

const byPower = (asker: Player, day?: number) =>
  ranking(asker, (who) => scoreOf(RankType.POWER, who), rowsOf(RANKING).length, day);

const tellTime = (player: Player) =>
  player.send(
    new Rspd10008({ combineTime: mergeOf(player) ? player.world.clock.startOf(mergedOn(player)) : 0 }),
  );

on(Rqst10008, tellTime);

on(Rqst14332, (player) =>
  player.send(
    new Rspd14332({
      list: tabs.filter(({ id }) => runs(player, id)).map(({ id }) => new StruckIdList({ id })),
    }),
  ),
);

on(Rqst14333, (player, { activityid: tab }) =>
  player.send(
    new Rspd14333({
      activtyid: tab,
      list: entriesOf(player, tab),
      endtime: endOf(player, tab),
      money: paidInAll(player),
    }),
  ),
);

on(Rqst14334, (player, { activtyid, rewardid }) => {
  if (!runs(player, activtyid)) throw new Refusal(sharedTips.NOT_RUNNING);
  const row = rowsOf(activtyid).find(({ id_2 }) => id_2 === rewardid);
  if (!row || entryOf(player, row).state !== GoalState.READY) throw new Refusal(NOT_REACHED);
  event(player).taken.push(keyOf(row));
  give(player, row.reward, shown.AT_ONCE);
  player.send(new Rspd14334());
});

on(Rqst14335, (player) => {
  const rank = runs(player, RANKING)
    ? placesOf(byPower(player)).map(({ row }) => new StruckOpenRank(row))
    : [];
  player.send(new Rspd14335({ endtime: endOf(player, RANKING), rank, money: paidInAll(player) }));
});

onSettle((player) => {
  if (!isOn(player)) return;
  const own = event(player);
  const power = powerOf(player);
  own.paid[mergeDay(player)] ??= 0;
  own.power ||= power;
  own.gain = Math.max(own.gain, power - own.power);
});

onDeed('pay', (player, yuan) => {
  if (!isOn(player)) return;
  const { paid } = event(player);
  paid[mergeDay(player)] = (paid[mergeDay(player)] ?? 0) + yuan;
});

onNewDay((player) => {
  if (!mergeOf(player)) return;
  const left = [GIFT, TOP_UP, RACE]
    .filter((tab) => mergeDay(player) > daysOf(tab)[1])
    .flatMap(rowsOf)
    .filter((row) => entryOf(player, row).state === GoalState.READY);
  event(player).taken.push(...left.map(keyOf));
  leaveBehind(
    player,
    EVENT,
    left.flatMap(({ reward }) => reward),
  );
});

// The ranking's rewards are mailed when the first player enters after its end.
onNewDay((player) => {
  const merge = mergeOf(player);
  if (!merge || merge.isPaid || mergeDay(player) <= daysOf(RANKING)[1]) return;
  merge.isPaid = true;
  const lastDay = openDay(player) - mergeDay(player) + daysOf(RANKING)[1];
  const { holders } = byPower(player, lastDay);
  for (const { id_2, reward } of rowsOf(RANKING)) {
    const who = holders[id_2 - 1];
    if (who instanceof Player) sendMail(who, mails.PRIZE, [id_2], reward);
  }
});

watchDots((player) =>
  [GIFT, TOP_UP, RACE].map((page) => {
    const isDue = entriesOf(player, page).some(({ state }) => state === GoalState.READY);
    return opening.dot(page, isDue);
  }),
);

command(
  'merge 1',
  'Makes today that day after a merge of servers; 0 ends its event',
  (player, [day = '1']) => {
    if (!(Number(day) >= 0)) throw new NotDone('Days count from 1');
    const { world, sid } = player;
    const isNew = !mergeOf(player) && Number(day) > 0;
    merges(world).servers[sid] = Number(day)
      ? { day: world.clock.day() - Number(day) + 1, isPaid: false }
      : undefined;
    for (const one of world.players) {
      if (one.sid !== sid) continue;
      if (isNew) sendMail(one, mails.WELCOME, [], parseRewards(WELCOME_GIFT));
      if (one.main) tellTime(one);
    }
  },
);
