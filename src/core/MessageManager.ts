import type { ScreenName } from '../config/screens';
import { Dispatcher } from '../engine/Dispatcher';
import type { AnyMethod, Method } from '../engine/Handler';
import type { EventArgs, EventEnum } from './EventEnum';

/** What the screen manager asks of a screen: the screen's name, followed by the request. */
export type ScreenRequest = `${ScreenName}${'SHOW' | 'HIDE' | 'SWAP' | 'JUMP' | 'FLUSH_DATA'}`;

export type EventName = keyof typeof EventEnum | keyof EventArgs | ScreenRequest;

/** What an event hands to its listeners. */
export type ArgsOf<K extends EventName> = K extends keyof EventArgs
  ? Extract<EventArgs[K], unknown[]>
  : K extends ScreenRequest
    ? unknown[]
    : [];

/** A value that may be sent without a list around it. */
type Bare<One> = One extends readonly unknown[] ? never : One;

/** How a sender writes the arguments: none, one value, or a list that is spread over the listener's parameters. */
export type Payload<A extends unknown[]> = A extends []
  ? []
  : [] extends A
    ? [data?: A | Bare<A[0]>]
    : [data: A | ([A[0]] extends A ? Bare<A[0]> : never)];

/**
 * The one event bus of the client: models and proxies announce what changed, screens on stage redraw. A payload that
 * is a list is spread over the listener's parameters, so a list that is one argument is wrapped in another.
 */
export class MessageManager {
  private static readonly _bus = new Dispatcher();

  static on<K extends EventName, C, B extends unknown[] = []>(
    type: K,
    caller: C,
    method: Method<C, B, ArgsOf<K>>,
    args?: [...B],
  ) {
    MessageManager._bus.on(type, caller, method as AnyMethod, args);
  }

  static off<C>(type: EventName, caller: C, method: AnyMethod<C>) {
    MessageManager._bus.off(type, caller, method);
  }

  static event<K extends EventName>(type: K, ...payload: Payload<ArgsOf<K>>) {
    const [data] = payload as [unknown?];
    MessageManager._bus.event(type, data === undefined ? [] : Array.isArray(data) ? data : [data]);
  }
}
