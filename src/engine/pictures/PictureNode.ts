import { type BoundsData, extensions, NineSliceSpritePipe, Sprite, Texture } from 'pixi.js';

/** Borders in design pixels that keep their size when a picture is stretched. */
export interface Grid {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

extensions.add(NineSliceSpritePipe);

/**
 * A picture in the display tree that is drawn at a size of its own, whatever its scale: children keep theirs, and a
 * control needs no second node for its picture. With a grid its borders don't stretch.
 */
export class PictureNode extends Sprite {
  private _stretchedWidth: number | undefined;
  private _stretchedHeight: number | undefined;
  private _grid: Grid | undefined;
  private _color = '#ffffff';

  constructor(texture = Texture.EMPTY) {
    super({ texture, label: '' });
    this.allowChildren = true;
  }

  /** The size to draw at; what is left out follows the picture. */
  stretch(width?: number, height?: number) {
    if (this._stretchedWidth === width && this._stretchedHeight === height) return;
    this._stretchedWidth = width;
    this._stretchedHeight = height;
    this._changed();
  }

  /** Tints the picture. Parsing a colour is slow, so an unchanged one is skipped. */
  paint(color: string) {
    if (this._color === color) return;
    this._color = color;
    this.tint = color;
  }

  get grid(): Grid | undefined {
    return this._grid;
  }

  set grid(value: Grid | undefined) {
    if (this._grid === value) return;
    const kindChanges = !this._grid !== !value;
    this._grid = value;
    // The renderer keeps different data for the two kinds of pictures.
    if (kindChanges) {
      this.unload();
      (this as { renderPipeId: string }).renderPipeId = value ? 'nineSliceSprite' : 'sprite';
      this._markStructureAsChanged();
    }
    this._changed();
  }

  override get texture(): Texture {
    return super.texture;
  }

  override set texture(value: Texture) {
    if (value === this._texture) return;
    super.texture = value;
    if (this._grid) this._changed();
  }

  /** The trimmed rectangle: an atlas leaves out transparent edges. */
  override get visualBounds() {
    const { orig, trim } = this._texture;
    const seen = this._texture !== Texture.EMPTY;
    const width = seen ? (this._stretchedWidth ?? orig.width) : 0;
    const height = seen ? (this._stretchedHeight ?? orig.height) : 0;
    const quad = (this as unknown as { _visualBounds: BoundsData })._visualBounds;
    if (trim) {
      const x = width / orig.width;
      const y = height / orig.height;
      quad.minX = trim.x * x;
      quad.minY = trim.y * y;
      quad.maxX = (trim.x + trim.width) * x;
      quad.maxY = (trim.y + trim.height) * y;
    } else {
      quad.minX = 0;
      quad.minY = 0;
      quad.maxX = width;
      quad.maxY = height;
    }
    return quad;
  }

  protected override updateBounds() {
    const { orig } = this._texture;
    const bounds = this._bounds;
    bounds.minX = 0;
    bounds.minY = 0;
    bounds.maxX = this._stretchedWidth ?? orig.width;
    bounds.maxY = this._stretchedHeight ?? orig.height;
  }

  // ── What the renderer asks of a picture with a grid. Clear edges that an atlas left out don't stretch either.

  override get width(): number {
    const { orig, trim } = this._texture;
    return (this._stretchedWidth ?? orig.width) - (trim ? orig.width - trim.width : 0);
  }

  override get height(): number {
    const { orig, trim } = this._texture;
    return (this._stretchedHeight ?? orig.height) - (trim ? orig.height - trim.height : 0);
  }

  get originalWidth(): number {
    return this._texture.orig.width;
  }

  get originalHeight(): number {
    return this._texture.orig.height;
  }

  get trim() {
    return this._texture.trim ?? null;
  }

  get leftWidth(): number {
    return Math.max(0, (this._grid?.left ?? 0) - (this.trim?.x ?? 0));
  }

  get topHeight(): number {
    return Math.max(0, (this._grid?.top ?? 0) - (this.trim?.y ?? 0));
  }

  get rightWidth(): number {
    const { orig, trim } = this._texture;
    return Math.max(0, (this._grid?.right ?? 0) - (trim ? orig.width - trim.x - trim.width : 0));
  }

  get bottomHeight(): number {
    const { orig, trim } = this._texture;
    return Math.max(0, (this._grid?.bottom ?? 0) - (trim ? orig.height - trim.y - trim.height : 0));
  }

  private _changed() {
    const trim = this._grid && this._texture.trim;
    this.anchor.set(trim ? -trim.x / this.width : 0, trim ? -trim.y / this.height : 0);
    this.onViewUpdate();
  }
}
