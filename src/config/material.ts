/** The six material copies and their levels. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { GoodsTypeEnum } from '../protocol/things';
import { thing } from './kinds';
import { table } from './table';

/** The only copy whose attempts can be paid for. */
export const EQUIPMENT_COPY = 1;
const GEMSTONE_COPY = 2;

/** The `id` of the material copies among the tab records. */
export const MATERIAL_GROUP = 1;

/** A paid sweep buys this many attempts at once, or the purchases that are left. */
export const PAID_SWEEPS = 5;

/** A level; `id` is its copy. */
export class MaterialBaseVo extends table('material', {
  id: u16,
  level: u16,
  open_lv: u16,
  /** From this player level on it is swept without a VIP level; 0 for never. */
  sweep_lv: u16,
  fight: u32,
  reward: text,
  quality: u8,
}) {
  /** 1 once the server has reported it cleared. */
  state = 0;

  get rewards(): [type: number, id: number][] {
    const kinds = { [EQUIPMENT_COPY]: GoodsTypeEnum.EQUIP, [GEMSTONE_COPY]: GoodsTypeEnum.GEMSTONE };
    const type = kinds[this.id as keyof typeof kinds] ?? GoodsTypeEnum.ITEM;
    return this.reward ? this.reward.split(',').map((id) => [type, Number.parseInt(id, 10)]) : [];
  }
}

/** A copy's tab. The records of a group stand in the order of their copies. */
export class copyResVo extends table('material_res', {
  id: u8,
  subType: u8,
  img: u16,
  title_id: u16,
  name_id: u16,
  content: text,
  drop_ratio: text,
  /** The level of the city's building that opens it. */
  city_open: u8,
}) {
  /** Attempts and purchases left today, and when the attempts recover, by the server's clock; 0 when none is missing. */
  leftTimes = 0;
  butTimes = 0;
  recoversAt = 0;
}

export class CopyMaterConfigVo extends table('material_config', {
  /** Attempts of a copy a day. */
  free_num1: u8,
  sweep_num: u8,
  free_num2: u8,
  sweep_num2: u8,
  drop_ratio: u8,
  /** The ticket and the price that pay an attempt of the equipment copy. */
  item_id: u16,
  cost_hb: thing,
  buy_num: u8,
  sweep_vip1: u8,
  sweep_vip2: u8,
}) {
  sweepVip(copy: number): number {
    return copy === EQUIPMENT_COPY ? this.sweep_vip1 : this.sweep_vip2;
  }

  /** Whether a player of this level and VIP level may sweep a cleared level. */
  allowsSweep({ id, sweep_lv }: MaterialBaseVo, lv: number, vip: number): boolean {
    return vip >= this.sweepVip(id) || (sweep_lv > 0 && lv >= sweep_lv);
  }
}
