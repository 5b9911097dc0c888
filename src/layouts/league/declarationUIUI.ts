/*
 * Declares the pop-up in which a new declaration is typed, then given up or confirmed with two
 * buttons.
 */
import { button, emblem, foot, popup, row, text } from '../kit';
import { paragraph } from './parts';

export const declarationUIUI = popup(
  '修改宣言',
  paragraph('input_nr', '请输入新的宣言内容'),
  row(emblem('img_bz', 'ink-brush', 'plum', 40), text('lb_xz', 'caption', { align: 'right' })),
  foot(button('btn_qx', '取消', 'danger'), button('btn_qd', '确定')),
);
