import { Tools } from '../../core/values/Tools';
import { Pool } from '../../engine/Pool';
import { CELL } from '../../formats/walkGrid';
import { ActionEnum } from '../actors/ActionEnum';
import { type ActionProxy, USUAL_SPEED } from '../actors/ActionProxy';
import { CmdBase } from './CmdBase';

export const MoveMode = { WALK: 0, CHARGE: 1 } as const;

const POOL = 'MoveCmd';
/** A slow frame makes the walk slower instead of letting it jump. */
const LONGEST_TICK = 60;
const DIAGONAL = 1.41;
/** Milliseconds a cell in a charge, whatever the speed. */
const CHARGE_STEP = 100;

/** One step to a neighbouring cell. */
export class MoveCmd extends CmdBase {
  private _target!: ActionProxy;
  private _tx = 0;
  private _ty = 0;
  private _moveMode: number = MoveMode.WALK;
  /** Pixels a millisecond. */
  private _vx = 0;
  private _vy = 0;
  private _needTime = 0;

  static creat(): MoveCmd {
    return Pool.take(POOL, () => new MoveCmd());
  }

  init(target: ActionProxy, tx: number, ty: number, moveMode: number = MoveMode.WALK): this {
    this._target = target;
    this._tx = tx;
    this._ty = ty;
    this._moveMode = moveMode;
    return this;
  }

  get isOver(): boolean {
    return this._pastTime >= this._needTime;
  }

  /** The direction is always that of the cells; only the time follows where the actor really is. */
  override execute() {
    const { _target: actor, _tx: tx, _ty: ty } = this;
    const charges = this._moveMode === MoveMode.CHARGE;
    actor.ghost = charges && actor.isMy;
    actor.setAction(ActionEnum.MOVE);
    const dx = (tx - actor.posX) * CELL * actor.pace;
    const dy = (ty - actor.posY) * CELL * actor.pace;
    this._vx = 0;
    this._vy = 0;
    if (!dx && !dy) return;
    const speed = actor.speed > 0 ? actor.speed : USUAL_SPEED;
    const usual = charges ? CHARGE_STEP : (100_000 / speed) * (dx && dy ? DIAGONAL : 1);
    const left = Math.hypot((tx + 0.5) * CELL - actor.x, (ty + 0.5) * CELL - actor.y);
    actor.dir = Tools.getDirByDistance(dx, dy);
    this._vx = dx / usual;
    this._vy = dy / usual;
    this._needTime = (usual * left) / Math.hypot(dx, dy);
    actor.headFor(tx, ty);
  }

  override update(tick: number) {
    const actor = this._target;
    const passed = Math.min(tick, LONGEST_TICK);
    actor.pos(actor.x + passed * this._vx, actor.y + passed * this._vy);
    super.update(passed);
    if (this.isOver) actor.ghost = false;
  }

  override recovery() {
    super.recovery();
    this._needTime = 0;
    Pool.give(POOL, this);
  }
}
