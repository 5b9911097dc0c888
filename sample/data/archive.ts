/**
 * Turns the sheets of `sample/tables/` into the tables of the data archive, and finds every mistake in them. A sheet
 * whose name begins with `~` is the server's alone.
 */

import { readdirSync } from 'node:fs';
import { parse } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { writeArchive } from '../../src/formats/dataFiles';
import { writeTable } from '../../src/formats/record';
import { BuildFault } from '../BuildFault';
import {
  type Chains,
  type Check,
  Doubt,
  EVERY_SHEET,
  type Keys,
  type Known,
  type Ladders,
  type References,
} from './checks';
import { checkChain, checkLadder } from './ladders';
import { neededRows } from './neededRows';
import { recordClasses } from './recordClasses';
import { checkOf, readRows } from './rows';
import { Sheet } from './Sheet';
import { tableNames } from './tableNames';

/** The sheets by name. */
export function readSheets(): Map<string, Sheet> {
  return new Map(
    ['sample/tables', 'sample/texts'].flatMap((folder) =>
      readdirSync(folder)
        .filter((file) => file.endsWith('.tsv'))
        .map((file): [string, Sheet] => [parse(file).name, new Sheet(`${folder}/${file}`)]),
    ),
  );
}

/** The archive's bytes. */
export async function buildArchive(sheets: Map<string, Sheet>): Promise<Uint8Array> {
  const classes = await recordClasses();
  return writeArchive(
    tableNames.map((name) => {
      const bytes = new ByteBuffer(undefined, true);
      const record = classes.get(name)!;
      writeTable(bytes, record, readRows(sheets.get(name)!, record));
      return [name, bytes.data];
    }),
  );
}

/**
 * Fails with a list of every mistake in the sheets, each with its file, line and column, or returns one of the doubts.
 * `looks` checks what they say of pictures, which aren't in the archive.
 */
export async function checkSheets(sheets: Map<string, Sheet>, looks: References = {}) {
  const classes = await recordClasses();
  const { keys, references, ladders, chains } = await readDeclarations();
  const mistakes: string[] = [];
  const doubts: string[] = [];
  const end = () => {
    if (mistakes.length) throw new BuildFault(`Mistakes in the sheets:\n${shortened(mistakes).join('\n')}`);
  };

  // Cells are checked beside others, so all tables and columns must be there first.
  const { [EVERY_SHEET]: _, ...ofTables } = references;
  for (const name of new Set([...tableNames, ...Object.keys(ofTables)]))
    if (!sheets.has(name)) mistakes.push(`${name}.tsv: the table is missing`);
  const common = { ...references[EVERY_SHEET], ...looks[EVERY_SHEET] };
  const checks = new Map<Sheet, Checks>();
  for (const [name, sheet] of sheets) {
    const fields = classes.get(name)?.fields;
    if (fields && !tableNames.includes(name))
      mistakes.push(`${sheet.file}: a new table of the client's: add its name to sample/data/tableNames.ts`);
    const own: Checks = { ...looks[name], ...references[name] };
    for (const [column, kind] of Object.entries(fields ?? {}))
      own[column] = checkOf(kind, own[column] ?? common[column]);
    if (Object.keys(own).length) checkColumns(sheet, own, common, mistakes);
    else mistakes.push(`${sheet.file}: nothing reads this table: src/config/ has no record of it`);
    checks.set(sheet, { ...common, ...own });
  }
  end();

  const ids = new Map([...sheets].map(([name, sheet]) => [name, idsOf(sheet, keys[name], mistakes)]));
  const rows = new Map([...sheets].map(([name, sheet]) => [name, sheet.rows.map(({ cells }) => cells)]));
  const known: Known = {
    has: (table, id) => Boolean(ids.get(table)?.has(id)),
    rows: (table) => rows.get(table) ?? [],
  };
  for (const [name, sheet] of sheets) {
    checkCells(sheet, checks.get(sheet)!, known, mistakes, doubts);
    if (ladders[name]) checkLadder(sheet, ladders[name], mistakes);
    if (chains[name]) checkChain(sheet, chains[name], mistakes);
    // A world may do without gift codes, but not without a setting.
    if (!sheet.rows.length && !name.startsWith('~')) mistakes.push(`${sheet.file}: the table has no rows`);
    checkNeeded(sheet, neededRows[name] ?? [], mistakes);
  }
  end();
  return shortened(doubts);
}

/** Of lines that all miss the same, such as a removed item, the first few. */
function shortened(mistakes: readonly string[]): string[] {
  const SHOWN = 5;
  const alike = new Map<string, string[]>();
  for (const mistake of mistakes) {
    const reason = mistake.slice(mistake.indexOf(': ') + 2);
    alike.set(reason, [...(alike.get(reason) ?? []), mistake]);
  }
  return [...alike].flatMap(([reason, all]) =>
    all.length > SHOWN + 1
      ? [...all.slice(0, SHOWN), `… and ${all.length - SHOWN} more lines: ${reason}`]
      : all,
  );
}

interface Declarations {
  keys: Keys;
  references: References;
  ladders: Ladders;
  chains: Chains;
}

/** What the features declare about their tables. Several may check columns of the same table. */
async function readDeclarations(): Promise<Declarations> {
  const all: Declarations = { keys: {}, references: {}, ladders: {}, chains: {} };
  const folder = fileURLToPath(new URL('references/', import.meta.url));
  for (const file of readdirSync(folder)) {
    const own: Partial<Declarations> = await import(pathToFileURL(folder + file).href);
    Object.assign(all.keys, own.keys);
    Object.assign(all.ladders, own.ladders);
    Object.assign(all.chains, own.chains);
    for (const [table, checks] of Object.entries(own.references ?? {}))
      all.references[table] = { ...all.references[table], ...checks };
  }
  return all;
}

type Checks = Record<string, Check>;

function checkColumns({ file, columns }: Sheet, own: Checks, common: Checks, mistakes: string[]) {
  for (const column of Object.keys(own))
    if (!columns.includes(column)) mistakes.push(`${file}:1: the column "${column}" is missing`);
  for (const [at, column] of columns.entries()) {
    if (!(column in own || column in common))
      mistakes.push(`${file}:1: nothing is known of the column "${column}"`);
    if (columns.indexOf(column) < at) mistakes.push(`${file}:1: there are two columns "${column}"`);
  }
}

function checkCells(
  { columns, rows }: Sheet,
  checks: Checks,
  known: Known,
  mistakes: string[],
  doubts: string[],
) {
  for (const column of columns)
    for (const { cells, place } of rows) {
      const found = checks[column](cells[column], known, cells);
      if (found) (found instanceof Doubt ? doubts : mistakes).push(`${place}: ${column}: ${found}`);
    }
}

function checkNeeded({ file, rows }: Sheet, needed: (typeof neededRows)[string], mistakes: string[]) {
  for (const wanted of needed) {
    const cells = Object.entries(wanted);
    if (rows.some((row) => cells.every(([column, cell]) => [cell].flat().includes(row.cells[column]))))
      continue;
    const words = cells.map(([column, cell]) => `${column} "${[cell].flat().join('" or "')}"`).join(' and ');
    mistakes.push(`${file}: the server needs a row with ${words}`);
  }
}

/** The ids that other sheets may refer to; reports every duplicate key. */
function idsOf({ columns, rows }: Sheet, declared: string[] | undefined, mistakes: string[]): Set<string> {
  const key = declared ?? [columns.includes('id') ? 'id' : columns[0]];
  const ids = new Set<string>();
  for (const { cells, place } of rows) {
    const id = key.map((column) => cells[column]).join('_');
    if (ids.has(id)) mistakes.push(`${place}: there is another ${key.join(' and ')} ${id}`);
    ids.add(id);
  }
  return ids;
}
