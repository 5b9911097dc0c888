/** What the pages of the friends share. */
import type { Entry } from '../../../formats/layout';
import { card, column, goldTitle, line, portrait, row, text, vipTag } from '../../kit';

const nameLine = line(text('lb_name', 'name'), vipTag('img_vipd'), text('lb_lv', 'caption'));

export const online = text('lb_zx', 'gain', { width: 60, align: 'center' });

export const might = row(
  { ground: 'plate', width: 200, pad: [0, 10, 0, 10] },
  line(
    { gap: 2 },
    goldTitle('战力', 26),
    text('fc_num', 'gold', { fontSize: 24 }),
    text('fc_dw', 'gold', { fontSize: 22 }),
  ),
);

/** Somebody's head and name, with a line below the name and buttons at the right. */
export const personCard = <B extends Entry, const C extends readonly Entry[]>(below: B, ...buttons: C) =>
  card({ name: 'box_xx', gap: 10 }, portrait(), column(nameLine, below), ...buttons);
