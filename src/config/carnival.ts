import { text, u8, u16, u32 } from '../formats/kinds';
import { rewards, thing } from './kinds';
import { table } from './table';

/** A gift of a carnival day. */
export class HappySevenWelfareVo extends table('happyseven_welfare', {
  day: u8,
  num: u16,
  /** Yuan to top up on that day; 0 for a free gift. */
  condition: u16,
  view: text,
  reward: rewards,
  type: u8,
  /** Above 0: a top-up row of the WanBa platform, whose button leads to `mod`. */
  partid: u32,
  mod: text,
}) {
  progress = 0;
  /** A `GoalState`. */
  state = 0;
}

/** The `type` of a challenge: its `~deed` is measured as it stands, or counted on its day. */
export const ChallengeType = { STANDING: 1, TODAY: 2 } as const;

/** A goal of a carnival day. */
export class HappySevenChallengeVo extends table('happyseven_challenge', {
  day: u8,
  num: u16,
  type: u16,
  /** 0 for a goal without a count. */
  condition: u16,
  view: text,
  reward: rewards,
  /** The screen on which the goal is reached. */
  module: text,
}) {
  progress = 0;
  state = 0;
}

export type CarnivalRow = HappySevenWelfareVo | HappySevenChallengeVo;

/** A day's half-price offer. */
export class HappySevenShopVo extends table('happyseven_shop', {
  day: u8,
  /** The goods. */
  condition: thing,
  old_price: u16,
  now_price: u16,
  /** The money of both prices. */
  type: u8,
  /** Purchases allowed. */
  buy: u8,
}) {
  buyTime = 0;
}
