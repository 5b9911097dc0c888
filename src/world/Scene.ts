import { neighbours } from '../account/player/neighbours';
import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { SpineEffect } from '../core/effects/SpineEffect';
import { SpineEnum } from '../core/effects/SpineEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { MapTypeEnum } from '../core/values/MapTypeEnum';
import type { Sprite } from '../engine/controls/Sprite';
import { Stage } from '../engine/Stage';
import { Rqst10101 } from '../protocol/scene';

const GROUND = 830;

/** The player's own figure, alone in the world until others come. */
export class Scene {
  private readonly _role: SpineEffect;

  constructor(container: Sprite) {
    this._role = new SpineEffect(container);
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this._showRole);
    MessageManager.on(EventEnum.STAGE_RESIZE, this, this._place);
    neighbours.world = { map: { type: MapTypeEnum.ASSIST } };
    Global.enterScene = () => this._enter();
    this._enter();
  }

  private _enter() {
    new Rqst10101().send();
  }

  private _showRole() {
    this._role.loadRole(UserModel.instance.userData?.sex ?? 1, SpineEnum.ROLEWAIT);
    this._place();
  }

  private _place() {
    this._role.target?.pos(Stage.width / 2, GROUND);
  }
}
