/**
 * Turns the sheets of `sample/tables/` into the tables of the data archive, and finds every mistake in them. A sheet
 * whose name begins with `~` is the server's alone.
 */
import { readdirSync } from 'node:fs';
import { parse } from 'node:path';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { writeArchive } from '../../src/formats/dataFiles';
import { writeTable } from '../../src/formats/record';
import { recordClasses } from './recordClasses';
import { type Known, keys, references } from './references';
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

/** The archive's bytes; or an error that lists every mistake with its file and line. */
export async function buildArchive(sheets: Map<string, Sheet>): Promise<Uint8Array> {
  const classes = await recordClasses();
  const mistakes: string[] = [];
  const ids = new Map<string, Set<string>>();
  for (const [name, sheet] of sheets) ids.set(name, idsOf(name, sheet, mistakes));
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
    checkReferences(name, sheet, known, mistakes);
    if (!name.startsWith('~') && name !== 'screens' && !tableNames.includes(name))
      mistakes.push(`${sheet.file}: no such table`);
  }
  if (mistakes.length) throw new Error(`Mistakes in the sheets:\n${mistakes.join('\n')}`);
  return writeArchive(tables);
}

function checkReferences(name: string, sheet: Sheet, known: Known, mistakes: string[]) {
  for (const [column, check] of Object.entries(references[name] ?? {}))
    for (const { cells, place } of sheet.rows) {
      const missing = check(cells[column] ?? '', known);
      if (missing) mistakes.push(`${place}: ${column}: there is no ${missing}`);
    }
}

/** What other sheets may name, and a mistake for every row that repeats another's key. */
function idsOf(name: string, { columns, rows }: Sheet, mistakes: string[]): Set<string> {
  const key = keys[name] ?? [columns[0]];
  const ids = new Set<string>();
  for (const { cells, place } of rows) {
    const id = key.map((column) => cells[column]).join('_');
    if (ids.has(id)) mistakes.push(`${place}: there is another ${key.join(' and ')} ${id}`);
    ids.add(id);
  }
  return ids;
}
