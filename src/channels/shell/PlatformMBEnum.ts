/*
 * Logs the player in through a native app shell, reports role changes to it and hands it payments.
 * `init` picks a login flow by the platform's flags; the flow takes a native handle, passes its
 * callbacks and ends in `completeLogin`. The handle is kept in `gamegd`, and `_ask` uses whichever
 * was taken last, so a `_take` has to come before it. For a payment, `order` asks the server or
 * moves straight on, and `callBack` gives the shell the payment record. Tencent goes the other way
 * round: the shell answers first, and the server gets a report of it.
 */
import { assign } from '../../basics/assign';
import type { RechargePayVo } from '../../config/recharge';
import { GameConfig } from '../../core/GameConfig';
import { appShell, type NativeClass } from '../../core/host/appShell';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { parseHref } from '../../core/host/startPage';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { session } from '../../core/session';
import { reloadPage } from '../../engine/browser/page';
import { timer } from '../../engine/time/time';
import { Rqst14500, Rqst14501, Rqst14502, Rqst14506 } from '../../protocol/channels';
import { PayingAdapter } from '../PayingAdapter';
import { settings } from '../settings';
import {
  check,
  completeLogin,
  LOGIN_RETRY,
  loginArguments,
  nowInSeconds,
  readRecord,
  roleStates,
  takeLogin,
} from '../talk';
import { payRecord, updateRoleData } from './records';
import { TencentLoginModule } from './TencentLoginModule';

/**
 * These three are names of native classes, as `_take` passes them to `createClass`.
 */
const IOS_VIEW = 'ViewController';
const IOS_BRIDGE = 'JSBridge';
const ANDROID = 'demo.MainActivity';

/** A shell's word for a login that was ended or cancelled. */
const LOGGED_OUT = '1';
/**
 * Goes into the Tencent payment report when the shell's `gameState` parses to something other than
 * 0; otherwise 0 is sent.
 */
const LIVE = 2;

/** What the Android shells say of an account. */
type Account = Partial<Record<'uid' | 'username' | 'sign' | 'other' | 'appId' | 'indulge' | 'ftime', string>>;
/**
 * Code 1 means that the login was accepted; `data` and `sign` are then passed on together as page
 * arguments.
 */
type SignedLogin = { code: number; data: string; sign: string };

/**
 * A function, so that the flags are read at each call and not when the module loads.
 */
const isTolvaneOrOmbrel = () => PlatformEnum.isTolvane || PlatformEnum.isTolvaneQV || PlatformEnum.isOmbrelQV;
/** These shells do everything through the iOS view. */
const isNativeView = () => PlatformEnum.isQuessa || (PlatformEnum.isIOS && isTolvaneOrOmbrel());
/** On iOS a method that takes an argument ends with a colon. */
const selector = (method: string) => (PlatformEnum.isIOS ? `${method}:` : method);

/** The native app shells: their logins, the role reports that they want, and their payments. */
export class PlatformMBEnum extends PayingAdapter {
  /** The handle that was taken last. */
  declare gamegd: NativeClass | undefined;
  /** What the Tencent shell is asked to take, by product: an answer beyond that would charge again. */
  private readonly _awaited = new Map<number, Payment>();

  override init() {
    // The shells call the entry points by this name.
    Object.assign(globalThis, { PlatformMBEnum: this });
    // `productId` in the payment record looks the shop names up on `PlatformEnum`, by recharge id.
    assign(PlatformEnum.productCode, settings().productCode);
    // Has to come first: Tolvane and Ombrel on iOS would also match the test below and be sent to
    // the Android activity.
    if (isNativeView()) return this._logInNatively();
    if (PlatformEnum.isFendryQV) this._logInToFendry();
    if (isTolvaneOrOmbrel()) this.loginCallWithBack();
    else if (PlatformEnum.isTencentQV) this._logInToTencent();
    else if (PlatformEnum.isJiuYouQV) this._logInToJiuYou();
  }

  /** The shell answers through an entry point. */
  override initLogin() {
    // No callback is passed here, so the login has to come back through one of the public methods
    // below.
    if (PlatformEnum.isBrastel) this._take(PlatformEnum.isIOS ? IOS_BRIDGE : ANDROID)?.call('login');
  }

  override switchAccount() {
    this._ask('accountout', ' ');
  }

  // ── Entry points

  loginCallBackBrisko(uid: string, token: string, channel_code: string) {
    const query = { m: 'BriskoNew', a: 'login', token, uid, channel_code, partid: GameConfig.partid };
    check<SignedLogin>(settings().login_verify_url, query, (answer) => this.loginCallBack(answer));
  }

  loginCallBackBriskoNew(uid: string, token: string, channel_code: string) {
    this.loginCallBackBrisko(uid, token, channel_code);
  }

  loginCallBackGoogle(token: string) {
    const query = { m: 'Google', a: 'login', token };
    check<SignedLogin>(settings().login_vq_verify_url, query, (answer) => this.loginCallBack(answer));
  }

  loginout() {
    reloadPage();
  }

  // ── Logins

  loginCallBack(answer: SignedLogin) {
    // A shell may answer twice; a late answer must not replace the arguments of a player who is
    // already in.
    if (session.isLoggedIn) return;
    if (answer.code !== 1) return TipManager.showAlert('登录失败', ONE_BUTTON);
    if (PlatformEnum.isGoogleZK) this.gamegd?.call('showToast', 'google登录成功');
    // `completeLogin` gets no fields here, so the login data has to be in the page arguments
    // before it announces the login. With data `abc` and sign `xyz` the parsed text is
    // `?data=abc&sign=xyz`.
    parseHref(loginArguments(answer));
    completeLogin({});
  }

  private _logInNatively() {
    this._take(IOS_VIEW);
    this._ask('updateInfoIDFA:');
    this._showLoginView((value) => {
      // The shell sends one comma-separated text: `7,Ann,s1` gives uid 7, username Ann, sign s1
      // and an empty `other`. With fewer than three parts `sign` is undefined, and the answer is
      // ignored.
      const [uid, username, sign, other = ''] = String(value).split(',');
      if (sign !== undefined) completeLogin({ uid, sign, other, ...fromShell() }, { username });
    });
  }

  private _logInToFendry() {
    const path = PlatformEnum.isFendryH5 ? '/fdrh5' : '/fdrsy';
    const verify = (token: string) => {
      // `appid` is 1 on iOS and 0 elsewhere.
      const query = { appid: Number(PlatformEnum.isIOS), token };
      // Stores the token as `sign` but no uid yet, for the screens go on as soon as a uid is
      // there; `loginCallBackFendry` brings it after the check. If the player is already in,
      // `takeLogin` returns false and no check is sent.
      if (takeLogin({ sign: token })) check(settings().loginService + path, query, this.loginCallBackFendry);
    };
    // Android hands over the bare token, the iOS view an object that holds it.
    if (!PlatformEnum.isIOS) return this._startSdk((token) => verify(String(token)));
    this._take(IOS_VIEW);
    this._showLoginView((value) => verify((value as { token: string }).token));
  }

  /**
   * Passed to `check` without its object, so it must not use `this`.
   */
  loginCallBackFendry({ errorno, data }: { errorno: number; data?: { guid: string; username: string } }) {
    if (errorno === 0 && data) completeLogin({ uid: String(data.guid) }, { username: data.username });
    else reloadPage();
  }

  loginCallWithBack() {
    // Every shell but Ombrel gets a suffix on the uid: 42 becomes `42_1`.
    this._startSdk((value) => takeAccount(readRecord(value), PlatformEnum.isOmbrelQV ? '' : '_1'));
  }

  private _logInToTencent() {
    // Must be registered before the `login` callback below can ask to show it.
    UIManager.register(UIEnum.TENCENT_LOGIN, TencentLoginModule);
    const shell = this._take(ANDROID);
    shell?.callWithBack((value) => {
      const account = readRecord<Account>(value);
      if (!account?.uid) return;
      // The first account logs in. Later answers with the same uid change nothing, while another
      // uid means a switched account, and the page starts afresh.
      if (!GameConfig.uid) takeAccount(account);
      else if (String(account.uid) !== GameConfig.uid) reloadPage();
      // A choice that is still on its way must not open afterwards.
      UIManager.after(UIEnum.TENCENT_LOGIN, () => UIManager.destory(UIEnum.TENCENT_LOGIN));
    }, 'initSDK');
    shell?.callWithBack(reloadWhenOut, 'loginout');
    shell?.callWithBack(() => UIManager.show(UIEnum.TENCENT_LOGIN), 'login');
    // Asked after the login callbacks have been handed over, so that any answer it sets off finds
    // them in place.
    this._ask('loginInit', ' ');
    shell?.callWithBack((value) => this._payWithTencent(readRecord(value)), 'setPayInfo');
  }

  private _logInToJiuYou() {
    type Answer = { code: number; accountId: string; nickName: string; data: string };
    const { loginService, appId: gameId } = settings();
    // Two kinds of retry meet here: `check` repeats a request whose answer was lost, while a
    // refusal, any code but 1, runs this whole method again after `LOGIN_RETRY` to get a new
    // `sid`.
    this._startSdk((sid) =>
      check<Answer>(`${loginService}/uclogin`, { sid: String(sid), gameId }, (answer) => {
        const { code, accountId: uid, nickName: username, data: sign } = answer;
        if (code === 1) completeLogin({ uid, sign, ...fromShell() }, { username });
        else timer.once(LOGIN_RETRY, this, this._logInToJiuYou);
      }),
    );
  }

  private _showLoginView(loggedIn: (value: unknown) => void) {
    // Reloads whatever the value is, unlike `reloadWhenOut`, which waits for `LOGGED_OUT`.
    this.gamegd?.callWithBack(() => reloadPage(), 'loginout:');
    this.gamegd?.callWithBack(
      (value) => (value === LOGGED_OUT ? reloadPage() : loggedIn(value)),
      'showLoginView:',
      ' ',
    );
  }

  /**
   * Shared start of the Android logins. Outside the app there is no handle, so the calls do
   * nothing and `loggedIn` is never run.
   */
  private _startSdk(loggedIn: (value: unknown) => void) {
    const shell = this._take(ANDROID);
    shell?.callWithBack(loggedIn, 'initSDK');
    shell?.callWithBack(reloadWhenOut, 'loginout');
    this._ask('loginInit', '');
  }

  // ── Role reports

  override login() {
    if (reportsToJiuYou()) return this.updateRoleCallWithBack(roleStates.ENTERED);
    // A report that throws must not keep the base class from its own login step; the error still
    // goes on to the caller afterwards.
    try {
      this._report(roleStates.ENTERED);
    } finally {
      super.login();
    }
  }

  override createRole() {
    this._report(roleStates.CREATED);
  }

  override upadateLevel() {
    if (reportsToJiuYou()) this.updateRoleCallWithBack(roleStates.LEVEL);
    else this._report(roleStates.LEVEL);
  }

  override updateRoleCallWithBack(state: number) {
    // This way the record travels as JSON text, whereas `_report` gives the iOS view the object
    // itself.
    this._ask(selector('doSetUserInfo'), JSON.stringify(updateRoleData(state)));
  }

  private _report(state: number) {
    // Takes the iOS view anew, whichever handle was in use. A shell that is neither a native view
    // nor Brastel gets no report from here.
    if (isNativeView()) this._take(IOS_VIEW)?.callWithBack(ignore, 'setUserInfo:', updateRoleData(state));
    else if (PlatformEnum.isBrastel) this.updateRoleCallWithBack(state);
  }

  // ── Payments

  payInfo(payment: Payment) {
    return payRecord(payment.product, this.extra(payment));
  }

  /**
   * Starts a payment in the way of the shell. Tolvane, Ombrel, JiuYou and Fendry send the server a
   * request and stop there; Quessa and Brastel need none and go on at once. Fendry's price is sent
   * as text with two decimals, so a `pay` of 6 becomes `6.00`.
   */
  protected order(payment: Payment, { id, pay, explan }: RechargePayVo) {
    const { uid, sid, argsformat } = GameConfig;
    if (isTolvaneOrOmbrel()) new Rqst14500().send();
    else if (PlatformEnum.isJiuYouQV) new Rqst14501(String(id), String(pay), uid).send();
    else if (PlatformEnum.isFendryQV)
      new Rqst14506(sid, `${pay}.00`, explan, String(id), Number(PlatformEnum.isIOS)).send();
    else if (PlatformEnum.isTencentQV) {
      // Noted before the shell is asked, so that its answer finds the payment. The key is the
      // product, so a second order of the same product replaces the first.
      this._awaited.set(id, payment);
      PlatformEnum.payBegun(payment);
      this._ask('getPayInfo', JSON.stringify(this.payInfo(payment)));
    } else if (PlatformEnum.isQuessa) PlatformEnum.payCallBack(payment);
    else if (PlatformEnum.isBrastel) {
      // `payRecord` reads `orderid` from the page arguments, so it has to be there before the
      // payment goes on.
      argsformat.orderid = PlatformEnum.getOrderId();
      PlatformEnum.payCallBack(payment);
    } else this.tellOperator('手游充值：', payment);
  }

  /** The Tencent shell's payment is over by now: the server has charged the balance. */
  override callBack(payment: Payment) {
    // Fendry on iOS is no native view by the test above, yet it logs in through the same iOS class
    // and so pays through it too.
    if (isNativeView() || (PlatformEnum.isFendryQV && PlatformEnum.isIOS))
      this._take(IOS_VIEW)?.callWithBack(ignore, 'doNowZhiFu:', this.payInfo(payment));
    else if (!PlatformEnum.isTencentQV) this.payCallWithBack(payment);
  }

  payCallWithBack(payment: Payment) {
    this._ask(selector('doNowPay'), JSON.stringify(this.payInfo(payment)));
  }

  private _payWithTencent(info: Record<string, string> | undefined) {
    const tid = GameConfig.parseInt(info?.tid ?? '');
    const payment = this._awaited.get(tid);
    if (!info || !payment) return;
    // Removed before reporting, so that each order is reported at most once: after an order of
    // product 5, the first answer with `tid` 5 finds it, and a repeated one finds nothing and is
    // dropped.
    this._awaited.delete(tid);
    // Fields may be missing or be numbers; the report wants text for each.
    const text = (key: string) => String(info[key] ?? '');
    const report = new Rqst14502(
      text('session_id'),
      text('session_type'),
      text('openid'),
      text('openkey'),
      text('appid'),
      text('pf'),
      text('pfkey'),
      text('zoneid'),
      text('money'),
      tid,
      GameConfig.parseInt(info.gameState) ? LIVE : 0,
    );
    // The report is not sent here: `takeUp` gets it as a callback along with the payment.
    this.takeUp(payment, () => report.send());
  }

  // ── The bridge

  private _take(name: string): NativeClass | undefined {
    // Replaces the shared handle even when the result is undefined, as it is outside the app.
    this.gamegd = appShell()?.createClass(name);
    return this.gamegd;
  }

  /** Calls a method of the last handle whose answer says nothing. */
  private _ask(method: string, ...args: unknown[]) {
    // Without a handle the call is silently dropped.
    this.gamegd?.callWithBack(ignore, method, ...args);
  }
}

function ignore() {}

function reloadWhenOut(value: unknown) {
  if (value === LOGGED_OUT) reloadPage();
}

/**
 * JiuYou is told nothing of a role until its creation time is known.
 */
const reportsToJiuYou = () => PlatformEnum.isJiuYouQV && !!GameConfig.createRoleTime;

/**
 * For logins whose shell sends no such values. Called per login, so that `ftime` is the moment of
 * that login, in seconds.
 */
const fromShell = () => ({ indulge: 1, client: 1, ftime: nowInSeconds() });

function takeAccount(account: Account | undefined, suffix = '') {
  // An answer that could not be read, or that names no uid, leaves the login as it was.
  if (!account?.uid) return;
  const { uid, username, appId, sign = '', other = '', indulge = '', ftime = '' } = account;
  const times = { indulge: GameConfig.parseInt(indulge), ftime: GameConfig.parseInt(ftime) };
  completeLogin({ uid: uid + suffix, sign, other, client: 1, ...times }, { username, appId });
}
