import {
  at,
  button,
  card,
  change,
  column,
  cost,
  line,
  list,
  medal,
  page,
  paintedStage,
  portrait,
  rank,
  round,
  row,
  tag,
  text,
  value,
  words,
} from '../../kit';

export const RING = { skin: 'arenaUI/ring.png', height: 376 };

export const areamanUI = card(
  { height: 100, pad: [4, 18, 8, 14] },
  rank('lb_pm'),
  portrait(84),
  column({ gap: 0 }, line(text('lb_name', 'name'), tag('img_self', '我', 'good')), value('fc_num', '战力：')),
  button('btn_click', '挑战', 'danger', 'small'),
);

/** The ladder, under the ring with the player's own rank and what it brings every day. */
export const arenamainUIUI = page(
  '竞技场',
  paintedStage(
    RING,
    at(
      210,
      12,
      row(
        { ground: 'lacquer', width: 300, height: 74, pad: [0, 12, 6, 12] },
        line(
          { justify: 'center', gap: 0 },
          words('我的排名：', 'lightName'),
          text('lb_pm', 'gold', { fontSize: 42 }),
        ),
      ),
    ),
    at(10, 14, medal('btn_zb', '战报', 'scroll-unfurled', 'azure')),
    at(606, 14, medal('btn_jjsd', '竞技商城', 'shop', 'red')),
    at(
      80,
      322,
      row(
        { ground: 'plate', width: 560, height: 46, gap: 0, pad: [0, 18, 0, 18] },
        cost('lb_yb', { caption: '排名奖励', icon: 'img_yb', light: true, justify: 'start', width: 210 }),
        cost('lb_jjb', { icon: 'img_jjb', light: true, justify: 'start' }),
        words('每日21:00发放', 'lightGain'),
      ),
    ),
  ),
  list('list_list', areamanUI, { gap: 6 }),
  // It lies over the blank row that ends the ladder, and keeps taps from the rows that scroll under it.
  change(
    row(
      { ground: 'lacquer', width: 640, height: 106, pad: [12, 20, 10, 28] },
      column(
        { gap: 0 },
        line(words('挑战次数：', 'light'), text('lb_num', 'gold'), round('btn_j', 'plus', 48)),
        text('lb_hf', 'lightGain', { fontSize: 20 }),
      ),
      button('btn_hyp', '换一批', 'grand', 'wide'),
    ),
    { x: 40, y: 1036, mouseEnabled: true },
  ),
);
