/*
 * Runs the carnival window: a button for each day and three pages that show the chosen day.
 * Choosing a day asks the server for it and draws at once from what is already held; the reply
 * then arrives as `HAPPY_SEVEN_INFO` and draws the current page again. `_selectDay` is what the
 * buttons, the pages and the repeated asking share.
 */
import { UserModel } from '../../../account/player/UserModel';
import { DAY } from '../../../basics/seconds';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { screen } from '../../../core/screens/screen';
import { showDot } from '../../../core/screens/show';
import { TabPages } from '../../../core/screens/TabPages';
import { happysevenUIUI } from '../../../layouts/happysevenUI/happysevenUIUI';
import { CARNIVAL_DAYS } from '../../../protocol/carnival';
import { showTimeLeft, timeUnits } from '../showTimeLeft';
import { HappySevenFightMediator } from './HappySevenFightMediator';
import { PAGE_DOTS } from './HappySevenModel';
import { HappySevenProxy } from './HappySevenProxy';
import { HappySevenShopMediator } from './HappySevenShopMediator';
import { HappySevenWelfareMediator } from './HappySevenWelfareMediator';

const NOT_YET = 291;
/**
 * The literal types let `btn_${day}` be checked against the view's own field names.
 */
const DAYS = [1, 2, 3, 4, 5, 6, 7] as const;

const user = UserModel.instance;

/** The carnival of a server's first week, a day at a time. */
export class HappSevenModule extends screen(happysevenUIUI) {
  private _selectDay = 1;

  private readonly _pages = new TabPages(
    this,
    this.view.btn_yq,
    [HappySevenWelfareMediator, HappySevenFightMediator, HappySevenShopMediator],
    { into: this.view.spr_page, shown: (page) => page.flushData(this._selectDay) },
  );

  /**
   * Capped, so that a server older than the carnival opens on its last day instead of one without
   * a button.
   */
  get openDays(): number {
    return Math.min(CARNIVAL_DAYS, user.openDays);
  }

  protected override subscribe() {
    this.hear(EventEnum.HAPPY_SEVEN_INFO, this.updateInfo);
    this.hear(EventEnum.REDDOT_UPDATE, this.checkRedDot);
    for (const day of DAYS) this.onTap(this.view[`btn_${day}`], this.onSelectDayHandler, day);
    // Set before the asking starts, because `updateZero` selects whatever day stands here.
    this._selectDay = this.openDays;
    this.keepAsking(this.updateZero);
  }

  private onSelectDayHandler(day: number) {
    if (day > user.openDays) return TipManager.install.showPrompt(LanguageManager.getLang(NOT_YET));
    this._selectDay = day;
    HappySevenProxy.instance.ask(day);
    for (const one of DAYS) {
      this.view[`selectBox_${one}`].visible = one === day;
      this.view[`btn_${one}`].gray = one > this.openDays;
    }
    // `openTimes` counts here as time elapsed since the opening, so the difference is the moment
    // of opening. Two days in, the end lies `CARNIVAL_DAYS` less two days from now.
    const end = user.severTime - user.openTimes + CARNIVAL_DAYS * DAY;
    showTimeLeft(this.view.lb_time, end, { units: timeUnits.DATE });
    this.updateInfo();
  }

  private updateInfo() {
    this._pages.current?.flushData(this._selectDay);
    this.checkRedDot(this.name);
  }

  private updateZero() {
    // Keeps the player's choice when asking again: day 3 chosen on day 5 stays day 3.
    this.onSelectDayHandler(Math.min(this._selectDay, this.openDays));
  }

  /** Today's dots are on its pages, so only the days before it have one. */
  private checkRedDot(module: string) {
    if (module !== this.name) return;
    const isLit = (tab: number) => user.getReddotStatusBySub(this.name, tab);
    for (const day of DAYS) showDot(this.view[`btn_${day}`], day < this.openDays && isLit(day));
    // Pages and days share one numbering of dots under this module's name, so a value in
    // `PAGE_DOTS` equal to a day's number would light both.
    for (const [page, tab] of PAGE_DOTS.entries()) showDot(this.view.btn_yq.items[page], isLit(tab));
  }
}
