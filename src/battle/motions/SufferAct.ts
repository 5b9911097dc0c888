import { HALF_CELL } from '../BattleModel';
import { effectOf, skillOf } from '../field';
import { ActionBase } from './ActionBase';

/** Milliseconds, and pixels a frame. */
const LIGHT = { life: 500, step: 8 };
const HEAVY = { life: 1000, step: 9 };
/** It turns beyond this many pixels from home. */
const SWING = 20;

/** Who is hit shakes sideways; longer and harder under a rage skill. */
export class SufferAct extends ActionBase {
  private _dir = 0;

  protected begin(): number {
    const { life, step } = effectOf(skillOf(this._skill)?.effect)?.isSkillMask ? HEAVY : LIGHT;
    this._dir = step;
    return life;
  }

  protected override advance() {
    if (Math.abs(this._source.x - this._initX) > SWING) this._dir = -this._dir;
    this._source.x += this._dir;
  }

  protected override end() {
    this._source.x = this._initX;
    super.end();
  }

  private get _initX(): number {
    return this._source.initPosX * HALF_CELL;
  }
}
