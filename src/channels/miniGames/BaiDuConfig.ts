/*
 * Adapts Baidu's `swan` API to the common mini-game host: login, sharing and payment. The login
 * flow itself is inherited; this class adds the profile button before it. For a payment,
 * `checkMiniGamePlatform` tells whether the device allows one, and `showMiniGamePay` then passes
 * the signed order to the host and reports the end through `ended`.
 */
import { TraceUtils } from '../../core/TraceUtils';
import { page } from '../../engine/browser/page';
import { gate, onPage } from '../talk';
import { type MiniGameApi, MiniGameHost } from './MiniGameHost';

interface Swan extends MiniGameApi {
  requestPolymerPayment(payment: object): void;
  showToast(toast: { title: string; icon?: string }): void;
}

type Order = Record<
  'dealId' | 'appKey' | 'totalAmount' | 'tpOrderId' | 'dealTitle' | 'rsaSign' | 'signFieldsRange',
  string
>;

/** Baidu's mini-game host. */
export class BaiDuConfig extends MiniGameHost {
  protected readonly path = '/baiduh5';

  get api() {
    return onPage<{ swan: Swan }>().swan;
  }

  protected override doLogin() {
    // Repeated logins are harmless here, as an existing button is kept.
    this.showUserInfoBtn();
    super.doLogin();
  }

  showShareMenu() {
    this.api?.showShareMenu({});
  }

  /** Says what the host's own menu shares. */
  showShareRqst() {
    // The entry is picked once per call, so later shares repeat it, while `query` is read at each
    // share.
    const entry = this.shareEntry();
    this.api?.onShareAppMessage(() => ({
      ...entry,
      query: this.launchDatas?.query,
      success: () => TraceUtils.trace('shared'),
      fail: () => TraceUtils.trace('not shared'),
    }));
  }

  /** Whether a payment may start on this device. */
  checkMiniGamePlatform(): boolean {
    // `refusesIos` comes first because it also shows the prompt; other systems that aren't Android
    // are refused without a word.
    return !this.refusesIos() && page.system === 'android';
  }

  /** `extra` comes back to the server with the host's confirmation. */
  showMiniGamePay(order: Order, extra: string, ended: (mayBePaid: boolean) => void) {
    const { dealId, appKey, totalAmount, tpOrderId, signFieldsRange } = order;
    const returnData = { bizKey1: extra };
    const tpData = {
      dealId,
      appKey,
      totalAmount,
      tpOrderId,
      rsaSign: '',
      signFieldsRange,
      returnData,
      displayData: null,
    };
    TraceUtils.trace('pay', tpOrderId, totalAmount);
    const first = gate();
    // Builds the callback for one outcome. Both share the gate `first`, and the toast comes before
    // `ended`.
    const end = (mayBePaid: boolean, toast: { title: string; icon?: string }) =>
      first(() => {
        this.api?.showToast(toast);
        ended(mayBePaid);
      });
    this.api?.requestPolymerPayment({
      orderInfo: { ...order, bizInfo: JSON.stringify({ tpData }) },
      success: end(true, { title: '支付成功', icon: 'success' }),
      fail: end(false, { title: '支付失败' }),
    });
  }
}
