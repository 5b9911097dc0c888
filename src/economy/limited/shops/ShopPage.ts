import { EventEnum } from '../../../core/EventEnum';
import type { Label } from '../../../engine/controls/Label';
import type { Entry } from '../../../formats/layout';
import type { Rspd14318, Rspd14319 } from '../../../protocol/activities';
import { type Offer, OfferPage, type OfferRow } from '../../activity/OfferPage';
import { showTimeLeft } from '../../activity/showTimeLeft';

/** A shop among the limited activities. Limits and prices are the server's to check: a row never shows as sold out. */
export abstract class ShopPage<E extends Entry> extends OfferPage<E> {
  protected override subscribe() {
    this.hear(EventEnum.PACKAGE_BUY, this.updateView);
    this.hear(EventEnum.PACKAGE_BUY_RESULT, this.resultHandler);
  }

  /** Whether an offer lights the tab's dot. */
  protected isDue(_offer: Offer): boolean {
    return false;
  }

  protected override isSoldOut() {
    return false;
  }

  protected override buyHandler({ vo }: Offer) {
    this.buy(vo);
  }

  /** For a row that is claimed and has no price. */
  protected drawFree(row: OfferRow) {
    row.lb_cost.parent!.visible = false;
    row.btn_lq.label = '领取';
  }

  protected updateView({ id, list, end_time }: Rspd14318) {
    if (id !== this._type) return;
    this.showOffers(list);
    this.setDot(this._rows.array.some((offer) => this.isDue(offer)));
    showTimeLeft((this.view as unknown as { lb_time: Label }).lb_time, end_time);
  }

  private resultHandler({ id }: Rspd14319) {
    if (id === this._type) this.ask();
  }
}
