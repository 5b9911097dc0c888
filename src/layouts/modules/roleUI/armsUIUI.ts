/*
 * Lays out the emblem page, where a cell chosen in the list fills the banner above. Despite their
 * like names, list_sx in the banner is a text of two lines, while list_zsx is built by the shared
 * totals helper.
 */
import {
  at,
  banner,
  button,
  column,
  heading,
  headTab,
  line,
  list,
  page,
  picture,
  row,
  tag,
  text,
  tile,
} from '../../kit';
import { totals } from './totals';

/**
 * The activated tag is placed at a fixed point over the picture, so showing or hiding it does not
 * move the name below.
 */
export const armsCellUI = tile(
  { selectable: true, gap: 0, pad: [12, 10, 14, 10] },
  picture('img_icon', '', 180, 140),
  text('lb_name', 'name', { align: 'center' }),
  at(8, 8, tag('img_yjh', '已激活', 'good')),
);

/** Six tiers of emblems at a time, the chosen one with its price, and what those bought add. */
export const armsUIUI = page(
  '纹章',
  { gap: 8 },
  banner(
    { hour: 'night', seed: 29, height: 264, pad: [16, 28, 20, 20] },
    row(
      picture('img_chosen', '', 288, 224),
      column(
        { gap: 12 },
        line(
          { justify: 'center', gap: 16 },
          text('lb_wz', 'gold', { fontSize: 36 }),
          text('lb_je', 'lightName'),
        ),
        text('list_sx', 'lightGain', { lines: 2, align: 'center' }),
        button('btn_jh', '未激活', 'grand', 'wide'),
      ),
    ),
  ),
  row({ gap: 4 }, headTab('btn_1', '一至六阶'), headTab('btn_2', '七阶以上')),
  list('list_icon', armsCellUI, { repeatY: 2 }),
  heading('纹章总属性'),
  totals('list_zsx', 4),
);
