/** Brings together what layouts wish for and what lists describe. */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type ScreenEntry, screens } from '../../src/config/screens';
import type { Pictures } from './picture';
import { layoutFiles, type Wish, wishesOfLayouts } from './skins';

const here = dirname(fileURLToPath(import.meta.url));
const listsFolder = join(here, 'lists');

/** The pictures that a package's list describes, by their skins. */
export async function listOf(name: string): Promise<Pictures> {
  const file = join(listsFolder, `${name}.ts`);
  return existsSync(file) ? (await import(pathToFileURL(file).href)).default : {};
}

/** Changes with every word of a package's list and of the scenes and tables that it shows. */
export function listMark(name: string): string {
  const sum = createHash('sha1');
  const seen = new Set<string>();
  const read = (file: string) => {
    if (seen.has(file) || !existsSync(file)) return;
    seen.add(file);
    const text = readFileSync(file, 'utf8');
    sum.update(text);
    for (const [table] of text.matchAll(/sample\/tables\/[\w~]+\.tsv/g)) read(resolve(table));
    for (const [, path] of text.matchAll(/from '(\.[^']+)'/g)) {
      const next = join(dirname(file), `${path}.ts`);
      if (!next.startsWith(here) || /^(scenes|frames|functions)/.test(next.slice(here.length + 1)))
        read(next);
    }
  };
  read(join(listsFolder, `${name}.ts`));
  return seen.size ? sum.digest('hex').slice(0, 12) : '';
}

/** Titles of pages and pop-ups, one file each: a page needs no other's. */
export const TITLES = 'title';

const folderOf = (skin: string) => skin.slice(0, skin.indexOf('/'));

/** Every skin there is, by its package: those of layouts and those that only a list names. */
export async function wishesByPackage(): Promise<Map<string, Wish[]>> {
  const wishes = await wishesOfLayouts();
  for (const file of readdirSync(listsFolder).filter((name) => name.endsWith('.ts')))
    for (const skin of Object.keys(await listOf(file.replace(/\.ts$/, ''))))
      if (!wishes.has(skin)) wishes.set(skin, { skin });
  for (const skin of pageTitles()) if (!wishes.has(skin)) wishes.set(skin, { skin, width: 240, height: 66 });
  const packages = new Map<string, Wish[]>();
  for (const wish of [...wishes.values()].sort((a, b) => (a.skin < b.skin ? -1 : 1))) {
    const folder = folderOf(wish.skin);
    if (folder.endsWith('UI') || folder === TITLES)
      packages.set(folder, [...(packages.get(folder) ?? []), wish]);
  }
  return packages;
}

/** Pages whose layouts are still to come show their title on an empty sheet. */
function pageTitles(): string[] {
  const titles = Object.values<ScreenEntry>(screens).map(({ title }) => title);
  return titles.filter(Boolean).map((title) => `${TITLES}/page_${title}.png`);
}

/** Skins that stay files of their own. */
export async function looseSkins(): Promise<ReadonlySet<string>> {
  const files = layoutFiles().filter((file) => basename(file) === 'loose.ts');
  const lists = await Promise.all(files.map((file) => import(pathToFileURL(file).href)));
  return new Set(lists.flatMap((list) => list.looseSkins));
}
