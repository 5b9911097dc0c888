import { type Entry, turn } from './Journal';
import type { Player } from './Player';
import { snapshot } from './snapshot';

/** A part, or something that was worked out. */
type Source = Entry | Finding;

/** What the running workings read, the innermost last. */
const readings: Set<Source>[] = [];
/** Counts the times that something is asked for. Until it is answered nothing changes, so each source is looked at once. */
let look = 0;
let depth = 0;

export const noteReading = (source: Source) => readings.at(-1)?.add(source);

/**
 * Works something out for a player, as plain data, and again only once a part that it was made from has changed. It may
 * depend on nothing else that changes, such as the time, and nobody may change the result.
 * `const strongest = derived((player) => …);  strongest(player);`
 */
export function derived<T>(work: (player: Player) => T): (player: Player) => T {
  const known = new WeakMap<Player, Finding<T>>();
  return (player) => {
    const finding = known.get(player) ?? new Finding(() => work(player));
    known.set(player, finding);
    noteReading(finding);
    return finding.current();
  };
}

class Finding<T = unknown> {
  private _value: T | undefined;
  /** How each source was, and the turn in which that was last seen. */
  private _sources: Map<Source, { value: unknown; turn: number }> | undefined;
  private _look = 0;

  constructor(private readonly _work: () => T) {}

  current(): T {
    if (!depth) look++;
    if (this._look === look) return this._value as T;
    depth++;
    try {
      if (!this._isCurrent()) this._workOut();
    } finally {
      depth--;
    }
    this._look = look;
    return this._value as T;
  }

  private _isCurrent(): boolean {
    if (!this._sources) return false;
    for (const [source, seen] of this._sources) {
      // Only a part that was in use since then can have changed.
      if (!(source instanceof Finding) && source.used < seen.turn) continue;
      if (stateOf(source) !== seen.value) return false;
      seen.turn = turn;
    }
    return true;
  }

  private _workOut() {
    const reading = new Set<Source>();
    readings.push(reading);
    try {
      const value = this._work();
      // The same result is the same object, so that what was made from it stays.
      if (!this._sources || snapshot(value, this._value) !== this._value) this._value = value;
      this._sources = new Map([...reading].map((source) => [source, { value: stateOf(source), turn }]));
    } finally {
      readings.pop();
    }
  }
}

function stateOf(source: Source): unknown {
  if (source instanceof Finding) return source.current();
  if (source.look === look) return source.last;
  source.look = look;
  return source.snapshot();
}
