import { type Keys, type References, things, to } from '../checks';

export const keys: Keys = { xianfu_output: ['type', 'lv'], xianfu_efficiency: ['type', 'star', 'level'] };

export const references: References = {
  xianfu_total: { '~gift': things },
  xianfu_output: { icon_res: to('item') },
  xianfu_efficiency: { cost: things },
};
