import { FlyMagic } from './FlyMagic';
import type { MagicChildVo } from './MagicChildVo';

/** A missile that leaps on from its first target to all the others when its child is due. */
export class ChainMagic extends FlyMagic {
  protected override get fixedLength(): number {
    return 0;
  }

  protected override get isRotated(): boolean {
    return true;
  }

  protected override createChild(child: MagicChildVo) {
    this.launch(child.key, this._targets.slice(0, 1));
    for (const further of this._targets.slice(1))
      this.manager.createMagic(this.magic, this._target, [further], this._sourcePos);
  }
}
