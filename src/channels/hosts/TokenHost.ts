import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { argument } from '../../core/host/startPage';
import { onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const host = onPage<Record<'Marlgame' | 'MoskSv', new (player: { uid: string; token: string }) => unknown>>();

/** Sallow and MOSK: their SDK is made of the page's token, at the first payment. */
export class TokenHost extends PlatformH5Enum {
  protected override order(payment: Payment) {
    const Sdk = ChannelFlags.isH5Sallow ? host.Marlgame : host.MoskSv;
    this.gamegd ??= Sdk && new Sdk({ uid: GameConfig.uid, token: argument('token') });
    this.askOrder(payment);
  }
}
