/** The carnival: seven days to choose from, over the three pages of the chosen one. */
import { activityBanner, goalRowUI, timeLeft } from '../activity/parts';
import {
  at,
  banner,
  button,
  change,
  column,
  type Enamel,
  emblem,
  GAP,
  goldTitle,
  grounds,
  headTabs,
  holder,
  line,
  list,
  POPUP_WIDTH,
  part,
  picture,
  popup,
  row,
  stack,
  text,
  words,
} from '../kit';

/**
 * Shared by the holder `spr_page` and the pages, so that each page fills the room left under the
 * tabs.
 */
const PAGE = { width: POPUP_WIDTH, height: 598 };
/**
 * Seven days with gaps of 2 take 7 × 80 + 6 × 2 = 572 across.
 */
const DAY = { width: 80, height: 100 };

/**
 * The frame of the chosen day comes first in the stack, so it lies behind the icon and the
 * caption. The number goes into every name: `day(3, …)` gives `selectBox_3` and `btn_3`, and the
 * caption 第3天.
 */
const day = <N extends number>(number: N, icon: string, enamel: Enamel) =>
  stack(
    DAY,
    picture(`selectBox_${number}` as const, grounds.chosen.skin, DAY.width, DAY.height, {
      sizeGrid: grounds.chosen.sizeGrid,
    }),
    column(
      { ...DAY, name: `btn_${number}` as const, gap: 0, pad: [0, 0, 4, 0] },
      emblem('', icon, enamel, 58),
      words(`第${number}天`, 'caption', { fontSize: 20, align: 'center' }),
    ),
  );

/**
 * The days must stay in order from 1 to 7, since each number names the parts of its day.
 */
export const happysevenUIUI = popup(
  '七日狂欢',
  activityBanner(
    '开服七天乐',
    { hour: 'night', seed: 133, hero: 1441, width: POPUP_WIDTH, height: 210 },
    words('每天领福利、做目标、抢半价，第七天送时装和十连召唤券', 'light', { lines: 2, leading: 0 }),
    timeLeft('活动结束时间：'),
  ),
  row(
    { gap: 2 },
    day(1, 'candle-flame', 'red'),
    day(2, 'firework-rocket', 'azure'),
    day(3, 'drum', 'jade'),
    day(4, 'kite', 'plum'),
    day(5, 'hand-lantern', 'red'),
    day(6, 'peach', 'jade'),
    day(7, 'gold-crown', 'gold'),
  ),
  headTabs('btn_yq', ['每日福利', '每日目标', '特惠抢购']),
  holder('spr_page', PAGE.width, PAGE.height),
);

/**
 * The text given as `empty` is for a day whose list has no rows.
 */
export const everydayUIUI = part(column(PAGE, list('list_lb', goalRowUI, { empty: '这一天没有安排' })));

/**
 * The divider strikes out the old price. Placed with `at`, it lies across the row instead of
 * taking a place in it, and is centred: 16 + 168 + 16 = 200 across, 18 + 4 + 18 = 40 down. The
 * item is drawn half as large again, 300 × 159 from a holder of 200 × 106.
 */
export const discountUIUI = part(
  column(
    { ...PAGE, gap: GAP.normal },
    banner(
      { hour: 'dusk', seed: 134, lake: true, width: POPUP_WIDTH, height: 340, align: 'center' },
      goldTitle('半价抢购', 52),
      change(holder('sp_item', 200, 106), { scaleX: 1.5, scaleY: 1.5 }),
      text('lb_xg', 'light', { align: 'center' }),
    ),
    row(
      { width: 200, height: 40, gap: 4 },
      words('原价', 'caption'),
      picture('img_hb1', '', 32),
      text('lb_jg', 'caption', { width: 56 }),
      at(16, 18, picture('', 'kitUI/divider.png', 168, 4)),
    ),
    line(
      { justify: 'center' },
      words('现价', 'name'),
      picture('img_hb2', '', 48),
      text('fc_jg', 'big', { fontSize: 46 }),
    ),
    button('btn_buy', '购买', 'grand', 'great'),
  ),
);
