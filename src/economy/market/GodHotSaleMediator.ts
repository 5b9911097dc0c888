import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showItemCost } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { layout } from '../../engine/build';
import { GoodsModel } from '../../items/GoodsModel';
import { salemanUIUI, shelfSlotUI } from '../../layouts/modules/muchgodUI/publicUIUI';
import { MarketSide, Rqst11104, Rqst11105, Rqst11107 } from '../../protocol/market';
import type { StruckShelfList } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { showOffer } from '../mall/offer';
import { Desk, MuchGodModel } from './MuchGodModel';

const texts = { LIMIT: 60, UNTIL_FREE: 61, TIMES: 87 };

const model = MuchGodModel.instance;

class ShelfSlot extends layout(shelfSlotUI) {
  draw(slot: StruckShelfList) {
    const offer = { item_id: slot.id, GoodsType: slot.type, bindleCount: 1 };
    showOffer(this.spr_item, this.lb_name, offer, this.img_bg);
    this.name = `shelf${slot.local}`;
    this.lb_num.text = slot.num;
    this.lb_need.text = `${LanguageManager.getLang(texts.LIMIT)}(${slot.state}/1)`;
    this.gray = slot.state > 0;
    this.img_hb.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.GENERAL);
    this.btn_buy.label = String(slot.price);
    this.btn_buy.listen('tap', this, this.onBuyHandler, [slot]);
  }

  private onBuyHandler({ state, price, local, num }: StruckShelfList) {
    if (state) TipManager.install.showTip(sharedTips.SOLD_OUT);
    else if (TipManager.checkMoney(price, MoneyTypeEnum.GENERAL))
      new Rqst11107(MarketSide.HEROES, local, num).send();
  }
}

/** The hero shop: a shelf of six slots, and the button that fills it anew. */
export class GodHotSaleMediator extends screen(salemanUIUI) {
  private readonly _slots = rows(this.view.list, ShelfSlot);

  protected override subscribe() {
    const { img_hb1, img_hb2, btn_mfsx } = this.view;
    img_hb1.skin = GoodsModel.install.getGoodsIcon(model.marketConfigVo.fleshCardId) ?? '';
    img_hb2.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.GOLD);
    MessageManager.event(EventEnum.UPDATE_GOD_MONEY, Desk.HEROES);
    this.hear(EventEnum.MARKET_GENERAL_INFO, this._draw);
    this.hear(EventEnum.OWNED_UPDATE, this._drawPrice);
    this.onTap(btn_mfsx, this.onFlushHandler);
    // A purchase names only a slot, which may hold something else by then.
    this.restDuring([Rqst11105], [btn_mfsx, this._slots]);
    this.keepAsking(this._ask);
  }

  private _ask() {
    new Rqst11104().send();
  }

  private _draw() {
    if (!model.generalInfo) return;
    const { list, f_count, d_count, cd } = model.generalInfo;
    const { lb_time, lb_time2, lb_time3 } = this.view;
    this._slots.array = [...list];
    lb_time.text = d_count + LanguageManager.getLang(texts.TIMES);
    lb_time2.text = `${f_count}/${model.marketConfigVo.freeTimes}`;
    lb_time3.visible = cd > 0;
    const format = (seconds: number) =>
      DateUtils.secondsFormat('h:m:s', seconds) + LanguageManager.getLang(texts.UNTIL_FREE);
    if (cd) countDown(lb_time3, model.nextFreeAt, { format, ended: () => this._ask() });
    else stopCountDown(lb_time3);
    this._drawPrice();
  }

  private _drawPrice() {
    if (!model.generalInfo) return;
    const { box_xh, btn_mfsx, lb_sl } = this.view;
    const { fleshCardId, costGold } = model.marketConfigVo;
    box_xh.visible = !model.generalInfo.f_count;
    btn_mfsx.label = box_xh.visible ? '刷新' : '免费刷新';
    if (GoodsModel.install.getGoodsCount(fleshCardId)) showItemCost(lb_sl, fleshCardId, 1);
    else showCost(lb_sl, MoneyTypeEnum.GOLD, costGold);
  }

  private onFlushHandler() {
    if (!model.generalInfo) return;
    const { f_count, d_count } = model.generalInfo;
    const { fleshCardId, costGold } = model.marketConfigVo;
    if (!f_count && !d_count) TipManager.install.showTip(sharedTips.USED_UP_TODAY);
    else if (
      f_count ||
      TipManager.checkGoods(fleshCardId, 1, false) ||
      TipManager.checkMoney(costGold, MoneyTypeEnum.GOLD)
    )
      new Rqst11105().send();
  }
}
