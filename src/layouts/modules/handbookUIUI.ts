import { places } from '../generalUI/parts';
import { card, column, holder, list, page, part, picture, progress, row, text, words } from '../kit';

export const collectedUI = part(
  column({ width: 140, gap: 0 }, holder('spr_dj', 80), text('lb_name', 'light', { align: 'center' })),
);

export const handbookRowUI = card(
  column(
    row(
      text('lb_jin', 'name'),
      text('lb_sxjc', 'caption', { width: 110, align: 'right' }),
      text('lb_sx', 'gain', { width: 90 }),
    ),
    places('list_item', collectedUI, 4, 1),
  ),
);

const element = <N extends string>(name: N, faction: number) =>
  picture(name, `handbookUI/sx${faction}.png`, 84);

/** The collection: one element at a time, with its groups of heroes. */
export const handbookUIUI = page(
  '英雄图鉴',
  row(
    { justify: 'between', pad: [0, 20, 0, 20] },
    element('btn_jin', 1),
    element('btn_mu', 2),
    element('btn_shui', 4),
    element('btn_huo', 5),
    element('btn_tu', 3),
  ),
  row(words('收集进度:', 'caption'), progress('pgb_sj', { figures: 'lb_sl' })),
  list('list_all', handbookRowUI, { empty: '暂无图鉴' }),
);
