/*
 * Shows how many exchanges are left today and what one costs, and sends the exchange for one or
 * for all of them. The price comes from the mall table, the number left from the reply, which
 * updateView keeps in _leftTimes for the next tap. Both buttons share _exchange and differ in the
 * action they pass.
 */
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { follow } from '../../../core/screens/follow';
import { showShortage } from '../../../core/screens/show';
import type { Control } from '../../../engine/controls/Control';
import { exchangeUIUI } from '../../../layouts/actdailyUI/claimPages';
import { Activity, ExchangeAction, Rqst14307, type Rspd14307 } from '../../../protocol/activities';
import { MoneyTypeEnum } from '../../../protocol/things';
import { VipModel } from '../../vip/VipModel';
import { ActivityModel } from '../ActivityModel';
import { ActivityPage } from '../ActivityPage';

const NO_TIMES_LEFT = 225;

/** Gold into coins, a few times a day. */
export class DailyExchangeMediator extends ActivityPage<typeof exchangeUIUI> {
  private readonly _vo = ActivityModel.instance.mall.get(`${Activity.COINS}_1`);
  /**
   * Read from _vo, so it has to be declared after it; without a row in the table it is 0.
   */
  private readonly _price = this._vo?.cost.num ?? 0;
  private _leftTimes = 0;

  constructor(container: Control) {
    super(exchangeUIUI, container);
    this.onTap(this.view.btn_zc, this._exchange, ExchangeAction.ONCE);
    this.onTap(this.view.btn_qbzc, this._exchange, ExchangeAction.ALL);
  }

  protected override subscribe() {
    this.hear(EventEnum.COIN_EXCHANGE, this.updateView);
    this.restDuring([Rqst14307], [this.view.btn_zc, this.view.btn_qbzc]);
  }

  protected ask() {
    new Rqst14307(ExchangeAction.INFO).send();
  }

  private updateView({ surplus }: Rspd14307) {
    const { lb_num, lb_yb1, lb_yb2 } = this.view;
    this._leftTimes = surplus;
    // The total is the table's limit plus the VIP level's extra: 2 left, a limit of 5 and an extra
    // of 3 read 2/8.
    lb_num.text = `${surplus}/${(this._vo?.buy_limit ?? 0) + VipModel.instance.cur.buy_copper}`;
    lb_yb1.text = this._price;
    follow(lb_yb1, () =>
      showShortage(lb_yb1, !TipManager.checkMoney(this._price, MoneyTypeEnum.GOLD, false)),
    );
    lb_yb2.text = ActivityModel.instance.exchange?.reward ?? 0;
    this.setDot(false);
  }

  private _exchange(action: number) {
    // ALL is checked against the price of all that is left: at 10 each with 4 left, 40 gold.
    const times = action === ExchangeAction.ALL ? this._leftTimes : 1;
    // Also true until the first reply, as _leftTimes starts at 0.
    if (this._leftTimes < 1) TipManager.install.showTip(NO_TIMES_LEFT);
    else if (TipManager.checkMoney(this._price * times, MoneyTypeEnum.GOLD)) new Rqst14307(action).send();
  }
}
