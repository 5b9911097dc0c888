import { text, u8, u16 } from '../formats/kinds';
import { thing } from './kinds';
import { table } from './table';

/** One level of one of a camp's three skills. The first level is its activation. */
export class QuestionVo extends table('question', {
  skill_lv: u8,
  skill_type: u8,
  /** The camp. */
  type: u8,
  /** The attribute type that it raises. */
  add_type: u8,
  /** The friendship level that it needs. */
  lv: u8,
  skill_add: u16,
  /** The price of reaching this level. */
  cost_item: thing,
  cost_money: thing,
  /** The title before the skill is learned, and after. */
  display: text,
  skill_titile: text,
  skill_detail: text,
}) {}

export class QuestionConfigVo extends table('question_config', {
  /** Grain, weapons and strong wine, and the friendship that each brings. */
  item1: thing,
  item2: thing,
  item3: thing,
  friendship1: u8,
  friendship2: u8,
  friendship3: u8,
  /** Gifts that a camp takes in a day; wine has no limit. */
  item_limit1: u8,
  item_limit2: u8,
  pk_friendship: u8,
  pk_limit: u8,
  friendship_max: u8,
  skill_max: u8,
  /** Hundredths of a percent that each friendship level above the first adds to the camp's heroes. */
  add: u8,
}) {}

/** `exp` fills a friendship level; 0 at the top. */
export class QuestionLvVo extends table('question_lv', { lv: u8, exp: u16 }) {}

/** A camp: the building level that opens it, and the hero who is its master. */
export class QuestionLockVo extends table('question_unlock', { id: u8, city_open: u8, figure_res: u16 }) {}
