import {
  columns,
  type Keys,
  type Ladders,
  type References,
  to,
  topOf,
  topRank,
  topStep,
  whole,
} from '../checks';

export const keys: Keys = {
  starmap: ['attribute', 'rank', 'lv'],
  eight_bamen: ['lv', 'star'],
  mind_promote: ['type', 'lv', 'star'],
};

export const references: References = {
  eight_bamen: { success: whole(0, 10000), income: whole() },
  starmap_config: {
    starmap_item_id: to('item'),
    starmap_max_rank: topOf('starmap', (rank) => `1_${rank}_0`),
    starmap_max_star2: topOf('starmap', (star) => `1_1_${star}`),
  },
  eight_config: {
    ...columns('kai_item xiu_item sheng_item shang_item du_item jing_item', to('item')),
    ...columns('si_item jingm_item awake_item', to('item')),
    men_max1: topRank('eight_bamen'),
    men_max2: topStep('eight_bamen'),
    zhen_max1: topOf('eight_zhentu'),
  },
  mind_config: {
    ...columns('soul_item_id level_item_id', to('item')),
    mind_max_lv: topOf('mind_promote', (lv) => `1_${lv}_0`),
    mind_max_rank: topOf('mind_promote', (rank) => `2_${rank}_0`),
    mind_max_star: topOf('mind_promote', (star) => `2_1_${star}`),
  },
};

export const ladders: Ladders = {
  eight_bamen: { steps: ['lv', 'star'] },
  eight_zhentu: { steps: ['lv'] },
  mind_promote: { each: ['type'], steps: ['lv', 'star'], isUneven: true },
  starmap: { each: ['attribute'], steps: ['rank', 'lv'] },
};
