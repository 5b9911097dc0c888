import { GeneralBaseVo } from '../config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../config/items';
import type { StruckReward } from '../protocol/records';
import { MoneyEnum } from './MoneyEnum';
import { StringUtils } from './StringUtils';
import { Tables } from './Tables';

interface Thing {
  name: string;
  skin: string;
  quality: number;
}

/** Colours of names by quality, from white to red. */
const colors = ['#ffffff', '#82fc58', '#6fc6ff', '#db9bff', '#ffe14d', '#ffa53d', '#ff6a55'];

/** The kinds of things with a table of their own; all others are items. Money is the item that stands for it. */
const MONEY = 0;
const GENERAL = 1;
const GEMSTONE = 4;
const EQUIP = 5;

function find(type: number, id: number): Thing | undefined {
  if (type === GENERAL) return Tables.byId(GeneralBaseVo).get(id);
  if (type === GEMSTONE) return Tables.byId(GemstoneVo).get(id);
  if (type === EQUIP) return Tables.byId(EquipmentVo).get(id);
  return Tables.byId(BaseItemVo).get(type === MONEY ? MoneyEnum.getMoneyID(id) : id);
}

/** What prompts ask of the bag and of everything that can lie in it. The bag puts its own answers here. */
export const goods = {
  /** How many the bag holds of an item, or only of a hero's fragments. */
  count: (_id: number, _debris: boolean): number => 0,
  name: (type: number, id: number): string => find(type, id)?.name ?? '',
  /** Name and count in the colour of the quality, as rich text. */
  label({ type, id, num }: StruckReward): string {
    const thing = find(type, id);
    return thing ? StringUtils.color(`${thing.name}*${num}`, colors[thing.quality]) : '';
  },
  /** The colour of a thing's name. */
  color: ({ type, id }: StruckReward): string => colors[find(type, id)?.quality ?? 0],
  icon: ({ type, id }: StruckReward): string => find(type, id)?.skin ?? '',
  quality: ({ type, id }: StruckReward): number => find(type, id)?.quality ?? 0,
  /** Shows the player where an item comes from. */
  showPath: (_id: number): void => {},
};
