import { SpineEnum } from '../../core/effects/SpineEnum';
import { Pool } from '../../engine/Pool';
import { Tween } from '../../engine/time/Tween';
import type { StruckBattle_Def } from '../../protocol/battle';
import { isRage } from '../field';
import type { GeneralBase } from '../figures/GeneralBase';

/** A short timed motion of a fighter. Its time is battle time; the tweens that it starts run in real time. */
export abstract class ActionBase {
  protected _source!: GeneralBase;
  protected _skill = 0;
  /** Whom it hits. */
  protected _info: readonly StruckBattle_Def[] = [];
  /** The row in half cells that the figure was given, or 0. */
  protected _row = 0;
  protected _pastTime = 0;
  protected _life = 0;
  private _isExecute = false;

  constructor(private readonly _pool: string) {}

  init(source: GeneralBase, initY = 0, info: readonly StruckBattle_Def[] = [], skill = 0): this {
    this._source = source;
    this._row = initY;
    this._info = info;
    this._skill = skill;
    return this;
  }

  execute() {
    this._isExecute = true;
    this._life = this.begin();
  }

  update(tick: number) {
    if (!this._isExecute) return;
    this._pastTime += tick;
    this.advance();
    if (!this.isOver) return;
    this._isExecute = false;
    this._settle();
    this.end();
  }

  get isOver(): boolean {
    return this._pastTime > this._life;
  }

  /** Its tweens end with it, so that none reaches a figure that has gone on to something else. */
  recovery() {
    this._settle();
    this._pastTime = 0;
    this._isExecute = false;
    this._info = [];
    Pool.give(this._pool, this);
  }

  /** Starts the motion and returns its life in milliseconds. */
  protected abstract begin(): number;

  /** Every frame, the last one too. */
  protected advance() {}

  protected end() {
    this._source.changePlay(SpineEnum.WAIT, true);
  }

  protected showAttack() {
    this._source.changePlay(isRage(this._skill) ? SpineEnum.SKILL : SpineEnum.ATTACK, false);
  }

  private _settle() {
    this._source.rotation = 0;
    Tween.clearAll(this._source);
  }
}
