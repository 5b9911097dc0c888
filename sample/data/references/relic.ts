import { OUTPUTS } from '../../../src/config/relic';
import {
  type Check,
  type Keys,
  maybe,
  type References,
  telling,
  thing,
  things,
  to,
  topOf,
  whole,
} from '../checks';

export const keys: Keys = { xianfu_output: ['type', 'lv'], xianfu_efficiency: ['type', 'star', 'level'] };

/** The price of leaving a level: nothing at the last. */
const priceOfNext =
  (table: string, nextOf: (row: Record<string, string>) => string): Check =>
  (cell, known, row) =>
    cell === '0' || known.has(table, nextOf(row))
      ? undefined
      : `there is no ${table} ${nextOf(row)} for that price`;

export const references: References = {
  xianfu_config: {
    explore_max: topOf('xianfu_total'),
    ...Object.fromEntries(
      OUTPUTS.map((type) => [`skill_max${type}`, topOf('xianfu_output', (lv) => `${type}_${lv}`)]),
    ),
  },
  xianfu_total: {
    time: whole(1),
    '~gift': maybe(things),
    exp: priceOfNext('xianfu_total', ({ lv }) => `${+lv + 1}`),
  },
  xianfu_output: {
    produce_time: whole(1),
    icon_res: to('item'),
    cost: priceOfNext('xianfu_output', ({ type, lv }) => `${type}_${+lv + 1}`),
  },
  xianfu_efficiency: { cost: maybe(thing), detail: telling('percent') },
};
