/*
 * Tweens the figure's y 75 pixels off its home row and back, in two halves of 150 ms; the first
 * half's handler starts the second.
 */
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { HALF_CELL } from '../BattleModel';
import { ActionBase } from './ActionBase';

const LIFE = 300;
const HOP = 75;

/** A dodge: the left side hops downwards, the right side upwards, and both come back. */
export class BackAct extends ActionBase {
  protected begin(): number {
    this._hop(this._source.isAttacker() ? HOP : -HOP, Handler.create(this, this._comeBack));
    return LIFE;
  }

  /**
   * The tweens are already cleared here and may have stopped short, so y is set exactly.
   */
  protected override end() {
    this._source.y = this._initY;
  }

  private _comeBack() {
    this._hop(0);
  }

  private _hop(fromHome: number, landed?: Handler) {
    Tween.to(this._source, { y: this._initY + fromHome }, LIFE / 2, ease.backIn, landed);
  }

  private get _initY(): number {
    return this._source.initPosY * HALF_CELL;
  }
}
