import {
  at,
  attributes,
  button,
  card,
  cost,
  heading,
  list,
  page,
  picture,
  row,
  stage,
  tabs,
  text,
} from '../../kit';
import { totals } from './totals';

export const titleRowUI = card(
  { width: 204, selectable: true, pad: [3, 6, 7, 6] },
  picture('spr_title1', '', 192, 56),
);

/** The player under the chosen title, with what it adds; below, the titles of a kind and the way to that one. */
export const titleUiUI = page(
  '称号',
  { gap: 8 },
  stage(
    { figure: 'spr_role', scene: { hour: 'night', seed: 12, lake: true } },
    at(140, 6, picture('spr_title2', '', 440, 128)),
    at(520, 176, attributes('list_sx2', 6, { role: 'gain', width: 186 })),
  ),
  list('list_title', titleRowUI, { repeatY: 2, gap: 4, empty: '暂无称号' }),
  row(
    { ground: 'card', height: 94, gap: 6, pad: [8, 12, 12, 18] },
    text('txt_hq', 'body', { lines: 2, fontSize: 20, valign: 'middle' }),
    cost('lb_sx3', { icon: 'img_icon', width: 80 }),
    button('btn_jh', '激 活', 'grand'),
  ),
  heading('称号总属性'),
  totals('list_sx1', 3),
  tabs('tab_btn', ['竞 技', '活 动', '乱 斗', '特 殊']),
);
