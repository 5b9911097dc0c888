import { button, foot, holder, list, popup, tile, words } from '../kit';

export const choiceUI = tile(
  { width: 136, height: 140, pad: [16, 0, 14, 0], selectable: true },
  holder('spr_item', 80, 106),
);

/** The rewards of a package, of which the player takes one. */
export const choicelistUIUI = popup(
  '选择奖励',
  words('请任选一份奖励', 'note'),
  list('list_item', choiceUI, { repeatY: 2 }),
  foot(button('btn_qd', '确定')),
);
