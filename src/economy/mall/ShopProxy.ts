import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rqst11102, Rspd11100, Rspd11101, Rspd11102, Rspd11103 } from '../../protocol/mall';
import { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { ShopModel } from './ShopModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    SHOP_UPDATE_COUNT: [];
    SHOP_TIME_UPDATE: [];
  }
}

const model = ShopModel.instance;

/** Hears the mall's replies. Its requests go through `send`, so that it exists before their answers come. */
export class ShopProxy extends ProxyBase {
  static readonly instance = new ShopProxy();

  init() {
    ClientSocket.addRspd(Rspd11100, this, this.onRspd11100);
    ClientSocket.addRspd(Rspd11101, this, this.onRspd11101);
    ClientSocket.addRspd(Rspd11102, this, this.onRspd11102);
    ClientSocket.addRspd(Rspd11103, this, this.onRspd11103);
  }

  onRspd11100({ MallList }: Rspd11100) {
    model.updateShop(MallList);
    this.sendNotification(EventEnum.SHOP_UPDATE_COUNT);
  }

  onRspd11101(rspd: Rspd11101) {
    model.updateShopItem(rspd);
    this.sendNotification(EventEnum.SHOP_UPDATE_COUNT);
  }

  onRspd11102({ n_count, s_count, s_cd, left }: Rspd11102) {
    model.normalTimes = n_count;
    model.seniorTimes = s_count;
    model.freeAt = GameConfig.severTime + s_cd;
    model.left = left;
    this.sendNotification(EventEnum.SHOP_TIME_UPDATE);
    model.checkRed();
  }

  onRspd11103({ list }: Rspd11103) {
    new Rqst11102().send();
    if (ClientSocket.isAwaited(Rspd11103)) {
      model.showRewards(list);
      UIManager.show(UIEnum.RECRUIT);
    } else
      TipManager.install.showPrompt(
        list.map(({ id }) => new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num: 1 })),
      );
  }
}
