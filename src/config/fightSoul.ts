import { whole } from '../basics/numbers';
import { text, u8, u16 } from '../formats/kinds';
import type { StruckReward } from '../protocol/records';
import { joined, rewards } from './kinds';
import { table } from './table';

/** The week is settled on Sunday at this hour, and nobody fights from then until midnight. */
export const SETTLEMENT_HOUR = 22;

export function isSettling(seconds: number): boolean {
  const date = new Date(seconds * 1000);
  return date.getDay() === 0 && date.getHours() >= SETTLEMENT_HOUR;
}

/** The fight-soul hall's limits, dans and rewards for winning streaks. */
export class FightsoulConfigVo extends table('fightsoul_config', {
  /** Free challenges a day. */
  count: u16,
  two: rewards,
  four: rewards,
  six: rewards,
  /** The most soul cups, and the longest streak. */
  soul_max: u16,
  /** The integral from which each dan begins. */
  _step: joined(','),
  /** Purchases of a challenge a day, before those of a VIP level. */
  count_max: u16,
  /** The integral from which the ranking takes a player. */
  rank_limit: u16,
  des_reward: text,
  des_log: text,
  /** Seconds between two changes of the opponents, and between two fights. */
  refresh_cd: u16,
  fight_cd: u16,
  cost: rewards,
  win_reward: rewards,
}) {
  get stepArr(): number[] {
    return this._step.map(whole);
  }

  /** The gold for one more challenge. */
  get count_cost(): number {
    return this.cost[0]?.num ?? 0;
  }

  /** The dan of an integral, from 1. */
  step(integral: number): number {
    const above = this.stepArr.findIndex((bound, index) => index > 0 && integral < bound);
    return above < 0 ? this._step.length : above;
  }

  /** The box of two or of four wins in a row, and else the last one. */
  streakReward(wins: number): StruckReward[] {
    if (wins === 2) return this.two;
    return wins === 4 ? this.four : this.six;
  }
}

export const SoulReward = { RANK: 1, DAN: 2 } as const;

/** A weekly reward: for the places down to `condition`, or for a dan. */
export class FightsoulRewardVo extends table('fightsoul_reward', {
  type: u8,
  condition: u16,
  reward: rewards,
}) {}
