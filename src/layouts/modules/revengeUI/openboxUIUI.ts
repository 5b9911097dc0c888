/*
 * Lays out the pop-up for opening revenge chests, with two ways to open them, each showing its own
 * item stock above its button.
 */
import { button, column, picture, popup, row, value } from '../../kit';
import { stock } from './parts';

export const openboxUIUI = popup(
  '复仇宝箱',
  { gap: 16 },
  picture('img_box', 'revengeUI/img_box.png', 320, 260),
  value('lb_sl', '宝箱数量:', { justify: 'center' }),
  row(
    column({ ground: 'sunk' }, stock('img_ys2', 'lb_sl2', 'value'), button('btn_dk', '打开', 'main')),
    column({ ground: 'sunk' }, stock('img_ys1', 'lb_sl1', 'value'), button('btn_sb', '双倍打开', 'grand')),
  ),
);
