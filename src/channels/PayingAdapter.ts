import type { RechargePayVo } from '../config/recharge';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { ChannelAdapter, Payment } from '../core/host/ChannelAdapter';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { argument } from '../core/host/startPage';
import { MessageManager } from '../core/MessageManager';
import { Turns } from '../core/net/Turns';
import { ONE_BUTTON } from '../core/prompts/AlertMediator';
import { TipManager } from '../core/prompts/TipManager';
import { ORDERS } from '../protocol/channels';
import { game } from './game';

/** What web hosts and app shells share: payments, each product's one at a time. */
export abstract class PayingAdapter extends ChannelAdapter {
  /** The latest of each product. */
  private readonly _payments = new Map<number, Payment>();

  constructor() {
    super();
    MessageManager.on(EventEnum.TURN_ENDED, this, this._turnEnded);
  }

  /** Comes back to the server with the channel's confirmation. */
  extra({ product, yuan }: Payment): string {
    const { partid, sid, uid } = GameConfig;
    return [partid, argument('orderid'), product, sid, uid, yuan].join('|');
  }

  override pay(id: number) {
    const product = game.product(id);
    if (!product || this._payments.get(id)?.isUnderWay) return;
    const payment = new Payment(id, product.pay);
    this.takeUp(payment, () => this.order(payment, product), true);
  }

  /** Orders something for a payment, once no other order is under way. A mere tap doesn't wait for long. */
  protected takeUp(payment: Payment, order: () => void, isTap = false) {
    this._payments.set(payment.product, payment);
    const again = () => {
      MessageManager.off(EventEnum.TURN_ENDED, payment, again);
      // The answer that has ended the turn is handled first.
      queueMicrotask(() => this.takeUp(payment, order, isTap));
    };
    if (Turns.isUnderWay(...ORDERS)) MessageManager.on(EventEnum.TURN_ENDED, payment, again);
    else {
      payment.end();
      if (isTap && !payment.isFresh) return;
      PlatformEnum.ordered = payment;
      order();
    }
    if (Turns.isUnderWay(...ORDERS)) payment.hold(Number.POSITIVE_INFINITY);
  }

  /** Whatever became of the order: where it was made, the host is asked at once. */
  private _turnEnded(request: number) {
    if (ORDERS.some(({ id }) => id === request)) PlatformEnum.ordered?.end();
  }

  /** The first step of a payment. */
  protected abstract order(payment: Payment, product: RechargePayVo): void;

  /** Where nothing can be paid, operators see what would have been. */
  protected tellOperator(words: string, { product, yuan }: Payment) {
    if (GameConfig.isGM) TipManager.showAlert(`${words}${yuan}(${product})`, ONE_BUTTON);
  }
}
