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
/** In place of a table: the columns of that name in all. */
export const EVERY_SHEET = '*';

/**
 * Columns that count up by one, so that the game finds the next step: `steps` one within the other (ranks with their
 * stars), anew for each value of the columns in `each`. All ranks have as many steps, unless they are uneven.
 */
export type Ladders = Record<
  string,
  { each?: readonly string[]; steps: readonly string[]; isUneven?: boolean }
>;

/** Looks up what a cell names; its row's other cells may say where. Returns what is missing, or nothing. */
export type Check = (cell: string, known: Known, row: Record<string, string>) => string | undefined;

/** Knows every row of every sheet. */
export interface Known {
  has(table: string, id: string): boolean;
}

/** The id of a row of another table; any of `none` for nothing. */
export const to =
  (table: string, ...none: string[]): Check =>
  (cell, known) =>
    none.includes(cell) || known.has(table, cell) ? undefined : `${table} ${cell}`;

/** The last step of a ladder, which a setting repeats. `idOf` makes a row's id from a step. */
export const topOf =
  (table: string, idOf = (step: number) => `${step}`): Check =>
  (cell, known) =>
    known.has(table, idOf(+cell)) && !known.has(table, idOf(+cell + 1))
      ? undefined
      : `last step ${cell} in ${table}`;

/** The same, of ranks that hold steps. */
export const topRank = (table: string) => topOf(table, (rank) => `${rank}_1`);
export const topStep = (table: string) => topOf(table, (step) => `1_${step}`);

/** Several ids, and no more than their screen has places for. */
export const each =
  (sign: string, check: Check, places = Number.POSITIVE_INFINITY): Check =>
  (cell, known, row) => {
    const ids = cell.split(sign);
    if (ids.length > places) return `place for more than ${places}`;
    return ids.map((one) => check(one, known, row)).find(Boolean);
  };

/** The tables of the item kinds 0 to 6; money has kinds instead of ids. */
const kinds = ['', 'general', 'item', 'item', 'gemstone', 'equipment', 'item'];
const moneyKinds = Object.keys(moneyItems);
/** They only show what money looks like: in the bag nobody could spend them. */
const signsOfMoney = Object.values(moneyItems).map(String);

function thing(type: string, id: string, known: Known): boolean {
  if (type === '0') return moneyKinds.includes(id);
  const table = kinds[Number(type)];
  return Boolean(table) && known.has(table, id) && !(table === 'item' && signsOfMoney.includes(id));
}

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
export const dotOwner: Check = (cell, known, row) =>
  findScreen(cell) ? undefined : screen(cell, known, row);

export const paths = each(',', to('drop_path', '0'));
