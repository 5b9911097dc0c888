/*
 * Shows the month's sign-in leaves and the button for making up missed days. The reply lists the
 * days to draw, and each one is compared with today's date to choose its caption, its state and
 * whether the button works.
 */
import type { Step } from '../../../config/activities';
import { EventEnum } from '../../../core/EventEnum';
import { GameConfig } from '../../../core/GameConfig';
import { DateUtils } from '../../../core/values/DateUtils';
import type { Control } from '../../../engine/controls/Control';
import { dailysignUIUI } from '../../../layouts/actdailyUI/claimPages';
import { Rqst14302, type Rspd14302, SignAction } from '../../../protocol/activities';
import { ActivityModel } from '../ActivityModel';
import { ClaimPage } from '../ClaimPage';

/**
 * Goes by the server's time, so a wrong clock on the device doesn't shift the day.
 */
const today = () => DateUtils.getDateByTime(GameConfig.severTime);

/** Signing in: a leaf for today, and for each other day of the month that isn't signed yet. */
export class DailySignMediator extends ClaimPage<typeof dailysignUIUI> {
  constructor(container: Control) {
    super(dailysignUIUI, container, true);
    this.onTap(this.view.btn_bq, this.bqHandler);
  }

  protected override get steps() {
    return ActivityModel.instance.sign;
  }

  protected override subscribe() {
    this.hear(EventEnum.SIGN_INFO, this.updateView);
  }

  /**
   * Day 0 is no date and asks for the list instead of signing.
   */
  protected request(day: number) {
    return new Rqst14302(day ? SignAction.SIGN : SignAction.INFO, day);
  }

  /**
   * Months count from 0, hence the 1 added. On 9 March, day 7 reads 3月7日（漏签）.
   */
  protected caption({ id: day }: Step) {
    return `${today().getMonth() + 1}月${day}日${day < today().getDate() ? '（漏签）' : ''}`;
  }

  protected override note(step: Step) {
    return 'vip' in step && step.vip ? `VIP${step.vip} 双倍` : '';
  }

  /**
   * On the 9th, row 9 is claimed, row 12 is ahead and row 7 is notYet.
   */
  protected override unready({ id: day }: Step) {
    const date = today().getDate();
    if (day === date) return 'claimed';
    return day > date ? 'ahead' : 'notYet';
  }

  private updateView({ list }: Rspd14302) {
    this.showClaims(list);
    // Works only if a day before today is in the list; today's own entry doesn't count.
    this.view.btn_bq.disabled = !list.some(({ id }) => id < today().getDate());
  }

  private bqHandler() {
    new Rqst14302(SignAction.RESIGN, 0).send();
  }
}
