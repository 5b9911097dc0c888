/** The market: its frame with the purse, the hero shop, the equipment shop and recycling. */
import {
  at,
  banner,
  button,
  card,
  change,
  column,
  cost,
  foot,
  goldTitle,
  heading,
  headTabs,
  hidden,
  holder,
  line,
  list,
  onHills,
  PAGE_WIDTH,
  page,
  part,
  picture,
  prize,
  progress,
  row,
  stack,
  strip,
  tabPage,
  tabs,
  text,
  tile,
  value,
  words,
} from '../../kit';

const PURSE = 60;
/**
 * The purse row's height plus a margin of 8, so 68. All three tab pages below spread it, so
 * changing PURSE moves the row and the pages together.
 */
const PAGE = { above: PURSE + 8 };

/**
 * The order of the tab labels matters: they stand for the hero shop, the equipment shop and
 * recycling, in that order.
 */
export const publicUIUI = page(
  '市集',
  row(
    { height: PURSE, ground: 'sunk', pad: [0, 4, 0, 14] },
    line(picture('img_hb', '', 40), text('lb_hb', 'caption'), text('lb_num', 'value', { fontSize: 26 })),
    button('btn_jh', '获取', 'second', 'small'),
  ),
  tabs('tab_btn1', ['英雄商店', '装备商店', '分 解']),
);

/** An item cell with the size of its bundle on the corner. */
const bundle = stack(
  holder('spr_item', 80),
  at(0, 52, text('lb_num', 'light', { width: 74, fontSize: 20, align: 'right' })),
);

/**
 * The buy button has no caption of its own and pads its label 30 from the left, which leaves room
 * for the currency icon laid over it. That icon takes no pointer events, so a tap on it still
 * reaches the button.
 */
export const shelfSlotUI = tile(
  { gap: 12 },
  text('lb_name', 'name', { align: 'center', fontSize: 24 }),
  bundle,
  text('lb_need', 'note'),
  stack(
    button('btn_buy', '', 'main', { size: 'small', width: 160, labelPadding: '0,0,8,30' }),
    at(20, 8, picture('img_hb', '', 34, 34, { mouseEnabled: false })),
  ),
);

/**
 * The price in box_xh starts hidden, to match the button's first caption of a free refresh. Code
 * that turns to paid refreshes has to show the box and change the caption together.
 */
export const salemanUIUI = tabPage(
  { ...PAGE, justify: 'between', gap: 4 },
  banner(
    { hour: 'noon', seed: 23, height: 132 },
    goldTitle('英雄货架'),
    line(
      { gap: 4 },
      words('消耗', 'light'),
      picture('img_hb1', '', 30),
      words('或', 'light'),
      picture('img_hb2', '', 30),
      words('可刷新商店', 'light'),
    ),
    at(490, 14, prize('stall', 104)),
  ),
  list('list', shelfSlotUI, { repeatX: 3, repeatY: 2, vScrollBarSkin: '', fade: false }),
  row(
    { ground: 'card' },
    column(value('lb_time2', '免费刷新次数：'), value('lb_time', '今日剩余次数：'), text('lb_time3', 'gain')),
    column(
      { width: 240, gap: 2 },
      hidden(row({ name: 'box_xh' }, cost('lb_sl', { icon: 'img_hb3' }))),
      button('btn_mfsx', '免费刷新', 'grand', 'wide'),
    ),
  ),
);

/**
 * The description and the progress bar lie in one stack and take the same place, so a row is meant
 * to show one of them at a time.
 */
export const saleRowUI = card(
  bundle,
  column(
    { gap: 0 },
    line(text('lb_name', 'name'), text('lb_limit', 'note')),
    stack(text('lb_detail', 'body', { lines: 2, fontSize: 20 }), progress('pgb_sj', { figures: 'lb_sl' })),
  ),
  column(
    { width: 124, gap: 2 },
    cost('lb_cost', { icon: 'img_hb' }),
    button('btn_gm', '购买', 'main', 'small'),
  ),
);

export const saleitemUIUI = tabPage(
  { ...PAGE, gap: 8 },
  banner(
    { hour: 'dusk', seed: 24, hero: 1180, height: 180 },
    goldTitle('装备货架'),
    words('分解闲置装备可获得大量装备币', 'light'),
  ),
  headTabs('tab_btn2', ['强化材料', '装备碎片', '特惠商品']),
  onHills(list('list', saleRowUI, { empty: '暂无商品' })),
);

/**
 * Sizes both the kiln picture and the layer of slots, so slot positions count from the picture's
 * top left corner.
 */
export const KILN = { width: PAGE_WIDTH, height: 440 };
const CELL = 80;
const CIRCLE = { wide: 236, high: 160, slots: 9 };

/**
 * Spreads nine cells evenly over an ellipse, clockwise from the top; `wide` and `high` are its
 * radii, and half a cell is taken off so that each cell is centred on its point. Slot 0 gets y =
 * 180 - 160 = 20; slot 1, at 40 degrees, lies 152 to the right of it with y = 57. The names slot0
 * to slot8 follow this order.
 */
const slots = Array.from({ length: CIRCLE.slots }, (_, index) => {
  const angle = (index * 2 * Math.PI) / CIRCLE.slots;
  const x = Math.round((KILN.width - CELL) / 2 + Math.sin(angle) * CIRCLE.wide);
  const y = Math.round((KILN.height - CELL) / 2 - Math.cos(angle) * CIRCLE.high);
  return change(holder('', CELL), { name: `slot${index}`, x, y });
});

export const RETURN_WIDTH = 108;
export const returnUI = part(stack(holder('spr_icon', RETURN_WIDTH)));

/**
 * One page serves all three tabs, so the alternatives are stacked: the list of returns with three
 * messages, and box_fj with box_cs. Whoever changes the tab must show the right one of each. In
 * box_cs the empty holder is as wide as the price, 170, which keeps the button in the middle.
 */
export const recyclingUIUI = tabPage(
  { ...PAGE, justify: 'between', gap: 4 },
  headTabs('tab_btn3', ['英雄分解', '装备分解', '英雄重生']),
  stack(
    picture('', 'muchgodUI/kiln.png', KILN.width, KILN.height),
    stack({ name: 'list_tj', ...KILN }, ...slots),
    at((KILN.width - CELL) / 2, 44, holder('btn_item', CELL)),
  ),
  heading('可获得'),
  stack(
    { height: 110 },
    strip('list_item', returnUI, { gap: 0, width: PAGE_WIDTH }),
    text('lb_sj', 'message', { text: '分解闲置英雄可获得大量 英雄币' }),
    text('lb_zb', 'message', { text: '分解闲置装备可获得大量 装备币' }),
    text('lb_cs', 'message', { text: '神将重生会返还消耗的材料' }),
  ),
  stack(
    foot(
      { name: 'box_fj' },
      button('btn_zdtj', '自动添加', 'second', 'wide'),
      button('btn_fj', '分解', 'grand', 'wide'),
    ),
    row(
      { name: 'box_cs' },
      row(
        { name: 'box_xh', width: 170 },
        cost('lb_cost', { caption: '消耗', icon: 'img_hb', justify: 'end' }),
      ),
      button('btn_cs', '重生', 'grand', 'wide'),
      holder('', 170, 1),
    ),
  ),
);
