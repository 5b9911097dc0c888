/*
 * A tap on the button checks the typed text against the configured limit. A fault is told and
 * leaves the screen open with the text in place; otherwise the text goes to the proxy as a MAILL
 * operation and the screen hides.
 */
import { screen } from '../../core/screens/screen';
import { callmailUIUI } from '../../layouts/league/leaguebossUI';
import { LegionEnum } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { LimitedField, tell } from '../showLegion';
import { faultOfText } from '../wording';

/** Writes the letter that calls the members to the boss. */
export class LegionBossCall extends screen(callmailUIUI) {
  /**
   * One value serves both the field and the check before sending, so the two can't disagree.
   */
  private readonly _limit = LegionModel.instance.config.mail_linmit;

  constructor() {
    super();
    new LimitedField(this.view.input_nr, this._limit);
    this.onTap(this.view.btn_zh, this.onSendHandler);
  }

  onSendHandler() {
    const str = this.view.input_nr.text;
    const fault = faultOfText(str, this._limit);
    if (fault) return tell(fault);
    LegionProxy.install.operate(LegionEnum.MAILL, { str });
    this.hide();
  }
}
