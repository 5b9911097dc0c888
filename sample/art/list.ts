/** Matches the skins that layouts name with the pictures that lists describe. */
import { existsSync, readdirSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type ScreenEntry, screens } from '../../src/config/screens';
import { BuildFault } from '../BuildFault';
import { drawnPicture } from './drawn';
import { type Picture, type Pictures, plaque, ribbon } from './picture';
import { layoutFiles, type Wish, wishesOfLayouts } from './skins';

const here = dirname(fileURLToPath(import.meta.url));
const listsFolder = join(here, 'lists');

/** The pictures that a package's list describes, by their skins. */
export async function listOf(name: string): Promise<Pictures> {
  const file = join(listsFolder, `${name}.ts`);
  return existsSync(file) ? (await import(pathToFileURL(file).href)).default : {};
}

export const listFile = (name: string) => `sample/art/lists/${name}.ts`;

/** Titles of pages and pop-ups, one file each: a page needs no other's. */
export const TITLES = 'title';

const TITLE = /^title\/(page|pop)_(.*)\.png$/;

/** Folders whose pictures are separate files, drawn from their names alone and so without a list. */
export const isSingles = (folder: string) => folder === TITLES || folder === 'drawn';

export function singlePicture(skin: string): Picture {
  const [, kind, words] = TITLE.exec(skin) ?? [];
  if (!kind) return drawnPicture(skin);
  return kind === 'page' ? ribbon(words) : plaque(words);
}

const folderOf = (skin: string) => skin.slice(0, skin.indexOf('/'));

/**
 * Every skin there is, by its package: those of layouts and those that only a list names. Throws for
 * those that no list describes.
 */
export async function wishesByPackage(): Promise<Map<string, Wish[]>> {
  const { wishes, layouts } = await wishesOfLayouts();
  const described = new Set<string>();
  for (const file of readdirSync(listsFolder).filter((name) => name.endsWith('.ts')))
    for (const skin of Object.keys(await listOf(file.replace(/\.ts$/, '')))) {
      if (!wishes.has(skin)) wishes.set(skin, { skin });
      if (`${folderOf(skin)}.ts` === file) described.add(skin);
    }
  for (const skin of pageTitles()) if (!wishes.has(skin)) wishes.set(skin, { skin, width: 240, height: 66 });
  const packages = new Map<string, Wish[]>();
  for (const wish of [...wishes.values()].sort((a, b) => (a.skin < b.skin ? -1 : 1))) {
    const folder = folderOf(wish.skin);
    if (folder.endsWith('UI') || isSingles(folder))
      packages.set(folder, [...(packages.get(folder) ?? []), wish]);
  }
  const mistakes = [...packages.values()]
    .flat()
    .filter(({ skin }) => !described.has(skin) && !TITLE.test(skin) && folderOf(skin) !== 'drawn')
    .map(
      ({ skin }) => `${layouts.get(skin) ?? 'another list'}: ${skin} is not in ${listFile(folderOf(skin))}`,
    );
  if (mistakes.length) throw new BuildFault(`Skins that no list describes:\n${mistakes.join('\n')}`);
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
