import { MINUTE } from '../../basics/seconds';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { MessageManager } from '../MessageManager';
import { TraceUtils } from '../TraceUtils';
import { ChannelAdapter, Payment } from './ChannelAdapter';
import { ChannelFlags } from './ChannelFlags';
import { argument } from './startPage';

declare module '../EventEnum' {
  interface EventArgs {
    PAY_CALLBACK: [payment: Payment];
    /** Real money may have arrived: what hangs on payments is asked for anew. */
    PAID: [];
  }
}

/** What the WanBa host page tells of its player. */
interface OpenData {
  openkey?: string;
  appid?: string;
  pf?: string;
  qua?: { meybeQua?: string };
}

/** One product has another name in the iOS shop. */
const IOS_PRODUCT = 11;
const IOS_PRODUCT_CODE = '25_3';

/** Seconds in which a payment may still be confirmed. */
const CONFIRMATION = 10 * MINUTE;

const LEAST_ORDER = 10000;
const MOST_ORDER = 99999;

/**
 * The facade of the distribution channels: flags that say which one this is, and calls that are forwarded to its
 * adapter.
 */
export class PlatformEnum extends ChannelFlags {
  /** The names of the iOS shell's products, by top-up record. */
  static readonly productCode: string[] = [];
  /** The payment whose order is with the server: one at a time, for the answers don't say whose they are. */
  static ordered: Payment | undefined;
  private static _adapter = new ChannelAdapter();
  /** When the host was asked to take the money for a payment that may have succeeded. */
  private static readonly _begun = new Map<Payment, number>();

  /** Nothing that costs real money is offered: the edition has no such features, or the start page has closed them. */
  static get isWithoutPayment(): boolean {
    return ChannelFlags.isForbid || !!GameConfig.argsformat.closePay;
  }

  /** Installs the running channel's adapter. */
  static use(adapter: ChannelAdapter) {
    PlatformEnum._adapter = adapter;
  }

  /**
   * Calls the adapter, perhaps to take money for a product; an exception of the host must not stop the game. It may have
   * taken the money all the same.
   */
  private static _ask(call: (adapter: ChannelAdapter) => void, product = 0) {
    try {
      call(PlatformEnum._adapter);
    } catch (error) {
      TraceUtils.trace('The channel failed:', String(error));
      Payment.latest.get(product)?.end();
    }
  }

  private static _goOnPaying(payment: Payment) {
    payment.order = argument('orderid');
    PlatformEnum.payBegun(payment);
    PlatformEnum._ask((adapter) => adapter.callBack(payment), payment.product);
  }

  /** Called once, when the start-up is done. */
  static init() {
    MessageManager.on(EventEnum.PAY_CALLBACK, PlatformEnum, PlatformEnum._goOnPaying);
    PlatformEnum._ask((adapter) => adapter.init());
  }

  static initLogin() {
    PlatformEnum._ask((adapter) => adapter.initLogin());
  }

  /** The server has answered the login. */
  static nameIosProduct() {
    if (PlatformEnum.isIOS) PlatformEnum.productCode[IOS_PRODUCT] = IOS_PRODUCT_CODE;
  }

  /** The player's record has arrived. */
  static login() {
    PlatformEnum._ask((adapter) => adapter.login());
  }

  static createRole() {
    PlatformEnum._ask((adapter) => adapter.createRole());
  }

  static upadateLevel() {
    PlatformEnum._ask((adapter) => adapter.upadateLevel());
  }

  /** 0: level up, 1: role created, 2: entered the game. */
  static updateRoleCallWithBack(state: number) {
    PlatformEnum._ask((adapter) => adapter.updateRoleCallWithBack(state));
  }

  /** Starts the payment of a top-up record. */
  static pay(id: number) {
    PlatformEnum._ask((adapter) => adapter.pay(id), id);
  }

  /** The server has made the order; its values lie in `GameConfig.argsformat`. */
  static payCallBack(payment: Payment) {
    MessageManager.event(EventEnum.PAY_CALLBACK, payment);
  }

  /** The host is asked to take the money. */
  static payBegun(payment: Payment) {
    payment.hold();
    PlatformEnum._begun.set(payment, GameConfig.severTime);
  }

  /** The host's payment is over. Not every host tells it. */
  static payEnded(payment: Payment | undefined, mayBePaid: boolean) {
    payment?.end();
    if (mayBePaid) MessageManager.event(EventEnum.PAID);
    else if (payment) PlatformEnum._begun.delete(payment);
  }

  /** Whether a product may have been paid for, though the server doesn't know it yet. */
  static mayBePaid(id: number): boolean {
    return [...PlatformEnum._begun].some(
      ([{ product }, time]) => product === id && GameConfig.severTime - time < CONFIRMATION,
    );
  }

  static loginCallback(sign: string) {
    PlatformEnum._ask((adapter) => adapter.loginCallback(sign));
  }

  static switchAccount() {
    PlatformEnum._ask((adapter) => adapter.switchAccount());
  }

  static share() {
    PlatformEnum._ask((adapter) => adapter.share());
  }

  static collection() {
    PlatformEnum._ask((adapter) => adapter.collection());
  }

  static wanbaReport(type: number, missionId = '0', cause = '') {
    PlatformEnum._ask((adapter) => adapter.wanbaReport(type, missionId, cause));
  }

  static get needShare(): boolean {
    return PlatformEnum._adapter.needShare;
  }

  static get needMask(): boolean {
    return PlatformEnum._adapter.needMask;
  }

  static get needCollection(): boolean {
    return PlatformEnum._adapter.needCollection;
  }

  static get needConcern(): boolean {
    return PlatformEnum._adapter.needConcern;
  }

  static get gamegd(): unknown {
    return PlatformEnum._adapter.gamegd;
  }

  /** What the login message tells the server beyond the account. */
  static get other(): string {
    if (GameConfig.client === 1) return GameConfig.other;
    if (PlatformEnum.isTolvane) return '';
    const open = (globalThis as { OPEN_DATA?: OpenData }).OPEN_DATA;
    if (PlatformEnum.isH5WanBa && open)
      return [open.openkey, open.appid, open.pf, open.qua?.meybeQua].join('-');
    if (PlatformEnum.isH5MeiZu) return argument('token');
    if (PlatformEnum.is_H5TAMSIN) return argument('session');
    return '';
  }

  /** The chosen server's number: its id without the letter before it. */
  static getServerID(): number {
    return GameConfig.parseInt(GameConfig.sid.slice(1));
  }

  /** A new order number of the client's own. */
  static getOrderId(): string {
    const chance = LEAST_ORDER + Math.round(Math.random() * (MOST_ORDER - LEAST_ORDER));
    return `CP${Date.now()}${GameConfig.partid}${GameConfig.roleID ?? ''}${chance}`;
  }
}
