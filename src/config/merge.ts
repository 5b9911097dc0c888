import { text, u16, u32 } from '../formats/kinds';
import { rewards } from './kinds';
import { table } from './table';

/** A tab of the merge event. */
export class CombineConfigVo extends table('combine_config', {
  id: u16,
  /** Its first and last day after the merge: `1-7`. */
  time: text,
  lv: u16,
  /** Yuan that the rows of the top-up tab ask for, and those of the race. */
  daily_money: u16,
  all_money: u16,
  tips: text,
}) {}

/** A row of the tab `id_1`. `id_2` is a day on the first two tabs, and a place on the ranking. */
export class CombineRewardVo extends table('combine_reward', {
  id_1: u16,
  id_2: u16,
  /** What is to be reached; 0 for a row without a count. */
  fight: u32,
  reward: rewards,
  tips: text,
  title: u16,
}) {
  progress = 0;
  /** A `GoalState`. */
  state = 0;
}
