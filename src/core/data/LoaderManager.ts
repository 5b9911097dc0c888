import { Handler } from '../../engine/Handler';
import { Loader, type Resource, type ResourceKind } from '../../engine/pictures/Loader';
import type { ByteBuffer } from '../../formats/ByteBuffer';
import { readVersions } from '../../formats/dataFiles';

/** What the engine asks for where a picture has no address. */
const NO_PATH = 'null path';

/** Fetches the game's files, each under its version, so that only changed files are fetched anew. */
export class LoaderManager {
  /** The version of every file without one of its own. */
  static version = '';
  static versions: ReadonlyMap<string, string> = new Map();

  /**
   * Loads one file or several. `complete` runs when all have arrived or failed, at once when all are cached; it gets
   * the content of a single file, or nothing. `priority`: 0 is urgent, from 2 on it can wait. Without `cache` the
   * files aren't kept.
   */
  static load<T = unknown>(
    url: string | Resource[],
    complete?: Handler<[content?: T]>,
    progress?: Handler<[fraction: number]>,
    type?: ResourceKind,
    priority = 1,
    cache = true,
  ) {
    const isSingle = typeof url === 'string';
    const files = isSingle ? [{ url, type }] : url;
    const passing = cache ? [] : files.filter((file) => Loader.get(file.url) === undefined);
    const arrived = (contents: unknown[] = []) => {
      for (const file of passing) Loader.clear(file.url);
      complete?.run(isSingle ? (contents[0] as T | undefined) : undefined);
    };
    Loader.load(files, Handler.create(undefined, arrived), progress, priority);
  }

  /** A loaded file: its bytes, texture, atlas, text or data. */
  static getRes<T = unknown>(url: string): T | undefined {
    return Loader.get<T>(url);
  }

  /** Evicts a file from the cache, or forgets its pending load. */
  static clearRes(url: string) {
    Loader.clear(url);
  }

  /** Frees a picture's texture memory. It stays in the cache, and is uploaded again when it is next drawn. */
  static clearTextureRes(url: string) {
    Loader.unload(url);
  }

  /** Stops a load that is under way; whoever waits for it gets nothing. */
  static cancelLoadByUrl(url: string) {
    Loader.cancel(url);
  }

  /** Whether there is such a file; until the list of versions has come, every file counts as there. */
  static exists(url: string): boolean {
    return !LoaderManager.versions.size || LoaderManager.versions.has(url);
  }

  /** The address with its version as a query. The start-up installs this as the loader's URL formatter. */
  static getVersion(url: string): string {
    if (url === NO_PATH) return '';
    return `${url}?v=${LoaderManager.versions.get(url) || LoaderManager.version}`;
  }

  /** Takes over the inflated version file. With `namesOnly` it tells which files there are, and all keep this run's version. */
  static initVersion(bytes: ByteBuffer, namesOnly = false) {
    const { version, files } = readVersions(bytes);
    if (!namesOnly) LoaderManager.version = version;
    LoaderManager.versions = namesOnly ? new Map([...files.keys()].map((url) => [url, ''])) : files;
  }
}
