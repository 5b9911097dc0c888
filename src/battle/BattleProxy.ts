import { EventEnum } from '../core/EventEnum';
import { ClientSocket } from '../core/net/ClientSocket';
import { CrossSocket } from '../core/net/CrossSocket';
import { ProxyBase } from '../core/net/ProxyBase';
import { TipManager } from '../core/prompts/TipManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { MapTypeEnum } from '../core/values/MapTypeEnum';
import { Rspd10200 } from '../protocol/battle';
import { SceneModel } from '../world/SceneModel';
import { SceneProxy } from '../world/SceneProxy';
import { BattleModel } from './BattleModel';

/** Brings every battle report on the screen, and takes the fight off it when the player is back on another map. */
export class BattleProxy extends ProxyBase {
  static install: BattleProxy;

  protected override initNotify() {
    for (const socket of [ClientSocket, CrossSocket]) socket.addRspd(Rspd10200, this, this.onRspd10200);
    this.addNotification(EventEnum.MAP_CHANGE, this._mapChanged);
  }

  /** Also for a report that the client has made itself. */
  onRspd10200(rspd: Rspd10200) {
    const model = BattleModel.install;
    model.isOver = true;
    SceneProxy.install.changeMap(rspd.map);
    model.rspd = rspd;
    UIManager.show(UIEnum.BATTLE);
    UIManager.hide(UIEnum.ALERT);
    UIManager.hide(UIEnum.PASS_EFFECT);
    TipManager.install.clearPrompt();
  }

  private _mapChanged() {
    if (SceneModel.install.map?.type === MapTypeEnum.BATTLE) return;
    UIManager.hide(UIEnum.BATTLE);
    UIManager.hide(UIEnum.BATTLE_PANEL);
  }
}
