/** Plays frames of a sheet in a given order. Its step follows its own timer, which can pause. */
import type { Sheet } from './Sheet';
import { Timer } from './Timer';

export class Animation {
  readonly timer = new Timer();
  /** Position in the sequence, not the number of the frame. */
  step = 0;

  constructor(
    readonly sheet: Sheet,
    readonly frameTime: number,
    readonly sequence: readonly number[],
    /** Holds the last step instead of starting over. */
    readonly once = false,
  ) {}

  advance() {
    const step = Math.max(0, Math.floor(this.timer.elapsed / this.frameTime));
    const count = this.sequence.length;
    this.step = this.once ? Math.min(step, count - 1) : step % count;
  }

  rewind() {
    this.putOn(0);
  }

  /** Jumps to a step; one past the end wraps round, or holds the last frame. */
  putOn(step: number) {
    // Half a frame in: a sum of many small steps could otherwise fall just short of this one.
    this.timer.restart(step === 0 ? 0 : (step + 0.5) * this.frameTime);
    this.advance();
  }

  draw(context: CanvasRenderingContext2D, x: number, y: number) {
    this.sheet.draw(context, this.sequence[this.step], x, y);
  }
}

/** The frames from the first to the last, one step each. */
export function frames(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}
