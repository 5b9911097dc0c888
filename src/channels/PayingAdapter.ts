import type { RechargePayVo } from '../config/recharge';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { ChannelAdapter, Payment } from '../core/host/ChannelAdapter';
import { argument } from '../core/host/startPage';
import { MessageManager } from '../core/MessageManager';
import { Turns } from '../core/net/Turns';
import { ONE_BUTTON } from '../core/prompts/AlertMediator';
import { TipManager } from '../core/prompts/TipManager';
import { ORDERS } from '../protocol/channels';
import { game } from './game';

/**
 * What web hosts and app shells share: payments, each with a product of its own until its host has answered. What runs
 * at a host's answer must therefore remember the payment, for `payment` may be another by then.
 */
export abstract class PayingAdapter extends ChannelAdapter {
  override payment = new Payment(0, 0);

  protected get _rechargeId(): number {
    return this.payment.product;
  }

  /** In yuan. */
  protected get _num(): number {
    return this.payment.yuan;
  }

  /** Comes back to the server with the channel's confirmation. */
  get extra(): string {
    const { partid, sid, uid } = GameConfig;
    return [partid, argument('orderid'), this._rechargeId, sid, uid, this._num].join('|');
  }

  /** An order under way would be confirmed with the product of the next. */
  override pay(id: number) {
    const product = game.product(id);
    if (!product || Turns.isUnderWay(...ORDERS)) return;
    this.payment = new Payment(id, product.pay);
    this.order(product);
  }

  /** Sends a further order for a payment, once no other is under way: the answers don't say whose they are. */
  protected takeUp(payment: Payment, order: () => void) {
    if (!Turns.isUnderWay(...ORDERS)) {
      this.payment = payment;
      return order();
    }
    const again = () => {
      MessageManager.off(EventEnum.TURN_ENDED, payment, again);
      // The answer that has ended the turn is handled first.
      queueMicrotask(() => this.takeUp(payment, order));
    };
    MessageManager.on(EventEnum.TURN_ENDED, payment, again);
  }

  /** The first step of a payment. */
  protected abstract order(product: RechargePayVo): void;

  /** Where nothing can be paid, operators see what would have been. */
  protected tellOperator(words: string) {
    if (GameConfig.isGM) TipManager.showAlert(`${words}${this._num}(${this._rechargeId})`, ONE_BUTTON);
  }
}
