import { StruckGoods } from '../protocol/records';
import { GameConfig } from './GameConfig';
import { LanguageManager } from './LanguageManager';
import { MoneyTypeEnum } from './MoneyTypeEnum';
import { texts } from './texts';

/** The names follow the money types: type n is called by this number plus n. */
const FIRST_NAME = 76;
/** Kind of an ordinary item. */
const ITEM = 3;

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
  static readonly GOLD_ID = 4002;
  static readonly COIN_ID = 4003;
  static readonly DIAMOND_ID = 4004;
  static readonly EXP_ID = 4005;
  static readonly GENERAL_ID = 4006;
  static readonly EQUIP_ID = 4007;
  static readonly RANK_ID = 4008;
  static readonly LEGION_ID = 4009;
  static readonly INTEGRAL_ID = 4010;
  static readonly ARENA_ID = 4011;

  static getNameByType(type: number): string {
    return LanguageManager.getLang(FIRST_NAME + type);
  }

  /** The item that stands for a currency; 0 when there is none. */
  static getMoneyID(type: number): number {
    return ITEMS[type] ?? 0;
  }

  static getMoneyGoods(type: number, count = 1): StruckGoods {
    return new StruckGoods({ type: ITEM, goods_id: MoneyEnum.getMoneyID(type), num: count });
  }

  /** The currency's picture bears the number of its item. */
  static getMoneyIconPath(type: number): string {
    return `${GameConfig.iconPath}prop/${MoneyEnum.getMoneyID(type)}.png`;
  }
}

const ITEMS: Record<number, number> = {
  [MoneyTypeEnum.COIN]: MoneyEnum.COIN_ID,
  [MoneyTypeEnum.GOLD]: MoneyEnum.GOLD_ID,
  [MoneyTypeEnum.DIAMOND]: MoneyEnum.DIAMOND_ID,
  [MoneyTypeEnum.EXP]: MoneyEnum.EXP_ID,
  [MoneyTypeEnum.GENERAL]: MoneyEnum.GENERAL_ID,
  [MoneyTypeEnum.EQUIP]: MoneyEnum.EQUIP_ID,
  [MoneyTypeEnum.RANK]: MoneyEnum.RANK_ID,
  [MoneyTypeEnum.CORPS]: MoneyEnum.LEGION_ID,
  [MoneyTypeEnum.INTEGRAL]: MoneyEnum.INTEGRAL_ID,
  [MoneyTypeEnum.FIGHT]: MoneyEnum.ARENA_ID,
};
