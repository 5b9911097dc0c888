import { Fan } from './Fan';
import { radians } from './MagicHost';
import { TravellingMagic } from './TravellingMagic';

/** A fan of missiles that fly outwards from a point of the host. */
export class FlyCompositeMagic extends TravellingMagic {
  protected override readonly _loadAction = false;
  private readonly _fan = new Fan(this);

  override recovery() {
    this._fan.fold();
    super.recovery();
  }

  protected override get needsTarget(): boolean {
    return !this.magic.isOnSource;
  }

  protected start() {
    this.placeOnHost();
    this._fan.spread(this._source.dir);
  }

  protected override move(tick: number) {
    const step = this._realLife ? (tick * this.magic.moveSpeed) / this._realLife : 0;
    for (const { part, angle } of this._fan.drives)
      part.pos(part.x + step * Math.cos(radians(angle)), part.y + step * Math.sin(radians(angle)));
  }
}
