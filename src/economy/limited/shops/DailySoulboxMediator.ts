import { UserModel } from '../../../account/player/UserModel';
import type { Control } from '../../../engine/controls/Control';
import { soulboxUIUI } from '../../../layouts/actlimitUI/shopPages';
import { type Rspd14318, SOUL_BOX_PRODUCT } from '../../../protocol/activities';
import type { Offer, OfferRow } from '../../activity/OfferPage';
import { Purchase } from '../../vip/Purchase';
import { ShopPage } from './ShopPage';

/** The advancement pack: a payment opens its rows for the day. A row whose count is above 0 can be claimed. */
export class DailySoulboxMediator extends ShopPage<typeof soulboxUIUI> {
  private readonly _purchase = new Purchase(this.view, () => this.ask());
  private readonly _caption = this.view.btn_jh.label;
  /** The server's day on which the pack was last seen open. */
  private _activeOn = 0;

  constructor(container: Control) {
    super(soulboxUIUI, container);
    this.onTap(this.view.btn_jh, this.jhHandler);
  }

  protected override isDue({ count }: Offer) {
    return count > 0;
  }

  protected override drawOffer(row: OfferRow, offer: Offer) {
    super.drawOffer(row, offer);
    this.drawFree(row);
    row.box_buy.visible = offer.count > 0;
    row.img_wdc.visible = !row.box_buy.visible;
  }

  protected override updateView(rspd: Rspd14318) {
    if (rspd.id !== this._type) return;
    super.updateView(rspd);
    const { openDays } = UserModel.instance;
    // Claimed rows leave the list, so an empty one is a pack that was activated too.
    if (!rspd.list.length || rspd.list.some(({ count }) => count > 0)) this._activeOn = openDays;
    const isActive = this._activeOn === openDays;
    this.view.btn_jh.disabled = isActive;
    this.view.btn_jh.label = isActive ? '已激活' : this._caption;
    this._purchase.answered(isActive ? undefined : SOUL_BOX_PRODUCT);
  }

  private jhHandler() {
    this._purchase.begin(SOUL_BOX_PRODUCT);
  }
}
