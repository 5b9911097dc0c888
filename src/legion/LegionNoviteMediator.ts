import { sharedTips } from '../config/sharedTips';
import { screen } from '../core/screens/screen';
import { declarationUIUI } from '../layouts/league/declarationUIUI';
import { LegionEnum } from '../protocol/legion';
import { LegionModel } from './LegionModel';
import { LegionProxy } from './LegionProxy';
import { LimitedField, tell } from './showLegion';
import { faultOfText } from './wording';

/** Writes a new notice. */
export class LegionNoviteMediator extends screen(declarationUIUI) {
  private readonly _field = new LimitedField(
    this.view.input_nr,
    LegionModel.instance.config.notive,
    this.view.lb_xz,
  );

  protected override subscribe() {
    this.onTap(this.view.btn_qx, this.hide);
    this.onTap(this.view.btn_qd, this._confirm);
    this._field.clear();
  }

  private _confirm() {
    const str = this.view.input_nr.text;
    const fault = faultOfText(str, LegionModel.instance.config.notive, sharedTips.NOTHING_WRITTEN);
    if (fault) return tell(fault);
    LegionProxy.install.operate(LegionEnum.NOTICE, { str });
    this.hide();
  }
}
