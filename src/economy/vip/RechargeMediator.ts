import { type RechargeVo, TOP_UPS } from '../../config/recharge';
import { EventEnum } from '../../core/EventEnum';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { layout } from '../../engine/build';
import { topUpUI, vippayUIUI } from '../../layouts/modules/vipUI/vipUIUI';
import { ORDERS } from '../../protocol/channels';
import { MoneyTypeEnum } from '../../protocol/things';
import { Rqst12205 } from '../../protocol/vip';
import { vipPages } from './openTopUps';
import { VipModel } from './VipModel';
import { yuan } from './yuan';

const model = VipModel.instance;

const LARGEST_HEAP = 6;

class TopUpTile extends layout(topUpUI) {
  draw({ id, reward, hdyb, hdzs, state }: RechargeVo) {
    this.spr_ybtb.skin = `vipUI/img_yb${Math.min(id, LARGEST_HEAP)}.png`;
    this.img_sb.visible = state === 1;
    this.img_pk.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.DIAMOND);
    this.lb_pay.text = `${hdyb}金币`;
    this.lb_zs.text = `附赠${hdzs}咒石`;
    this.btn_gm.label = yuan(reward);
    this.btn_gm.listen('tap', model, model.pay, [id]);
  }
}

/** The top-ups; a tap on one starts its payment. They show once the server has told which still count double. */
export class RechargeMediator extends screen(vippayUIUI) {
  private readonly _topUps = rows(this.view.list_pay, TopUpTile, ({ id }) => model.pay(id));

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_VIP_GOLD, this.flushData);
    this.restDuring(ORDERS, [this.view.list_pay]);
    this.onTap(this.view.btn_cktq, () => UIManager.jumpPage(UIEnum.RECHARGE, vipPages.PRIVILEGES));
    new Rqst12205().send();
  }

  override flushData() {
    this._topUps.array = model.recharge.get(TOP_UPS) ?? [];
  }
}
