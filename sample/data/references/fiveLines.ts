import { sumOf } from '../../../src/basics/numbers';
import {
  among,
  battleground,
  type Check,
  columns,
  each,
  foes,
  type Keys,
  type Ladders,
  percent,
  type References,
  strength,
  things,
  to,
  whole,
} from '../checks';

export const keys: Keys = { fivelines: ['id', 'type'] };

/** Each box and each guard has a cell of its own, and so has the boss. */
const longer: Check = (cell, _, row) => {
  const finds = sumOf(['~boxes', '~rich_boxes', '~guards'], (column) => Number(row[column]));
  return +cell > finds ? undefined : `"${cell}" has no room for ${finds} boxes and guards`;
};

export const references: References = {
  fivelines: {
    id: to('fivelines_info'),
    monsterId: to('monster'),
    '~foes': foes,
    '~str': strength,
    '~reward': things,
  },
  fivelines_config: {
    step_max: longer,
    ...columns('box1_reward box2_reward', things),
    '~dice': whole(1),
    ...columns('~boxes ~rich_boxes ~guards', whole()),
    '~hero_percent': percent,
  },
  fivelines_info: {
    _reward_item: each(',', to('item')),
    _rewardMonsters: each(',', to('general')),
    city_open: among('city', 'rank'),
    '~map': battleground,
  },
};

export const ladders: Ladders = { fivelines: { steps: ['id', 'type'] } };
