import { MagicDirEnum } from '../config/magic';
import { MagicBase } from './MagicBase';

/** A burst on the one who casts it or on the one who is struck. */
export class LaunchMagic extends MagicBase {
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
