import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { bossmainUIUI } from '../../layouts/copyUI/bossUI/bossmainUIUI';
import { BossState, type Rspd13500 } from '../../protocol/boss';
import { ShopPage } from '../../protocol/copyShop';
import { BossModel } from './BossModel';
import { BossPassMediator } from './BossPassMediator';
import { BossPKMediator } from './BossPKMediator';
import { BossProxy } from './BossProxy';

/** The lair of the timed boss. Its state decides which of the two pages lies over it. */
export class BossModule extends screen(bossmainUIUI) {
  override showBg = true;
  private readonly _waitPage = new BossPassMediator(this.view);
  private readonly _fightPage = new BossPKMediator(this.view);
  private _currentMediator: BossPassMediator | BossPKMediator | undefined;

  constructor() {
    super();
    this.onTap(this.view.btn_tips, this._openHelp);
    this.onTap(this.view.lb_shop, this._openShop);
  }

  protected override subscribe() {
    this.hear(EventEnum.BOSS_INFO, this._choosePage);
    this.keepAsking(() => BossProxy.instance.askState());
  }

  protected override unSubscribe() {
    this._currentMediator?.hide();
    this._currentMediator = undefined;
  }

  override hide() {
    if (!this.isShow) return;
    UIManager.hide(UIEnum.COPY_SHOP);
    super.hide();
  }

  private _choosePage(info: Rspd13500) {
    const page = info.state === BossState.UP ? this._fightPage : this._waitPage;
    if (page !== this._currentMediator) this._currentMediator?.hide();
    this._currentMediator = page;
    page.flushData(info);
    page.show();
  }

  private _openHelp() {
    UIManager.flushdata(UIEnum.PANEL_TIP, BossModel.instance.timedBoss.sm);
  }

  private _openShop() {
    UIManager.flushdata(UIEnum.COPY_SHOP, ShopPage.BOSS);
  }
}
