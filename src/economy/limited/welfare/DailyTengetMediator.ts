import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import type { Control } from '../../../engine/controls/Control';
import { tengetUIUI } from '../../../layouts/actlimitUI/welfarePages';
import type { Rspd14316 } from '../../../protocol/activities';
import type { Claim } from '../../activity/claims';
import { showTimeLeft } from '../../activity/showTimeLeft';
import { WelfarePage } from './WelfarePage';

const texts = { DRAWS: 300, MISSING: 301 };

/** Rewards for summoning ten heroes at once. */
export class DailyTengetMediator extends WelfarePage<typeof tengetUIUI> {
  constructor(container: Control) {
    super(tengetUIUI, container);
  }

  protected override caption({ lv }: Step) {
    return LanguageManager.getLang(texts.DRAWS, lv);
  }

  protected override note({ lv }: Step) {
    return this._pay < lv ? LanguageManager.getLang(texts.MISSING, lv - this._pay) : '';
  }

  /** The draws tell, whatever the server says of a row. */
  protected override isReady({ step }: Claim) {
    return this._pay >= step.lv;
  }

  protected drawBanner({ end_time }: Rspd14316) {
    showTimeLeft(this.view.lb_time, end_time);
  }
}
