import { clamp } from '../../basics/numbers';
import { Control, type Touch } from './Control';
import type { Scroller } from './Scroller';

const WIDTH = 6;
const MIN_LENGTH = 40;
/** A finger reaches the bar also beside it. */
const REACH = 20;

/** Shows how far a control is scrolled, and scrolls it when it is dragged. */
export class ScrollBar extends Control {
  /** From the finger to the bar's beginning. */
  private _grip = 0;

  constructor(private readonly _scroller: Scroller) {
    super();
    this.alpha = 0.7;
    this.handle('press', this._press);
    this.handle('drag', this._drag);
  }

  /** Stands at the edge of the window, as long as the part that is seen. */
  place() {
    const { view, max, position, axis, control } = this._scroller;
    this.visible = max > 0;
    if (!this.visible) return;
    const length = this._length;
    const start = (clamp(position, 0, max) / max) * (view - length);
    const upright = axis !== 'x';
    if (upright) this.pos(control.width - WIDTH, start).size(WIDTH, length);
    else this.pos(start, control.height - WIDTH).size(length, WIDTH);
  }

  override spans(x: number, y: number): boolean {
    const { width, height } = this;
    return x >= -REACH && y >= -REACH && x < width + REACH && y < height + REACH;
  }

  protected override resized() {
    this.drawing.clear().rect(0, 0, this.width, this.height, '#f4c868');
  }

  private get _length(): number {
    const { view, max } = this._scroller;
    return Math.min(view, Math.max(MIN_LENGTH, (view * view) / (view + max)));
  }

  private _along({ x, y }: Touch): number {
    const place = this._scroller.control.fromStage(x, y);
    return this._scroller.axis === 'x' ? place.x : place.y;
  }

  private _press(touch: Touch) {
    this._grip = (this._scroller.axis === 'x' ? this.x : this.y) - this._along(touch);
  }

  private _drag(touch: Touch) {
    const { view, max } = this._scroller;
    this._scroller.scrollTo(((this._along(touch) + this._grip) / (view - this._length)) * max);
  }
}
