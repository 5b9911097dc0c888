import { GeneralBaseVo } from '../../config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../config/items';
import type { StruckGoods, StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { Tables } from '../data/Tables';
import { MoneyEnum } from './MoneyEnum';
import { StringUtils } from './StringUtils';

/** Something gained or to be gained, or an entry of the bag. */
export type Thing = StruckReward | StruckGoods;

interface About {
  name: string;
  skin: string;
  quality: number;
}

/** Colours of names by quality, from white to red. */
const colors = ['#ffffff', '#82fc58', '#6fc6ff', '#db9bff', '#ffe14d', '#ffa53d', '#ff6a55'];

/** Some kinds of things have a table of their own; all others are items. Money is the item that stands for it. */
function find(type: number, id: number): About | undefined {
  if (type === GoodsTypeEnum.GENERAL) return Tables.byId(GeneralBaseVo).get(id);
  if (type === GoodsTypeEnum.GEMSTONE) return Tables.byId(GemstoneVo).get(id);
  if (type === GoodsTypeEnum.EQUIP) return Tables.byId(EquipmentVo).get(id);
  return Tables.byId(BaseItemVo).get(type === GoodsTypeEnum.MONEY ? MoneyEnum.getMoneyID(id) : id);
}

const about = (thing: Thing) => find(thing.type, 'goods_id' in thing ? thing.goods_id : thing.id);

/** What prompts ask of the bag and of everything that can lie in it. The bag puts its own answers here. */
export const goods = {
  /** How many the bag holds of an item, or only of a hero's fragments. */
  count: (_id: number, _debris: boolean): number => 0,
  name: (type: number, id: number): string => find(type, id)?.name ?? '',
  nameOf: (thing: Thing): string => about(thing)?.name ?? '',
  /** Name and count in the colour of the quality, as rich text. */
  label(thing: Thing): string {
    const known = about(thing);
    return known ? StringUtils.color(`${known.name}*${thing.num}`, colors[known.quality]) : '';
  },
  /** The colour of a thing's name. */
  color: (thing: Thing): string => colors[about(thing)?.quality ?? 0],
  icon: (thing: Thing): string => about(thing)?.skin ?? '',
  quality: (thing: Thing): number => about(thing)?.quality ?? 0,
  /** Shows the player where an item comes from. */
  showPath: (_id: number): void => {},
};
