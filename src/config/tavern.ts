import { u8, u16 } from '../formats/kinds';
import type { StruckReward } from '../protocol/records';
import { joined, rewards } from './kinds';
import { table } from './table';

/** The cards of a deal, the places of the storage, and the cells of the showcase that are seen at once. */
export const CARDS = 5;
export const PLACES = 5;
export const SHOWCASE = 5;

/** The tavern's prices and limits. */
export class SearchConfigVo extends table('search_config', {
  /** The three seal stones, and the gold that stands in for the two better ones. */
  seal_item1: u16,
  seal_item2: u16,
  seal_item3: u16,
  seal_money2: u16,
  seal_money3: u16,
  /** The money in which further cards of a deal are paid, and their prices. */
  cost_type: u8,
  again_money: joined(','),
  /** Attempts to seal one hero. */
  seal_max: u8,
  /** Gold a whole minute, for claiming a hero early. */
  min_cost: u8,
  _random_1: rewards,
  /** Cards that can be turned in one deal. */
  draw_max: u8,
}) {
  /** The price of a card after this many were turned. Beyond the list the last price holds. */
  getAgainCostByIdx(turned: number): number {
    return turned ? Number(this.again_money[turned - 1] ?? this.again_money.at(-1)) : 0;
  }

  /** The showcase with its beginning once more at the end, so that it can scroll on without a seam. */
  get rewards(): StruckReward[] {
    return [...this._random_1, ...this._random_1.slice(0, SHOWCASE)];
  }

  /** The ordinary stone has no price in gold. */
  get stones(): { item: number; gold?: number }[] {
    return [
      { item: this.seal_item1 },
      { item: this.seal_item2, gold: this.seal_money2 },
      { item: this.seal_item3, gold: this.seal_money3 },
    ];
  }

  claimPrice(secondsLeft: number): number {
    return Math.floor(Math.max(0, secondsLeft) / 60) * this.min_cost;
  }
}
