/*
 * Makes the host's SDK object once, keeps it in `gamegd` across repeated starts, and sends the
 * player's uid as the first text of an order.
 */
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { settings } from '../settings';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<{ tindgame(options: { app_key: string }): unknown }>();

/** Orskel's SDK is made at the start. */
export class Orskel extends PlatformH5Enum {
  protected override start() {
    this.gamegd ??= host.tindgame?.({ app_key: settings().appKey });
  }

  protected override order(payment: Payment) {
    this.askOrder(payment, GameConfig.uid);
  }
}
