import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { argument } from '../../core/host/startPage';
import { PlatformH5Enum } from './PlatformH5Enum';

/** The Wifi channel has no software on the page: its orders repeat what the page's address said. */
export class Wifi extends PlatformH5Enum {
  protected override order(payment: Payment) {
    this.askOrder(payment, argument('game_id'), GameConfig.uid, argument('reserved'));
  }
}
