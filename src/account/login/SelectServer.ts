import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { startPage } from '../../core/host/startPage';
import { MessageManager } from '../../core/MessageManager';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { build } from '../../engine/build';
import { FadeOut } from '../../engine/FadeOut';
import { Handler } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import { loginUI } from '../../layouts/loginUI';
import { LogGesture } from './LogGesture';
import { hostOf } from './meizu';
import { askRecommended, chooseServer, type ServerRow, serverStates, stateIcons } from './recommendedServer';
import { ScenePage } from './ScenePage';

declare module '../../core/EventEnum' {
  interface EventArgs {
    SERVER_SELECTED: [];
  }
}

/** Attempts at the recommended server, and the time between them. */
const MAX_VALUE = 20;
const RETRY = 500;

const ROOM = 600;
const NOTICE_X = 18;

/** The last page before the game: the chosen server, and the button that starts. */
export class SelectServer extends ScenePage {
  private readonly _view = build(loginUI);
  private _index = 0;
  private readonly _logGesture = new LogGesture();

  constructor() {
    super(ROOM);
    const { btn_xf, btn_ksyx, btn_notice, img_lg, lb_wb } = this._view;
    btn_xf.listen('tap', this, this.selectedHandler);
    btn_ksyx.listen('tap', this, this.startHandler);
    btn_notice.listen('tap', this, this.onNoticeHandler);
    btn_notice.visible = !startPage.notice;
    img_lg.listen('tap', this._logGesture, this._logGesture.tap);
    lb_wb.visible = ChannelFlags.isH5WanBa;
    this._showPublisher();
    img_lg.skin = `${GameConfig.otherPath}${ChannelFlags.isNuddle ? 'logo2.png' : 'logo.png'}`;
    MessageManager.on(EventEnum.SERVER_SELECTED, this, this.recommendHandler);
    MessageManager.on(EventEnum.INITED_UID, this, this.onInitedUid);
    PlatformEnum.initLogin();
  }

  /** Two editions name their publisher; the words are settings of the edition. */
  private _showPublisher() {
    const { lb_tips1, lb_tips2, lb_tips3 } = this._view;
    const isShown = (ChannelFlags.isCorvaleZK || ChannelFlags.isBriskoZK) && !ChannelFlags.isNuddle;
    for (const line of [lb_tips1, lb_tips2, lb_tips3]) line.visible = isShown;
    const data = startPage.publication;
    if (!ChannelFlags.isCorvaleZK || !data) return;
    lb_tips1.text = `审批文号：${data.approval}，ISBN ${data.isbn}`;
    lb_tips2.text = `著作权人：${data.owner}，登记号：${data.registration}`;
    lb_tips3.text = `出版单位：${data.publisher}`;
  }

  override getView() {
    return this._view;
  }

  override layout() {
    super.layout();
    this._view.btn_notice.x = this.left + NOTICE_X;
  }

  override show() {
    super.show();
    this._index = 0;
    const known = GameConfig.serverDatas as ServerRow | undefined;
    if (known) this.recommendComplete(known);
    else this.getCommondServer();
  }

  // ── The recommended server

  getCommondServer() {
    if (!GameConfig.partid) return this._failed();
    askRecommended(
      (server) => this.recommendComplete(server),
      () => this._failed(),
    );
  }

  private _failed() {
    if (!this.isShow) return;
    this._index++;
    if (this._index >= MAX_VALUE) TipManager.showAlert(LoginFont.logintip5, ONE_BUTTON);
    else timer.once(RETRY, this, this.getCommondServer);
  }

  recommendComplete(server: ServerRow | undefined) {
    if (!this.isShow) return;
    if (!server?.sid) return this._failed();
    chooseServer(server);
    this.recommendHandler();
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(7, '进入登陆界面');
  }

  /** Draws the chosen server. Nothing is recommended after that. */
  recommendHandler() {
    timer.clear(this, this.getCommondServer);
    const { lb_qf, img_zt } = this._view;
    lb_qf.text = `${PlatformEnum.getServerID()}${LoginFont.fu}${GameConfig.serverName}`;
    img_zt.skin =
      stateIcons[GameConfig.serverState ?? serverStates.CLOSED] ?? stateIcons[serverStates.CLOSED];
  }

  onInitedUid() {
    if (GameConfig.localUid !== GameConfig.uid) this.getCommondServer();
  }

  // ── Buttons

  selectedHandler() {
    if (this._opensLater()) this._tellOpening();
    else UIManager.show(UIEnum.SERVER_LIST);
  }

  onNoticeHandler() {
    UIManager.swap(UIEnum.NOTICE);
  }

  startHandler() {
    const { sid, server, serverState, localUid, uid } = GameConfig;
    if (!sid || !server) return alert(LoginFont.logintip5);
    if (this._opensLater()) return this._tellOpening();
    if (serverState === serverStates.CLOSED) return alert(LoginFont.tip1);
    if (localUid !== uid) return ChannelFlags.isH5MeiZu ? this.checkMeiZu() : alert(LoginFont.tip5, logIn);
    if (!uid || uid === '0')
      return alert('游戏登陆中', ChannelFlags.isH5MeiZu ? () => this.checkMeiZu() : logIn);
    MessageManager.event(EventEnum.START_GAME);
  }

  private _opensLater(): boolean {
    const { serverState, serverOpenTime = 0 } = GameConfig;
    return serverState === serverStates.CLOSED && Math.floor(Date.now() / 1000) < serverOpenTime;
  }

  private _tellOpening() {
    const time = DateUtils.dateFormat('Y年M月D日 h:m', (GameConfig.serverOpenTime ?? 0) * 1000);
    alert(`首服于${time}开启`);
  }

  /** The Meizu host tells who plays only when it is asked. */
  checkMeiZu() {
    hostOf(globalThis)?.getToken({
      success: ({ token, uid }) => {
        GameConfig.argsformat.token = token;
        GameConfig.uid = uid;
      },
      fail: ({ code }) => {
        const declined = 4;
        if (code === declined) hostOf(globalThis)?.exit();
        else alert(LoginFont.tip5);
      },
    });
  }

  override destory() {
    super.destory();
    timer.clearAll(this);
    MessageManager.off(EventEnum.SERVER_SELECTED, this, this.recommendHandler);
    MessageManager.off(EventEnum.INITED_UID, this, this.onInitedUid);
    FadeOut.destroy(this._view);
    LoaderManager.clearRes(`${GameConfig.uiPath}${this.name}.atlas`);
  }
}

function alert(text: string, confirmed?: () => void) {
  TipManager.showAlert(text, ONE_BUTTON, confirmed && Handler.create(undefined, confirmed));
}

/** Who has closed a shell's login would wait for it in vain. */
function logIn() {
  if (!GameConfig.uid) PlatformEnum.initLogin();
}
