/** The ladder of offices: ranks, and levels within each. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

/** The costs are the price of leaving this level. */
export class OfficeDataVo extends table('office', {
  rank: u8,
  lv: u8,
  name: text,
  normal_cost: u16,
  senior_cost: u16,
  att: u32,
  def: u32,
  life: u32,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
}) {
  /** The attribute types 1 to 6 with their amounts. */
  get natures(): [type: number, value: number][] {
    const { att, def, life, att_ratio, def_ratio, life_ratio } = this;
    return [att, def, life, att_ratio, def_ratio, life_ratio].map((value, index) => [index + 1, value]);
  }
}

export class OfficeConfigVo extends table('office_config', {
  /** The top rank, and the top level of every rank. */
  maxLevel: u8,
  maxStar: u8,
  /** What a normal and a senior promotion are paid with. */
  item_id: u16,
  moneyType: u8,
}) {
  /** The rank and level that follow; nothing at the top. */
  stepAfter(rank: number, lv: number): [rank: number, lv: number] | undefined {
    if (lv < this.maxStar) return [rank, lv + 1];
    return rank < this.maxLevel ? [rank + 1, 1] : undefined;
  }
}
