import { Pool } from '../../engine/Pool';
import { CmdBase } from '../../world/commands/CmdBase';
import { HALF_CELL } from '../BattleModel';
import type { GeneralBase } from '../figures/GeneralBase';

const POOL = 'GeneralMoveCmd';
/** Milliseconds of every move, whatever its length, and the most that one frame counts: so it is always seen. */
const DASH = 100;
const LONGEST_TICK = 60;

/** A fighter dashes to a half cell. */
export class GeneralMoveCmd extends CmdBase {
  private _target!: GeneralBase;
  private _tx = 0;
  private _ty = 0;
  /** Pixels a millisecond. */
  private _vx = 0;
  private _vy = 0;
  private _needTime = 0;

  static creat(): GeneralMoveCmd {
    return Pool.take(POOL, () => new GeneralMoveCmd());
  }

  init(target: GeneralBase, tx: number, ty: number): this {
    this._target = target;
    this._tx = tx;
    this._ty = ty;
    return this;
  }

  override execute() {
    const { _target: figure, _tx: tx, _ty: ty } = this;
    this._needTime = figure.standsOn(tx, ty) ? 0 : DASH;
    this._vx = (tx * HALF_CELL - figure.x) / DASH;
    this._vy = (ty * HALF_CELL - figure.y) / DASH;
    figure.headFor(tx, ty);
  }

  override update(tick: number) {
    const figure = this._target;
    const step = Math.min(tick, LONGEST_TICK);
    super.update(step);
    if (this.isOver) figure.updatePos();
    else figure.pos(figure.x + step * this._vx, figure.y + step * this._vy);
  }

  get isOver(): boolean {
    return this._pastTime >= this._needTime;
  }

  override recovery() {
    super.recovery();
    Pool.give(POOL, this);
  }
}
