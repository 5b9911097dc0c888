import { each, type Keys, type Ladders, type References, screen, things, to } from '../checks';

export const keys: Keys = { function_open: ['id', 'sub'] };

export const references: References = {
  '~gift_codes': { reward: things },
  '~start': { reward: things },
  function_open: { module: screen },
  function_prevrew: { reward: things },
  game_config: {
    name_item: to('item'),
    generals: each(',', to('general')),
    cost: things,
    month_taskId: to('task_thread'),
  },
  module_mutex: { name: screen },
};

export const ladders: Ladders = { attradd: { steps: ['lv'] } };
