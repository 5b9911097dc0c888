import { banner, button, foot, heading, holder, page, row, words } from '../kit';
import { heroPlaceUI, places } from './parts';

/** The formation: the six who fight, and below them the six who assist. */
export const arrayUIUI = page(
  '布阵',
  { justify: 'between' },
  banner(
    { hour: 'dawn', seed: 12, lake: true, bright: true, height: 650, pad: [24, 24, 24, 24] },
    places('list_wj', heroPlaceUI, 3, 2, 20),
  ),
  words('拖动英雄交换位置，上面三位是前排', 'note'),
  heading('协助英雄'),
  row({ pad: [0, 8, 0, 8] }, places('list_xzwj', holder('', 80), 6, 1)),
  words('协助英雄不出战，但能激活仙缘', 'note'),
  foot(button('btn_yjxz', '一键协助', 'grand', 'wide')),
);
