import { BattleModel } from '../../battle/BattleModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rqst13204, Rspd13204 } from '../../protocol/encounter';
import { SceneModel } from '../../world/SceneModel';

/** Challenges who was met on the road, and hands the loot to the result screen. */
export class EncountProxy extends ProxyBase {
  static readonly instance = new EncountProxy();
  private _foe = 0;

  init() {
    ClientSocket.addRspd(Rspd13204, this, this.onRspd13204);
    this.addNotification(EventEnum.TURN_ENDED, this._turnEnded);
  }

  challenge(playerId: number) {
    this._foe = playerId;
    new Rqst13204(playerId).send();
  }

  onRspd13204({ goods }: Rspd13204) {
    SceneModel.install.playerAvatarMap.delete(this._foe);
    BattleModel.install.reward = goods;
    UIManager.destory(UIEnum.ENCOUNTER);
  }

  /** Whoever can't be challenged goes on their way, and isn't offered again once they have left the map. */
  private _turnEnded(request: number, answered: boolean) {
    if (request !== Rqst13204.id || answered) return;
    const { allPlayer, playerAvatarMap } = SceneModel.install;
    if (!allPlayer.has(this._foe)) playerAvatarMap.delete(this._foe);
    this.sendNotification(EventEnum.ENCOUNT_CANCEL_PK, this._foe);
  }
}
