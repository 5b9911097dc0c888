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
  starmap_config: { starmap_item_id: to('item') },
  eight_config: {
    ...columns('kai_item xiu_item sheng_item shang_item du_item jing_item', to('item')),
    ...columns('si_item jingm_item awake_item', to('item')),
    men_max1: topRank('eight_bamen'),
    men_max2: topStep('eight_bamen'),
    zhen_max1: topOf('eight_zhentu'),
  },
  mind_config: { soul_item_id: to('item'), level_item_id: to('item') },
};

export const ladders: Ladders = {
  eight_bamen: { steps: ['lv', 'star'] },
  eight_zhentu: { steps: ['lv'] },
  mind_promote: { each: ['type'], steps: ['lv', 'star'], isUneven: true },
  starmap: { each: ['attribute'], steps: ['rank', 'lv'] },
};
