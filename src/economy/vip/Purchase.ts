import { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { TWO_BUTTONS } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { whereabouts } from '../../core/screens/whereabouts';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import { VipModel } from './VipModel';

/** Milliseconds after a tap in which the server's answer may still start the payment. */
const PATIENCE = 5000;

/** The client's own question: a server's table of tips needn't hold it. */
const PAY_AGAIN = '上一笔付款可能还在确认，到账后会自动发放。确定要再付一次吗？';

/**
 * Pays real money for what is sold once. No server need tell that it was paid for, and the page may be behind: so the
 * server is asked at the tap, and only its answer starts the payment. It too may not know yet: then the player is asked.
 * Whoever has left the page by then pays nothing.
 */
export class Purchase {
  private _wanted: number | undefined;
  private _isSure = false;
  /** The player's whereabouts at the tap. */
  private _tappedAt = 0;

  /** `_view` is the page's. `_ask` sends the question whose answer goes to `answered`. */
  constructor(
    private readonly _view: Control,
    private readonly _ask: () => void,
  ) {}

  begin(product: number, isSure = false) {
    if (this._wanted !== undefined) return;
    this._wanted = product;
    this._isSure = isSure;
    this._tappedAt = whereabouts.page;
    timer.once(PATIENCE, this, this._forget);
    timer.frameLoop(1, this, this._watch);
    this._ask();
  }

  /** `onSale`: the product that can still be bought. */
  answered(onSale: number | undefined) {
    const isWanted = this._wanted === onSale;
    this._forget();
    if (!isWanted || !onSale || Payment.isResting(onSale)) return;
    if (this._isSure || !PlatformEnum.mayBePaid(onSale)) VipModel.instance.pay(onSale);
    else TipManager.showAlert(PAY_AGAIN, TWO_BUTTONS, Handler.create(this, this._again, [onSale]));
  }

  /** Looks once a frame, as a page that only asks anew is taken off and put back at once. */
  private _watch() {
    if (!this._view.onStage || whereabouts.page !== this._tappedAt) this._forget();
  }

  private _forget() {
    this._wanted = undefined;
    timer.clear(this, this._forget);
    timer.clear(this, this._watch);
  }

  /** The confirmation may have come while the player thought about it. */
  private _again(product: number, isSure: boolean) {
    if (isSure) this.begin(product, true);
  }
}
