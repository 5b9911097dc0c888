import { at, picture, richText, words } from '../kit';
import { grounds } from '../kit/look';
import { box, overlay } from '../mainUI/parts';

/** The free sky between the main screen's buttons on the left and those on the right. */
const LINE = { x: 302, y: 178, width: 346, height: 33 };
const CAPTION = 76;
const RIM = 14;
const { skin, sizeGrid } = grounds.plate;

/** Where the line lies: on the battlefield beside the map, which takes the usual place. */
export const LINE_PLACES = { usual: { x: LINE.x, y: LINE.y }, battlefield: { x: 128, y: 182 } };

/** The line on which notices pass by. */
export const radioUIUI = overlay(
  'radioUI',
  box(
    'box_line',
    LINE,
    picture('img_d', skin, LINE.width, LINE.height, { sizeGrid }),
    at(
      RIM,
      0,
      words('公告：', 'light', { name: 'lb_tips', height: LINE.height, fontSize: 20, color: '#fceb58' }),
    ),
    box(
      'box_window',
      { x: CAPTION, width: LINE.width - CAPTION - RIM, height: LINE.height },
      at(
        0,
        4,
        richText('txt_contect', 'light', {
          fontSize: 20,
          stroke: 0,
          color: '#ffffff',
          valign: 'top',
          wordWrap: false,
        }),
      ),
    ),
  ),
);
