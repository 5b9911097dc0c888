import { type Entry, type Owner, turn } from './Journal';
import type { Player } from './Player';
import { snapshot } from './snapshot';

/** What a result depends on: a part, or another result. */
type Source = Entry | Memo;

/** What the running computations have read, the innermost last. */
const readings: Set<Source>[] = [];
/** Counts the outermost queries. Nothing changes during one, so each source is compared once. */
let check = 0;
let depth = 0;

export const noteReading = (source: Source) => readings.at(-1)?.add(source);

/**
 * Works something out for a player, as plain data, and again only once a part that it was made from has changed. It may
 * depend on nothing else that changes, such as the time, and nobody may change the result.
 * `const strongest = derived((player) => …);  strongest(player);`
 */
export function derived<T>(work: (player: Player) => T): (player: Player) => T {
  const known = new WeakMap<Player, Memo<T>>();
  return (player) => {
    const memo = known.get(player) ?? new Memo(() => work(player));
    known.set(player, memo);
    noteReading(memo);
    return memo.current();
  };
}

/** A cached result, with the state of its sources when it was computed. */
class Memo<T = unknown> {
  private _value: T | undefined;
  /** How each source was. */
  private _sources: Map<Source, unknown> | undefined;
  /** Whose parts it was made from, directly or through other results. */
  readonly owners = new Set<Owner>();
  /** The turn in which it was last known to be current. */
  private _seen = 0;
  private _checked = 0;

  constructor(private readonly _work: () => T) {}

  current(): T {
    if (!depth) check++;
    if (this._checked === check) return this._value as T;
    depth++;
    try {
      if (!this._isCurrent()) this._compute();
    } finally {
      depth--;
    }
    this._checked = check;
    return this._value as T;
  }

  private _isCurrent(): boolean {
    if (!this._sources) return false;
    if (this._isUntouched()) return true;
    for (const [source, value] of this._sources) {
      // Only a part that was in use since then can have changed.
      if (!(source instanceof Memo) && source.used < this._seen) continue;
      if (stateOf(source) !== value) return false;
    }
    this._settle();
    return true;
  }

  /** None of those whose parts it was made from has been in the game's hands since. */
  private _isUntouched(): boolean {
    for (const { used } of this.owners) if (used >= this._seen) return false;
    return true;
  }

  private _compute() {
    const reading = new Set<Source>();
    readings.push(reading);
    try {
      const value = this._work();
      // The same result is the same object, so that what was made from it stays.
      if (!this._sources || snapshot(value, this._value) !== this._value) this._value = value;
      this._sources = new Map([...reading].map((source) => [source, stateOf(source)]));
      this._settle();
    } finally {
      readings.pop();
    }
  }

  private _settle() {
    this.owners.clear();
    for (const source of this._sources!.keys())
      for (const owner of source instanceof Memo ? source.owners : [source.owner]) this.owners.add(owner);
    this._seen = turn;
  }
}

function stateOf(source: Source): unknown {
  if (source instanceof Memo) return source.current();
  if (source.checked === check) return source.last;
  source.checked = check;
  return source.snapshot();
}
