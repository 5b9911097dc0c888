import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { offlineUIUI } from '../../layouts/modules/earningsUI/earningsUIUI';
import { Rqst11802, Rspd11802 } from '../../protocol/player';
import { showIncome } from './showIncome';

const texts = { TIME_AWAY: 148, HOURS: 48, MINUTES: 146 };

/** What gathered while the player was away. Both buttons claim it. */
export class OfflineMediator extends screen(offlineUIUI) {
  protected override motion = 'panel' as const;
  private _isDue = false;

  protected override subscribe() {
    const { offRewards } = UserModel.instance;
    const income = offRewards ?? new Rspd11802();
    const [away, hours, minutes] = Object.values(texts).map((text) => LanguageManager.getLang(text));
    this._isDue = !!offRewards;
    UserModel.instance.offRewards = undefined;
    this.view.lb_item.text = `${away}: ${DateUtils.secondsFormat(`h${hours}m${minutes}`, income.time)}`;
    showIncome(this.view, income);
    this.onTap(this.view.btn_lq, this._claim);
    this.onTap(this.view.btn_gb, this._claim);
  }

  private _claim() {
    if (this._isDue) new Rqst11802().send();
    this._isDue = false;
    this.hide();
  }
}
