import { sumOf } from '../../src/basics/numbers';

/**
 * A seeded random number generator. Its state is one number that is saved with its owner, so the sequence goes on after
 * a restart.
 */
export class Random {
  constructor(private readonly _state: { chance: number }) {}

  /** From 0 to below 1. */
  fraction(): number {
    this._state.chance = (this._state.chance + 0x6d2b79f5) >>> 0;
    let mixed = this._state.chance;
    mixed = Math.imul(mixed ^ (mixed >>> 15), mixed | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x100000000;
  }

  /** A whole number from `min` to `max`, both included. */
  between(min: number, max: number): number {
    return min + Math.floor(this.fraction() * (max - min + 1));
  }

  pick<T>(items: readonly T[]): T {
    return items[this.between(0, items.length - 1)];
  }

  /** A weighted random pick. */
  pickWeighted<T>(items: readonly T[], weight: (item: T) => number): T {
    let left = this.fraction() * sumOf(items, weight);
    for (const item of items) {
      left -= weight(item);
      if (left < 0) return item;
    }
    return items[items.length - 1];
  }
}
