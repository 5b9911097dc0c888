/** What makes equipment stronger. */
import { text, u8, u16, u32 } from '../formats/kinds';
import type { StruckReward } from '../protocol/records';
import { parseRewards } from './kinds';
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
}) {
  get materials(): { id: number; exp: number }[] {
    return [
      { id: this.prop_id1, exp: this.value1 },
      { id: this.prop_id2, exp: this.value2 },
      { id: this.prop_id3, exp: this.value3 },
    ];
  }

  get lowestGems(): number[] {
    return this.stoneIds.split('|').map(Number);
  }
}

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
}) {
  /** What it adds, in the order of the attribute types. */
  getNatrues(): [type: number, value: number][] {
    const all: [number, number][] = [
      [4, this.att_ratio],
      [5, this.def_ratio],
      [6, this.hp_ratio],
      [7, this.hit_ratio],
      [8, this.dodge_ratio],
      [9, this.crit_ratio],
      [11, this.freecrit_ratio],
    ];
    return all.filter(([, value]) => value);
  }
}

/** What wearing `count` pieces of a set brings: title and bonus, joined by "|". */
export class EquipSuitVo extends table('equipment_suit', { type: u8, count: u8, _info: text }) {
  getNatures(): string[] {
    return this._info.split('|');
  }
}

/** Limits and prices of runes; the table holds this one record. */
export class RuneConfigVo extends table('runes_config', {
  /** The fragments that make a rune. */
  compose: u8,
  break__max: u8,
  lock_number: u8,
  clear_cost: text,
  quenching_cost: text,
  break_cost: text,
  /** What one, two and three locked lines add to the price of baptizing. */
  lock_cost1: text,
  lock_cost2: text,
  lock_cost3: text,
  /** The price of the second, third and fourth hole. */
  runes_cost2: text,
  runes_cost3: text,
  runes_cost4: text,
}) {
  /** Nothing without a lock. */
  lockCost(lockNum: number): StruckReward[] {
    const costs = [this.lock_cost1, this.lock_cost2, this.lock_cost3];
    return lockNum < 1 ? [] : parseRewards(costs[Math.min(lockNum, this.lock_number) - 1]);
  }

  /** Holes count from 1; the first has no price. */
  holeCost(hole: number): StruckReward[] {
    return hole < 2 ? [] : parseRewards([this.runes_cost2, this.runes_cost3, this.runes_cost4][hole - 2]);
  }
}

/** An attribute that a kind of rune can have: the values at which its colour changes, and its highest. */
export class RuneQuenchVo extends table('runes_quenching', {
  /** The kind of rune. */
  id: u8,
  /** The attribute type. */
  runes_quality: u8,
  word_blue: u16,
  word_purple: u16,
  word_gold: u16,
  word_red: u16,
  max_red: u16,
}) {
  /** The quality whose colour a value has. */
  qualityOf(value: number): number {
    if (value < this.word_blue) return 2;
    if (value < this.word_purple) return 3;
    return value < this.word_gold ? 5 : 6;
  }
}
