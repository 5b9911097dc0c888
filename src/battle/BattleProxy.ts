import { ClientSocket } from '../core/net/ClientSocket';
import { CrossSocket } from '../core/net/CrossSocket';
import { ProxyBase } from '../core/net/ProxyBase';
import { TipManager } from '../core/prompts/TipManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { Rspd10200 } from '../protocol/battle';
import { SceneProxy } from '../world/SceneProxy';
import { BattleModel } from './BattleModel';
import { plotInfo } from './story/plot';

/** Brings every battle report on the screen, from the game's server and from the battle server. */
export class BattleProxy extends ProxyBase {
  static readonly install = new BattleProxy();

  init() {
    for (const socket of [ClientSocket, CrossSocket]) socket.addRspd(Rspd10200, this, this.onRspd10200);
  }

  /** Also for a report that the client has made itself. */
  onRspd10200(report: Rspd10200) {
    const model = BattleModel.install;
    const rspd = model.tried.plot ? plotInfo() : report;
    model.phase = 'intro';
    SceneProxy.install.changeMap(rspd.map);
    model.rspd = rspd;
    UIManager.show(UIEnum.BATTLE);
    UIManager.hide(UIEnum.ALERT);
    UIManager.hide(UIEnum.PASS_EFFECT);
    TipManager.install.clearPrompt();
    // Of a fight that this one follows at once.
    UIManager.hide(UIEnum.FIGHTRESULT_WIN);
    UIManager.hide(UIEnum.FIGHTRESULT_FAIL);
  }
}
