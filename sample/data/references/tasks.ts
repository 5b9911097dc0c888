import {
  anything,
  type Chains,
  type Check,
  columns,
  Doubt,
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

/** A line follows its numbers: what a main task has opened stays open with those of higher numbers. */
const next: Check = (cell, known, { id }) => {
  const line = Math.floor(+id / 1000);
  const after = known
    .rows('task_thread')
    .map((task) => +task.id)
    .filter((task) => task > +id && Math.floor(task / 1000) === line && !DAILY_LINES.includes(line));
  const right = after.length ? Math.min(...after) : 0;
  return +cell === right ? undefined : `what follows in its line is ${right || '0, the end'}`;
};

/** The task box names one thing of the reward, with its count. */
const headline: Check = (cell, _, { reward }) => {
  const [, count] = /×(\d+)$/.exec(cell) ?? [];
  const isThere = !count || reward.split(',').some((one) => one.endsWith(`*${count}`));
  return isThere ? undefined : new Doubt(`players read "${cell}", but the reward is "${reward}"`);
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

export const chains: Chains = { task_guide: 'nextid' };
