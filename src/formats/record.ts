import type { ByteBuffer } from './ByteBuffer';
import type { AnyKind, ValueOf } from './kinds';

export type Fields = Record<string, AnyKind>;

export type ValuesOf<F extends Fields> = { -readonly [N in keyof F]: ValueOf<F[N]> };

/** What every record can do besides holding its fields. */
export interface Readable {
  /** Fills the fields from the bytes, in their order. */
  readFromByte(bytes: ByteBuffer): void;
  writeToByte(bytes: ByteBuffer): void;
}

/** A record class is itself a field kind, so that records nest and stand in lists. */
export interface RecordClass<F extends Fields> {
  new (values?: Partial<ValuesOf<F>>): ValuesOf<F> & Readable;
  readonly fields: F;
  readonly title: string;
  read<T>(this: new () => T, bytes: ByteBuffer): T;
  write(bytes: ByteBuffer, value: ValuesOf<F>): void;
  empty<T>(this: new () => T): T;
}

/** The bytes of records that go out many times: none until the first time. */
const packed = new WeakMap<object, Uint8Array>();

/** Promises that a record won't change any more, so that it is encoded only once. */
export function pack<T extends Readable>(record: T): T {
  packed.set(record, new Uint8Array());
  return record;
}

/**
 * Declares a record by its fields in wire order; the same declaration reads and writes it everywhere:
 * `export class StruckReward extends record({ type: u8, id: u32, num: u32 }) {}`
 */
export function record<const F extends Fields>(fields: F): RecordClass<F> {
  const entries = Object.entries(fields);
  class Base implements Readable {
    static readonly fields = fields;

    static get title() {
      return this.name;
    }

    static read(bytes: ByteBuffer) {
      const made = new this();
      made.readFromByte(bytes);
      return made;
    }

    static write(bytes: ByteBuffer, value: ValuesOf<F>) {
      const known = packed.get(value);
      if (known?.length) return bytes.writeBytes(known);
      const start = bytes.position;
      for (const [name, kind] of entries) {
        const given = value[name as keyof F];
        if (bytes.onMisfit && given !== undefined && kind.holds?.(given) === false)
          bytes.onMisfit(`${name} (${kind.title}) can't hold ${given}`);
        kind.write(bytes, given === undefined ? kind.empty() : given);
      }
      if (known) packed.set(value, bytes.data.slice(start, bytes.position));
    }

    static empty() {
      return new this();
    }

    constructor(values?: Partial<ValuesOf<F>>) {
      const own = this as unknown as Record<string, unknown>;
      for (const [name, kind] of entries) own[name] = values?.[name as keyof F] ?? kind.empty();
    }

    readFromByte(bytes: ByteBuffer) {
      const own = this as unknown as Record<string, unknown>;
      for (const [name, kind] of entries) own[name] = kind.read(bytes);
    }

    writeToByte(bytes: ByteBuffer) {
      Base.write(bytes, this as unknown as ValuesOf<F>);
    }
  }
  return Base as unknown as RecordClass<F>;
}

/** A configuration table: a 16-bit count and its records. `known`: how many there are, whatever the count says. */
export function readTable<T extends Readable>(bytes: ByteBuffer, kind: new () => T, known?: number): T[] {
  const count = bytes.readU16();
  const records: T[] = [];
  for (let i = 0; i < (known ?? count); i++) {
    const one = new kind();
    one.readFromByte(bytes);
    records.push(one);
  }
  return records;
}

export function writeTable<T>(
  bytes: ByteBuffer,
  kind: { write(bytes: ByteBuffer, value: T): void },
  rows: T[],
) {
  if (rows.length > 0xffff) throw new RangeError(`A table of ${rows.length} records is too long`);
  bytes.writeU16(rows.length);
  for (const row of rows) kind.write(bytes, row);
}
