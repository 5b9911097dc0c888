/** What the screens of revenge share. */
import type { Entry } from '../../../formats/layout';
import { column, line, picture, portrait, row, text, value, vipTag } from '../../kit';

/** Head, name, level and power of somebody in a row. `aside` ends the upper line, the `deeds` the lower. */
export const foe = <A extends Entry, const C extends readonly Entry[]>(aside: A, ...deeds: C) =>
  [
    portrait(),
    column(
      { gap: 2 },
      row(line(text('lb_name', 'name'), vipTag('img_vip'), text('lb_lv', 'caption')), aside),
      row({ gap: 8 }, value('fc_num', '战力：'), ...deeds),
    ),
  ] as const;

/** An item's picture and how many there are of it. */
export const stock = <I extends string, N extends string>(icon: I, count: N, role: 'value' | 'gold') =>
  line({ justify: 'center', gap: 4 }, picture(icon, '', 60), text(count, role, { fontSize: 26 }));
