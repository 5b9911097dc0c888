import { TaskModel } from '../../account/player/TaskModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ink } from '../../layouts/kit/look';
import { TaskState } from '../../protocol/tasks';
import type { BottomView } from './BottomView';

const texts = { DONE: 129, OPEN: 130 };
/** At the ribbon's tip it hides no words. */
const HAND = [356, 40] as const;

/** The main task: what to do, what it brings, and whether it is done. */
export class TaskBox {
  constructor(private readonly _view: BottomView) {
    _view.box_task.listen('tap', TaskModel.instance, TaskModel.instance.doTask);
    MessageManager.on(EventEnum.TASK_INFO_UPDATE_MAIN, this, this.updateTask);
  }

  updateTask() {
    const { mainVo, mainTask, isNewcomer } = TaskModel.instance;
    const { box_task, lb_nr, lb_jl, lb_zt } = this._view;
    const isDone = !!mainVo && mainTask?.TaskState === TaskState.DONE;
    Effect.toggleEffect('task', box_task, isDone);
    const isLeft = !!mainVo && (mainVo.nextId >= 1 || mainTask?.TaskState !== TaskState.CLAIMED);
    Effect.toggleEffect('yindao', box_task, isDone && isNewcomer, ...HAND);
    box_task.visible = isLeft && !UIManager.isShow(UIEnum.CITY);
    if (!isLeft) return;
    lb_nr.text = mainVo.task;
    lb_jl.text = mainVo.reward1;
    lb_zt.text = LanguageManager.getLang(isDone ? texts.DONE : texts.OPEN);
    lb_zt.color = isDone ? ink.gain : ink.short;
  }
}
