import type { BaseItemVo } from '../../config/items';
import { showProgress } from '../../core/screens/show';
import { build, type LayoutOf } from '../../engine/build';
import { debrisUIUI } from '../../layouts/modules/bagUI/rows';
import { GoodsProxy } from '../GoodsProxy';
import { BagRow } from './BagRow';

/** Fragments of a hero or a piece of equipment, and how near they are to a whole. */
export class BagDebrisRender extends BagRow<LayoutOf<typeof debrisUIUI>, BaseItemVo> {
  constructor() {
    const view = build(debrisUIUI);
    super(view, view.btn_hc);
  }

  protected get canAct() {
    return this.entry.num >= this.record.fuse_num;
  }

  protected updateView() {
    const { view, entry, record } = this;
    showProgress(view.pgb_sj, entry.num, record.fuse_num);
    view.img_ts.visible = view.btn_hc.visible && this.canAct;
  }

  protected override act() {
    GoodsProxy.install.fuse(this.entry);
  }
}
