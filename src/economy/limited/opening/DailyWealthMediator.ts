import { UserModel } from '../../../account/player/UserModel';
import type { Open_otherrewardVo } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { showMoney } from '../../../core/screens/show';
import { MoneyEnum } from '../../../core/values/MoneyEnum';
import { MoneyUtil } from '../../../core/values/MoneyUtil';
import type { Control } from '../../../engine/controls/Control';
import { wealthRowUI, wealthUIUI } from '../../../layouts/actlimitUI/openingPages';
import { grounds } from '../../../layouts/kit/look';
import { Opening, Rqst14322, type Rspd14322, WealthAction } from '../../../protocol/opening';
import { MoneyTypeEnum } from '../../../protocol/things';
import { ActivityModel } from '../../activity/ActivityModel';
import { ActivityPage } from '../../activity/ActivityPage';
import { showTimeLeft } from '../../activity/showTimeLeft';
import { askToTopUp, topUpTips } from '../../vip/askToTopUp';

const texts = { LEFT: 211, NEEDS_VIP: 286 };
const { GOLD } = MoneyTypeEnum;

/** The wealth god returns more gold than he is given, offer by offer. */
export class DailyWealthMediator extends ActivityPage<typeof wealthUIUI> {
  private _offer: Open_otherrewardVo | undefined;
  /** The first offer that isn't taken. */
  private _next = 0;

  private readonly _ladder = rows(
    this.view.list_a,
    rowOf(wealthRowUI, (row, { service_id, vip, rank, reward }: Open_otherrewardVo) => {
      row.img_bg.skin = (service_id === this._next ? grounds.chosen : grounds.card).skin;
      row.lb_vip.text = `VIP${vip}`;
      showMoney(row.lb_price, GOLD, rank);
      showMoney(row.lb_gain, GOLD, reward[0].num);
      row.img_ylq.visible = service_id < this._next;
    }),
  );

  constructor(container: Control) {
    super(wealthUIUI, container);
    this.view.img_yb.skin = MoneyEnum.getMoneyIconPath(GOLD);
    this.onTap(this.view.btn_dh, this._exchange);
  }

  protected override subscribe() {
    this.hear(EventEnum.WEALTH_INFO, this.updateView);
    this.restDuring([Rqst14322], [this.view.btn_dh]);
  }

  protected ask() {
    new Rqst14322(WealthAction.INFO).send();
  }

  private updateView({ id, surplus, end_time }: Rspd14322) {
    const { open_otherReward } = ActivityModel.instance;
    const offer = open_otherReward.get(`${Opening.WEALTH_GOD}_${id}`);
    if (!offer) return;
    this._offer = offer;
    this._next = surplus ? id : id + 1;
    const { lb_yb, lb_need, lb_num, btn_dh, lb_time } = this.view;
    lb_yb.text = offer.reward[0].num + MoneyUtil.moneyName(GOLD);
    lb_need.text = LanguageManager.getLang(texts.NEEDS_VIP) + offer.vip;
    lb_num.text = LanguageManager.getLang(texts.LEFT, surplus);
    btn_dh.label = String(offer.rank);
    btn_dh.gray = !surplus;
    this._ladder.array = [...open_otherReward.values()].filter(({ type }) => type === Opening.WEALTH_GOD);
    this.setDot(false);
    showTimeLeft(lb_time, end_time);
  }

  private _exchange() {
    if ((this._offer?.vip ?? 0) > (UserModel.instance.userData?.vip ?? 0)) askToTopUp(topUpTips.VIP_TOO_LOW);
    else new Rqst14322(WealthAction.EXCHANGE).send();
  }
}
