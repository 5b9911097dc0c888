/** Brings together what layouts wish for and what lists describe. */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Pictures } from './picture';
import { type Wish, wishesOfLayouts } from './skins';

const listsFolder = join(dirname(fileURLToPath(import.meta.url)), 'lists');
const looseFile = join(dirname(fileURLToPath(import.meta.url)), '../../src/layouts/loose.ts');

/** The pictures that a package's list describes, by their skins. */
export async function listOf(name: string): Promise<Pictures> {
  const file = join(listsFolder, `${name}.ts`);
  return existsSync(file) ? (await import(pathToFileURL(file).href)).default : {};
}

/** Changes with every word of a package's list. */
export function listMark(name: string): string {
  const file = join(listsFolder, `${name}.ts`);
  return existsSync(file) ? createHash('sha1').update(readFileSync(file)).digest('hex').slice(0, 12) : '';
}

export const folderOf = (skin: string) => skin.slice(0, skin.indexOf('/'));

/** Every skin there is, by its package: those of layouts and those that only a list names. */
export async function wishesByPackage(): Promise<Map<string, Wish[]>> {
  const wishes = await wishesOfLayouts();
  for (const file of readdirSync(listsFolder))
    for (const skin of Object.keys(await listOf(file.replace(/\.ts$/, ''))))
      if (!wishes.has(skin)) wishes.set(skin, { skin });
  const packages = new Map<string, Wish[]>();
  for (const wish of [...wishes.values()].sort((a, b) => (a.skin < b.skin ? -1 : 1))) {
    const folder = folderOf(wish.skin);
    if (folder.endsWith('UI')) packages.set(folder, [...(packages.get(folder) ?? []), wish]);
  }
  return packages;
}

/** Skins that stay files of their own. */
export async function looseSkins(): Promise<ReadonlySet<string>> {
  return existsSync(looseFile)
    ? new Set((await import(pathToFileURL(looseFile).href)).looseSkins)
    : new Set();
}
