import { UserModel } from '../../account/player/UserModel';
import type { UIBase } from '../../core/screens/UIBase';
import { UIManager } from '../../core/screens/UIManager';

/** A screen closes what stands in its own slot and in this many after it. */
const REACH = 4;

/** Keeps screens from piling up: most have a slot, and the lower ones make way for those that lead to them. */
export class ScreenSlots {
  /** Several share a slot only where one returns to the other. */
  private readonly _opens = new Map<number, readonly UIBase[]>();

  /** The screens that make way free their slots at once, so the new one takes its own last. */
  take(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot === undefined) return;
    const left = this._at(slot).filter(({ name }) => screen.returnsTo.some((one) => one === name));
    this._close(slot, [...left, screen]);
    this._opens.set(slot, [...left, screen]);
  }

  free(screen: UIBase) {
    const slot = UserModel.instance.mutex.get(screen.name);
    if (slot === undefined) return;
    this._opens.set(
      slot,
      this._at(slot).filter((other) => other !== screen),
    );
  }

  /** Closes all full screens: they hold the slots 1 to 5. */
  hideSubModule() {
    this._close(1);
  }

  private _at(slot: number): readonly UIBase[] {
    return this._opens.get(slot) ?? [];
  }

  private _close(first: number, kept: readonly UIBase[] = []) {
    for (let slot = first; slot <= first + REACH; slot++)
      for (const other of this._at(slot)) if (!kept.includes(other)) other.hide();
    // Their files come later, and they would cover what was tapped last.
    for (const name of UIManager.overtaken) {
      const slot = UserModel.instance.mutex.get(name) ?? -1;
      if (slot >= first && slot <= first + REACH) UIManager.cancel(name);
    }
  }
}
