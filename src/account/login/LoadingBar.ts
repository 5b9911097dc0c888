import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { Global } from '../../core/Global';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { startPage } from '../../core/host/startPage';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Entry, session } from '../../core/session';
import { TraceUtils } from '../../core/TraceUtils';
import { storage } from '../../engine/browser/storage';
import { build } from '../../engine/build';
import type { Touch } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { loadingUIUI } from '../../layouts/loadingUIUI';
import { LogGesture } from './LogGesture';
import { askRecommended, chooseServer, type ServerRow } from './recommendedServer';
import { ScenePage } from './ScenePage';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    /** With any number it says that the server is being connected. */
    LOADING_BAR: [connecting?: number];
  }
}

/** The wait for an account can't be measured: the upper bar goes to its end in steps of this size. */
const MAX_VALUE = 20;
const STEP = 10;
const RATE = 0.05;
const STEP_TIME = 1000;

const RETRY = 1000;
const LABEL_FRAMES = 20;

/** The lower bar, while nothing is loaded, runs full again and again within this many milliseconds. */
const LONGEST_LOOP = 100;
const SHORTEST_LOOP = 20;

/** Height of the bars on the screen: on the open water of the backdrop. */
const BARS = 940;
const BARS_WANBA = 870;

/**
 * Progress is only known file by file. Between two of them the bar creeps on, ever more slowly, towards this share of
 * what is left, so that a large file doesn't look like a standstill.
 */
const CREEP = { share: 0.7, step: 0.012, every: 100 };

const STORY = 0;

const ROOM = 600;

/**
 * The page between the start and the game: it waits for the account and a server, then opens the server choice; later
 * it shows how far the game has loaded.
 */
export class LoadingBar extends ScenePage {
  private readonly _view = build(loadingUIUI);
  private _step = 0;
  private readonly _logGesture = new LogGesture();
  /** What the running load last reported. */
  private _reported = 1;

  constructor() {
    super(ROOM);
    const { lb_jdts, lb_djsx, box_1, prb_jdt, prb_jdt1 } = this._view;
    lb_jdts.listen('tap', this, this._refresh);
    this._view.listen('tap', this, this.showLog);
    MessageManager.on(EventEnum.LOAD_PROGRESS, this, this.progressHandler);
    lb_djsx.text = LoginFont.connct;
    box_1.visible = false;
    prb_jdt.value = 0;
    prb_jdt1.value = 0;
    this._dress();
  }

  /** Some editions have a backdrop of their own. */
  private _dress() {
    const { img_bg, img_logo, lb_dlts, lb_djsx, box_jd } = this._view;
    if (ChannelFlags.isGoogleZK) img_bg.skin = 'loadingUI/bg1.jpg';
    box_jd.y = ChannelFlags.isH5WanBa ? BARS_WANBA : BARS;
    if (!ChannelFlags.isH5WanBa) return;
    img_bg.skin = 'loadingUI/bg_wb.jpg';
    img_logo.visible = false;
    lb_dlts.stroke = 3;
    lb_djsx.stroke = 3;
  }

  override getView() {
    return this._view;
  }

  override show() {
    MessageManager.on(EventEnum.INITED_UID, this, this.onInitUIDHandler);
    super.show();
    this.flushData();
    if (UIManager.isShow(UIEnum.TENCENT_LOGIN)) Stage.root.setChildIndex(this._view, 0);
  }

  override flushData(connecting?: number) {
    const { lb_djsx, prb_jdt, box_1 } = this._view;
    if (connecting !== undefined) {
      lb_djsx.text = LoginFont.connct;
      lb_djsx.visible = true;
      this.show();
      return;
    }
    prb_jdt.value = 0;
    // Once the player is on the way in, it only tells how far a load is.
    box_1.visible = session.at === Entry.OUT;
    if (!box_1.visible) lb_djsx.text = session.isLoggedIn ? LoginFont.loading : LoginFont.connct;
    else if (GameConfig.uid) this.onInitUIDHandler();
    else this.showUID();
  }

  override hide() {
    if (!this.isShow) return;
    super.hide();
    this._stopBars();
    timer.clear(this, this.getCommondServer);
    MessageManager.off(EventEnum.INITED_UID, this, this.onInitUIDHandler);
  }

  override destory() {
    super.destory();
    Global.clearProgressHandler();
    MessageManager.off(EventEnum.LOAD_PROGRESS, this, this.progressHandler);
    this._view.destroy();
    LoaderManager.clearRes(`${GameConfig.uiPath}${this.name}.atlas`);
  }

  progressHandler(fraction: number, type = 1) {
    const goesOn = fraction > this._reported;
    this._reported = fraction;
    const text = type === STORY ? LoginFont.plot : LoginFont.loading;
    this._showProgress(text, goesOn ? Math.max(fraction, this._view.prb_jdt.value) : fraction);
    if (this.isShow) timer.loop(CREEP.every, this, this._creep, [text]);
  }

  private _creep(text: string) {
    const { value } = this._view.prb_jdt;
    const limit = this._reported + (1 - this._reported) * CREEP.share;
    if (value < limit) this._showProgress(text, value + (limit - value) * CREEP.step);
  }

  private _showProgress(text: string, fraction: number) {
    const { lb_djsx, prb_jdt } = this._view;
    lb_djsx.text = `${text}${Math.floor(fraction * 100)}%`;
    prb_jdt.value = fraction;
  }

  // ── Waiting for the account

  private showUID() {
    this._view.prb_jdt1.value = 0;
    this._step = 0;
    this._fillTo(this._nextTarget(), this.checkRate);
    this._startBars();
    this.getCommondServer();
  }

  private checkRate() {
    if (GameConfig.uid) return this.onInitUIDHandler();
    if (this._step < MAX_VALUE) {
      this._step += STEP;
      this._fillTo(this._nextTarget(), this.checkRate);
      return;
    }
    this.onTweenCompleteHandler();
  }

  private _nextTarget(): number {
    return this._step * RATE + RATE * Math.random();
  }

  private onInitUIDHandler() {
    // What was recommended before the account was known may be no server of its own.
    GameConfig.serverDatas = undefined;
    this._fillTo(1, this.onTweenCompleteHandler);
    this._startBars();
    this.getCommondServer();
  }

  private _fillTo(value: number, then: (this: LoadingBar) => void) {
    Tween.clearAll(this._view.prb_jdt1);
    Tween.to(this._view.prb_jdt1, { value }, STEP_TIME, ease.linear, Handler.create(this, then));
  }

  private _startBars() {
    this.loopRate();
    timer.frameLoop(LABEL_FRAMES, this, this.updateRateLabel);
  }

  private loopRate() {
    const bar = this._view.prb_jdt;
    Tween.clearAll(bar);
    bar.value = Math.random();
    const duration = Math.ceil(LONGEST_LOOP * bar.value) + SHORTEST_LOOP;
    Tween.to(bar, { value: 1 }, duration, ease.linear, Handler.create(this, this.loopRate));
  }

  private updateRateLabel() {
    const { lb_djsx, prb_jdt1 } = this._view;
    lb_djsx.text = `${LoginFont.loading}${Math.floor(prb_jdt1.value * 100)}%`;
  }

  private _stopBars() {
    Tween.clearAll(this._view.prb_jdt);
    Tween.clearAll(this._view.prb_jdt1);
    timer.clear(this, this.updateRateLabel);
    timer.clear(this, this._creep);
  }

  private onTweenCompleteHandler() {
    this._view.prb_jdt1.value = 1;
    this._view.prb_jdt.value = 1;
    this.updateRateLabel();
    this._stopBars();
    if (ChannelFlags.isH5WanBa && this._startsAtOnce()) return;
    UIManager.show(UIEnum.SELECT_SERVER);
    UIManager.after(UIEnum.SELECT_SERVER, () => this.hide());
  }

  // ── The recommended server

  getCommondServer() {
    if (!this.isShow) return;
    if (!GameConfig.partid) return this._askAgain();
    askRecommended(
      (server) => this.recommendComplete(server),
      () => this._askAgain(),
    );
  }

  private _askAgain() {
    if (this.isShow) timer.once(RETRY, this, this.getCommondServer);
  }

  private recommendComplete(server: ServerRow | undefined) {
    if (!this.isShow) return;
    if (!server?.sid) return this._askAgain();
    timer.clear(this, this.getCommondServer);
    GameConfig.localUid = GameConfig.uid;
    GameConfig.serverDatas = server;
  }

  /** On the WanBa host newcomers and operators skip the server choice. */
  private _startsAtOnce(): boolean {
    const isOperator = !!startPage.operatorUid && GameConfig.uid === startPage.operatorUid;
    if (isOperator) GameConfig.isGM = true;
    const server = GameConfig.serverDatas as ServerRow | undefined;
    const isNew = !!GameConfig.uid && !storage.get(String(GameConfig.partid)) && Number(server?.num) === 1;
    if (!server || !(isOperator || isNew)) return false;
    const isOther = server.sid !== GameConfig.sid;
    chooseServer(server);
    if (isOther) MessageManager.event(EventEnum.START_GAME);
    return true;
  }

  // ── Taps

  private _refresh() {
    TraceUtils.log('click refresh btn');
    this._stopBars();
    // Before the first login there is nothing to connect again.
    if (Global.keepsPage && session.at === Entry.OUT) {
      this._step = 0;
      this.flushData();
    } else Global.reload();
  }

  showLog({ target }: Touch) {
    if (target !== this._view.lb_jdts) this._logGesture.tap();
  }
}
