/*
 * Lists the day's events as rows and opens the one that the player taps. On opening, the rows are
 * drawn at once from the shared `ActivityModel`, and a request asks for the turns left; the reply
 * is written into the same event objects and the rows are drawn again. A new player level or a
 * change in an event's hours also redraws them, while a change of dots only refreshes the rows in
 * place.
 */
import { CityModel } from '../../account/player/CityModel';
import { neighbours } from '../../account/player/neighbours';
import { UserModel } from '../../account/player/UserModel';
import { OpenState } from '../../config/activities';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Handler } from '../../engine/Handler';
import { activityRowUI, activityUIUI } from '../../layouts/copyUI/activityUIUI';
import { Rqst10704, Rspd10704, type Rspd14301 } from '../../protocol/activities';
import type { StruckMallList } from '../../protocol/records';
import { ActivityModel } from './ActivityModel';
import type { TimedActivity } from './TimedActivity';

const OPENS_AT_LEVEL = 343;
const NEEDS_BUILDING = 206;
/**
 * In minutes, and compared with `duration`, which must therefore be in minutes too.
 */
const ALL_DAY = 24 * 60;

/** Milliseconds between looks at the clock, by which events open and close. */
const LOOK = 2000;

const model = ActivityModel.instance;
const user = UserModel.instance;

/**
 * Reaching the limit is enough: with a limit of 30, level 29 is locked and level 30 is not.
 */
const isLocked = ({ lv_limit }: TimedActivity) => lv_limit > user.level;

/** What stands on a row's plate: the level that it waits for, or how its hours stand. */
function stateOf(event: TimedActivity): string {
  // The lock is tested first, so a locked event shows its level even while its hours are running.
  if (isLocked(event)) return event.lv_limit + LanguageManager.getLang(OPENS_AT_LEVEL);
  if (event.duration >= ALL_DAY) return '';
  if (event.openState === OpenState.COMING) return `${event.time.join(':')}开启`;
  return event.openState === OpenState.RUNNING ? '进行中' : '今日已结束';
}

const EventRow = rowOf(activityRowUI, (row, event: TimedActivity) => {
  row.img_d.skin = `activityUI/d${event.actid}.png`;
  row.img_bt.skin = `activityUI/${event.name}.png`;
  // What is still to come lies in the evening's shade.
  row.img_shade.visible = isLocked(event);
  row.lb_tips.text = event.detail;
  row.lb_cycs.text = TipManager.getInfo(event.pass, event.leftTimes);
  row.lb_zt.text = stateOf(event);
  // Reads the text set just above, so it must come after it. An unlocked all-day event has an
  // empty text and so no plate.
  row.box_zt.visible = !!row.lb_zt.text;
  showDot(row, user.getReddotStatusBySub(event.module, event.type));
});

/** The hub of the day's events: the way to the tower, the arena, the boss and the rest. */
export class ActivityModule extends screen(activityUIUI) {
  override showBg = true;
  private readonly _rows = rows(this.view.list_lb, EventRow, (event) => this.onPkHandler(event));
  /** How the hours stood when the rows were drawn. */
  private _hours = '';
  /** The unknown ids that the player was told of. */
  private readonly _reported = new Set<number>();

  /** Leaving the hub leaves the events that were opened from it. */
  override hide() {
    // Without the check, a call on a hub that isn't shown would still close events that were
    // opened from elsewhere.
    if (this.isShow) this.closeRelationPanel();
    super.hide();
  }

  protected override subscribe() {
    this.hear(EventEnum.ACTIVITY_INFO, this.onRspd10704);
    this.hear(EventEnum.ADD_COPY_TIMES, this.showResult);
    this.hear(EventEnum.UPDATE_LV, this._draw);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.every(LOOK, this._watchClock);
    this.keepAsking(this.showResult);
    this._draw();
    this._rows.scrollTo(0);
  }

  private showResult() {
    new Rqst10704().send();
  }

  private onRspd10704(rspd: Rspd10704 | Rspd14301) {
    // `ACTIVITY_INFO` also carries the lists of the activity windows, which have no counts for
    // these rows.
    if (!(rspd instanceof Rspd10704)) return;
    for (const { id, count } of rspd.list) {
      const event = model.activityDatas.get(id);
      if (event) event.leftTimes = count;
      else this._report(id, rspd.list);
    }
    this._draw();
  }

  private _report(id: number, list: readonly StruckMallList[]) {
    // The set outlives a closing of the hub, so repeated replies with the same unknown id raise
    // one alert, not one each.
    if (this._reported.has(id)) return;
    this._reported.add(id);
    const entries = list.map((entry) => `|id=${entry.id}|count=${entry.count}`).join('');
    TipManager.showAlert(`征战对应活动ID找不到：rspd10704: ${entries}---请反馈到运营商`, ONE_BUTTON);
  }

  /** The event that the guide leads to comes first. */
  private _draw() {
    const step = neighbours.guide?.guideVo;
    const isGuided = ({ module }: TimedActivity) =>
      step?.moudule === this.name && step.result.includes(module);
    // Guided events compare as 1 against 0 and move to the front; the sort is stable, so the
    // others keep the model's order.
    const events = model.events.sort((a, b) => Number(isGuided(b)) - Number(isGuided(a)));
    // Must be taken with every drawing, or `_watchClock` would see a difference at each look and
    // redraw every two seconds.
    this._hours = hoursNow();
    this._rows.array = events;
    if (events.some(isGuided)) this._rows.scrollTo(0);
  }

  private _watchClock() {
    if (this._hours !== hoursNow()) this._draw();
  }

  private updateRedDot(module: string) {
    if (module === this.name || this._rows.array.some((event) => event.module === module))
      this._rows.refresh();
  }

  private onPkHandler(event: TimedActivity) {
    const { cityId, actname, module } = event;
    // A `cityId` of 0 asks for no building. Otherwise a level below 1 stops the opening, and the
    // notice stays unmarked.
    if (cityId > 0 && CityModel.install.getCityLvlByType(cityId) < 1)
      return TipManager.install.showTip(
        NEEDS_BUILDING,
        Handler.create(this, this.onOpenCityHandler),
        actname,
      );
    UIManager.open(module);
    model.markNoticed(event);
  }

  private onOpenCityHandler(isOk: boolean) {
    if (!isOk) return;
    UIManager.show(UIEnum.CITY);
    // Goes through the override above, so event screens opened from the hub close as well.
    this.hide();
  }

  private closeRelationPanel() {
    for (const { module } of this._rows.array) {
      const name = UIManager.nameOf(module);
      if (name) UIManager.hide(name);
    }
  }
}

/**
 * Joins the states of all the model's events, not only the listed ones, into a text such as
 * "1,0,2". A map keeps its order of insertion, so two texts differ only when a state or the set of
 * events does.
 */
const hoursNow = () => [...model.activityDatas.values()].map(({ openState }) => openState).join();
