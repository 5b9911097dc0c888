/** The rune page of the forge, the two pages below its holes, and its two pop-ups. */
import { places } from '../../generalUI/parts';
import {
  at,
  attributes,
  button,
  card,
  change,
  check,
  column,
  cost,
  emblem,
  foot,
  heading,
  hidden,
  holder,
  line,
  medal,
  part,
  picture,
  popup,
  progress,
  row,
  showcase,
  spring,
  stack,
  tabPage,
  text,
  value,
  words,
} from '../../kit';
import { CELL, chosenFrame, onAnvil, placeMenu, tray, trayCard } from './parts';

/**
 * Kind 3 gives forgingUI/img_fw3.png. The number goes into the path as it is, so it has to be a
 * kind that has a picture.
 */
export const runeSkin = (kind: number) => `forgingUI/img_fw${kind}.png`;

/**
 * The plus, the rune and the padlock share one square, one for each state of a hole: open, filled
 * or locked. Code has to show the one that applies and hide the others, or they overlap.
 */
export const runeHoleUI = part(
  stack(
    { width: CELL, height: CELL, ground: 'plate', pad: 0 },
    picture('img_jia', 'publicUI/btn_tj.png', 40),
    picture('img_fw', '', 72),
    emblem('img_lock', 'padlock', 'grey', 52),
    chosenFrame('selectEffect'),
  ),
);

/**
 * The medals stand 91 apart, from 220 to 493, while the frame selectBox_xg starts at the top, so
 * code has to move it down to the chosen medal. The holes' row is centred, 170 + 380 + 170 making
 * 720, and its four cells of 80 leave 60 for the gaps.
 */
export const runemainUIUI = tabPage(
  { stage: true },
  onAnvil,
  at(170, 232, row({ width: 380, height: CELL }, places('list_1', runeHoleUI, 4, 1))),
  at(611, 0, picture('selectBox_xg', 'publicUI/selectBox_dj.png', 94)),
  at(606, 220, medal('btn_xl', '洗炼', 'porcelain-vase', 'azure')),
  at(606, 311, medal('btn_cl', '淬炼', 'burning-embers', 'red')),
  at(606, 402, medal('btn_tp', '突破', 'mineral-pearls', 'plum')),
  at(606, 493, medal('btn_hc', '合成', 'official-seal', 'jade')),
  placeMenu,
);

/**
 * Used by the washing and the quenching page alike, so both have box_tips, lb_tips and lb_jia. Its
 * place is fixed, so it lies where the lines would be without pushing the button below.
 */
const noLines = at(
  50,
  660,
  column(
    { name: 'box_tips', width: 620, height: 240, gap: 4 },
    picture('', 'kitUI/empty.png', 150, 150, { alpha: 0.5 }),
    text('lb_tips', 'message', { text: '尚未获得属性', height: 44 }),
    text('lb_jia', 'note', { text: '点击上方的加号，镶嵌符文', align: 'center' }),
  ),
);

/**
 * Two cards of 304 and the gap of 8 make a row of 616. The open and the closed padlock lie on the
 * same spot, so code shows one of them to tell whether the line is kept.
 */
export const baptizeLineUI = card(
  { width: 304, height: 112 },
  column({ gap: 0 }, text('lb_sx', 'caption'), text('lb_sz', 'gain', { fontSize: 28 })),
  stack(emblem('img_unlock1', 'padlock-open', 'grey', 64), emblem('img_lock1', 'padlock', 'gold', 64)),
);

/**
 * A locked line survives a wash, and the price beside the button is that of the locks, so it has
 * to be worked out again when a padlock changes.
 */
export const runeartificeUI = tabPage(
  { stage: true },
  heading('符文洗炼'),
  places('list_sx', baptizeLineUI, 2, 2, 8),
  noLines,
  words('洗炼会重新生成未锁定的属性', 'note'),
  spring(),
  row(cost('lb_sl2', { caption: '锁定消耗：', icon: 'img_dj' }), button('Baptize', '洗炼', 'grand', 'wide')),
);

/**
 * Four bars lie on top of each other in a stack 30 high. The order counts: pb_sx0 is the ground,
 * the two hidden ones in other tones come next, and pb_sx1 lies in front with the figures, wearing
 * a skin of its own that leaves the others to be seen behind it. The cast to object keeps that
 * extra property out of the type check.
 */
export const quenchLineUI = part(
  row(
    { ground: 'lacquer', width: 620, height: 84, pad: [4, 20, 14, 18] },
    check('cb_sx1'),
    column(
      { gap: 2 },
      row(
        line(text('lb_sx1', 'light'), text('lb_sz1', 'light')),
        line({ justify: 'end' }, text('lb_sx2', 'light'), text('lb_sz2', 'light')),
      ),
      stack(
        { height: 30 },
        progress('pb_sx0'),
        hidden(progress('pb_sx3', { tone: 'life' })),
        hidden(progress('pb_sx4', { tone: 'enemy' })),
        change(progress('pb_sx1', { figures: 'lb_sx4' }), { skin: 'forgingUI/pb_front.png' } as object),
      ),
    ),
  ),
);

/**
 * Four lines of 84 with three gaps of 2 take 342. The note for a rune without lines is the same
 * piece as on the washing page.
 */
export const runesquenchingUIUI = tabPage(
  { stage: true },
  places('list_sx', quenchLineUI, 1, 4, 2),
  noLines,
  spring(),
  row(cost('lb_cost', { caption: '淬炼消耗：', icon: 'img_dj' }), button('btn_cj', '淬 练', 'grand', 'wide')),
);

/**
 * lb_sx4 is the present bonus and lb_sx5 what is added to it; the bar above measures the pills
 * used against the limit in lb_sx2.
 */
export const runesbreakUIUI = popup(
  '符文突破',
  { gap: 14 },
  value('lb_sx2', '突破丹上限：', { justify: 'center' }),
  progress('pb_jdt', { width: 440 }),
  row(
    { ground: 'sunk', height: 64 },
    line(
      { justify: 'center' },
      words('突破丹属性：', 'caption'),
      text('lb_sx4', 'value'),
      text('lb_sx5', 'gain'),
    ),
  ),
  holder('spr_item', CELL),
  text('lb_sl', 'value', { align: 'center' }),
  foot(button('btn_tp', '突 破', 'grand', 'wide')),
);

/**
 * The name starts at 88, exactly where the picture ends, 8 + 80, so a larger picture would run
 * into it.
 */
export const bagRuneUI = trayCard(
  { width: 105, height: 126 },
  at(12, 8, picture('spr_item1', '', CELL)),
  at(0, 88, text('lb_name1', 'value', { width: 105, height: 28, fontSize: 20, align: 'center' })),
);

/**
 * The showcase describes the rune that is chosen in the tray below, so choosing a card has to
 * refill spr_item2, lb_item, lb_num and the attributes together. Five cards of 105 with gaps of 4
 * take 541. img_sl is a figure with a caption, not a picture.
 */
export const runebagUIUI = popup(
  '符文背包',
  showcase(
    { hour: 'night', seed: 19, height: 190, gap: 2 },
    picture('spr_item2', '', 120),
    text('lb_item', 'gold', { fontSize: 36 }),
    value('lb_num', '突破丹数量：', { role: 'light' }),
    line(words('突破属性：', 'light'), text('lb_sx1', 'light'), text('lb_sz1', 'lightGain')),
  ),
  attributes('list_sx', 4, { columns: 2 }),
  tray('list_item', bagRuneUI, 5, '还没有闲置的符文'),
  row(
    { ground: 'sunk', pad: [6, 10, 4, 20] },
    value('img_sl', '符文碎片：'),
    button('btn_hc', '合成', 'main', 'small'),
  ),
  foot(button('btn_qd', '确定', 'grand', 'wide')),
);
