import {
  at,
  banner,
  button,
  foot,
  heading,
  holder,
  line,
  POPUP_WIDTH,
  popup,
  power,
  rewards,
  text,
  vipTag,
} from './kit';

/** Somebody met on the road, and what beating them can bring. */
export const encounterUIUI = popup(
  '奇遇',
  banner(
    { hour: 'noon', seed: 138, bright: true, width: POPUP_WIDTH, height: 400 },
    at(POPUP_WIDTH / 2, 356, holder('spr_role', 1)),
  ),
  line({ justify: 'center' }, vipTag('img_vip'), text('lb_name', 'name'), text('lb_lv', 'value')),
  power('fc_zdlsz', 300),
  heading('挑战奖励'),
  rewards('list_item', 104),
  foot(button('btn_tz', '挑战', 'danger', 'great')),
);
