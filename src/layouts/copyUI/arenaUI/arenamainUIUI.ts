import {
  banner,
  button,
  card,
  column,
  cost,
  line,
  list,
  medal,
  page,
  portrait,
  rank,
  round,
  row,
  tag,
  text,
  value,
  words,
} from '../../kit';

export const areamanUI = card(
  { height: 116, pad: [8, 18, 12, 14] },
  rank('lb_pm'),
  portrait(88),
  column({ gap: 4 }, line(text('lb_name', 'name'), tag('img_self', '我', 'good')), value('fc_num', '战力：')),
  button('btn_click', '挑战', 'danger', 'small'),
);

/** The ladder, under the player's own rank and what it brings every day. */
export const arenamainUIUI = page(
  '竞技场',
  banner(
    { hour: 'dusk', seed: 121, height: 190, pad: [14, 18, 18, 28] },
    row(
      { width: 574, gap: 4 },
      column(
        { gap: 4 },
        line(words('我的排名：', 'lightName'), text('lb_pm', 'gold', { fontSize: 44 })),
        row(
          { gap: 0 },
          cost('lb_yb', { caption: '排名奖励', icon: 'img_yb', light: true, justify: 'start', width: 200 }),
          cost('lb_jjb', { icon: 'img_jjb', light: true, justify: 'start' }),
        ),
        line(words('每日21:00发放', 'lightGain')),
      ),
      medal('btn_zb', '战报', 'scroll-unfurled', 'azure'),
      medal('btn_jjsd', '竞技商店', 'shop', 'red'),
    ),
  ),
  list('list_list', areamanUI),
  row(
    column(
      { gap: 0 },
      line(words('挑战次数：', 'caption'), text('lb_num', 'name'), round('btn_j', 'plus', 48)),
      text('lb_hf', 'gain', { fontSize: 20 }),
    ),
    button('btn_hyp', '换一批', 'second', 'wide'),
  ),
);
