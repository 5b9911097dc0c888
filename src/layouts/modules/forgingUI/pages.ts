/** The pages of the forge but for the runes. */
import { places } from '../../generalUI/parts';
import {
  arrow,
  at,
  attributes,
  button,
  card,
  change,
  column,
  cost,
  emblem,
  foot,
  heading,
  holder,
  largeCell,
  line,
  picture,
  progress,
  row,
  spring,
  stack,
  tabPage,
  text,
  value,
  words,
} from '../../kit';
import type { Piece } from '../../kit/piece';
import { CELL, onAnvil, placeMenu, tray, trayCard } from './parts';

/**
 * Shared by the strengthening figures and the gem values, so both grow or shrink together.
 */
const LARGE = { fontSize: 32 };

/**
 * Each price stands in one 240 wide column with the button that spends it, which keeps the single
 * and the tenfold upgrade apart. The arrow leads from the present value, lb_sz1, to the one after
 * the upgrade, lb_sz2.
 */
export const strengthenUIUI = tabPage(
  { stage: true, gap: 14 },
  onAnvil,
  heading('强化属性'),
  row(
    { ground: 'sunk', height: 96 },
    line(
      { justify: 'center', gap: 16 },
      text('lb_sx1', 'caption', LARGE),
      text('lb_sz1', 'value', LARGE),
      arrow('img_yl'),
      text('lb_sz2', 'gain', LARGE),
    ),
  ),
  progress('pgb_lv', { width: 480 }),
  words('强化等级不能超过主角等级', 'note'),
  spring(),
  foot(
    column({ width: 240 }, cost('lb_sl1', { icon: 'img_icon1' }), button('btn_sj1', '强化', 'main', 'wide')),
    column(
      { width: 240 },
      cost('lb_sl2', { icon: 'img_icon2' }),
      button('btn_sj2', '十次强化', 'grand', 'wide'),
    ),
  ),
);

/**
 * The icon ends at 12 + 80 = 92, the two labels start at 96 and end at 184, which leaves 8 before
 * the card's edge at 192. A wider label would run out of the card.
 */
export const refineItemUI = trayCard(
  { width: 192, height: 108 },
  at(12, 12, holder('spr_item', CELL)),
  at(96, 18, text('lb_name', 'caption', { width: 88, height: 32, align: 'center' })),
  at(96, 52, text('lb_sl', 'value', { width: 88, height: 32, align: 'center' })),
);

/**
 * The two attribute lists hold two lines each, present values left and coming ones right, so they
 * have to be filled in the same order to be read across. box_none has a fixed place instead of a
 * share in the column, so showing or hiding it does not shift the rest; its hint belongs to a slot
 * without equipment.
 */
export const refineUIUI = tabPage(
  { stage: true, gap: 6, justify: 'between' },
  onAnvil,
  heading('精炼属性'),
  line(
    { justify: 'center', gap: 16 },
    attributes('list_sx1', 2, { width: 260 }),
    arrow('img_yl'),
    attributes('list_sx2', 2, { width: 260, role: 'gain' }),
  ),
  row(
    progress('pgb_sj', { figures: 'lb_exp', tone: 'experience' }),
    line({ width: 150 }, text('lb_tips', 'caption', { text: 'EXP' }), text('lb_sz', 'gain')),
  ),
  at(
    50,
    664,
    row(
      { name: 'box_none', ground: 'sunk', width: 620, height: 126 },
      change(emblem('', 'anvil', 'grey', 64), { alpha: 0.45 }),
      words('穿戴装备后即可精炼', 'note', { fontSize: 22 }),
    ),
  ),
  heading('精炼材料'),
  row({ ground: 'lacquer', pad: [12, 16, 14, 16] }, places('list_item', refineItemUI, 3, 1)),
  button('btn_sj', '精炼', 'grand', 'wide'),
);

/**
 * The number goes into the names of the box, the holder and the label: 2 gives box_xqk2, spr_item2
 * and lb_name2. The const assertions keep these as exact names in the type, where a plain template
 * would widen to string. The socket picture is centred, as 31 + 88 + 31 makes the width of 150.
 */
const socket = <N extends 1 | 2 | 3>(x: number, y: number, number: N) =>
  at(
    x,
    y,
    column(
      { name: `box_xqk${number}` as const, width: 150, height: 102, gap: 0 },
      at(31, -10, picture('', 'forgingUI/socket.png', 88)),
      holder(`spr_item${number}` as const, 68),
      text(`lb_name${number}` as const, 'light', { align: 'center' }),
    ),
  );

/**
 * The filled and the vacant row share this height, so a gem's row covers the vacant one behind it.
 */
const GEM_ROW = 108;

export const inlaidGemUI = card(
  { height: GEM_ROW, gap: 18, pad: [10, 28, 14, 16] },
  holder('spr_icon', CELL),
  text('lb_zt', 'name'),
  line(
    { width: 260, justify: 'end' },
    text('lb_sx', 'caption', { fontSize: 26 }),
    text('lb_sz', 'gain', LARGE),
  ),
);

/**
 * A function, since the page needs three separate rows. They share the name lb_jia, so code can't
 * tell them apart by that name.
 */
const vacantGem = () =>
  row(
    { ground: 'sunk', height: GEM_ROW, gap: 18, justify: 'start', pad: [0, 0, 0, 24] },
    change(emblem('', 'cut-diamond', 'grey', 64), { alpha: 0.45 }),
    text('lb_jia', 'note', { text: '点击加号，镶嵌宝石', fontSize: 22 }),
  );

/**
 * The sockets form a triangle around the middle of the screen: the upper one spans 285 to 435,
 * centred on 360, and the lower two start 150 to its left and right. The vacant rows and the gem
 * list share one stack, so code decides which of them is seen. The menu comes last so that it lies
 * above the sockets it is moved to.
 */
export const inlayUIUI = tabPage(
  { stage: true, gap: 8, justify: 'between' },
  onAnvil,
  socket(135, 352, 1),
  socket(285, 226, 2),
  socket(435, 352, 3),
  heading('宝石属性'),
  stack(
    column({ name: 'box_vacant' }, vacantGem(), vacantGem(), vacantGem()),
    places('list_sx', inlaidGemUI, 1, 3, 8),
  ),
  words('同一件装备上，每种宝石只能镶嵌一颗', 'note'),
  placeMenu,
);

/**
 * The picture is 64 wide but takes taps over the 80 of its column, so neighbouring types are
 * easier to hit.
 */
const gemType = <N extends number>(number: N, name: string) =>
  column(
    { width: CELL, gap: 0 },
    picture(`img_${number}` as const, '', 64, 64, { minTapSize: CELL }),
    text(`lb_${number}` as const, 'light', { text: name, align: 'center' }),
  );

/**
 * The type parameter M carries the names inside the count through to the page, so the two sides
 * can have different counts and still be typed. The plate is centred, 20 + 160 + 20 making 200,
 * and ends at 156 + 40 = 196, just inside the height.
 */
const gemOfPair = <N extends 1 | 2, M>(x: number, number: N, count: Piece<'Box', M>) =>
  at(
    x,
    300,
    stack(
      { width: 200, height: 200 },
      at(44, 0, largeCell(`spr_item${number}` as const)),
      at(0, 116, text(`lb_name${number}` as const, 'lightName', { width: 200, height: 38, align: 'center' })),
      at(20, 156, row({ ground: 'plate', width: 160, height: 40 }, count)),
    ),
  );

/**
 * The count lies over the lower part of the icon and ends 4 before its right edge: 7 + 76 = 83
 * against 87.
 */
export const gemStackUI = trayCard(
  { width: 95, height: 126 },
  at(7, 8, holder('spr_allitem', CELL)),
  at(7, 60, text('lb_num', 'light', { width: CELL - 4, height: 26, fontSize: 20, align: 'right' })),
  at(0, 90, text('lb_lv', 'value', { width: 95, height: 26, align: 'center' })),
);

/**
 * The pair stands evenly on a 720 wide screen: the first gem begins at 70 and the second ends at
 * 450 + 200 = 650. img_selected comes before the gem types so that it lies behind them, and code
 * moves it to the chosen type. lb_khc and lb_yy are two captions for the one number lb_num3, so
 * code picks the caption that fits the figure. Six cards of 95 with the tray's gaps of 4 take 590.
 */
export const gemstoneUIUI = tabPage(
  { stage: true, gap: 6, justify: 'between' },
  at(
    30,
    114,
    row(
      { name: 'box_sx', ground: 'plate', width: 660, height: 116, gap: 10 },
      at(0, 6, picture('img_selected', 'publicUI/selectBox_dj.png', 78)),
      gemType(1, '攻击'),
      gemType(2, '防御'),
      gemType(3, '气血'),
      gemType(4, '暴击'),
      gemType(5, '韧性'),
      gemType(6, '闪避'),
      gemType(7, '命中'),
    ),
  ),
  gemOfPair(70, 1, value('lb_num2', '拥有：', { role: 'light', justify: 'center' })),
  at(336, 340, arrow()),
  gemOfPair(
    450,
    2,
    line(
      { justify: 'center', gap: 2 },
      text('lb_khc', 'light', { text: '可合成：' }),
      text('lb_yy', 'light', { text: '拥有：' }),
      text('lb_num3', 'light'),
    ),
  ),
  heading('我的宝石'),
  tray('list_box', gemStackUI, 6, '还没有这种宝石'),
  foot(
    { gap: 20 },
    button('btn_cf', '拆分', 'second', 'small'),
    button('btn_hc', '合成'),
    button('btn_yjhc', '一键合成', 'grand', 'wide'),
  ),
);
