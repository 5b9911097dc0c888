/*
 * Shows the first state of a skin, stretched to the size that is given. The whole texture is kept
 * apart from the piece on the node, because a new state count cuts the whole again. A loaded skin
 * takes the same path as a texture set in code, and `measure` reads the piece, not the whole.
 */
import { Texture } from 'pixi.js';
import { type Grid, PictureNode } from '../pictures/PictureNode';
import { cutStates } from '../pictures/pictureParts';
import { Skinned } from './Skinned';

/** A picture, stretched to its size with borders that keep theirs. */
export class Image extends Skinned {
  /**
   * Only narrows the type: a real field could overwrite the node that the base constructor has
   * set.
   */
  declare readonly node: PictureNode;
  private _sizeGrid = '';
  private _stateNum: 1 | 2 | 3 = 1;
  private _whole = Texture.EMPTY;

  constructor() {
    super(new PictureNode());
  }

  get texture(): Texture {
    return this._whole;
  }

  set texture(value: Texture) {
    if (this._whole === value) return;
    this._whole = value;
    const shown = cutStates(value, this._stateNum)[0];
    // Read before the swap, so that a piece of equal size causes no new measuring.
    const { width, height } = this.node.texture;
    this.node.texture = shown;
    if (shown.width !== width || shown.height !== height) this.contentChanged();
  }

  /** Of a skin with several states a plain picture shows the first. */
  get stateNum(): 1 | 2 | 3 {
    return this._stateNum;
  }

  set stateNum(value: 1 | 2 | 3) {
    this._stateNum = value;
    this.node.texture = cutStates(this._whole, value)[0];
    this.contentChanged();
  }

  get sizeGrid(): string {
    return this._sizeGrid;
  }

  set sizeGrid(value: string) {
    this._sizeGrid = value;
    this.node.grid = readGrid(value);
  }

  override covers(x: number, y: number): boolean {
    return this._whole !== Texture.EMPTY && this.spans(x, y);
  }

  protected override applySkin(texture: Texture) {
    this.texture = texture;
  }

  protected override measure() {
    const { texture } = this.node;
    return texture === Texture.EMPTY ? { width: 0, height: 0 } : texture.orig;
  }

  protected override resized() {
    this.node.stretch(this.givenWidth, this.givenHeight);
  }
}

/** Borders as layouts write them: top, right, bottom, left. */
export function readGrid(text: string): Grid | undefined {
  // Missing or unreadable sides count as 0: "4,8" gives top 4, right 8, bottom 0, left 0. Four
  // zeros mean no grid.
  const [top = 0, right = 0, bottom = 0, left = 0] = (text || '').split(',').map((part) => Number(part) || 0);
  return top || right || bottom || left ? { top, right, bottom, left } : undefined;
}
