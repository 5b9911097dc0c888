import {
  attributes,
  banner,
  button,
  card,
  column,
  cost,
  heading,
  list,
  page,
  picture,
  row,
  spring,
  tabs,
  text,
} from '../../kit';
import { totals } from './totals';

export const titleRowUI = card(
  { width: 250, selectable: true, pad: [8, 15, 12, 15] },
  picture('spr_title1', '', 220, 64),
);

/** The titles of a kind beside the chosen one's attributes and the way to it. */
export const titleUiUI = page(
  '称号',
  banner({ hour: 'night', seed: 12, lake: true, align: 'center' }, picture('spr_title2', '', 440, 128)),
  row(
    { gap: 16 },
    list('list_title', titleRowUI, { width: 250, gap: 4, empty: '暂无称号' }),
    column(
      { gap: 6 },
      attributes('list_sx2', 6, { role: 'gain' }),
      column(
        { ground: 'sunk', gap: 0, pad: [6, 14, 6, 14] },
        text('txt_hq', 'body', { lines: 2, align: 'center', valign: 'middle' }),
        cost('lb_sx3', { icon: 'img_icon' }),
      ),
      spring(),
      button('btn_jh', '激 活', 'grand', 'wide'),
    ),
  ),
  heading('称号总属性'),
  totals('list_sx1', 3),
  tabs('tab_btn', ['竞 技', '活 动', '乱 斗', '特 殊']),
);
