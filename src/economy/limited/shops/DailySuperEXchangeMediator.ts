import { LanguageManager } from '../../../core/data/LanguageManager';
import type { Control } from '../../../engine/controls/Control';
import { exchangeUIUI } from '../../../layouts/actlimitUI/shopPages';
import type { Offer, OfferRow } from '../../activity/OfferPage';
import { ShopPage } from './ShopPage';

const NEEDS_LEVEL = 299;

/** Materials that are free from a level on. A row whose count is above 0 can be claimed. */
export class DailySuperEXchangeMediator extends ShopPage<typeof exchangeUIUI> {
  constructor(container: Control) {
    super(exchangeUIUI, container);
  }

  protected override isDue({ count }: Offer) {
    return count > 0;
  }

  protected override drawOffer(row: OfferRow, offer: Offer) {
    super.drawOffer(row, offer);
    this.drawFree(row);
    row.lb_bt.text = LanguageManager.getLang(NEEDS_LEVEL) + offer.vo.lv;
    row.btn_lq.gray = !this.isDue(offer);
  }
}
