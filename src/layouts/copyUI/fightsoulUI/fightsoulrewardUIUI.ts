import {
  banner,
  card,
  cost,
  goldTitle,
  list,
  POPUP_WIDTH,
  picture,
  popup,
  prize,
  round,
  row,
  stack,
  text,
  words,
} from '../../kit';

const amount = <N extends string, I extends string>(name: N, icon: I, width: number) =>
  cost(name, { icon, width, justify: 'start' });

export const fightsoulRewardRowUI = card(
  { width: POPUP_WIDTH, gap: 4, pad: [6, 8, 10, 12] },
  picture('img_tb', '', 68),
  text('lb_pm', 'name', { fontSize: 24 }),
  amount('lb_jb', 'img_item1', 116),
  amount('lb_yb', 'img_item2', 116),
  amount('lb_tq', 'img_item3', 128),
);

export const fightsoulrewardUIUI = popup(
  '每周奖励',
  banner(
    { hour: 'night', seed: 122, width: POPUP_WIDTH, height: 140 },
    row({ width: 516 }, text('lb_detail', 'light', { lines: 3, valign: 'middle' }), prize('incense', 104)),
  ),
  row(
    round('btn_z', 'previous'),
    stack(
      { ground: 'plate', width: 280 },
      stack({ name: 'img_jifen' }, goldTitle('排名奖励', 32)),
      stack({ name: 'img_duanwei' }, goldTitle('段位奖励', 32)),
    ),
    round('btn_y', 'next'),
  ),
  list('list_a', fightsoulRewardRowUI, { repeatY: 6 }),
  words('每周日22点结算战功和本周排名奖励，请注意查收', 'note'),
);
