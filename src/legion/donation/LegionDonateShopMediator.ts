/*
 * Lists the shop's articles by rising id and opens the buying window for one of them. The list is
 * asked for on opening, and the event that follows fills the rows. A row works out from the
 * article and the legion's level whether it is locked or used up; the purchase itself is left to
 * the window under SHOP_BUY.
 */
import type { LeagueShopVo } from '../../config/legion';
import { EventEnum } from '../../core/EventEnum';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { descriptionOf, showOffer } from '../../economy/mall/offer';
import { layout } from '../../engine/build';
import { articleRowUI, leagueshopUIUI } from '../../layouts/league/leaguedonateUI';
import { Rqst13606 } from '../../protocol/legion';
import { byRisingId, LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { say } from '../wording';

const model = LegionModel.instance;

const lines = { PURCHASES_LEFT: 213, OPENS_AT: 214 };

class ArticleRow extends layout(articleRowUI) {
  draw(article: LeagueShopVo) {
    const { type, cost, times, count, open_lv } = article;
    // An article with open_lv 5 is locked at level 4 and open at level 5.
    const isLocked = open_lv > model.level;
    const item = showOffer(this.spr_item, this.lb_name, article);
    this.lb_tips.text = descriptionOf(item);
    showCost(this.lb_sh, type, cost);
    this.lb_gmtj.text = isLocked ? say(lines.OPENS_AT, open_lv) : '';
    // A times of 0 means no limit, so no count is shown. With times 3 and count 1, 2 are left.
    this.lb_gmcs.text = !isLocked && times ? say(lines.PURCHASES_LEFT, times - count) : '';
    // The limit has to be above 0 to count; otherwise an article without one would be used up at 0
    // >= 0.
    this.btn_gm.disabled = isLocked || (times > 0 && count >= times);
    // The article is known at drawing, so the tap is bound here.
    this.btn_gm.listen('tap', this, this.onBuyHandler, [article]);
  }

  onBuyHandler(article: LeagueShopVo) {
    UIManager.flushdata(UIEnum.SHOP_BUY, article);
  }
}

/** What legion coins buy. */
export class LegionDonateShopMediator extends screen(leagueshopUIUI) {
  private readonly _rows = rows(this.view.list_sp, ArticleRow);

  protected override subscribe() {
    this.hear(EventEnum.LEGION_SHOP_INFO, this.updateView);
    this.keepAsking(() => LegionProxy.install.askWithLevel(new Rqst13606()));
  }

  updateView() {
    this._rows.array = byRisingId(model.shopVos);
  }
}
