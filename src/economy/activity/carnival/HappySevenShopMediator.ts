/*
 * Draws one day's offer and sends its purchase. flushData takes the offer from HappySevenModel,
 * which copies buyTime from the day's reply, and derives the button's words and state from the
 * purchases left and the days the server has been open. A tap checks the money first and then goes
 * through HappySevenProxy.act, which asks for the day again after the purchase.
 */
import { UserModel } from '../../../account/player/UserModel';
import type { HappySevenShopVo } from '../../../config/carnival';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { TipManager } from '../../../core/prompts/TipManager';
import { screen } from '../../../core/screens/screen';
import { showCost } from '../../../core/screens/show';
import { MoneyEnum } from '../../../core/values/MoneyEnum';
import { GoodsLacquerRender } from '../../../items/cells/forms';
import { showGoods } from '../../../items/cells/strip';
import { discountUIUI } from '../../../layouts/happysevenUI/happysevenUIUI';
import { CARNIVAL_DAYS, Rqst14326 } from '../../../protocol/carnival';
import { MoneyTypeEnum } from '../../../protocol/things';
import { goalButtons } from '../goals';
import { HappySevenModel } from './HappySevenModel';
import { HappySevenProxy } from './HappySevenProxy';

const texts = { BUY: 58, LEFT: 75, BOUGHT: 167 };

/** A day's offer at half its price, on sale until the carnival ends. */
export class HappySevenShopMediator extends screen(discountUIUI) {
  override flushData(day: number) {
    const offer = HappySevenModel.instance.shopDatas.get(day);
    this.view.visible = !!offer;
    if (!offer) return;
    const { sp_item, lb_xg, lb_jg, fc_jg, img_hb1, btn_buy } = this.view;
    // Held at 0 from below: buy 1 with buyTime 2 gives 0 rather than -1.
    const left = Math.max(0, offer.buy - offer.buyTime);
    showGoods(sp_item, [offer.condition], { form: GoodsLacquerRender, align: 'center' });
    const isOver = UserModel.instance.openDays > CARNIVAL_DAYS;
    const unsold = isOver ? goalButtons.EXPIRED : texts.BUY;
    lb_xg.text = isOver ? '' : LanguageManager.getLang(texts.LEFT, left);
    lb_jg.text = offer.old_price;
    img_hb1.skin = MoneyEnum.getMoneyIconPath(offer.type);
    // Sold out goes before expired: with left 0 the button says BOUGHT even after the carnival has
    // ended.
    btn_buy.label = LanguageManager.getLang(left ? unsold : texts.BOUGHT);
    btn_buy.disabled = isOver || !left;
    // Red only where it can still be bought.
    showCost(fc_jg, offer.type, btn_buy.disabled ? 0 : offer.now_price, String(offer.now_price));
    this.onTap(btn_buy, this.onBuyHandler, offer);
  }

  private onBuyHandler({ day, now_price, type }: HappySevenShopVo) {
    const { GOLD, DIAMOND } = MoneyTypeEnum;
    // A type other than GOLD is checked as DIAMOND.
    if (TipManager.checkMoney(now_price, type === GOLD ? GOLD : DIAMOND))
      HappySevenProxy.instance.act(new Rqst14326(day), day);
  }
}
