/**
 * What the cells of a column may hold. Each feature declares its columns in a file of its own in `references/`, in these
 * words; one that holds something else stops the build.
 */
import { findScreen, NO_SCREEN } from '../../src/config/screens';
import { MapTypeEnum } from '../../src/protocol/scene';
import { moneyItems } from '../../src/protocol/things';

/** A table's key columns, where the first alone isn't unique. */
export type Keys = Record<string, string[]>;

/** The checks of a feature's tables, by table and column. */
export type References = Record<string, Record<string, Check>>;
/** In place of a table: the columns of that name in all. */
export const EVERY_SHEET = '*';

/**
 * Columns that count up by one, so that the game finds the next step: `steps` one within the other (ranks with their
 * stars), anew for each value of the columns in `each`. All ranks have as many steps, unless they are uneven. With gaps
 * they only rise, and the game takes the step that fits.
 */
export type Ladders = Record<
  string,
  { each?: readonly string[]; steps: readonly string[]; isUneven?: boolean; hasGaps?: boolean }
>;

/** Columns that name the row that comes after; 0 is the end. No row may come after itself by way of others. */
export type Chains = Record<string, string>;

export type Cells = Record<string, string>;

/** What only looks odd, or delays players: it is told, and the build goes on. */
export class Doubt extends String {}

/** Says what is wrong with a cell, or nothing. Its row's other cells may matter. */
export type Check = (cell: string, known: Known, row: Cells) => string | Doubt | undefined;

/** Knows every row of every sheet. */
export interface Known {
  has(table: string, id: string): boolean;
  rows(table: string): readonly Cells[];
}

/** Several columns of one kind: `...columns('~win ~loss', whole())`. */
export const columns = (names: string, check: Check): Record<string, Check> =>
  Object.fromEntries(names.split(' ').map((name) => [name, check]));

function unless(isRight: boolean, cell: string, what: string): string | undefined {
  if (isRight) return undefined;
  if (!cell) return `the cell is empty, and should hold ${/^([aeio]|hour)/.test(what) ? 'an' : 'a'} ${what}`;
  // Chinese keyboards write signs that look nearly like the right ones.
  const [wide] = /[\uFF01-\uFF5E]/.exec(cell) ?? [];
  return `"${cell}" is no ${what}${wide ? `: "${wide}" is a wide sign` : ''}`;
}

// Words and numbers

export const anything: Check = () => undefined;

/** What a person reads. */
export const words: Check = (cell) => (cell ? undefined : 'the cell is empty');

/** An empty cell is nothing. */
export const maybe =
  (check: Check): Check =>
  (cell, known, row) =>
    cell ? check(cell, known, row) : undefined;

/** A text of a certain form. */
export const like =
  (what: string, form: RegExp): Check =>
  (cell) =>
    unless(form.test(cell), cell, what);

export const whole =
  (least = 0, most = Number.MAX_SAFE_INTEGER): Check =>
  (cell) => {
    const range =
      most < Number.MAX_SAFE_INTEGER ? ` from ${least} to ${most}` : least ? ` from ${least} on` : '';
    return unless(
      /^(0|-?[1-9]\d*)$/.test(cell) && +cell >= least && +cell <= most,
      cell,
      `whole number${range}`,
    );
  };

/** A number, perhaps a fraction. */
export const amount: Check = (cell) => unless(/^\d+(\.\d+)?$/.test(cell), cell, 'number');

export const percent = whole(0, 100);
/** The number of a row that players claim or ask for: a request has one byte for it. */
export const inRequest = whole(1, 255);
export const seconds = whole(1);
export const yesOrNo = whole(0, 1);
/** Yes, or an empty cell. */
export const mark: Check = (cell) =>
  ['', '1'].includes(cell) ? undefined : `"${cell}" is neither 1 nor empty`;

export function oneOf(what: string, choice: readonly (string | number)[]): Check {
  const known = choice.map(String);
  return (cell) => {
    if (known.includes(cell)) return undefined;
    const list = known.length > 12 ? '' : ` (${known.filter(Boolean).join(', ')})`;
    return unless(false, cell, `${what}${list}`);
  };
}

/** The number of something that has code of its own. */
export const coded =
  (what: string, ids: object): Check =>
  (cell) =>
    Object.values(ids).map(String).includes(cell)
      ? undefined
      : `the game has no ${what} "${cell}": a new one needs code, not only a row`;

/** A whole number above that of another column of its row. */
export const above =
  (column: string): Check =>
  (cell, _, row) =>
    +cell > +row[column] ? undefined : `"${cell}" isn't above the ${row[column]} of ${column}`;

/** A whole number no lower than that of the row before. */
export const rising =
  (table: string, column: string): Check =>
  (cell, known, row) => {
    const rows = known.rows(table);
    const before = rows[rows.indexOf(row) - 1]?.[column];
    return before === undefined || +cell >= +before
      ? undefined
      : `"${cell}" is less than the ${before} before it`;
  };

/** Hundredths of a percent are told as percent. */
const UNITS: Record<string, number> = { '%': 100, 千: 1000, 万: 10_000, 亿: 100_000_000 };

/**
 * A text from which players read the numbers that other columns give: bonuses, a goal or a plain number. It may leave out
 * all of them, and a single one.
 */
export const telling =
  (columns: string): Check =>
  (cell, _, row) => {
    const told = (cell.match(/\d[\d.]*[%千万亿]?/g) ?? []).map((one) =>
      Math.round(Number.parseFloat(one) * (UNITS[one.at(-1)!] ?? 1)),
    );
    const isTold = (column: string) =>
      [...row[column].matchAll(/(?:\*|>=|\+|^)(\d+)(?!\d*\*)/g)].every(
        ([, given]) => +given < 2 || told.includes(+given),
      );
    const wrong = told.length ? columns.split(' ').find((column) => !isTold(column)) : undefined;
    return wrong && new Doubt(`players read "${cell}", but ${wrong} is "${row[wrong]}"`);
  };

/** A text whose hours, such as 晚上8点, are those of the events that lead to a screen: the row's own, or another. */
export const tellingHours =
  (other?: string): Check =>
  (cell, known, row) => {
    const times = known
      .rows('activity')
      .flatMap(({ module, open_time }) => (module === (other ?? row.module) ? open_time : []));
    const hours = times.flatMap((time) => time.match(/\d+(?=:)/g) ?? []).map((hour) => +hour % 12);
    // What is open all day may have a prize at some hour.
    const wrong = hours.length
      ? cell.match(/\d+(?=点)/g)?.find((hour) => !hours.includes(+hour % 12))
      : undefined;
    return wrong && new Doubt(`players read "${wrong}点", but activity has ${times.join(' and ')}`);
  };

// Several in one cell

/** Several of a kind, and no more than their screen has places for. */
export const each =
  (sign: string, check: Check, places = Number.POSITIVE_INFINITY): Check =>
  (cell, known, row) => {
    const all = cell.split(sign);
    if (all.length > places) return `there is no place for more than ${places}`;
    return all.map((one) => check(one, known, row)).find(Boolean);
  };

/** Different things, each in its place: `parts('*', position, to('monster'))`. */
export const parts =
  (sign: string, ...checks: Check[]): Check =>
  (cell, known, row) => {
    const all = cell.split(sign);
    if (all.length !== checks.length)
      return unless(
        false,
        cell,
        `${checks.length === 2 ? 'pair' : `row of ${checks.length}`} joined by "${sign}"`,
      );
    return all.map((one, index) => checks[index](one, known, row)).find(Boolean);
  };

/** Whole numbers joined by commas, this many of them. */
export const numbers = (count: number, each = whole()): Check => parts(',', ...Array(count).fill(each));

/** Days or places from one to another, `1-7`. */
export const span: Check = (cell, known, row) => {
  const [from, to] = cell.split('-').map(Number);
  return (
    parts('-', whole(1), whole(1))(cell, known, row) ??
    (from > to ? `"${cell}" ends before it begins` : undefined)
  );
};

// Other rows

/** The id of a row of another table; any of `none` for nothing. */
export const to =
  (table: string, ...none: string[]): Check =>
  (cell, known) =>
    none.includes(cell) || known.has(table, cell) ? undefined : `there is no ${table} "${cell}"`;

/** The id of a row of any of some tables. */
export const toAny =
  (...tables: string[]): Check =>
  (cell, known) =>
    tables.some((table) => known.has(table, cell))
      ? undefined
      : `there is no ${tables.join(' or ')} "${cell}"`;

/** A value that a column of another table has. */
export const among =
  (table: string, column: string, ...none: string[]): Check =>
  (cell, known) =>
    none.includes(cell) || known.rows(table).some((row) => row[column] === cell)
      ? undefined
      : `there is no ${table} whose ${column} is "${cell}"`;

/** The number of a figure's pictures. Nobody else may have it, but for rows of the same table with the same `res`. */
export const ownPictures =
  (column: string, table: string, other: string): Check =>
  (cell, known, row) => {
    const owner =
      known.rows(table).find((one) => one[column] === cell && one.res !== row.res) ??
      known.rows(other).find((one) => one[column] === cell);
    return (
      owner &&
      `${owner.name} (${owner.id}) has ${cell}, and one would look like the other: take a number that is free`
    );
  };

/** A level that players can reach; 0 for none. */
export const level: Check = (cell, known) =>
  cell === '0' || known.has('attradd', cell) ? undefined : `no player can reach level "${cell}"`;

/** A map that has a ground to fight on. */
export const battleground: Check = (cell, known) =>
  known.rows('map').some(({ id, type }) => id === cell && type === `${MapTypeEnum.BATTLE}`)
    ? undefined
    : `there is no map "${cell}" for fights`;

/** The last step of a ladder, which a setting repeats. `idOf` makes a row's id from a step. */
export const topOf =
  (table: string, idOf = (step: number) => `${step}`): Check =>
  (cell, known) =>
    known.has(table, idOf(+cell)) && !known.has(table, idOf(+cell + 1))
      ? undefined
      : `"${cell}" isn't the last step in ${table}`;

/** The same, of ranks that hold steps. */
export const topRank = (table: string) => topOf(table, (rank) => `${rank}_1`);
export const topStep = (table: string) => topOf(table, (step) => `1_${step}`);

// Things

/** The tables of the item kinds 0 to 6; money has kinds instead of ids. */
const kinds = ['', 'general', 'item', 'item', 'gemstone', 'equipment', 'item'];
const moneyKinds = Object.keys(moneyItems);
/** They only show what money looks like: in the bag nobody could spend them. */
const signsOfMoney = Object.values(moneyItems).map(String);

/** A kind of money. */
export const coin = oneOf('kind of money', moneyKinds);

/** A thing's id, whose kind stands in another column. */
export const thingBy =
  (column: string): Check =>
  (id, known, row) =>
    isThing(row[column], id, known) ? undefined : `there is no thing ${row[column]}*${id}`;

function isThing(type: string, id: string, known: Known): boolean {
  if (type === '0') return moneyKinds.includes(id);
  const table = kinds[Number(type)];
  return Boolean(table) && known.has(table, id) && !(table === 'item' && signsOfMoney.includes(id));
}

const counted =
  (least: number): Check =>
  (cell, known, row) => {
    const [, type, id, count] = /^(\d+)\*(\d+)\*([^*]+)$/.exec(cell) ?? [];
    if (!count) return unless(false, cell, 'thing written kind*id*count');
    if (!isThing(type, id, known)) return `there is no thing ${type}*${id}`;
    return whole(least, 0xffffffff)(count, known, row);
  };

/** Things with their counts: `kind*id*count`, joined by commas. */
export const things = each(',', counted(1));
/** One thing with its count. */
export const thing = counted(1);
/** The same, and at times for nothing. */
export const price = counted(0);

// Screens

/** A screen, alone or with a page behind a comma or "_"; -1 or 0 for none. */
export const screen: Check = (cell) =>
  NO_SCREEN.includes(cell) || findScreen(cell.split(/[,_]/)[0])?.layer
    ? undefined
    : `there is no screen "${cell}"`;

/** Whose red dots an item concerns: a screen, or a page that has a name only for its dots. */
export const dotOwner: Check = (cell, known, row) =>
  findScreen(cell) ? undefined : screen(cell, known, row);

export const paths = each(',', to('drop_path', '0'));

// Chance and fights

/** Weights, this many of them. One must be above 0. */
export const weights = (count: number): Check => {
  const check = numbers(count);
  return (cell, known, row) =>
    check(cell, known, row) ?? (/[1-9]/.test(cell) ? undefined : `"${cell}" leaves nothing to draw`);
};

/** Weights of the heroes' qualities from 0. Some hero who names the place must have each quality that can be drawn. */
export const heroOdds =
  (place: number): Check =>
  (cell, known, row) => {
    const found = new Set(
      known
        .rows('general')
        .filter(({ id, reborn, get_path }) => id === reborn && get_path.split(',').includes(`${place}`))
        .map(({ _quality }) => Number(_quality)),
    );
    const weightOf = cell.split(',').map(Number);
    const lacking = weightOf.findIndex((weight, quality) => weight > 0 && !found.has(quality));
    return (
      weights(weightOf.length)(cell, known, row) ??
      (lacking < 0 ? undefined : `no hero of quality ${lacking} is found at drop_path ${place}`)
    );
  };

/** Attributes, `type*value,type*value`. */
export const bonuses = each(',', parts('*', whole(1, 23), whole(1)));

/** Where monsters stand: the other side's six places. */
const place = whole(7, 12);
export const foes: Check = (cell, known, row) => {
  const places = cell.split(',').map((one) => one.split('*')[0]);
  return (
    each(',', parts('*', place, to('monster')))(cell, known, row) ??
    (new Set(places).size < places.length ? `"${cell}" has two monsters in one place` : undefined)
  );
};
export const strength = whole(1);
