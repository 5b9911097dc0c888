import { u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

/** An article of the mall. */
export class ShopBaseVo extends table('shop', {
  id: u16,
  item_id: u32,
  GoodsType: u8,
  /** The money that it costs. */
  type: u8,
  bindleCount: u16,
  cost: u16,
  /** The most purchases; 0 for no limit. */
  times: u16,
}) {
  /** Purchases made, as the server reports them. */
  count = 0;
}

/** A way to summon heroes: 1 normal, 2 high, 3 ten at once. */
export class ShopPubVo extends table('shop_pub', { id: u8, item_id: u16, needCount: u16, times: u16 }) {}
