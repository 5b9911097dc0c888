import { button, cost, foot, GAP, input, popup } from '../kit';

/** Changing a name for an item: the player's own or the legion's. */
export const renameUIUI = popup(
  '改名',
  { gap: GAP.large },
  input('input_nr', '点击输入新角色名', { width: 440, align: 'center' }),
  cost('lb_sl', { caption: '消耗:', icon: 'img_icon' }),
  foot(button('btn_qd', '确定')),
);
