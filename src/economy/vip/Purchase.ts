import { time } from '../../engine/time/time';
import { VipModel } from './VipModel';

/** Milliseconds after a tap in which the server's answer may still start the payment. */
const PATIENCE = 5000;

/**
 * Pays real money for what is sold once. No server need tell that it was paid for, and the page may be behind: so the
 * server is asked at the tap, and only its answer starts the payment.
 */
export class Purchase {
  private _wanted: { product: number; since: number } | undefined;

  /** `ask` sends the question whose answer goes to `answered`. */
  constructor(private readonly _ask: () => void) {}

  begin(product: number) {
    if (this._isWaiting) return;
    this._wanted = { product, since: time.now() };
    this._ask();
  }

  /** `onSale`: the product that can still be bought. */
  answered(onSale: number | undefined) {
    const isPaid = this._isWaiting && this._wanted?.product === onSale;
    this._wanted = undefined;
    if (isPaid && onSale) VipModel.instance.pay(onSale);
  }

  /** The page was left, or has come anew. */
  forget() {
    this._wanted = undefined;
  }

  private get _isWaiting(): boolean {
    return !!this._wanted && time.now() - this._wanted.since < PATIENCE;
  }
}
