import { screens } from '../../../src/config/screens';
import { PASSES } from '../../../src/protocol/defend';
import {
  among,
  anything,
  type Check,
  columns,
  each,
  foes,
  inRequest,
  type Keys,
  type Ladders,
  level,
  maybe,
  numbers,
  parts,
  type References,
  span,
  strength,
  tellingHours,
  thing,
  things,
  to,
  toAny,
  whole,
  words,
} from '../checks';

export const keys: Keys = {
  material: ['id', 'level'],
  material_res: ['id', 'subType'],
  sutra: ['chapter', 'level'],
};

const found = each(',', toAny('item', 'gemstone', 'equipment'));

/** It wakes at least once in each of the boss's hours. */
const pause: Check = (cell, known) => {
  const hours = known.rows('activity').filter(({ module }) => module === screens.BOSS.name);
  const shortest = Math.min(...hours.flatMap(({ duration }) => 60 * +duration || []));
  return whole(1, shortest)(cell, known, {});
};

export const references: References = {
  material: {
    id: among('material_res', 'subType'),
    level: inRequest,
    reward: found,
    '~each': (cell, known, row) => numbers(row.reward.split(',').length, whole(1))(cell, known, row),
    '~draws': whole(1, 20),
    '~bonus': maybe(things),
    ...columns('open_lv sweep_lv', level),
    '~foes': foes,
    '~str': strength,
  },
  material_config: { item_id: to('item'), cost_hb: thing, '~bonus_one_in': whole(1) },
  material_res: { city_open: among('city', 'rank'), drop_ratio: anything },
  tower: { reward: things, monsters: foes, '~str': strength, '~sweep': things },
  boss: {
    bossid: to('monster'),
    enterlv: level,
    ...columns('item1 item2', things),
    '~times': whole(1),
    detail: tellingHours(screens.BOSS.name),
    '~every': pause,
    '~stays': (cell, known, row) => whole(1, +row['~every'])(cell, known, row),
  },
  boss_reward: { item: maybe(things), id: span },
  defend: {
    pass_name: parts(',', ...Array(PASSES).fill(words)),
    ...columns('~reward ~last', things),
    '~foes': parts(';', ...Array(PASSES).fill(foes)),
    '~str': numbers(PASSES, strength),
  },
  defend_config: { donate: things },
  sutra: { needLv: level, reward: things, monsters: foes, '~str': strength },
};

export const ladders: Ladders = {
  boss_reward: { steps: ['id'], hasGaps: true },
  material: { each: ['id'], steps: ['level'] },
  sutra: { steps: ['chapter', 'level'], isUneven: true },
  tower: { steps: ['id'] },
};
