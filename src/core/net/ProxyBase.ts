import type { AnyMethod, Method } from '../../engine/Handler';
import type { PacketBase } from '../../formats/PacketBase';
import { type ArgsOf, type EventName, MessageManager, type Payload } from '../MessageManager';

/**
 * The base of a feature's proxy, which alone speaks with the server: it sends the feature's requests, writes replies
 * into the model and then tells the screens.
 */
export class ProxyBase {
  constructor() {
    this.initNotify();
  }

  /** Registers the feature's replies. The proxy's own fields aren't set yet. */
  protected initNotify() {}

  sendNotification<K extends EventName>(name: K, ...payload: Payload<ArgsOf<K>>) {
    MessageManager.event(name, ...payload);
  }

  addNotification<K extends EventName>(name: K, method: Method<this, [], ArgsOf<K>>) {
    MessageManager.on(name, this, method);
  }

  removeNotification(name: EventName, method: AnyMethod) {
    MessageManager.off(name, this, method);
  }

  send(request: PacketBase) {
    request.send();
  }

  sendCross(request: PacketBase) {
    request.sendCross();
  }
}
