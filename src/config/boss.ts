/** The timed boss, and what the places of its ranking bring. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

/** The `type` of the timed boss. */
export const TIMED_BOSS = 1;

export class BossVo extends table('boss', {
  /** Also its id among the monsters. */
  bossid: u16,
  type: u8,
  cooling_time: u8,
  /** Gold for a multiple attack. */
  consume: u8,
  enterlv: u8,
  /** What every attack brings, and what the final blow. */
  item1: text,
  item2: text,
  detail: text,
  sm: text,
}) {}

/** Copper, integral coins and things for the places `id`, written `4-10`. */
export class Boss_rewardVo extends table('boss_reward', { coin: u32, god: u16, item: text, id: text }) {}
