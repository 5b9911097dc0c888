import { MagicDirEnum } from '../config/magic';
import { Tools } from '../core/values/Tools';
import { MagicBase } from './MagicBase';
import { angleTo, CELL, cellOf, centreOf, distanceTo, radians } from './MagicHost';

/** A burst on a cell at some distance from the source. */
export class FixedMagic extends MagicBase {
  protected start() {
    const { follow, num, angle } = this.magic;
    const { x, y } = follow ? cellOf(this._source) : this._sourcePos;
    this.placeAt(centreOf(x + num, y + angle));
    this.changeDir();
  }

  protected override advance(tick: number) {
    const { follow, num, angle } = this.magic;
    if (follow) {
      this.pos(this._source.x + num * CELL, this._source.y + angle * CELL);
      this.changeDir();
    }
    super.advance(tick);
  }

  /** Offsets are laid out for a source that faces right. */
  protected changeDir() {
    const source = this._source;
    const facing = source.dir ?? 0;
    if (this.magic.dirs === MagicDirEnum.ROTATION_DISPLACE) {
      const distance = distanceTo(source, this);
      const turn = radians(Tools.dirAngle[facing] + angleTo(source, this));
      this.pos(source.x + distance * Math.cos(turn), source.y + distance * Math.sin(turn));
    } else if (this.magic.dirs !== MagicDirEnum.SINGLE) this.dir = facing;
  }
}
