/** The two pages of the earnings: an instant battle, and the offline income. */
import {
  at,
  banner,
  button,
  column,
  cost,
  emblem,
  foot,
  goldTitle,
  heading,
  hidden,
  line,
  POPUP_WIDTH,
  popup,
  prize,
  round,
  row,
  stack,
  text,
  words,
} from '../../kit';

/**
 * Both banners spread this first and then add their own hour and seed, so the size stays the same
 * on the two pages.
 */
const BANNER = { width: POPUP_WIDTH, height: 170 };

/**
 * Name and icon are type parameters rather than plain strings, so the literal names, such as
 * lb_sl1 and img_exp, stay known to the type checker.
 */
const amount = <N extends string, I extends string>(name: N, icon: I) =>
  row({ ground: 'sunk', height: 60 }, cost(name, { icon }));

/**
 * The inner label is called lb_state in both badges, so code has to reach it through the named row
 * around it, img_tq1 or img_tq2.
 */
const badge = <N extends string>(name: N, caption: string, icon: string, enamel: 'azure' | 'red') =>
  row(
    { name, ground: 'card', gap: 8 },
    emblem('', icon, enamel, 56),
    text('', 'name', { text: caption, fontSize: 24 }),
    text('', 'gain', { name: 'lb_state', width: 72, align: 'right' }),
  );

/**
 * Built once and placed in both pages, so a change here shows in the battle and in the offline
 * income alike.
 */
const income = column(
  heading('获得资源'),
  row(amount('lb_sl1', 'img_exp'), amount('lb_sl2', 'img_yl')),
  heading('福利加成'),
  row(badge('img_tq1', '月卡', 'moon', 'azure'), badge('img_tq2', '终身卡', 'asian-lantern', 'red')),
);

const paid = <B extends string, N extends string, I extends string>(
  name: B,
  price: N,
  icon: I,
  tone: 'main' | 'second',
) =>
  column(
    { width: 240, gap: 2 },
    button(name, '快速战斗', tone, 'wide'),
    cost(price, { caption: '消耗:', icon }),
  );

/**
 * The free button and the two paid ones share one stack and both start hidden, so the page's code
 * has to reveal the box that applies; otherwise there is nothing to press.
 */
export const fastfightUIUI = popup(
  '快速战斗',
  banner(
    { ...BANNER, hour: 'noon', seed: 13 },
    goldTitle('一日千里', 44),
    words('立即获得6小时离线收益', 'lightName'),
    at(410, 18, prize('boots', 130)),
  ),
  income,
  line(
    { justify: 'center', gap: 6 },
    words('当前', 'caption'),
    words('VIP', 'gold'),
    text('fc_vip', 'gold'),
    words('可扫荡', 'caption'),
    text('lb_cs', 'value', { fontSize: 26 }),
    round('btn_jia', 'plus', 52),
  ),
  stack(
    hidden(
      column(
        { name: 'box_sd1', gap: 2 },
        button('btn_lq', '快速战斗', 'grand', 'wide'),
        words('本次免费', 'gain', { align: 'center' }),
      ),
    ),
    hidden(
      row(
        { name: 'box_sd2', gap: 40 },
        paid('btn_sd1', 'lb_xh1', 'img_hb1', 'main'),
        paid('btn_sd2', 'lb_xh2', 'img_hb2', 'second'),
      ),
    ),
  ),
);

/**
 * Its claim button has the same name, btn_lq, as the free battle's button.
 */
export const offlineUIUI = popup(
  '离线收益',
  banner(
    { ...BANNER, hour: 'night', seed: 8, lake: true },
    goldTitle('欢迎归来', 44),
    text('lb_item', 'lightName'),
    at(410, 18, prize('chest', 130)),
  ),
  income,
  words('离线收益最多累计8小时', 'note'),
  foot(button('btn_lq', '领取', 'grand', 'wide')),
);
