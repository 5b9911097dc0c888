import type { RechargePayVo } from '../config/recharge';
import { GameConfig } from '../core/GameConfig';
import { ChannelAdapter } from '../core/host/ChannelAdapter';
import { argument } from '../core/host/startPage';
import { Turns } from '../core/net/Turns';
import { ONE_BUTTON } from '../core/prompts/AlertMediator';
import { TipManager } from '../core/prompts/TipManager';
import { Rqst14500, Rqst14501, Rqst14502, Rqst14504, Rqst14506, Rqst14508 } from '../protocol/channels';
import { game } from './game';

/** Each is an order of one of the channels. */
const ORDERS = [Rqst14500, Rqst14501, Rqst14502, Rqst14504, Rqst14506, Rqst14508];

/** What web hosts and app shells share: the payment under way, which each new one replaces. */
export abstract class PayingAdapter extends ChannelAdapter {
  protected _rechargeId = 0;
  /** In yuan. */
  protected _num = 0;

  override get product(): number {
    return this._rechargeId;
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
    this._rechargeId = id;
    this._num = product.pay;
    this.order(product);
  }

  /** The first step of a payment. */
  protected abstract order(product: RechargePayVo): void;

  /** Where nothing can be paid, operators see what would have been. */
  protected tellOperator(words: string) {
    if (GameConfig.isGM) TipManager.showAlert(`${words}${this._num}(${this._rechargeId})`, ONE_BUTTON);
  }
}
