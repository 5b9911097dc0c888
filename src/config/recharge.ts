/** What can be bought for real money, and what the VIP levels bring. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { triples } from './kinds';
import { table } from './table';

export class RechargeVipVo extends table('recharge_vip', {
  id: u8,
  /** 1 faster battles, 2 automatic ones, 3 both. */
  privilege: u8,
  /** The total top-up in yuan at which the next level is reached. */
  exp: u32,
  reward_num: u8,
  team_add_att: u16,
  team_add_def: u16,
  team_add_life: u16,
  equipment_wave: u8,
  warfare_num: u8,
  buy_copper: u8,
  market_num: u8,
  give_token: u8,
  legendary_num: u8,
  legendary_cost: text,
  quick_batlle: u8,
  vip_package: triples,
  package_cost: text,
  chase_god: u8,
  red: u8,
  package_old: text,
  fight_soul: u8,
}) {
  /** What the level's pack holds, as a reward string; empty where it has none. */
  get packItems(): string {
    return triples.format(this.vip_package);
  }
}

/** The `type` of the products that are plain top-ups. */
export const TOP_UPS = 1;

/** A product that the channel sells. */
export class RechargePayVo extends table('recharge_pay', {
  id: u8,
  /** Price in yuan. */
  pay: u16,
  type: u8,
  explan: text,
  zoneid1: u16,
  zoneid2: u16,
}) {}

/** A top-up and what it brings. */
export class RechargeVo extends table('recharge', {
  id: u16,
  reward: u16,
  type: u8,
  is_double: u8,
  hdyb: u16,
  hdzs: u16,
  hot: u8,
}) {
  /** 1 while the first top-up of this kind still counts double. */
  state = 1;
}
