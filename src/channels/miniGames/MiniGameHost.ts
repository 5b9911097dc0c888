import type { GameLoading } from '../../account/login/GameLoading';
import { GameConfig } from '../../core/GameConfig';
import { Global } from '../../core/Global';
import { startPage } from '../../core/host/startPage';
import { ClientSocket } from '../../core/net/ClientSocket';
import { TipManager } from '../../core/prompts/TipManager';
import { Entry, session } from '../../core/session';
import { TraceUtils } from '../../core/TraceUtils';
import { page } from '../../engine/browser/page';
import { stageSize } from '../../engine/stageSize';
import { timer } from '../../engine/time/time';
import { settings } from '../settings';
import { gate, loginArguments } from '../talk';

/** Milliseconds after which a login without an answer has failed. */
const PATIENCE = 20_000;

export interface LaunchOptions {
  referrerInfo?: { extraData?: { scene?: string } };
  query?: { scene?: string };
}

export interface LoginReply {
  data: string;
  sign: string;
  /** 0: the service still needs the player's profile. */
  auth?: number;
  session_key?: string;
  version?: number | string;
}

interface ProfileButton {
  onTap(tapped: (answer: { userInfo?: object }) => void): void;
  hide(): void;
  destroy(): void;
}

/** What both hosts offer. */
export interface MiniGameApi {
  getLaunchOptionsSync(): LaunchOptions;
  login(request: { success(answer: { code?: string; errMsg?: string }): void; fail(): void }): void;
  request(request: {
    url: string;
    data: object;
    success(answer: { data?: LoginReply }): void;
    fail(): void;
  }): void;
  getSetting(request: { success(answer: { authSetting?: Record<string, boolean> }): void }): void;
  getUserInfo(request: {
    withCredentials: true;
    success(answer: { encryptedData: string; iv: string }): void;
  }): void;
  createUserInfoButton(button: object): ProfileButton;
  showModal(dialog: object): void;
  showShareMenu(menu: object): void;
  onShareAppMessage(content: () => object): void;
  exit?(): void;
}

type Loader = Pick<GameLoading, 'baiduInit' | 'canResume' | 'suspend'>;

/**
 * A host that runs the game as a mini-game. There is no page address and no new page: the host's login code is traded
 * for signed page arguments, and a lost connection is mended in place.
 */
export abstract class MiniGameHost {
  protected launchDatas: LaunchOptions | undefined;
  private _loader: Loader | undefined;
  private _profile = { encryptData: '', iv: '' };
  private _btn: ProfileButton | undefined;
  /** Counts the logins: only the latest is heard. */
  private _attempt = 0;

  abstract get api(): MiniGameApi | undefined;
  /** Of the login on the login service. */
  protected abstract readonly path: string;

  start(loader: Loader) {
    this._loader = loader;
    Global.resume = () => this.reload();
    session.at = Entry.HOST;
    this.checkLogin();
  }

  reload() {
    TraceUtils.trace('reload', session.at, GameConfig.socketState);
    if (!this._loader?.canResume) return;
    this._loader.suspend();
    ClientSocket.close();
    this.checkLogin();
  }

  // ── Login

  checkLogin() {
    timer.once(PATIENCE, this, this._failed);
    try {
      this.launchDatas ??= this.api?.getLaunchOptionsSync();
      this.doLogin();
    } catch (error) {
      this._failed(String(error));
    }
  }

  protected doLogin() {
    const attempt = ++this._attempt;
    const latest =
      <A extends unknown[]>(run: (...args: A) => void) =>
      (...args: A) => {
        if (attempt === this._attempt) run(...args);
      };
    const fail = latest(() => this._failed());
    const replied = latest(({ data }: { data?: LoginReply }) => this._replied(data));
    const trade = latest(({ code, errMsg }: { code?: string; errMsg?: string }) => {
      if (!code) return this._failed(errMsg);
      const data = { code, scene: this.getSceneValue(), ...this._profile, ...this.loginFields() };
      this.api?.request({ url: settings().loginService + this.path, data, success: replied, fail });
    });
    this.api?.login({ success: gate()(trade), fail });
  }

  getSceneValue(): string {
    const { referrerInfo, query } = this.launchDatas ?? {};
    return String(referrerInfo?.extraData?.scene || query?.scene || '');
  }

  /** What the login service hears beyond the code, the scene and the profile. */
  protected loginFields(): object {
    return {};
  }

  private _replied(reply: LoginReply | undefined) {
    if (!reply?.data || !reply.sign) return this._failed();
    this._endAttempt();
    if (session.at === Entry.HOST) session.at = Entry.OUT;
    this.onMiniGameInit(reply);
    // A service that has seen the profile and asks again would ask for ever.
    if (reply.auth === 0 && !this._profile.encryptData) this.getUserInfo();
    else this._removeButton();
  }

  protected onMiniGameInit(reply: LoginReply) {
    const { miniGameAssets, miniGameServers } = settings();
    if (miniGameAssets) startPage.path = miniGameAssets;
    GameConfig.ws = startPage.wss ?? 'wss://';
    GameConfig.serverurl = `${miniGameServers}/index_h5.php`;
    this._loader?.baiduInit(loginArguments(reply));
  }

  /** Asks in the host's own dialog, for nothing of the game may be loaded yet. */
  private _failed(why = '') {
    this._endAttempt();
    TraceUtils.trace(`登录失败！${why}`);
    // Only the profile is lost: the player is in.
    if (session.at !== Entry.HOST) return;
    session.at = Entry.OUT;
    this.api?.showModal({
      title: '登录失败',
      content: '是否重新登录？',
      cancelText: '退出游戏',
      success: ({ confirm }: { confirm?: boolean }) => {
        if (!confirm) return this.api?.exit?.();
        session.at = Entry.HOST;
        this.checkLogin();
      },
    });
  }

  private _endAttempt() {
    this._attempt++;
    timer.clear(this, this._failed);
  }

  // ── The player's profile

  getUserInfo() {
    const success = gate()(({ encryptedData, iv }: { encryptedData: string; iv: string }) => {
      if (!encryptedData || this._profile.encryptData) return;
      this._profile = { encryptData: encryptedData, iv };
      this.checkLogin();
    });
    this.api?.getSetting({
      success: ({ authSetting }) => {
        if (authSetting?.['scope.userInfo']) this.api?.getUserInfo({ withCredentials: true, success });
        else this.showUserInfoBtn();
      },
    });
  }

  /** Only a tap may ask for the profile, so an invisible button takes the next one, wherever it falls. */
  showUserInfoBtn() {
    if (this._btn) return;
    this._btn = this.api?.createUserInfoButton({
      type: 'text',
      text: '',
      style: {
        left: 0,
        top: 0,
        width: stageSize.width,
        height: stageSize.height,
        lineHeight: 4,
        backgroundColor: '#ffffff00',
        color: '#ffffff',
        textAlign: 'center',
        fontSize: 16,
        borderRadius: 4,
      },
    });
    this._btn?.onTap(({ userInfo }) => {
      if (!userInfo) return;
      this._removeButton();
      this.getUserInfo();
    });
  }

  private _removeButton() {
    this._btn?.hide();
    this._btn?.destroy();
    this._btn = undefined;
  }

  // ── Sharing and paying

  /** One of the deployment's entries; without any, the game's title. */
  shareEntry(): { title: string; imageUrl: string } {
    const { shareInfos, title } = settings();
    const at = Math.floor((shareInfos.length / 3) * Math.random()) * 3;
    return { title: shareInfos[at] ?? title, imageUrl: shareInfos[at + 2] ?? '' };
  }

  /** Mini-games take no money on iOS; the player is told. */
  refusesIos(): boolean {
    if (page.system === 'ios') TipManager.install.showPrompt('IOS设备暂不支持充值,请联系客服！');
    return page.system === 'ios';
  }
}
