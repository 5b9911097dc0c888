import { PlatformEnum } from '../../core/host/PlatformEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { Handler } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import { VipModel } from './VipModel';

/** Milliseconds after a tap in which the server's answer may still start the payment. */
const PATIENCE = 5000;

/** Asks whether to pay again for what may have been paid for already. */
const PAY_AGAIN = 933;

/**
 * Pays real money for what is sold once. No server need tell that it was paid for, and the page may be behind: so the
 * server is asked at the tap, and only its answer starts the payment. It too may not know yet: then the player is asked.
 */
export class Purchase {
  private _wanted: number | undefined;
  private _isSure = false;

  /** `ask` sends the question whose answer goes to `answered`. */
  constructor(private readonly _ask: () => void) {}

  begin(product: number, isSure = false) {
    if (this._wanted !== undefined) return;
    this._wanted = product;
    this._isSure = isSure;
    timer.once(PATIENCE, this, this.forget);
    this._ask();
  }

  /** `onSale`: the product that can still be bought. */
  answered(onSale: number | undefined) {
    const isWanted = this._wanted === onSale;
    this.forget();
    if (!isWanted || !onSale) return;
    if (this._isSure || !PlatformEnum.mayBePaid(onSale)) VipModel.instance.pay(onSale);
    else TipManager.install.showTip(PAY_AGAIN, Handler.create(this, this._again, [onSale]));
  }

  /** The page was left, or has come anew. */
  forget() {
    this._wanted = undefined;
    timer.clear(this, this.forget);
  }

  /** The confirmation may have come while the player thought about it. */
  private _again(product: number, isSure: boolean) {
    if (isSure) this.begin(product, true);
  }
}
