import { restore, snapshot } from './snapshot';

/** Counts the attempts and saves: what somebody was handed in one turn can't be changed by them in the next. */
export let turn = 0;

/** Whoever a part belongs to: a player, or the world. */
export interface Owner {
  /** The turn in which one of its parts was last handed out. */
  used: number;
}

/** One part of the saved state, loaded into memory. Features mutate `value` directly. */
export class Entry<T extends object = object> {
  /** The snapshot that the database holds. */
  saved: unknown;
  /** The latest snapshot. */
  last: unknown;
  /** The turn in which it was last handed out. */
  used = turn;
  /** When it was last compared for what was worked out from it. */
  checked = 0;
  /** The turn in which it was last compared. */
  private _compared = 0;

  constructor(
    readonly owner: Owner,
    readonly value: T,
  ) {
    this.saved = this.snapshot();
  }

  snapshot(): unknown {
    // Large parts take long to compare, so that isn't done again before they are handed out again.
    if (this._compared <= this.used) {
      this.last = snapshot(this.value, this.last);
      this._compared = turn;
    }
    return this.last;
  }
}

interface Attempt {
  /** Each part's snapshot from when the attempt first used it. */
  before: Map<Entry, unknown>;
  undoing: (() => void)[];
  /** Effects that run only when the attempt succeeds, such as replies. */
  waiting: (() => void)[];
}

/** In-memory transactions: records which parts the running code uses, and rolls them back when it throws. */
export class Journal {
  /** The running attempts, the innermost last. */
  private readonly _attempts: Attempt[] = [];

  /** Begins a turn outside the attempts, for a save. */
  beginTurn() {
    if (this._attempts.length) throw new Error('What is half done must not be saved');
    turn++;
  }

  /** Reading a part counts as changing it, since its value is handed out mutable. */
  note(entry: Entry) {
    if (this._attempts.at(-1)?.before.has(entry) !== false) return;
    const now = entry.snapshot();
    for (const { before } of this._attempts) if (!before.has(entry)) before.set(entry, now);
  }

  /**
   * Runs a function and rolls its changes back when it throws. A nested attempt can fail alone, but commits only with
   * the outer one; it may use the parts of `owners` that the outer one already holds.
   */
  attempt(run: () => void, owners: Owner[] = []) {
    const outer = this._attempts.at(-1);
    if (!outer) turn++;
    const attempt: Attempt = { before: new Map(), undoing: [], waiting: [] };
    this._attempts.push(attempt);
    try {
      for (const entry of outer?.before.keys() ?? []) if (owners.includes(entry.owner)) this.note(entry);
      run();
    } catch (error) {
      for (const [{ value }, copy] of attempt.before) restore(value, copy);
      for (const undo of attempt.undoing.reverse()) undo();
      throw error;
    } finally {
      this._attempts.pop();
    }
    outer?.undoing.push(...attempt.undoing);
    for (const waiting of attempt.waiting) this.afterwards(waiting);
  }

  /** Runs something once all attempts have succeeded; at once when there is none. */
  afterwards(run: () => void) {
    const attempt = this._attempts.at(-1);
    if (attempt) attempt.waiting.push(run);
    else run();
  }

  /** Registers the undoing of a change to state outside the parts. */
  onFailure(undo: () => void) {
    this._attempts.at(-1)?.undoing.push(undo);
  }
}
