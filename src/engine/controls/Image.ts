import { NineSliceSprite, Texture } from 'pixi.js';
import { findSkin, loadSkin } from '../skins';
import { Control } from './Control';

/** A picture, stretched to its size with borders that keep theirs. */
export class Image extends Control {
  private readonly _picture = this.draw(new NineSliceSprite({ texture: Texture.EMPTY }));
  private _skin = '';
  private _sizeGrid = '';

  get skin(): string {
    return this._skin;
  }

  set skin(value: string) {
    if (this._skin === value) return;
    this._skin = value;
    const texture = value ? findSkin(value) : Texture.EMPTY;
    this.texture = texture ?? Texture.EMPTY;
    if (!texture)
      loadSkin(value).then((late) => {
        if (late && this._skin === value && !this.destroyed) this.texture = late;
      });
  }

  get texture(): Texture {
    return this._picture.texture;
  }

  set texture(value: Texture) {
    this._picture.texture = value;
    this.contentChanged();
    this.resized();
  }

  get sizeGrid(): string {
    return this._sizeGrid;
  }

  set sizeGrid(value: string) {
    this._sizeGrid = value;
    const [topHeight, rightWidth, bottomHeight, leftWidth] = value.split(',').map(Number);
    Object.assign(this._picture, { topHeight, rightWidth, bottomHeight, leftWidth });
  }

  protected override measure() {
    const { texture } = this._picture;
    return texture === Texture.EMPTY
      ? { width: 0, height: 0 }
      : { width: texture.width, height: texture.height };
  }

  protected override resized() {
    this._picture.width = this.width;
    this._picture.height = this.height;
  }
}
