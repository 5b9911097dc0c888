import type { Payment } from '../../core/host/ChannelAdapter';
import { HostReward } from '../../protocol/channels';
import { game } from '../game';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{ H5API: { shareGame(text: string): void } }>();

/** The 4399 portal, which is also the development channel. It doesn't say how a share ended. */
export class Portal4399 extends PlatformH5Enum {
  override readonly needShare = true;

  override share() {
    if (!host.H5API) return;
    host.H5API.shareGame('');
    game.claim(HostReward.SHARE);
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
  }
}
