import type { ServiceConfigVo } from '../../config/activities';
import { Rqst14331 } from '../../protocol/chance';
import { MoneyTypeEnum } from '../../protocol/things';
import { BuyPopup } from '../mall/BuyPopup';

/** Sells what a card is scratched with, for diamonds. */
export class ScratchBuyMediator extends BuyPopup {
  override flushData({ cost, count_limit }: ServiceConfigVo, activity: number) {
    const item = { item_id: cost.id, GoodsType: cost.type, bindleCount: 1 };
    this.open({ ...item, type: MoneyTypeEnum.DIAMOND, cost: count_limit, times: 0, count: 0 }, (amount) =>
      new Rqst14331(activity, amount).send(),
    );
  }
}
