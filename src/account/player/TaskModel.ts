import { GuideStep, GuideVo, TaskPromptVo, TaskVo } from '../../config/tasks';
import { Tables } from '../../core/data/Tables';
import { UIManager } from '../../core/screens/UIManager';
import {
  Rqst11201,
  type StruckAchievementList,
  type StruckTaskInfo,
  type TaskEntry,
  TaskLine,
  TaskState,
} from '../../protocol/tasks';
import { renewed } from './renewed';

/** The chests of the day's points are the tasks that follow this id. */
const CHESTS = 4000;

/** Up to this main task hands also point at what the guide's steps don't show. */
const LAST_GUIDED = 1077;

/** Under this key of `task` stand the points that daily tasks brought today. */
export const DAY_POINTS = 999;

const ACHIEVEMENTS_A_LINE = 1000;

const ORDER: number[] = [TaskState.DONE, TaskState.UNDER_WAY, TaskState.CLAIMED];

/** What can be claimed comes first, what was claimed last. */
const byState = (a: TaskEntry, b: TaskEntry) =>
  ORDER.indexOf(a.TaskState) - ORDER.indexOf(b.TaskState) || a.TaskId - b.TaskId;

const isDone = (entry: TaskEntry) => entry.TaskState === TaskState.DONE;

/** What the player is asked to do: the main task, the daily ones and the achievements. */
export class TaskModel {
  static readonly instance = renewed(new TaskModel());

  mainTask: StruckTaskInfo | undefined;
  readonly task = new Map<number, StruckTaskInfo | number>();
  /** The current one of each line. */
  readonly achievement = new Map<number, StruckAchievementList>();

  get mainVo(): TaskVo | undefined {
    return this.mainTask && this.baseVos.get(this.mainTask.TaskId);
  }

  get isNewcomer(): boolean {
    return !!this.mainVo && this.mainVo.id <= LAST_GUIDED;
  }

  get baseVos(): ReadonlyMap<number, TaskVo> {
    return Tables.byId(TaskVo);
  }

  get promptVos(): ReadonlyMap<number, TaskPromptVo> {
    return Tables.byId(TaskPromptVo);
  }

  get guideVos(): ReadonlyMap<number, GuideVo> {
    return Tables.byId(GuideVo);
  }

  get guideCloseVo(): GuideVo | undefined {
    return this.guideVos.get(GuideStep.CLOSE);
  }

  /** Today's tasks that are not claimed yet, in the order of their list. */
  get dailyTasks(): StruckTaskInfo[] {
    return this._ofToday
      .filter((one) => one.TaskId < CHESTS && one.TaskState !== TaskState.CLAIMED)
      .sort(byState);
  }

  get achievements(): StruckAchievementList[] {
    return [...this.achievement.values()].sort(byState);
  }

  get points(): number {
    return Number(this.task.get(DAY_POINTS) ?? 0);
  }

  get hasReward(): boolean {
    return this._ofToday.some(isDone);
  }

  get hasAchievementReward(): boolean {
    return this.achievements.some(isDone);
  }

  private get _ofToday(): StruckTaskInfo[] {
    return [...this.task.values()].filter((one) => typeof one === 'object');
  }

  /** A chest of the day's points, counted from 1. */
  chest(box: number): StruckTaskInfo | undefined {
    return this._ofToday.find(({ TaskId }) => TaskId === CHESTS + box);
  }

  getIntegralTask(box: number): TaskVo | undefined {
    return this.baseVos.get(CHESTS + box);
  }

  /** Hands in the main task, or leads to where it is done. */
  doTask() {
    const { mainTask, mainVo } = this;
    if (!mainTask || !mainVo) return;
    if (isDone(mainTask)) new Rqst11201(mainTask.TaskId, TaskLine.MAIN).send();
    else if (mainVo.module) UIManager.open(mainVo.module);
  }

  setAchievement(entry: StruckAchievementList) {
    this.achievement.set(Math.floor(entry.TaskId / ACHIEVEMENTS_A_LINE), entry);
  }
}
