import { readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { TableClass } from '../../src/config/table';
import { BuildFault } from '../BuildFault';

const folder = fileURLToPath(new URL('../../src/config/', import.meta.url));

/** The record classes of all tables, by table name: every class in `src/config/` that names its table. */
export async function recordClasses(): Promise<Map<string, TableClass>> {
  const classes = new Map<string, TableClass>();
  for (const file of readdirSync(folder)) {
    const module = await import(pathToFileURL(`${folder}${file}`).href);
    for (const one of Object.values<unknown>(module).filter(isTableClass)) {
      if (classes.has(one.table)) throw new BuildFault(`Two records claim the table "${one.table}"`);
      classes.set(one.table, one);
    }
  }
  return classes;
}

const isTableClass = (value: unknown): value is TableClass => typeof value === 'function' && 'table' in value;
