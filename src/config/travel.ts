/** The settings of travel. */
import { text, u8 } from '../formats/kinds';
import { LIMIT_STEP } from '../protocol/travel';
import { parseRewards } from './kinds';
import type { RechargeVipVo } from './recharge';
import { table } from './table';

export class TravelConfigVo extends table('travel_config', {
  /** The VIP level from which all stamina can be spent at once. */
  vip_limit: u8,
  lv_limit: u8,
  /** Seconds between two single travels. */
  cd: u8,
  vip_buy: u8,
  tips: text,
}) {}

/** The gold that raises a stamina limit by a step: the price of the lowest VIP level that ends there, else of one's own. */
export function limitPrice(limit: number, levels: readonly RechargeVipVo[], own: RechargeVipVo): number {
  const level = levels.find(({ legendary_num }) => legendary_num === limit + LIMIT_STEP) ?? own;
  return parseRewards(level.legendary_cost)[0]?.num ?? 0;
}
