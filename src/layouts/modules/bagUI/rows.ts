/** The five kinds of rows in the bag: a cell, the thing's name over a few words, and what can be done with it. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  card,
  column,
  GAP,
  largeCell,
  line,
  picture,
  portrait,
  progress,
  row,
  stack,
  tag,
  text,
  words,
} from '../../kit';

const BUTTON = { width: 144 };

/**
 * The five rows are all built here, so `spr_icon` comes first in each, and padding of 6 and 10
 * leaves 108 of the 124 in height for what follows.
 */
const bagRow = <const C extends readonly Entry[]>(...child: C) =>
  card({ height: 124, gap: 14, pad: [6, 16, 10, 16] }, largeCell('spr_icon', 1.15), ...child);

/** The thing's name, and what follows it. */
const headline = <const C extends readonly Entry[]>(...child: C) =>
  line({ gap: GAP.normal }, text('lb_name', 'name', { fontSize: 24 }), ...child);

/**
 * Goods and gemstones share this one object, so a change here reaches both rows. It brings its own
 * `lb_name`, which is why those rows use no `headline`.
 */
const stackLines = column(
  { gap: 2 },
  row(
    { gap: 0 },
    text('lb_name', 'name', { fontSize: 24 }),
    line(
      { width: 128, gap: 0, justify: 'end' },
      words('数量：', 'caption', { fontSize: 20 }),
      text('lb_sl', 'value', { fontSize: 20 }),
    ),
  ),
  text('lb_tips', 'body', { lines: 2, fontSize: 20, leading: 3 }),
);
/**
 * Both buttons lie on one spot and neither starts hidden here; which of them shows is decided
 * outside the layout.
 */
const fuseOrGet = stack(button('btn_hc', '合成', 'main', BUTTON), button('btn_hq', '获取', 'second', BUTTON));

export const generalUIUI = bagRow(
  column(
    { gap: 0 },
    headline(
      tag('img_zt', '上阵', 'good'),
      tag('img_xz', '协作', 'plain'),
      text('lb_xz', 'gain', { text: '可协作' }),
    ),
    line(picture('img_sx', '', 30), words('等级：', 'caption'), text('lb_lv', 'value')),
    line(picture('img_zy', '', 30), text('lb_zdl', 'value')),
  ),
  button('btn_yc', '培养', 'main', BUTTON),
);

/**
 * `box_pd` takes its width from `BUTTON`, so the wearer's portrait and the button under it fill
 * the same 144 and can be swapped without moving the text.
 */
export const equipmentUIUI = bagRow(
  column(
    { gap: 0 },
    headline(),
    line(
      words('部位:', 'caption'),
      text('lb_bw', 'value', { width: 72 }),
      words('强化:', 'caption'),
      text('lb_lv', 'value'),
    ),
    line(words('属性:', 'caption'), text('lb_sx', 'gain')),
  ),
  stack(
    column(
      { name: 'box_pd', ...BUTTON, gap: 0 },
      portrait(72),
      text('lb_pd', 'caption', { align: 'center' }),
    ),
    button('btn_zz', '装备', 'main', BUTTON),
  ),
);

export const goodsUIUI = bagRow(stackLines, button('btn_yc', '使用', 'main', BUTTON));

export const gemstoneUIUI = bagRow(stackLines, fuseOrGet);

/**
 * `lb_sl` is the bar's figures here, but a plain count in `stackLines`. The mark comes last and by
 * coordinates, so it lies over the row.
 */
export const debrisUIUI = bagRow(
  column(headline(), progress('pgb_sj', { figures: 'lb_sl' })),
  fuseOrGet,
  at(582, 22, picture('img_ts', 'publicUI/img_ts.png', 26)),
);
