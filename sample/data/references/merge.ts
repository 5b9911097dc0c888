import { type Keys, level, type References, span, things, to } from '../checks';

export const references: References = {
  combine_config: { time: span, lv: level },
  combine_reward: { id_1: to('combine_config'), reward: things, title: to('title', '0') },
};

export const keys: Keys = { combine_reward: ['id_1', 'id_2'] };
