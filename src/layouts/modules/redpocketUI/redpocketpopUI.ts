/*
 * Lays out a red packet's record: a header with a portrait, a name, the number of takers and the
 * ingots left, over a list showing six grabberUI rows at a time.
 */
import {
  card,
  column,
  cost,
  line,
  list,
  POPUP_WIDTH,
  popup,
  portrait,
  row,
  text,
  value,
  words,
} from '../../kit';

export const grabberUI = card(
  { width: POPUP_WIDTH },
  text('lb_wjmc', 'caption'),
  cost('lb_sl', { width: 120 }),
);

export const redpocketpopUI = popup(
  '红包记录',
  { gap: 12 },
  row(
    { ground: 'lacquer' },
    portrait(),
    column(
      { gap: 2 },
      text('lb_name', 'gold'),
      line({ gap: 2 }, words('已领取', 'light'), words('人数', 'light'), text('lb_num', 'light')),
      value('lb_yb', '剩余元宝：', { role: 'light' }),
    ),
  ),
  list('list', grabberUI, { repeatY: 6 }),
);
