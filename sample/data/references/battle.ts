import { type Keys, type Ladders, type References, things, to } from '../checks';

export const keys: Keys = { stage_monster: ['type', 'id'] };

export const references: References = {
  pass: { reward: things, boosID: to('monster') },
  plot: { general: to('general', '0', '') },
  plot_config: { map: to('map') },
};

export const ladders: Ladders = { pass: { steps: ['id'] } };
