import { traceOnce } from '../../engine/trace';
import { type Readable, readTable } from '../../formats/record';
import { Global } from '../Global';

/** A configuration record's class, which knows its table. */
type Table<T> = (new () => T) & { readonly table: string };

/**
 * The configuration: the records of every table, read when somebody first asks for them and shared by all who ask.
 * A missing table has no records.
 */
export class Tables {
  private static readonly _lists = new Map<string, readonly unknown[]>();
  private static readonly _indexes = new Map<string, ReadonlyMap<unknown, unknown>>();

  /** All records of a table, in its order. */
  static all<T extends Readable>(table: Table<T>): readonly T[] {
    let records = Tables._lists.get(table.table);
    if (!records) {
      records = take(table);
      Tables._lists.set(table.table, records);
    }
    return records as readonly T[];
  }

  /** The records by their `id`. */
  static byId<T extends Readable & { id: unknown }>(table: Table<T>): ReadonlyMap<T['id'], T> {
    return Tables.by(table, 'id');
  }

  /** The records by another field, such as the level that each is for. */
  static by<T extends Readable, F extends keyof T & string>(table: Table<T>, field: F): ReadonlyMap<T[F], T> {
    const key = `${table.table}.${field}`;
    let index = Tables._indexes.get(key);
    if (!index) {
      index = new Map(Tables.all(table).map((one) => [one[field], one]));
      Tables._indexes.set(key, index);
    }
    return index as ReadonlyMap<T[F], T>;
  }

  /** The record of a table that holds only one. */
  static one<T extends Readable>(table: Table<T>): T {
    return Tables.all(table)[0] ?? new table();
  }
}

function take<T extends Readable>(table: Table<T>): readonly T[] {
  const bytes = Global.fileData.get(table.table);
  Global.fileData.delete(table.table);
  if (!bytes?.length) {
    traceOnce(`No table ${table.table}`);
    return [];
  }
  try {
    return readTable(bytes, table);
  } catch (error) {
    traceOnce(`Table ${table.table} is damaged: ${(error as Error).message}`);
    return [];
  }
}
