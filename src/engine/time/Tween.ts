import { assign } from '../../basics/assign';
import type { Handler } from '../Handler';
import { type Ease, ease } from './ease';
import { timer } from './time';

type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/** Moves numeric members of an object from where they are to new values, in real time. */
export class Tween {
  private static readonly _running = new Map<object, Set<Tween>>();

  private _from: Record<string, number> | undefined;
  private _start: number;

  private constructor(
    private readonly _target: Record<string, number>,
    private readonly _to: Record<string, number>,
    private readonly _duration: number,
    private readonly _ease: Ease,
    private readonly _complete: Handler | undefined,
    delay: number,
  ) {
    this._start = timer.now + delay;
  }

  static to<T extends object>(
    target: T,
    values: Numbers<T>,
    duration: number,
    curve: Ease = ease.linear,
    complete?: Handler,
    delay = 0,
  ): Tween {
    const tween = new Tween(
      target as Record<string, number>,
      values as Record<string, number>,
      duration,
      curve,
      complete,
      delay,
    );
    const own = Tween._running.get(target) ?? new Set();
    Tween._running.set(target, own.add(tween));
    timer.frameLoop(1, tween, tween._step);
    return tween;
  }

  /** Starts at the given values and moves to where the target stands now. */
  static from<T extends object>(
    target: T,
    values: Numbers<T>,
    duration: number,
    curve: Ease = ease.linear,
    complete?: Handler,
    delay = 0,
  ): Tween {
    const own = target as Record<string, number>;
    const there: Record<string, number> = {};
    for (const [name, value] of Object.entries(values as Record<string, number>)) {
      there[name] = own[name];
      own[name] = value;
    }
    return Tween.to(own, there, duration, curve, complete, delay);
  }

  /** Stops all tweens of a target where they are; their callbacks don't run. */
  static clearAll(target: object) {
    for (const tween of [...(Tween._running.get(target) ?? [])]) tween.clear();
  }

  clear() {
    timer.clear(this, this._step);
    const own = Tween._running.get(this._target);
    own?.delete(this);
    if (!own?.size) Tween._running.delete(this._target);
  }

  /** Jumps to the end and runs the callback. */
  complete() {
    assign(this._target, this._to);
    this.clear();
    this._complete?.run();
  }

  private _step() {
    // The target may have been destroyed with its screen; the callback is dropped then.
    if ((this._target as { destroyed?: unknown }).destroyed === true) {
      this.clear();
      return;
    }
    const passed = timer.now - this._start;
    if (passed < 0) return;
    if (passed >= this._duration) {
      this.complete();
      return;
    }
    this._from ??= Object.fromEntries(Object.keys(this._to).map((name) => [name, this._target[name]]));
    const part = this._ease(passed / this._duration);
    for (const name in this._to) {
      const from = this._from[name];
      this._target[name] = from + (this._to[name] - from) * part;
    }
  }
}
