import { MagicDirEnum } from '../config/magic';
import { angleTo, distanceTo, type Point, pointOn } from './MagicHost';
import { TravellingMagic } from './TravellingMagic';

/** Milliseconds by which the children of a missile that flies on come before it passes its target. */
const AHEAD = 50;

/** A missile from the source to the target, or a fixed distance towards it. */
export class FlyMagic extends TravellingMagic {
  protected start() {
    const { isOnSource, firstPoint, secondPoint } = this.magic;
    const from = pointOn(this._source, isOnSource ? firstPoint : secondPoint);
    const to = pointOn(this._target, isOnSource ? secondPoint : firstPoint);
    this.aim(from, to);
    if (this.isRotated) this.rotation = angleTo(from, to);
    if (this.magic.dirs === MagicDirEnum.MULTI) this.face();
  }

  protected aim(from: Point, to: Point) {
    const distance = distanceTo(from, to);
    const length = this.fixedLength;
    this.setOff(from, to, length || distance - this.magic.angle);
    if (length) this._childTime = (this._realLife * distance) / length - AHEAD;
  }

  protected get fixedLength(): number {
    return this.magic.num;
  }

  protected get isRotated(): boolean {
    return this.magic.dirs === MagicDirEnum.ROTATION;
  }
}
