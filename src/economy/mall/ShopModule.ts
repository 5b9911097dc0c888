import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RecruitMediator } from '../../growth/recruit/RecruitMediator';
import { shoppublicUIUI } from '../../layouts/modules/shopUI/shopUIUI';
import { Rqst11100 } from '../../protocol/mall';
import type { Wanted } from './ShopBuyTipMediator';
import { ShopDiamondMediator, ShopGoldMediator } from './ShopGoodsMediator';
import { SUMMON_DOTS } from './ShopModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** A page of the mall wants the pop-up that buys; 0 closes it. */
    SHOP_BUY_TIP: [wanted: Wanted];
  }
}

/** The mall: summons, articles for gold, articles for diamonds. */
export class ShopModule extends screen(shoppublicUIUI) {
  private readonly _pages = new TabPages(this, this.view.tab_btn1, [
    RecruitMediator,
    ShopGoldMediator,
    ShopDiamondMediator,
  ]);

  protected override subscribe() {
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.hear(EventEnum.SHOP_BUY_TIP, this.showBuyTip);
    this.updateRedDot(SUMMON_DOTS);
    // Purchases count on every tab: the first one sells tickets.
    this.keepAsking(() => new Rqst11100().send());
  }

  protected override unSubscribe() {
    UIManager.hide(UIEnum.SHOP_BUY);
    UIManager.hide(UIEnum.CAREER_EXPLAIN);
  }

  override jump(page: number) {
    this._pages.open(page);
  }

  showBuyTip(wanted: Wanted) {
    if (wanted) UIManager.flushdata(UIEnum.SHOP_BUY, wanted);
    else UIManager.hide(UIEnum.SHOP_BUY);
  }

  updateRedDot(name: string) {
    if (name === SUMMON_DOTS) showDot(this.view.tab_btn1.items[0], UserModel.instance.getReddotStatus(name));
  }
}
