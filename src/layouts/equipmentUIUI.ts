/** The pop-up of a worn piece, and its two pages. */
import { places } from './generalUI/parts';
import {
  attributes,
  button,
  card,
  change,
  column,
  emblem,
  foot,
  heading,
  headTabs,
  holder,
  largeCell,
  line,
  POPUP_WIDTH,
  part,
  picture,
  popup,
  row,
  showcase,
  stack,
  text,
  tile,
  value,
  words,
} from './kit';

/**
 * The holder `spr_page` and both pages take their size from here, so a page fills the holder
 * exactly and the foot stays where it is when the page changes.
 */
const PAGE = { width: POPUP_WIDTH, height: 580, justify: 'start' } as const;
/**
 * Shared by the filled tile and the empty socket, because one lies over the other and must cover
 * it. The height is used up: 142 less 8 and 12 of padding leaves 122, and a gem of 68 with two
 * captions of 27 takes just that. A taller caption needs a taller socket.
 */
const SOCKET = { width: 186, height: 142, gap: 0, pad: [8, 4, 12, 4] } as const;
const SMALL = { fontSize: 20, height: 27 } as const;
const CAPTION = { ...SMALL, align: 'center' } as const;

/**
 * The tabs bring no content of their own. `spr_page` keeps an empty room below them, and the pages
 * are separate layouts, `equipBaseUI` and `equipRunesUI`, numbered `box_1` and `box_2` in the
 * order of the tab labels.
 */
export const equipmentUIUI = popup(
  '装备',
  { gap: 10 },
  showcase(
    { hour: 'dusk', seed: 19, height: 180, gap: 2 },
    largeCell('spr_zb'),
    text('lb_name', 'lightName', { fontSize: 38 }),
    value('lb_bw', '部位：', { role: 'light' }),
    value('lb_wj', '穿戴者：', { role: 'light' }),
  ),
  headTabs('tab_btn', ['属性', '符文']),
  holder('spr_page', PAGE.width, PAGE.height),
  foot(
    { gap: 16 },
    button('btn_xx', '卸下', 'second'),
    button('btn_gh', '更换'),
    button('btn_zz', '锻造', 'grand'),
  ),
);

export const equipGemUI = tile(
  SOCKET,
  holder('spr_gem', 68),
  text('lb_name2', 'caption', CAPTION),
  text('lb_sx3', 'gain', CAPTION),
);

/**
 * What shows where no gem is set. It lies under the cell of `list_sx3`, and its own gap of 8 has
 * to come after the spread of `SOCKET`, or the 0 from there would win.
 */
const noGem = <N extends string>(name: N) =>
  column(
    { ...SOCKET, ground: 'sunk', gap: 8 },
    change(emblem('', 'cut-diamond', 'grey', 64), { alpha: 0.45 }),
    text(name, 'note', { text: '未镶嵌宝石' }),
  );

/**
 * The number goes into both names: `setPiece(2)` gives `spr_zb2` and `lb_zb2`. `as const` keeps
 * them as literal types instead of plain strings, and the union refuses a fifth piece at compile
 * time.
 */
const setPiece = <N extends 1 | 2 | 3 | 4>(pos: N) =>
  column(
    { width: 104, gap: 0 },
    holder(`spr_zb${pos}` as const, 68),
    text(`lb_zb${pos}` as const, 'light', CAPTION),
  );

/**
 * The fixed width of the title lines up the bonuses of all three tiers: each starts at 8 + 28 + 8
 * + 76 + 8 = 128, however short its title is.
 */
const tier = <S extends string, T extends string, B extends string>(star: S, title: T, bonus: B) =>
  row(
    { height: 30, gap: 8, pad: [0, 0, 0, 8] },
    picture(star, '', 28),
    text(title, 'light', { width: 76 }),
    text(bonus, 'lightGain'),
  );

/**
 * The fixed 200 makes whatever follows the level start at the same place in the rows of both
 * levels.
 */
const level = <N extends string>(name: N, caption: string, icon: string) =>
  line(
    { width: 200, gap: 6 },
    emblem('', icon, 'earth', 40),
    words(caption, 'caption'),
    text(name, 'name', { fontSize: 22 }),
  );

/**
 * In the gem section the order inside `stack` matters: the three empty sockets come first, so the
 * list of gems is drawn over them.
 */
export const equipBaseUI = change(
  part(
    column(
      { ...PAGE, gap: 6, pad: [4, 0, 0, 0] },
      row(
        level('lb_qhdj', '强化等级', 'anvil'),
        row(
          { ground: 'sunk', height: 42, pad: [0, 14, 0, 14] },
          text('lb_sx1', 'caption'),
          text('lb_sz1', 'value', { align: 'right' }),
        ),
      ),
      row(level('lb_jldj', '精炼等级', 'flame'), attributes('list_sx2', 2, { columns: 2 })),
      heading('宝石'),
      stack(
        row({ gap: 7 }, noGem('lb_tips1'), noGem('lb_tips2'), noGem('lb_tips3')),
        places('list_sx3', equipGemUI, 3, 1, 0),
      ),
      heading('套装'),
      column(
        { ground: 'lacquer', gap: 2 },
        row(
          { gap: 0, pad: [0, 0, 4, 0] },
          column(
            { gap: 0 },
            words('已穿戴', 'light', { align: 'center' }),
            text('lb_jd', 'gold', { fontSize: 36, align: 'center' }),
          ),
          setPiece(1),
          setPiece(2),
          setPiece(3),
          setPiece(4),
        ),
        tier('img_tier1', 'lb_sl1', 'lb_sx4'),
        tier('img_tier2', 'lb_sl2', 'lb_sx5'),
        tier('img_tier3', 'lb_sl3', 'lb_sx6'),
      ),
    ),
  ),
  { name: 'box_1' },
);

/**
 * In the left half of a row the caller widens this to 200, the width of the first line in the last
 * row, so the right halves stand under each other.
 */
const runeLine = <N extends string, V extends string>(name: N, amount: V) =>
  line({ gap: 2 }, text(name, 'caption', SMALL), text(amount, 'gain', SMALL));

/**
 * The note for an empty place and the column of figures share one stack and would overlap if both
 * were seen, so whatever fills the row has to show one and hide the other.
 */
export const equipRuneUI = card(
  { width: POPUP_WIDTH, height: 140, gap: 14, pad: [6, 10, 12, 16] },
  stack({ ground: 'plate', width: 100, height: 100, pad: 0 }, picture('img_fw', '', 88)),
  stack(
    text('lb_wxq', 'note', { text: '未镶嵌符文', align: 'left', padding: '0,0,0,12', fontSize: 22 }),
    column(
      { gap: 0 },
      text('lb_bt1', 'name', { fontSize: 24 }),
      row({ gap: 0 }, change(runeLine('lb_sx01', 'lb_sx07'), { width: 200 }), runeLine('lb_sx02', 'lb_sx08')),
      row({ gap: 0 }, change(runeLine('lb_sx03', 'lb_sx09'), { width: 200 }), runeLine('lb_sx04', 'lb_sx10')),
      row(
        { gap: 0 },
        line(
          { width: 200, gap: 2 },
          text('lb_sx05', 'caption', { ...SMALL, text: '突破：' }),
          text('lb_sx11', 'value', SMALL),
        ),
        line(
          { gap: 2 },
          text('lb_sx06', 'caption', { ...SMALL, text: '加成：' }),
          text('lb_sx12', 'value', SMALL),
          text('lb_sx13', 'gain', SMALL),
        ),
      ),
    ),
  ),
);

/**
 * Four rows fill the page almost to the edge: 4 × 140 + 3 × 6 = 578 of 580.
 */
export const equipRunesUI = change(part(column(PAGE, places('list_fw', equipRuneUI, 1, 4, 6))), {
  name: 'box_2',
});
