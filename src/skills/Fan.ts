import { MagicDirEnum } from '../config/magic';
import { PartBase } from '../core/effects/PartBase';
import { Tools } from '../core/values/Tools';
import { Handler } from '../engine/Handler';
import { atlasOf, type MagicBase } from './MagicBase';

/** The copies of a picture that a composite effect spreads about its origin. They are kept for its next use. */
export class Fan {
  /** The parts in use, in the order in which they were placed, with their angles in degrees. */
  readonly drives: { part: PartBase; angle: number }[] = [];
  private readonly _allDrive: PartBase[] = [];

  constructor(private readonly _owner: MagicBase) {}

  /** From the middle outwards, first on the clockwise side. */
  spread(facing = 0) {
    const { dirs, num, angle: gap } = this._owner.magic;
    const centre = dirs === MagicDirEnum.ROTATION ? Tools.dirAngle[facing] : 0;
    if (num % 2) this._crateDrive(centre);
    for (let steps = num % 2 ? 1 : 0.5; this.drives.length < num; steps++) {
      this._crateDrive(centre + steps * gap);
      this._crateDrive(centre - steps * gap);
    }
  }

  fold() {
    for (const { part } of this.drives.splice(0)) part.reset();
  }

  private _crateDrive(turn: number) {
    const { magic } = this._owner;
    const angle = turn < 0 ? turn + 360 : turn;
    this._allDrive[this.drives.length] ??= PartBase.create();
    const part = this._owner.addChild(this._allDrive[this.drives.length]);
    this.drives.push({ part, angle });
    if (magic.dirs === MagicDirEnum.MULTI) part.dir = (Math.floor(angle / 45) + 2) % 8;
    else part.rotation = angle;
    // Only the atlas tells whether the part is mirrored.
    part.loadAction(atlasOf(magic), 1, true, Handler.create(part, resize, [magic.scale / 100]));
  }
}

function resize(this: PartBase, scale: number) {
  this.scale(Math.sign(this.scaleX) * scale, scale);
}
