import type { Entry } from '../../formats/layout';
import { at, picture, richText, SCREEN, text } from '../kit';

const HEIGHT = 300;

/** A speaker with a line beside them: 1 stands at the left, 2 is the same mirrored. */
function bubble<I extends 1 | 2>(side: I) {
  const scaleX = side === 1 ? 1 : -1;
  const point = (x: number) => (side === 1 ? x : SCREEN.width - x);
  const left = (x: number, width: number) => Math.min(point(x), point(x + width));
  return {
    type: 'Box',
    props: { var: `box_${side}`, width: SCREEN.width, height: HEIGHT },
    child: [
      picture('', 'dialogueUI/d.png', SCREEN.width, HEIGHT + 48, { x: point(0), y: -8, scaleX }),
      picture('', 'dialogueUI/d3.png', 490, 170, { x: point(216), y: 100, scaleX }),
      { type: 'Sprite', props: { var: `spr_wj${side}`, x: point(116), y: 290, scaleX } },
      at(left(262, 160), 76, picture('', 'dialogueUI/name.png', 160, 48)),
      at(
        left(262, 160),
        78,
        text(`lb_name${side}`, 'lightName', { width: 160, height: 40, align: 'center' }),
      ),
      at(
        left(262, 416),
        134,
        richText(`txt_nr${side}`, 'body', { lines: 3, fontSize: 26, width: 416, height: 112 }),
      ),
    ],
  } as const;
}

/** A line of the story. */
export const dialogueUIUI = {
  type: 'View',
  props: SCREEN,
  child: [bubble(1), bubble(2)],
} as const satisfies Entry;

/** Takes the taps on the field while a line is shown, and leaves the panel's buttons free. */
export const dialogueStageUI = {
  type: 'View',
  props: SCREEN,
  child: [
    { type: 'Box', props: { name: 'box_field', width: SCREEN.width, height: 1150, mouseEnabled: true } },
  ],
} as const satisfies Entry;
