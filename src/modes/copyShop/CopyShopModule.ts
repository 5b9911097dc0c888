import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { copyshopTileUI, copyshopUI } from '../../layouts/copyUI/copyshopUI';
import {
  Rqst13502,
  Rqst13503,
  Rqst14404,
  Rqst14408,
  ShelfWish,
  ShopPage,
  type StruckCommodityList,
} from '../../protocol/copyShop';
import { MoneyTypeEnum } from '../../protocol/things';
import { CopyShopModel } from './CopyShopModel';
import { showSlot } from './showSlot';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    /** One of `ShopPage`. */
    COPY_SHOP: [page: number];
  }
}

const LIMIT = 60;

const shops = [
  { page: ShopPage.BOSS, coin: MoneyTypeEnum.INTEGRAL, Shelf: Rqst13502, Buy: Rqst13503 },
  { page: ShopPage.FIGHT_SOUL, coin: MoneyTypeEnum.RANK, Shelf: Rqst14404, Buy: Rqst14408 },
];

const model = CopyShopModel.instance;

/** One screen for two shops: nine things that can each be bought once, until the shelf is renewed. */
export class CopyShopModule extends screen(copyshopUI) {
  private _shop = shops[0];
  private readonly _shelf = rows(
    this.view.list,
    rowOf(copyshopTileUI, (tile, entry: StruckCommodityList) => {
      showSlot(tile, entry, this._shop.coin);
      tile.lb_num2.text = entry.num;
      tile.lb_need.text = `${LanguageManager.getLang(LIMIT)}(${entry.state}/1)`;
      tile.btn_buy.label = String(entry.price);
      tile.btn_buy.disabled = entry.state !== 0;
      this.onTap(tile.btn_buy, this.onBuyHandler, entry);
    }),
  );

  constructor() {
    super();
    const { refresh_cost } = model.configVo;
    showCost(this.view.lb_sl, MoneyTypeEnum.GOLD, refresh_cost, `X${refresh_cost}`);
    this.onTap(this.view.btn_sx, this.onFlushHandler);
  }

  override flushData(page: number) {
    const shop = shops.find((one) => one.page === page);
    if (!shop) return;
    this._shop = shop;
    // What was on the shelf at the last visit may be gone.
    model.rspd.delete(page);
    if (this.isShow) this._ask(ShelfWish.ASK);
    else this.show();
    this.update();
  }

  override jump(page: number) {
    this.flushData(page);
  }

  protected override subscribe() {
    // A purchase names only a slot, which may hold something else by then.
    this.restDuring([Rqst13502, Rqst14404], [this.view.btn_sx, this._shelf]);
    this.hear(EventEnum.OWNED_UPDATE, this.updateMoney);
    this.hear(EventEnum.COPY_SHOP_INFO_UPDATE, this.update);
    this.keepAsking(() => this._ask(ShelfWish.ASK));
  }

  protected override unSubscribe() {
    stopCountDown(this.view.lb_time);
  }

  private update() {
    const shelf = model.rspd.get(this._shop.page);
    if (shelf) this._shelf.array = shelf.list;
    else this._shelf.clear();
    countDown(this.view.lb_time, shelf?.time ?? 0, { ended: () => this._ask(ShelfWish.ASK) });
    this.updateMoney();
  }

  private updateMoney() {
    const { coin } = this._shop;
    this.view.img_hb.skin = MoneyEnum.getMoneyIconPath(coin);
    this.view.lb_hb.text = MoneyEnum.getNameByType(coin);
    this.view.lb_num.text = MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(coin));
  }

  private onBuyHandler({ state, price, pos }: StruckCommodityList) {
    if (state) TipManager.install.showTip(sharedTips.SOLD_OUT);
    else if (TipManager.checkMoney(price, this._shop.coin)) new this._shop.Buy(pos).send();
  }

  private onFlushHandler() {
    if (TipManager.checkMoney(model.configVo.refresh_cost, MoneyTypeEnum.GOLD)) this._ask(ShelfWish.REFRESH);
  }

  private _ask(wish: number) {
    new this._shop.Shelf(wish).send();
  }
}
