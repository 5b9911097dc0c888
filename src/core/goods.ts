import { BaseItemVo } from '../config/items';
import type { StruckReward } from '../protocol/records';
import { MoneyEnum } from './MoneyEnum';
import { Tables } from './Tables';

/** Kind of a thing that is money; its id is the kind of money. */
const MONEY = 0;

const itemOf = (type: number, id: number) =>
  Tables.byId(BaseItemVo).get(type === MONEY ? MoneyEnum.getMoneyID(id) : id);

/** What prompts ask of the bag and of everything that can lie in it. The bag puts its own answers here. */
export const goods = {
  /** How many the bag holds of an item, or only of a hero's fragments. */
  count: (_id: number, _debris: boolean): number => 0,
  name: (type: number, id: number): string => itemOf(type, id)?.name ?? '',
  /** Name and count, as rich text. */
  label: ({ type, id, num }: StruckReward): string => `${goods.name(type, id)}*${num}`,
  icon: ({ type, id }: StruckReward): string => itemOf(type, id)?.skin ?? '',
  /** Shows the player where an item comes from. */
  showPath: (_id: number): void => {},
};
