import { sharedTips } from '../../config/sharedTips';
import { PromoteType } from '../../config/talisman';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { follow } from '../../core/screens/follow';
import { Screen } from '../../core/screens/screen';
import { showAttributes } from '../../core/screens/show';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { GoodsTool } from '../../items/GoodsTool';
import type { upgradeUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11902, Rqst11903 } from '../../protocol/talisman';
import { showStepPrice } from '../role/showStepPrice';
import { cheer, priceOf, showPrice } from '../training/showStep';
import type { Step } from './LingBaoModel';

/** A page on which the talisman rises by one step for some of an item. It does nothing until the state is known. */
export abstract class StepPage<View extends LayoutOf<typeof upgradeUIUI> & Control> extends Screen<View> {
  protected abstract get step(): Step | undefined;
  protected abstract get item(): number;

  /** The step exists and can be paid. */
  protected abstract rise(): void;

  protected override subscribe() {
    this.onTap(this.view.btn_sj, this._tryToRise);
    this.restDuring([Rqst11902, Rqst11903], [this.view.btn_sj]);
    this.onTap(this.view.lb_hq, () => GoodsTool.showPath(this.item));
    this.hear(EventEnum.LINGBAO_INFO_UPDATE, this.draw);
    this.hear(EventEnum.OWNED_UPDATE, this.draw);
    this.hear(EventEnum.LINGBAO_UPDATE_UPGRADE, this._risen);
    this.draw();
  }

  protected draw() {
    const { view, step } = this;
    if (!step) return;
    // The ratios of a god power count for nothing.
    const withRatios = step.current.kind === PromoteType.LEVEL;
    showAttributes(view.list_sx1, step.current.getNature(withRatios), { sign: '+' });
    showAttributes(view.list_sx2, step.next?.getNature(withRatios) ?? [], { sign: '+' });
    view.box_after.visible = view.img_yl.visible = !!step.next;
    showPrice(view, () => priceOf(this.item, step.next && step.current));
    // In its place, as it also says when the top is reached.
    follow(view.lb_sl1, () => showStepPrice(view.lb_sl1, this.item, step.next && step.current.cost));
  }

  private _risen() {
    cheer(this.view.spr_glow);
    this.draw();
  }

  private _tryToRise() {
    const { step } = this;
    if (!step) return;
    if (!step.next) TipManager.install.showTip(sharedTips.HIGHEST_LEVEL);
    else if (TipManager.checkGoods(this.item, step.current.cost)) this.rise();
  }
}
