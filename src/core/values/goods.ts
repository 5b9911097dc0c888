/** What prompts need to know of things: their records, names and pictures, and how many the bag holds. */
import { GeneralBaseVo } from '../../config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../config/items';
import { qualityInk } from '../../layouts/kit/look';
import type { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { Tables } from '../data/Tables';
import { mustBeFilled } from '../places';
import { MoneyEnum } from './MoneyEnum';
import { StringUtils } from './StringUtils';

/** The record of anything that can be owned. */
export type GoodsRecord = BaseItemVo | EquipmentVo | GemstoneVo | GeneralBaseVo;

/** Colours of names by quality, from white to red. */
export const goodsTxtColor: readonly string[] = qualityInk;

/** Some kinds of things have a table of their own; all others are items. Money is the item that stands for it. */
export function findGoods(type: number, id: number): GoodsRecord | undefined {
  if (type === GoodsTypeEnum.GENERAL) return Tables.byId(GeneralBaseVo).get(id);
  if (type === GoodsTypeEnum.GEMSTONE) return Tables.byId(GemstoneVo).get(id);
  if (type === GoodsTypeEnum.EQUIP) return Tables.byId(EquipmentVo).get(id);
  return Tables.byId(BaseItemVo).get(type === GoodsTypeEnum.MONEY ? MoneyEnum.getMoneyID(id) : id);
}

/** Name and count in the colour of the quality, as rich text. */
export function goodsLabel(record: GoodsRecord | undefined, count: number): string {
  return record ? StringUtils.color(`${record.name}*${count}`, goodsTxtColor[record.quality]) : '';
}

/** For the core, which may not import the bag; features ask `GoodsModel` and `GoodsTool`. */
export const goods = {
  name: (type: number, id: number): string => findGoods(type, id)?.name ?? '',
  label: ({ type, id, num }: StruckReward): string => goodsLabel(findGoods(type, id), num || 1),
  icon: ({ type, id }: StruckReward): string => findGoods(type, id)?.skin ?? '',
  /** How many the bag holds of an item, or only of a hero's fragments. Set by the bag. */
  count: (_id: number, _debris: boolean): number => 0,
  /** Shows the player where an item comes from. Set by the bag. */
  showPath: (_id: number): void => {},
};
mustBeFilled({ goods }, 'count', 'showPath');
