import { Rqst14604, Rqst14605 } from '../../protocol/scene';
import { Assist } from '../Assist';
import { ActionEnum } from '../actors/ActionEnum';
import { CollectAvatar } from '../actors/CollectAvatar';
import { myMove } from '../walking';
import { CmdBase } from './CmdBase';

const LIFE = 1000;

/** The player walks up to a collectable and asks the battle server for it. There is only this one. */
export class CollectCmd extends CmdBase {
  private static _install: CollectCmd | undefined;

  life = LIFE;
  private _target: CollectAvatar | undefined;

  static get install(): CollectCmd {
    CollectCmd._install ??= new CollectCmd();
    return CollectCmd._install;
  }

  init(target: CollectAvatar): this {
    this._target = target;
    return this;
  }

  get isOver(): boolean {
    return this._pastTime >= this.life;
  }

  /** After its walk it runs again, and finds its target with auto-fight. */
  override execute() {
    const my = Assist.master;
    const target = this._target ?? Assist.target;
    if (!my || !(target instanceof CollectAvatar) || !target.baseData) return;
    my.face(target);
    if (my.distanceTo(target) > 1) {
      my.setAction(ActionEnum.MOVE);
      Assist.lastMyAttackCmd = this;
      my.clearAllAction();
      if (myMove(target.posX, target.posY, 1)) this.life = 0;
      return;
    }
    this.life = LIFE;
    my.setAction(ActionEnum.WAIT);
    new Rqst14604(target.baseData.id).sendCross();
    collectAttackUpdate(1);
  }

  override recovery() {
    super.recovery();
    this._target = undefined;
  }
}

/**
 * What the battle server says of the player's collecting. By then they may be on their way to the next object, or have
 * just asked for it: the end of the one before is no end of that.
 */
export function collectingTold(state: number) {
  const { target } = Assist;
  if (!(target instanceof CollectAvatar) || !target.isAsked) return;
  if (state === 1) {
    target.collectUpdate(true);
    target.hasBegun = true;
  } else if (target.hasBegun) collectAttackUpdate(0);
}

/** 1 shows the bar of the collectable that is the target; anything else gives up the target, and collecting it. */
export function collectAttackUpdate(state = 1) {
  const { target } = Assist;
  if (target instanceof CollectAvatar) {
    if (state !== 1) new Rqst14605().sendCross();
    target.collectUpdate(state === 1);
  }
  if (state !== 1) Assist.target = undefined;
}
