import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { TraceUtils } from '../../core/TraceUtils';
import { timer } from '../../engine/time/time';
import { game } from '../game';
import { settings } from '../settings';
import { completeLogin, LOGIN_RETRY, onPage } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

interface LoginResult {
  code: number;
  gameUserData?: { playerId: string; gameAuthSign: string; displayName: string; ts: string | number };
}

const host = onPage<{
  HwFastappObject: {
    gameLogin(request: string): void;
    savePlayerInfo(role: string): void;
    onGameLoginResult?(result: LoginResult): void;
    onSavePlayerInfoResult?(result: { code: number }): void;
  };
  showFloatWindow(): void;
  success: number;
}>();

/** Huawei's fast-app host takes JSON texts, and answers to handlers that are set on its object. */
export class Huawei extends PlatformH5Enum {
  protected override start() {
    const app = host.HwFastappObject;
    if (!app) return;
    app.onGameLoginResult = (result) => this._loggedIn(result);
    app.gameLogin(JSON.stringify({ appid: settings().appId, forceLogin: 1 }));
  }

  private _loggedIn({ code, gameUserData: user }: LoginResult) {
    if (code !== 0) return timer.once(LOGIN_RETRY, this, this.start);
    host.success = 0;
    if (user) {
      const { playerId: uid, gameAuthSign: sign, displayName, ts } = user;
      completeLogin({ uid, sign, ftime: GameConfig.parseInt(ts) }, { displayName });
    } else completeLogin({});
    host.showFloatWindow?.();
  }

  protected override entered() {
    const app = host.HwFastappObject;
    if (!app) return;
    const { sid: area, roleName: role } = GameConfig;
    app.onSavePlayerInfoResult = ({ code }) => TraceUtils.trace('savePlayerInfo', code);
    app.savePlayerInfo(JSON.stringify({ appid: settings().appId, area, rank: game.player().lv, role }));
  }

  override upadateLevel() {
    this.entered();
  }

  protected override order(payment: Payment) {
    this.askOrder(payment);
  }
}
