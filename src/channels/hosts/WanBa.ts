import { numbersIn } from '../../basics/numbers';
import { MINUTE } from '../../basics/seconds';
import type { RechargePayVo } from '../../config/recharge';
import { texts } from '../../core/data/texts';
import { GameConfig } from '../../core/GameConfig';
import { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { TraceUtils } from '../../core/TraceUtils';
import { page } from '../../engine/browser/page';
import { storage } from '../../engine/browser/storage';
import { BalanceState, HostReward, Rqst14504 } from '../../protocol/channels';
import { game } from '../game';
import { settings } from '../settings';
import { gate, onPage, payEnded, payTips, takeLogin } from '../talk';
import { QZoneHost, reports } from './QZoneHost';

const ANDROID = 1;
/** Seconds after which nobody expects a purchase any more: the next tap pays from the balance. */
const PATIENCE = 10 * MINUTE;

const words = texts({ title: 356, description: 357 });

type Shared = (result: { retCode: number }) => void;

const host = onPage<{
  OPEN_DATA: Record<'openid' | 'shareurl' | 'appicon' | 'jumpurl' | 'appid' | 'openkey' | 'pf', string> & {
    platform: number | string;
    qua?: { meybeQua?: string };
  };
  mqq: {
    ui: {
      setOnShareHandler(handler: (type: number) => void): void;
      shareMessage(card: object, done: Shared): void;
      showShareMenu(card: object, done: Shared): void;
      addShortcut(shortcut: object): void;
    };
  };
  /** The host page's way to fill the player's balance. */
  openTopUp(request: { yuan: number; success(): void; error(): void; close(): void }): void;
}>();

/** The WanBa page. Purchases are paid from a balance with the host, which the player fills when it is too low. */
export class WanBa extends QZoneHost {
  /** The balance was filled for these: they lead to no second top-up. */
  private readonly _filled = new WeakSet<Payment>();

  protected override start() {
    const { OPEN_DATA: open, mqq } = host;
    if (open) takeLogin({ uid: `${open.openid}-${open.platform}` });
    if (!mqq) return;
    const { title, description } = settings();
    mqq.ui.setOnShareHandler((type) =>
      mqq.ui.shareMessage(card(title, description, type), (result) => {
        if (ClientSocket.isConnected()) shared(result);
      }),
    );
    page.onLeave(() => this.wanbaReport(reports.LEAVE));
  }

  override share() {
    host.mqq?.ui.showShareMenu(card(words.title, words.description, 0), shared);
  }

  override collection() {
    if (!host.mqq) return;
    host.mqq.ui.addShortcut({
      action: 'web',
      title: settings().title,
      icon: host.OPEN_DATA?.appicon,
      url: host.OPEN_DATA?.jumpurl,
      callback: ({ result }: { result: number }) => result === 0 && game.claim(HostReward.COLLECT),
    });
    // There the host may never answer.
    if (page.system === 'ios') game.claim(HostReward.COLLECT);
  }

  /** What was topped up for without a line is bought now. */
  protected override entered() {
    super.entered();
    const unsent = storage.get(unsentKey()) ?? '';
    storage.remove(unsentKey());
    for (const purchase of unsent.split(' ')) {
      const [id, since] = numbersIn(purchase);
      const product = game.product(id);
      if (product && GameConfig.severTime < since + PATIENCE) this.paySuccess(new Payment(id, product.pay));
    }
  }

  protected override order(_: Payment, product: RechargePayVo) {
    charge(product);
  }

  override callBack(payment: Payment) {
    const state = GameConfig.argsformat.sign;
    if (state === BalanceState.ACCEPTED) return this.tellPaid(payment);
    if (state !== BalanceState.TOO_LOW || this._filled.has(payment) || !host.openTopUp)
      return payEnded(payment, payTips.FAILED);
    const first = gate();
    this.wanbaReport(reports.CHARGE, undefined, undefined, payment);
    host.openTopUp({
      yuan: payment.yuan,
      success: first(() => this.paySuccess(payment)),
      error: first(() => this.payError(payment)),
      close: first(() => this.payClose(payment)),
    });
  }

  /** The balance is filled: now it pays for the purchase, without a line after the next login. */
  paySuccess(payment: Payment) {
    const product = game.product(payment.product);
    this._filled.add(payment);
    if (!product) return;
    this.takeUp(payment, () => {
      if (ClientSocket.isOpen) charge(product);
      else
        storage.set(unsentKey(), `${storage.get(unsentKey()) ?? ''} ${product.id},${GameConfig.severTime}`);
    });
  }

  payError(payment: Payment) {
    TraceUtils.trace('payError');
    PlatformEnum.payEnded(payment, false);
  }

  payClose(payment: Payment) {
    payEnded(payment, payTips.CANCELLED);
  }
}

/** Where the device keeps the products that the role has topped up for without a line. */
const unsentKey = () => `unsent${GameConfig.sid}-${GameConfig.roleID}`;

function charge({ id, zoneid1, zoneid2 }: RechargePayVo) {
  if (!host.OPEN_DATA) return;
  const { platform, appid, qua, openkey, pf } = host.OPEN_DATA;
  const item = Number(platform) === ANDROID ? zoneid1 : zoneid2;
  new Rqst14504(
    Number(platform),
    String(appid),
    String(item),
    1,
    qua?.meybeQua ?? '',
    openkey,
    pf,
    id,
  ).send();
}

function card(title: string, desc: string, share_type: number) {
  const open = host.OPEN_DATA;
  return { title, desc, share_type, share_url: open?.shareurl, image_url: open?.appicon, back: true };
}

function shared({ retCode }: { retCode: number }) {
  if (retCode === 0) game.claim(HostReward.SHARE);
}
