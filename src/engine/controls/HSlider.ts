/*
 * Turns presses and drags into a whole number between two ends, and shows it as a fill and a
 * knob's position. Touches, code and changed ends all go through the `value` setter, which rounds
 * and limits. `_place` goes from number to picture and `_follow` from touch to number, so both
 * must leave the same half knob free at each end.
 */
import { clamp } from '../../basics/numbers';
import type { Handler } from '../Handler';
import { PictureNode } from '../pictures/PictureNode';
import { besideSkin } from '../pictures/skins';
import type { Touch } from './Control';
import { ProgressBar } from './ProgressBar';

/** A bar with a knob that the player drags. It holds whole numbers between two ends. */
export class HSlider extends ProgressBar {
  /** The knob is larger than the groove, and a finger larger than both. */
  override minTapSize = 64;
  private readonly _knob = this.addOwnNode(new PictureNode());
  private _number = 0;
  private _min = 0;
  private _max = 100;
  private _changeHandler: Handler<[value: number]> | undefined;

  constructor() {
    super();
    this.handle('press', this._follow);
    this.handle('drag', this._follow);
  }

  override get skin(): string {
    return super.skin;
  }

  override set skin(value: string) {
    super.skin = value;
    this.loadPicture(value && besideSkin(value, 'knob'), (texture) => {
      this._knob.texture = texture;
      this._knob.pivot.set(texture.width / 2, texture.height / 2);
      this._place();
    });
  }

  get min(): number {
    return this._min;
  }

  set min(value: number) {
    this._min = value;
    this.value = this._number;
    this._place();
  }

  get max(): number {
    return this._max;
  }

  set max(value: number) {
    this._max = value;
    this.value = this._number;
    // A number that still fits makes the setter return early, yet its share changes: 50 of 100 is
    // half way, 50 of 200 a quarter.
    this._place();
  }

  override get value(): number {
    return this._number;
  }

  override set value(value: number) {
    // NaN becomes 0 before the limits apply.
    const next = clamp(Math.round(value) || 0, this._min, this._max);
    if (next === this._number) return;
    this._number = next;
    this._place();
    this._changeHandler?.run(next);
  }

  /** Runs at every change, by the player or in code. */
  get changeHandler() {
    return this._changeHandler;
  }

  set changeHandler(value) {
    this._changeHandler = value?.keep();
  }

  protected override resized() {
    super.resized();
    this._place();
  }

  private get _share(): number {
    return this._max > this._min ? (this._number - this._min) / (this._max - this._min) : 0;
  }

  private _place() {
    this.fill(this._share);
    const room = this._knob.texture.width / 2;
    // The knob's middle stays half a knob from each end: width 200 and a knob of 40 at share 0.5
    // give 20 + 160 * 0.5 = 100.
    this._knob.position.set(room + (this.width - 2 * room) * this._share, this.height / 2);
  }

  private _follow({ x, y }: Touch) {
    const before = this._number;
    const room = this._knob.texture.width / 2;
    const share = (this.fromStage(x, y).x - room) / (this.width - 2 * room);
    this.value = this._min + (this._max - this._min) * clamp(share, 0, 1);
    // The setter has already run the handler; this event is for the player's changes alone, and a
    // drag that rounds to the same number sends none.
    if (this._number !== before) this.notify('change');
  }
}
