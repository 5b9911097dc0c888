/** The jigsaws: one picture of nine pieces with its fragments below, the friends to give them to, and the log of gifts. */
import {
  at,
  banner,
  button,
  card,
  column,
  goldTitle,
  hidden,
  line,
  list,
  medal,
  onHills,
  POPUP_WIDTH,
  page,
  part,
  picture,
  popup,
  portrait,
  round,
  row,
  spring,
  stack,
  strip,
  tag,
  text,
  vipTag,
  words,
} from '../../kit';
import { might } from '../friendsUI/parts';

/** A piece's square, and the room around it for its knobs. */
export const PIECE = { side: 192, knob: 44 };
/**
 * Three squares of 192 make the picture 576 wide; the rim is the frame around it.
 */
export const BOARD = { picture: 3 * PIECE.side, rim: 14 };
/**
 * The frame around the chosen map is worked out from this, so both change together.
 */
export const MAP_BUTTON = { width: 146, height: 88 };
/**
 * Four cells of 112 take 448 between the two arrows; further fragments have to be scrolled to.
 */
export const CELLS_IN_VIEW = 4;

/**
 * Map 2 and fragment 7 give jigsawUI/sp27.png. Nothing parts the two numbers, which stays clear
 * because fragments have one digit.
 */
export const pieceSkin = (map: number, fragment: number) => `jigsawUI/sp${map}${fragment}.png`;

/** The corner of a fragment's square in the picture. */
export const cornerOf = (fragment: number) => ({
  x: ((fragment - 1) % 3) * PIECE.side,
  y: Math.floor((fragment - 1) / 3) * PIECE.side,
});

/**
 * The number is a type parameter so that piece(5) is known to the type checker as img_sp5.
 */
function piece<N extends number>(fragment: N) {
  // For fragment 5 the corner is 192, 192: one column and one row in, counting from 1 along each
  // row.
  const { x, y } = cornerOf(fragment);
  // The picture starts after the rim, but a piece's image starts a knob's width before its square,
  // which gives 14 - 44 = -30.
  const from = BOARD.rim - PIECE.knob;
  // Fragment 5 lands at 162, 162 and is 192 + 88 = 280 wide. Neighbours overlap by their knobs,
  // and the outer images reach 30 beyond the board.
  return at(from + x, from + y, picture(`img_sp${fragment}` as const, '', PIECE.side + 2 * PIECE.knob));
}

/**
 * The button's name is also the file name of its picture, so renaming one means renaming the
 * other.
 */
const mapButton = <N extends string>(name: N) =>
  picture(name, `jigsawUI/${name}.png`, MAP_BUTTON.width, MAP_BUTTON.height);

/**
 * The picture and the rim on both sides: 576 + 28 = 604.
 */
const board = BOARD.picture + 2 * BOARD.rim;

/**
 * selectBox2 comes after the icon so that it frames it from above, and the count comes last to
 * stay readable over both.
 */
export const fragmentCellUI = part(
  column(
    { name: 'box_icon', width: 112, gap: 0 },
    stack(
      { width: 112, height: 104 },
      picture('img_d1', 'jigsawUI/img_d1.png', 100),
      picture('img_icon', '', 92),
      picture('selectBox2', 'jigsawUI/selectBox2.png', 110, 104),
      at(40, 68, text('lb_sl', 'light', { width: 60, align: 'right' })),
    ),
    text('lb_name', 'note'),
  ),
);

/**
 * The frame selectBox1 begins at the first map and has to be moved by whole buttons and gaps to
 * the others. img_whole comes after the nine pieces, so once shown it lies over them. The gift
 * button btn_cd waits hidden in the corner, and code has to place it by the chosen fragment before
 * showing it. The small count box hangs 14 above the chest button.
 */
export const jigsawUIUI = page(
  '藏宝图',
  { justify: 'between' },
  row(
    mapButton('btn_dt'),
    mapButton('btn_pl'),
    mapButton('btn_tt'),
    mapButton('btn_df'),
    at(
      -10,
      -10,
      picture('selectBox1', 'jigsawUI/selectBox1.png', MAP_BUTTON.width + 20, MAP_BUTTON.height + 16),
    ),
  ),
  stack(
    { name: 'box_sp', width: board, height: board },
    picture('img_bg', 'jigsawUI/img_bg.png', board),
    piece(1),
    piece(2),
    piece(3),
    piece(4),
    piece(5),
    piece(6),
    piece(7),
    piece(8),
    piece(9),
    hidden(picture('img_whole', 'jigsawUI/img_whole.png', 400)),
  ),
  row(
    { gap: 8 },
    round('btn_zuo', 'previous'),
    strip('list_icon', fragmentCellUI, { repeatX: CELLS_IN_VIEW }),
    round('btn_you', 'next'),
  ),
  row(
    medal('btn_zsjl', '赠送记录', 'ink-brush', 'azure'),
    spring(),
    stack(
      button('brn_lqlb', '领取宝箱', 'grand', 'great'),
      at(
        246,
        -14,
        stack(
          { name: 'box_lbsl', width: 54, height: 54 },
          picture('', 'jigsawUI/img_lbsl.png', 54),
          text('lb_lbsl', 'light', { align: 'center', y: 9, x: 0, width: 54 }),
        ),
      ),
    ),
    spring(),
    stack({ width: 104 }, round('btn_tips', 'query')),
  ),
  at(0, 0, hidden(button('btn_cd', '赠 送', 'main', 'small'))),
);

/**
 * The might comes from the friends' pages, so the names fc_num and fc_dw are theirs, and a change
 * there shows here too.
 */
export const giveRowUI = card(
  { name: 'box_lb', width: POPUP_WIDTH, gap: 8 },
  portrait(),
  column(line(text('lb_name', 'name'), vipTag('img_vip')), line(might, text('lb_lv', 'caption'))),
  button('btn_zs', '赠送', 'main', 'small'),
);

export const givelistUIUI = popup(
  '赠送好友',
  list('list_lb', giveRowUI, { empty: '暂无好友，赶紧先去添加好友吧！' }),
);

/**
 * The two tags lie on one spot, so code shows the one for the direction of the gift.
 */
export const giftLogRowUI = card(
  { name: 'box_nr', width: POPUP_WIDTH },
  picture('img_icon', '', 72),
  column({ gap: 0 }, text('lb_nr', 'value'), text('lb_time', 'note', { align: 'left' })),
  stack(tag('img_given', '送出', 'warm'), tag('img_received', '收到', 'good')),
);

/**
 * The height is fixed, so a long log scrolls inside the list instead of stretching the pop-up.
 */
export const givelogUIUI = popup(
  '赠送记录',
  { height: 820 },
  banner(
    { hour: 'dawn', seed: 57, lake: true, hero: 1350, width: POPUP_WIDTH },
    goldTitle('礼尚往来', 44),
    words('你一片，我一片，拼成山河', 'light'),
  ),
  onHills(list('list_nr', giftLogRowUI, { empty: '暂无日志，赶紧去添加好友吧！' })),
);
