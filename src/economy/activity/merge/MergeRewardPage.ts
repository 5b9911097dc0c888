/*
 * Shows the reward rows of one tab and lets the player claim them. On subscribing, the page takes
 * its tab from the model and asks for the list; each reply is joined with the configured rewards,
 * put in order and drawn. A tap on a row's button passes a few local checks before it goes to
 * CombineProxy, and the list that follows a claim comes back through the same event. Subclasses
 * vary the page through threshold, sorted and isPast.
 */
import { UserModel } from '../../../account/player/UserModel';
import { assign } from '../../../basics/assign';
import type { CombineConfigVo, CombineRewardVo } from '../../../config/merge';
import { sharedTips } from '../../../config/sharedTips';
import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { MoneyUtil } from '../../../core/values/MoneyUtil';
import { goalRowUI } from '../../../layouts/activity/parts';
import { case1UIUI } from '../../../layouts/combineUI/combineUIUI';
import { GoalState } from '../../../protocol/carnival';
import { Rqst14333, type Rspd14333 } from '../../../protocol/merge';
import { askToTopUp, topUpTips } from '../../vip/askToTopUp';
import { byState, drawGoal, goalButtons } from '../goals';
import { ComBineModel } from './ComBineModel';
import { CombineProxy } from './CombineProxy';

const tips = { NOT_REACHED: 222 };

const model = ComBineModel.instance;
const user = UserModel.instance;

/**
 * A row with a fight target shows its progress against that target. Any other row counts as a
 * single step: 0/1 while it is NOT_YET, 1/1 in the other states.
 */
function progressOf({ fight, progress, state }: CombineRewardVo): string {
  if (fight) return `${MoneyUtil.formatNum(progress)}/${MoneyUtil.formatNum(fight)}`;
  return `${Number(state !== GoalState.NOT_YET)}/1`;
}

/** A tab of the merge event with rows to claim: by itself a row a day, for nothing. */
export abstract class MergeRewardPage extends screen(case1UIUI) {
  private _type = 0;

  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(goalRowUI, (row, goal: CombineRewardVo) => {
      drawGoal(row, {
        title: goal.tips,
        progress: progressOf(goal),
        reward: goal.reward,
        button: this._buttonOf(goal),
      });
      // Gray is a matter of looks here: the tap below is wired for every row, so that _claim can
      // tell the player what is lacking.
      row.btn_lq.gray = goal.state !== GoalState.READY;
      this.onTap(row.btn_lq, this._claim, goal);
    }),
  );

  protected override subscribe() {
    // Held for the page itself, so that its requests and the check in updateView keep to one tab
    // even if the model's id changes meanwhile.
    this._type = model._combineId;
    this.hear(EventEnum.COMBINE_BUY_INFO, this.updateView);
    this.keepAsking(() => new Rqst14333(this._type).send());
  }

  /** Yuan that a claim asks for. */
  protected threshold(_config: CombineConfigVo): number {
    return 0;
  }

  protected sorted(goals: CombineRewardVo[]): CombineRewardVo[] {
    // Rows in the same state fall back to their number, so 3 and 1 come out as 1 and 3. The sort
    // works in place, which suits the new array that updateView passes in.
    return goals.sort((a, b) => byState(a, b) || a.id_2 - b.id_2);
  }

  /** Whether a row that isn't reached never will be. */
  protected isPast({ id_2 }: CombineRewardVo): boolean {
    // With combineDays at 3, days 1 and 2 are past, while day 3 can still be reached.
    return id_2 < user.combineDays;
  }

  private updateView({ activtyid, list }: Rspd14333) {
    if (activtyid !== this._type) return;
    const goals = list.flatMap(({ id, state, progress }) => {
      // The key joins tab and row, as in "2_5" for row 5 of tab 2. A row without a config becomes
      // an empty array, which flatMap drops.
      const goal = model.combineReward.get(`${activtyid}_${id}`);
      return goal ? assign(goal, { state, progress }) : [];
    });
    this._rows.array = this.sorted(goals);
    // The rows have to be in place by now, because _showFirstDue searches them.
    this.moveOnce(activtyid, () => this._showFirstDue());
  }

  /** Where days keep their order, today's row may lie below many that are over. */
  private _showFirstDue() {
    // CLAIM is also the button of a row that isn't reached yet but still can be, so this finds
    // today's row even before it is earned. If there is none, the -1 becomes 0 and the list shows
    // its top.
    const first = this._rows.array.findIndex((goal) => this._buttonOf(goal) === goalButtons.CLAIM);
    this._rows.scrollTo(Math.max(0, first));
  }

  private _buttonOf(goal: CombineRewardVo): number {
    if (goal.state === GoalState.CLAIMED) return goalButtons.CLAIMED;
    return goal.state === GoalState.NOT_YET && this.isPast(goal) ? goalButtons.EXPIRED : goalButtons.CLAIM;
  }

  private _claim({ id_1, id_2, state }: CombineRewardVo) {
    const config = model.combineConfig.get(id_1);
    if (!config) return;
    // The first check that fails decides what the player is told: level, then money, then state.
    // With a threshold of 30 and 10 paid, the player is asked to top up, whatever the state says.
    if (user.level < config.lv) TipManager.install.showTip(sharedTips.LEVEL_TOO_LOW);
    else if (model._money < this.threshold(config))
      askToTopUp(topUpTips.NEEDS_TOP_UP, () => UIManager.hide(UIEnum.COMBINE));
    else if (state !== GoalState.READY) TipManager.install.showTip(tips.NOT_REACHED);
    else CombineProxy.instance.claim(id_1, id_2);
  }
}
