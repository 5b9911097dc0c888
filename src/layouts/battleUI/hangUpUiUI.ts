import type { Entry } from '../../formats/layout';
import { change, column, part, progress, text } from '../kit';

/** The idle screen: the sky, the far hills with the road of stages, and the strip on which the role fights. */
export const hangUpUiUI = {
  type: 'View',
  props: { name: 'hangUpUI', width: 720, height: 1280, mouseEnabled: false },
  child: [
    { type: 'Image', props: { skin: 'hangUpUI/common_bg.jpg', width: 720, height: 1280 } },
    {
      type: 'Box',
      props: { var: 'dis_panel', width: 720, height: 1280 },
      child: [
        {
          type: 'Sprite',
          props: { var: 'dis_view', y: 140 },
          child: [
            { type: 'Image', props: { var: 'dis_img', y: -140, width: 1008, height: 880 } },
            {
              type: 'Image',
              props: {
                var: 'headImg',
                skin: 'hangUpUI/head1.png',
                x: 31,
                y: 440,
                width: 68,
                height: 86,
                pivotX: 34,
                pivotY: 80,
              },
            },
          ],
        },
      ],
    },
    {
      type: 'Box',
      props: { var: 'near_panel', width: 720, height: 1280 },
      child: [{ type: 'Sprite', props: { var: 'near_view', y: 610 } }],
    },
    { type: 'Sprite', props: { var: 'roleView', x: 210, y: 930 } },
    { type: 'Sprite', props: { var: 'spr_hits' } },
  ],
} as const satisfies Entry;

/** Name and life over a monster's head. */
export const idleLifeUI = part(
  column(
    { width: 160, gap: 0 },
    text('lb_monster', 'light', { align: 'center', fontSize: 26 }),
    change(progress('pgb_life', { tone: 'enemy', width: 140 }), { scaleY: 0.7 }),
  ),
);
