/** The mall: its frame, a page of articles, and the pop-up that buys. */
import {
  at,
  banner,
  button,
  card,
  column,
  cost,
  foot,
  goldTitle,
  holder,
  line,
  list,
  page,
  popup,
  row,
  stack,
  stepper,
  tabPage,
  tabs,
  text,
  value,
  words,
} from '../../kit';

/**
 * Title and tabs alone; the content of a tab is a page of its own, such as `shopUIUI`.
 */
export const shoppublicUIUI = page('商城', tabs('tab_btn1', ['召 唤', '金 币', '咒 石']));

/**
 * The count lies over the lower edge of the icon. Its box is 74 wide and right-aligned, so the
 * figures end 6 short of the icon's edge at 80.
 */
export const articleUI = card(
  stack(
    holder('spr_item', 80),
    at(0, 52, text('lb_num', 'light', { width: 74, fontSize: 20, align: 'right' })),
  ),
  column(
    { gap: 0 },
    line(text('lb_name', 'name'), text('lb_limit', 'note')),
    text('lb_detail', 'body', { lines: 2, fontSize: 20 }),
  ),
  column(
    { width: 124, gap: 2 },
    cost('lb_cost', { icon: 'img_hb' }),
    button('btn_gm', '购买', 'main', 'small'),
  ),
);

/**
 * The banner's words about the daily restocking are fixed text and do not follow the list below.
 */
export const shopUIUI = tabPage(
  banner(
    { hour: 'dusk', seed: 22, lake: true, height: 132 },
    goldTitle('灯市杂货'),
    words('每日零点补货，时装羽饰只卖一次', 'light'),
    at(424, 34, button('btn_gocz', '前往充值', 'grand')),
  ),
  list('list_sp', articleUI, { empty: '暂无商品' }),
);

/** What is about to be bought, how many the player has, and how many may be bought. */
export const offerHead = row(
  { ground: 'card', gap: 20 },
  holder('spr_item', 80),
  column(
    text('lb_name', 'name'),
    line(
      { gap: 28 },
      line(
        { width: 220, gap: 2 },
        words('拥有数量：', 'caption', { name: 'lb_yy' }),
        text('lb_yysl', 'value'),
      ),
      row({ name: 'box_xg', width: 150 }, value('lb_xgsl', '限购：')),
    ),
  ),
);

/**
 * `offerHead` is exported apart from this pop-up, so a change to it may reach further than this
 * screen. The two buttons of 92 leave 298 of the row's 482 for the total and the gaps.
 */
export const buyUIUI = popup(
  '购买',
  { gap: 20 },
  offerHead,
  stepper('box_count'),
  row(
    { width: 482 },
    button('btn_min', '最少', 'second', { size: 'small', width: 92 }),
    cost('lb_zj', { caption: '总价：', icon: 'img_yb' }),
    button('btn_max', '最多', 'second', { size: 'small', width: 92 }),
  ),
  foot(button('btn_qrgm', '确认购买', 'grand', 'wide')),
);
