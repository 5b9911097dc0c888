/** The five kinds of rows in the bag: a cell, two lines about the thing, and what can be done with it. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  card,
  column,
  GAP,
  holder,
  line,
  picture,
  progress,
  stack,
  tag,
  text,
  value,
  words,
} from '../../kit';

const bagRow = <const C extends readonly Entry[]>(...child: C) =>
  card({ height: 124, gap: GAP.large, pad: [8, 18, 10, 22] }, holder('spr_icon', 80, 104), ...child);

const count = value('lb_sl', '数量：');
const description = text('lb_tips', 'body', { lines: 2, fontSize: 20, leading: 3 });
const fuseOrGet = stack(button('btn_hc', '合成'), button('btn_hq', '获取', 'second'));

export const generalUIUI = bagRow(
  column(
    line(
      picture('img_sx', '', 32),
      words('等级：', 'caption'),
      text('lb_lv', 'value'),
      tag('img_zt', '上阵', 'good'),
      tag('img_xz', '协作', 'plain'),
      text('lb_xz', 'gain', { text: '可协作' }),
    ),
    line(picture('img_zy', '', 32), text('lb_zdl', 'value')),
  ),
  button('btn_yc', '培养'),
);

export const equipmentUIUI = bagRow(
  column(
    line(
      words('部位:', 'caption'),
      text('lb_bw', 'value', { width: 72 }),
      words('强化:', 'caption'),
      text('lb_lv', 'value'),
    ),
    line(words('属性:', 'caption'), text('lb_sx', 'gain')),
  ),
  stack(text('lb_pd', 'name', { width: 172, align: 'center' }), button('btn_zz', '装备')),
);

export const goodsUIUI = bagRow(column({ gap: 2 }, count, description), button('btn_yc', '使用'));

export const gemstoneUIUI = bagRow(column({ gap: 2 }, count, description), fuseOrGet);

export const debrisUIUI = bagRow(
  progress('pgb_sj', { figures: 'lb_sl' }),
  fuseOrGet,
  at(580, 22, picture('img_ts', 'publicUI/img_ts.png', 26)),
);
