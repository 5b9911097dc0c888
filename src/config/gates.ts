/** The two ladders of the eight gates. A cost is the price of leaving a step, and 0 at the top. */

import { whole } from '../basics/numbers';
import { text, u8, u16 } from '../formats/kinds';
import { decimal, stored } from './kinds';
import { table } from './table';

/** Some tables mark the top with a number below 0. */
const price = stored('price', (text) => Math.max(0, whole(text)), String);

export class EightConfigVo extends table('eight_config', {
  /** Minutes of one training, and the gate from which training never stops. */
  mintime: u8,
  bigtime: u8,
  /** The top gate, the top star of every gate, and the top level of the chart. */
  men_max1: u8,
  men_max2: u8,
  zhen_max1: u16,
  kai_item: u16,
  xiu_item: u16,
  sheng_item: u16,
  shang_item: u16,
  du_item: u16,
  jing_item: u16,
  si_item: u16,
  jingm_item: u16,
  awake_item: u16,
  /** What a failed step gives back, in hundredths of a percent. */
  fail_back: u16,
}) {
  /** The item that raises the success rate at a gate. */
  getItemIdByType(type: number): number {
    const { kai_item, xiu_item, sheng_item, shang_item, du_item, jing_item, si_item, jingm_item } = this;
    const items = [
      kai_item,
      xiu_item,
      sheng_item,
      shang_item,
      du_item,
      jing_item,
      si_item,
      jingm_item,
      this.awake_item,
    ];
    return items[type - 1] ?? 0;
  }

  /** The gate and star that follow; nothing at the top. */
  stepAfter(lv: number, star: number): [lv: number, star: number] | undefined {
    if (star < this.men_max2) return [lv, star + 1];
    return lv < this.men_max1 ? [lv + 1, 1] : undefined;
  }
}

export class EightBaseVo extends table('eight_bamen', {
  lv: u8,
  star: u8,
  cost: price,
  add_att: decimal,
  add_def: decimal,
  add_life: decimal,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
  success: u16,
  /** Cultivation points a cycle. */
  income: text,
  /** What one item adds to `success`. */
  item_success: u16,
  lv_name: text,
}) {}

export class EightUpgradeVo extends table('eight_zhentu', {
  lv: u8,
  cost: price,
  add_att: decimal,
  add_def: decimal,
  add_life: decimal,
  lv_name: text,
}) {}
