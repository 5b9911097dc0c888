import {
  among,
  columns,
  type Keys,
  type Ladders,
  type References,
  telling,
  things,
  to,
  whole,
} from '../checks';

export const keys: Keys = { question: ['skill_lv', 'skill_type', 'type'] };

export const references: References = {
  question: {
    add_type: whole(4, 6),
    type: to('question_unlock'),
    lv: to('question_lv'),
    skill_detail: telling('skill_add'),
    ...columns('cost_item cost_money', things),
  },
  question_config: columns('item1 item2 item3 ~keepsakes ~top_reward', things),
  question_lv: { exp: whole() },
  question_unlock: { city_open: among('city', 'rank'), figure_res: to('general') },
};

export const ladders: Ladders = {
  question: { each: ['type', 'skill_type'], steps: ['skill_lv'] },
  question_lv: { steps: ['lv'] },
};
