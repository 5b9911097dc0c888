import type { GemstoneVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { build, type LayoutOf } from '../../engine/build';
import { gemstoneUIUI } from '../../layouts/modules/bagUI/rows';
import { GoodsProxy } from '../GoodsProxy';
import { BagRow } from './BagRow';

const HIGHEST_LEVEL = 15;
const COMPOUND = 149;

/** A stack of gems, which make one of the next level. A single one shows where to find more. */
export class BagGemstoneRender extends BagRow<LayoutOf<typeof gemstoneUIUI>, GemstoneVo> {
  constructor() {
    const view = build(gemstoneUIUI);
    super(view, view.btn_hc, LanguageManager.getLang(COMPOUND));
  }

  protected get canAct() {
    return this.entry.num > 1 || this.record.lv >= HIGHEST_LEVEL;
  }

  protected updateView() {
    this.view.lb_sl.text = this.entry.num;
    this.view.lb_tips.text = this.record.tips;
  }

  protected override act() {
    GoodsProxy.install.compoundGem(this.record.id);
  }
}
