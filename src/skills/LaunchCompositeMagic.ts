import { Fan } from './Fan';
import { MagicBase } from './MagicBase';

/** Several bursts, fanned out around a point of the host. */
export class LaunchCompositeMagic extends MagicBase {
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
}
