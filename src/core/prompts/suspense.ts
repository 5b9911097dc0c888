import { timer } from '../../engine/time/time';

/** Milliseconds after which the wait ends by itself: a refused draw has no reply, and no animation takes longer. */
const LIMITS = { reply: 2000, animation: 15_000 };

/**
 * The server pays and announces a prize before it answers the draw. What would give the result away, such as the
 * money bar and the broadcast line, waits here until the draw's animation has shown it.
 */
class Suspense {
  private _waiting: (() => void)[] | undefined;

  /** Called when a draw is sent, and again when its animation starts. */
  hold(until: keyof typeof LIMITS) {
    this._waiting ??= [];
    timer.once(LIMITS[until], this, this.release);
  }

  release() {
    const waiting = this._waiting ?? [];
    this._waiting = undefined;
    timer.clear(this, this.release);
    for (const run of waiting) run();
  }

  /** Runs at once unless a draw is under way. */
  after(run: () => void) {
    if (this._waiting) this._waiting.push(run);
    else run();
  }
}

export const suspense = new Suspense();
