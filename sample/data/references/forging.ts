import { EQUIP_POSITIONS } from '../../../src/protocol/forging';
import {
  among,
  amount,
  anything,
  bonuses,
  type Chains,
  columns,
  each,
  type Keys,
  type Ladders,
  oneOf,
  paths,
  type References,
  telling,
  thing,
  to,
  topOf,
  whole,
} from '../checks';

export const keys: Keys = {
  equipment_refine: ['pos', 'lv'],
  equipment_suit: ['type', 'count'],
  runes_quenching: ['id', 'runes_quality'],
};

export const references: References = {
  equipment_refine: { exp: whole() },
  equipment_config: {
    upgrade_max: topOf('equipment_upgrade'),
    enchant_max: topOf('equipment_refine', (lv) => `1_${lv}`),
    gemlv_max: among('gemstone', 'lv'),
    ...columns('prop_id1 prop_id2 prop_id3', to('item')),
    ...columns('value1 value2 value3', whole(1)),
    stoneIds: each('|', to('gemstone')),
  },
  equipment: {
    pos: oneOf('place of equipment', EQUIP_POSITIONS),
    get_path: paths,
    des: telling('att def life att_ratio def_ratio life_ratio'),
    '~set': anything,
    '~lv': whole(1),
    '~worth': amount,
  },
  equipment_suit: { _info: telling('~bonus'), '~bonus': bonuses, '~set': anything },
  gemstone: {
    id: to('gemstone_spend'),
    get_path: paths,
    ...columns('des tips', telling('~value')),
    '~attr': whole(1, 23),
    '~value': whole(1),
    '~worth': amount,
  },
  gemstone_spend: {
    cost: whole(2),
    id: to('gemstone'),
    nextID: to('gemstone', '0'),
    lastID: to('gemstone', '0'),
  },
  runes_config: {
    lock_number: whole(0, 3),
    ...columns('clear_cost quenching_cost break_cost lock_cost1 lock_cost2 lock_cost3', thing),
    ...columns('runes_cost2 runes_cost3 runes_cost4', thing),
    '~fragments': each('|', to('item')),
    '~breaks': bonuses,
  },
};

export const chains: Chains = { gemstone_spend: 'nextID' };

export const ladders: Ladders = {
  equipment_refine: { each: ['pos'], steps: ['lv'] },
  equipment_upgrade: { steps: ['lv'] },
  gemstone: { each: ['type'], steps: ['lv'] },
};
