/*
 * Waits for the page's SDK to be ready, then completes the login with the account id and session
 * it reports.
 */
import type { Payment } from '../../core/host/ChannelAdapter';
import { argument } from '../../core/host/startPage';
import { completeLogin, onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{
  vq_wy_sdk: {
    ready(options: { zIndex: number; pin: number }, done: () => void): void;
    getBaseData(): { appAccountId: string | number; session: string };
  };
}>();

/** TAMSIN knows the player once it is ready; its session proves the login and the orders. */
export class Tamsin extends PlatformH5Enum {
  protected override start() {
    const sdk = host.vq_wy_sdk;
    // The base data are read inside the callback, once the SDK has said it is ready. Without the
    // SDK no login starts here.
    sdk?.ready({ zIndex: 999, pin: 0 }, () => {
      const { appAccountId, session } = sdk.getBaseData();
      // The id may be a number, while the login takes text.
      completeLogin({ uid: String(appAccountId) }, { session });
    });
  }

  protected override order(payment: Payment) {
    this.askOrder(payment, argument('session'));
  }
}
