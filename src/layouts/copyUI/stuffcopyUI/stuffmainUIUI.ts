/** The material copies: the chosen storehouse's picture with its attempts, the six tabs, and the levels. */
import {
  at,
  button,
  card,
  column,
  cost,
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

export const HEAD = { width: PAGE_WIDTH, height: 190 };
export const LEVEL_PICTURE = 96;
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
  { gap: 10 },
  picture('spr_icon1', '', LEVEL_PICTURE),
  holder('list_icon', 292, 94),
  stack(
    { width: 180, height: 96 },
    column({ name: 'box_tz', gap: 2 }, button('btn_tz', '挑战', 'grand', 'small'), text('lb_smwz', 'note')),
    button('btn_sd', '扫荡', 'main', 'small'),
    text('lb_open', 'warning', { align: 'center' }),
  ),
);

export const stuffmainUIUI = page(
  '材料副本',
  stack(
    HEAD,
    picture('img_head', headSkin(1), HEAD.width, HEAD.height),
    at(28, 86, line({ width: 380, gap: 2 }, words('今天剩余次数：', 'light'), text('lb_num', 'gold'))),
    at(
      28,
      130,
      line(
        { name: 'box_time', width: 380, gap: 2 },
        words('次数恢复时间：', 'light'),
        text('lb_time', 'lightGain'),
      ),
    ),
    at(
      28,
      128,
      row(
        { name: 'box_cost', width: 220 },
        cost('lb_cost', { caption: '消耗：', icon: 'img_icon', light: true, justify: 'start' }),
      ),
    ),
    at(280, 80, round('btn_jh', 'plus', 52)),
  ),
  row(
    { gap: 4 },
    round('btn_zuo', 'previous', 52),
    strip('list', materialTabUI, { repeatX: 5, gap: 4, fade: false }),
    round('btn_you', 'next', 52),
  ),
  list('list_1', materialLevelUI),
);
