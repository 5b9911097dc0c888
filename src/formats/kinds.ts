/** The kinds of fields that records and messages are made of. Each knows how to read, write and start empty. */
import type { ByteBuffer } from './ByteBuffer';

export interface Kind<T> {
  readonly title: string;
  read(bytes: ByteBuffer): T;
  write(bytes: ByteBuffer, value: T): void;
  /** What a field holds before it is set. */
  empty(): T;
  /** False for a value that would be read back as another. */
  holds?(value: T): boolean;
  /** What a list is made of. */
  readonly item?: Kind<unknown>;
}

/** A kind of whatever values. */
// biome-ignore lint/suspicious/noExplicitAny: the values' type stands on both sides of the kind
export type AnyKind = Kind<any>;

/** The type of the values of a field kind; a record class is a kind whose values are its instances. */
export type ValueOf<K> = K extends new (
  ...values: never[]
) => infer T
  ? T
  : K extends { read(bytes: ByteBuffer): infer T }
    ? T
    : never;

const number = (
  title: string,
  read: (bytes: ByteBuffer) => number,
  write: (bytes: ByteBuffer, value: number) => void,
  bits?: number,
): Kind<number> => ({
  title,
  read,
  write,
  empty: () => 0,
  holds: (value) => !bits || (value >= 0 && value < 2 ** bits),
});

export const u8 = number(
  'u8',
  (bytes) => bytes.readU8(),
  (bytes, value) => bytes.writeU8(value),
  8,
);
export const u16 = number(
  'u16',
  (bytes) => bytes.readU16(),
  (bytes, value) => bytes.writeU16(value),
  16,
);
export const u32 = number(
  'u32',
  (bytes) => bytes.readU32(),
  (bytes, value) => bytes.writeU32(value),
  32,
);
export const u64 = number(
  'u64',
  (bytes) => bytes.readU64(),
  (bytes, value) => bytes.writeU64(value),
  64,
);
export const f64 = number(
  'f64',
  (bytes) => bytes.readF64(),
  (bytes, value) => bytes.writeF64(value),
);

export const text: Kind<string> = {
  title: 'text',
  read: (bytes) => bytes.readText(),
  write: (bytes, value) => bytes.writeText(value),
  empty: () => '',
};

/** A 16-bit count and the items back to back. */
export function list<K extends Kind<unknown>>(item: K): Kind<ValueOf<K>[]> {
  return {
    title: `list of ${item.title}`,
    item,
    read(bytes) {
      const count = bytes.readU16();
      const items: ValueOf<K>[] = [];
      for (let i = 0; i < count; i++) items.push(item.read(bytes) as ValueOf<K>);
      return items;
    },
    write(bytes, items) {
      if (items.length > 0xffff) throw new RangeError(`A list of ${items.length} items is too long`);
      bytes.writeU16(items.length);
      for (const one of items) item.write(bytes, one);
    },
    empty: () => [],
    holds: (items) => items.every((one) => item.holds?.(one) ?? true),
  };
}
