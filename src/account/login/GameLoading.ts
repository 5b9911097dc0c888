import { requireGameData } from '../../core/data/gameData';
import { LoaderManager } from '../../core/data/LoaderManager';
import { LoginFont } from '../../core/data/LoginFont';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { Global } from '../../core/Global';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { parseHref, startPage } from '../../core/host/startPage';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { mustBeFilled } from '../../core/places';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Entry, session } from '../../core/session';
import { TraceUtils } from '../../core/TraceUtils';
import { DateUtils } from '../../core/values/DateUtils';
import { page } from '../../engine/browser/page';
import { Handler } from '../../engine/Handler';
import { Loader, type Resource } from '../../engine/pictures/Loader';
import { Stage } from '../../engine/Stage';
import { time, timer } from '../../engine/time/time';
import {
  Rqst10000,
  Rqst10003,
  Rqst10007,
  Rspd10000,
  Rspd10003,
  Rspd10005,
  Rspd10007,
} from '../../protocol/login';
import { Rqst10002 } from '../../protocol/player';
import { reach } from '../player/neighbours';
import { asksForAccount, fetchFirstFiles } from './firstFiles';
import { hostOf } from './meizu';

declare module '../../core/EventEnum' {
  interface EventArgs {
    START_GAME: [];
    LOGIN_COMPLETE: [];
    CREATER_COMPLETE: [];
    INITED_UID: [];
    /** How much has arrived, from 0 to 1; `type` 0 while the opening story loads. */
    LOAD_PROGRESS: [fraction: number, type?: number];
  }
}

const HEARTBEAT = 20_000;
/** Heartbeats without an answer after which the line counts as dead, though nobody has closed it. */
const MOST_UNANSWERED = 2;
/** Milliseconds after which a host or server that says nothing won't let the player in. */
const PATIENCE = 20_000;
const LOGIN_RETRY = 2_000;
const REMINDER = 5_000;

/** The files' share of the loading bar; the rest is for the code that follows them. */
const FILES_SHARE = 0.85;

const loginStates = { HAS_ROLE: 0, HAS_NO_ROLE: 1 };

/** Phones with a notch whose shells may not tell of it, and the room that it needs at least. */
const notched = ['375x812', '414x896'];
const NOTCH = 34;

/** The texts of the server's reasons to end a connection. */
const kicks = [
  LoginFont.tip1,
  LoginFont.RELOGIN,
  LoginFont.SERVER_KICK,
  LoginFont.LOGIN_FORBIDDEN,
  LoginFont.LOGIN_SUPPER,
  LoginFont.LOGIN_ERROR,
];

/** The priority of files that the player doesn't wait for yet. */
const CAN_WAIT = 2;

const atlases = ['topUI', 'bottomUI', 'numberUI', 'publicUI', 'kitUI', 'popupUI'];

/** What is fetched only later. */
export interface LaterParts {
  /** The layouts of all screens. */
  layouts(): Promise<unknown>;
  /** The screens on which a role is made, which they register themselves. */
  newRole(): Promise<unknown>;
  /** Stage two, with its start object. `text`: its file, where that was fetched already. */
  game(text?: string): Promise<{ GameMain: new () => object }>;
  /** The address of that file, which no other imports; empty where the client isn't built. */
  gameFile: string;
}

/**
 * Leads from the start page into the game: settings, account, server, connection, role, and the game itself, which is
 * fetched only then. Afterwards it keeps the connection alive and tells the player when it ends.
 */
export class GameLoading {
  /** Hears the server's time, once the game is there. */
  static timeHeard: (seconds: number) => void = () => {};
  static {
    mustBeFilled({ GameLoading }, 'timeHeard');
  }

  private _gameMain: object | undefined;
  /** The game's code, once it was asked for: a second run of it would be a second game. */
  private _body: ReturnType<LaterParts['game']> | undefined;
  private _notch = 0;
  private _unanswered = 0;
  private _heartbeat: ReturnType<typeof setInterval> | undefined;
  private _patience: ReturnType<typeof setTimeout> | undefined;
  /** What the next login of a mini-game's host leads to. */
  private _afterHostLogin: (() => void) | undefined = () => {
    time.sparePower();
    this.init();
  };

  constructor(private readonly _later: LaterParts) {
    this._prepareStage();
    MessageManager.on(EventEnum.SHOW, this, this._firstScreenStands);
    MessageManager.on(EventEnum.START_GAME, this, this.startGame);
    MessageManager.on(EventEnum.LOGIN_COMPLETE, this, this.loginCompleted);
    MessageManager.on(EventEnum.SOCKET_CONNETED, this, this.connectedHandler);
    MessageManager.on(EventEnum.SOCKET_ERROR, this, this.closeHandler);
    MessageManager.on(EventEnum.SOCKET_CLOSE, this, this.closeHandler);
    ClientSocket.addRspd(Rspd10000, this, this.onRspd10000);
    ClientSocket.addRspd(Rspd10003, this, this.onRspd10003);
    ClientSocket.addRspd(Rspd10005, this, this.onRspd10005);
    ClientSocket.addRspd(Rspd10007, this, this.onRspd10007);
    Global.resume = () => this._resume();
  }

  // ── Start

  /** `firstFiles` ends when the versions of all files are known: from then on the channel may open screens. */
  async init(firstFiles = fetchFirstFiles()) {
    await firstFiles;
    PlatformEnum.init();
    this.loadVersionCompleted();
  }

  /** A mini-game's host has logged in, and `herf` holds the signed arguments. Only its first login starts anything. */
  baiduInit(herf: string) {
    parseHref(herf);
    const next = this._afterHostLogin;
    this._afterHostLogin = undefined;
    next?.();
  }

  private _prepareStage() {
    const { width, height } = page.screen;
    TraceUtils.trace(
      'uid',
      GameConfig.uid,
      'stage',
      `${Stage.width}x${Stage.height}`,
      'screen',
      `${width}x${height}`,
      page.userAgent,
    );
    if (/iphone/i.test(page.userAgent) && notched.includes(`${width}x${height}`)) this._notch = NOTCH;
    Stage.onResize(this, this.onResizeHandler);
    this._measure();
  }

  private _measure() {
    GameConfig.changeScale();
    const { top, bottom } = page.insets;
    GameConfig.offyIponeX = Math.max(this._notch, top / Stage.scale);
    GameConfig.homeBar = bottom / Stage.scale;
  }

  private _firstScreenStands() {
    MessageManager.off(EventEnum.SHOW, this, this._firstScreenStands);
    Stage.afterDrawing(page.endSplash);
    this._fetchAhead();
  }

  /** The scale first: all who hear of the new size compute with it. */
  onResizeHandler() {
    this._measure();
    MessageManager.event(EventEnum.STAGE_RESIZE);
  }

  loadVersionCompleted() {
    const { isWebGL, partid, argsformat } = GameConfig;
    TraceUtils.trace('webgl', isWebGL, 'partid', partid, 'closePay', !!argsformat.closePay);
    TraceUtils.trace('version', LoaderManager.version, 'base', Loader.base);
    if (!asksForAccount()) return this.loginCompleted();
    UIManager.show(UIEnum.REGISTER);
  }

  /** Prefetches the next screens while the player types. */
  private _fetchAhead() {
    const { uiPath, otherPath, dataPath } = GameConfig;
    TipManager.init();
    UIManager.preload(UIEnum.LOADING_BAR);
    LoaderManager.load(
      [`${uiPath}${UIEnum.SELECT_SERVER}.atlas`, `${otherPath}logo.png`, `${dataPath}allData.data`].map(
        (url) => ({ url }),
      ),
    );
    const { layouts, newRole } = this._later;
    for (const fetch of this._holdsGame ? [layouts, newRole, () => this._fetchBody()] : [layouts, newRole])
      prefetch(fetch);
  }

  /** A page that holds both stages has the game ready before the login. */
  private get _holdsGame(): boolean {
    const { isLocal, testHref, isqqmini } = startPage;
    return !!(isLocal || testHref || isqqmini || ChannelFlags.is_H5BAIDU);
  }

  /** The iOS shell and the Meizu host want the game's code to come like the other files, and from the same place. */
  private get _gameFile(): string {
    const isText = !this._holdsGame && !this._body && (ChannelFlags.isIOS || ChannelFlags.isH5MeiZu);
    return isText ? this._later.gameFile : '';
  }

  loginCompleted() {
    // A host that answers again would bring the server choice back, over the game.
    if (session.at !== Entry.OUT) return;
    // Where the server choice stands already, it hears of the account and goes on by itself.
    if (!UIManager.isDue(UIEnum.SELECT_SERVER)) UIManager.show(UIEnum.LOADING_BAR);
    if (GameConfig.uid) MessageManager.event(EventEnum.INITED_UID);
    // A host may log in while the account screen stands, or is still on its way.
    UIManager.after(UIEnum.LOADING_BAR, () => {
      UIManager.cancel(UIEnum.REGISTER);
      UIManager.destory(UIEnum.REGISTER);
    });
  }

  // ── Connection and login

  startGame() {
    UIManager.destory(UIEnum.SELECT_SERVER);
    this.connect();
  }

  connect() {
    session.at = Entry.SERVER;
    timer.clear(this, this._remind);
    this._expectAnswer();
    if (ChannelFlags.isIOS) UIManager.flushdata(UIEnum.LOADING_BAR, 1);
    else UIManager.show(UIEnum.LOADING_BAR);
    TraceUtils.trace('server', GameConfig.server);
    ClientSocket.connect(GameConfig.server);
  }

  connectedHandler() {
    this._unanswered = 0;
    clearInterval(this._heartbeat);
    // In the device's own time: the game's stands still while the page is hidden, and servers drop silent players.
    this._heartbeat = setInterval(() => this.heart(), HEARTBEAT);
    this.tryLogin();
  }

  /** Logs in as soon as the account is known, for which a channel may take its time. */
  tryLogin() {
    const { canLogin, partid, sid, uid, ftime, indulge, client, sign } = GameConfig;
    if (!canLogin || !uid) {
      clearTimeout(this._patience);
      timer.once(LOGIN_RETRY, this, this.tryLogin);
      return;
    }
    this._expectAnswer();
    TraceUtils.trace('login', partid, sid, uid, ftime);
    new Rqst10000(partid, sid, uid, ftime, indulge, client, sign, PlatformEnum.other).send();
  }

  heart() {
    if (++this._unanswered > MOST_UNANSWERED) return this.closeHandler();
    new Rqst10003().send();
    if (Global.crossing) new Rqst10003().sendCross();
  }

  onRspd10000({ login_state }: Rspd10000) {
    PlatformEnum.nameIosProduct();
    const isIn = login_state === loginStates.HAS_ROLE || login_state === loginStates.HAS_NO_ROLE;
    if (isIn) {
      clearTimeout(this._patience);
      session.at = Entry.LOADING;
      new Rqst10007().send();
    } else this._end(LoginFont.loginfail);
    if (login_state === loginStates.HAS_ROLE) this.firstLoad();
    else if (login_state === loginStates.HAS_NO_ROLE) this.loadCreatUI();
    if (ChannelFlags.isH5WanBa) {
      if (isIn) PlatformEnum.wanbaReport(8, '登陆游戏成功');
      else PlatformEnum.wanbaReport(9, '登陆游戏失败', '登陆失败');
    }
  }

  onRspd10003({ unixtime }: Rspd10003) {
    this._unanswered = 0;
    GameConfig.setSeverTime(unixtime);
    GameLoading.timeHeard(unixtime);
    traceTime(unixtime);
  }

  onRspd10007({ time }: Rspd10007) {
    GameConfig.setSeverTime(time);
    traceTime(time);
  }

  /** The server ends the connection and says why. A reason that this client doesn't know is an anomaly. */
  onRspd10005({ code }: Rspd10005) {
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(0);
    this._end(kicks[code] ?? LoginFont.LOGIN_ERROR);
  }

  /** In the device's own time, for a silent server is no matter of the game's clocks. */
  private _expectAnswer(otherwise: () => unknown = () => this.closeHandler()) {
    clearTimeout(this._patience);
    this._patience = setTimeout(otherwise, PATIENCE);
  }

  /** A server may go on answering heartbeats and yet never send the player's record. */
  private _expectRecord() {
    this._expectAnswer(() => !session.isPlaying && this.closeHandler());
  }

  /** The line has ended, or nobody answers on it. An end that was told already needs no second alert. */
  closeHandler() {
    if (session.at < Entry.SERVER) return;
    if (ChannelFlags.isH5WanBa) PlatformEnum.wanbaReport(0);
    this._end(session.at === Entry.SERVER ? LoginFont.tip3 : LoginFont.tip4);
  }

  /** The player isn't in the game, and is told so until a new login leads on. */
  private _end(text: string) {
    session.at = Entry.OUT;
    clearTimeout(this._patience);
    timer.clear(this, this.tryLogin);
    clearInterval(this._heartbeat);
    ClientSocket.close();
    this._restartAfter(text);
  }

  private _restartAfter(text: string) {
    TipManager.showAlert(text, ONE_BUTTON, Handler.create(this, this._restart));
    timer.loop(REMINDER, this, this._remind, [text]);
  }

  /** No button works without a connection, so the offer returns when it was dismissed or another alert took its place. */
  private _remind(text: string) {
    if (!UIManager.isShow(UIEnum.ALERT)) this._restartAfter(text);
  }

  private _restart() {
    timer.clear(this, this._remind);
    Global.reload();
  }

  // ── A new role

  loadCreatUI() {
    TraceUtils.trace('load role creation');
    const { dataPath, uiPath } = GameConfig;
    const files = [
      `${dataPath}name.data`,
      `${uiPath}${UIEnum.CREATE_ROLE}.atlas`,
      `${dataPath}sensitive_word.data`,
      `${uiPath}${UIEnum.CHOICE_GENERAL}.atlas`,
      `${dataPath}allData.data`,
    ];
    // The heroes to choose from stand in the tables.
    this._load(files, () => requireGameData(Handler.create(this, this._fetchNewRole)));
  }

  private _fetchNewRole() {
    this._later.newRole().then(
      // Without a connection it would lie over the alert; the next login leads here again.
      () => session.isLoggedIn && this.creatUIComplete(),
      () => this._restartAfter(LoginFont.datafail),
    );
  }

  creatUIComplete() {
    Global.parseNames(LoaderManager);
    UIManager.show(UIEnum.CREATE_ROLE);
    UIManager.after(UIEnum.CREATE_ROLE, () => {
      UIManager.hide(UIEnum.LOADING_BAR);
      // While the player types a name come the hero choice and, behind it, what the game starts with.
      UIManager.preload(UIEnum.CHOICE_GENERAL);
      fetchSlowly(firstLoadFiles());
    });
    MessageManager.on(EventEnum.CREATER_COMPLETE, this, this.creatorComplete);
  }

  creatorComplete() {
    MessageManager.off(EventEnum.CREATER_COMPLETE, this, this.creatorComplete);
    UIManager.show(UIEnum.LOADING_BAR);
    this.firstLoad();
  }

  // ── The game

  firstLoad() {
    if (this._gameMain) return this.onReloadInit();
    // Whose role was made on another device meanwhile has no story to wait for.
    Global.isPlot = GameConfig.createRole;
    TraceUtils.trace('first load');
    const files = firstLoadFiles();
    if (this._gameFile) files.push(this._gameFile);
    this._load(files, this.firstComplete);
  }

  firstComplete() {
    TraceUtils.trace('first load complete');
    if (!session.isLoggedIn) return;
    requireGameData(Handler.create(this, this._startGameBody));
  }

  private async _startGameBody() {
    try {
      const { GameMain } = await this._fetchBody();
      // What the game asks for at its start is lost without a connection: then the next login leads here again.
      if (!session.isLoggedIn) return;
      MessageManager.event(EventEnum.LOAD_PROGRESS, [1]);
      this._gameMain ??= new GameMain();
      this._expectRecord();
    } catch (error) {
      TraceUtils.trace('main', (error as Error).stack);
      // Whoever was told of the end meanwhile, or connects anew, gets here again by the next login.
      if (!session.isLoggedIn) return;
      page.alert('main is error');
      Global.reload();
    }
  }

  private _fetchBody() {
    this._body ??= this._runBody().catch((error) => {
      this._body = undefined;
      throw error;
    });
    return this._body;
  }

  private async _runBody() {
    const { game, gameFile } = this._later;
    const run = () => {
      const text = LoaderManager.getRes<string>(gameFile);
      LoaderManager.clearRes(gameFile);
      return game(text);
    };
    try {
      return await run();
    } catch (error) {
      if (!gameFile) throw error;
      // Where the fault is the game's own, the second run ends in another one.
      TraceUtils.trace('main', (error as Error).stack);
      // A reload would cost a new player the story. As a text it also comes where browsers keep a lost module for lost.
      await Loader.fetch(gameFile);
      return run();
    }
  }

  private _load(urls: string[], complete: (this: GameLoading) => void) {
    this.firstProgress(0);
    const files: Resource[] = urls.map((url) => ({ url }));
    LoaderManager.load(
      files,
      Handler.create(this, complete),
      Global.getProgressHandler(this, this.firstProgress),
    );
  }

  firstProgress(fraction: number) {
    MessageManager.event(EventEnum.LOAD_PROGRESS, [fraction * FILES_SHARE]);
  }

  // ── Restarting in place

  /** Some hosts keep the page: the same server is connected again, and the game goes on where it was. */
  private _resume() {
    if (!this.canResume) return;
    this.suspend();
    const host = ChannelFlags.isH5MeiZu && hostOf(globalThis);
    if (!host) return this.connect();
    // The last token may have run out: with it the server would refuse the player for ever.
    const goOn = () => session.at === Entry.HOST && this.connect();
    this._expectAnswer(goOn);
    host.getToken({
      success: ({ token }) => {
        GameConfig.argsformat.token = token;
        goOn();
      },
      fail: goOn,
    });
  }

  get canResume(): boolean {
    const isUnderWay = session.at === Entry.HOST || session.at === Entry.SERVER;
    const isIn = session.isPlaying && !ChannelFlags.isH5MeiZu;
    return !!GameConfig.server && !isUnderWay && !isIn;
  }

  /** Closes the screens until the player is back. */
  suspend() {
    UIManager.clearModuleName();
    clearInterval(this._heartbeat);
    session.at = Entry.HOST;
    UIManager.show(UIEnum.LOADING_BAR);
    this._afterHostLogin = () => this.connect();
  }

  /** The game body is there already: it asks for its state again. */
  private onReloadInit() {
    new Rqst10002().send();
    this._expectRecord();
    reach('resumed');
    this.heart();
    Global.enterScene();
  }
}

/** What the game can't start without, in the order of its first load. */
function firstLoadFiles(): string[] {
  const { magicPath, dataPath, uiPath, otherPath } = GameConfig;
  return [
    `${magicPath}AllMagic.mp`,
    `${dataPath}allData.data`,
    `${dataPath}client_language.data`,
    `${dataPath}sensitive_word.data`,
    ...atlases.map((name) => `${uiPath}${name}.atlas`),
    `${otherPath}bg_di.jpg`,
    `${uiPath}handbookUI.atlas`,
    `${uiPath}hangUpUI.atlas`,
  ];
}

/** One after another: what the player asks for meanwhile must not wait behind them. */
async function fetchSlowly(urls: string[]) {
  for (const url of urls) await Loader.fetch(url, undefined, CAN_WAIT);
}

/** A failure is told to the player later, by the step that needs the part. */
function prefetch(fetch: () => Promise<unknown>) {
  fetch().catch((error: Error) => TraceUtils.trace('Not fetched ahead:', error.message));
}

function traceTime(seconds: number) {
  TraceUtils.trace('server time', DateUtils.dateFormat('Y-M-D h:m:s:S', seconds * 1000));
}
