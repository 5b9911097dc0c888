import { readSheets } from '../../sample/data/archive';
import { readRows } from '../../sample/data/rows';
import type { TableClass } from '../../src/config/table';

const sheets = readSheets();
const tables = new Map<string, readonly unknown[]>();
const indexes = new Map<string, ReadonlyMap<number, unknown>>();

/** A record class and what its records hold. */
type Table<T> = Pick<TableClass, 'table' | 'fields'> & (new (values?: object) => T);

/** A record with its sheet's server-only columns in `notes`, named without their `~`. */
export type Noted<T> = T & { readonly notes: Readonly<Record<string, string>> };

/** All records of a table, the same that the client has. */
export function records<T extends object>(table: Table<T>): readonly Noted<T>[] {
  let rows = tables.get(table.table);
  if (!rows) {
    const sheet = sheets.get(table.table);
    const notes = sheet?.columns.filter((name) => name.startsWith('~')) ?? [];
    rows = (sheet ? readRows(sheet, table) : []).map((record, index) =>
      Object.assign(record, {
        notes: Object.fromEntries(notes.map((name) => [name.slice(1), sheet!.rows[index].cells[name]])),
      }),
    );
    tables.set(table.table, rows);
  }
  return rows as readonly Noted<T>[];
}

/** The record with an id. */
export function recordOf<T extends { id: number }>(table: Table<T>, id: number): Noted<T> | undefined {
  let index = indexes.get(table.table);
  if (!index) {
    index = new Map(records(table).map((one) => [one.id, one]));
    indexes.set(table.table, index);
  }
  return index.get(id) as Noted<T> | undefined;
}

/**
 * For the `mend` of a part, since rows may be removed from a table: a saved place in it, or the next lower one that is
 * left, else the first. A place is a level, or a rank with its steps.
 */
export function placeLeft<P extends readonly number[]>(places: readonly P[], saved: P): P {
  const compare = (a: P, b: P) => a.map((number, at) => number - b[at]).find(Boolean) ?? 0;
  const sorted = [...places].sort(compare);
  return sorted.findLast((place) => compare(place, saved) <= 0) ?? sorted[0] ?? saved;
}

export const levelLeft = (levels: readonly number[], saved: number): number =>
  placeLeft(
    levels.map((level) => [level]),
    [saved],
  )[0];

/** The raw rows of a sheet without a record class, such as the server-only `~` sheets. */
export const rowsOf = (sheet: string): Record<string, string>[] =>
  sheets.get(sheet)?.rows.map(({ cells }) => cells) ?? [];
