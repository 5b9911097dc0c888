/** What the pages of the friends share. */
import type { Entry } from '../../../formats/layout';
import { card, column, line, portrait, text, vipTag, words } from '../../kit';

const nameLine = line(text('lb_name', 'name'), vipTag('img_vipd'), text('lb_lv', 'caption'));

export const online = text('lb_zx', 'gain', { width: 60, align: 'center' });

export const might = line(
  { width: 190, gap: 2 },
  words('战力：', 'caption'),
  text('fc_num', 'value', { fontSize: 24 }),
  text('fc_dw', 'value'),
);

/** Somebody's head and name, with a line below the name and buttons at the right. */
export const personCard = <B extends Entry, const C extends readonly Entry[]>(below: B, ...buttons: C) =>
  card({ name: 'box_xx', gap: 10 }, portrait(), column(nameLine, below), ...buttons);
