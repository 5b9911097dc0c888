/*
 * Connects the game's sharing and payments to QQ's mini-game API, with the analytics inherited
 * from `QZoneHost`. Paying takes two steps: `order` asks the server for an order, and `callBack`
 * opens the host's payment with the order id from the page arguments. Calls on `host.api` are
 * optional, so outside QQ they do nothing.
 */
import type { RechargePayVo } from '../../config/recharge';
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { Http } from '../../core/net/Http';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { HostReward } from '../../protocol/channels';
import { game } from '../game';
import { QQConfig, shareTypes } from '../miniGames/QQConfig';
import { settings } from '../settings';
import { gate, payEnded, payTips } from '../talk';
import { QZoneHost } from './QZoneHost';

const CANCELLED = -2;

/** Sharing and paying in QQ's mini-game host; `host` logs in. */
export class QQMiniGame extends QZoneHost {
  readonly host = new QQConfig();

  protected override start() {
    this.host.showShareMenu(shareTypes.MENU);
    this.host.api?.showShareMenu({
      showShareItems: ['qq', 'qzone'],
      // The default `{}` lets the host call back without an answer; `retCode` is then undefined
      // and nothing is claimed.
      success: ({ retCode }: { retCode?: number } = {}) => retCode === 0 && game.claim(HostReward.SHARE),
    });
  }

  override createRole() {
    super.createRole();
    Http.send(`${settings().loginService}/qqminidata`, { uid: GameConfig.uid });
  }

  override share() {
    // Registered before the share is opened. The reward is claimed when the host asks for the
    // content, and an entry is picked anew each time.
    this.host.api?.onShareAppMessage(() => {
      game.claim(HostReward.SHARE);
      return this.host.shareEntry();
    });
    this.host.showShareMenu(shareTypes.NOW);
  }

  protected override order(payment: Payment, { zoneid1 }: RechargePayVo) {
    // On iOS `refusesIos` has already told the player why, so no order is sent.
    if (!this.host.refusesIos()) this.askOrder(payment, argument('session_key'), String(zoneid1));
  }

  override callBack(payment: Payment) {
    // One gate wraps both answers, as they settle the same payment.
    const first = gate();
    this.host.api?.requestPayment({
      orderId: argument('orderid'),
      yuan: payment.yuan,
      extra: this.extra(payment),
      success: first(() => this.tellPaid(payment)),
      fail: first(({ errCode }: { errCode: number }) => {
        if (errCode === CANCELLED) return payEnded(payment, payTips.CANCELLED);
        TipManager.showAlert('支付失败', ONE_BUTTON);
        PlatformEnum.payEnded(payment, false);
      }),
    });
  }
}
