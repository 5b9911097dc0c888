import type { Keys, Ladders } from '../checks';

export const keys: Keys = { city: ['type', 'rank'] };

export const ladders: Ladders = {
  city: { each: ['type'], steps: ['rank'] },
  xianfu_output: { each: ['type'], steps: ['lv'] },
  xianfu_total: { steps: ['lv'] },
};
