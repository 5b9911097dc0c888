import { PASSES } from '../../../src/protocol/defend';
import {
  among,
  anything,
  columns,
  each,
  foes,
  type Keys,
  type Ladders,
  level,
  maybe,
  numbers,
  parts,
  type References,
  seconds,
  span,
  strength,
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

export const references: References = {
  material: {
    id: among('material_res', 'subType'),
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
    ...columns('~every ~stays', seconds),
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
  material: { each: ['id'], steps: ['level'] },
  sutra: { steps: ['chapter', 'level'], isUneven: true },
  tower: { steps: ['id'] },
};
