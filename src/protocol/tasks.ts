/** Tasks, achievements and the preview of functions to come. */
import { list, u8, u16, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { record } from '../formats/record';

export const TaskState = { UNDER_WAY: 0, DONE: 1, CLAIMED: 2 } as const;

/** `DAILY` are the chests of the day's points too. */
export const TaskLine = { MAIN: 1, DAILY: 2 } as const;

/** An achievement and its progress (reached before needed). */
export class StruckAchievementList extends record({
  TaskId: u32,
  TaskState: u8,
  FinishNum: u32,
  NeedNum: u32,
}) {}

/** A task and its progress (needed before reached). */
export class StruckTaskInfo extends record({
  TaskId: u32,
  TaskThread: u8,
  TaskState: u8,
  NeedNum: u32,
  FinishNum: u32,
}) {}

export type TaskEntry = StruckTaskInfo | StruckAchievementList;

/** Tasks, and the points that daily tasks brought today. */
export class Rqst11200 extends request(11200) {}
export class Rspd11200 extends reply(11200, { task_info: list(StruckTaskInfo), integral: u16 }) {}

/** Claims a task's reward. `task_type` is its `TaskLine`. */
export class Rqst11201 extends claim(request(11201, ['task_id', u32], ['task_type', u8]), {
  until: [11200],
}) {}
export class Rspd11201 extends reply(11201, {}) {}

export class Rqst11202 extends request(11202) {}
export class Rspd11202 extends reply(11202, { task_list: list(StruckAchievementList) }) {}

/** Claims an achievement's reward. */
export class Rqst11203 extends claim(request(11203, ['task_id', u32]), { until: [11202] }) {}
export class Rspd11203 extends reply(11203, {}) {}

/** Spare messages: nobody sends them. */
export class Rqst11204 extends request(11204) {}
export class Rspd11204 extends reply(11204, { num: u8 }) {}
export class Rqst11205 extends request(11205, ['type', u8]) {}
export class Rspd11205 extends reply(11205, { num: u8 }) {}

/** The next preview whose reward can be claimed. */
export class Rqst14800 extends request(14800) {}
export class Rspd14800 extends reply(14800, { id: u16 }) {}

/** Claims the reward of a preview. */
export class Rqst14801 extends claim(request(14801, ['id', u16]), { until: [14800] }) {}
export class Rspd14801 extends reply(14801, { state: u8 }) {}
