import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { openboxUIUI } from '../../layouts/modules/revengeUI/openboxUIUI';
import { ChestKey, Rqst13202 } from '../../protocol/revenge';
import { RevengeModel } from './RevengeModel';
import { showStock } from './showRevenge';

const NO_GOLD_KEY = 137;
const NO_SILVER_KEY = 138;
const NO_CHEST = 139;

/** Opens a chest: with a silver key, or with a gold one for twice as much. */
export class revengeBoxMidiator extends screen(openboxUIUI) {
  protected override subscribe() {
    this.hear(EventEnum.UPDATE_REVENGE_CASE_REWARD, this._draw);
    this.onTap(this.view.btn_sb, this._open, ChestKey.GOLD);
    this.onTap(this.view.btn_dk, this._open, ChestKey.SILVER);
    this.restDuring([Rqst13202], [this.view.btn_sb, this.view.btn_dk]);
    this._draw();
  }

  private _draw() {
    showStock(this.view);
  }

  private _open(key: number) {
    const { boxNum, goldKeyNum, silverKeyNum } = RevengeModel.instance;
    const [keys, noKey] = key === ChestKey.GOLD ? [goldKeyNum, NO_GOLD_KEY] : [silverKeyNum, NO_SILVER_KEY];
    if (boxNum < 1) TipManager.install.showTip(NO_CHEST);
    else if (keys < 1) TipManager.install.showTip(noKey);
    else new Rqst13202(key).send();
  }
}
