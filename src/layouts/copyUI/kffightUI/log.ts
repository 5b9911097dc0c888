/** The battlefield's log and its three pages. */
import {
  badges,
  banner,
  card,
  column,
  goldTitle,
  headTabs,
  holder,
  list,
  onHills,
  POPUP_WIDTH,
  part,
  picture,
  places,
  podium,
  popup,
  rank,
  stack,
  text,
  value,
  words,
} from '../../kit';

export const RANKED = 10;

const PAGE = { width: POPUP_WIDTH, height: 932, justify: 'start' } as const;

export const logmainUI = popup(
  '战场记录',
  headTabs('tab_tab', ['排 行', '记 录', '说 明']),
  holder('spr_page', PAGE.width, PAGE.height),
);

const own = () =>
  [
    value('lb_rank', '我的排名：', { role: 'gold' }),
    value('rank_kill', '击败人数：', { role: 'gold' }),
  ] as const;

export const logrankRowUI = card(
  { width: POPUP_WIDTH, pad: [0, 24, 2, 12] },
  rank('lb_mc'),
  text('lb_name', 'name'),
  value('lb_num', '击败：', { justify: 'end', width: 160 }),
);

export const logrankUI = part(
  column(
    PAGE,
    podium(...own(), text('lb_time2', 'light', { text: '排名3分钟刷新', fontSize: 20 })),
    places('list_a', logrankRowUI, RANKED, 2),
  ),
);

const recordBadges = {
  won: ['crossed-swords', 'red'],
  lost: ['broken-shield', 'grey'],
  boss: ['dragon-face', 'plum'],
} as const;

export const logfightRowUI = card(
  { width: POPUP_WIDTH, gap: 16 },
  badges('box_kind', recordBadges),
  text('lb_a', 'value', { lines: 2, valign: 'middle' }),
);

export const logfightUI = part(
  column(
    PAGE,
    banner({ hour: 'night', seed: 31, hero: 1110, width: POPUP_WIDTH, height: 166, gap: 0 }, ...own()),
    onHills(list('list_a', logfightRowUI, { gap: 4, empty: '还没有战斗过' })),
  ),
);

export const ruleRowUI = card(
  { width: POPUP_WIDTH, gap: 16 },
  stack(
    { width: 56, height: 56 },
    picture('', 'kitUI/portrait.png', 56),
    text('lb_no', 'name', { align: 'center' }),
  ),
  text('lb_detail', 'body', { lines: 2, valign: 'middle' }),
);

export const logdetailUI = part(
  column(
    PAGE,
    banner(
      { hour: 'dusk', seed: 30, width: POPUP_WIDTH, height: 166 },
      goldTitle('无名战场'),
      words('戴上面具，谁也不认识谁', 'light'),
    ),
    list('list_detail', ruleRowUI),
  ),
);
