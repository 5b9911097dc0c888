import { timer } from '../../engine/time/time';
import { VipModel } from './VipModel';

/** Milliseconds after a tap in which the server's answer may still start the payment. */
const PATIENCE = 5000;

/**
 * Pays real money for what is sold once. No server need tell that it was paid for, and the page may be behind: so the
 * server is asked at the tap, and only its answer starts the payment.
 */
export class Purchase {
  private _wanted: number | undefined;

  /** `ask` sends the question whose answer goes to `answered`. */
  constructor(private readonly _ask: () => void) {}

  begin(product: number) {
    if (this._wanted !== undefined) return;
    this._wanted = product;
    timer.once(PATIENCE, this, this.forget);
    this._ask();
  }

  /** `onSale`: the product that can still be bought. */
  answered(onSale: number | undefined) {
    const isPaid = this._wanted === onSale;
    this.forget();
    if (isPaid && onSale) VipModel.instance.pay(onSale);
  }

  /** The page was left, or has come anew. */
  forget() {
    this._wanted = undefined;
    timer.clear(this, this.forget);
  }
}
