/*
 * Checks the travel model without a server: replies and fragment lists are built by hand and
 * handed to its methods. The cases fix how fragment counts become full sets, which errands follow
 * from what was found, and how the price of a higher limit is picked from the VIP levels.
 */
import '../../helpers/display';
import { expect, it } from 'vitest';
import { RechargeVipVo } from '../../../src/config/recharge';
import { limitPrice } from '../../../src/config/travel';
import { TravelModel } from '../../../src/modes/travel/TravelModel';
import { StruckMallList } from '../../../src/protocol/records';
import { Rspd14101 } from '../../../src/protocol/travel';

const entries = (counts: Record<number, number | undefined>) =>
  Object.entries(counts).map(([id, count]) => new StruckMallList({ id: +id, count }));

it('counts full sets over all nine fragments, listed or not', () => {
  const model = new TravelModel();
  const sets = (counts: Record<number, number>) =>
    model.updateMapInfo(new Rspd14101({ map: 2, splices: entries(counts) }));
  // One model takes all three replies, so the second, listing only fragment 9, is counted with the
  // eight kept before: the smallest count is then 2.
  expect(sets({ 1: 3, 2: 2, 3: 2, 4: 2, 5: 2, 6: 2, 7: 2, 8: 2 })).toBe(0);
  expect(sets({ 9: 4 })).toBe(2);
  expect(sets({})).toBe(0);
});

it.each([
  [{}, ''],
  [{ 7: 1 }, ''],
  [{ 3: 2 }, '3!'],
  [{ 2: 1, 4: 0 }, '1,2!,3,4'],
])('finds of %o send the travellers "%s"', (counts, sent) => {
  const errands = TravelModel.instance.getMapSpliceTypes(entries(counts));
  expect(errands.map(({ map, finds }) => map + (finds ? '!' : '')).join()).toBe(sent);
});

it('prices a higher limit by the first VIP level that ends there', () => {
  const levels = [20, 30, 30, 50].map(
    (legendary_num, index) => new RechargeVipVo({ legendary_num, legendary_cost: `0*1*${index + 1}` }),
  );
  // Limit 20 costs 2, the third number of the first level above 20; limit 30 passes both levels of
  // 30 and costs 4.
  expect([20, 30].map((limit) => limitPrice(limit, levels, levels[3]))).toEqual([2, 4]);
});
