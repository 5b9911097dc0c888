import { sumOf } from '../../basics/numbers';
import { timer } from '../time/time';
import { Control } from './Control';
import { Label, MIN_SCALE } from './Label';

const SHARE = { left: 0, center: 0.5, right: 1 };

/** Pixels by which a row may be too long without anybody seeing it. */
const SLACK = 4;

/**
 * Lays its visible children out one after the other, again whenever one comes, goes or changes its size. The texts of a
 * row that is too full become smaller.
 */
export class Flow extends Control {
  direction: 'horizontal' | 'vertical' = 'horizontal';
  space = 0;
  /** Where the children stand in its width. In its height those of a row stand in the middle. */
  align: keyof typeof SHARE = 'left';
  private _length = 0;
  private _isNarrowed = false;

  /** Describes a row whose texts had to become smaller; empty when they fit. */
  get misfit(): string {
    const texts = this.children.filter((child) => child instanceof Label && child.visible) as Label[];
    return this._isNarrowed
      ? `"${texts.map(({ text }) => text).join(' ')}" in ${Math.round(this.width)}`
      : '';
  }

  override addChildAt<T extends Control>(child: T, index: number): T {
    super.addChildAt(child, index);
    child.listen('resize', this, this._later);
    this._later();
    return child;
  }

  override removeChild(child: Control) {
    super.removeChild(child);
    child.unlisten('resize', this, this._later);
    this._later();
  }

  override destroy() {
    super.destroy();
    timer.clearAll(this);
  }

  /** Places the children now instead of before the next frame. */
  arrange() {
    const upright = this.direction === 'vertical';
    const shown = this.children.filter((child) => child.visible);
    if (!upright) this._narrow(shown);
    const sizes = shown.map((child) => ({
      width: child.width * child.scaleX,
      height: child.height * child.scaleY,
    }));
    const length = sumOf(sizes, (size) => (upright ? size.height : size.width) + this.space);
    const whole = Math.max(0, length - this.space);
    const aside = (width: number) => Math.round(((this.givenWidth ?? width) - width) * SHARE[this.align]);
    let next = upright ? 0 : aside(whole);
    shown.forEach((child, index) => {
      const { width, height } = sizes[index];
      if (upright) child.pos(aside(width), next);
      else child.pos(next, Math.round(((this.givenHeight ?? height) - height) / 2));
      next += Math.ceil(upright ? height : width) + this.space;
    });
    if (whole === this._length) return;
    this._length = whole;
    this.contentChanged();
  }

  /** Names and numbers may be longer than any that the layout was made for. */
  private _narrow(shown: readonly Control[]) {
    const texts = shown.filter((child) => child instanceof Label);
    const others = shown.filter((child) => !(child instanceof Label));
    const words = sumOf(texts, ({ width }) => width);
    const rest = sumOf(others, ({ width, scaleX }) => width * scaleX) + this.space * (shown.length - 1);
    const room = (this.givenWidth ?? Number.POSITIVE_INFINITY) - rest;
    const isTooFull = words > room + SLACK;
    if (isTooFull || this._isNarrowed)
      for (const text of texts) text.scale(isTooFull ? Math.max(MIN_SCALE, room / words) : 1);
    this._isNarrowed = isTooFull;
  }

  protected override childShownOrHidden() {
    this._later();
  }

  protected override resized() {
    this._later();
  }

  private _later() {
    timer.callLater(this, this.arrange);
  }
}
