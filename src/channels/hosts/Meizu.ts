/*
 * Logs the player in with a token from the Meizu host. A failed request runs `init` again after a
 * pause, which leads back to `start`, until the host declines or the starts run out; the game then
 * goes on without an account.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { MessageManager } from '../../core/MessageManager';
import { TraceUtils } from '../../core/TraceUtils';
import { timer } from '../../engine/time/time';
import { completeLogin, onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

const MOST_STARTS = 20;
const RETRY = 200;
const DECLINED = 4;

const host = onPage<{
  mz: { getToken(request: object): void; setSurfaceSize?(width: number, height: number): void };
}>();

/** Meizu's game centre names the player with a token, which it may take a while to have. */
export class Meizu extends PlatformH5Enum {
  private _meizuId = 0;

  protected override start() {
    if (!host.mz) return TraceUtils.trace('The Meizu host is missing');
    if (!this._meizuId) host.mz.setSurfaceSize?.(GameConfig.gameWidth, GameConfig.gameHeight);
    // Starts 1 to 19 ask for a token; the 20th wraps the counter to 0 and gives up. At 0, a later
    // start opens a new round.
    this._meizuId = (this._meizuId + 1) % MOST_STARTS;
    if (!this._meizuId) return goOnWithoutAccount();
    host.mz.getToken({
      success: ({ token, uid }: { token: string; uid: string }) => completeLogin({ uid }, { token }),
      fail: ({ code }: { code: number }) =>
        code === DECLINED ? goOnWithoutAccount() : timer.once(RETRY, this, this.init),
      complete: () => TraceUtils.log('Meizu has answered'),
    });
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
  }
}

function goOnWithoutAccount() {
  MessageManager.event(EventEnum.INITED_UID);
}
