import { Rqst13607 } from '../../protocol/legion';
import { Rqst11101 } from '../../protocol/mall';
import { MoneyTypeEnum } from '../../protocol/things';
import { BuyPopup } from './BuyPopup';
import type { Offer } from './offer';
import { ShopModel } from './ShopModel';

/** An article of the mall or of the legion's shop, or the id of an item that the mall sells. */
export type Wanted = (Offer & { id: number }) | number;

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    SHOP_BUY: [wanted: Wanted];
  }
}

/** The money tells which shop is asked. */
const requests: Record<number, typeof Rqst11101 | typeof Rqst13607 | undefined> = {
  [MoneyTypeEnum.GOLD]: Rqst11101,
  [MoneyTypeEnum.DIAMOND]: Rqst11101,
  [MoneyTypeEnum.CORPS]: Rqst13607,
};

/** Buys in the mall and in the legion's shop. Whether a limit is used up, the server decides. */
export class ShopBuyTipMediator extends BuyPopup {
  override flushData(wanted: Wanted) {
    const article = typeof wanted === 'number' ? ShopModel.instance.getShopVoByID(wanted) : wanted;
    const Request = article && requests[article.type];
    if (Request) this.open(article, (count) => new Request(article.id, count).send());
  }
}
