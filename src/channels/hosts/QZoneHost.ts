/*
 * Translates the game's events into calls on the page's analytics object, `TDGA`, and on two plain
 * report functions. Entering, creating a role, gaining a level and paying all reach `wanbaReport`,
 * which catches errors and hands over to `_report`, where the type picks the call. Player and
 * server data are read at the moment of the report, so the callers pass just the type and, where
 * needed, a mission or a payment.
 */
import { GameConfig } from '../../core/GameConfig';
import type { Payment } from '../../core/host/ChannelAdapter';
import { TraceUtils } from '../../core/TraceUtils';
import { game } from '../game';
import { onPage, payEnded, payTips } from '../talk';
import { PlatformH5Enum } from './PlatformH5Enum';

/**
 * Each value selects one case in `_report`; a type without a case there is dropped silently.
 */
export const reports = {
  LEAVE: 0,
  NEW_ACCOUNT: 1,
  LEVEL: 2,
  CHARGE: 3,
  CHARGED: 4,
  ENTER: 5,
  SERVER: 6,
  BEGUN: 7,
  COMPLETED: 8,
  FAILED: 9,
};

const ACCOUNT_TYPE = 3;
/** The analytics count in their own measure. */
const COINS_A_YUAN = 100;

/**
 * What the page may offer. Its members are typed as present but can be missing at run time, hence
 * the checks before use.
 */
const host = onPage<{
  reportLogin(): void;
  reportRegister(): void;
  TDGA: {
    Account: ((account: object) => void) & { setLevel(lv: number): void; setGameServer(sid: string): void };
    onPageLeave(): void;
    onChargeRequest(charge: object): void;
    onChargeSuccess(charge: object): void;
    onMissionBegin(id: string): void;
    onMissionCompleted(id: string): void;
    onMissionFailed(id: string, cause: string): void;
  };
}>();

/** What the WanBa page and the QQ mini-game share, being one channel: its analytics. */
export class QZoneHost extends PlatformH5Enum {
  override readonly needShare = true;

  protected override entered() {
    // The base class calls this within a `try` whose `finally` counts the visit, so a throw here
    // doesn't prevent the count.
    host.reportLogin?.();
    this.wanbaReport(reports.ENTER);
  }

  override createRole() {
    host.reportRegister?.();
    // Role creation is reported as a completed mission, with this text as the mission's id.
    this.wanbaReport(reports.COMPLETED, '创角成功');
  }

  override upadateLevel() {
    this.wanbaReport(reports.LEVEL);
  }

  protected tellPaid(payment: Payment) {
    // The payment is ended before the analytics hear of it. The two `undefined` below select the
    // defaults '0' and ''.
    payEnded(payment, payTips.HOST_PAID);
    this.wanbaReport(reports.CHARGED, undefined, undefined, payment);
  }

  /** Analytics that fail cost the player nothing. `payment`: the one that a charge is about. */
  override wanbaReport(type: number, missionId = '0', cause = '', payment?: Payment) {
    TraceUtils.log('wanbaReport', type, missionId);
    try {
      this._report(type, missionId, cause, payment);
    } catch (error) {
      TraceUtils.trace('The analytics failed:', String(error));
    }
  }

  private _report(type: number, missionId: string, cause: string, payment?: Payment) {
    const { TDGA } = host;
    if (!TDGA) return;
    const { uid: accountId, sid: gameServer, roleName: accountName } = GameConfig;
    const { lv, sex } = game.player();
    // The level is a parameter because a new account is reported at level 1, whatever
    // `game.player()` says, and an entering one at its real level.
    const account = (level: number) => ({ accountId, level, gameServer, accountType: ACCOUNT_TYPE });
    switch (type) {
      case reports.LEAVE:
        return TDGA.onPageLeave();
      case reports.NEW_ACCOUNT:
        return TDGA.Account(account(1));
      case reports.LEVEL:
        return TDGA.Account.setLevel(lv);
      case reports.CHARGE:
        // A charge without its payment is skipped, here and in the next case.
        return payment && TDGA.onChargeRequest(chargeOf(payment));
      case reports.CHARGED:
        return payment && TDGA.onChargeSuccess(chargeOf(payment));
      case reports.ENTER:
        return TDGA.Account({ ...account(lv), age: 0, accountName, gender: sex });
      case reports.SERVER:
        return TDGA.Account.setGameServer(gameServer);
      case reports.BEGUN:
        return TDGA.onMissionBegin(missionId);
      case reports.COMPLETED:
        return TDGA.onMissionCompleted(missionId);
      case reports.FAILED:
        return TDGA.onMissionFailed(missionId, cause);
    }
  }
}

/**
 * Describes a payment for both charge reports, so that request and success carry the same order id
 * and amounts. 6 yuan give a `currencyAmount` of 6 and a `virtualCurrencyAmount` of 600. A product
 * that isn't found, or has no `explan`, is named by its id.
 */
function chargeOf({ order, product, yuan }: Payment) {
  return {
    orderId: order,
    iapId: game.product(product)?.explan ?? product,
    currencyAmount: yuan,
    currencyType: 'CNY',
    virtualCurrencyAmount: yuan * COINS_A_YUAN,
    paymentType: 'weixinPay',
  };
}
