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
import { type Check, EVERY_SHEET, type Keys, type Known, type Ladders, type References } from './checks';
import { checkLadder } from './ladders';
import { neededRows } from './neededRows';
import { recordClasses } from './recordClasses';
import { readRows } from './rows';
import { Sheet } from './Sheet';
import { tableNames } from './tableNames';

/** The sheets by name. The tips stand with the other texts. */
export function readSheets(): Map<string, Sheet> {
  const files = readdirSync('sample/tables').filter((file) => file.endsWith('.tsv'));
  return new Map([
    ...files.map((file): [string, Sheet] => [parse(file).name, new Sheet(`sample/tables/${file}`)]),
    ['tip', new Sheet('sample/texts/tip.tsv')],
  ]);
}

/**
 * The archive's bytes; or an error that lists every mistake with its file and line. `looks` checks what the tables say of
 * pictures, which aren't in the archive.
 */
export async function buildArchive(sheets: Map<string, Sheet>, looks: References = {}): Promise<Uint8Array> {
  const classes = await recordClasses();
  const { keys, references, ladders } = await readDeclarations();
  const mistakes: string[] = [];
  const ids = new Map<string, Set<string>>();
  for (const [name, sheet] of sheets) ids.set(name, idsOf(sheet, keys[name], mistakes));
  const known: Known = { has: (table, id) => Boolean(ids.get(table)?.has(id)) };

  const tables = tableNames.map((name): [string, Uint8Array] => {
    const bytes = new ByteBuffer(undefined, true);
    const sheet = sheets.get(name);
    const record = classes.get(name);
    if (sheet && !record) mistakes.push(`${sheet.file}: no record in src/config/ reads this table`);
    const rows = sheet && record ? readRows(sheet, record, mistakes) : [];
    if (record && !mistakes.length) writeTable(bytes, record, rows);
    else bytes.writeU16(0);
    return [name, bytes.data];
  });
  for (const [name, sheet] of sheets) {
    checkReferences(sheet, { ...looks[EVERY_SHEET], ...looks[name], ...references[name] }, known, mistakes);
    if (ladders[name]) checkLadder(sheet, ladders[name], mistakes);
    checkNeeded(sheet, neededRows[name] ?? [], mistakes);
    if (!name.startsWith('~') && !tableNames.includes(name))
      mistakes.push(`${sheet.file}: a new table of the client's: add its name to sample/data/tableNames.ts`);
  }
  if (mistakes.length) throw new BuildFault(`Mistakes in the sheets:\n${mistakes.join('\n')}`);
  return writeArchive(tables);
}

/** What the features declare about their tables. Several may check columns of the same table. */
async function readDeclarations() {
  const keys: Keys = {};
  const references: References = {};
  const ladders: Ladders = {};
  const folder = fileURLToPath(new URL('references/', import.meta.url));
  for (const file of readdirSync(folder)) {
    const own: { keys?: Keys; references?: References; ladders?: Ladders } = await import(
      pathToFileURL(folder + file).href
    );
    Object.assign(keys, own.keys);
    Object.assign(ladders, own.ladders);
    for (const [table, checks] of Object.entries(own.references ?? {}))
      references[table] = { ...references[table], ...checks };
  }
  return { keys, references, ladders };
}

function checkReferences(sheet: Sheet, checks: Record<string, Check>, known: Known, mistakes: string[]) {
  for (const [column, check] of Object.entries(checks))
    for (const { cells, place } of sheet.rows) {
      const missing = check(cells[column] ?? '', known, cells);
      if (missing) mistakes.push(`${place}: ${column}: there is no ${missing}`);
    }
}

function checkNeeded({ file, rows }: Sheet, needed: (typeof neededRows)[string], mistakes: string[]) {
  for (const wanted of needed) {
    const cells = Object.entries(wanted);
    if (rows.some((row) => cells.every(([column, cell]) => row.cells[column] === cell))) continue;
    const words = cells.map(([column, cell]) => `${column} "${cell}"`).join(' and ');
    mistakes.push(`${file}: the server needs a row with ${words}`);
  }
}

/** The ids that other sheets may refer to; reports every duplicate key. */
function idsOf({ columns, rows }: Sheet, declared: string[] | undefined, mistakes: string[]): Set<string> {
  const key = declared ?? [columns[0]];
  const ids = new Set<string>();
  for (const { cells, place } of rows) {
    const id = key.map((column) => cells[column]).join('_');
    if (ids.has(id)) mistakes.push(`${place}: there is another ${key.join(' and ')} ${id}`);
    ids.add(id);
  }
  return ids;
}
