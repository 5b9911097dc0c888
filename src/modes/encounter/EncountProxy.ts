import { BattleModel } from '../../battle/BattleModel';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rspd13204 } from '../../protocol/encounter';

/** Hands an encounter's loot to the result screen. */
export class EncountProxy extends ProxyBase {
  private static _instance: EncountProxy | undefined;

  static get instance(): EncountProxy {
    EncountProxy._instance ??= new EncountProxy();
    return EncountProxy._instance;
  }

  protected override initNotify() {
    ClientSocket.addRspd(Rspd13204, this, this.onRspd13204);
  }

  onRspd13204({ goods }: Rspd13204) {
    BattleModel.install.reward = goods;
    UIManager.destory(UIEnum.ENCOUNTER);
  }
}
