import { traceOnce } from '../../engine/diagnostics/trace';
import { type Readable, readTable } from '../../formats/record';
import { Global } from '../Global';

/** A configuration record's class, which knows its table. */
type Table<T> = (new () => T) & { readonly table: string };

/** The values of several fields, joined by "_". */
export type CompoundKey = `${string | number}_${string | number}`;

type Several<T> = [keyof T, keyof T, ...(keyof T)[]];

const NONE: readonly never[] = [];

/**
 * The configuration: the records of every table, read when somebody first asks for them and shared by all who ask.
 * A missing table has no records, and is looked for again the next time.
 */
export class Tables {
  private static readonly _lists = new Map<string, readonly unknown[]>();
  /** The indexes of each list of records, by what they were asked for. */
  private static readonly _indexes = new WeakMap<readonly unknown[], Map<string, unknown>>();

  /** All records of a table, in its order; with `known` that many, whatever the table's own count says. */
  static all<T extends Readable>(table: Table<T>, known?: number): readonly T[] {
    const records = Tables._lists.get(table.table) ?? take(table, known);
    if (records) Tables._lists.set(table.table, records);
    return (records ?? NONE) as readonly T[];
  }

  /** The records by their `id`. */
  static byId<T extends Readable & { id: unknown }>(table: Table<T>): ReadonlyMap<T['id'], T> {
    return Tables.by(table, 'id');
  }

  /** The records by another field, or by several: `Tables.by(EquipRefineVo, 'pos', 'lv').get('2_15')`. */
  static by<T extends Readable, F extends keyof T & string>(table: Table<T>, field: F): ReadonlyMap<T[F], T>;
  static by<T extends Readable>(table: Table<T>, ...fields: Several<T>): ReadonlyMap<CompoundKey, T>;
  static by<T extends Readable>(table: Table<T>, ...fields: (keyof T)[]): ReadonlyMap<unknown, T> {
    return Tables._index(
      table,
      `by ${fields}`,
      (records) => new Map(records.map((one) => [keyOf(one, fields), one])),
    );
  }

  /** The records that share a field's value, or those of several, each group in the table's order. */
  static group<T extends Readable, F extends keyof T & string>(
    table: Table<T>,
    field: F,
  ): ReadonlyMap<T[F], readonly T[]>;
  static group<T extends Readable>(
    table: Table<T>,
    ...fields: Several<T>
  ): ReadonlyMap<CompoundKey, readonly T[]>;
  static group<T extends Readable>(
    table: Table<T>,
    ...fields: (keyof T)[]
  ): ReadonlyMap<unknown, readonly T[]> {
    return Tables._index(table, `group ${fields}`, (records) => {
      const groups = new Map<unknown, T[]>();
      for (const one of records) {
        const key = keyOf(one, fields);
        if (!groups.has(key)) groups.set(key, []);
        groups.get(key)?.push(one);
      }
      return groups;
    });
  }

  /** The record of a table that holds only one. Not every server's tables count it. */
  static one<T extends Readable>(table: Table<T>): T {
    return Tables.all(table, 1)[0] ?? new table();
  }

  private static _index<T extends Readable, I>(
    table: Table<T>,
    name: string,
    make: (records: readonly T[]) => I,
  ): I {
    const records = Tables.all(table);
    let indexes = Tables._indexes.get(records);
    if (!indexes) {
      indexes = new Map();
      Tables._indexes.set(records, indexes);
    }
    if (!indexes.has(name)) indexes.set(name, make(records));
    return indexes.get(name) as I;
  }
}

function keyOf<T>(record: T, fields: (keyof T)[]): unknown {
  return fields.length === 1 ? record[fields[0]] : fields.map((field) => record[field]).join('_');
}

function take<T extends Readable>(table: Table<T>, known?: number): readonly T[] | undefined {
  const bytes = Global.fileData.get(table.table);
  Global.fileData.delete(table.table);
  if (!bytes?.length) {
    traceOnce(`No table ${table.table}`);
    return undefined;
  }
  try {
    return readTable(bytes, table, known);
  } catch (error) {
    traceOnce(`Table ${table.table} is damaged: ${(error as Error).message}`);
    return [];
  }
}
