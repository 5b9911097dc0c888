import type { RechargePayVo } from '../../config/recharge';
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument, startPage } from '../../core/host/startPage';
import { TraceUtils } from '../../core/TraceUtils';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { askPage } from '../../engine/browser/askPage';
import { Rqst14508 } from '../../protocol/channels';
import { MoneyTypeEnum } from '../../protocol/things';
import { PayingAdapter } from '../PayingAdapter';
import { payEnded, payTips } from '../talk';

const GOLD_A_YUAN = 10;

/** What the player is told of the checkout's answer, or of a page that was left without one. Others only close it. */
const outcomes = new Map<unknown, number>([
  [undefined, payTips.UNANSWERED],
  ['paid', payTips.PAID],
  ['failed', payTips.FAILED],
  ['refused', payTips.CANCELLED],
]);

/**
 * A host that loads the game as a web page. By itself this serves the channels that have no software; each host adds
 * what it offers. Payments go to the start page's `checkout`, unless the host has a way of its own.
 */
export class PlatformH5Enum extends PayingAdapter {
  get productName(): string {
    return MoneyUtil.moneyName(MoneyTypeEnum.GOLD);
  }

  productDec({ yuan }: Payment): string {
    return `${yuan * GOLD_A_YUAN}${this.productName}`;
  }

  override init() {
    TraceUtils.trace('channel', GameConfig.partid);
    this.start();
  }

  /** The visit counts even where the host fails. */
  override login() {
    try {
      this.entered();
    } finally {
      super.login();
    }
  }

  override callBack(payment: Payment) {
    if (!startPage.checkout) return payEnded(payment, payTips.FAILED);
    const order = new URLSearchParams({
      order: argument('orderid'),
      sign: argument('sign'),
      time: argument('time'),
      name: this.productName,
      description: this.productDec(payment),
      extra: this.extra(payment),
    });
    askPage(`${startPage.checkout}#${order}`, '返回游戏', (outcome) => {
      const tip = outcomes.get(outcome);
      if (tip) payEnded(payment, tip);
      else PlatformEnum.payEnded(payment, true);
    });
  }

  /** Starts the host's software. */
  protected start() {}

  /** Tells the host that the player is in the game. */
  protected entered() {}

  protected order(payment: Payment, _product: RechargePayVo) {
    this.tellOperator('H5充值：', payment);
  }

  /** Asks the server for an order; the three texts are the host's own. */
  protected askOrder({ product }: Payment, first = '', second = '', third = '') {
    new Rqst14508(first, second, third, product).send();
  }
}
