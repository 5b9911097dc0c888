/*
 * Lists the rewards for reaching levels. The reply arrives with LV_UP_INFO and its list goes
 * straight to showClaims of ClaimPage, while request and caption supply what differs here: the
 * packet for a row's id, and a text with the row's level.
 */
import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import type { Control } from '../../../engine/controls/Control';
import { gradingUIUI } from '../../../layouts/actdailyUI/claimPages';
import { Rqst14305, type Rspd14305 } from '../../../protocol/activities';
import { ClaimPage } from '../ClaimPage';

const AT_LEVEL = 285;

/** Rewards for the role's levels. */
export class DailyGradeMediator extends ClaimPage<typeof gradingUIUI> {
  constructor(container: Control) {
    super(gradingUIUI, container);
  }

  protected override subscribe() {
    this.hear(EventEnum.LV_UP_INFO, this.updateView);
  }

  protected request(id: number) {
    return new Rqst14305(id);
  }

  protected caption({ lv }: Step) {
    return LanguageManager.getLang(AT_LEVEL, lv);
  }

  private updateView({ list }: Rspd14305) {
    this.showClaims(list);
  }
}
