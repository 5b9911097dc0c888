import type { ServiceMallVo } from '../../config/activities';
import { LanguageManager } from '../../core/data/LanguageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { showCost, showItemCost } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import type { Entry } from '../../formats/layout';
import { GoodsSmallRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { offerRowUI } from '../../layouts/activity/parts';
import { Rqst14318, Rqst14319 } from '../../protocol/activities';
import { GoodsTypeEnum } from '../../protocol/things';
import { ActivityModel } from './ActivityModel';
import { ActivityPage } from './ActivityPage';

const NEEDS_VIP = 286;

/** An offer with the server's counter for it, whose meaning is each shop's own. */
export interface Offer {
  vo: ServiceMallVo;
  count: number;
}

export type OfferRow = LayoutOf<typeof offerRowUI>;

/**
 * A page of offers to buy, in a layout with an `offerList`. It asks with 14318 and buys with 14319 unless it says
 * otherwise, hands its reply's list to `showOffers`, and adds to `drawOffer` what its counters mean.
 */
export abstract class OfferPage<E extends Entry> extends ActivityPage<E> {
  protected readonly _rows: List<Offer>;

  constructor(entry: E, container: Control) {
    super(entry, container);
    const Row = rowOf(offerRowUI, (row, offer: Offer) => this.drawOffer(row, offer));
    this._rows = rows((this.view as unknown as { list_a: List }).list_a, Row);
  }

  protected ask() {
    new Rqst14318(this._type).send();
  }

  protected buy({ service_id, id }: ServiceMallVo) {
    new Rqst14319(service_id, id, 1, 0).send();
  }

  /** An offer that the table doesn't know is left out. */
  protected showOffers(list: readonly { id: number; count?: number }[]) {
    this._rows.array = list.flatMap(({ id, count = 0 }) => {
      const vo = ActivityModel.instance.mall.get(`${this._type}_${id}`);
      return vo ? [{ vo, count }] : [];
    });
  }

  protected isSoldOut({ vo, count }: Offer): boolean {
    return vo.limit > 0 && count >= vo.limit;
  }

  protected drawOffer(row: OfferRow, offer: Offer) {
    const { title, vip_limit, cost } = offer.vo;
    row.lb_bt.text = title;
    row.lb_vip.text = vip_limit > 0 ? LanguageManager.getLang(NEEDS_VIP) + vip_limit : '';
    this.drawGoods(row, offer);
    (cost.type === GoodsTypeEnum.MONEY ? showCost : showItemCost)(row.lb_cost, cost.id, cost.num);
    row.img_sq.visible = this.isSoldOut(offer);
    row.box_buy.visible = !row.img_sq.visible;
    this.onTap(row.btn_lq, this.buyHandler, offer);
  }

  protected drawGoods(row: OfferRow, { vo }: Offer) {
    showGoods(row.list_icon, vo.reward, { form: GoodsSmallRender });
  }

  protected buyHandler({ vo }: Offer) {
    const { type, id, num } = vo.cost;
    if (type === GoodsTypeEnum.MONEY ? TipManager.checkMoney(num, id) : TipManager.checkGoods(id, num))
      this.buy(vo);
  }
}
