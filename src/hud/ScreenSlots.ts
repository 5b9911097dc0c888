import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import type { UIBase } from '../core/screens/UIBase';

/** A screen closes what stands in its own slot and in so many after it. */
const REACH = 4;

/** Keeps screens from piling up: most have a slot, and the lower ones make way for those that lead to them. */
export class ScreenSlots {
  private readonly _held = new Map<number, UIBase>();

  constructor() {
    MessageManager.on(EventEnum.SHOW, this, this._take);
    MessageManager.on(EventEnum.HIDE, this, this._free);
  }

  private _take(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot === undefined) return;
    for (let near = slot; near <= slot + REACH; near++) {
      const other = this._held.get(near);
      if (other !== screen) other?.hide();
    }
    this._held.set(slot, screen);
  }

  private _free(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot !== undefined && this._held.get(slot) === screen) this._held.delete(slot);
  }
}
