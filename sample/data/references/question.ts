import { type Keys, type Ladders, type References, things, to } from '../checks';

export const keys: Keys = { question: ['skill_lv', 'skill_type', 'type'] };

export const references: References = {
  question: { type: to('question_unlock'), lv: to('question_lv'), cost_item: things, cost_money: things },
  question_config: {
    item1: things,
    item2: things,
    item3: things,
    '~keepsakes': things,
    '~top_reward': things,
  },
  question_unlock: { figure_res: to('general') },
};

export const ladders: Ladders = { question_lv: { steps: ['lv'] } };
