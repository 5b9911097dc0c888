/** What the two windows of activities and their pages are made of. */
import type { Entry } from '../../formats/layout';
import {
  at,
  banner,
  button,
  card,
  claim,
  column,
  cost,
  type Enamel,
  GAP,
  goldTitle,
  grounds,
  hidden,
  line,
  list,
  medal,
  PAGE_WIDTH,
  POPUP_WIDTH,
  type Prized,
  page,
  part,
  picture,
  rank,
  rewards,
  round,
  row,
  seal,
  stack,
  strip,
  tabPage,
  tag,
  text,
  tile,
  value,
  words,
} from '../kit';

const TAB = { width: 124, height: 112 };
/** A window has no tabs at its foot, so its pages reach that much further down. */
const NO_FOOT = -74;

/** A page's picture and caption in the strip. Export it beside the page's layout, so that it is drawn. */
export const activityTab = (label: string, icon: string, enamel: Enamel) => medal('', label, icon, enamel);

export const activityTabUI = part(
  stack(
    TAB,
    hidden(
      picture('img_xzk', grounds.chosen.skin, TAB.width, TAB.height, { sizeGrid: grounds.chosen.sizeGrid }),
    ),
    medal('img_btn', '', 'calendar', 'azure'),
  ),
);

export const activityWindow = (title: string) =>
  page(
    title,
    row(
      { gap: GAP.small },
      round('btn_zuo', 'previous', 48),
      strip('list', activityTabUI, { repeatX: 4, gap: 4 }),
      round('btn_you', 'next', 48),
    ),
  );

/** A page under the strip: a column of 620 × 876. */
export const activityPage = <const C extends readonly Entry[]>(...child: C) =>
  tabPage({ above: TAB.height + GAP.normal, below: NO_FOOT }, ...child);

/** The head of a page: its name in gold and a few lines in the role `light`, 420 wide, beside a hero. */
export const activityBanner = <const C extends readonly Entry[], N extends string = ''>(
  title: string,
  look: Prized & { width?: number; height?: number; name?: N },
  ...child: C
) => banner({ height: 230, gap: 2, pad: [14, 172, 20, 28], ...look }, goldTitle(title, 42), ...child);

/** A row to claim: what it asks for, how far the player is, what it gives. */
export const claimRow = (width = PAGE_WIDTH) =>
  card(
    { width },
    column(
      line({ gap: GAP.normal }, text('lb_bt', 'name'), text('lb_cs', 'value')),
      rewards('list_icon', 98),
    ),
    claim('btn_lq'),
  );
export const claimRowUI = claimRow();

/** The same as the leaf of a calendar, for a reward of a few things. */
export const claimLeafUI = tile(
  { height: 274 },
  at(
    0,
    0,
    row(
      { ground: 'lacquer', width: 200, height: 56, pad: [0, 4, 6, 4] },
      text('lb_bt', 'light', { align: 'center' }),
    ),
  ),
  at(0, 52, text('lb_cs', 'warning', { width: 200, fontSize: 20, align: 'center' })),
  at(8, 84, rewards('list_icon', 94, 184)),
  at(38, 182, claim('btn_lq')),
);

export const claimList = (cell: Entry = claimRowUI) => list('list_a', cell, { empty: '奖励都领完了' });

/** An offer to buy: its name, its conditions, what it gives, its price. */
export const offerRowUI = card(
  column(
    line(
      { gap: GAP.normal },
      text('lb_bt', 'name'),
      text('lb_vip', 'value'),
      text('lb_hc', 'value'),
      hidden(tag('lb_mr', '明日开放', 'good')),
    ),
    rewards('list_icon', 98),
  ),
  stack(
    { width: 140 },
    column(
      { name: 'box_buy', gap: 4 },
      cost('lb_cost', { icon: 'img_hb' }),
      button('btn_lq', '购买', 'main', 'small'),
    ),
    hidden(seal('img_sq', '已售罄')),
    hidden(seal('img_wdc', '未达成', 'grey')),
  ),
);

export const offerList = (empty = '都卖完了') => list('list_a', offerRowUI, { empty });

/** A banner's two lines on what to do and what it gives. */
export const description = (content: string) =>
  words(content, 'light', { name: 'lb_sm', lines: 2, leading: 0 });

export const timeLeft = (caption = '剩余：') => value('lb_time', caption, { role: 'lightGain' });

/** A goal of the carnival or the merge event. Its button also says how it stands. */
export const goalRowUI = card(
  { width: POPUP_WIDTH },
  column(
    row(text('lb_bt', 'name'), value('lb_jd', '进度：', { justify: 'end', width: 250 })),
    row(rewards('list_item', 98), claim('btn_lq', { before: '已过期' })),
  ),
);

/** A place of a contest: who holds it, and its prizes. */
export const prizeRow = (width = PAGE_WIDTH) =>
  card(
    { width, gap: GAP.small },
    rank('box_mc'),
    column(
      { width: 178, gap: 0, align: 'start' },
      text('lb_name', 'name'),
      text('lb_zl', 'value', { fontSize: 20 }),
      picture('img_ch', '', 151, 44),
    ),
    rewards('list_icon', 98),
  );
export const prizeRowUI = prizeRow();
