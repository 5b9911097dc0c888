/** The material copies: the chosen storehouse's picture with its attempts, the six tabs, and the levels. */
import {
  at,
  button,
  card,
  column,
  cost,
  emblem,
  grounds,
  hidden,
  holder,
  line,
  list,
  PAGE_WIDTH,
  page,
  part,
  picture,
  round,
  row,
  stack,
  strip,
  text,
  words,
} from '../../kit';

export const HEAD = { width: PAGE_WIDTH, height: 264 };
export const LEVEL_PICTURE = 112;
const TAB = { width: 96, height: 104 };

export const headSkin = (copy: number) => `stuffcopyUI/head${copy}.png`;
export const tabSkin = (copy: number) => `stuffcopyUI/btn_icon${copy}.png`;

export const materialTabUI = part(
  stack(
    TAB,
    hidden(
      picture('selectBox_xz', grounds.chosen.skin, TAB.width, TAB.height, {
        sizeGrid: grounds.chosen.sizeGrid,
      }),
    ),
    picture('img_btn', '', 80, 94),
  ),
);

export const materialLevelUI = card(
  { height: 160, gap: 12, pad: [10, 14, 16, 14] },
  picture('spr_icon1', '', LEVEL_PICTURE),
  column({ width: 338, gap: 2 }, text('lb_name', 'name', { fontSize: 24 }), holder('list_icon', 338, 94)),
  at(
    406,
    12,
    column(
      { name: 'box_tz', width: 202, gap: 18, align: 'end' },
      text('lb_smwz', 'caption', { fontSize: 20, align: 'right' }),
      button('btn_tz', '挑战', 'danger', 'small'),
    ),
  ),
  at(484, 60, button('btn_sd', '扫荡', 'main', 'small')),
  at(406, 12, text('lb_open', 'warning', { width: 200, align: 'right' })),
  at(514, 56, emblem('img_lock', 'padlock', 'grey', 64)),
);

export const stuffmainUIUI = page(
  '材料副本',
  stack(
    HEAD,
    picture('img_head', headSkin(1), HEAD.width, HEAD.height),
    at(28, 130, line({ width: 380, gap: 2 }, words('今天剩余次数：', 'light'), text('lb_num', 'gold'))),
    at(
      28,
      180,
      line(
        { name: 'box_time', width: 380, gap: 2 },
        words('次数恢复时间：', 'light'),
        text('lb_time', 'lightGain'),
      ),
    ),
    at(
      28,
      178,
      row(
        { name: 'box_cost', width: 220 },
        cost('lb_cost', { caption: '消耗：', icon: 'img_icon', light: true, justify: 'start' }),
      ),
    ),
    at(262, 124, round('btn_jh', 'plus', 52)),
  ),
  row(
    { gap: 4 },
    round('btn_zuo', 'previous', 52),
    strip('list', materialTabUI, { repeatX: 5, gap: 4, fade: false }),
    round('btn_you', 'next', 52),
  ),
  list('list_1', materialLevelUI),
);
