/** The market's prices and limits. */
import { text, u8, u16 } from '../formats/kinds';
import { MoneyTypeEnum } from '../protocol/things';
import { decimal } from './kinds';
import { table } from './table';

export class MarketConfigVo extends table('market_config', {
  id: u16,
  cultureId: u16,
  exp_material: text,
  upgradeStoneId: u16,
  /** The item that pays one refresh. */
  fleshCardId: u16,
  /** The most free refreshes held, and the seconds in which one comes back. */
  freeTimes: u16,
  coolTime: u16,
  /** Paid refreshes a day, besides those of the VIP level. */
  dayFleshTime: u16,
  vipAddTime: u16,
  recordNum: u8,
  buyTimeLimit: u8,
  costGold: u8,
  magicStones: text,
}) {}

export const MartType = { MATERIAL: 1, FRAGMENT: 2, SPECIAL: 3 } as const;

/** An article of the equipment shop: `count` units for `price` equipment coins. */
export class MarketEquipVo extends table('market_equitment', {
  id: u16,
  item_id: u16,
  mart_type: u8,
  item_type: u8,
  cointype: u8,
  count: u16,
  price: u16,
  /** The limit of purchases, 0 for none, and the stage that has to be passed. */
  buy_count: u16,
  buy_limit: u16,
  sortId: u8,
}) {
  /** The same in the words of the mall. */
  get offer() {
    const { item_id, item_type, count, price, buy_count } = this;
    return {
      item_id,
      GoodsType: item_type,
      type: MoneyTypeEnum.EQUIP,
      bindleCount: count,
      cost: price,
      times: buy_count,
    };
  }

  get isSpecial(): boolean {
    return this.mart_type >= MartType.SPECIAL;
  }
}

/** The percentage of the copper spent on a hero or a piece that comes back, from a level on: 1 decomposed, 2 reborn. */
export class MarketReturnVo extends table('market_return', { type: u16, level: u16, value: decimal }) {}

/** What a hero (1) or a piece of equipment (2) of a quality fetches stands in the notes. */
export class MarketRecoveryVo extends table('market_recovery', { id: u16, quality: u8 }) {}
