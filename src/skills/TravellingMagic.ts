import { Tools } from '../core/values/Tools';
import { MagicBase } from './MagicBase';
import { angleTo, type Point, radians } from './MagicHost';

/** An effect that flies in a straight line and then fades out where it stopped. */
export abstract class TravellingMagic extends MagicBase {
  /** Pixels a millisecond. */
  protected _speedX = 0;
  protected _speedY = 0;
  /** From then on all children are due, whatever their own times. */
  protected _childTime = Number.MAX_VALUE;
  private _ending = false;

  override recovery() {
    this._ending = false;
    this._childTime = Number.MAX_VALUE;
    super.recovery();
  }

  /** Starts a flight of a length from one point towards another, by the record's speed or in its time. */
  protected setOff(from: Point, towards: Point, length: number) {
    const { moveSpeed, life, delayPlay } = this.magic;
    const time = moveSpeed > 0 ? (length / moveSpeed) * 1000 : life;
    const speed = time ? length / time : 0;
    const heading = radians(angleTo(from, towards));
    this._speedX = speed * Math.cos(heading);
    this._speedY = speed * Math.sin(heading);
    this._realLife = delayPlay + time;
    this.placeAt(from);
    if (length < 0) this.alpha = 0;
  }

  /** Faces as the source does where it belongs to the source, else from the source to the target. */
  protected face() {
    const source = this._source;
    if (this.magic.isOnSource) this.dir = source.dir ?? 0;
    else this.dir = Tools.getDirByPoint(source.x, source.y, this._target.x, this._target.y);
  }

  protected get fadingTime(): number {
    return this.magic.ending;
  }

  protected move(tick: number) {
    this.pos(this.x + this._speedX * tick, this.y + this._speedY * tick);
  }

  protected override advance(tick: number) {
    if (!this._ending) this.move(tick);
    if (this._passTime < this._realLife) this.childMagicProcess(this._passTime >= this._childTime);
    else if (this._passTime >= this._realLife + this.fadingTime) this.isOver = true;
    else {
      this._ending = true;
      this.alpha = Math.max(0, this.alpha - tick / this.fadingTime);
    }
  }
}
