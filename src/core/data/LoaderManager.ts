import type { Handler } from '../../engine/Handler';
import { Loader, type Resource, type ResourceKind } from '../../engine/Loader';
import type { ByteBuffer } from '../../formats/ByteBuffer';
import { readVersions } from '../../formats/dataFiles';

/** What the engine asks for where a picture has no address. */
const NO_PATH = 'null path';

/** Fetches the game's files, each under its version, so that only changed files are fetched anew. */
export class LoaderManager {
  /** The version of every file without one of its own. */
  static version = '';
  static versions: ReadonlyMap<string, string> = new Map();

  /** Loads one file or several; `complete` runs when all have arrived or failed. */
  static load(
    url: string | Resource[],
    complete?: Handler,
    progress?: Handler<[fraction: number]>,
    type?: ResourceKind,
  ) {
    Loader.load(typeof url === 'string' ? [{ url, type }] : url, complete, progress);
  }

  /** A loaded file: its bytes, texture, atlas, text or data. */
  static getRes<T = unknown>(url: string): T | undefined {
    return Loader.get<T>(url);
  }

  /** Lets go of a file, also of one that is still on its way. */
  static clearRes(url: string) {
    Loader.clear(url);
  }

  /** Whether there is such a file; until the list of versions has come, every file counts as there. */
  static exists(url: string): boolean {
    return !LoaderManager.versions.size || LoaderManager.versions.has(url);
  }

  /** The address with its version. The start-up makes it the rule of all resources. */
  static getVersion(url: string): string {
    if (url === NO_PATH) return '';
    return `${url}?v=${LoaderManager.versions.get(url) || LoaderManager.version}`;
  }

  /** Takes over the inflated version file. */
  static initVersion(bytes: ByteBuffer) {
    const { version, files } = readVersions(bytes);
    LoaderManager.version = version;
    LoaderManager.versions = files;
  }
}
