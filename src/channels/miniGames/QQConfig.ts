/*
 * Adapts QQ's `qq` API to the common mini-game host. Before each login it reports the launch
 * options, which `checkLogin` has read by then, and it sends them again with the login code. The
 * reply sets the channel and the development switches before the base class starts the loader.
 */
import { GameConfig } from '../../core/GameConfig';
import { Http } from '../../core/net/Http';
import { TraceUtils } from '../../core/TraceUtils';
import { page } from '../../engine/browser/page';
import { settings } from '../settings';
import { onPage } from '../talk';
import { type LoginReply, type MiniGameApi, MiniGameHost } from './MiniGameHost';

export const shareTypes = { NOW: 0, MENU: 1 };

/** The mini-game runs as the WanBa channel. */
const CHANNEL = 8900;
const systems = { ANDROID: 1, IOS: 2 };

interface QQ extends MiniGameApi {
  shareAppMessage(content: object): void;
  requestPayment(payment: object): void;
}

/** QQ's mini-game host. */
export class QQConfig extends MiniGameHost {
  protected readonly path = '/qqminih5';

  get api() {
    return onPage<{ qq: QQ }>().qq;
  }

  protected override doLogin() {
    TraceUtils.trace('launch', this._launch);
    Http.send(`${settings().launchReport}/ondata`, { data: this._launch });
    super.doLogin();
  }

  protected override loginFields() {
    // Whatever isn't iOS counts as Android, development tools on a computer included.
    return { plat: page.system === 'ios' ? systems.IOS : systems.ANDROID, launch: this._launch };
  }

  protected override onMiniGameInit(reply: LoginReply) {
    // Only the number 0 or the text 'devtools' turns on `isGM` and `isLog`; the text '0' doesn't.
    const isDevelopment = reply.version === 0 || reply.version === 'devtools';
    GameConfig.argsformat.session_key = reply.session_key;
    GameConfig.partid = CHANNEL;
    GameConfig.isGM = isDevelopment;
    GameConfig.isLog = isDevelopment;
    super.onMiniGameInit(reply);
  }

  /** Shares at once, or says what the host's own menu shares. */
  showShareMenu(type: number) {
    const entry = this.shareEntry();
    // The menu keeps the entry picked above until the next call.
    if (type === shareTypes.NOW) this.api?.shareAppMessage(entry);
    else this.api?.onShareAppMessage(() => entry);
  }

  private get _launch(): string {
    return JSON.stringify(this.launchDatas ?? {});
  }
}
