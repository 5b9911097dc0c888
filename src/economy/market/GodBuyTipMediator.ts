import type { MarketEquipVo } from '../../config/market';
import { sharedTips } from '../../config/sharedTips';
import { TipManager } from '../../core/prompts/TipManager';
import { MarketSide, Rqst11107 } from '../../protocol/market';
import { BuyPopup } from '../mall/BuyPopup';
import type { Offer } from '../mall/offer';
import { MuchGodModel } from './MuchGodModel';

/** Buys materials and fragments in the equipment shop. */
export class GodBuyTipMediator extends BuyPopup {
  override flushData(article: MarketEquipVo) {
    this.open({ ...article.offer, count: MuchGodModel.instance.useTimes(article) }, (count) =>
      new Rqst11107(MarketSide.EQUIPMENT, article.id, count).send(),
    );
  }

  protected override allows({ times, count }: Offer): boolean {
    const isUsedUp = times > 0 && count >= times;
    if (isUsedUp) TipManager.install.showTip(sharedTips.TOO_FEW);
    return !isUsedUp;
  }
}
