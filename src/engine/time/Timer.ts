import { reportFault } from '../diagnostics/trace';
import type { AnyMethod, Method } from '../Handler';

/** Milliseconds of a frame at 60 a second. */
export const STEP = 1000 / 60;

interface Task {
  caller: object;
  method: AnyMethod;
  args: unknown[];
  /** Milliseconds, or frames where `frames` is set. */
  delay: number;
  due: number;
  frames: boolean;
  repeat: boolean;
  /** A late repeat makes up for those that it missed. */
  catchesUp: boolean;
  /** Asked for with `callLater`. */
  later: boolean;
  active: boolean;
}

type Wanted = Pick<Task, 'delay' | 'caller' | 'method'> & Partial<Task>;

export interface TimerOptions {
  /** False: a timer of the same owner and method that is under way goes on beside this one. */
  replace?: boolean;
}

/**
 * One-shot and repeating timers on one clock. A timer belongs to an owner and a method: starting the same pair
 * again replaces the first, unless `replace` is false: then each runs for itself. A repeat fires at most once a
 * frame, and a method that throws stops nobody else's.
 */
export class Timer {
  /** Milliseconds that this clock has run. */
  now = 0;
  /** Frames that this clock has seen. */
  frame = 0;
  /** Length of the last frame in milliseconds of this clock. */
  delta = 0;
  private readonly _owned = new Map<object, Set<Task>>();
  private _order: Task[] = [];
  private _later: Task[] = [];

  once<C extends object, B extends unknown[] = []>(
    delay: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    options?: TimerOptions,
  ) {
    this._start({ delay, caller, method, args }, options);
  }

  loop<C extends object, B extends unknown[] = []>(
    delay: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    options?: TimerOptions,
  ) {
    this._start({ delay, caller, method, args, repeat: true }, options);
  }

  frameOnce<C extends object, B extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    options?: TimerOptions,
  ) {
    this._start({ delay: frames, caller, method, args, frames: true }, options);
  }

  frameLoop<C extends object, B extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    options?: TimerOptions,
  ) {
    this._start({ delay: frames, caller, method, args, frames: true, repeat: true }, options);
  }

  /**
   * Runs the method 60 times a second, in a slow frame several times: for motions that are counted in steps and that
   * somebody waits for. It must end by itself.
   */
  stepLoop<C extends object, B extends unknown[] = []>(caller: C, method: Method<C, B, []>, args?: [...B]) {
    this._start({ delay: STEP, caller, method, args, repeat: true, catchesUp: true });
  }

  /** Runs the method once before the next frame is drawn, however often it is asked for. */
  callLater<C extends object>(caller: C, method: Method<C, [], []>) {
    for (const task of this._owned.get(caller) ?? []) if (task.later && task.method === method) return;
    this._later.push(this._own({ caller, method, args: [], later: true }));
  }

  clear<C extends object>(caller: C, method: AnyMethod<C>) {
    for (const task of this._owned.get(caller) ?? []) if (task.method === method) this._end(task);
  }

  clearAll(caller: object) {
    for (const task of this._owned.get(caller) ?? []) this._end(task);
  }

  /** The methods that an owner has running until somebody stops them. */
  endlessOf(caller: object): string[] {
    const own = [...(this._owned.get(caller) ?? [])];
    return own.filter(({ repeat, catchesUp }) => repeat && !catchesUp).map(({ method }) => method.name);
  }

  /** One step of the clock: runs all that is due, in the order in which it was started. */
  step(elapsed: number) {
    this.delta = elapsed;
    this.now += elapsed;
    this.frame++;
    const tasks = this._order;
    let ended = false;
    for (let i = 0, count = tasks.length; i < count; i++) {
      const task = tasks[i];
      if (task.active && task.due <= (task.frames ? this.frame : this.now)) this._fire(task);
      ended ||= !task.active;
    }
    if (ended) this._order = this._order.filter((task) => task.active);
    this.runLater();
  }

  /** Runs what `callLater` has gathered; what is asked for meanwhile waits for the next time. */
  runLater() {
    const tasks = this._later;
    if (!tasks.length) return;
    this._later = [];
    for (const task of tasks) if (task.active) this._fire(task);
  }

  private _fire(task: Task) {
    let missed = 0;
    if (task.repeat) {
      const now = task.frames ? this.frame : this.now;
      if (task.delay > 0) missed = Math.floor((now - task.due) / task.delay);
      task.due += task.delay * (missed + 1);
    } else this._end(task);
    try {
      task.method.apply(task.caller, task.args);
      for (; task.catchesUp && task.active && missed > 0; missed--) task.method.apply(task.caller, task.args);
    } catch (error) {
      reportFault(error);
    }
  }

  private _start({ args = [], ...wanted }: Wanted, { replace = true }: TimerOptions = {}) {
    if (replace)
      for (const task of this._owned.get(wanted.caller) ?? [])
        if (task.method === wanted.method && !task.later) this._end(task);
    // Steps fall between the frames, so that a display's small jitter neither skips nor doubles one.
    const due = (wanted.frames ? this.frame : this.now) + wanted.delay * (wanted.catchesUp ? 0.5 : 1);
    this._order.push(this._own({ ...wanted, args, due }));
  }

  private _own(wanted: Pick<Task, 'caller' | 'method' | 'args'> & Partial<Task>): Task {
    const task = {
      delay: 0,
      due: 0,
      frames: false,
      repeat: false,
      catchesUp: false,
      later: false,
      active: true,
      ...wanted,
    };
    const own = this._owned.get(task.caller);
    if (own) own.add(task);
    else this._owned.set(task.caller, new Set([task]));
    return task;
  }

  private _end(task: Task) {
    task.active = false;
    const own = this._owned.get(task.caller);
    own?.delete(task);
    if (!own?.size) this._owned.delete(task.caller);
  }
}
