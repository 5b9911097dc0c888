/** Donations and the legion's shop, behind two tabs. */
import {
  at,
  button,
  card,
  column,
  cost,
  foot,
  heading,
  hidden,
  holder,
  list,
  page,
  picture,
  popup,
  prize,
  row,
  spring,
  stack,
  tabPage,
  tabs,
  text,
  words,
} from '../kit';
import { amount, purse } from './parts';

/**
 * Both tab pages take this same offset, so their contents start at one height when the player
 * switches. The purse above them has pockets 48 high; a taller purse needs a larger value here.
 */
const UNDER_PURSE = { above: 60 };

/**
 * The captions stand in the same order as the two tab pages laid out below, donations first and
 * the shop second.
 */
export const leaguetabUIUI = page('公会捐献', purse(), tabs('btn_yq', ['捐 献', '商 店']));

/**
 * Keeping `type` as a literal gives the three cards distinct names that the compiler knows: 2
 * yields box_2, lb_gxsl2, lb_xjsl2, btn_jx2 and img_icon2. The one `gain` is printed twice, so 320
 * shows as +320 contribution and +320 coins. The icon lies over the button, and the label padding
 * moves the price aside for it.
 */
const donation = <N extends 1 | 2 | 3>(type: N, title: string, gift: string, price: string, gain: number) =>
  column(
    { name: `box_${type}` as const, ground: 'card', width: 200 },
    words(title, 'name', { align: 'center' }),
    prize(gift, 120),
    amount(`lb_gxsl${type}` as const, 'contribution', `+${gain}`),
    amount(`lb_xjsl${type}` as const, 'coins', `+${gain}`),
    stack(
      button(`btn_jx${type}` as const, price, 'main', {
        width: 168,
        labelPadding: '0,0,8,34',
        labelSpacing: 0,
      }),
      at(26, 11, picture(`img_icon${type}` as const, '', 36)),
    ),
  );

/**
 * Prices and gains are literals here, so a changed rate has to be changed here too unless the
 * screen's code rewrites the labels. The two tips share one stack and lb_tips2 starts hidden:
 * swapping them moves nothing below, but showing both would print one over the other.
 */
export const leaguedonateUIUI = tabPage(
  UNDER_PURSE,
  heading('每日捐献'),
  row(
    { gap: 10 },
    donation(1, '初级捐献', 'coins', '10万', 100),
    donation(2, '中级捐献', 'ingots', '80', 320),
    donation(3, '高级捐献', 'chest', '288', 1120),
  ),
  stack(
    text('lb_tips1', 'note', { text: '每日只能选一种捐献1次' }),
    hidden(text('lb_tips2', 'warning', { text: '今日捐献次数已经用完', align: 'center' })),
  ),
  spring(),
  heading('英雄捐献'),
  column(
    { ground: 'card', gap: 12 },
    holder('spr_hero', 80),
    words('捐献闲置的英雄，换取修炼个人技能的水晶', 'note'),
    text('lb_sycs', 'value', { align: 'center' }),
    button('btn_qd', '捐献神将', 'grand', 'wide'),
  ),
  spring(),
);

/**
 * Reuses the names lb_sycs and btn_qd from the tab page, so code that handles both layouts has to
 * keep the two apart.
 */
export const donatepopupUIUI = popup(
  '捐献英雄',
  text('lb_sycs', 'message'),
  text('lb_tips', 'note', { text: '可获得如下奖励' }),
  row({ ground: 'sunk' }, amount('lb_gxsl', 'contribution'), amount('lb_xjsl', 'crystals')),
  foot(button('btn_qx', '取消', 'danger'), button('btn_qd', '确定')),
);

/**
 * The two labels under the button share one stack and so one place; showing both at once would
 * overlap them.
 */
export const articleRowUI = card(
  holder('spr_item', 80),
  column({ gap: 0 }, text('lb_name', 'name'), text('lb_tips', 'body', { lines: 2, fontSize: 20 })),
  column(
    { width: 170, gap: 0 },
    cost('lb_sh', { icon: 'img_hb' }),
    button('btn_gm', '购买', 'main', 'small'),
    stack(text('lb_gmcs', 'note'), text('lb_gmtj', 'warning', { fontSize: 20, align: 'center' })),
  ),
);

export const leagueshopUIUI = tabPage(UNDER_PURSE, list('list_sp', articleRowUI, { empty: '暂无商品' }));
