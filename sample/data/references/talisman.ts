import { PromoteType } from '../../../src/config/talisman';
import {
  anything,
  bonuses,
  columns,
  each,
  type Keys,
  type Ladders,
  like,
  type References,
  telling,
  to,
  topOf,
  weights,
  whole,
} from '../checks';

export const keys: Keys = { talisman_promote: ['type', 'lv', 'star'], soul: ['lv'] };

const item = to('item');

export const references: References = {
  talisman: {
    des: telling('~bonus'),
    '~bonus': bonuses,
    type: whole(1, 3),
    pos: whole(1, 6),
    skill: to('skill'),
  },
  talisman_config: {
    choice_res: each(',', item),
    ...columns('item_id change_id god_id upgrade_id rest_id', item),
    god_max: topOf('talisman_promote', (stage) => `${PromoteType.GOD_POWER}_${stage}_1`),
    god_max_star: topOf('talisman_promote', (star) => `${PromoteType.GOD_POWER}_1_${star}`),
    max_lv: topOf('talisman_promote', (lv) => `${PromoteType.LEVEL}_${lv}_1`),
  },
  soul_config: {
    ...columns('debris_id refine_id', item),
    maxlv: topOf('soul'),
    quality: each(',', like('colour', /^#[\da-f]{6}$/)),
    '~odds': weights(5),
  },
  soul_refine_probability: { des: anything },
};

export const ladders: Ladders = {
  soul: { steps: ['lv'] },
  soul_refine_spend: { steps: ['id'] },
  talisman: { steps: ['type', 'pos'] },
  talisman_promote: { each: ['type'], steps: ['lv', 'star'], isUneven: true },
};
