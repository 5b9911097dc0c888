import type { RechargePayVo } from '../../config/recharge';
import type { Payment } from '../../core/host/ChannelAdapter';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { argument } from '../../core/host/startPage';
import { BaiDuConfig } from '../miniGames/BaiDuConfig';
import { settings } from '../settings';
import { PlatformH5Enum } from './PlatformH5Enum';

const FEN_A_YUAN = 100;

/** Paying in Baidu's mini-game host; `host` logs in. */
export class Baidu extends PlatformH5Enum {
  readonly host = new BaiDuConfig();

  protected override order(payment: Payment, { explan }: RechargePayVo) {
    if (this.host.checkMiniGamePlatform()) this.askOrder(payment, settings().appId, explan);
  }

  override callBack(payment: Payment) {
    const { appId: dealId, appKey } = settings();
    const order = {
      dealId,
      appKey,
      totalAmount: String(payment.yuan * FEN_A_YUAN),
      tpOrderId: argument('orderid'),
      dealTitle: this.productDec(payment),
      rsaSign: argument('sign'),
      signFieldsRange: '1',
    };
    this.host.showMiniGamePay(order, this.extra(payment), (mayBePaid) =>
      PlatformEnum.payEnded(payment, mayBePaid),
    );
  }
}
