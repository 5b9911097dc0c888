import { u8, u16 } from '../formats/kinds';
import type { StruckReward } from '../protocol/records';
import { rewards } from './kinds';
import { table } from './table';

/** The arena's limits, prices and daily rewards. */
export class ArenaConfigVo extends table('arena_config', {
  /** The most challenges that a player can hold, and the gold for one more. */
  num_limit: u8,
  buy_cost: u16,
  /** Seconds between two changes of the opponents. */
  coolTime: u8,
  /** The daily rewards, from the last ranks to the first ten. */
  fiveThousand: rewards,
  threeThousand: rewards,
  moreHundred: rewards,
  lessHundred: rewards,
  ten: rewards,
  /** What a won challenge brings: one thing. */
  winRewards: rewards,
  /** The hour at which the daily rewards are sent. */
  resultTime: u16,
}) {
  getRewardsByRank(rank: number): StruckReward[] {
    if (rank < 11) return this.ten;
    if (rank < 100) return this.lessHundred;
    if (rank < 1000) return this.moreHundred;
    return rank < 3000 ? this.threeThousand : this.fiveThousand;
  }
}

/** An offer of the exchange, which can be taken once. */
export class ArenaRewardVo extends table('arena_reward', {
  id: u16,
  costType: u8,
  /** Its price in arena coins. */
  pay: u16,
  /** The rank that the player must have reached. */
  buy_count: u16,
  reward: rewards,
}) {}
