/** What lies over every fight: who fights and the round above, speed and skipping below. */
import type { Entry } from '../../formats/layout';
import { at, picture, SCREEN, text } from '../kit';

const skin = (name: string) => `battleUI/${name}.png`;

const HEAD = 64;
const NAME = { width: 176, height: 40, fontSize: 24 } as const;
const BUTTON = { stateNum: 1, y: 1164, width: 96, height: 106 } as const;

export const battletopUIUI = {
  type: 'View',
  props: SCREEN,
  child: [
    at(0, 10, picture('img_d1', skin('d3'), 304, 86)),
    at(416, 10, picture('img_d2', skin('d4'), 304, 86)),
    at(284, 4, picture('img_d3', skin('d1'), 152, 112)),
    {
      type: 'FontClip',
      props: {
        var: 'fc_zdhh',
        skin: skin('xz'),
        sheet: '0123456789',
        value: '1',
        align: 'center',
        spaceX: -8,
        x: 310,
        y: 36,
        width: 100,
      },
    },
    at(92, 30, text('lb_name1', 'lightName', NAME)),
    at(452, 30, text('lb_name2', 'lightName', { ...NAME, align: 'right' })),
    at(6, 10, picture('', skin('head'), 80)),
    at(14, 18, picture('img_head1', '', HEAD)),
    at(634, 10, picture('', skin('head'), 80)),
    {
      type: 'Box',
      props: { var: 'box_1', x: 642, y: 18, width: HEAD, height: HEAD },
      child: [
        // Heads look to the right; this one faces its foe.
        picture('img_head2', '', HEAD, HEAD, { x: HEAD, scaleX: -1 }),
        { type: 'Sprite', props: { var: 'img_zz', width: HEAD, height: HEAD } },
      ],
    },
  ],
} as const satisfies Entry;

export const battlebottimUIUI = {
  type: 'View',
  props: SCREEN,
  child: [
    at(0, 1130, picture('img_d4', skin('d2'), 720, 150)),
    { type: 'Button', props: { var: 'btn_js', skin: skin('btn_js1'), x: 14, ...BUTTON } },
    { type: 'Button', props: { var: 'btn_tg', skin: skin('btn_tg'), x: 610, ...BUTTON } },
    at(195, 1194, picture('img_tips', 'kitUI/plate.png', 330, 42, { sizeGrid: '15,15,15,15' })),
    at(195, 1194, text('lb_tips', 'light', { width: 330, height: 42, align: 'center' })),
  ],
} as const satisfies Entry;
