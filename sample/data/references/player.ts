import {
  anything,
  type Check,
  columns,
  Doubt,
  each,
  type Keys,
  type Ladders,
  level,
  oneOf,
  parts,
  type References,
  screen,
  span,
  things,
  to,
  whole,
  words,
} from '../checks';
import { BY_TASK, LEVEL_PART } from '../neededRows';

export const keys: Keys = { function_open: ['id', 'sub'] };

/** Days of a server's life, and the level that one needs in them. */
const daysAndLevel: Check = (cell, known, row) => {
  const [from, to, ...rest] = cell.split('-');
  return span(`${from}-${to}`, known, row) ?? parts('-', level)(rest.join('-'), known, row);
};

/** From one date to another, `2027-2-6-2027-2-20`. */
const dates: Check = (cell, known, row) => {
  const date = [whole(2020, 2099), whole(1, 12), whole(1, 31)];
  const [year, month, day, lastYear, lastMonth, lastDay] = cell.split('-').map(Number);
  const isBackwards = year - lastYear || month - lastMonth || day - lastDay;
  return (
    parts('-', ...date, ...date)(cell, known, row) ??
    (isBackwards > 0 ? `"${cell}" ends before it begins` : undefined)
  );
};

/** What a function waits for, by the `conditionType`. */
const conditions: Record<string, Check> = {
  1: level,
  2: level,
  3: daysAndLevel,
  4: each('-', level, 2),
  5: dates,
  6: to('task_thread'),
  7: daysAndLevel,
};

/** What a task's button leads to should be open by then. Levels rise anyway, but a later main task would never come. */
const inTime: Check = (cell, known, row) => {
  const column = row.conditionType === `${BY_TASK}` ? 'id' : '~lv';
  const opensAt = +cell.split('-')[LEVEL_PART[row.conditionType] ?? 0];
  const first = known.rows('function_open').find(({ module }) => module === row.module);
  const early = known.rows('task_thread').find((task) => {
    const [screen, page] = task.module.split(',');
    const isHere = screen === row.module && (row === first || +page + 1 === +row.sub);
    return isHere && opensAt > +(task[column] || Number.POSITIVE_INFINITY);
  });
  const told = early && `task ${early.id} leads here, and comes before this is open`;
  return told && (column === 'id' ? told : new Doubt(told));
};

const opening: Check = (cell, known, row) =>
  conditions[row.conditionType]?.(cell, known, row) ?? inTime(cell, known, row);

/** As many as the choice shows. */
const firstHeroes: Check = (cell, known, row) =>
  cell.split(',').length < 3
    ? 'a new player chooses among three heroes: name as many'
    : each(',', to('general'), 3)(cell, known, row);

export const references: References = {
  '~gift_codes': { code: words, reward: things, note: anything },
  '~start': { reward: things, note: anything },
  function_open: {
    conditionType: oneOf('way to open', Object.keys(conditions)),
    module: screen,
    condition: opening,
    ...columns('btn ~dots', anything),
  },
  function_prevrew: { lv: level, reward: things },
  game_config: {
    name_item: to('item'),
    generals: firstHeroes,
    cost: things,
    month_taskId: to('task_thread'),
  },
  module_mutex: { name: screen, arrangement: whole(1, 10) },
};

export const ladders: Ladders = {
  attradd: { steps: ['lv'] },
  function_open: { each: ['id', 'module'], steps: ['sub'], hasGaps: true },
};
