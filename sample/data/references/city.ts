import {
  type Cells,
  type Check,
  Doubt,
  type Keys,
  type Ladders,
  level,
  type References,
  whole,
} from '../checks';

export const keys: Keys = { city: ['type', 'rank'] };

/** The story waits for a building that a main task asks for. */
const inTime: Check = (cell, known, { type, rank }) => {
  const isEarly = (task: Cells) =>
    task['~goal'].startsWith(`building(${type})`) && +cell > +(task['~lv'] || Number.POSITIVE_INFINITY);
  const early = rank === '1' && known.rows('task_thread').find(isEarly);
  return early ? new Doubt(`task ${early.id} asks for this, and comes before this is open`) : undefined;
};

export const references: References = {
  city: { lv: (...cell) => level(...cell) ?? inTime(...cell), open: whole() },
};

export const ladders: Ladders = {
  city: { each: ['type'], steps: ['rank'] },
  xianfu_output: { each: ['type'], steps: ['lv'] },
  xianfu_total: { steps: ['lv'] },
};
