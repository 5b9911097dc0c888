import { TaskModel } from '../../account/player/TaskModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { showProgress } from '../../core/screens/show';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { layout } from '../../engine/build';
import { showGoods } from '../../items/cells/strip';
import { taskRowUI } from '../../layouts/modules/taskUIUI';
import { StruckAchievementList, type TaskEntry, TaskState } from '../../protocol/tasks';
import { claimOrGo } from './claimOrGo';

const POINTS = 302;

/** A daily task or an achievement: what to do, how far it is, and what it brings. */
export class TaskRow extends layout(taskRowUI) {
  draw(entry: TaskEntry) {
    const { TaskId, TaskState: state, FinishNum, NeedNum } = entry;
    const task = TaskModel.instance.baseVos.get(TaskId);
    this.lb_rwmc.text = task?.name ?? '';
    this.lb_rwnr.text = task?.task ?? '';
    this.lb_jf1.text = task?.integral ? `${LanguageManager.getLang(POINTS)}+${task.integral}` : '';
    this.img_icon.skin = task?.skin ?? '';
    showGoods(this.list_icon, task?.reward ?? [], { gap: 6 });

    const written = (count: number) =>
      entry instanceof StruckAchievementList ? MoneyUtil.getExp(count) : count;
    showProgress(this.pgb_jd, FinishNum, NeedNum, `${written(FinishNum)}/${written(NeedNum)}`);
    this.btn_lq.visible = state === TaskState.DONE;
    this.btn_lq.goesOn = true;
    this.btn_qw.visible = state === TaskState.UNDER_WAY;
    this.img_ylq.visible = state === TaskState.CLAIMED;
    for (const button of [this.btn_lq, this.btn_qw]) button.listen('tap', undefined, claimOrGo, [entry]);
  }
}
