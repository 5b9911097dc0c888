import { button, card, emblem, largeCell, list, POPUP_WIDTH, popup, showcase, text } from '../kit';

export const roadUI = card(
  { width: POPUP_WIDTH, height: 84, pad: [4, 16, 8, 16] },
  emblem('', 'direction-signs', 'earth', 56),
  text('lb_tj', 'name'),
  button('btn_qw', '前往', 'second', 'small'),
);

/** Where a thing can be found, with a way to each place. */
export const gainroadUIUI = popup(
  '获取途径',
  showcase(
    { hour: 'night', seed: 7, height: 190 },
    largeCell('spr_item'),
    text('lb_name', 'lightName', { fontSize: 34 }),
    text('lb_sl', 'light'),
  ),
  list('list_road', roadUI, { height: 268, empty: '暂无获取途径' }),
);
