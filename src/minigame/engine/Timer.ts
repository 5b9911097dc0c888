/** A stopwatch on the frame clock that can pause and be set. */
import { clock } from './Clock';

export class Timer {
  private _start = clock.now;
  private _pausedAt: number | undefined;

  get elapsed(): number {
    return (this._pausedAt ?? clock.now) - this._start;
  }

  /** Starts over, running, as if that many seconds had passed already. */
  restart(elapsed = 0) {
    this._start = clock.now - elapsed;
    this._pausedAt = undefined;
  }

  pause() {
    this._pausedAt ??= clock.now;
  }

  resume() {
    if (this._pausedAt === undefined) return;
    this._start += clock.now - this._pausedAt;
    this._pausedAt = undefined;
  }
}
