import { Texture } from 'pixi.js';
import { PictureNode } from '../pictures/PictureNode';
import { cutGlyphs } from '../pictures/pictureParts';
import { MIN_SCALE } from './Label';
import { Skinned } from './Skinned';

/**
 * Text in the glyphs of a picture: each cell of the sheet shows one character. A character without a cell, such as a
 * space, takes its room and shows nothing. A row that is too long for its width becomes smaller, as in a `Label`.
 */
export class FontClip extends Skinned {
  private _sheet = '';
  private _value = '';
  private _spaceX = 0;
  private _spaceY = 0;
  private _align: 'left' | 'center' | 'right' = 'left';
  private _direction: 'horizontal' | 'vertical' = 'horizontal';
  private _whole = Texture.EMPTY;
  private readonly _glyphs: PictureNode[] = [];

  /** The characters that the cells show, in order. */
  get sheet(): string {
    return this._sheet;
  }

  set sheet(value: string) {
    this._sheet = value;
    this._write();
  }

  get value(): string {
    return this._value;
  }

  set value(value: string | number) {
    const text = String(value ?? '');
    if (text === this._value) return;
    this._value = text;
    this._write();
  }

  /** Room between the characters; negative: they overlap. */
  get spaceX(): number {
    return this._spaceX;
  }

  set spaceX(value: number) {
    this._spaceX = value;
    this._write();
  }

  get spaceY(): number {
    return this._spaceY;
  }

  set spaceY(value: number) {
    this._spaceY = value;
    this._write();
  }

  /** Where the text stands in a size that is given. */
  get align() {
    return this._align;
  }

  set align(value) {
    this._align = value;
    this._write();
  }

  get direction() {
    return this._direction;
  }

  set direction(value) {
    this._direction = value;
    this._write();
  }

  protected override applySkin(texture: Texture) {
    this._whole = texture;
    this._write();
  }

  protected override measure() {
    const cell = this._cell;
    const count = this._length;
    if (!count) return { width: 0, height: 0 };
    return this._direction === 'vertical'
      ? { width: cell.width, height: count * (cell.height + this._spaceY) - this._spaceY }
      : { width: count * (cell.width + this._spaceX) - this._spaceX, height: cell.height };
  }

  protected override resized() {
    this._write();
  }

  private get _length(): number {
    return this._whole === Texture.EMPTY || !this._sheet ? 0 : [...this._value].length;
  }

  private get _cell() {
    const { width, height } = this._whole.orig;
    return { width: width / Math.max(1, [...this._sheet].length), height };
  }

  /** Glyph sprites are reused, so that a counter only swaps textures. */
  private _write() {
    const letters = this._length ? [...this._value] : [];
    const { width: cellWidth, height: cellHeight } = this._cell;
    const size = this.measure();
    const part = { left: 0, center: 0.5, right: 1 }[this._align];
    const vertical = this._direction === 'vertical';
    const room = this.givenWidth || size.width;
    const scale = vertical || size.width <= room ? 1 : Math.max(MIN_SCALE, room / size.width);
    let x = (room - size.width * scale) * part;
    let y = vertical ? 0 : (cellHeight * (1 - scale)) / 2;
    const glyphs = letters.length ? cutGlyphs(this._whole, this._sheet) : undefined;
    for (let i = 0; i < Math.max(letters.length, this._glyphs.length); i++) {
      const glyph = glyphs?.get(letters[i]);
      if (!this._glyphs[i]) this._glyphs.push(this.addOwnNode(new PictureNode()));
      const picture = this._glyphs[i];
      if (glyph) {
        picture.texture = glyph;
        picture.position.set(x, y);
        picture.stretch(cellWidth * scale, cellHeight * scale);
      } else picture.stretch(0, 0);
      if (vertical) y += cellHeight + this._spaceY;
      else x += (cellWidth + this._spaceX) * scale;
    }
    this.contentChanged();
  }
}
