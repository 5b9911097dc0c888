import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { ActionBase } from './ActionBase';

const LIFE = 300;
const GROWS = 150;
const SCALE = 1.4;
/** A boss is nearly twice as large as a hero already. */
const BOSS_SCALE = 1.2;

/** A fighter grows before its rage skill, and stays so until its turn is over. */
export class EnlargeAct extends ActionBase {
  protected begin(): number {
    this.showAttack();
    Tween.to(this._source, { scaleX: this._scale, scaleY: this._scale }, GROWS, ease.backIn);
    return LIFE;
  }

  protected override end() {
    this._source.scale(this._scale);
    super.end();
  }

  private get _scale(): number {
    return this._source.isBoss ? BOSS_SCALE : SCALE;
  }
}
