/** The client's rules of the arena, the fight-soul hall and their shelves. */
import '../../helpers/display';
import { expect, it } from 'vitest';
import { ArenaConfigVo } from '../../../src/config/arena';
import { CopyShopConfigVo } from '../../../src/config/copyShop';
import { FightsoulConfigVo } from '../../../src/config/fightSoul';
import { parseRewards } from '../../../src/config/kinds';
import { ArenaModel } from '../../../src/modes/arena/ArenaModel';
import { ArenaProxy } from '../../../src/modes/arena/ArenaProxy';
import { CopyShopModel } from '../../../src/modes/copyShop/CopyShopModel';
import { CopyShopProxy } from '../../../src/modes/copyShop/CopyShopProxy';
import { FightSoulModel } from '../../../src/modes/fightSoul/FightSoulModel';
import { Rspd13800, Rspd13801, StruckWarfareInfo } from '../../../src/protocol/arena';
import {
  Rspd13502,
  Rspd13503,
  Rspd14404,
  ShopPage,
  StruckCommodityList,
} from '../../../src/protocol/copyShop';
import { Rspd14400 } from '../../../src/protocol/fightSoul';
import { StruckSceneUser } from '../../../src/protocol/records';
import { enter, hear, sent } from '../../helpers/playing';

const ladder = (ranks: number[]) => ranks.map((rank) => new StruckWarfareInfo({ rank }));

// The rows come in as 16, 1, 14, 2 and are expected in order of rank: 1, 2, 14, 16. New rows go in
// from the third place on, so 12 replaces 14, and 11 replaces 16 unless 16 is the player's own
// rank, in which case 11 is dropped. The 12, 11 of the second case shows that the new rows aren't
// sorted again.
it.each([
  [16, [12, 11], [1, 2, 12, 16]],
  [15, [12, 11], [1, 2, 12, 11]],
  [16, [], [1, 2, 14, 16]],
])('at rank %i a refresh with %j leaves the ladder %j', (now_rank, fresh, ranks) => {
  const model = new ArenaModel();
  model.updateArenaInfo(new Rspd13800({ now_rank, warfare_info: ladder([16, 1, 14, 2]) }));
  model.updateRankInfo(ladder(fresh));
  expect(model.arenaInfo?.warfare_info.map(({ rank }) => rank)).toEqual(ranks);
});

it.each([
  [20, []],
  [21, [13800]],
])('asks for the whole ladder when a refresh shows the player of rank 20 at rank %i', (rank, asked) => {
  enter({ playerid: 7 });
  ArenaProxy.instance.init();
  hear(new Rspd13800({ now_rank: 20 }));
  // Forgets what was sent so far, so that the list shows just what the refresh causes: nothing at
  // 20, the rank already known, and 13800 at 21.
  sent.length = 0;
  hear(
    new Rspd13801({
      warfare_list: [new StruckWarfareInfo({ rank, user: [new StruckSceneUser({ playerid: 7 })] })],
    }),
  );
  expect(sent).toEqual(asked);
});

it('pays the daily reward by strict bounds', () => {
  const [ten, lessHundred, moreHundred, threeThousand, fiveThousand] = [1, 2, 3, 4, 5].map((num) =>
    parseRewards(`0*1*${num}`),
  );
  const config = new ArenaConfigVo({ ten, lessHundred, moreHundred, threeThousand, fiveThousand });
  // The ranks sit on both sides of each bound: 99 still gets the second reward and 100 the third,
  // 999 the third and 1000 the fourth, 2999 the fourth and 3000 the fifth.
  const paid = [10, 11, 99, 100, 999, 1000, 2999, 3000].map((rank) => config.getRewardsByRank(rank)[0].num);
  expect(paid).toEqual([1, 2, 2, 3, 3, 4, 4, 5]);
});

it('names the next of the two hours of renewal', () => {
  const config = new CopyShopConfigVo({ refresh_time1: 9, refresh_time2: 21 });
  // An hour of renewal counts as past once it has struck, so 9 leads to 21, and 21 wraps round to
  // 9.
  expect([5, 9, 20, 21].map((hour) => config.nextHour(hour))).toEqual([9, 21, 21, 9]);
});

it("marks a purchase on its own shop's shelf only", () => {
  // A function, so that the two shelves share no object through which a mark on one could show on
  // the other.
  const shelf = () => ({ list: [new StruckCommodityList({ pos: 1 })] });
  CopyShopProxy.install.onRspd13502(new Rspd13502(shelf()));
  CopyShopProxy.install.onRspd14404(new Rspd14404(shelf()));
  CopyShopProxy.install.onRspd13503(new Rspd13503({ pos: 1 }));
  const states = Object.values(ShopPage).map((page) => CopyShopModel.instance.rspd.get(page)?.list[0].state);
  expect(states).toEqual([1, 0]);
});

it('never compares the first bound of the dans', () => {
  const config = new FightsoulConfigVo({ _step: ['50', '100', '300'] });
  // An integral of 0 is below the first bound of 50 and still gives dan 1; the dan rises at
  // exactly 100 and 300.
  expect([0, 99, 100, 299, 300, 5000].map((integral) => config.step(integral))).toEqual([1, 1, 2, 2, 3, 3]);
});

it.each([
  [1, 2, true],
  [2, 2, false],
  [2, 3, false],
  [3, 0, false],
])('from %i wins in a row to %i a box opens: %s', (win, after, opens) => {
  const model = new FightSoulModel();
  // The reply holds the streak before the fight, and the argument is the streak after it. The box
  // needs the step from 1 to 2, not merely a streak of 2.
  model.rspd = new Rspd14400({ win });
  expect(model.reachBox(after)).toBe(opens);
});

// 3 January 2027 is a Sunday, and the hall closes at 22:00 that day; Saturday at 23:00 is open.
// The cases also fix which reason wins: a state of 1 gives 214 even when the hall is closed, and
// the closing gives 217 even with no challenges left. The moments have no time zone, so they are
// read as local time.
it.each([
  ['2027-01-03T21:59:59', 0, 1, undefined],
  ['2027-01-03T22:00:00', 0, 0, 217],
  ['2027-01-03T22:00:00', 1, 0, 214],
  ['2027-01-02T23:00:00', 0, 1, undefined],
  ['2027-01-04T00:00:00', 0, 0, 50],
])('at %s an opponent of state %i, with %i challenges: tip %s', (moment, state, count, tip) => {
  const model = new FightSoulModel();
  model.rspd = new Rspd14400({ count });
  expect(model.whyNot({ state }, Date.parse(moment) / 1000)).toBe(tip);
});
