/** The castle's levels, workshops and spirits. A cost is the price of leaving a level, and 0 at the top. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { minutes, thing } from './kinds';
import { table } from './table';

/** The buildings, numbered like what they produce. */
export const OUTPUTS = [1, 2, 3, 4, 5, 6, 7] as const;

export class RelicConfigVo extends table('xianfu_config', {
  explore_max: u8,
  lv_max1: u8,
  lv_max2: u8,
  /** The buildings' top levels; the sixth stands third. */
  skill_max1: u8,
  skill_max2: u8,
  skill_max6: u8,
  skill_max3: u8,
  skill_max4: u8,
  skill_max5: u8,
  skill_max7: u8,
  /** The castle levels at which the buildings open, and those for the spirits. */
  build_1: u8,
  build_2: u8,
  build_3: u8,
  build_4: u8,
  build_5: u8,
  build_6: u8,
  build_7: u8,
  strength_1: u8,
  strength_2: u8,
  strength_3: u8,
  strength_4: u8,
  strength_5: u8,
}) {
  getBuildMaxLevel(type: number): number {
    return this._field(`skill_max${type}`);
  }

  getBuildOpenLevel(type: number): number {
    return this._field(`build_${type}`);
  }

  getStrengthOpenLevel(type: number): number {
    return this._field(`strength_${type}`);
  }

  private _field(name: string): number {
    return Number(Reflect.get(this, name) ?? 0);
  }
}

/** `time`: the minutes that a building works on without being emptied. */
export class RelicTotalVo extends table('xianfu_total', { lv: u8, exp: u32, time: u16 }) {}

export class RelicOutputVo extends table('xianfu_output', {
  type: u8,
  lv: u8,
  cost: u32,
  produce_time: minutes,
  produce_num: u32,
  /** The item that is produced. */
  icon_res: u16,
  name: text,
}) {}

/** Grade 1 has a single level. Level 0 of the higher grades holds the price of activating them. */
export class RelicEfficiencyVo extends table('xianfu_efficiency', {
  type: u8,
  star: u16,
  level: u16,
  cost: thing,
  /** What it adds to its building's output, in hundredths of a percent. */
  percent: u32,
  name: text,
  detail: text,
}) {}
