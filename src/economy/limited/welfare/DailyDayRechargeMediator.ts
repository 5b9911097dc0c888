import type { Control } from '../../../engine/controls/Control';
import { dailyrechargeUIUI } from '../../../layouts/actlimitUI/welfarePages';
import type { Rspd14316 } from '../../../protocol/activities';
import { showTimeLeft } from '../../activity/showTimeLeft';
import { yuan } from '../../vip/yuan';
import { WelfarePage } from './WelfarePage';

/** Rewards for what is topped up within a day. */
export class DailyDayRechargeMediator extends WelfarePage<typeof dailyrechargeUIUI> {
  constructor(container: Control) {
    super(dailyrechargeUIUI, container);
  }

  protected drawBanner({ count, end_time }: Rspd14316) {
    this.view.lb_cz.text = yuan(count);
    showTimeLeft(this.view.lb_time, end_time);
  }
}
