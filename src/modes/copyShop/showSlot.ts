import { MoneyEnum } from '../../core/values/MoneyEnum';
import { showOffer } from '../../economy/mall/offer';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import type { StruckReward } from '../../protocol/records';

interface ShelfTile {
  spr_item: Control;
  lb_name: Label;
  img_hb1: Image;
}

/** Shows on a shelf's tile what it holds and the coin that it costs. */
export function showSlot(tile: ShelfTile, { type, id }: Pick<StruckReward, 'type' | 'id'>, coin: number) {
  showOffer(tile.spr_item, tile.lb_name, { item_id: id, GoodsType: type, bindleCount: 1 });
  tile.img_hb1.skin = MoneyEnum.getMoneyIconPath(coin);
}
