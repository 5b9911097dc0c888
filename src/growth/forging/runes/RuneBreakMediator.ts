import { parseRewards } from '../../../config/kinds';
import { sharedTips } from '../../../config/sharedTips';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { screen } from '../../../core/screens/screen';
import { showProgress, showShortage } from '../../../core/screens/show';
import { GoodsModel } from '../../../items/GoodsModel';
import { runesbreakUIUI } from '../../../layouts/modules/forgingUI/runes';
import { Rqst12809, type Rspd12806 } from '../../../protocol/forging';
import { ForgingModel } from '../ForgingModel';
import { celebrate, showCell } from '../showForge';
import { RuneWatch } from './RuneWatch';
import { breaksText, showBreakBonus } from './showRune';

const model = ForgingModel.instance;

/** Every break adds to a rune's bonus attribute. */
export class RuneBreakMediator extends screen(runesbreakUIUI) {
  /** The breaks that are drawn. */
  private _count: number | undefined;
  private readonly _cost = parseRewards(model.runeConfigVo.break_cost)[0];
  private readonly _watch = new RuneWatch((rune) => this._draw(rune));

  protected override subscribe() {
    this.onTap(this.view.btn_tp, this.onBreakHandler);
    this.restDuring([Rqst12809], [this.view.btn_tp]);
    this.hear(EventEnum.RUNE_INFO, this._watch.told);
    this.hear(EventEnum.OWNED_UPDATE, this._drawCost);
    this._drawCost();
  }

  override flushData(runeId: number) {
    this._count = undefined;
    this._watch.watch(runeId);
  }

  private _draw(rune: Rspd12806 | undefined) {
    const { view } = this;
    if (rune && rune.count > (this._count ?? rune.count)) celebrate(view.spr_item, 'success');
    this._count = rune?.count;
    view.lb_sx2.text = breaksText(rune?.count);
    showProgress(view.pb_jdt, rune?.count ?? 0, model.runeConfigVo.break__max, '');
    showBreakBonus(view.lb_sx4, view.lb_sx5, rune?.break_add, '');
  }

  private _drawCost() {
    const { id, num } = this._cost;
    const owned = GoodsModel.install.getGoodsCount(id);
    showCell(this.view.spr_item, id, { tip: true });
    this.view.lb_sl.text = `${owned}/${num}`;
    showShortage(this.view.lb_sl, owned < num);
  }

  private onBreakHandler() {
    const { rune } = this._watch;
    if (!TipManager.checkGoods(this._cost.id, this._cost.num) || !rune) return;
    if (rune.count >= model.runeConfigVo.break__max) TipManager.install.showTip(sharedTips.NO_MORE);
    else new Rqst12809(rune.id).send();
  }
}
