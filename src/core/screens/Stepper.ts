import { clamp } from '../../basics/numbers';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';

const STEPS = { btn_less10: -10, btn_less: -1, btn_more: 1, btn_more10: 10 };

/** The buttons of screens that keep a count themselves, because it can be typed or not everybody may change it. */
export const STEP_BUTTONS = [
  ['btn_min', Number.NEGATIVE_INFINITY],
  ['btn_jian10', -10],
  ['btn_jian', -1],
  ['btn_jia', 1],
  ['btn_jia10', 10],
  ['btn_max', Number.POSITIVE_INFINITY],
] as const;

/** Runs a `stepper`: a whole number between two limits. A button that can't change it is grey. */
export class Stepper {
  private _value = 1;
  private _least = 1;
  private _most = 1;

  /** `changed` runs at every `start` and whenever the number changes. With `wholeTens`, ten can't be taken from fewer. */
  constructor(
    private readonly _box: Control,
    private readonly _changed?: (value: number) => void,
    private readonly _options: { wholeTens?: boolean } = {},
  ) {
    for (const [name, step] of Object.entries(STEPS))
      _box.getChildByName(name)!.listen('tap', this, this._step, [step]);
  }

  get value(): number {
    return this._value;
  }

  set value(value: number) {
    if (this._within(value) !== this._value) this._show(value);
  }

  /** Sets the limits and the number. A highest below the lowest counts as the lowest. */
  start(most: number, { least = 1, value = least }: { least?: number; value?: number } = {}) {
    this._least = least;
    this._most = Math.max(least, most);
    this._show(value);
  }

  private _step(step: number) {
    this.value = this._after(step);
  }

  private _after(step: number): number {
    const isTooFew = this._options.wholeTens && this._value + step < 0;
    return isTooFew ? this._value : this._within(this._value + step);
  }

  private _within(value: number): number {
    return clamp(Math.floor(value) || 0, this._least, this._most);
  }

  private _show(value: number) {
    this._value = this._within(value);
    this._box.getChildByName('img_count')!.getChildByName<Label>('lb_count')!.text = this._value;
    for (const [name, step] of Object.entries(STEPS))
      this._box.getChildByName(name)!.gray = this._after(step) === this._value;
    this._changed?.(this._value);
  }
}
