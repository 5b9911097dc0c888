/** Tasks, and the guide that leads through the first of them. */

import { numbersIn } from '../basics/numbers';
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

/** What has to be done before a main task begins, in the words of the task box. */
export const deedBefore = (tasks: Iterable<TaskVo>, id: number): string =>
  [...tasks].find(({ nextId }) => nextId === id)?.task ?? '';

/** Two lists of hero ids: an id in the one goes with the id at the same place in the other. */
export class TaskPromptVo extends table('task_prompt', { id: u8, first: text, second: text }) {
  /** Names the first of these hero lines that is listed as {0} and its partner as {1}; empty when none is listed. */
  getContent(content: string, lines: readonly number[], nameOf: (id: number) => string): string {
    const [first, second] = [this.first, this.second].map((ids) => numbersIn(ids));
    const line = lines.find((id) => first.includes(id));
    if (line === undefined) return '';
    return content.replaceAll('{0}', nameOf(line)).replaceAll('{1}', nameOf(second[first.indexOf(line)]));
  }
}

/** Steps of the guide that mean something of their own. */
export const GuideStep = {
  /** Closes the screen of the step before. */
  CLOSE: 1,
  /** Waits until the waves of the stage are cleared. */
  WAVES: 4,
  /** Leads to the lineup, where a hero from the bag joins. */
  LINEUP: 32,
  /** Leads to a summons before that. */
  SUMMONS: 111,
  /** Carries another step's text, which is shown when a bond is complete. */
  HINT: 141,
  /** Its control's place is that control's middle. */
  CENTRED: 142,
  /** Points at the tab that leads back to the main screen. */
  LEADS_BACK: 146,
} as const;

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

  /** Where in its control the hand points, then the size of the hole around that; none for the whole control. */
  get offsets(): number[] {
    return this.offset.includes(',') ? numbersIn(this.offset) : [];
  }
}
