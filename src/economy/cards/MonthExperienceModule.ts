import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { learnpopUIUI } from '../../layouts/modules/privilegecardUI/privilegecardUIUI';

/** Tells of a trial of the month card, and leads on to the cards however it is closed. */
export class MonthExperienceModule extends screen(learnpopUIUI) {
  protected override subscribe() {
    this.onTap(this.view.btn_sy, this.hide);
  }

  override hide() {
    if (!this.isShow) return;
    super.hide();
    UIManager.show(UIEnum.PRIVILEGE);
  }
}
