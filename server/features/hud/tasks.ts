/** The main task, the tasks of the day with their chests, and the achievements. */
import { type Goal, readGoal } from '../../../sample/data/goals';
import { FIRST_TASK } from '../../../sample/data/neededRows';
import { parseRewards } from '../../../src/config/kinds';
import { TaskVo } from '../../../src/config/tasks';
import {
  Rqst11200,
  Rqst11201,
  Rqst11202,
  Rqst11203,
  Rspd11200,
  Rspd11201,
  Rspd11202,
  Rspd11203,
  StruckAchievementList,
  StruckTaskInfo,
  type TaskEntry,
  TaskLine,
  TaskState,
} from '../../../src/protocol/tasks';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onEnter, onNewDay, onSettle, Refusal } from '../../core/registry';
import { type Noted, recordOf, records } from '../../core/sheets';
import { wealth } from '../account/money';
import { give, shown } from '../items/bag';
import { did, measure, reached, timesDone, timesToday } from './deeds';

const { MAIN, DAILY } = TaskLine;
const { UNDER_WAY, DONE, CLAIMED } = TaskState;

const NOT_REACHED = 282;

const inOrder = records(TaskVo).toSorted((one, other) => one.id - other.id);

const tasks = part(
  'tasks',
  () => ({
    main: FIRST_TASK,
    /** How often the main task's deed had been done when it was taken. */
    before: 0,
    /** Completed by a developer command. */
    helped: false,
    /** True once the last main task is handed in. */
    finished: false,
    /** What was claimed today, and the points that it brought. */
    claimed: [] as number[],
    points: 0,
    achieved: [] as number[],
  }),
  // A saved task that is no longer in the table is replaced by the next one that is.
  (own) => {
    if (recordOf(TaskVo, own.main)) return;
    const story = inOrder.filter(({ id }) => lineOf(id) === lineOf(FIRST_TASK));
    const next = story.find(({ id }) => id > own.main);
    Object.assign(own, {
      main: (next ?? story[story.length - 1]).id,
      before: 0,
      helped: false,
      finished: !next,
    });
  },
);

type Task = Noted<TaskVo>;

const goals = new Map<Task, Goal>(inOrder.map((task) => [task, readGoal(task.notes.goal)]));
const lineOf = (id: number) => Math.floor(id / 1000);
const ofToday = [...goals.keys()].filter(({ id }) => [2, 4].includes(lineOf(id)));
/** Achievements by their lines, from the first step of each to the last. */
const lines = new Map<number, Task[]>();
for (const task of goals.keys())
  if (!ofToday.includes(task) && lineOf(task.id) !== lineOf(FIRST_TASK))
    lines.set(lineOf(task.id), [...(lines.get(lineOf(task.id)) ?? []), task]);

function mainTask(player: Player): StruckTaskInfo {
  const own = tasks(player);
  const task = recordOf(TaskVo, own.main)!;
  const { deed, needed, fromNow } = goals.get(task)!;
  const count = fromNow ? timesDone(player, deed) - own.before : reached(player, deed);
  return entryOf(task, MAIN, own.helped ? needed : count, own.finished);
}

function taskOfToday(player: Player, task: Task): StruckTaskInfo {
  const { deed, fromNow } = goals.get(task)!;
  const count = fromNow ? timesToday(player, deed) : reached(player, deed);
  return entryOf(task, DAILY, count, tasks(player).claimed.includes(task.id));
}

function entryOf(task: Task, TaskThread: number, count: number, isClaimed: boolean): StruckTaskInfo {
  const NeedNum = goals.get(task)!.needed;
  const FinishNum = Math.min(count, NeedNum);
  const TaskState = isClaimed ? CLAIMED : FinishNum >= NeedNum ? DONE : UNDER_WAY;
  return new StruckTaskInfo({ TaskId: task.id, TaskThread, TaskState, NeedNum, FinishNum });
}

const allTasks = (player: Player): StruckTaskInfo[] => [
  mainTask(player),
  ...ofToday
    .filter(({ notes }) => wealth(player).lv >= Number(notes.lv))
    .map((task) => taskOfToday(player, task)),
];

/** Of each line the first unclaimed step, or its last. */
const achievements = (player: Player): StruckAchievementList[] =>
  [...lines.values()].map((steps) => {
    const { achieved } = tasks(player);
    const task = steps.find(({ id }) => !achieved.includes(id)) ?? steps[steps.length - 1];
    const count = reached(player, goals.get(task)!.deed);
    return new StruckAchievementList(entryOf(task, DAILY, count, achieved.includes(task.id)));
  });

/** What the player was last told of each task and achievement. */
const told = new WeakMap<Player, Map<number, string>>();

function tellTasks(player: Player, entries: StruckTaskInfo[]) {
  remember(player, entries);
  player.send(new Rspd11200({ task_info: entries, integral: tasks(player).points }));
}

function tellAchievements(player: Player, entries: StruckAchievementList[]) {
  remember(player, entries);
  player.send(new Rspd11202({ task_list: entries }));
}

function remember(player: Player, entries: TaskEntry[]) {
  player.world.afterwards(() => {
    const known = told.get(player) ?? new Map();
    for (const entry of entries) known.set(entry.TaskId, JSON.stringify(entry));
    told.set(player, known);
  });
}

onEnter((player) => {
  told.delete(player);
  const { main, finished } = tasks(player);
  // The story may have got longer since.
  if (finished) takeNext(player, recordOf(TaskVo, main)!);
});

/** Task progress is sent at every change, an achievement only when it is reached. */
onSettle((player) => {
  const known = told.get(player);
  if (!known) return;
  const isNews = (entry: TaskEntry) => known.get(entry.TaskId) !== JSON.stringify(entry);
  const changed = allTasks(player).filter(isNews);
  if (changed.length) tellTasks(player, changed);
  const achieved = achievements(player).filter((entry) => entry.TaskState === DONE && isNews(entry));
  if (achieved.length) tellAchievements(player, achieved);
});

on(Rqst11200, (player) => tellTasks(player, allTasks(player)));
on(Rqst11202, (player) => tellAchievements(player, achievements(player)));

on(Rqst11201, (player, { task_id, task_type }) => {
  const entry = allTasks(player).find(
    ({ TaskId, TaskThread }) => TaskId === task_id && (TaskThread === MAIN) === (task_type === MAIN),
  );
  if (entry?.TaskState !== DONE) throw new Refusal(NOT_REACHED);
  const task = recordOf(TaskVo, task_id)!;
  const own = tasks(player);
  if (task_type === MAIN) takeNext(player, task);
  else {
    own.claimed.push(task_id);
    own.points += task.integral;
    if (task.integral) did(player, 'daily_claim');
  }
  give(player, parseRewards(task.reward), shown.AT_ONCE);
  player.send(new Rspd11201());
});

on(Rqst11203, (player, { task_id }) => {
  const entry = achievements(player).find(({ TaskId }) => TaskId === task_id);
  if (entry?.TaskState !== DONE) throw new Refusal(NOT_REACHED);
  tasks(player).achieved.push(task_id);
  give(player, parseRewards(recordOf(TaskVo, task_id)!.reward), shown.AT_ONCE);
  player.send(new Rspd11203());
});

function takeNext(player: Player, { nextId }: Task) {
  if (nextId) jumpTo(player, nextId);
  else tasks(player).finished = true;
}

/** Marks the main task's goal as reached. */
export function finishMain(player: Player) {
  tasks(player).helped = true;
}

/** Makes a task the main one. Returns whether it can be. */
export function jumpTo(player: Player, id: number): boolean {
  const task = recordOf(TaskVo, id);
  if (!task || lineOf(id) !== lineOf(FIRST_TASK)) return false;
  const { deed } = goals.get(task)!;
  Object.assign(tasks(player), { main: id, before: timesDone(player, deed), helped: false, finished: false });
  return true;
}

onNewDay((player) => Object.assign(tasks(player), { claimed: [], points: 0 }));
measure('main_task', (player) => tasks(player).main);
measure('daily_points', (player) => tasks(player).points);
