/** The battlefield's log and its three pages. */
import {
  banner,
  card,
  column,
  goldTitle,
  headTabs,
  holder,
  list,
  POPUP_WIDTH,
  part,
  popup,
  rank,
  row,
  text,
  value,
  words,
} from '../../kit';

const PAGE = { width: POPUP_WIDTH, height: 916, justify: 'start' } as const;

export const logmainUI = popup(
  '战场记录',
  headTabs('tab_tab', ['排 行', '记 录', '说 明']),
  holder('spr_page', PAGE.width, PAGE.height),
);

const own = () =>
  row(
    { ground: 'sunk' },
    value('lb_rank', '我的排名：'),
    value('rank_kill', '击败人数：', { justify: 'end' }),
  );

export const logrankRowUI = card(
  { width: POPUP_WIDTH, pad: [0, 24, 6, 12] },
  rank('lb_mc'),
  text('lb_name', 'name'),
  value('lb_num', '击败：', { justify: 'end', width: 160 }),
);

export const logrankUI = part(
  column(
    PAGE,
    own(),
    list('list_a', logrankRowUI, { repeatY: 10, gap: 3, empty: '今天还没有人获胜' }),
    text('lb_time2', 'note', { text: '排名3分钟刷新' }),
  ),
);

export const logfightRowUI = card(
  { width: POPUP_WIDTH / 2 - 4, height: 80, pad: [6, 12, 10, 14] },
  text('lb_a', 'body', { fontSize: 20, lines: 2, valign: 'middle' }),
);

export const logfightUI = part(
  column(PAGE, own(), list('list_a', logfightRowUI, { repeatY: 10, gap: 4, empty: '还没有战斗过' })),
);

export const logdetailUI = part(
  column(
    { ...PAGE, gap: 20 },
    banner(
      { hour: 'dusk', seed: 30, width: POPUP_WIDTH },
      goldTitle('无名战场'),
      words('戴上面具，谁也不认识谁', 'light'),
    ),
    text('lb_detail', 'body', { fontSize: 24, lines: 19, leading: 12, height: 690 }),
  ),
);
