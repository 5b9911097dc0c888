import { clamp } from '../../basics/numbers';

/**
 * The offsets of a list's lines along its scroll axis. Lines may differ in length; those not yet measured count with
 * the default length.
 */
export class LinePlaces {
  private _count = 0;
  private _usual = 0;
  private _space = 0;
  /** Lengths that differ from the usual one. */
  private readonly _lengths = new Map<number, number>();
  /** A cache of the lines' offsets, as far as they have been summed. */
  private _starts = [0];

  get count(): number {
    return this._count;
  }

  /** Length from the first line's beginning to the last one's end. */
  get total(): number {
    return this._count ? this.startOf(this._count) - this._space : 0;
  }

  set(count: number, usual: number, space: number) {
    if (usual !== this._usual || space !== this._space) this._starts = [0];
    this._count = count;
    this._usual = usual;
    this._space = space;
  }

  lengthOf(line: number): number {
    return this._lengths.get(line) ?? this._usual;
  }

  startOf(line: number): number {
    if (!this._lengths.size) return line * (this._usual + this._space);
    const starts = this._starts;
    while (starts.length <= line) {
      const before = starts.length - 1;
      starts.push(starts[before] + this.lengthOf(before) + this._space);
    }
    return starts[line];
  }

  /** The line that reaches over a position, or the nearest one. */
  lineAt(position: number): number {
    let from = 0;
    let to = this._count - 1;
    if (!this._lengths.size) {
      const line = Math.floor((position + 0.01) / (this._usual + this._space || 1));
      return clamp(line, 0, to);
    }
    while (from < to) {
      const middle = (from + to + 1) >> 1;
      if (this.startOf(middle) <= position + 0.01) from = middle;
      else to = middle - 1;
    }
    return Math.max(0, from);
  }

  /** A line turned out to be this long. Returns whether that moves the lines behind it. */
  measure(line: number, length: number): boolean {
    if (length === this.lengthOf(line)) return false;
    if (length === this._usual) this._lengths.delete(line);
    else this._lengths.set(line, length);
    this._starts.length = Math.min(this._starts.length, line + 1);
    return true;
  }

  /** Forgets what the lines measured. */
  clear() {
    this._lengths.clear();
    this._starts = [0];
  }
}
