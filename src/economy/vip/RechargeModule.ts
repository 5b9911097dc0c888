import { UserModel } from '../../account/player/UserModel';
import { screens } from '../../config/screens';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { startPage } from '../../core/host/startPage';
import { screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { vipmainUIUI } from '../../layouts/modules/vipUI/vipUIUI';
import { LAST_FREE_VIP, Rqst12200, Rqst12206, type Rspd12200 } from '../../protocol/vip';
import { vipPages } from './openTopUps';
import { RechargeMediator } from './RechargeMediator';
import { VipMediator } from './VipMediator';
import { VipModel } from './VipModel';
import { yuan } from './yuan';

/** The smallest top-up, in yuan, brings all the free levels at once. */
const SMALLEST_TOP_UP = 6;

const pages = [
  { Page: VipMediator, title: screens.VIP.title },
  { Page: RechargeMediator, title: screens.RECHARGE.title },
];

/** The player's VIP level over the privileges or the top-ups. A page shows once the server has told the level. */
export class RechargeModule extends screen(vipmainUIUI) {
  override readonly returnsTo = [UIEnum.BAG, UIEnum.GENERAL_TRAIN];
  private _page = vipPages.PRIVILEGES;
  private readonly _made: UIBase[] = [];

  override show() {
    this._ask();
    this.view.img_bt.skin = `title/page_${pages[this._page].title}.png`;
    super.show();
  }

  override jump(page: number) {
    this._page = pages[page] ? page : vipPages.PRIVILEGES;
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.VIP_INFO, this.updateView);
    this.hear(EventEnum.PAID, this._ask);
    this.hear(EventEnum.UPDATE_VIP, this._ask);
    this.view.box_xb.visible = !!startPage.isqqmini;
    this.hear(EventEnum.UPDATE_QQ_STAR, this.updateQQStar);
  }

  protected override unSubscribe() {
    this._hidePages();
    this._page = vipPages.PRIVILEGES;
  }

  private _ask() {
    new Rqst12200().send();
    if (startPage.isqqmini) new Rqst12206(String(GameConfig.argsformat.session_key ?? '')).send();
  }

  updateView({ level, now_pay }: Rspd12200) {
    const { userData } = UserModel.instance;
    if (userData) userData.vip = level;
    this._hidePages();
    this._made[this._page] ??= new pages[this._page].Page(this.view);
    this._made[this._page].show();
    this._drawHead(level, now_pay);
  }

  updateQQStar(count: number) {
    this.view.lb_sl.text = count;
  }

  private _hidePages() {
    for (const page of this._made) page?.hide();
  }

  private _drawHead(level: number, paid: number) {
    const { view } = this;
    const { cur, max } = VipModel.instance;
    const isHighest = level >= max;
    const [reached, needed] = level < LAST_FREE_VIP ? [0, SMALLEST_TOP_UP] : [paid, cur.exp];
    view.fc_num.text = level;
    view.box_next.visible = !isHighest;
    view.lb_max.visible = isHighest;
    view.lb_pay.text = isHighest ? '' : yuan(Math.max(0, needed - reached));
    view.lb_vip.text = isHighest ? '' : `VIP${Math.max(LAST_FREE_VIP, level + 1)}`;
    if (isHighest) showProgress(view.pb_jdt, 1, 1, '');
    else showProgress(view.pb_jdt, reached, needed);
  }
}
