import { reportFault } from './diagnostics/trace';
import type { AnyMethod } from './Handler';

interface Listener {
  caller: unknown;
  method: AnyMethod;
  args: unknown[];
  active: boolean;
}

/**
 * An event emitter: listeners run synchronously, in the order of subscription. It is re-entrant, and a listener that is
 * removed during a dispatch isn't called. The same type, caller and method count once.
 */
export class Dispatcher {
  private readonly _listeners = new Map<string, Listener[]>();

  on(type: string, caller: unknown, method: AnyMethod, args: unknown[] = []) {
    const list = this._listeners.get(type) ?? [];
    const known = list.find((one) => one.caller === caller && one.method === method);
    if (known) {
      known.args = args;
      return;
    }
    this._listeners.set(type, [...list, { caller, method, args, active: true }]);
  }

  off(type: string, caller: unknown, method: AnyMethod) {
    this._drop(type, (one) => one.caller === caller && one.method === method);
  }

  /** Removes all listeners of a caller, or all there are. */
  offAll(caller?: unknown) {
    for (const type of [...this._listeners.keys()])
      this._drop(type, (one) => caller === undefined || one.caller === caller);
  }

  /** Removes all listeners but those of one caller. */
  offOthers(caller: unknown) {
    for (const type of [...this._listeners.keys()]) this._drop(type, (one) => one.caller !== caller);
  }

  has(type: string): boolean {
    return this._listeners.has(type);
  }

  /** Calls each listener with its bound arguments and then the values. One that throws stops nobody else's. */
  event(type: string, values: unknown[] = []) {
    for (const one of this._listeners.get(type) ?? []) {
      if (!one.active) continue;
      try {
        one.method.apply(one.caller, [...one.args, ...values]);
      } catch (error) {
        reportFault(error);
      }
    }
  }

  private _drop(type: string, test: (one: Listener) => boolean) {
    const list = this._listeners.get(type);
    if (!list?.some(test)) return;
    const rest: Listener[] = [];
    for (const one of list) {
      if (test(one)) one.active = false;
      else rest.push(one);
    }
    if (rest.length) this._listeners.set(type, rest);
    else this._listeners.delete(type);
  }
}
