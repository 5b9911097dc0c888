import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

const SAVE_DELAY = 500;

/**
 * State that outlives the process, in one file. It is written whole beside the old one, which it then replaces: a crash
 * at any moment leaves one or the other.
 */
export class Store<T extends object> {
  readonly state: T;
  private _timer: NodeJS.Timeout | undefined;

  constructor(
    private readonly _file: string,
    empty: () => T,
  ) {
    this.state = { ...empty(), ...this._read() };
  }

  /** Writes the state soon, together with what else changes until then. */
  changed() {
    this._timer ??= setTimeout(() => this.save(), SAVE_DELAY);
  }

  save() {
    clearTimeout(this._timer);
    this._timer = undefined;
    mkdirSync(dirname(this._file), { recursive: true });
    const next = `${this._file}.next`;
    writeFileSync(next, JSON.stringify(this.state), { mode: 0o600, flush: true });
    renameSync(next, this._file);
  }

  /** A file that can't be read is kept aside, for somebody who can. */
  private _read(): Partial<T> {
    if (!existsSync(this._file)) return {};
    try {
      return JSON.parse(readFileSync(this._file, 'utf8'));
    } catch (error) {
      const aside = `${this._file}.damaged`;
      renameSync(this._file, aside);
      console.error(`The saved game is damaged (${(error as Error).message}): it is now ${aside}`);
      return {};
    }
  }
}
