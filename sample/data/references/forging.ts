import { each, type Keys, type Ladders, type References, to, topOf } from '../checks';

export const keys: Keys = {
  equipment_refine: ['pos', 'lv'],
  equipment_suit: ['type', 'count'],
  runes_quenching: ['id', 'runes_quality'],
};

export const references: References = {
  equipment_config: {
    upgrade_max: topOf('equipment_upgrade'),
    prop_id1: to('item'),
    prop_id2: to('item'),
    prop_id3: to('item'),
    stoneIds: each('|', to('gemstone')),
  },
  runes_config: { '~fragments': each('|', to('item')) },
};

export const ladders: Ladders = {
  equipment_refine: { each: ['pos'], steps: ['lv'] },
  equipment_upgrade: { steps: ['lv'] },
  gemstone: { each: ['type'], steps: ['lv'] },
};
