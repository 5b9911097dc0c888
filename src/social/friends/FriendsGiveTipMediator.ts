import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showGoods } from '../../items/cells/strip';
import { presentpopUI } from '../../layouts/modules/friendsUI/presentpopUI';
import { EVERYBODY, Rqst11400, Rqst11408 } from '../../protocol/friends';
import { MoneyTypeEnum } from '../../protocol/things';
import { FriendsModel } from './FriendsModel';

const model = FriendsModel.instance;

/** Asks whether the day's gift is worth its coins, for one friend or for all. */
export class FriendsGiveTipMediator extends screen(presentpopUI) {
  override flushData(playerId: number) {
    const { view } = this;
    view.txt_tips1.visible = playerId !== EVERYBODY;
    view.txt_tips2.visible = playerId === EVERYBODY;
    showGoods(view.spr_gift, `${model.friendsConfigVo.dailygive_item}*1`, { align: 'center' });
    this.onTap(view.btn_qx, this.hide);
    this.onTap(view.btn_qd, this._give, playerId);
    this.show();
  }

  private _give(playerId: number) {
    if (!TipManager.checkMoney(model.giftCost(playerId), MoneyTypeEnum.COIN)) return;
    new Rqst11408(playerId).send();
    new Rqst11400().send();
    this.hide();
  }
}
