/** The mount: its levels, its skill and its looks. Ratios are hundredths of a percent. */

import { numbersIn } from '../basics/numbers';
import { text, u8, u16, u32 } from '../formats/kinds';
import { extrasOf, Ladder, pairedNatures, ratioNatures } from './ladder';
import { table } from './table';

export class MountVo extends table('mounts', {
  level: u8,
  res_id: u16,
  name: text,
  exp: u32,
  cost: u16,
  att_ratio: u16,
  def_ratio: u16,
  hp_ratio: u16,
}) {
  /**
   * The order matters: ratioNatures numbers the values by position, so attack, defence and life
   * become types 4, 5 and 6.
   */
  get natures() {
    return ratioNatures([this.att_ratio, this.def_ratio, this.hp_ratio]);
  }
}

export class MountSkillVo extends table('mounts_skill', {
  rank: u8,
  star: u8,
  cost: u16,
  att: u32,
  def: u32,
  hp: u32,
  att_ratio: u16,
  def_ratio: u16,
  hp_ratio: u16,
  crit_radio: u16,
  freecrit_radio: u16,
  dodge_radio: u16,
  hit_radio: u16,
  resist_radio: u16,
}) {
  /**
   * Number and ratio alternate, so the types come out as 1, 4, 2, 5, 3, 6.
   */
  get natures() {
    return pairedNatures([this.att, this.def, this.hp], [this.att_ratio, this.def_ratio, this.hp_ratio]);
  }

  /**
   * Amounts of 0 are dropped, so a step without rarer attributes yields an empty list, and giftsOf
   * then leaves its rank out.
   */
  get extras() {
    return extrasOf({
      crit: this.crit_radio,
      critResist: this.freecrit_radio,
      dodge: this.dodge_radio,
      hit: this.hit_radio,
      confuseResist: this.resist_radio,
    });
  }
}

/**
 * Empty pieces are dropped before parsing, so an empty text gives no pairs.
 */
const pairs = (list: string) =>
  list
    .split(',')
    .filter(Boolean)
    .map((pair) => numbersIn(pair, '*') as [number, number]);

export class MountConfigVo extends table('mounts_config', {
  mountItemID: u16,
  skillItemID: u16,
  maxLevel: u8,
  /** `level*picture,…`: the levels that bring a new look. */
  resChangeLevel: text,
  /** `picture*pixels,…`: how far a picture is moved down where it stands among others. */
  offArr: text,
  maxSkillRank: u8,
  maxSkillStar: u8,
  tips: text,
  skillTips: text,
}) {
  get lookLevels(): number[] {
    return pairs(this.resChangeLevel).map(([level]) => level);
  }

  /**
   * Built anew on each access; if a picture is listed twice, its last entry wins.
   */
  get offsets(): Map<number, number> {
    return new Map(pairs(this.offArr));
  }

  /**
   * Stars start at 0 here, not at the default 1: with a top star of 10, `[1, 10]` is followed by
   * `[2, 0]`.
   */
  get skillLadder() {
    return new Ladder(this.maxSkillRank, this.maxSkillStar, 0);
  }
}
