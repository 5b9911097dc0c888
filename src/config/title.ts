/** Honours that are worn above the head. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { StruckReward } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';
import { table } from './table';

/** The attribute type of each field, in the order in which they are shown. */
const NATURES = [
  ['add_att', 1],
  ['add_def', 2],
  ['add_life', 3],
  ['att_ratio', 4],
  ['def_ratio', 5],
  ['life_ratio', 6],
  ['hit_ratio', 7],
  ['dodge_ratio', 8],
  ['crit_ratio', 9],
  ['freecrit_ratio', 11],
  ['reflectdmg_ratio', 12],
  ['drainlife_ratio', 13],
  ['brokenatt_ratio', 14],
  ['brokenlife_ratio', 16],
  ['brokendef_ratio', 15],
  ['reducesdmg_ratio', 18],
  ['attachdmg_ratio', 19],
  ['chaos_ratio', 20],
] as const;

export const TitleKind = { CONTEST: 1, EVENT: 2, BRAWL: 3, SPECIAL: 4 } as const;

export class TitleBaseVo extends table('title', {
  id: u16,
  /** A `TitleKind`. */
  type: u16,
  resources: u16,
  act_condition: u16,
  item_num: u8,
  /** The item that activates it; 0 for a title that is earned. */
  item_id: u16,
  /** How it is obtained; "{0}" stands for the progress. */
  pass: text,
  add_att: u32,
  add_def: u32,
  add_life: u32,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
  hit_ratio: u16,
  dodge_ratio: u16,
  crit_ratio: u16,
  freecrit_ratio: u16,
  reflectdmg_ratio: u16,
  drainlife_ratio: u16,
  brokenatt_ratio: u16,
  brokenlife_ratio: u16,
  brokendef_ratio: u16,
  reducesdmg_ratio: u16,
  attachdmg_ratio: u16,
  chaos_ratio: u16,
}) {
  /** 1 while activated. */
  state = 0;
  /** Whether `conditionData`, the progress towards an earned title, is known. */
  hasData = false;
  conditionData = 0;

  get price(): StruckReward {
    return new StruckReward({ type: GoodsTypeEnum.ITEM, id: this.item_id, num: this.item_num });
  }

  /** What it adds, as attribute type and amount. */
  getNatures(): [type: number, value: number][] {
    return NATURES.filter(([field]) => this[field] > 0).map(([field, type]) => [type, this[field]]);
  }

  /** How it is obtained, with the progress once that is known. */
  getInfo(): string {
    return this.pass.replace(/\{\d+\}/, this.hasData ? String(this.conditionData) : '…');
  }
}
