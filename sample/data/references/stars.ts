import { type Keys, type Ladders, type References, to, topOf, topRank, topStep } from '../checks';

export const keys: Keys = {
  starmap: ['attribute', 'rank', 'lv'],
  eight_bamen: ['lv', 'star'],
  mind_promote: ['type', 'lv', 'star'],
};

const incense = ['kai', 'xiu', 'sheng', 'shang', 'du', 'jing', 'si', 'jingm', 'awake'];

export const references: References = {
  starmap_config: { starmap_item_id: to('item') },
  eight_config: {
    ...Object.fromEntries(incense.map((gate) => [`${gate}_item`, to('item')])),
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
