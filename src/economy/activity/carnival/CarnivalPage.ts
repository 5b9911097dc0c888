/*
 * Draws the goals of one carnival day and handles the button on each. The carnival window passes
 * the day to `flushData`, a subclass supplies that day's rows, and a tap either sends the
 * subclass's claim through `HappySevenProxy` or leads the player to the goal.
 */
import { UserModel } from '../../../account/player/UserModel';
import type { CarnivalRow } from '../../../config/carnival';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import type { PacketBase } from '../../../formats/PacketBase';
import { goalRowUI } from '../../../layouts/activity/parts';
import { everydayUIUI } from '../../../layouts/happysevenUI/happysevenUIUI';
import { GoalState } from '../../../protocol/carnival';
import { byState, drawGoal, goalButtons } from '../goals';
import { HappySevenProxy } from './HappySevenProxy';

const DAY_IS_OVER = 289;

/**
 * Only an unfinished goal depends on the date: on day 5, one of day 5 gets GO and one of day 3
 * gets EXPIRED, while a READY one of day 3 can still be claimed.
 */
function buttonOf({ state, day }: CarnivalRow): number {
  if (state === GoalState.READY) return goalButtons.CLAIM;
  if (state === GoalState.CLAIMED) return goalButtons.CLAIMED;
  return day === UserModel.instance.openDays ? goalButtons.GO : goalButtons.EXPIRED;
}

/** A day's rows: each is claimed, or leads to where it can be reached. */
export abstract class CarnivalPage<Row extends CarnivalRow> extends screen(everydayUIUI) {
  private _currentDay = 0;

  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(goalRowUI, (row, goal: Row) => {
      // A goal with progress 3 and condition 5 shows "3/5"; one with condition 0 shows "1/1" or
      // "0/1" by `isDone`.
      const progress = goal.condition
        ? `${goal.progress}/${goal.condition}`
        : `${Number(this.isDone(goal))}/1`;
      drawGoal(row, { title: goal.view, progress, reward: goal.reward, button: buttonOf(goal) });
      this.onTap(row.btn_lq, this.onGetHandler, goal);
    }),
  );

  protected abstract rowsOf(day: number): Row[];

  /** For a row without a count. */
  protected abstract isDone(row: Row): boolean;

  protected abstract claim(row: Row): PacketBase;

  protected abstract goTo(row: Row): void;

  override flushData(day: number) {
    // Sorts in place, so `rowsOf` must return an array that may be reordered.
    this._rows.array = this.rowsOf(day).sort(byState);
    // Compared before `_currentDay` is overwritten. The same day drawn again, as after a claim,
    // isn't sent back to the top.
    if (day !== this._currentDay) this._rows.scrollTo(0);
    this._currentDay = day;
  }

  private onGetHandler(row: Row) {
    if (row.state === GoalState.READY) return HappySevenProxy.instance.act(this.claim(row), row.day);
    const { openDays } = UserModel.instance;
    // READY rows have returned above, so an earlier day still pays out but no longer leads
    // anywhere.
    if (this._currentDay < openDays)
      return TipManager.install.showPrompt(LanguageManager.getLang(DAY_IS_OVER, openDays));
    this.goTo(row);
    UIManager.hide(UIEnum.HAPPY_SEVEN);
  }
}
