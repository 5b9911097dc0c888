/**
 * Checks for cells that name something that must exist; one that names nothing stops the build. Each feature says in
 * its own file in `references/` which of its columns are checked how.
 */
import { findScreen, NO_SCREEN } from '../../src/config/screens';
import { moneyItems } from '../../src/protocol/things';

/** A table's key columns, where the first alone isn't unique. */
export type Keys = Record<string, string[]>;

/** The checks of a feature's tables, by table and column. */
export type References = Record<string, Record<string, Check>>;

/** Looks up what a cell names. Answers what is missing, or nothing. */
export type Check = (cell: string, known: Known) => string | undefined;

/** Knows every row of every sheet. */
export interface Known {
  has(table: string, id: string): boolean;
}

/** The id of a row of another table; any of `none` for nothing. */
export const to =
  (table: string, ...none: string[]): Check =>
  (cell, known) =>
    none.includes(cell) || known.has(table, cell) ? undefined : `${table} ${cell}`;

/** Several ids. */
export const each =
  (sign: string, check: Check): Check =>
  (cell, known) =>
    cell
      .split(sign)
      .map((one) => check(one, known))
      .find(Boolean);

/** The tables of the item kinds 0 to 6; money has kinds instead of ids. */
const kinds = ['', 'general', 'item', 'item', 'gemstone', 'equipment', 'item'];
const moneyKinds = Object.keys(moneyItems);

const thing = (type: string, id: string, known: Known) =>
  type === '0' ? moneyKinds.includes(id) : Boolean(kinds[Number(type)]) && known.has(kinds[Number(type)], id);

/** Things with their counts: `kind*id*count`, joined by commas. An empty cell is no thing. */
export const things: Check = (cell, known) =>
  cell
    .split(',')
    .filter(Boolean)
    .find((one) => {
      const [type, id, count, ...rest] = one.split('*');
      return !thing(type, id, known) || !(Number(count) >= 0) || rest.length;
    });

/** A screen, alone or with a page behind a comma or "_"; -1 or 0 for none. */
export const screen: Check = (cell) =>
  NO_SCREEN.includes(cell) || findScreen(cell.split(/[,_]/)[0])?.layer ? undefined : `screen ${cell}`;

/** Whose red dots an item concerns: a screen, or a page that has a name only for its dots. */
export const dotOwner: Check = (cell, known) => (findScreen(cell) ? undefined : screen(cell, known));

export const paths = each(',', to('drop_path', '0'));
