import { banner, button, column, list, page, picture, rewards, row, stack, tag, text, tile } from '../kit';

export const previewCellUI = tile(
  { selectable: true, gap: 2, pad: [10, 12, 12, 12] },
  picture('img_tb', '', 88),
  text('lb_desc', 'body', { lines: 3, fontSize: 20, leading: 3, align: 'center', valign: 'middle' }),
  stack(
    { height: 56 },
    row(
      { name: 'img_dd', ground: 'sunk', height: 44, pad: 0 },
      text('lb_lv', 'caption', { align: 'center' }),
    ),
    tag('btn_ylq', '已领取', 'past'),
    button('btn_klq', '可领取', 'main', 'small'),
  ),
);

/** The functions to come, and below them what the chosen one brings. */
export const previewUIUI = page(
  '功能预告',
  list('list_1', previewCellUI, { gap: 6 }),
  banner(
    { hour: 'night', seed: 7, height: 210, gap: 4 },
    text('lb_gnms', 'lightName'),
    row(
      { gap: 24 },
      picture('img_gn', '', 104),
      column(rewards('list_item', 108)),
      button('btn_lq', '领取', 'grand'),
    ),
  ),
);
