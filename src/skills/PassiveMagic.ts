import { MagicDirEnum } from '../config/magic';
import { LaunchMagic } from './LaunchMagic';
import { angleTo, pointOn } from './MagicHost';

/** A burst that can point from the source at the target. */
export class PassiveMagic extends LaunchMagic {
  protected override get needsTarget(): boolean {
    return super.needsTarget || this._aims;
  }

  protected override changeDir() {
    if (!this._aims) return super.changeDir();
    const { firstPoint, secondPoint } = this.magic;
    this.rotation = angleTo(pointOn(this._source, firstPoint), pointOn(this._target, secondPoint));
  }

  private get _aims(): boolean {
    return this.magic.dirs === MagicDirEnum.ROTATION;
  }
}
