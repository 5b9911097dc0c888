import { MoneyTypeEnum, moneyItems } from '../../protocol/things';
import { LanguageManager } from '../data/LanguageManager';
import { mustBeFilled } from '../places';
import { MoneyEnum } from './MoneyEnum';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

/** The player record's field of each kind of money. */
export const purseFields = {
  [MoneyTypeEnum.COIN]: 'coin',
  [MoneyTypeEnum.GOLD]: 'gold',
  [MoneyTypeEnum.DIAMOND]: 'chip',
  [MoneyTypeEnum.EXP]: 'exp',
  [MoneyTypeEnum.GENERAL]: 'general_coin',
  [MoneyTypeEnum.EQUIP]: 'equip_coin',
  [MoneyTypeEnum.RANK]: 'rank_coin',
  [MoneyTypeEnum.CORPS]: 'corps_coin',
  [MoneyTypeEnum.INTEGRAL]: 'god_coin',
  [MoneyTypeEnum.FIGHT]: 'fight_coin',
} as const;

const fieldsByItem = new Map(
  Object.entries(purseFields).map(([type, field]) => [moneyItems[Number(type)], field]),
);

export type Purse = Readonly<Record<(typeof purseFields)[keyof typeof purseFields], number>>;

/** Amounts as they are shown. Each form has its own limits from which it counts in 万 and 亿. */
export class MoneyUtil {
  /** The player's money; set by the player model. */
  static purse: () => Purse | undefined = () => undefined;
  static {
    mustBeFilled({ MoneyUtil }, 'purse');
  }

  /** "" for what is no money. */
  static moneyName(type: number): string {
    return MoneyEnum.getMoneyID(type) ? MoneyEnum.getNameByType(type) : '';
  }

  /** Whole units: 12万, 2亿. */
  static formatNum(value: number): string {
    if (value >= HUNDRED_MILLION) return Math.floor(value / HUNDRED_MILLION) + yi();
    if (value >= TEN_THOUSAND) return Math.floor(value / TEN_THOUSAND) + wan();
    return String(value);
  }

  /** Units with two decimals, from a million on: 123.46万. */
  static formatNumber(value: number): string {
    if (value >= HUNDRED_MILLION) return (value / HUNDRED_MILLION).toFixed(2) + yi();
    if (value >= 1_000_000) return (value / TEN_THOUSAND).toFixed(2) + wan();
    return String(value);
  }

  /** Grouped digits below ten million, else units: 1,234,567 or 1234.5678万 or 1亿2345万. */
  static getLabel(value: number): string {
    if (value < 10_000_000) return grouped(value);
    if (value < HUNDRED_MILLION) return value / TEN_THOUSAND + wan();
    return units(value);
  }

  /** Every digit, with units from ten million on: 1亿2345万6,789. Nothing for 0. */
  static getFullLable(value: number): string {
    if (value <= 0) return '';
    if (value < 10_000_000) return grouped(value);
    const [unit, name] = value < HUNDRED_MILLION ? [TEN_THOUSAND, wan()] : [HUNDRED_MILLION, yi()];
    return Math.floor(value / unit) + name + MoneyUtil.getFullLable(value % unit);
  }

  /** Experience: whole units from 100 000 on. */
  static getExp(value: number): string {
    if (value < 100_000) return String(value);
    if (value < HUNDRED_MILLION) return Math.floor(value / TEN_THOUSAND) + wan();
    return units(value);
  }

  /** The amount with the currency's name; coins go without. */
  static getMoney(value: number, type: number): string {
    return type < MoneyTypeEnum.GOLD ? MoneyUtil.getLabel(value) : value + MoneyUtil.moneyName(type);
  }

  static getNamedMoney(value: number, type: number): string {
    return (type < MoneyTypeEnum.GOLD ? MoneyUtil.getLabel(value) : value) + MoneyUtil.moneyName(type);
  }

  static getMoneyId(type: number): number {
    return MoneyEnum.getMoneyID(type);
  }

  /** How much the player has of the currency that an item stands for; 0 for any other item. */
  static getMoneytype(itemId: number): number {
    const field = fieldsByItem.get(itemId);
    return (field && MoneyUtil.purse()?.[field]) ?? 0;
  }
}

const wan = () => LanguageManager.getLang(8);
const yi = () => LanguageManager.getLang(9);

/** 1亿2345万, without what is below. */
function units(value: number): string {
  const rest = Math.floor(value / TEN_THOUSAND) % TEN_THOUSAND;
  return Math.floor(value / HUNDRED_MILLION) + yi() + (rest ? rest + wan() : '');
}

function grouped(value: number): string {
  return String(value).replace(/\B(?=(\d{3})+$)/g, ',');
}
