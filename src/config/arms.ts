/** Emblems: tiers that are bought with real money, one after another. */
import { text, u8, u16 } from '../formats/kinds';
import { table } from './table';

export class ArmsVo extends table('arms', {
  /** The tier, from 1. */
  type_num: u8,
  /** In yuan. */
  cost: u16,
  lv_name: text,
  /** Attribute lines, joined by "|". */
  tips: text,
  /** The product that the channel charges. */
  payid: u16,
}) {
  getNatures(): string[] {
    return this.tips.split('|');
  }
}
