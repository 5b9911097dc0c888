import { UserModel } from '../../account/player/UserModel';
import { speedPrice } from '../../config/city';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { houseSkin, speedupUIUI } from '../../layouts/modules/cityUI/cityUIUI';
import { CityWork, Rqst13101 } from '../../protocol/city';
import type { StruckGoodsAddInfo } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    CITY_SPEED: [state: StruckGoodsAddInfo];
  }
}

/** Offers to end a building's work at once. The price stays as it was when the pop-up opened. */
export class CitySpeedMediator extends screen(speedupUIUI) {
  override flushData({ pos, add_num }: StruckGoodsAddInfo) {
    const price = speedPrice(add_num - GameConfig.severTime, UserModel.instance.gameConfigVo.cost);
    this.view.img_house.skin = houseSkin(pos);
    showCost(this.view.lb_num, MoneyTypeEnum.GOLD, price);
    this.onTap(this.view.btn_js, this._confirm, pos, price);
    this.show();
  }

  private _confirm(building: number, price: number) {
    if (!TipManager.checkMoney(price, MoneyTypeEnum.GOLD)) return;
    new Rqst13101(CityWork.HURRY, building).send();
    this.hide();
  }
}
