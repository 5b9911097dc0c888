/** Soul equipment: its prices, its levels, and the attributes that refining rolls. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { iconPath } from './folders';
import { joined, numbers } from './kinds';
import { table } from './table';

export class SoulConfigVo extends table('soul_config', {
  /** The items that activate and refine. */
  debris_id: u16,
  refine_id: u16,
  /** The fragments that each beast takes. */
  cost: numbers,
  maxlv: u8,
  /** Colours by the quality of a refined value. */
  quality: joined(','),
}) {
  getIcon(beast: number, isLit = true): string {
    return `${iconPath}soul/${beast * 10 + (isLit ? 2 : 1)}.png`;
  }

  getEffect(beast: number): string {
    return `${iconPath}soul/${beast * 10}.atlas`;
  }
}

/** `exp` leads to this level from the one below. */
export class SoulLvVo extends table('soul', { lv: u8, exp: u32, att: u32, def: u32, life: u32 }) {}

/** The two prices of a refining with `id` locked lines. */
export class SoulCostVo extends table('soul_refine_spend', { id: u8, gole_cost: u16, item_cost: u16 }) {}

/** An attribute type that a line can hold; 0 is the empty line. The values of a quality lie below its bound. */
export class SoulNatureVo extends table('soul_refine_probability', {
  id: u8,
  name: text,
  des: text,
  quality_1: u32,
  quality_2: u32,
  quality_3: u32,
  quality_4: u32,
  quality_5: u32,
}) {
  get bounds(): number[] {
    return [this.quality_1, this.quality_2, this.quality_3, this.quality_4, this.quality_5];
  }

  get icon(): string {
    return this.id ? `${iconPath}soul/sx${this.id}.png` : '';
  }

  /** 1 to 5, and 0 beyond the last bound. */
  getQuality(value: number): number {
    return this.bounds.findIndex((bound) => value < bound) + 1;
  }
}
