import { TipManager } from '../../core/prompts/TipManager';
import { follow } from '../../core/screens/follow';
import { Stepper } from '../../core/screens/Stepper';
import { screen } from '../../core/screens/screen';
import { showCost, showShortage } from '../../core/screens/show';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { GoodsModel } from '../../items/GoodsModel';
import { buyUIUI } from '../../layouts/modules/shopUI/shopUIUI';
import { type Offer, showOffer } from './offer';

/** Lets the player choose how many of an offer to buy. Each kind of shop says what it sends. */
export abstract class BuyPopup extends screen(buyUIUI) {
  private _offer: Offer | undefined;
  private _buy: ((count: number) => void) | undefined;
  private readonly _count = new Stepper(this.view.box_count, (count) => this._showTotal(count), {
    wholeTens: true,
  });

  /** `buy` runs when the player confirms a count and has the money for it. */
  protected open(offer: Offer, buy: (count: number) => void) {
    const { view } = this;
    const { type, cost, times, count } = offer;
    this._offer = offer;
    this._buy = buy;
    const record = showOffer(view.spr_item, view.lb_name, offer);
    follow(view.lb_yysl, () => {
      view.lb_yysl.text = record ? GoodsModel.install.getOwned(record) : 0;
    });
    view.box_xg.visible = times > 0;
    view.lb_xgsl.text = times - count;
    view.btn_qrgm.gray = times > 0 && count >= times;
    showShortage(view.lb_xgsl, view.btn_qrgm.gray);
    const affordable = () =>
      cost ? Math.floor(MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(type)) / cost) : 1;
    this._count.start(1);
    follow(view.box_count, () =>
      this._count.start(times ? times - count : affordable(), { value: this._count.value }),
    );
    this.show();
  }

  protected override subscribe() {
    this.onTap(this.view.btn_min, this._choose, 1);
    this.onTap(this.view.btn_max, this._choose, Number.MAX_SAFE_INTEGER);
    this.onTap(this.view.btn_qrgm, this._confirm);
  }

  /** A shop's own check before the balance is tested; it tells why not itself. */
  protected allows(_offer: Offer): boolean {
    return true;
  }

  private _choose(count: number) {
    this._count.value = count;
  }

  private _showTotal(count: number) {
    if (this._offer) showCost(this.view.lb_zj, this._offer.type, count * this._offer.cost);
  }

  private _confirm() {
    const { _offer: offer, _count: count } = this;
    if (offer && this.allows(offer) && TipManager.checkMoney(count.value * offer.cost, offer.type))
      this._buy?.(count.value);
    this.hide();
  }
}
