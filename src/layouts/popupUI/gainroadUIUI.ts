import { button, card, column, GAP, holder, list, POPUP_WIDTH, popup, row, text } from '../kit';

export const roadUI = card(
  { width: POPUP_WIDTH, height: 84, pad: [4, 16, 8, 28] },
  text('lb_tj', 'name'),
  button('btn_qw', '前往', 'second', 'small'),
);

/** Where a thing can be found, with a way to each place. */
export const gainroadUIUI = popup(
  '获取途径',
  row(
    { ground: 'sunk', gap: GAP.large },
    holder('spr_item', 80),
    column(text('lb_name', 'lightName'), text('lb_sl', 'value')),
  ),
  list('list_road', roadUI, { height: 300, empty: '暂无获取途径' }),
);
