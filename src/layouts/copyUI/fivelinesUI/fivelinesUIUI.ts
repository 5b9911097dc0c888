import {
  at,
  button,
  column,
  cost,
  hidden,
  holder,
  line,
  medal,
  page,
  paintedStage,
  part,
  picture,
  progress,
  round,
  row,
  stack,
  strip,
  text,
  words,
} from '../../kit';

/** The window on the board. A page of its scenery is just as large. */
export const WINDOW = { width: 720, height: 700 };
/** Pixels between two cells, the middle of the one that the figure stands on, and where feet touch the ground. */
export const GRID_WIDTH = 144;
export const GROUND = { x: 298, y: 500 };
export const BOX = 120;

export const stepUI = part(
  stack(
    { width: 78, height: 104 },
    at(61, 71, picture('img_d', 'fivelinesUI/way1.png', 34, 12)),
    at(61, 71, picture('img_jd', 'fivelinesUI/way2.png', 34, 12)),
    at(14, 53, picture('img_gk', '', 50)),
    at(14, 53, text('lb_gk', 'light', { fontSize: 20, align: 'center', width: 50, height: 48 })),
    at(13, 2, picture('img_bz1', 'fivelinesUI/bz1.png', 52)),
    at(13, 2, picture('img_bz2', 'fivelinesUI/bz2.png', 52)),
    at(11, 0, picture('img_bz3', 'fivelinesUI/bz3.png', 56)),
  ),
);

const dicePanel = { ground: 'sunk', width: 304, gap: 4 } as const;

/** The board above, and below it how far the player has come and the two ways to roll. */
export const fivelinesUIUI = page(
  '五行秘境',
  { gap: 10 },
  paintedStage(
    { height: WINDOW.height },
    at(0, 0, holder('img_bg', WINDOW.width, WINDOW.height)),
    at(200, 14, picture('img_name', '', 320, 72)),
    at(644, 20, round('btn_tips', 'query')),
    at(
      598,
      WINDOW.height - 120,
      stack(
        { name: 'box_btn' },
        medal('btn_zd', '自动探索', 'boot-prints', 'jade'),
        hidden(medal('btn_tz', '停止探索', 'halt', 'red')),
      ),
    ),
  ),
  row(words('进度：', 'caption'), progress('pgb_jd1', { figures: 'lb_jd' })),
  strip('list_jd', stepUI, { gap: 0 }),
  row(
    column(
      dicePanel,
      button('btn_sz1', '普通骰子', 'grand', 'wide'),
      line(
        { justify: 'center', gap: 4 },
        words('剩余', 'caption'),
        picture('', 'fivelinesUI/btn_5.png', 36),
        text('lb_sz', 'value'),
      ),
    ),
    column(
      dicePanel,
      button('btn_sz2', '指定点数', 'second', 'wide'),
      cost('lb_sl', { caption: '消耗', icon: 'img_icon' }),
    ),
  ),
);
