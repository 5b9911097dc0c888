import { TaskModel } from '../../account/player/TaskModel';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import {
  Rqst11201,
  Rqst11203,
  StruckAchievementList,
  type TaskEntry,
  TaskLine,
  TaskState,
} from '../../protocol/tasks';

const NOWHERE_TO_GO = 282;

/** Claims what is done, and else leads to where it can be done. */
export function claimOrGo(entry: TaskEntry) {
  const { TaskId } = entry;
  if (entry.TaskState === TaskState.DONE) {
    if (entry instanceof StruckAchievementList) new Rqst11203(TaskId).send();
    else new Rqst11201(TaskId, TaskLine.DAILY).send();
    return;
  }
  const target = TaskModel.instance.baseVos.get(TaskId)?.module;
  if (target === '0') TipManager.install.showTip(NOWHERE_TO_GO);
  else if (target === 'hide') UIManager.hide(UIEnum.TASK);
  else if (target) UIManager.open(target);
}
