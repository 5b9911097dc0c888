import { at, picture, richText, words } from '../kit';
import { box, overlay } from '../mainUI/parts';

/** The line across the screen on which notices pass by. */
export const radioUIUI = overlay(
  'radioUI',
  at(0, 202, picture('img_d', 'popupUI/d9.png', 720, 33, { sizeGrid: '0,210,0,210', alpha: 0.85 })),
  at(46, 202, words('公告：', 'light', { name: 'lb_tips', height: 33, fontSize: 18, color: '#fceb58' })),
  box(
    'box_window',
    { x: 105, y: 202, width: 425, height: 33 },
    at(
      0,
      5,
      richText('txt_contect', 'light', {
        fontSize: 18,
        stroke: 0,
        color: '#ffffff',
        valign: 'top',
        wordWrap: false,
      }),
    ),
  ),
);
