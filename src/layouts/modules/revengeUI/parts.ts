/** What the screens of revenge share. */
import { column, line, picture, portrait, text, value, vipTag } from '../../kit';

/** Head, name, level and power of somebody in a row. */
export const foe = () =>
  [
    portrait(),
    column(
      { gap: 4 },
      line(text('lb_name', 'name'), vipTag('img_vip')),
      text('lb_lv', 'caption'),
      value('fc_num', '战力：'),
    ),
  ] as const;

/** An item's picture and how many there are of it. */
export const stock = <I extends string, N extends string>(icon: I, count: N, role: 'value' | 'gold') =>
  line({ justify: 'center', gap: 4 }, picture(icon, '', 60), text(count, role, { fontSize: 26 }));
