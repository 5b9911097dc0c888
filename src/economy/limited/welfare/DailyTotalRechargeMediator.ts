import type { Control } from '../../../engine/controls/Control';
import { totalrechargeUIUI } from '../../../layouts/actlimitUI/welfarePages';
import type { Rspd14316 } from '../../../protocol/activities';
import { showTimeLeft } from '../../activity/showTimeLeft';
import { yuan } from '../../vip/yuan';
import { WelfarePage } from './WelfarePage';

/** Rewards for all that is topped up while the activity runs. */
export class DailyTotalRechargeMediator extends WelfarePage<typeof totalrechargeUIUI> {
  constructor(container: Control) {
    super(totalrechargeUIUI, container);
  }

  protected drawBanner({ count, end_time }: Rspd14316) {
    this.view.lb_money.text = yuan(count);
    showTimeLeft(this.view.lb_time, end_time, { ended: () => this.ask() });
  }
}
