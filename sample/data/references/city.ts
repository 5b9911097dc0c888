import { type Keys, type Ladders, level, type References, whole } from '../checks';

export const keys: Keys = { city: ['type', 'rank'] };

export const references: References = {
  city: { lv: level, open: whole() },
};

export const ladders: Ladders = {
  city: { each: ['type'], steps: ['rank'] },
  xianfu_output: { each: ['type'], steps: ['lv'] },
  xianfu_total: { steps: ['lv'] },
};
