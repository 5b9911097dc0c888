import type { AnyMethod, Method } from './Handler';

interface Task {
  caller: object;
  method: AnyMethod;
  args: unknown[];
  /** Milliseconds, or frames where `frames` is set. */
  delay: number;
  due: number;
  frames: boolean;
  repeat: boolean;
  active: boolean;
}

/**
 * One-shot and repeating timers on one clock. A timer belongs to an owner and a method: starting the same pair
 * again replaces the first. A repeat fires at most once a frame.
 */
export class Timer {
  /** Milliseconds that this clock has run. */
  now = 0;
  /** Frames that this clock has seen. */
  frame = 0;
  /** Length of the last frame in milliseconds of this clock. */
  delta = 0;
  private readonly _tasks = new Map<object, Map<unknown, Task>>();
  private _order: Task[] = [];

  once<C extends object, B extends unknown[] = []>(
    delay: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    replace = true,
  ) {
    this._start(delay, false, false, caller, method, args, replace);
  }

  loop<C extends object, B extends unknown[] = []>(
    delay: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    replace = true,
  ) {
    this._start(delay, false, true, caller, method, args, replace);
  }

  frameOnce<C extends object, B extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    replace = true,
  ) {
    this._start(frames, true, false, caller, method, args, replace);
  }

  frameLoop<C extends object, B extends unknown[] = []>(
    frames: number,
    caller: C,
    method: Method<C, B, []>,
    args?: [...B],
    replace = true,
  ) {
    this._start(frames, true, true, caller, method, args, replace);
  }

  /** Runs the method once before the next frame is drawn, however often it is asked for. */
  callLater<C extends object>(caller: C, method: Method<C, [], []>) {
    this._start(0, true, false, caller, method, undefined, false);
  }

  clear<C extends object>(caller: C, method: AnyMethod<C>) {
    const own = this._tasks.get(caller);
    const task = own?.get(method);
    if (task) this._end(task);
  }

  clearAll(caller: object) {
    for (const task of [...(this._tasks.get(caller)?.values() ?? [])]) this._end(task);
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
  }

  private _fire(task: Task) {
    if (task.repeat) {
      const now = task.frames ? this.frame : this.now;
      const missed = task.delay > 0 ? Math.floor((now - task.due) / task.delay) : 0;
      task.due += task.delay * (missed + 1);
    } else this._end(task);
    task.method.apply(task.caller, task.args);
  }

  private _start(
    delay: number,
    frames: boolean,
    repeat: boolean,
    caller: object,
    method: AnyMethod,
    args: unknown[] = [],
    replace: boolean,
  ) {
    let own = this._tasks.get(caller);
    const before = own?.get(method);
    if (before && !replace) return;
    if (before) this._end(before);
    own = this._tasks.get(caller);
    if (!own) {
      own = new Map();
      this._tasks.set(caller, own);
    }
    const due = (frames ? this.frame : this.now) + delay;
    const task: Task = { caller, method, args, delay, due, frames, repeat, active: true };
    own.set(method, task);
    this._order.push(task);
  }

  private _end(task: Task) {
    task.active = false;
    const own = this._tasks.get(task.caller);
    own?.delete(task.method);
    if (own && !own.size) this._tasks.delete(task.caller);
  }
}
