/*
 * Plays one attack by one figure on another, without asking a server. Commands come from a pool:
 * init fills one, execute turns the attacker and starts its motion, and recovery gives it back. In
 * the unreal scene the distance then decides between a walk and a blow; elsewhere the motion is
 * all.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Pool } from '../../engine/Pool';
import { ActionEnum } from '../actors/ActionEnum';
import type { ActionProxy } from '../actors/ActionProxy';
import { PlayerAvatar } from '../actors/PlayerAvatar';
import { SceneModel } from '../SceneModel';
import { moveToPos } from '../walking';
import { launch, PLAIN_BLOW, playedSkill } from './blows';
import { CmdBase } from './CmdBase';

const POOL = 'AttackCmd';
const LIFE = 500;
/** In cells. */
const REACH = 2;

/** An attack that the client plays on its own: on idle maps the attacker walks up to its target, or strikes. */
export class AttackCmd extends CmdBase {
  life = 0;
  private _source!: ActionProxy;
  private _target!: ActionProxy;
  private _skillid = 0;

  static creat(): AttackCmd {
    return Pool.take(POOL, () => new AttackCmd());
  }

  init(source: ActionProxy, targets: readonly ActionProxy[], skillid: number): this {
    this._source = source;
    this._target = targets[0];
    this._skillid = playedSkill(skillid);
    return this;
  }

  /**
   * With life at 0 this holds at once; after a blow, ticks of 60 ms end it on the ninth, at 540.
   */
  get isOver(): boolean {
    return this._pastTime >= this.life;
  }

  override execute() {
    const { _source: source, _target: target, _skillid: skill } = this;
    this.life = LIFE;
    source.face(target);
    // Only players have a motion for each skill; skill 3 arrives here as 2.
    source.setAction(source instanceof PlayerAvatar ? ActionEnum.ATTACK + skill : ActionEnum.ATTACK);
    source.body.listen('end', this, this._rest);
    if (!SceneModel.install.inUnrealScene) return;
    if (source.distanceTo(target) > REACH) {
      const walk = (short: number) =>
        moveToPos(source, source.posX, source.posY, target.posX, target.posY, short);
      // Set before walking, which may clear the queue and put this command back in the pool. A
      // failed stop 2 cells short is retried at 1.
      this.life = 0;
      if (!walk(Math.random() < 0.5 ? 1 : 2)) walk(1);
    } else {
      launch(PLAIN_BLOW, source, target);
      MessageManager.event(EventEnum.UNREAL_ATTACK, [source, target, skill]);
    }
  }

  override recovery() {
    super.recovery();
    this.life = 0;
    // A listener left behind would let a pooled command set its former attacker to waiting.
    this._source.body.unlisten('end', this, this._rest);
    Pool.give(POOL, this);
  }

  private _rest() {
    this._source.body.unlisten('end', this, this._rest);
    this._source.setAction(ActionEnum.WAIT);
  }
}
