/*
 * Lays out a page that announces coming functions: a banner with the chosen one's picture, texts,
 * rewards and claim button stands over the list to choose from. The list repeats previewCellUI for
 * its entries.
 */
import {
  at,
  banner,
  button,
  change,
  list,
  PAGE_WIDTH,
  page,
  picture,
  rewards,
  row,
  seal,
  stack,
  text,
  tile,
} from '../kit';

export const HEAD = { width: PAGE_WIDTH, height: 246 };
const STATE = { ground: 'sunk', width: 150, height: 44, pad: 0 } as const;

/**
 * The level plate, the claimed seal and the claim button share one stack 56 high, so a cell should
 * show just one of them. The button takes the plate's width of 150, and so the cell keeps its
 * shape when the state changes.
 */
export const previewCellUI = tile(
  { selectable: true, gap: 0, pad: [8, 6, 10, 6] },
  picture('img_tb', '', 84),
  text('lb_name', 'name', { align: 'center', fontSize: 24, height: 30 }),
  text('lb_desc', 'note', { lines: 2, leading: 0, height: 58, valign: 'middle' }),
  stack(
    { height: 56 },
    row({ name: 'img_dd', ...STATE }, text('lb_lv', 'caption', { align: 'center' })),
    at(42, -6, change(seal('btn_ylq', '已领取'), { width: 104, height: 70 })),
    button('btn_klq', '可领取', 'grand', { size: 'small', width: STATE.width }),
  ),
);

/** The chosen function with what it brings, over all those to come. */
export const previewUIUI = page(
  '功能预告',
  { gap: 8 },
  banner(
    { skin: 'previewUI/head.png', ...HEAD },
    at(416, 30, picture('img_gn', '', 148)),
    at(28, 14, text('lb_gnmc', 'gold', { fontSize: 40, width: 360 })),
    at(28, 68, text('lb_gnms', 'light', { width: 360 })),
    at(36, 116, rewards('list_item', 108, 320)),
    at(404, 168, button('btn_lq', '领取', 'grand')),
  ),
  list('list_1', previewCellUI, { gap: 4 }),
);
