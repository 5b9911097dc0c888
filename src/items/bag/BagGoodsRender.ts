/*
 * Shows the count and description of a stack, and lets its button use one of it, at once or after
 * a choice of reward.
 */
import type { BaseItemVo } from '../../config/items';
import { build, type LayoutOf } from '../../engine/build';
import { goodsUIUI } from '../../layouts/modules/bagUI/rows';
import { GoodsModel } from '../GoodsModel';
import { GoodsSelectListMediator } from '../popups/GoodsSelectListMediator';
import { BagRow } from './BagRow';

/** A stack of an item; what can be used has a button. */
export class BagGoodsRender extends BagRow<LayoutOf<typeof goodsUIUI>, BaseItemVo> {
  constructor() {
    const view = build(goodsUIUI);
    super(view, view.btn_yc);
  }

  protected get canAct() {
    return this.record.is_use > 0;
  }

  protected updateView() {
    this.view.lb_sl.text = this.entry.num;
    this.view.lb_tips.text = this.record.des;
  }

  protected override act() {
    const model = GoodsModel.install;
    // A package of choice needs the number of a reward, so a list opens first. Anything else is
    // used singly, with index 0.
    if (model.getPackage(this.entry)?.isChoice) GoodsSelectListMediator.instance.flushData(this.entry);
    else model.usegoods(this.entry);
  }
}
