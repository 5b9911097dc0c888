/** Fields that a table stores as text and a record holds in a handier form. */

import { whole } from '../basics/numbers';
import { type Kind, u16, u32 } from '../formats/kinds';
import { StruckReward } from '../protocol/records';

export interface StoredText<T> extends Kind<T> {
  /** The value that a stored text stands for. */
  parse(stored: string): T;
  format(value: T): string;
}

export function stored<T>(
  title: string,
  parse: (text: string) => T,
  format: (value: T) => string,
): StoredText<T> {
  return {
    title,
    parse,
    format,
    read: (bytes) => parse(bytes.readText()),
    write: (bytes, value) => bytes.writeText(format(value)),
    empty: () => parse(''),
  };
}

/** A whole number of any size. */
export const decimal = stored('decimal number', whole, String);

/** Texts joined by a sign. */
export const joined = (sign: string) =>
  stored(
    `texts joined by "${sign}"`,
    (text) => text.split(sign),
    (parts) => parts.join(sign),
  );

/** Whole numbers joined by commas. */
export const numbers = stored(
  'numbers',
  (text) => text.split(',').map(whole),
  (list) => list.join(),
);

/** Things as lists of kind, id and count, still as texts. */
export const triples = stored(
  'triples',
  (text) => text.split(',').map((one) => one.split('*')),
  (list) => list.map((one) => one.join('*')).join(','),
);

/** Points, written `x-y,x-y`. */
export const points = stored(
  'points',
  (text) => text.split(',').map((one) => one.split('-').map(whole) as [number, number]),
  (list) => list.map((one) => one.join('-')).join(','),
);

/** Gained things, written `kind*id*count,kind*id*count`. */
export const rewards = stored('rewards', parseRewards, (list) =>
  list.map((one) => `${one.type}*${one.id}*${one.num}`).join(','),
);

export function parseRewards(text: string): StruckReward[] {
  if (!text) return [];
  return text.split(',').map((one) => {
    const [type, id, num] = one.split('*').map(whole);
    return new StruckReward({ type, id, num });
  });
}

/** One thing, such as a price. Without one its count is 0. */
export const thing = stored(
  'thing',
  (text) => parseRewards(text)[0] ?? new StruckReward(),
  (one) => (one.num || one.id ? rewards.format([one]) : ''),
);

const WHOLE = 10_000;

/** A share, stored in ten-thousandths: 2500 is 0.25. */
export const share: StoredText<number> = {
  title: 'share',
  parse: (text) => whole(text) / WHOLE,
  format: (value) => String(Math.round(value * WHOLE)),
  read: (bytes) => u16.read(bytes) / WHOLE,
  write: (bytes, value) => u16.write(bytes, Math.round(value * WHOLE)),
  empty: () => 0,
};

/** Whole minutes, stored as seconds. */
export const minutes: StoredText<number> = {
  title: 'seconds that make whole minutes',
  parse: (text) => Math.floor(whole(text) / 60),
  format: (value) => String(value * 60),
  read: (bytes) => Math.floor(u32.read(bytes) / 60),
  write: (bytes, value) => u32.write(bytes, value * 60),
  empty: () => 0,
};

/** Milliseconds, stored as whole seconds. `extra` is added to what is read. */
export const milliseconds = (kind: Kind<number>, extra = 0): StoredText<number> => ({
  title: 'seconds',
  parse: (text) => whole(text) * 1000 + extra,
  format: (value) => String((value - extra) / 1000),
  read: (bytes) => kind.read(bytes) * 1000 + extra,
  write: (bytes, value) => kind.write(bytes, (value - extra) / 1000),
  empty: () => extra,
});
