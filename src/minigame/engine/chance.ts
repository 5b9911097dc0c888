/** Random numbers from 0 up to 1. With a seed they repeat, so that a test meets the same road every time. */
let state: number | undefined;

export function seedChance(seed: number) {
  state = seed;
}

export function chance(): number {
  if (state === undefined) return Math.random();
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
}

export function pick<T>(list: readonly T[]): T {
  return list[Math.floor(chance() * list.length)];
}
