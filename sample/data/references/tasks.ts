import {
  anything,
  type Chains,
  type Check,
  columns,
  each,
  level,
  maybe,
  type References,
  screen,
  telling,
  things,
  to,
} from '../checks';
import { goal } from '../goals';

/** Their tasks stand alone. */
const DAILY_LINES = [2, 4];

/** A line has one end: before a second one, players could never go on. */
const next: Check = (cell, known, row) => {
  const lineOf = (id: string) => Math.floor(Number(id) / 1000);
  const line = lineOf(row.id);
  const other = known
    .rows('task_thread')
    .find(({ id, nextId }) => nextId === '0' && lineOf(id) === line && Number(id) > Number(row.id));
  if (cell === '0' && other && !DAILY_LINES.includes(line))
    return `task ${other.id} ends this line, too: one of them must name the task that follows it`;
  return to('task_thread', '0')(cell, known, row);
};

/** The task box names one thing of the reward, with its count. */
const headline: Check = (cell, _, { reward }) => {
  const [, count] = /×(\d+)$/.exec(cell) ?? [];
  const isThere = !count || reward.split(',').some((one) => one.endsWith(`*${count}`));
  return isThere ? undefined : `players read "${cell}", but the reward is "${reward}"`;
};

export const references: References = {
  task_guide: {
    ...columns('nextid isclose', to('task_guide', '0')),
    moudule: screen,
    result: (...cell) => (cell[0] === 'result' ? undefined : screen(...cell)),
    '~chain': anything,
  },
  task_prompt: { first: each(',', to('general')), second: each(',', to('general')) },
  task_thread: {
    module: screen,
    task: telling('~goal'),
    nextId: next,
    reward: things,
    reward1: maybe(headline),
    guide: to('task_guide', '0'),
    '~goal': goal,
    '~lv': maybe(level),
  },
};

export const chains: Chains = { task_guide: 'nextid', task_thread: 'nextId' };
