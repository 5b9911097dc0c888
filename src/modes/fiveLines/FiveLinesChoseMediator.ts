import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { choiceUI } from '../../layouts/copyUI/fivelinesUI/choiceUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { FiveLinesModel } from './FiveLinesModel';
import { FiveLinesProxy } from './FiveLinesProxy';

const model = FiveLinesModel.instance;

/** Six faces of a die: for gold the player rolls the one that they tap. */
export class FiveLinesChoseMediator extends screen(choiceUI) {
  constructor() {
    super();
    for (const face of [1, 2, 3, 4, 5, 6] as const) this.onTap(this.view[`btn_${face}`], this._roll, face);
  }

  protected override subscribe() {
    showCost(this.view.lb_sl, MoneyTypeEnum.GOLD, model.fiveLinesConfigVo.dice_consume);
  }

  private _roll(face: number) {
    if (model.isRunning || !TipManager.checkMoney(model.fiveLinesConfigVo.dice_consume, MoneyTypeEnum.GOLD))
      return;
    FiveLinesProxy.instance.roll(face);
    this.hide();
  }
}
