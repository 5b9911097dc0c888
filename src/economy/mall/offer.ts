import { GemstoneVo } from '../../config/items';
import type { ShopBaseVo } from '../../config/mall';
import { tintCard } from '../../core/screens/show';
import type { GoodsRecord } from '../../core/values/goods';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';

/** What any shop's article tells a buyer. */
export type Offer = Pick<
  ShopBaseVo,
  'item_id' | 'GoodsType' | 'type' | 'bindleCount' | 'cost' | 'times' | 'count'
>;

class OfferCell extends GoodsBaseRender {
  constructor() {
    super({ tip: true });
  }
}

/**
 * Shows what is sold, and its name with the size of a bundle. Name and card have the colour of the cell's frame. Returns
 * its record.
 */
export function showOffer(
  holder: Control,
  name: Label,
  offer: Pick<Offer, 'item_id' | 'GoodsType' | 'bindleCount'>,
  card?: Image,
): GoodsRecord | undefined {
  const record = GoodsModel.install.getGoodBase(offer.item_id, offer.GoodsType);
  const [cell] = showGoods(holder, record ? [record] : [], { form: OfferCell });
  name.text = (record?.name ?? '') + (offer.bindleCount > 1 ? ` X${offer.bindleCount}` : '');
  if (card) tintCard(card, cell?.getQuality());
  if (!cell) return undefined;
  name.color = cell.nameColorOnPaper;
  cell.num = 0;
  return record;
}

export const descriptionOf = (record: GoodsRecord | undefined): string =>
  record instanceof GemstoneVo ? record.tips : record && 'des' in record ? record.des : '';
