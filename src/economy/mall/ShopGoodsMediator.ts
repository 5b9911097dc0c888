import type { ShopBaseVo } from '../../config/mall';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showShortage } from '../../core/screens/show';
import { layout } from '../../engine/build';
import { articleUI, shopUIUI } from '../../layouts/modules/shopUI/shopUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { openTopUps } from '../vip/openTopUps';
import { descriptionOf, showOffer } from './offer';
import { ShopModel } from './ShopModel';

const PURCHASES_LEFT = 75;

class ArticleRow extends layout(articleUI) {
  draw(article: ShopBaseVo) {
    const { type, cost, bindleCount, times, count } = article;
    const record = showOffer(this.spr_item, this.lb_name, article, this.img_bg);
    this.name = `article${article.id}`;
    this.lb_detail.text = descriptionOf(record);
    this.lb_num.text = bindleCount;
    this.lb_limit.text = times ? LanguageManager.getLang(PURCHASES_LEFT, times - count) : '';
    this.btn_gm.gray = times > 0 && count >= times;
    showShortage(this.lb_limit, this.btn_gm.gray);
    showCost(this.lb_cost, type, cost);
    this.btn_gm.listen('tap', this, this._buy, [article]);
  }

  private _buy(article: ShopBaseVo) {
    MessageManager.event(EventEnum.SHOP_BUY_TIP, article);
  }
}

/** The mall's articles that cost one kind of money. */
abstract class ShopGoodsMediator extends screen(shopUIUI) {
  protected abstract readonly money: number;
  private readonly _articles = rows(this.view.list_sp, ArticleRow);

  protected override subscribe() {
    this.hear(EventEnum.SHOP_UPDATE_COUNT, this._draw);
    this.onTap(this.view.btn_gocz, openTopUps);
    this._draw();
  }

  protected override unSubscribe() {
    MessageManager.event(EventEnum.SHOP_BUY_TIP, 0);
  }

  private _draw() {
    this._articles.array = ShopModel.instance.getShopsByType(this.money);
  }
}

export class ShopGoldMediator extends ShopGoodsMediator {
  protected readonly money = MoneyTypeEnum.GOLD;
}

export class ShopDiamondMediator extends ShopGoodsMediator {
  protected readonly money = MoneyTypeEnum.DIAMOND;
}
