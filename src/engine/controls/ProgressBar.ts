import { Control } from './Control';
import { Image } from './Image';

/** A bar that fills from left to right. */
export class ProgressBar extends Control {
  private readonly _back = this.addChild(new Image());
  private _value = 0.5;

  get skin(): string {
    return this._back.skin;
  }

  set skin(value: string) {
    this._back.skin = value;
  }

  /** From 0 to 1. */
  get value(): number {
    return this._value;
  }

  set value(value: number) {
    this._value = Math.max(0, Math.min(1, value || 0));
  }
}
