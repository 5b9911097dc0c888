/** What the screens of the mount and the wing are both made of. */
import type { Entry } from '../../formats/layout';
import {
  arrow,
  at,
  button,
  check,
  column,
  heading,
  hidden,
  holder,
  link,
  list,
  medal,
  PAGE_WIDTH,
  POPUP_WIDTH,
  page,
  part,
  picture,
  popup,
  progress,
  round,
  row,
  seal,
  spring,
  stack,
  stage,
  strip,
  tabPage,
  tabs,
  text,
  words,
} from '../kit';
import type { Role } from '../kit/look';
import type { Landscape } from '../kit/pictures';

/** The screen's two buttons, below its pages. */
const BUTTONS = 74;
/** A box of attributes, and one line in it. */
const BOX = { width: 284, height: 138, ground: 'sunk', pad: [6, 12, 6, 12], gap: 0 } as const;
const LINE = 30;
/** The widths of a skill's table: of the attributes' names, and of each column of values. */
const NAMES = 70;
const COLUMN = 144;
/** Where `box_before` stands beside the next step's box, and alone. */
export const BEFORE_X = { beside: 0, alone: (PAGE_WIDTH - BOX.width) / 2 };
export const LOOKS_IN_VIEW = 5;
export const STARS = 10;

export const companionScreen = <N extends string>(
  title: string,
  figure: N,
  scene: Landscape,
  labels: string[],
) =>
  page(
    title,
    stage(
      { figure, scene },
      at(
        14,
        20,
        row({ ground: 'plate', width: 310, height: 50 }, text('lb_name', 'gold', { align: 'center' })),
      ),
      at(646, 18, round('btn_tips', 'query')),
    ),
    spring(),
    row(
      { gap: 40, height: BUTTONS - 8 },
      button('btn_sj1', '升级', 'main', { width: 220 }),
      button('btn_sj2', '一键升级', 'grand', { width: 220 }),
    ),
    tabs('tab_btn', labels),
  );

export const lookCellUI = part(
  stack(
    { name: 'box_icon', width: 94, height: 94 },
    picture('spr_item1', '', 82),
    picture('', 'roleUI/chosen.png', 94, 94, { name: 'selectBox' }),
  ),
);

export const starCellUI = part(row({ name: 'box_xx', width: 36, height: 36 }, picture('img_x1', '', 36)));
export const starLine = () => strip('list_xx', starCellUI, { repeatX: STARS, gap: 0, hScrollBarSkin: '' });

const ratio = <N extends string>(caption: string, name: N, role: 'value' | 'gain') =>
  row(
    { height: LINE, pad: [0, 30, 0, 30] },
    words(caption, 'caption', { height: LINE }),
    text(name, role, { align: 'right', height: LINE }),
  );

const title = <N extends string>(name: N, content: string) =>
  text(name, 'name', { text: content, fontSize: 22, align: 'center', height: 32 });

/** What a step gives now, and what the next one will. */
const comparison = <const A extends readonly Entry[], const B extends readonly Entry[]>(now: A, next: B) =>
  row(
    { name: 'box_compare', width: PAGE_WIDTH, height: BOX.height, gap: 0 },
    column({ name: 'box_before', ...BOX }, title('lb_bt1', '当前'), ...now),
    row(
      { name: 'box_after', width: PAGE_WIDTH - BOX.width, gap: 2, justify: 'end' },
      arrow('img_yl'),
      column(BOX, title('lb_bt2', '下一级'), ...next),
    ),
  );

const bar = (caption: string) =>
  row(
    text('lb_tips1', 'caption', { text: caption, width: 96 }),
    progress('pgb_jd', { figures: 'lb_lv', tone: 'experience' }),
  );

const material = <N extends string>(cell: N) =>
  [holder(cell, 68), text('lb_sl', 'value', { width: 126 }), link('lb_hq', '点击获取')] as const;

/** The looks, the level with its experience, and what it is fed with. `onStage` is placed from the screen's corner. */
export const levelPage = <const C extends readonly Entry[]>(caption: string, ...onStage: C) =>
  tabPage(
    { stage: true, below: BUTTONS, gap: 8 },
    row(
      { gap: 6 },
      round('btn_zuo', 'previous', 50),
      strip('list_icon', lookCellUI, { repeatX: LOOKS_IN_VIEW }),
      round('btn_you', 'next', 50),
    ),
    comparison(
      [ratio('生命', 'lb_sz1', 'value'), ratio('攻击', 'lb_sz2', 'value'), ratio('防御', 'lb_sz3', 'value')],
      [ratio('生命', 'lb_sz4', 'gain'), ratio('攻击', 'lb_sz5', 'gain'), ratio('防御', 'lb_sz6', 'gain')],
    ),
    bar(caption),
    row({ gap: 8 }, ...material('spr_item2'), spring(), check('btn_gx', '材料不足，自动购买')),
    at(530, 522, text('lb_tj', 'gold', { width: 176, align: 'center' })),
    at(300, 850, hidden(text('lb_tips', 'lightGain', { width: 240, fontSize: 30, align: 'center' }))),
    ...onStage,
  );

export const wearButton = <N extends string>(name: N, caption: string) =>
  at(532, 512, hidden(button(name, caption, 'second')));

/** A name with its value. */
const pair = <B extends string, N extends string, V extends string>(
  box: B,
  name: N,
  value: V,
  width: number,
) =>
  part(
    row(
      { name: box, width, height: LINE, gap: 0, pad: [0, 10, 0, 10] },
      text(name, 'caption', { fontSize: 20, height: LINE, width: 100 }),
      text(value, 'value', { fontSize: 20, height: LINE, align: 'right' }),
    ),
  );

/** A line of a skill's table. All columns list the same attributes, so only the first shows their names. */
const entry = <B extends string, N extends string, V extends string>(
  box: B,
  name: N,
  value: V,
  role: Role,
  isFirst = false,
) =>
  part(
    row(
      { name: box, width: COLUMN + (isFirst ? NAMES : 0), height: LINE, gap: 0 },
      text(name, 'caption', { height: LINE, width: isFirst ? NAMES : 0, visible: isFirst }),
      text(value, role, { height: LINE, align: 'center' }),
    ),
  );

export const nowCellUI = entry('box_sx1', 'lb_sx1', 'lb_sz1', 'value', true);
export const nextCellUI = entry('box_sx2', 'lb_sx2', 'lb_sz2', 'gain');
export const rankTopCellUI = entry('box_break', 'lb_sx3', 'lb_sz3', 'caption');
export const topCellUI = pair('box_maxed', 'lb_sx1', 'lb_sz1', 250);
export const giftCellUI = pair('box_break', 'lb_sx2', 'lb_sz2', 264);
export const giftsCellUI = pair('box_break2', 'lb_sx3', 'lb_sz3', 544);

/** This many cells, which don't scroll. */
const table = <N extends string>(name: N, cell: Entry, columns: number, lines: number) =>
  list(name, cell, { repeatX: columns, repeatY: lines, gap: 0, vScrollBarSkin: '' });

/** A skill's step beside the next and the rank's last. `head` tells how far the rank has come. */
const skillPage = <const H extends Entry, const C extends readonly Entry[]>(
  below: number,
  head: H,
  ...foot: C
) =>
  tabPage(
    { stage: true, below, gap: 6 },
    head,
    row(
      { ground: 'card', gap: 0, pad: [6, 12, 10, 28], justify: 'between' },
      column(
        { name: 'box_before', width: NAMES + COLUMN, gap: 0 },
        row({ gap: 0, pad: [0, 0, 0, NAMES] }, title('lb_bt1', '当前')),
        table('list_sx1', nowCellUI, 1, 6),
      ),
      stack(
        { width: COLUMN + 56 },
        hidden(seal('img_ymj', '已满级')),
        row(
          { name: 'box_after', gap: 0, justify: 'start' },
          arrow('img_yl'),
          column(
            { ground: 'chosen', width: COLUMN, gap: 0, pad: [5, 0, 5, 0] },
            title('lb_bt2', '下一级'),
            table('list_sx2', nextCellUI, 1, 6),
          ),
        ),
      ),
      column({ width: COLUMN, gap: 0 }, title('', '本阶满级'), table('list_break', rankTopCellUI, 1, 6)),
    ),
    ...foot,
    at(
      220,
      530,
      row({ ground: 'plate', width: 280, height: 48 }, text('lb_lv2', 'gold', { align: 'center' })),
    ),
    at(596, 478, medal('btn_yl', '满阶预览', 'magnifying-glass', 'azure')),
  );

const TRAY = { ground: 'sunk', height: 76, pad: [0, 24, 0, 24] } as const;

export const skillUIUI = skillPage(BUTTONS, bar('成长进度'), row(TRAY, ...material('spr_item')));

/** The same with stars for a bar, and a button of its own. */
export const ruihuaUIUI = skillPage(
  0,
  row(text('lb_lv', 'name', { width: 70 }), starLine()),
  row(TRAY, text('lb_tips', 'caption', { text: '进阶材料:', width: 106 }), ...material('spr_item')),
  button('btn_sj', '锐 化', 'grand', { width: 220 }),
);

/** A skill at its very top, and the gifts of its ranks. */
export const previewUI = popup(
  '满阶预览',
  heading('满阶属性'),
  column({ ground: 'sunk', width: POPUP_WIDTH }, table('list_maxed', topCellUI, 2, 3)),
  heading('各阶特殊属性'),
  column({ ground: 'sunk', width: POPUP_WIDTH }, table('list_break1', giftCellUI, 2, 6)),
  column({ ground: 'sunk', width: POPUP_WIDTH }, table('list_break2', giftsCellUI, 1, 4)),
);
