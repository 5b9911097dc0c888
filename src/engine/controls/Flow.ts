import { sumOf } from '../../basics/numbers';
import { timer } from '../time/time';
import { Control } from './Control';

const SHARE = { left: 0, center: 0.5, right: 1 };

/** Lays its visible children out one after the other, again whenever one comes, goes or changes its size. */
export class Flow extends Control {
  direction: 'horizontal' | 'vertical' = 'horizontal';
  space = 0;
  /** Where the children stand in its width. In its height those of a row stand in the middle. */
  align: keyof typeof SHARE = 'left';
  private _length = 0;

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
