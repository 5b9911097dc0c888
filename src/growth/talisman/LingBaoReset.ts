import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showItemCost } from '../../core/screens/show';
import { showGoods } from '../../items/cells/strip';
import { resetUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11901, TalismanDeed } from '../../protocol/talisman';
import { LingBaoModel } from './LingBaoModel';

const model = LingBaoModel.instance;

/** What undoing all activations takes and gives back. */
export class LingBaoReset extends screen(resetUIUI) {
  protected override subscribe() {
    const { view } = this;
    const { cost, count } = model.resetCost();
    showGoods(view.spr_item, [model.configVo.item_id]);
    view.lb_sl1.text = `x${count}`;
    showItemCost(view.lb_sl2, model.configVo.rest_id, cost, `x${cost}`);
    this.onTap(view.btn_qd, this._confirm);
  }

  /** The server takes the price. Without any of the items there is nothing to ask it for. */
  private _confirm() {
    if (!TipManager.checkGoods(model.configVo.rest_id, 1)) return;
    new Rqst11901(TalismanDeed.RESET, 0).send();
    this.hide();
  }
}
