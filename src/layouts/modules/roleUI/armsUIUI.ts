import { at, button, column, heading, list, page, picture, row, tag, text, tile } from '../../kit';
import { totals } from './totals';

export const armsCellUI = tile(
  { selectable: true, gap: 4, pad: [34, 10, 26, 10] },
  picture('img_icon', '', 180, 140),
  text('lb_name', 'name', { align: 'center' }),
  at(8, 8, tag('img_yjh', '已激活', 'good')),
);

/** Six tiers of emblems at a time, the chosen one with its price, and what those bought add. */
export const armsUIUI = page(
  '徽章',
  { gap: 12 },
  row(button('btn_1', '一至六阶', 'second'), button('btn_2', '七阶以上', 'second')),
  list('list_icon', armsCellUI, { repeatY: 2 }),
  row(
    { ground: 'lacquer', pad: [16, 28, 20, 36] },
    column({ gap: 2 }, text('lb_wz', 'gold'), text('list_sx', 'lightGain', { lines: 2 })),
    column(
      { width: 240, gap: 2 },
      text('lb_je', 'gold', { align: 'center' }),
      button('btn_jh', '未激活', 'grand', 'wide'),
    ),
  ),
  heading('徽章总属性'),
  totals('list_zsx', 4),
);
