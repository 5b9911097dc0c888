import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { TILE } from '../../formats/walkGrid';
import type { Camera } from './Camera';

/** The map's picture: only the tiles under the camera, each fetched when it is first seen. */
export class TileLayer extends Sprite {
  private _window = '';

  /** `fileOf` names a tile by its number, counted row by row. */
  show(
    { x, y, width, height }: Camera,
    mapWidth: number,
    mapHeight: number,
    fileOf: (key: number) => string,
  ) {
    const tileCols = Math.ceil(mapWidth / TILE);
    const left = Math.floor(x / TILE);
    const top = Math.floor(y / TILE);
    const right = Math.min(tileCols, Math.ceil((x + width) / TILE));
    const bottom = Math.min(Math.ceil(mapHeight / TILE), Math.ceil((y + height) / TILE));
    const seen = `${left},${top},${right},${bottom}`;
    if (seen === this._window) return;
    this._window = seen;
    let used = 0;
    for (let row = top; row < bottom; row++)
      for (let col = left; col < right; col++) {
        const tile = this.getChildAt<Image>(used++) ?? this.addChild(new Image());
        tile.pos(col * TILE, row * TILE).skin = fileOf(row * tileCols + col);
      }
    this._blankFrom(used);
  }

  clear() {
    this._window = '';
    this._blankFrom(0);
  }

  private _blankFrom(index: number) {
    for (const tile of this.children.slice(index) as Image[]) tile.skin = '';
  }
}
