import { UserModel } from '../../account/player/UserModel';
import type { UIBase } from '../../core/screens/UIBase';
import { UIManager } from '../../core/screens/UIManager';

/** A screen closes what stands in its own slot and in so many after it. */
const REACH = 4;

/** Keeps screens from piling up: most have a slot, and the lower ones make way for those that lead to them. */
export class ScreenSlots {
  private readonly _opens = new Map<number, UIBase>();

  /** The screens that make way free their slots at once, so the new one takes its own last. */
  take(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot === undefined) return;
    this._close(slot, screen);
    this._opens.set(slot, screen);
  }

  free(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot !== undefined && this._opens.get(slot) === screen) this._opens.delete(slot);
  }

  isHeld(slot: number): boolean {
    return this._opens.has(slot);
  }

  /** Closes all full screens: they hold the slots 1 to 5. */
  hideSubModule() {
    this._close(1);
  }

  private _close(first: number, kept?: UIBase) {
    for (let slot = first; slot <= first + REACH; slot++) {
      const other = this._opens.get(slot);
      if (other !== kept) other?.hide();
    }
    // Their files come later, and they would cover what was tapped last.
    for (const name of UIManager.overtaken) {
      const slot = UserModel.instance.mutex.get(name) ?? -1;
      if (slot >= first && slot <= first + REACH) UIManager.cancel(name);
    }
  }
}
