/** What a keen player collects, and what they buy with the game's own money. */

import { recordOf, records } from '../../../server/core/sheets';
import { openDay, openRun } from '../../../server/features/economy/activity/calendar';
import { allWorn } from '../../../server/features/items/gear';
import {
  Open_otherrewardVo,
  Service_rewardVo,
  ServiceMallVo,
  ServiceSignVo,
} from '../../../src/config/activities';
import { HappySevenChallengeVo, HappySevenWelfareVo } from '../../../src/config/carnival';
import { Building } from '../../../src/config/city';
import { BaseItemVo, EquipmentVo } from '../../../src/config/items';
import { parseRewards } from '../../../src/config/kinds';
import { LeagueShopVo } from '../../../src/config/legion';
import { ShopBaseVo } from '../../../src/config/mall';
import { MarketEquipVo } from '../../../src/config/market';
import { OUTPUTS } from '../../../src/config/relic';
import {
  Activity,
  Rqst14302,
  Rqst14303,
  Rqst14304,
  Rqst14305,
  Rqst14317,
  Rqst14319,
  Rqst14330,
  SignAction,
} from '../../../src/protocol/activities';
import { Rqst13805, Rqst13807 } from '../../../src/protocol/arena';
import { CARNIVAL_DAYS, Rqst14324, Rqst14325 } from '../../../src/protocol/carnival';
import {
  ALL_CELLS,
  DieType,
  DrawType,
  Rqst14309,
  Rqst14311,
  Rqst14312,
  Rqst14314,
  Rqst14329,
} from '../../../src/protocol/chance';
import { CityWork, Rqst13101 } from '../../../src/protocol/city';
import { Rqst13502, Rqst13503, Rqst14404, Rqst14408, ShelfWish } from '../../../src/protocol/copyShop';
import { Rqst13607 } from '../../../src/protocol/legion';
import { MailOrder, Rqst11703 } from '../../../src/protocol/mail';
import { Rqst11101 } from '../../../src/protocol/mall';
import { MarketSide, Rqst11104, Rqst11105, Rqst11107, Rspd11104 } from '../../../src/protocol/market';
import { Rqst14321 } from '../../../src/protocol/opening';
import { Rqst11802 } from '../../../src/protocol/player';
import { Rqst11600, Rqst11601, Rspd11600 } from '../../../src/protocol/redPackets';
import { Rqst14002, Rqst14003, Rqst14004 } from '../../../src/protocol/relic';
import {
  Rqst11200,
  Rqst11201,
  Rqst11202,
  Rqst11203,
  Rqst14800,
  Rqst14801,
  Rspd11200,
  Rspd11202,
  Rspd14800,
  TaskState,
} from '../../../src/protocol/tasks';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { Rqst12204 } from '../../../src/protocol/vip';
import type { Seat } from './Seat';

/**
 * The same number picks the row of ShopBaseVo that gives the price and names the article in the
 * purchase at the end of shop, so both have to mean the same row.
 */
const TICKET = 1;
/**
 * Positions 1 to 9 are tried on each shelf, whereas of the market's list only the first three
 * entries are bought, in the order in which the server sends them.
 */
const [SLOTS, CHEAP_SLOTS] = [9, 3];
/** Gold that stays in the purse. */
const RESERVE = 200;

/**
 * A stay of zero minutes moves no clock, but it still makes one exchange and books whatever has
 * come in under "staying". The question itself goes through ask, which books nothing.
 */
export const tasksOf = async (seat: Seat) => {
  await seat.stays(0);
  return (await seat.ask(new Rqst11200(), Rspd11200)).task_info;
};

/** Hands in all that is done. Returns whether there was anything. */
export async function handIn(seat: Seat): Promise<boolean> {
  // The list is a snapshot: tasks that become done while these are handed in are found only by the
  // next pass.
  const done = (await tasksOf(seat)).filter((task) => task.TaskState === TaskState.DONE);
  for (const { TaskId, TaskThread } of done) await seat.does(new Rqst11201(TaskId, TaskThread));
  // Asked after the tasks above are handed in, so that whatever they have changed here already
  // shows.
  const { task_list } = await seat.ask(new Rqst11202(), Rspd11202);
  for (const { TaskId } of task_list.filter((task) => task.TaskState === TaskState.DONE))
    await seat.does(new Rqst11203(TaskId));
  // Handing in may uncover tasks that are done already, so passes go on until one finds none. This
  // relies on a task leaving the state DONE once it is handed in.
  if (done.length) await handIn(seat);
  // Only the first list counts here: a pass that found something solely in the second one still
  // returns false. The loop in visit goes on for as long as this is true.
  return done.length > 0;
}

/**
 * Nearly everything is simply tried, and a refusal is ignored, so this can run several times in
 * one visit.
 */
export async function collect(seat: Seat) {
  await seat.does(new Rqst11802());
  await seat.does(new Rqst11703(MailOrder.CLAIM));
  await seat.repeats(() => new Rqst12204());
  // The id is asked anew before each claim, because the last claim may have changed it. The first
  // refusal ends the loop; unlike in repeats, no count limits it.
  while (await seat.does(new Rqst14801((await seat.ask(new Rqst14800(), Rspd14800)).id)));
  for (const building of Object.values(Building)) await seat.does(new Rqst13101(CityWork.BUILD, building));
  for (const { id } of (await seat.ask(new Rqst11600(), Rspd11600)).list) await seat.does(new Rqst11601(id));
  for (const type of OUTPUTS) {
    await seat.does(new Rqst14002(type));
    await seat.does(new Rqst14003());
    await seat.does(new Rqst14004(type));
  }
}

/** The gifts of the activities, and their games as far as the tickets reach. */
export async function celebrate(seat: Seat) {
  const { player } = seat;
  // The clock counts seconds and Date takes milliseconds. The result is the day of the month, 1 to
  // 31, in the time zone of the machine that runs this.
  await seat.does(new Rqst14302(SignAction.SIGN, new Date(player.world.clock.now() * 1000).getDate()));
  // Each pair holds a function that builds the claim for a row's id, and the activity whose rows
  // it serves. Some pairs share a request and differ only in the activity.
  const pages = [
    [(id: number) => new Rqst14303(Activity.LOGINS, id), Activity.LOGINS],
    [(id: number) => new Rqst14303(Activity.FESTIVAL_LOGINS, id), Activity.FESTIVAL_LOGINS],
    [(id: number) => new Rqst14330(id), Activity.LOGIN_GIFTS],
    [(id: number) => new Rqst14304(id), Activity.ONLINE],
    [(id: number) => new Rqst14305(id), Activity.LEVELS],
    [(id: number) => new Rqst14317(Activity.TEN_DRAWS, id), Activity.TEN_DRAWS],
    [(id: number) => new Rqst14317(Activity.SPEND_GOLD, id), Activity.SPEND_GOLD],
  ] as const;
  const rows = [...records(ServiceSignVo), ...records(Service_rewardVo)];
  // Activities without an open run cost no request. For the others each row is claimed, earned or
  // not, and the server's answer decides.
  for (const [claim, activity] of pages.filter(([, id]) => openRun(player, id)))
    for (const { id } of rows.filter(({ service_id }) => service_id === activity)) await seat.does(claim(id));

  // The rows of all days are tried on every visit while the carnival lasts, not just those of
  // today.
  if (openDay(player) <= CARNIVAL_DAYS) {
    for (const { day, num } of records(HappySevenWelfareVo)) await seat.does(new Rqst14324(day, num, 0));
    for (const { day, num } of records(HappySevenChallengeVo)) await seat.does(new Rqst14325(day, num));
    for (const { service_id } of records(Open_otherrewardVo)) await seat.does(new Rqst14321(service_id));
  }
  // Takes one of each offer that is free or costs something other than money. A price of 0 in
  // money passes, and so does one of 5 in other goods, but 5 in money is skipped.
  for (const { service_id, id, cost } of records(ServiceMallVo))
    if (!cost.num || cost.type !== GoodsTypeEnum.MONEY) await seat.does(new Rqst14319(service_id, id, 1, 0));
  // These are functions because repeats needs a new request for each try. A game that went through
  // 3000 times would make it throw.
  for (const play of [
    () => new Rqst14309(DieType.COMMON, 0),
    () => new Rqst14311(DrawType.ONCE),
    () => new Rqst14312(Activity.WHEEL, DrawType.ONCE),
    () => new Rqst14312(Activity.GAME_HALL, DrawType.ONCE),
    () => new Rqst14314(Activity.SCRATCH, ALL_CELLS),
    () => new Rqst14329(),
  ])
    await seat.repeats(play);
}

/** Materials for the coins of each mode, fragments of the best gear within reach, and summons for the gold. */
export async function shop(seat: Seat) {
  const { player } = seat;
  const shelves = [
    [new Rqst13805(), (pos: number) => new Rqst13807(pos)],
    [new Rqst13502(ShelfWish.ASK), (pos: number) => new Rqst13503(pos)],
    [new Rqst14404(ShelfWish.ASK), (pos: number) => new Rqst14408(pos)],
  ] as const;
  // The first request of a pair is sent once before the purchases. A refused position doesn't stop
  // the ones after it.
  for (const [look, buy] of shelves) {
    await seat.does(look);
    for (let pos = 1; pos <= SLOTS; pos++) await seat.does(buy(pos));
  }
  await seat.does(new Rqst11105());
  for (const { local, num } of (await seat.ask(new Rqst11104(), Rspd11104)).list.slice(0, CHEAP_SLOTS))
    await seat.does(new Rqst11107(MarketSide.HEROES, local, num));

  // With nothing worn this is undefined, and the filter below then keeps no fragment.
  const weakest = allWorn(player).sort((a, b) => a.record.lv - b.record.lv)[0]?.record;
  // Keeps fragments whose gear fits the weakest place and beats it. If the weakest piece has level
  // 20 at place 3, gear of level 30 at place 3 stays, while level 20 there or level 30 at place 4
  // goes.
  const fragments = records(MarketEquipVo).filter(({ item_id, isSpecial }) => {
    const item = recordOf(BaseItemVo, item_id)!;
    const gear = item.isFragment && recordOf(EquipmentVo, parseRewards(item.fuse_item)[0].id);
    return !isSpecial && gear && gear.pos === weakest?.pos && gear.lv > weakest.lv;
  });
  // Starts with the last rows of the table, so these get the first call on the purse. The filter
  // has made a new array, so reversing it leaves the sheet's order alone.
  for (const { id, buy_count } of fragments.reverse())
    await seat.does(new Rqst11107(MarketSide.EQUIPMENT, id, buy_count));

  for (const { id, times } of records(LeagueShopVo)) if (times) await seat.does(new Rqst13607(id, 1));
  // Comes last, to spend only what the other purchases have left. With 1000 gold and a price of 50
  // it buys 800 / 50 = 16; with 150 gold the result is negative and nothing is bought.
  const tickets = Math.floor((seat.gold - RESERVE) / recordOf(ShopBaseVo, TICKET)!.cost);
  if (tickets > 0) await seat.does(new Rqst11101(TICKET, tickets));
}
