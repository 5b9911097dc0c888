import { GuideVo, TaskVo } from '../../config/tasks';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import type { StruckAchievementList, StruckTaskInfo } from '../../protocol/records';
import { UserModel } from './UserModel';

/** Done, with a reward to claim. */
const DONE = 1;

/** Under this key of `task` stand the points that daily tasks brought today. */
export const DAY_POINTS = 999;

const ACHIEVEMENTS_A_LINE = 1000;

const tabs = { TASKS: 1, ACHIEVEMENTS: 2 };

/** What the player is asked to do: the main task, the daily ones and the achievements. */
export class TaskModel {
  static readonly instance = new TaskModel();

  mainTask: StruckTaskInfo | undefined;
  readonly task = new Map<number, StruckTaskInfo | number>();
  /** The current one of each line. */
  readonly achievement = new Map<number, StruckAchievementList>();

  get mainVo(): TaskVo | undefined {
    return this.mainTask && Tables.byId(TaskVo).get(this.mainTask.TaskId);
  }

  get guideVos(): ReadonlyMap<number, GuideVo> {
    return Tables.byId(GuideVo);
  }

  setAchievement(entry: StruckAchievementList) {
    this.achievement.set(Math.floor(entry.TaskId / ACHIEVEMENTS_A_LINE), entry);
  }

  /** The dots of the task screen: something can be claimed. */
  updateTip() {
    const isDone = [...this.task.values()].some((one) => typeof one === 'object' && one.TaskState === DONE);
    UserModel.instance.updateReddotStatus(UIEnum.TASK, tabs.TASKS, isDone ? 1 : 0);
  }

  updateTipAchievement() {
    const isDone = [...this.achievement.values()].some(({ TaskState }) => TaskState === DONE);
    UserModel.instance.updateReddotStatus(UIEnum.TASK, tabs.ACHIEVEMENTS, isDone ? 1 : 0);
  }
}
