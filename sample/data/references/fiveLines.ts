import { each, type Keys, type References, things, to } from '../checks';

export const keys: Keys = { fivelines: ['id', 'type'] };

export const references: References = {
  fivelines: { id: to('fivelines_info'), monsterId: to('monster'), '~reward': things },
  fivelines_config: { box1_reward: things, box2_reward: things },
  fivelines_info: {
    _reward_item: each(',', to('item')),
    _rewardMonsters: each(',', to('general')),
    '~map': to('map'),
  },
};
