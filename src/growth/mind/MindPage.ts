import type { MindPromoteVo } from '../../config/mind';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { Screen } from '../../core/screens/screen';
import { type Attribute, showAttributes } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import type { upgradeUIUI } from '../../layouts/modules/roleUI/mindUI/mindUIUI';
import { Rqst14900 } from '../../protocol/mind';
import { showStepPrice } from '../role/showStepPrice';
import type { Track } from './MindModel';

/** A page of the mind: it sets this step beside the next, with its price. */
export abstract class MindPage<View extends LayoutOf<typeof upgradeUIUI>> extends Screen<View> {
  protected abstract readonly order: number;
  protected abstract get track(): Track;
  protected abstract rowsOf(record: MindPromoteVo): Attribute[];

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_MIND_INFO, this.flushData);
    this.hear(EventEnum.OWNED_UPDATE, this.updateGoods);
    this.view.btn_sj.listen('tap', this, this._step);
    this.restDuring([Rqst14900], [this.view.btn_sj]);
    this.view.lb_hq.listen('tap', this, this.showTip);
    showGoods(this.view.spr_item, [this.track.item]);
    this.flushData();
  }

  override flushData() {
    const { list_sx1, list_sx2, box_after, img_yl } = this.view;
    const { current, next } = this.track;
    if (!current) return;
    showAttributes(list_sx1, this.rowsOf(current), { decimals: 2 });
    if (next) showAttributes(list_sx2, this.rowsOf(next), { decimals: 2 });
    box_after.visible = img_yl.visible = !!next;
    this.updateGoods();
  }

  private updateGoods() {
    const { item, current, next } = this.track;
    if (current) showStepPrice(this.view.lb_sl1, item, next && current.cost);
  }

  private _step() {
    const { item, current, next } = this.track;
    if (!current) return;
    if (!next) TipManager.install.showTip(sharedTips.AT_TOP);
    else if (TipManager.checkGoods(item, current.cost)) new Rqst14900(this.order).send();
  }

  private showTip() {
    GoodsTool.showPath(this.track.item);
  }
}
