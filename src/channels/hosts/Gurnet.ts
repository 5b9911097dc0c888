import type { Payment } from '../../core/host/ChannelAdapter';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{ WebViewJavascriptBridge: { callHandler(name: string, values: object): void } }>();

/** The GURNET app lays its tool bar over the game when asked. */
export class Gurnet extends PlatformH5Enum {
  protected override start() {
    showToolBar();
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
    showToolBar();
  }
}

function showToolBar() {
  host.WebViewJavascriptBridge?.callHandler('showToolBar', { right: 50, top: 50 });
}
