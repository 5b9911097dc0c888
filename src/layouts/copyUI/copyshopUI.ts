import type { Entry } from '../../formats/layout';
import {
  at,
  banner,
  button,
  cost,
  foot,
  holder,
  line,
  list,
  page,
  picture,
  stack,
  text,
  tile,
  value,
} from '../kit';

const PRICE = { width: 152, height: 56 };

/** A slot of a shelf: what it holds, and its price on the button that buys it. */
export const shelfTile = <const C extends readonly Entry[]>(width: number, ...more: C) =>
  tile(
    { width, gap: 4, pad: [12, 10, 14, 10] },
    text('lb_name', 'name', { align: 'center', fontSize: 22 }),
    stack(
      { width: 80, height: 80 },
      holder('spr_item', 80),
      at(-26, 50, text('lb_num2', 'light', { width: 100, fontSize: 20, align: 'right' })),
    ),
    ...more,
    stack(
      PRICE,
      button('btn_buy', '', 'main', { size: 'small', width: PRICE.width, labelPadding: '0,0,8,30' }),
      at(14, 7, picture('img_hb1', '', 34)),
    ),
  );

export const copyshopTileUI = shelfTile(200, text('lb_need', 'note'));

/** The shop of the timed boss and of the fight-soul hall. */
export const copyshopUI = page(
  '商店',
  banner(
    { hour: 'dusk', seed: 27, height: 150 },
    line(picture('img_hb', '', 48), text('lb_hb', 'lightName'), text('lb_num', 'gold')),
    value('lb_time', '下次刷新时间：', { role: 'lightGain' }),
  ),
  list('list', copyshopTileUI, { repeatY: 3, gap: 10, empty: '暂无商品' }),
  foot(
    { gap: 16 },
    cost('lb_sl', { icon: 'img_hb3', width: 110, justify: 'end' }),
    button('btn_sx', '刷 新', 'second'),
  ),
);
