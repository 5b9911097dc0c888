import { u8 } from '../formats/kinds';
import { table } from './table';

/** When the shelves of the boss, the fight-soul hall and the arena are renewed, and what it costs not to wait. */
export class CopyShopConfigVo extends table('copy_shop_config', {
  /** Hours of the day, the earlier one first. */
  refresh_time1: u8,
  refresh_time2: u8,
  refresh_cost: u8,
  /** The money of the arena's refresh; the other two take gold. */
  cost_money: u8,
}) {
  /** The hour of the first renewal after an hour of the day. */
  nextHour(hour: number): number {
    return hour >= this.refresh_time1 && hour < this.refresh_time2 ? this.refresh_time2 : this.refresh_time1;
  }
}
