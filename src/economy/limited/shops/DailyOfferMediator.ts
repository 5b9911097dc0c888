import type { Control } from '../../../engine/controls/Control';
import { dailyofferUIUI } from '../../../layouts/actlimitUI/shopPages';
import type { Offer, OfferRow } from '../../activity/OfferPage';
import { ShopPage } from './ShopPage';

/** One offer a day. A row whose count is 0 is on sale now; the others have their day still to come. */
export class DailyOfferMediator extends ShopPage<typeof dailyofferUIUI> {
  constructor(container: Control) {
    super(dailyofferUIUI, container);
  }

  protected override drawOffer(row: OfferRow, offer: Offer) {
    super.drawOffer(row, offer);
    const dayBefore = this._rows.array.find(({ vo }) => vo.id === offer.vo.id - 1);
    row.lb_bt.text = '每日特惠';
    row.lb_mr.visible = offer.count === 1 && !dayBefore?.count;
    row.box_buy.visible = offer.count === 0;
  }
}
