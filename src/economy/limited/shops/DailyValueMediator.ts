import { LanguageManager } from '../../../core/data/LanguageManager';
import { TipManager } from '../../../core/prompts/TipManager';
import type { Control } from '../../../engine/controls/Control';
import { GoodsSeletNameRender } from '../../../items/cells/forms';
import { showGoods } from '../../../items/cells/strip';
import { valuepackageUI } from '../../../layouts/actlimitUI/shopPages';
import { Rqst14319 } from '../../../protocol/activities';
import type { Offer, OfferRow } from '../../activity/OfferPage';
import { ShopPage } from './ShopPage';

const texts = { LEFT: 75, CHOOSE_FIRST: 292 };
const WITHOUT_CHOICE = 3;
const GAP_OF_CELLS = 40;

/** Packs of which the player chooses one reward. A row's count is how often it was bought. */
export class DailyValueMediator extends ShopPage<typeof valuepackageUI> {
  /** By offer, the place of its chosen reward, from 1. */
  private readonly _chosen = new Map<number, number>();

  constructor(container: Control) {
    super(valuepackageUI, container);
  }

  protected override isDue({ vo, count }: Offer) {
    return count < vo.buy_limit;
  }

  protected override drawOffer(row: OfferRow, offer: Offer) {
    super.drawOffer(row, offer);
    row.lb_hc.text = LanguageManager.getLang(texts.LEFT, offer.vo.buy_limit - offer.count);
    row.btn_lq.gray = !this.isDue(offer);
  }

  protected override drawGoods(row: OfferRow, { vo }: Offer) {
    const cells = showGoods(row.list_icon, vo.reward, { form: GoodsSeletNameRender, gap: GAP_OF_CELLS });
    cells.forEach((cell, index) => {
      cell.select = this._chosen.get(vo.id) === index + 1;
      this.onTap(cell, this._choose, vo.id, index + 1);
    });
  }

  protected override buyHandler({ vo: { service_id, id, cost } }: Offer) {
    const choose = id === WITHOUT_CHOICE ? 1 : this._chosen.get(id);
    if (!choose) TipManager.install.showPrompt(LanguageManager.getLang(texts.CHOOSE_FIRST));
    else if (TipManager.checkMoney(cost.num, cost.id)) new Rqst14319(service_id, id, 1, choose).send();
  }

  private _choose(id: number, place: number) {
    this._chosen.set(id, place);
    this._rows.refresh();
  }
}
