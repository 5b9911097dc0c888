/** The castle: its yard of workshops, the two pop-ups that raise them and itself, and the spirits' page. */
import {
  at,
  button,
  card,
  column,
  cost,
  field,
  foot,
  hidden,
  holder,
  line,
  list,
  medal,
  PAGE_WIDTH,
  page,
  picture,
  popup,
  progress,
  row,
  stack,
  tabs,
  tag,
  text,
  tile,
  value,
  words,
} from '../../kit';

/**
 * The size of a workshop's picture. The heap, the cover of a locked yard and the picture in the
 * details pop-up use it too, so their proportions change together.
 */
export const YARD = { width: 284, height: 176 };
export const KEEP = { width: PAGE_WIDTH, height: 200 };
export const SPIRIT = 108;

/**
 * The type goes into the path unchecked: 3 gives relicUI/btn_3.png, so a new type needs a picture
 * of that name.
 */
export const workshopSkin = (type: number) => `relicUI/btn_${type}.png`;
export const gradeSkin = (grade: number) => `relicUI/${grade}.png`;

/** Where the waiting goods pile up in a yard, from the ground upwards. */
const HEAP = [
  [176, 126],
  [206, 128],
  [236, 126],
  [191, 102],
  [221, 102],
  [206, 78],
];

/**
 * The six pictures have no names and are told apart by their index in box_heap. Filled in order
 * they make a row of three, then two, then one on top. The points leave room for pictures of 44:
 * the furthest right ends at 236 + 44 = 280, inside the yard's 284.
 */
const heap = stack({ name: 'box_heap', ...YARD }, ...HEAP.map(([x, y]) => at(x, y, picture('', '', 44))));

/**
 * Stands 98 taller than the yard, and packs the goods row and the progress bar against the bottom,
 * below the picture. The collect button is anchored at its middle, so that scaling it does not
 * shift it to one side.
 */
const working = column(
  { name: 'box_jh', width: YARD.width, height: 274, gap: 4, justify: 'end' },
  at(0, 0, heap),
  at(
    6,
    132,
    row(
      { ground: 'plate', width: 116, height: 38, pad: 0 },
      value('lb_lv', '等级：', { role: 'light', justify: 'center' }),
    ),
  ),
  at(228, 4, picture('btn_ksj', 'relicUI/btn_ksj.png', 52)),
  row(
    { gap: 4, pad: [0, 0, 0, 4] },
    picture('img_icon', '', 48),
    text('lb_sl', 'value', { fontSize: 26 }),
    button('btn_profit', '收取', 'grand', { size: 'small', anchorX: 0.5, anchorY: 0.5 }),
  ),
  progress('pgb_jd', { figures: 'lb_jd' }),
  at(218, 243, hidden(tag('img_full', '已满', 'hot'))),
);

/**
 * The yard picture, the working layer and the locked cover start at the same corner. The unlock
 * condition lies at y 216, where the working layer has its goods and button, so box_jh must be
 * hidden while box_wjh and lb_jhtj show. The name plate comes last and stays in front in both
 * states.
 */
export const relicCellUI = tile(
  { name: 'box_jz', width: 304, height: 298 },
  at(10, 9, picture('btn_jz', '', YARD.width, YARD.height)),
  at(10, 9, working),
  at(10, 9, stack({ name: 'box_wjh', ...YARD }, picture('', 'relicUI/img_wjh.png', YARD.width, YARD.height))),
  at(10, 216, text('lb_jhtj', 'name', { width: YARD.width, align: 'center' })),
  at(
    16,
    15,
    row(
      { name: 'img_d2', ground: 'plate', width: 136, height: 38, pad: 0 },
      text('lb_name', 'light', { align: 'center' }),
    ),
  ),
);

/**
 * Without `as const` the role would widen to string and lose its literal type.
 */
const light = { role: 'light' } as const;

export const relicUIUI = page(
  '城堡',
  stack(
    KEEP,
    picture('', 'relicUI/img_keep.png', KEEP.width, KEEP.height),
    at(
      26,
      24,
      column(
        { width: 290, height: 146, gap: 10 },
        value('lb_lv1', '城堡等级：', { role: 'gold' }),
        cost('lb_sl1', { caption: '拥有黑石：', light: true, justify: 'start' }),
        value('lb_time', '历练时长：', light),
      ),
    ),
    at(508, 4, medal('btn_up', '升级', 'upgrade', 'jade')),
    at(508, 98, medal('btn_qh', '强化', 'anvil-impact', 'red')),
  ),
  list('list_jz', relicCellUI),
);

/** What is, and what the next level makes of it. */
const step = <A extends string, B extends string>(caption: string, now: A, next: B) =>
  row(
    { ground: 'sunk', height: 50, pad: [0, 14, 0, 14], gap: 4 },
    words(caption, 'caption', { width: 120 }),
    text(now, 'value'),
    text(next, 'gain'),
  );

/**
 * The price line is put together from single pieces, which gives its caption a name of its own,
 * lb_yc, beside the icon and the amount.
 */
export const detailsUIUI = popup(
  '建筑详情',
  row(
    picture('img_house', '', YARD.width, YARD.height),
    column(
      row(holder('spr_icon', 80), column({ gap: 0 }, text('lb_name', 'name'), text('lb_lv', 'caption'))),
      field('lb_xl', '历练效率：'),
      field('lb_time', '时间上限：'),
    ),
  ),
  step('等级：', 'lb_lv1', 'lb_lv2'),
  step('历练效率：', 'lb_xl1', 'lb_xl2'),
  line(
    { justify: 'center', gap: 4 },
    text('lb_yc', 'caption', { text: '消耗黑石：' }),
    picture('img_hb', '', 36),
    text('lb_sl', 'value'),
  ),
  foot(button('btn_sj', '升级', 'main', 'wide')),
);

/**
 * Shares btn_sj, lb_sl, lb_lv1 and lb_lv2 with the details pop-up, so these names identify a part
 * only within one pop-up.
 */
export const upgradeUIUI = popup(
  '城堡升级',
  picture('', 'relicUI/img_castle.png', 572, 230),
  step('城堡', 'lb_lv1', 'lb_lv2'),
  step('时间上限：', 'lb_time1', 'lb_time2'),
  cost('lb_sl', { caption: '黑石：' }),
  foot(button('btn_sj', '升级', 'main', 'wide')),
);

/**
 * Activate, assign and upgrade are stacked in box_btn, so a row is meant to show the one that fits
 * the spirit's state. The frame is 20 larger than the icon, 128 against 108.
 */
export const spiritRowUI = card(
  { name: 'box_lb', height: 172 },
  stack(picture('img_dk', '', SPIRIT + 20), picture('spr_icon', '', SPIRIT)),
  column(
    line(text('lb_name', 'name'), tag('img_worn', '上工中', 'good')),
    text('lb_xg', 'body'),
    line({ gap: 4 }, picture('img_hb', '', 36), text('lb_tj', 'value')),
  ),
  stack(
    { name: 'box_btn' },
    button('btn_jh', '激活', 'main', 'small'),
    button('btn_pd', '上工', 'second', 'small'),
    button('btn_sj', '升级', 'main', 'small'),
  ),
);

export const strengthenUIUI = page(
  '强化',
  words('每座工坊可请一位帮工，上工后产量提升', 'note'),
  list('list_lb', spiritRowUI),
  tabs('tab_btn', ['粗 级', '细 级', '精 级']),
);
