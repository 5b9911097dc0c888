/** A fuzzer: makes hostile frames from the declarations of the messages. The same seed makes the same frames. */
import { readdirSync } from 'node:fs';
import { readSheets } from '../../../sample/data/archive';
import { Random } from '../../../server/core/Random';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import type { AnyKind } from '../../../src/formats/kinds';
import type { Fields } from '../../../src/formats/record';

export interface Message {
  readonly id: number;
  readonly fields: Fields;
}

export type Values = Record<string, unknown>;

const BITS: Record<string, number> = { u8: 8, u16: 16, u32: 32, u64: 53 };
const TEXTS = [
  ...['', ' ', '0', '1', '-1', '1.5', 'NaN', '1e999', '4294967295', '__proto__', 'constructor', 'length'],
  ...[',,', '3*4012*1', 'item,9,9,9', '{0}$&%s', '<a href="x"><b', '\0\n', '长'.repeat(300)],
];
const LIST_LENGTHS = [0, 0, 1, 1, 1, 2, 3, 5, 12];
/** Now and then a list is this long, unless it lies within another. */
const LONG_LIST = 300;
/** Samples kept for each message and for each field name. */
const MOST_KEPT = 24;

/** Every request and every reply of the protocol, by its id. */
export const requests = new Map<number, Message>();
export const replies = new Map<number, Message>();
for (const file of readdirSync('src/protocol').sort())
  for (const [name, message] of Object.entries<Message>(
    await import(`../../../src/protocol/${file.replace('.ts', '')}.ts`),
  ))
    if (/^(Rqst|Rspd)\d/.test(name)) (name.startsWith('Rqst') ? requests : replies).set(message.id, message);

/** The first column of each table that has numbers there. */
const tableIds = [...readSheets().values()]
  .map(({ columns, rows }) => rows.map(({ cells }) => Number(cells[columns[0]])).filter(Number.isInteger))
  .filter((ids) => ids.length);

const fieldsOf = (kind: AnyKind) => (kind as Partial<Message>).fields;

export class Forger {
  readonly random: Random;
  /** Valid values seen so far: a message with one wrong field gets deeper into a handler than one that is all wrong. */
  private readonly _samples = new Map<Message, Values[]>();
  private readonly _byName = new Map<string, unknown[]>();

  constructor(seed: number) {
    this.random = new Random({ chance: seed });
  }

  /** Keeps the values of an accepted message as samples. */
  learn(message: Message, values: Values) {
    this._keep(this._samples, message, values);
    this._learnNames(values);
  }

  hasLearned(message: Message): boolean {
    return this._samples.has(message);
  }

  /** Keeps what a frame of the server says. */
  learnReply(frame: Uint8Array) {
    const bytes = new ByteBuffer(frame);
    const message = replies.get(bytes.readU32() & 0xffff);
    if (!message) return;
    const fields = Object.entries(message.fields);
    this.learn(message, Object.fromEntries(fields.map(([name, kind]) => [name, kind.read(bytes)])));
  }

  /** Well-formed values. `known` are ids and names that mean something to the receiver. */
  values(message: Message, known: readonly (string | number)[] = []): Values {
    const samples = this._samples.get(message);
    return samples && this._odds(0.7)
      ? this._changeOne(message.fields, this.random.pick(samples), known, 0)
      : this._record(message.fields, known, 0);
  }

  /** A frame with bytes changed, cut off or added; its id mostly stays. */
  damage(frame: Uint8Array): Uint8Array {
    const { random } = this;
    const bytes = [...frame];
    for (let times = random.between(1, 3); times > 0; times--)
      bytes[random.between(4, bytes.length)] = random.pick([0, 255, random.between(0, 255)]);
    if (this._odds(0.4)) bytes.length = random.between(0, bytes.length);
    return Uint8Array.from(this._odds(0.1) ? [...bytes, ...bytes] : bytes);
  }

  private _record(fields: Fields, known: readonly unknown[], depth: number): Values {
    return Object.fromEntries(
      Object.entries(fields).map(([name, kind]) => [name, this._value(name, kind, known, depth)]),
    );
  }

  private _changeOne(fields: Fields, sample: Values, known: readonly unknown[], depth: number): Values {
    if (!Object.keys(fields).length) return sample;
    const [name, kind] = this.random.pick(Object.entries(fields));
    const inner = kind.item && fieldsOf(kind.item);
    const items = sample[name] as Values[];
    if (!inner || !items.length || this._odds(0.3))
      return { ...sample, [name]: this._value(name, kind, known, depth) };
    const at = this.random.between(0, items.length - 1);
    const changed = this._changeOne(inner, items[at], known, depth + 1);
    return { ...sample, [name]: items.map((item, place) => (place === at ? changed : item)) };
  }

  private _value(name: string, kind: AnyKind, known: readonly unknown[], depth: number): unknown {
    const { random } = this;
    const { item } = kind;
    const fields = fieldsOf(kind);
    if (fields) return this._record(fields, known, depth);
    if (item) {
      const length = !depth && this._odds(0.02) ? LONG_LIST : random.pick(LIST_LENGTHS);
      const make = () => this._value(name, item, known, depth + 1);
      return this._odds(0.25) ? Array(length).fill(make()) : Array.from({ length }, make);
    }
    const heard = this._byName.get(name);
    const meant = this._odds(0.5) && heard ? random.pick(heard) : random.pick(known);
    if (kind.title === 'text')
      return meant !== undefined && this._odds(0.6) ? String(meant) : random.pick(TEXTS);
    const most = 2 ** BITS[kind.title] - 1;
    const value = random.pick([
      0,
      1,
      random.between(0, 4),
      random.between(2, 30),
      random.pick([most, most, most - 1, (most + 1) / 2]),
      random.pick([random.between(0, most), random.pick(random.pick(tableIds))]),
      Number(meant) || 2,
    ]);
    return Math.min(most, Math.abs(Math.trunc(value)));
  }

  private _learnNames(values: object) {
    for (const [name, value] of Object.entries(values))
      if (typeof value !== 'object') this._keep(this._byName, name, value);
      else if (!Array.isArray(value)) this._learnNames(value);
      else if (typeof value[0] === 'object') this._learnNames(this.random.pick(value));
  }

  private _keep<K, V>(all: Map<K, V[]>, key: K, value: V) {
    const kept = all.get(key) ?? [];
    kept[kept.length < MOST_KEPT ? kept.length : this.random.between(0, MOST_KEPT - 1)] = value;
    all.set(key, kept);
  }

  private _odds(share: number): boolean {
    return this.random.fraction() < share;
  }
}

export function frameWith({ id, fields }: Message, values: Values): Uint8Array {
  const bytes = new ByteBuffer();
  bytes.writeU32(id);
  for (const [name, kind] of Object.entries(fields)) kind.write(bytes, values[name]);
  const { length } = bytes;
  bytes.position = 0;
  bytes.writeU16(length);
  return bytes.data;
}
