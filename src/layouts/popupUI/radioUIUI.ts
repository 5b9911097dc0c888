import { at, picture, richText, words } from '../kit';
import { grounds } from '../kit/look';
import { box, overlay } from '../mainUI/parts';

/** The free sky between the main screen's buttons on the left and those on the right. */
const LINE = { x: 302, y: 178, width: 346, height: 33 };
const CAPTION = 76;
const RIM = 14;
const { skin, sizeGrid } = grounds.plate;

/** The line on which notices pass by. */
export const radioUIUI = overlay(
  'radioUI',
  at(LINE.x, LINE.y, picture('img_d', skin, LINE.width, LINE.height, { sizeGrid })),
  at(
    LINE.x + RIM,
    LINE.y,
    words('公告：', 'light', { name: 'lb_tips', height: LINE.height, fontSize: 20, color: '#fceb58' }),
  ),
  box(
    'box_window',
    { ...LINE, x: LINE.x + CAPTION, width: LINE.width - CAPTION - RIM },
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
);
