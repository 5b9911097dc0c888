import { FlyMagic } from './FlyMagic';
import type { MagicDataVo } from './MagicDataVo';
import { CELL, centreOf, type MagicHost, type Point, pointOn, radians } from './MagicHost';

/** A bullet also hits whom it would reach within this many milliseconds. */
const LOOK_AHEAD = 100;

export interface Shot {
  /** The shooter's figure while it is on the scene; without one the bullet starts from the cell. */
  shooter?: MagicHost;
  cell: Point;
  /** In cells, and in degrees clockwise from up. */
  distance: number;
  bearing: number;
  /** Asked every frame in flight with the bullet's place and the one just ahead: true when it has hit somebody. */
  strike(here: Point, ahead: Point): boolean;
}

/** A shooter's bullet: it flies a distance on a bearing and stops at the first one in its way. */
export class BulletMagic extends FlyMagic {
  private _shot: Shot | undefined;
  private readonly _ahead: Point = { x: 0, y: 0 };

  fire(magic: MagicDataVo, shot: Shot) {
    const { cell, shooter } = shot;
    const from = shooter ? pointOn(shooter, magic.firstPoint) : centreOf(cell.x, cell.y);
    this._shot = shot;
    // The muzzle stands in for the shooter, who may leave while the bullet flies.
    this.init(magic, { ...from, parent: this, getMagicPoint: () => from }, [], cell);
  }

  override recovery() {
    this._shot = undefined;
    super.recovery();
  }

  protected override start() {
    const { distance = 0, bearing = 0 } = this._shot ?? {};
    const from = pointOn(this._source, this.magic.firstPoint);
    const reach = distance * CELL;
    const turn = radians(bearing);
    this.aim(from, { x: from.x + Math.sin(turn) * reach, y: from.y - Math.cos(turn) * reach });
    this.rotation = bearing;
  }

  protected override move(tick: number) {
    super.move(tick);
    if (this._passTime >= this._realLife) return;
    this._ahead.x = this.x + this._speedX * LOOK_AHEAD;
    this._ahead.y = this.y + this._speedY * LOOK_AHEAD;
    if (this._shot?.strike(this, this._ahead)) this._passTime = this._realLife;
  }
}
