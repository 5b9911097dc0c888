/*
 * Lays the lower frame of the main screen over the scene, with fixed places on a view of 720 by
 * 1280. Small builders work out the place of a tab's parts from its index, and one overlay gathers
 * them in drawing order: shelf, grounds, titles, then buttons. What belongs to the current state
 * sits in box_state, so hiding that box leaves the tabs and btn_zh on screen. The preview and the
 * task line start hidden.
 */
import { at, change, grounds, hidden, ink, part, picture, text } from '../kit';
import { type Named, type Piece, piece } from '../kit/piece';
import { box, clip, face, medallions, overlay } from './parts';

/** How far the shelf reaches beyond the view, so that it fills the foot of a stage without painted sides. */
const BEYOND = 1600;
/**
 * The shelf is 130 high, so it ends exactly at the view's foot: 1150 + 130 = 1280.
 */
const SHELF_Y = 1150;
/**
 * Five tabs fill the view: 5 * 144 = 720. Another tab needs a narrower width and new insets below.
 */
export const TAB_WIDTH = 144;
/** A tab's button is as wide as its sign; its whole piece of the shelf takes the tap. */
export const TAB_SIGN = { width: 90, height: 74 };

/**
 * The name doubles as the picture's file name in the atlas, so renaming a button means renaming
 * its picture.
 */
const side = <N extends string>(name: N, x: number, y: number) =>
  face('bottomUI', name, x, y, medallions.bottom);
/**
 * Indexes count from 0 but the pictures from 1: index 4 stands at 576 and shows btn_5.png.
 */
const ground = <N extends string>(name: N, index: number) =>
  at(index * TAB_WIDTH, SHELF_Y, picture(name, `bottomUI/btn_${index + 1}.png`, TAB_WIDTH, 130));
/**
 * The inset of 27 centres the sign of 90 in a tab of 144, so index 2 puts it at 315. The sign
 * reaches down to 1248 and covers the top 10 of the title, because the buttons come later in the
 * overlay.
 */
const tab = <N extends string>(name: N, index: number) =>
  face('bottomUI', name, index * TAB_WIDTH + 27, 1174, TAB_SIGN);
/**
 * Cuts the prefix off the name to find the picture: img_zc shows zc.png. A name without that
 * prefix would lose its first four characters. The inset of 24 centres a title of 96.
 */
const title = <N extends string>(name: N, index: number) =>
  at(index * TAB_WIDTH + 24, 1238, picture(name, `bottomUI/${name.slice('img_'.length)}.png`, 96, 36));

/**
 * Centred in the stage panel: 9 + 116 + 9 = 134. btn_qxzd and btn_zdxy take the same place and
 * neither starts hidden, so the screen has to show just one.
 */
const STAGE_BUTTON = { width: 116, height: 64 };
/**
 * Passes on only the grid of the kit's lacquer, so that its border keeps its shape when stretched
 * to the panel.
 */
const lacquer = { sizeGrid: grounds.lacquer.sizeGrid };
/**
 * As wide as the panel less 12 on each side. lb_num comes after it in the panel and is therefore
 * drawn over the bar. A progress bar's value runs from 0 to 1.
 */
const waves: Piece<'ProgressBar', Named<'pb_jdt', 'ProgressBar'>> = piece('ProgressBar', 'pb_jdt', {
  skin: 'bottomUI/pb_jdt.png',
  x: 12,
  y: 47,
  width: 110,
  height: 22,
  value: 0,
});

/** An event that is about to begin, with the button that leads there. */
export const activityCellUI = part(
  box(
    '',
    { width: 130, height: 160 },
    at(11, 0, picture('btn_hd', '', medallions.bottom.width, medallions.bottom.height)),
    face('bottomUI', 'btn_tz', 17, 112, { width: 96, height: 46 }),
  ),
);
/**
 * Two cells of 130 and a space of 10 make the width of 270. The `render` mark tells the list to
 * use the child as the template for its cells; without it the cell would be an ordinary child.
 */
const activities: Piece<'List', Named<'list_hd', 'List'>> = piece(
  'List',
  'list_hd',
  { x: 330, y: 232, width: 270, height: 160, repeatX: 2, repeatY: 1, spaceX: 10 },
  { child: [change(activityCellUI, { renderType: 'render' })] },
);

/** The lower frame of the main screen. The buttons in `box_btn` come from the table of functions. */
export const bottomUIUI = overlay(
  'bottomUI',
  at(
    -BEYOND,
    SHELF_Y,
    picture('img_shelf', 'bottomUI/img_shelf.png', 720 + 2 * BEYOND, 130, { sizeGrid: '0,2,0,2' }),
  ),
  ground('img_bt1', 0),
  ground('img_bt2', 1),
  ground('img_bt3', 2),
  ground('img_bt4', 3),
  ground('img_bt5', 4),
  title('img_zc', 0),
  title('img_zs', 1),
  title('img_bz', 2),
  title('img_zz', 3),
  title('img_sj', 4),
  tab('btn_zc', 0),
  tab('btn_zs', 1),
  tab('btn_bz', 2),
  tab('btn_zz', 3),
  tab('btn_sj', 4),
  box(
    'box_state',
    {},
    side('btn_fx', 0, 548),
    side('btn_vip', 0, 644),
    side('btn_bmdj', 0, 740),
    side('btn_lt', 0, 836),
    change(side('btn_hb', 520, 1000), { anchorX: 0.5, anchorY: 0.5 }),
    activities,
    hidden(
      box(
        'box_preview',
        { x: 600, y: 608, width: 116, height: 122 },
        at(14, 8, picture('img_tb', '', 88)),
        at(0, 92, picture('', 'bottomUI/img_plate.png', 116, 30, { sizeGrid: '10,20,10,20' })),
        at(0, 92, text('lb_sm', 'light', { width: 116, height: 29, fontSize: 20, align: 'center' })),
      ),
    ),
    box(
      'box_tz',
      { x: 582, y: 747, width: 134, height: 214 },
      picture('', grounds.lacquer.skin, 134, 214, lacquer),
      clip('fc_gk', {
        skin: 'bottomUI/fc_gk.png',
        sheet: '0123456789第关',
        y: 10,
        width: 134,
        height: 34,
        spaceX: -7,
        align: 'center',
      }),
      waves,
      at(12, 43, text('lb_num', 'light', { width: 110, height: 29, fontSize: 20, align: 'center' })),
      face('bottomUI', 'btn_ldl', 9, 76, STAGE_BUTTON),
      box(
        'box_xy',
        { x: 9, y: 140 },
        face('bottomUI', 'btn_qxzd', 0, 0, STAGE_BUTTON),
        face('bottomUI', 'btn_zdxy', 0, 0, STAGE_BUTTON),
      ),
    ),
    hidden(
      box(
        'box_task',
        { y: 966, width: 380, height: 66 },
        picture('', 'bottomUI/img_task.png', 380, 66),
        at(10, 13, picture('', 'bottomUI/img_main.png', 56, 38)),
        at(74, 6, text('lb_nr', 'body', { width: 212, height: 28, fontSize: 22, bold: true })),
        at(74, 33, text('lb_jl', 'body', { width: 212, height: 27, fontSize: 20, color: ink.caption })),
        at(286, 6, text('lb_zt', 'warning', { width: 68, height: 52, fontSize: 20, align: 'center' })),
      ),
    ),
    box('box_row', { y: 1032, width: 588, height: 120 }, box('box_btn', {})),
  ),
  face('bottomUI', 'btn_zh', 635, 1057, { width: 66, height: 66 }),
);
