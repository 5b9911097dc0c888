/*
 * Lays the upper frame of the main screen over the scene, again with fixed places. box_top holds
 * the currencies and a hidden copy of the power; box_state holds the head with the visible copy,
 * the stage line, the buttons and the map. The two copies share their looks but not their names,
 * so a new power has to be written to both pairs of clips. img_sj and img_sz lie on the same spot
 * with the second one hidden, so they have to be swapped together.
 */
import { at, change, hidden, line, part, picture, text } from '../kit';
import { FINGER } from '../kit/look';
import { type Named, type Piece, piece } from '../kit/piece';
import { box, clip, face, medallions, overlay } from './parts';

/**
 * The right column steps by 78, from 186 to 420. The box inside box_btn continues it: btn_conquer
 * lands at x 8 + 562 + 78 = 648 and y 56 + 442 = 498, one step below btn_ph. Moving box_btn or the
 * column breaks that line.
 */
const small = <N extends string>(name: N, x: number, y: number) =>
  face('topUI', name, x, y, medallions.small);
/**
 * The grid keeps 20 unstretched at either end, so a plate of 48 has 8 left to stretch; one under
 * 40 would have no middle. The height of 30 suits the labels of 29 laid over it.
 */
const plate = (x: number, y: number, width: number, height = 30) =>
  at(x, y, picture('', 'topUI/img_d.png', width, height, { sizeGrid: '10,20,10,20' }));
/**
 * Without a width the label grows with its text, which lets the next piece of a `line` follow it;
 * `align` matters only when a width is given.
 */
const light = <N extends string>(
  name: N,
  fontSize: number,
  width?: number,
  align: 'left' | 'center' | 'right' = 'left',
) => text(name, 'light', { width, height: 29, fontSize, align });

/** How far one character of the power is from the next. */
export const POWER_STEP = 17;
/**
 * spaceX is added to a glyph's own width, so 17 - 24 = -7 makes glyphs of 24 overlap and start 17
 * apart. The sheet holds only digits and the point; anything else has no glyph here, which is why
 * the unit is a clip of its own.
 */
const POWER = { skin: 'topUI/fc_zdl.png', sheet: '0123456789.', spaceX: POWER_STEP - 24, x: 36, height: 40 };
/**
 * The text '1' draws the sheet's first glyph and '2' its second. It has no x, because its place
 * depends on the length of the number: five characters from 36 end their steps at 36 + 5 * 17 =
 * 121.
 */
const UNIT = { skin: 'topUI/fc_dw.png', sheet: '12', height: 40 };
/**
 * The same object stands in both power boxes, so altering it in place would change both.
 */
const flame = at(0, 1, picture('', 'topUI/img_zl.png', 38));

/** A currency: its picture, how much there is, and the way to more. */
export const moneyCellUI = part(
  box(
    '',
    { width: 158, height: 44 },
    at(4, 5, picture('', 'topUI/img_hb.png', 152, 34)),
    at(0, 4, picture('img_hb', '', 36)),
    at(36, 7, light('lb_hb', 20, 84, 'right')),
    face('topUI', 'btn_zj', 124, 7, { width: 30, height: 30 }),
  ),
);
/**
 * Three cells of 158 and two spaces of 4 make 482, which from 236 ends at 718, just inside the
 * view. A fourth currency would need narrower cells or scrolling.
 */
const currencies: Piece<'List', Named<'list_hb', 'List'>> = piece(
  'List',
  'list_hb',
  { x: 236, y: 0, width: 482, height: 44, repeatX: 3, repeatY: 1, spaceX: 4 },
  { child: [change(moneyCellUI, { renderType: 'render' })] },
);

/** The upper frame of the main screen. The buttons in `box_btn` come from the table of functions. */
export const topUIUI = overlay(
  'topUI',
  box(
    'box_top',
    {},
    currencies,
    hidden(box('box_power', { x: 10, y: 2 }, flame, clip('fc_zdlsz1', POWER), clip('fc_dw1', UNIT))),
  ),
  box(
    'box_state',
    {},
    box(
      'box_head',
      {},
      at(7, 8, picture('', 'topUI/img_head.png', 106, 110)),
      at(0, 2, picture('', 'topUI/img_groove.png', 120)),
      at(0, 2, picture('img_exp', 'topUI/img_exp.png', 120)),
      at(18, 20, picture('img_head', '', 84)),
      plate(0, 88, 48),
      at(0, 88, light('lb_lv', 20, 48, 'center')),
      at(0, 2, picture('img_sz1', 'topUI/img_sz1.png', 40)),
      at(
        126,
        48,
        line(
          { width: 264, height: 32, gap: 6 },
          light('lb_name', 23),
          box(
            'box_vip',
            { width: 76, height: 30 },
            picture('img_vip', 'topUI/img_vip.png', 76, 30),
            clip('fc_vip', {
              skin: 'topUI/fc_vip.png',
              sheet: '0123456789',
              x: 41,
              y: 1,
              width: 30,
              height: 26,
              spaceX: -5,
              align: 'center',
            }),
          ),
        ),
      ),
      box('', { x: 122, y: 80 }, flame, clip('fc_zdlsz2', POWER), clip('fc_dw2', UNIT)),
    ),
    plate(6, 125, 360),
    at(
      16,
      125,
      line(
        { width: 348, height: 29, gap: 3 },
        text('lb_gk', 'gold', { fontSize: 20, stroke: 4 }),
        picture('', 'icon/prop/4003.png', 22),
        light('lb_tbsy', 20),
        picture('img_jy', '', 24),
        light('lb_jysy', 20),
      ),
    ),
    change(face('topUI', 'btn_kszd', 372, 121, { width: 150, height: 42 }), { minTapSize: 84 }),
    small('btn_vip', 396, 45),
    small('btn_tq', 462, 45),
    small('btn_cz', 528, 45),
    small('btn_rw', 648, 186),
    small('btn_yj', 648, 264),
    small('btn_hy', 648, 342),
    small('btn_ph', 648, 420),
    box(
      'box_map',
      {},
      face('topUI', 'btn_map', 598, 48, { width: 108, height: 112 }),
      at(636, 62, picture('img_zj', 'topUI/img_zj.png', 26, 34)),
      hidden(picture('img_ts2', 'topUI/img_ts2.png', 28)),
      hidden(at(672, 48, picture('img_ts1', 'topUI/img_ts1.png', 34))),
      plate(598, 145, 108),
      at(598, 145, light('lb_bt', 20, 108, 'center')),
    ),
    box(
      'box_btn',
      { x: 8, y: 56 },
      // The last one ends the column of the small medallions, above the road of stages.
      box('', { x: 562, y: 442 }, hidden(small('btn_encounter', 0, 0)), hidden(small('btn_conquer', 78, 0))),
    ),
    at(542, 122, picture('img_sj', 'topUI/img_sj.png', 40, 40, { minTapSize: FINGER })),
    hidden(at(542, 122, picture('img_sz', 'topUI/img_sz.png', 40, 40, { minTapSize: FINGER }))),
  ),
);
