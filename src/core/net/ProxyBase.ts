import type { AnyMethod, Method } from '../../engine/Handler';
import { type ArgsOf, type EventName, MessageManager, type Payload } from '../MessageManager';

/** The base of a feature's proxy, which hears the server: it writes replies into the model and then tells the screens. */
export abstract class ProxyBase {
  /** Registers the feature's replies. The feature's `join` calls it, as a reply that nobody hears is dropped. */
  abstract init(): void;

  sendNotification<K extends EventName>(name: K, ...payload: Payload<ArgsOf<K>>) {
    MessageManager.event(name, ...payload);
  }

  addNotification<K extends EventName>(name: K, method: Method<this, [], ArgsOf<K>>) {
    MessageManager.on(name, this, method);
  }

  removeNotification(name: EventName, method: AnyMethod) {
    MessageManager.off(name, this, method);
  }
}
