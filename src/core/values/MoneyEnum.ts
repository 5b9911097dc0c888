import { BaseItemVo } from '../../config/items';
import { StruckGoods } from '../../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum, moneyItems } from '../../protocol/things';
import { LanguageManager } from '../data/LanguageManager';
import { Tables } from '../data/Tables';
import { texts } from '../data/texts';

/** The names follow the money types: type n is called by this number plus n. */
const FIRST_NAME = 76;

const names = texts({
  COIN: 76,
  GOLD: 77,
  DIAMOND: 78,
  EXP: 79,
  GODEQUIP: 80,
  GENERAL: 81,
  EQUIP: 82,
  RANK: 83,
  LEGION: 84,
  INTEGRAL: 85,
  ARENA: 86,
});

/** The names of the currencies, and the item that stands for each of them in cells and rewards. */
export class MoneyEnum extends names {
  static readonly GOLD_ID = moneyItems[MoneyTypeEnum.GOLD];
  static readonly COIN_ID = moneyItems[MoneyTypeEnum.COIN];
  static readonly DIAMOND_ID = moneyItems[MoneyTypeEnum.DIAMOND];
  static readonly EXP_ID = moneyItems[MoneyTypeEnum.EXP];
  static readonly GENERAL_ID = moneyItems[MoneyTypeEnum.GENERAL];
  static readonly EQUIP_ID = moneyItems[MoneyTypeEnum.EQUIP];
  static readonly RANK_ID = moneyItems[MoneyTypeEnum.RANK];
  static readonly LEGION_ID = moneyItems[MoneyTypeEnum.CORPS];
  static readonly INTEGRAL_ID = moneyItems[MoneyTypeEnum.INTEGRAL];
  static readonly ARENA_ID = moneyItems[MoneyTypeEnum.FIGHT];

  static getNameByType(type: number): string {
    return LanguageManager.getLang(FIRST_NAME + type);
  }

  /** The item that stands for a currency; 0 when there is none. */
  static getMoneyID(type: number): number {
    return moneyItems[type] ?? 0;
  }

  static getMoneyGoods(type: number, count = 1): StruckGoods {
    return new StruckGoods({ type: GoodsTypeEnum.ITEM, goods_id: MoneyEnum.getMoneyID(type), num: count });
  }

  /** The picture of the currency's item; "" when there is none. */
  static getMoneyIconPath(type: number): string {
    return Tables.byId(BaseItemVo).get(MoneyEnum.getMoneyID(type))?.skin ?? '';
  }
}
