import { clamp } from '../../basics/numbers';

/** The part of the map that is seen, in map pixels. */
export class Camera {
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  private _lookX = Number.NaN;
  private _lookY = Number.NaN;

  /** Centres a point as far as the map's edges allow. Returns whether it is another point than last time. */
  lookAt(x: number, y: number, mapWidth: number, mapHeight: number): boolean {
    if (x === this._lookX && y === this._lookY) return false;
    this._lookX = x;
    this._lookY = y;
    this.x = clamp(x - this.width / 2, 0, mapWidth - this.width);
    this.y = clamp(y - this.height / 2, 0, mapHeight - this.height);
    return true;
  }

  /** The next point counts as new, whichever it is. */
  forget() {
    this._lookX = Number.NaN;
  }
}
