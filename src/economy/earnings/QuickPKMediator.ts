import type { EarningQuickDataVo } from '../../config/earnings';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost, showDot } from '../../core/screens/show';
import { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { fastfightUIUI } from '../../layouts/modules/earningsUI/earningsUIUI';
import { QuickPayment, Rqst13001, Rqst13002 } from '../../protocol/earnings';
import { VipModel } from '../vip/VipModel';
import { EarningModel } from './EarningModel';
import { showIncome } from './showIncome';

const model = EarningModel.instance;

/** Six hours of income at once: free once a day, then for one of two prices as often as the VIP level allows. */
export class QuickPKMediator extends screen(fastfightUIUI) {
  protected override motion = 'panel' as const;
  private _prices: EarningQuickDataVo | undefined;

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.PASS_QUICK_INFO, this._draw);
    this.hear(EventEnum.OWNED_UPDATE, () => this._draw(model.quickTimes));
    this.onTap(view.btn_lq, this._fight, QuickPayment.FREE);
    this.onTap(view.btn_sd1, this._buy, QuickPayment.COST_1);
    this.onTap(view.btn_sd2, this._buy, QuickPayment.COST_2);
    this.onTap(view.btn_jia, this._openVip);
    this.restDuring([Rqst13001], [view.btn_lq, view.btn_sd1, view.btn_sd2]);
    showDot(view.btn_lq, true);
    showIncome(view, model.quickIncome);
    this.keepAsking(() => new Rqst13002().send());
    UIBase.guide?.opened(`${UIEnum.EARNING}_0`);
  }

  private _draw(fought: number) {
    const { view } = this;
    const { vip, cur } = VipModel.instance;
    view.fc_vip.text = vip;
    view.lb_cs.text = `${Math.max(0, cur.quick_batlle - fought)}/${cur.quick_batlle}`;
    showIncome(view, model.quickIncome);
    view.box_sd1.visible = fought < 1;
    this._prices = model.passQuickDatas.get(fought) ?? this._prices;
    view.box_sd2.visible = fought > 0 && !!this._prices;
    if (!this._prices) return;
    showCost(view.lb_xh1, this._prices.cost1type, this._prices.cost1);
    showCost(view.lb_xh2, this._prices.cost2type, this._prices.cost2);
  }

  private _buy(payment: typeof QuickPayment.COST_1 | typeof QuickPayment.COST_2) {
    const prices = this._prices;
    if (!prices) return;
    if (model.quickTimes >= VipModel.instance.cur.quick_batlle)
      TipManager.install.showTip(sharedTips.NO_PURCHASE_LEFT_TODAY);
    else if (TipManager.checkMoney(prices[`cost${payment}`], prices[`cost${payment}type`]))
      this._fight(payment);
  }

  private _fight(payment: number) {
    new Rqst13001(payment).send();
  }

  private _openVip() {
    UIManager.show(UIEnum.VIP);
    this.hide();
  }
}
