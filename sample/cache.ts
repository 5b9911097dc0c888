/**
 * A cache of the jobs' output by fingerprint, outside the project, so that branches and work trees share it.
 * `CONTENT_CACHE` names another folder; an empty value turns it off.
 */
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

const cacheFolder = process.env.CONTENT_CACHE ?? homeCache();
const INDEX = '.files.json';
/** Milliseconds after which an entry that nobody asked for is removed. */
const KEPT_FOR = 14 * 24 * 3600 * 1000;

/** A user of a container may have no home folder: then there is no cache. */
function homeCache(): string {
  try {
    return homedir() && join(homedir(), '.cache/vellmoor');
  } catch {
    return '';
  }
}

/** Copies a job's cached files into a folder and returns their names; undefined on a cache miss. */
export function restore(key: string, folder: string): string[] | undefined {
  if (!cacheFolder) return undefined;
  const entry = join(cacheFolder, key);
  try {
    const files: string[] = JSON.parse(readFileSync(join(entry, INDEX), 'utf8'));
    for (const file of files) cpSync(join(entry, file), join(folder, file));
    utimesSync(entry, new Date(), new Date());
    return files;
  } catch {
    return undefined;
  }
}

/** Writes an entry atomically, so that builds can run side by side. */
export function keep(key: string, folder: string, files: string[]) {
  if (!cacheFolder) return;
  const draft = join(cacheFolder, `${key}.${process.pid}`);
  try {
    mkdirSync(draft, { recursive: true });
    for (const file of files) cpSync(join(folder, file), join(draft, file));
    writeFileSync(join(draft, INDEX), JSON.stringify(files));
    renameSync(draft, join(cacheFolder, key));
  } catch {
    // Another build was first, or the folder can't be written: the content is made all the same.
    if (existsSync(draft)) rmSync(draft, { recursive: true, force: true });
  }
}

export function forgetUnused() {
  if (!cacheFolder || !existsSync(cacheFolder)) return;
  for (const name of readdirSync(cacheFolder).filter((one) => /^[0-9a-f]{40}\b/.test(one))) {
    const entry = join(cacheFolder, name);
    const used = statSync(entry, { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
    if (Date.now() - used > KEPT_FOR) rmSync(entry, { recursive: true, force: true });
  }
}
