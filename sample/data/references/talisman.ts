import { PromoteType } from '../../../src/config/talisman';
import { type Keys, type Ladders, type References, to, topOf } from '../checks';

export const keys: Keys = { talisman_promote: ['type', 'lv', 'star'], soul: ['lv'] };

const item = to('item');

export const references: References = {
  talisman: { skill: to('skill') },
  talisman_config: {
    ...{ item_id: item, change_id: item, god_id: item, upgrade_id: item, rest_id: item },
    god_max: topOf('talisman_promote', (stage) => `${PromoteType.GOD_POWER}_${stage}_1`),
    god_max_star: topOf('talisman_promote', (star) => `${PromoteType.GOD_POWER}_1_${star}`),
    max_lv: topOf('talisman_promote', (lv) => `${PromoteType.LEVEL}_${lv}_1`),
  },
  soul_config: { debris_id: item, refine_id: item, maxlv: topOf('soul') },
};

export const ladders: Ladders = {
  soul: { steps: ['lv'] },
  talisman_promote: { each: ['type'], steps: ['lv', 'star'], isUneven: true },
};
