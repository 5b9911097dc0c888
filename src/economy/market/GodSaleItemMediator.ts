import { UserModel } from '../../account/player/UserModel';
import { type MarketEquipVo, MartType } from '../../config/market';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showProgress, showShortage } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import { Handler } from '../../engine/Handler';
import { GoodsModel } from '../../items/GoodsModel';
import { saleitemUIUI, saleRowUI } from '../../layouts/modules/muchgodUI/publicUIUI';
import { Rqst10801 } from '../../protocol/bag';
import { MarketSide, Rqst11106, Rqst11107 } from '../../protocol/market';
import { MoneyTypeEnum } from '../../protocol/things';
import { descriptionOf, showOffer } from '../mall/offer';
import { GodBuyTipMediator } from './GodBuyTipMediator';
import { Desk, MuchGodModel } from './MuchGodModel';

const texts = { AFTER_STAGE: 57, BUY: 58, COMPOSE: 59 };
const SOLD_OUT = 20;

const model = MuchGodModel.instance;

/** The equipment shop: materials, fragments that are composed once they are enough, and special offers. */
export class GodSaleItemMediator extends screen(saleitemUIUI) {
  private readonly _articles = rows(
    this.view.list,
    rowOf(saleRowUI, (row, article: MarketEquipVo) => this._drawRow(row, article)),
  );

  protected override subscribe() {
    MessageManager.event(EventEnum.UPDATE_GOD_MONEY, Desk.EQUIPMENT);
    this.hear(EventEnum.MARKET_SALE_INFO, this._draw);
    this.hear(EventEnum.OWNED_UPDATE, this._draw);
    this.view.tab_btn2.selectHandler = Handler.create(this, this._turn);
    this.view.tab_btn2.selectedIndex = 0;
    this.keepAsking(() => new Rqst11106().send());
  }

  protected override unSubscribe() {
    this.view.tab_btn2.selectedIndex = -1;
  }

  private _turn(index: number) {
    if (index < 0) return;
    this._draw();
    this._articles.scrollTo(0);
  }

  private _draw() {
    this._articles.array = model
      .getMarketEquipByType(this.view.tab_btn2.selectedIndex + 1)
      .filter((article) => !article.isSpecial || !isUsedUp(article));
  }

  private _drawRow(row: LayoutOf<typeof saleRowUI>, article: MarketEquipVo) {
    const record = showOffer(row.spr_item, row.lb_name, { ...article.offer, bindleCount: 1 }, row.img_bg);
    const { owned, needed, isFull } = fragmentsOf(article);
    // One tap buys the whole of a special offer.
    const times = article.isSpecial ? article.buy_count : 1;
    row.name = `article${article.id}`;
    row.lb_num.text = article.count * times;
    row.pgb_sj.visible = article.mart_type === MartType.FRAGMENT;
    row.lb_detail.visible = !row.pgb_sj.visible;
    row.lb_detail.text = descriptionOf(record);
    showProgress(row.pgb_sj, owned, needed);
    row.lb_limit.visible = article.isSpecial;
    row.lb_limit.text = LanguageManager.getLang(texts.AFTER_STAGE, article.buy_limit);
    showShortage(row.lb_limit, (UserModel.instance.userData?.stage ?? 0) <= article.buy_limit);
    showCost(row.lb_cost, MoneyTypeEnum.EQUIP, article.price * times);
    row.btn_gm.label = LanguageManager.getLang(isFull ? texts.COMPOSE : texts.BUY);
    row.btn_gm.gray = !isFull && isUsedUp(article);
    this.onTap(row.btn_gm, this.onBuyHandler, article);
  }

  private onBuyHandler(article: MarketEquipVo) {
    const { id, item_id, item_type, price, buy_count } = article;
    if (fragmentsOf(article).isFull) new Rqst10801(item_id, item_type).send();
    else if (!article.isSpecial) {
      this.child(GodBuyTipMediator).flushData(article);
    } else if (isUsedUp(article)) TipManager.install.showTip(SOLD_OUT);
    else if (TipManager.checkMoney(price * buy_count, MoneyTypeEnum.EQUIP))
      new Rqst11107(MarketSide.EQUIPMENT, id, buy_count).send();
  }
}

/** Without a limit, a special offer isn't sold at all. */
const isUsedUp = (article: MarketEquipVo) =>
  (article.isSpecial || article.buy_count > 0) && model.useTimes(article) >= article.buy_count;

function fragmentsOf({ mart_type, item_id }: MarketEquipVo) {
  const bag = GoodsModel.install;
  const [owned, needed] = [bag.getGoodsCount(item_id), bag.baseItem.get(item_id)?.fuse_num ?? 0];
  return { owned, needed, isFull: mart_type === MartType.FRAGMENT && owned > 0 && owned >= needed };
}
