import { Dispatcher } from '../engine/Dispatcher';
import type { AnyMethod, Method } from '../engine/Handler';
import type { EventArgs } from './EventEnum';

/** What an event hands to its listeners. */
export type ArgsOf<K extends string> = K extends keyof EventArgs
  ? EventArgs[K] extends unknown[]
    ? EventArgs[K]
    : never
  : unknown[];

/** How a sender writes the arguments: none, one value, or a list that is spread over the listener's parameters. */
export type Payload<A extends unknown[]> = A extends []
  ? []
  : A extends [infer One]
    ? [data: One extends readonly unknown[] ? [One] : One | [One]]
    : unknown[] extends A
      ? [data?: unknown]
      : [data: A];

/**
 * The one event bus of the client: models and proxies announce what changed, screens on stage redraw. A payload that
 * is a list is spread over the listener's parameters, so a list that is one argument is wrapped in another.
 */
export class MessageManager {
  private static readonly _bus = new Dispatcher();

  static on<K extends string, C, B extends unknown[] = []>(
    type: K,
    caller: C,
    method: Method<C, B, ArgsOf<K>>,
    args?: [...B],
  ) {
    MessageManager._bus.on(type, caller, method as AnyMethod, args);
  }

  static off<C>(type: string, caller: C, method: AnyMethod<C>) {
    MessageManager._bus.off(type, caller, method);
  }

  static event<K extends string>(type: K, ...payload: Payload<ArgsOf<K>>) {
    const [data] = payload as [unknown?];
    MessageManager._bus.event(type, data === undefined ? [] : Array.isArray(data) ? data : [data]);
  }
}
