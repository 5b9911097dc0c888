/*
 * Lists the brackets of levels for the battlefield and lets the player into their own one. The
 * activity's state in RunningModel decides what the clock shows and whether a tap is accepted, and
 * the entry itself is left to RunningProxy. While the screen is open, the kill count is asked for
 * and the clock redrawn every second.
 */
import { OpenState } from '../../config/activities';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { kfenterRowUI, kfenterUI } from '../../layouts/copyUI/kfenter/kfenterUI';
import { Rqst14600, type Rspd14600 } from '../../protocol/battlefield';
import { RunningModel } from './RunningModel';
import { RunningProxy } from './RunningProxy';

const SECOND = 1000;
/** Whole seconds after a request to enter in which taps do nothing. */
const COOL_DOWN = 3;
const texts = { MAY_ENTER: 324, ENTER: 325, CLOSED: 326, NOT_OPEN: 327 };

const model = RunningModel.instance;

/** The door to the battlefield: of four brackets of levels the player's own is open. */
export class FightsModule extends screen(kfenterUI) {
  private readonly _brackets = rows(
    this.view.list_a,
    rowOf(kfenterRowUI, (row, [lowest, highest]: [number, number], index) => {
      // The model's dan counts from 0 like the rows, whereas the pictures count from 1: row 0
      // shows img_1.
      const isOwn = index === model.dan;
      row.img_bz.skin = `kfenterUI/img_${index + 1}.png`;
      row.lb_num.text = `${lowest}-${highest}${LanguageManager.getLang(texts.MAY_ENTER)}`;
      row.btn_jr.label = LanguageManager.getLang(isOwn ? texts.ENTER : texts.CLOSED);
      row.btn_jr.disabled = !isOwn;
      this.onTap(row.btn_jr, this._askToEnter);
    }),
  );
  /**
   * Server time, in seconds, of the last accepted tap; 0 lets the first one through.
   */
  private _clickCool = 0;

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_KILL_COUNT, this._drawKills);
    // A new level may move the player to another bracket, and the rows compare with model.dan only
    // when they are drawn.
    this.hear(EventEnum.UPDATE_LV, () => this._brackets.refresh());
    this.every(SECOND, this._drawTime);
    this._drawTime();
    this._brackets.array = model.configVo.danGrading;
    this.keepAsking(() => new Rqst14600().send());
  }

  private _drawKills({ kill_count }: Rspd14600) {
    this.view.lb_rs.text = kill_count;
  }

  private _drawTime() {
    // Zero stands for "not running", so an activity with no time left shows the same words as a
    // closed one.
    const left = model.activityVo?.openState === OpenState.RUNNING ? model.activityVo.leftTime : 0;
    this.view.lb_time.text = left
      ? DateUtils.secondsFormat('h:m:s', left)
      : LanguageManager.getLang(texts.NOT_OPEN);
  }

  private _askToEnter() {
    if (model.activityVo?.openState !== OpenState.RUNNING)
      return TipManager.install.showTip(sharedTips.NOT_RUNNING);
    // After a tap accepted at 100, those at 101 to 103 do nothing and 104 passes. Taps outside the
    // running time return earlier and start no pause.
    if (GameConfig.severTime <= this._clickCool + COOL_DOWN) return;
    this._clickCool = GameConfig.severTime;
    RunningProxy.instance.enter();
  }
}
