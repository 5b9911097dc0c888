import { noteReading } from './derived';
import { Entry, type Journal, type Owner, turn } from './Journal';
import type { EntryRow, PlayerRow, SaveFile } from './SaveFile';

/** Milliseconds. Small, frequent saves don't hold up requests. */
const SAVE_DELAY = 10;
const RETRY_DELAY = 500;

/**
 * The parts of one player, or of the world. Each is loaded on its first use: a list of everybody needs little of each.
 */
export class Shelf implements Owner {
  used = turn;
  private readonly _entries = new Map<string, Entry>();

  constructor(
    private readonly _store: Store,
    private readonly _read: (name: string) => object | undefined,
  ) {}

  /** The parts that were used so far. */
  get parts(): [name: string, value: object][] {
    return [...this._entries].map(([name, { value }]) => [name, value]);
  }

  /** A part, to be read or changed now. `open` builds its value from the saved one. */
  use<T extends object>(name: string, open: (saved?: object) => T): T {
    let entry = this._entries.get(name);
    if (!entry) {
      entry = new Entry(this, open(this._read(name)));
      this._entries.set(name, entry);
    }
    return this._store.use(entry) as T;
  }
}

/** Keeps the state across restarts: finds out which of the parts that were used have changed, and writes their rows. */
export class Store {
  readonly world: Shelf;
  private readonly _states = new Map<object, PlayerRow['state']>();
  private readonly _used = new Set<Entry>();
  private readonly _removed = new Set<number>();
  private _timer: NodeJS.Timeout | undefined;
  private _isFailing = false;
  private _isClosed = false;

  constructor(
    private readonly _file: SaveFile,
    private readonly _journal: Journal,
  ) {
    this.world = new Shelf(this, (name) => _file.worldPart(name));
  }

  /** Starts tracking a player, saved or new. */
  keep<T extends PlayerRow['state']>(state: T, isNew: boolean): { shelf: Shelf; state: () => T } {
    const shelf = new Shelf(this, (name) => this._file.partOf(state.id, name));
    const entry = new Entry(shelf, state);
    this._states.set(shelf, state);
    if (isNew) {
      entry.saved = undefined;
      this.use(entry);
      this._journal.onFailure(() => this._states.delete(shelf));
    }
    return { shelf, state: () => this.use(entry) };
  }

  /** Forgets a player. Not within a request, which could still fail. */
  remove(shelf: Shelf) {
    const state = this._states.get(shelf);
    if (!state) return;
    this._states.delete(shelf);
    this._removed.add(state.id);
    this._saveIn(SAVE_DELAY);
  }

  entry(list: string, key: string): unknown {
    return this._file.entry(list, key);
  }

  /** Writes an entry of a list at once. Returns whether it could. */
  addEntry(...entry: EntryRow): boolean {
    return !this._isClosed && this._tries(() => this._write([], [entry]));
  }

  use<T extends object>(entry: Entry<T>): T {
    this._journal.note(entry);
    entry.used = entry.owner.used = turn;
    noteReading(entry);
    this._used.add(entry);
    this._saveIn(SAVE_DELAY);
    return entry.value;
  }

  /** Writes what has changed, in one transaction. Returns whether it could; if not, it tries again by itself. */
  save(): boolean {
    if (this._isClosed) return false;
    this._journal.beginTurn();
    clearTimeout(this._timer);
    this._timer = undefined;
    const isDone = this._tries(() => {
      const changed = [...this._used].filter((entry) => entry.snapshot() !== entry.saved);
      if (changed.length || this._removed.size) this._write(changed);
    });
    if (isDone) this._used.clear();
    return isDone;
  }

  close() {
    if (this._isClosed) return;
    if (!this.save()) console.error('What was played since the last save is lost.');
    this._isClosed = true;
    this._file.close();
  }

  private _tries(write: () => void): boolean {
    try {
      write();
      return true;
    } catch (error) {
      if (!this._isFailing) console.error(`The world can't be saved (${error}). Play goes on; trying again.`);
      this._isFailing = true;
      this._saveIn(RETRY_DELAY);
      return false;
    }
  }

  private _write(changed: Entry[], entries: EntryRow[] = []) {
    const values = new Set(changed.map(({ value }) => value));
    const changedOf = ({ parts }: Shelf) => parts.filter(([, value]) => values.has(value));
    const players = [...new Set(changed.map(({ owner }) => owner as Shelf))].flatMap((shelf) => {
      const state = this._states.get(shelf);
      return state ? [{ state, parts: Object.fromEntries(changedOf(shelf)) }] : [];
    });
    this._file.write(changedOf(this.world), players, entries, this._removed);
    this._removed.clear();
    for (const entry of changed) entry.saved = entry.last;
    if (this._isFailing) console.log('The world is saved again.');
    this._isFailing = false;
  }

  private _saveIn(delay: number) {
    this._timer ??= setTimeout(() => this.save(), delay).unref();
  }
}
