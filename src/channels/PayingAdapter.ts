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
  /** Comes back to the server with the channel's confirmation. */
  extra({ product, yuan }: Payment): string {
    const { partid, sid, uid } = GameConfig;
    return [partid, argument('orderid'), product, sid, uid, yuan].join('|');
  }

  override pay(id: number) {
    const product = game.product(id);
    if (!product || Payment.isResting(id)) return;
    const payment = new Payment(id, product.pay);
    this.takeUp(payment, () => this.order(payment, product));
  }

  /** Orders something for a payment, once no other order is with the server. */
  protected takeUp(payment: Payment, order: () => void) {
    const again = () => {
      MessageManager.off(EventEnum.TURN_ENDED, payment, again);
      // The answer that has ended the turn is handled first.
      queueMicrotask(() => this.takeUp(payment, order));
    };
    if (Turns.isUnderWay(...ORDERS)) return MessageManager.on(EventEnum.TURN_ENDED, payment, again);
    payment.end();
    PlatformEnum.ordered = payment;
    order();
  }

  /** The first step of a payment. */
  protected abstract order(payment: Payment, product: RechargePayVo): void;

  /** Where nothing can be paid, operators see what would have been. */
  protected tellOperator(words: string, { product, yuan }: Payment) {
    if (GameConfig.isGM) TipManager.showAlert(`${words}${yuan}(${product})`, ONE_BUTTON);
  }
}
