import { restore, snapshot } from './snapshot';

/** One part of the saved state while it is in use. Features change `value` as they please. */
export class Entry<T extends object = object> {
  /** The snapshot that needs no saving. */
  saved: unknown;
  /** The latest snapshot. */
  last: unknown;

  constructor(
    readonly owner: object,
    readonly value: T,
  ) {
    this.saved = this.snapshot();
  }

  snapshot(): unknown {
    this.last = snapshot(this.value, this.last);
    return this.last;
  }
}

interface Attempt {
  /** What each part held when the attempt first asked for it. */
  before: Map<Entry, unknown>;
  undoing: (() => void)[];
  /** What waits for the attempt to succeed, such as replies. */
  waiting: (() => void)[];
}

/** All or nothing: knows which parts the running code has asked for, and puts them back when it throws. */
export class Journal {
  /** The running attempts, the innermost last. */
  private readonly _attempts: Attempt[] = [];

  get isBusy(): boolean {
    return this._attempts.length > 0;
  }

  /** Whoever asks for a part may change it. */
  note(entry: Entry) {
    if (this._attempts.at(-1)?.before.has(entry) !== false) return;
    const now = entry.snapshot();
    for (const { before } of this._attempts) if (!before.has(entry)) before.set(entry, now);
  }

  /**
   * Runs something, and takes all of it back when it throws. Within another attempt it fails alone, and succeeds only
   * with that one; it may then use the parts of `owners` that the other has in hand.
   */
  attempt(run: () => void, owners: object[] = []) {
    const outer = this._attempts.at(-1);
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

  /** Says how to take back a change to something that is no part. */
  onFailure(undo: () => void) {
    this._attempts.at(-1)?.undoing.push(undo);
  }
}
