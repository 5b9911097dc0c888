/*
 * Builds the page in two ways. Pieces on the stage get coordinates through `at`, while the rows
 * below follow one another and share out the spare height. The repeated cells are exported parts
 * that `places` lays out in fixed grids without scrolling, so the repeat counts also set how many
 * can be seen.
 */
import {
  at,
  attributes,
  button,
  change,
  column,
  foot,
  GAP,
  heading,
  holder,
  medal,
  page,
  part,
  picture,
  row,
  stack,
  stage,
  text,
} from '../kit';
import { piece } from '../kit/piece';
import { godPennant, levelOnCell, namePlate, places } from './parts';

/**
 * Serves the equipment slots and the six heroes. The plate of `levelOnCell` is cut for 80: it
 * starts at 2, 52 and measures 76 × 28, so it ends right at the foot. Another size here would put
 * it out of place.
 */
const CELL = 80;

export const equipSlotUI = part(
  stack({ width: CELL, height: CELL }, at(0, 0, holder('spr_zb', CELL)), levelOnCell('lb_qhlv')),
);

export const skillLineUI = part(
  row(
    { width: 270, height: 82, ground: 'sunk', pad: [0, 8, 0, 10], gap: GAP.small },
    picture('img_icon', '', 66),
    column(
      { gap: 0 },
      text('lb_jnlx', 'caption', { fontSize: 20 }),
      text('lb_name', 'name', { fontSize: 24 }),
    ),
  ),
);

/**
 * Three rows take 3 × 52 + 2 × 7 = 170, the same as two skills beside them with 2 × 82 + 6.
 */
export const bondNameUI = part(
  row(
    { width: 164, height: 52, ground: 'sunk', pad: 0 },
    text('lb_xy', 'name', { fontSize: 24, align: 'center' }),
  ),
);

/**
 * `sheet` names the characters in the order in which the skin holds them, so the two must change
 * together. It covers figures such as 12.5万, but a character outside it has no picture.
 */
const power = piece<'FontClip', ['fc_zdlsz', 'FontClip']>('FontClip', 'fc_zdlsz', {
  skin: 'detailsUI/fc_zdl.png',
  sheet: '0123456789.万亿',
  spaceX: -7,
  align: 'center',
  width: 150,
  height: 40,
});

/** The lineup: the chosen hero between its equipment, and below it the six slots. */
export const generalUIUI = page(
  '阵容',
  { justify: 'between' },
  stage(
    'spr_card',
    at(220, 50, holder('box_figure', 280, 380)),
    namePlate,
    at(604, 14, medal('img_sq', '魂器', 'dragon-face', 'night')),
    at(624, 20, picture('img_soul', '', 64)),
    at(552, 18, godPennant),
    at(28, 186, change(places('list_zb', equipSlotUI, 2, 2, 18), { width: 664 })),
    at(14, 384, medal('btn_tips', '详情', 'scroll-unfurled', 'gold')),
    at(118, 384, medal('btn_hj', '更换', 'cycle', 'azure')),
    at(498, 384, medal('btn_jtkj', '公会技能', 'thread-bound-book', 'jade')),
    at(602, 384, medal('btn_bz', '布阵', 'vertical-banner', 'red')),
    at(
      232,
      440,
      row(
        { name: 'img_d4', ground: 'plate', width: 256, height: 44, pad: 0, gap: 0 },
        picture('', 'topUI/img_zl.png', 68, 34),
        power,
      ),
    ),
  ),
  row({ ground: 'lacquer' }, places('list_wj', holder('', CELL), 6, 1)),
  attributes('list_sx', 3, { columns: 3 }),
  row(
    column({ width: 270 }, heading('技能', 270), places('list_jn', skillLineUI, 1, 2)),
    column(heading('仙缘', 330), places('list_xy', bondNameUI, 2, 3, 7)),
  ),
  foot(
    { gap: GAP.normal },
    button('btn_yjhz', '一键换装', 'second'),
    button('btn_yjqh', '一键强化', 'second'),
    button('btn_yc', '养成', 'grand', { size: 'wide', width: 220 }),
  ),
);
