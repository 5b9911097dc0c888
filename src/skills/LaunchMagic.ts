import { MagicDirEnum } from '../config/magic';
import { MagicBase } from './MagicBase';

/** A burst on the one who casts it or on the one who is struck. */
export class LaunchMagic extends MagicBase {
  /** A blow to the left shows its picture mirrored, in the same place. */
  override exeAction(start = 0, restart = false) {
    super.exeAction(start, restart);
    const isMirrored = this.magic.dirs === MagicDirEnum.SINGLE && this._source.strikesLeftwards;
    if (!isMirrored || !this.atlasComplete || this.scaleX < 0) return;
    this.scaleX = -this.scaleX;
    this.pivotX = 2 * this.rect.x + this.rect.width - this.pivotX;
  }

  protected start() {
    this.placeOnHost();
    this.changeDir();
  }

  protected override advance(tick: number) {
    if (this.magic.follow) this.start();
    super.advance(tick);
  }

  protected changeDir() {
    this.dir = this.magic.dirs === MagicDirEnum.SINGLE ? 0 : (this.host.dir ?? 0);
  }
}
