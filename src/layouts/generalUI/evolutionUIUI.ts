/*
 * Sets two forms against each other, with the hero's card between them on the banner and a column
 * of attributes and effects under each. The names keep the sides apart: `gj` is on the left, `fy`
 * on the right. At the foot, the locked message, the choice and the conversion lie in one stack of
 * fixed height, so they cover each other unless just one is shown.
 */
import {
  at,
  attributes,
  banner,
  button,
  column,
  GAP,
  heading,
  holder,
  link,
  POPUP_WIDTH,
  part,
  popup,
  row,
  spring,
  stack,
  tag,
  text,
  words,
} from '../kit';
import { PLACE, places } from './parts';

/**
 * As wide as the heading in `form`, so the centred line stands under the title.
 */
export const effectLineUI = part(row({ width: 244 }, text('lb_ys', 'gain', { align: 'center' })));

/**
 * Placed at 14, 194 and 374 with a width of 184, neighbours overlap by 4.
 */
const place = <N extends string>(name: N) => holder(name, PLACE.width, PLACE.height);

const form = <N extends string, A extends string, E extends string>(
  name: N,
  title: string,
  figures: A,
  effects: E,
) =>
  column(
    { name, ground: 'card', gap: 4 },
    heading(title, 244),
    words('满级预览', 'note'),
    attributes(figures, 3),
    places(effects, effectLineUI, 1, 4, 0),
  );

/** The two soul forms side by side: a preview, the first choice, or the change from one to the other. */
export const evolutionUIUI = popup(
  '元神形态',
  banner(
    { hour: 'night', seed: 5, lake: true, bright: true, width: POPUP_WIDTH, height: 330, pad: 0 },
    at(14, 34, place('spr_gj')),
    at(374, 34, place('spr_fy')),
    at(194, 12, place('spr_card')),
    at(18, 16, tag('box_gj', '当前形态', 'good')),
    at(450, 16, tag('box_fy', '当前形态', 'good')),
  ),
  row(
    form('box_gjsx', '攻击形态', 'list_sx1', 'list_ys1'),
    form('box_fysx', '防御形态', 'list_sx2', 'list_ys2'),
  ),
  stack(
    { height: 110 },
    text('lb_locked', 'message'),
    column(
      { name: 'box_choice' },
      row({ gap: 6 * GAP.large }, button('btn_xz1', '选择', 'danger'), button('btn_xz2', '选择', 'second')),
      words('选择元神形态后，可消耗转换丹自由转换形态', 'note'),
    ),
    row(
      { name: 'box_conversion', pad: [0, GAP.large, 0, GAP.large] },
      holder('spr_item', 68),
      column({ width: 110, gap: 2 }, text('lb_sl', 'value', { align: 'center' }), link('lb_hq', '点击获取')),
      spring(),
      button('btn_zh', '转换形态', 'grand', 'wide'),
    ),
  ),
);
