import { type References, screen, things, to } from '../checks';

export const references: References = {
  task_guide: { nextid: to('task_guide', '0'), isclose: to('task_guide', '0'), moudule: screen },
  task_thread: {
    module: screen,
    nextId: to('task_thread', '0'),
    reward: things,
    guide: to('task_guide', '0'),
  },
};
