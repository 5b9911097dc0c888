import { type Keys, type Ladders, type References, things, to } from '../checks';

export const keys: Keys = {
  material: ['id', 'level'],
  material_res: ['id', 'subType'],
  sutra: ['chapter', 'level'],
};

export const references: References = {
  material_config: { item_id: to('item') },
  tower: { reward: things, '~sweep': things },
  boss: { bossid: to('monster'), item1: things, item2: things },
  defend: { '~reward': things, '~last': things },
  defend_config: { donate: things },
  sutra: { reward: things },
};

export const ladders: Ladders = {
  material: { each: ['id'], steps: ['level'] },
  sutra: { steps: ['chapter', 'level'], isUneven: true },
  tower: { steps: ['id'] },
};
