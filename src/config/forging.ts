/** What makes equipment stronger. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

/** Limits and materials; the table holds this one record. */
export class EquipConfigVo extends table('equipment_config', {
  upgrade_max: u16,
  enchant_max: u16,
  gemlv_max: u16,
  /** The three refining materials and the experience that each gives. */
  prop_id1: u16,
  prop_id2: u16,
  prop_id3: u16,
  value1: u16,
  value2: u16,
  value3: u16,
  /** The lowest gem of each kind, joined by "|". */
  stoneIds: text,
}) {}

/** A strengthening level: the price of the next, and what this one adds. */
export class EquipStrengthVo extends table('equipment_upgrade', { lv: u16, cost: u32, ratio: u32 }) {}

/** A refining level of an equipment position; all bonuses in hundredths of a percent. */
export class EquipRefineVo extends table('equipment_refine', {
  pos: u8,
  lv: u8,
  exp: u32,
  att_ratio: u32,
  crit_ratio: u32,
  def_ratio: u32,
  freecrit_ratio: u32,
  hp_ratio: u32,
  dodge_ratio: u32,
  hit_ratio: u32,
}) {}

/** What wearing `count` pieces of a set brings: title and bonus, joined by "|". */
export class EquipSuitVo extends table('equipment_suit', { type: u8, count: u8, _info: text }) {}
