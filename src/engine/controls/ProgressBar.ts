/*
 * Draws two layers of pictures: the control's own node shows the skin, and a child node above it
 * shows a second picture, found beside the skin under the name "bar". Changes of value, size, grid
 * or bar picture all end in fill, which sets the child's texture and width anew from the stored
 * value. The full bar picture is kept, so that a new value needs no new loading.
 */
import { Texture } from 'pixi.js';
import { clamp } from '../../basics/numbers';
import { PictureNode } from '../pictures/PictureNode';
import { cutPart } from '../pictures/pictureParts';
import { besideSkin } from '../pictures/skins';
import { readGrid } from './Image';
import { Skinned } from './Skinned';

/** A bar that fills from left to right. */
export class ProgressBar extends Skinned {
  declare readonly node: PictureNode;
  private readonly _fill = this.addOwnNode(new PictureNode());
  private _sizeGrid = '';
  private _value = 0.5;
  /** The full bar, and the part that is cut from it. */
  private _full = Texture.EMPTY;
  private _part: Texture | undefined;

  constructor() {
    super(new PictureNode());
  }

  override get skin(): string {
    return super.skin;
  }

  override set skin(value: string) {
    super.skin = value;
    this.loadPicture(value && besideSkin(value, 'bar'), (texture) => {
      this._full = texture;
      this.fill(this._value);
    });
  }

  get sizeGrid(): string {
    return this._sizeGrid;
  }

  set sizeGrid(value: string) {
    this._sizeGrid = value;
    this.node.grid = readGrid(value);
    this._fill.grid = this.node.grid;
    this.resized();
  }

  /** From 0 to 1. */
  get value(): number {
    return this._value;
  }

  set value(value: number) {
    // NaN counts as 0, and numbers outside the range go to the nearer end: 1.7 becomes 1.
    const next = clamp(value || 0, 0, 1);
    if (next === this._value) return;
    this._value = next;
    this.fill(next);
  }

  override covers(x: number, y: number): boolean {
    return this.spans(x, y);
  }

  protected override applySkin(texture: Texture) {
    this.node.texture = texture;
    this.contentChanged();
    this.resized();
  }

  protected override measure() {
    const { texture } = this.node;
    return texture === Texture.EMPTY ? { width: 0, height: 0 } : texture.orig;
  }

  protected override resized() {
    this.node.stretch(this.givenWidth, this.givenHeight);
    this.fill(this._value);
  }

  override destroy() {
    super.destroy();
    this._part?.destroy();
  }

  /** Shows a part of the full bar. With borders it keeps both its ends, else it is cut off straight. */
  protected fill(share: number) {
    const { width, height, _fill: fill, _full: full } = this;
    const { grid } = fill;
    // The old part is destroyed only at the end, once the node shows its new texture; freed
    // earlier, it would still be on display.
    const old = this._part;
    this._part = undefined;
    if (!share || full === Texture.EMPTY) fill.texture = Texture.EMPTY;
    else if (grid) fill.texture = full;
    else {
      this._part = cutPart(full, 0, 0, full.width * share, full.height);
      fill.texture = this._part;
    }
    // With borders of 10 on both sides, a width of 200 and a share of 0.05, the bar is 20 wide
    // instead of 10, since the borders need that room. At share 0 the empty texture keeps this
    // least width from showing.
    fill.stretch(grid ? Math.max(grid.left + grid.right, width * share) : width * share, height);
    old?.destroy();
  }
}
