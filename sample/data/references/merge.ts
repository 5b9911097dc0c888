import { MergeTab } from '../../../src/protocol/merge';
import { coded, inRequest, type Keys, level, type References, span, things, to } from '../checks';

export const references: References = {
  combine_config: { id: coded('tab of the merge event', MergeTab), time: span, lv: level },
  combine_reward: { id_1: to('combine_config'), id_2: inRequest, reward: things, title: to('title', '0') },
};

export const keys: Keys = { combine_reward: ['id_1', 'id_2'] };
