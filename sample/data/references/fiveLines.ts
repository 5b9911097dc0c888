import {
  among,
  battleground,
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

export const references: References = {
  fivelines: {
    id: to('fivelines_info'),
    monsterId: to('monster'),
    '~foes': foes,
    '~str': strength,
    '~reward': things,
  },
  fivelines_config: {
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
