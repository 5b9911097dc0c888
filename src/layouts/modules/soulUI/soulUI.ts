/** The soul equipment's screen and its four pages. */
import { places } from '../../generalUI/parts';
import {
  arrow,
  at,
  button,
  buttonSkin,
  change,
  column,
  cost,
  field,
  GAP,
  heading,
  holder,
  line,
  link,
  page,
  part,
  picture,
  progress,
  round,
  row,
  stack,
  stage,
  strip,
  tabPage,
  tabs,
  tag,
  text,
  tones,
  words,
} from '../../kit';
import { type Piece, piece } from '../../kit/piece';

const PAGE = { stage: true, justify: 'between', gap: 4 } as const;
const COLUMN = 278;

/**
 * The chosen frame comes first and lies behind the picture, which is 16 smaller and inset by 8, so
 * a rim of it shows all round. The tag comes last to stay on top.
 */
export const beastCellUI = part(
  stack(
    { width: 124, height: 112 },
    at(10, 0, picture('img_xzk', 'soulUI/chosen.png', 104)),
    at(18, 8, picture('img_qht', '', 88)),
    at(0, 80, text('lb_qhm', 'light', { width: 124, height: 30, align: 'center' })),
    at(78, 2, tag('img_ypd', '佩', 'good')),
  ),
);

/**
 * The list takes its name from the caller, while the arrows are `btn_zuo` and `btn_you` on both
 * screens that use this row.
 */
const beastRow = <N extends string>(name: N) =>
  row(
    { width: 680, gap: 16 },
    round('btn_zuo', 'previous'),
    strip(name, beastCellUI, { repeatX: 4 }),
    round('btn_you', 'next'),
  );

const namePlate = <N extends string>(name: N) =>
  row({ ground: 'plate', width: 240, height: 48 }, text(name, 'gold', { align: 'center' }));

/**
 * The frame around the tab pages. Its list is `list_qh` and its name plate `lb_qhmc`;
 * `refiningUIUI` has `list_hq` and `lb_hqmc`, with two letters swapped, which is easily misread.
 * The activation page has no tab label here.
 */
export const soulmainUIUI = page(
  '魂器',
  stage(
    { figure: 'img_qh', scene: { hour: 'night', seed: 48, lake: true } },
    at(20, 8, beastRow('list_qh')),
    at(240, 434, namePlate('lb_qhmc')),
    at(
      584,
      336,
      stack(
        { name: 'img_general', width: 112, height: 112 },
        picture('', 'soulUI/wearer.png', 112),
        picture('', 'publicUI/btn_tj.png', 36),
        stack({ name: 'box_general', width: 76, height: 76 }, picture('img_head', '', 76)),
      ),
    ),
    at(566, 442, text('lb_name', 'light', { width: 148, height: 32, align: 'center' })),
  ),
  tabs('tab_btn', ['总览', '升级', '洗炼']),
);

/**
 * `PAGE` is spread first so that the centring and the wider gap replace its own values.
 */
export const activationUIUI = tabPage(
  { ...PAGE, justify: 'center', gap: 20 },
  heading('唤醒神兽'),
  line(
    { justify: 'center', gap: 2 },
    text('lb_xhsl', 'message'),
    text('lb_name', 'name'),
    words('可解锁', 'message'),
  ),
  row(
    holder('spr_item', 68),
    column({ width: 400, gap: 4 }, progress('pgb_jd', { figures: 'lb_sl' }), link('lb_hqtj', '获取途径')),
  ),
  button('btn_js', '激活', 'grand', 'great'),
);

export const soulLineCellUI = part(
  row(
    { ground: 'lacquer', width: 306, height: 86, pad: [8, 14, 12, 18], gap: 8 },
    picture('img_icon', '', 56),
    column({ gap: 0 }, text('lb_sx', 'light'), text('lb_detail', 'light', { fontSize: 20 })),
  ),
);

/**
 * Two columns of three give six places; cells of 306 with a gap of 4 are 616 wide.
 */
export const previewUIUI = tabPage(
  PAGE,
  heading('魂器属性'),
  row({ gap: 8 }, field('lb_qhdj', '强化等级：'), field('lb_sz1', '攻击：'), field('lb_sz2', '生命：')),
  heading('洗炼属性'),
  places('list_sx', soulLineCellUI, 2, 3, 4),
);

const materialCellUI = part(stack({ width: 68, height: 68 }));

/**
 * Built directly as a `Tab`, since these are three buttons in the skin of a small second button.
 * The labels are one string parted by commas, and their order gives the index the handler
 * receives: 0, 1, 2. The written type keeps the name `btn_yq` known to the page.
 */
const fills: Piece<'Tab', ['btn_yq', 'Tab']> = piece(
  'Tab',
  'btn_yq',
  {
    skin: buttonSkin('second', 'small'),
    sizeGrid: '0,40,0,40',
    stateNum: 2,
    height: 60,
    space: GAP.normal,
    labels: '一键装备,一键神将,一键道具',
    labelSize: 24,
    labelColors: '#ffffff',
    labelStroke: 4,
    labelStrokeColor: tones.second,
    labelPadding: '0,0,8,0',
  },
  { natural: {} },
);

/**
 * `lb_sz1` and `lb_sz2` are attack and life now, `lb_sz3` and `lb_sz4` the same two after the
 * upgrade. The boxes and the arrow have names of their own, so one side can be changed without the
 * other.
 */
export const updateUIUI = tabPage(
  PAGE,
  at(360, 528, holder('spr_glow')),
  line(
    { justify: 'center' },
    column({ name: 'box_before', width: COLUMN, gap: 6 }, field('lb_sz1', '攻击'), field('lb_sz2', '生命')),
    arrow('img_yl'),
    column(
      { name: 'box_after', width: COLUMN, gap: 6 },
      field('lb_sz3', '攻击', 'gain'),
      field('lb_sz4', '生命', 'gain'),
    ),
  ),
  row(
    { name: 'box_jd' },
    words('经验值：', 'caption'),
    progress('pgb_jd', { figures: 'lb_jd', tone: 'experience' }),
  ),
  column(
    { gap: 0 },
    fills,
    row({ ground: 'sunk', height: 92, pad: [12, 10, 12, 10] }, places('list_cl', materialCellUI, 8, 1)),
  ),
  column(
    { gap: 0 },
    text('lb_jy', 'gain', { align: 'center' }),
    button('btn_rrsq', '熔入魂器', 'grand', 'wide'),
  ),
);

/** The five lines stand in a circle around the beast. */
const CIRCLE = { x: 360, y: 600, radius: 250 };

const orb = <N extends 1 | 2 | 3 | 4 | 5>(pos: N) => {
  // A fifth of a turn, 72 degrees, for each step, with the first orb at angle 0.
  const angle = ((pos - 1) * 2 * Math.PI) / 5;
  // Taking the cosine away puts the first orb at the top, since y points down, and the sine
  // carries the next ones clockwise. The 100 and 60 lead from the stack's corner to the middle of
  // its groove, so it is the grooves that lie on the circle. Orb 1 lands at 260,290 and orb 2 at
  // 498,463.
  return at(
    Math.round(CIRCLE.x + Math.sin(angle) * CIRCLE.radius - 100),
    Math.round(CIRCLE.y - Math.cos(angle) * CIRCLE.radius - 60),
    stack(
      { width: 200, height: 164 },
      at(40, 0, picture('', 'soulUI/groove.png', 120)),
      at(40, 0, holder(`img_pie${pos}`, 120)),
      at(48, 8, picture(`img_color${pos}`, '', 104)),
      at(68, 28, picture(`img_skill${pos}`, '', 64)),
      at(
        0,
        124,
        row(
          { ground: 'plate', width: 200, height: 40, pad: 4 },
          text(`lb_detail${pos}`, 'light', { align: 'center' }),
        ),
      ),
      at(140, 68, change(picture(`btn_lock${pos}`, 'soulUI/img_open.png', 52), { minTapSize: 72 })),
    ),
  );
};

/**
 * The circle picture, 520 wide at 100,340, has its middle at 360,600, the same as `CIRCLE`; move
 * both together. The orbs follow it so that they are drawn over its line. The costs are numbered
 * against the order of the buttons: `lb_cost2` belongs to `btn_ptxl` and `lb_cost1` to `btn_gjxl`.
 */
export const refiningUIUI = page(
  '洗炼',
  { scene: { hour: 'night', seed: 48, lake: true }, justify: 'end' },
  at(20, 124, beastRow('list_hq')),
  at(100, 340, picture('', 'soulUI/circle.png', 520)),
  at(250, 480, picture('img_sq', '', 220)),
  at(240, 686, namePlate('lb_hqmc')),
  orb(1),
  orb(2),
  orb(3),
  orb(4),
  orb(5),
  column(
    { ground: 'lacquer', gap: 4 },
    words('锁住的属性不会改变', 'light', { align: 'center' }),
    row(
      column(
        { gap: 4 },
        cost('lb_cost2', { icon: 'img_xh2', light: true }),
        button('btn_ptxl', '普通洗炼', 'main', 'wide'),
      ),
      column(
        { gap: 4 },
        cost('lb_cost1', { icon: 'img_xh1', light: true }),
        button('btn_gjxl', '金币洗炼', 'grand', 'wide'),
      ),
    ),
  ),
);
