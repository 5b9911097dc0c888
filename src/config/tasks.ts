/** Tasks, and the guide that leads through the first of them. */
import { text, u8, u16 } from '../formats/kinds';
import { iconPath } from './folders';
import { table } from './table';

export class TaskVo extends table('task_thread', {
  id: u16,
  name: text,
  task: text,
  /** What the go button opens. */
  module: text,
  reward1: text,
  /** The next main task; 0 on the last. */
  nextId: u16,
  reward: text,
  /** The step of the guide that starts with this task. */
  guide: u8,
  mod: u8,
  icon: u16,
  /** Points that a daily task adds to the day's total. */
  integral: u8,
}) {
  get skin(): string {
    return `${iconPath}task/${this.icon}.png`;
  }
}

/** Two lists of hero ids: an id in the one goes with the id at the same place in the other. */
export class TaskPromptVo extends table('task_prompt', { id: u8, first: text, second: text }) {}

/** A step of the guide: it points at one control of one screen. */
export class GuideVo extends table('task_guide', {
  id: u8,
  nextid: u8,
  moudule: text,
  page: u8,
  /** 1: shown whatever the main task's state. */
  ignore: u8,
  /** The name whose report completes the step; "-1" for none. */
  result: text,
  target: text,
  /** Not 0: nothing but the control can be tapped. */
  shield: u8,
  /** Not 0: the step that follows instead of `nextid`, by way of closing the screen. */
  isclose: u8,
  offset: text,
  content: text,
}) {
  /** The player has done it; a main task may ask for it again. */
  is_complete = false;
  /** Its `content` has been shown as an alert. */
  isPopup = false;
  /** The step whose hint it carries. */
  contentID = 0;
}
