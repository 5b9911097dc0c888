import type { Ease } from '../time/ease';
import { timer } from '../time/time';
import { Box } from './Box';
import { Control } from './Control';
import { ScrollBar } from './ScrollBar';
import { Scroller } from './Scroller';

/** A clipped area that is scrolled by dragging. Its children lie on a sheet that moves beneath it. */
export class Panel extends Control {
  /** Holds the children. */
  readonly sheet = super.addChildAt(new Box(), 0);
  private readonly _scroller = new Scroller(this, () => this._move());
  private _vScrollBarSkin = '';
  private _hScrollBarSkin = '';

  constructor() {
    super();
    this.clip = true;
  }

  /** With a skin the panel scrolls up and down; a blank one means no visible bar. */
  get vScrollBarSkin(): string {
    return this._vScrollBarSkin;
  }

  set vScrollBarSkin(value: string) {
    this._vScrollBarSkin = value;
    this.refresh();
  }

  /** The same for sideways. */
  get hScrollBarSkin(): string {
    return this._hScrollBarSkin;
  }

  set hScrollBarSkin(value: string) {
    this._hScrollBarSkin = value;
    this.refresh();
  }

  /** How far the content is scrolled, in pixels. */
  get scrollPosition(): number {
    return this._scroller.position;
  }

  set scrollPosition(value: number) {
    this.scrollTo(value);
  }

  /**
   * Brings a place of the content to the upper or left edge, as far as it can scroll, gliding when a time is given.
   * `Number.POSITIVE_INFINITY` is the end.
   */
  scrollTo(position: number, duration = 0, curve?: Ease) {
    this.refresh();
    this._scroller.scrollTo(position, duration, curve);
  }

  /** Ends scrolling where it is, also under the player's finger. */
  stopScroll() {
    this._scroller.stop();
  }

  /** Measures the content again. The panel does so by itself when a child comes, goes or changes its size. */
  refresh() {
    const upright = this._vScrollBarSkin !== '' || this._hScrollBarSkin === '';
    const skin = upright ? this._vScrollBarSkin : this._hScrollBarSkin;
    this._scroller.axis = skin ? (upright ? 'y' : 'x') : undefined;
    if (skin.trim() && !this._scroller.bar)
      this._scroller.bar = super.addChildAt(new ScrollBar(this._scroller), 1);
    if (upright) this._scroller.measure(this.height, this.sheet.height);
    else this._scroller.measure(this.width, this.sheet.width);
  }

  // ── Children lie on the sheet

  override addChild<T extends Control>(child: T): T {
    return this.addChildAt(child, this.sheet.numChildren);
  }

  override addChildAt<T extends Control>(child: T, index: number): T {
    this.sheet.addChildAt(child, index);
    child.listen('resize', this, this._later);
    child.listen('removed', this, this._forget, [child]);
    this._later();
    return child;
  }

  override removeChild(child: Control) {
    if (child === this.sheet) super.removeChild(child);
    else this.sheet.removeChild(child);
  }

  override removeChildren() {
    this.sheet.removeChildren();
  }

  override getChildByName<T extends Control = Control>(name: string): T | undefined {
    return this.sheet.getChildByName<T>(name);
  }

  override destroy() {
    timer.clearAll(this);
    super.destroy();
  }

  protected override resized() {
    this._later();
  }

  private _later() {
    timer.callLater(this, this.refresh);
  }

  private _forget(child: Control) {
    child.unlisten('resize', this, this._later);
    child.unlisten('removed', this, this._forget);
    this._later();
  }

  private _move() {
    const position = -this._scroller.sharpPosition;
    if (this._scroller.axis === 'x') this.sheet.pos(position, 0);
    else this.sheet.pos(0, position);
  }
}
