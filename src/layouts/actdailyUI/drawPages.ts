/** The daily window's draws: the treasure hunt and the game hall. */
import { activityPage, activityTab } from '../activity/parts';
import { always, around, board, boardFoot, gameBanner, highlight, prizeHolders } from '../chanceUI/parts';
import { COLUMNS, HALL, HUNT_CORNERS, huntPlaces, placeIn } from '../chanceUI/places';
import {
  at,
  button,
  change,
  column,
  cost,
  hidden,
  holder,
  ink,
  link,
  list,
  part,
  picture,
  row,
  stack,
  value,
  words,
} from '../kit';

/**
 * The two notes in the hall take this as it is; the line in the hunt spreads it and adds a width.
 */
const NOTE = { fontSize: 20, align: 'center' } as const;

export const huntTab = activityTab('秘境寻宝', 'skeleton-key', 'gold');
/**
 * Cells in HUNT_CORNERS get holders of 80, the others 68. The highlight waits hidden on the first
 * place of huntPlaces, the same array that sets the holders, so it can be moved along that array.
 * The words promise ten hunts for nine keys, while lb_xb and lb_xb10 are separate labels: what
 * they show has to agree with the sentence.
 */
export const treasureUIUI = activityPage(
  gameBanner(
    '秘境寻宝',
    { hour: 'night', seed: 117, lake: true, prize: 'chest' },
    '用寻宝钥匙开启秘境，光停在哪格就得哪件宝物，两角藏着大奖',
    always(),
  ),
  board(
    'chanceUI/hunt.png',
    change(at(310, 478, holder('spr_show', 0)), { scaleX: 0.9, scaleY: 0.9 }),
    around([310, 286], picture('img_box', 'chanceUI/chest.png', 136)),
    at(
      190,
      368,
      row(
        { ground: 'plate', width: 240 },
        value('lb_num', '今日剩余：', { role: 'lightGain', justify: 'center' }),
      ),
    ),
    at(130, 410, words('九把钥匙可寻宝十次', 'light', { ...NOTE, width: 360 })),
    ...prizeHolders(huntPlaces, (cell) => (HUNT_CORNERS.includes(cell) ? 80 : 68)),
    hidden(around(huntPlaces[0], highlight('img_xzk', 76))),
    boardFoot(
      column({ gap: 0 }, button('btn_xb', '寻宝一次'), cost('lb_xb', { light: true })),
      column({ gap: 0 }, button('btn_dcxb', '寻宝十次', 'grand'), cost('lb_xb10', { light: true })),
    ),
  ),
);

/**
 * The box is exactly one step wide and high, and its holder is centred on half a step. Cells laid
 * edge to edge therefore keep the spacing of the grid.
 */
export const hallCellUI = part(
  stack(
    { name: 'box_b', width: HALL.step, height: HALL.step },
    around([HALL.step / 2, HALL.step / 2], holder('spr_b', 68)),
  ),
);

export const hallTab = activityTab('游戏大厅', 'asian-lantern', 'red');
/**
 * The list is COLUMNS cells wide and COLUMNS high. It begins at HALL.x and HALL.y with no gap, so
 * its cells fall where placeIn puts the highlight; a gap would push them further off with each
 * column and row. Unlike the one in the hunt, this highlight isn't wrapped in hidden and starts on
 * cell 1. Ten draws are said to cost nine, again as fixed words.
 */
export const gameUIUI = activityPage(
  gameBanner(
    '游戏大厅',
    { hour: 'dusk', seed: 120, prize: 'lantern' },
    '投入灯会代币，灯光落在哪格就得哪件奖品，正中是珍稀坐骑',
    always(),
  ),
  board(
    'chanceUI/hall.png',
    at(
      HALL.x,
      HALL.y,
      list('list_b', hallCellUI, {
        gap: 0,
        width: COLUMNS * HALL.step,
        repeatY: COLUMNS,
        vScrollBarSkin: undefined,
        fade: false,
      }),
    ),
    around(placeIn(HALL, 1), highlight('img_xzk', 68)),
    boardFoot(
      column({ gap: 0 }, button('btn_cyg', '抽一个'), words('消耗一个', 'light', NOTE)),
      column(
        { gap: 2 },
        cost('lb_sl', { light: true }),
        link('lb_djhq', '点击获取', { color: ink.lightGain }),
      ),
      column({ gap: 0 }, button('btn_csg', '抽十个', 'grand'), words('消耗九个', 'light', NOTE)),
    ),
  ),
);
