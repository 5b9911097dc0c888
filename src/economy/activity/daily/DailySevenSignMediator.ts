/*
 * Lists the daily login gifts and the time the activity has left, both from the SEVEN_GIFT_INFO
 * reply. ClaimPage draws the rows with the steps, texts and request given here.
 */
import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import type { Control } from '../../../engine/controls/Control';
import { everysignUI } from '../../../layouts/actdailyUI/claimPages';
import { Rqst14330, type Rspd14330 } from '../../../protocol/activities';
import { ActivityModel } from '../ActivityModel';
import { ClaimPage } from '../ClaimPage';
import { showTimeLeft, timeUnits } from '../showTimeLeft';

const FOR_A_LOGIN = 328;

/** A gift for each day of login while the activity runs. */
export class DailySevenSignMediator extends ClaimPage<typeof everysignUI> {
  constructor(container: Control) {
    super(everysignUI, container);
  }

  protected override get steps() {
    return ActivityModel.instance.sign;
  }

  protected override subscribe() {
    this.hear(EventEnum.SEVEN_GIFT_INFO, this.updateView);
  }

  protected request(day: number) {
    return new Rqst14330(day);
  }

  /**
   * The same for each row; the day itself is told by the note.
   */
  protected caption() {
    return LanguageManager.getLang(FOR_A_LOGIN);
  }

  /**
   * A step with lv 3 reads 第3天.
   */
  protected override note({ lv }: Step) {
    return `第${lv}天`;
  }

  /**
   * A row that can't be claimed is shown as still to come rather than as missed.
   */
  protected override unready() {
    return 'ahead' as const;
  }

  private updateView({ list, time }: Rspd14330) {
    this.showClaims(list);
    showTimeLeft(this.view.lb_time, time, { units: timeUnits.DATE, past: 'keep' });
  }
}
