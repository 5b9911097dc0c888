/*
 * Serves two login activities with one class, told apart by _type, which goes into the request and
 * is compared with each reply. Rows come from the sign table, and the text below them depends on
 * the activity.
 */
import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import type { Control } from '../../../engine/controls/Control';
import { sevensignUIUI } from '../../../layouts/actdailyUI/claimPages';
import { Activity, Rqst14303, type Rspd14303 } from '../../../protocol/activities';
import { ActivityModel } from '../ActivityModel';
import { ClaimPage } from '../ClaimPage';

const texts = { DAY: 296, LOGINS: 364, FESTIVAL: 365 };

/** Rewards for seven days of login: those of a new role, and those of the festival. */
export class DailyLoginMediator extends ClaimPage<typeof sevensignUIUI> {
  constructor(container: Control) {
    super(sevensignUIUI, container);
  }

  protected override get steps() {
    return ActivityModel.instance.sign;
  }

  protected override subscribe() {
    this.hear(EventEnum.SEVEN_LOGIN_INFO, this.updateView);
  }

  protected request(day: number) {
    return new Rqst14303(this._type, day);
  }

  protected caption({ lv }: Step) {
    return LanguageManager.getLang(texts.DAY, lv);
  }

  /**
   * The const keeps the literal type, which a plain string would lose.
   */
  protected override unready() {
    return 'ahead' as const;
  }

  private updateView({ activityid, list }: Rspd14303) {
    // Both activities answer through the same event, so without this check one page would draw the
    // other's rows.
    if (activityid !== this._type) return;
    this.showClaims(list);
    this.view.lb_tips.text = LanguageManager.getLang(
      activityid === Activity.LOGINS ? texts.LOGINS : texts.FESTIVAL,
    );
    // A time of 7 says that it restarts every 7 days; 0 or a missing row leaves the line empty.
    const days = ActivityModel.instance.config.get(activityid)?.time ?? 0;
    this.view.lb_cx.text = days >= 1 ? `每${days}天重新开始` : '';
  }
}
