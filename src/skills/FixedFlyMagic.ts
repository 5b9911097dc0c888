import { MagicDirEnum } from '../config/magic';
import { cellOf, centreOf, distanceTo } from './MagicHost';
import { TravellingMagic } from './TravellingMagic';

/** A shot along a fixed route between two cells near the source. */
export class FixedFlyMagic extends TravellingMagic {
  protected start() {
    const { dirs, follow, firstPoint, secondPoint } = this.magic;
    if (dirs !== MagicDirEnum.SINGLE) this.face();
    const { x, y } = follow ? cellOf(this._source) : this._sourcePos;
    const [from, to] = [firstPoint, secondPoint].map((offset) => {
      const [columns = 0, rows = 0] = offset.split(',').map((cells) => Number(cells) || 0);
      return centreOf(x + columns, y + rows);
    });
    this.setOff(from, to, distanceTo(from, to));
  }

  protected override get fadingTime(): number {
    return 0;
  }
}
