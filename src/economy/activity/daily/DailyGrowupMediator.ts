/*
 * Shows the fund's rewards by level together with the button that buys it. Each GROWUO_INFO reply
 * redraws the rows, sets the button by its code and reports to the Purchase, which can in turn ask
 * for the page's data again.
 */
import { UserModel } from '../../../account/player/UserModel';
import type { Step } from '../../../config/activities';
import { sharedTips } from '../../../config/sharedTips';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import type { Control } from '../../../engine/controls/Control';
import { growupUIUI } from '../../../layouts/actdailyUI/claimPages';
import { FUND_PRODUCT, Rqst14315, type Rspd14315 } from '../../../protocol/activities';
import { Purchase } from '../../vip/Purchase';
import { ClaimPage } from '../ClaimPage';

const AT_LEVEL = 285;

/** The growth fund: paid for once, it returns gold level by level. */
export class DailyGrowupMediator extends ClaimPage<typeof growupUIUI> {
  private readonly _purchase = new Purchase(this.view, () => this.ask());
  /**
   * Taken before updateView can overwrite the label, so that the layout's own words can be put
   * back while code is 0.
   */
  private readonly _caption = this.view.btn_jh.label;

  constructor(container: Control) {
    super(growupUIUI, container, true);
    this.onTap(this.view.btn_jh, this.jhHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.GROWUO_INFO, this.updateView);
  }

  protected request(id: number) {
    return new Rqst14315(id);
  }

  protected caption({ lv }: Step) {
    return LanguageManager.getLang(AT_LEVEL, lv);
  }

  /**
   * Compares the level at the moment of the call: at level 29 a row with lv 30 gives the tip and
   * false, at 30 it gives true.
   */
  protected override mayClaim({ lv }: Step) {
    const isReached = UserModel.instance.level >= lv;
    if (!isReached) TipManager.install.showTip(sharedTips.LEVEL_TOO_LOW);
    return isReached;
  }

  private updateView({ list, code }: Rspd14315) {
    this.view.btn_jh.disabled = code !== 0;
    this.view.btn_jh.label = code ? '已激活' : this._caption;
    this.showClaims(list);
    // The product is named only while code is 0, the state in which the button can still be
    // tapped.
    this._purchase.answered(code ? undefined : FUND_PRODUCT);
  }

  private jhHandler() {
    this._purchase.begin(FUND_PRODUCT);
  }
}
