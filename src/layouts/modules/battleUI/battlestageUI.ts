import type { Entry } from '../../../formats/layout';
import { SCREEN } from '../../kit/look';

/** Grows about the middle of the screen, on a stage that is taller. */
const cover = { ...SCREEN, x: SCREEN.width / 2, y: SCREEN.height / 2, anchorX: 0.5, anchorY: 0.5 } as const;
const veil = { ...cover, skin: 'publicUI/img_bd.png', sizeGrid: '1,1,1,1' } as const;

/** The field of a fight. The dusk of rage skills falls on the backdrop only. */
export const battlestageUI = {
  type: 'View',
  props: SCREEN,
  child: [
    { type: 'Image', props: { var: 'img_bg', ...cover } },
    { type: 'Image', props: { var: 'img_dusk', ...veil, alpha: 0 } },
    { type: 'Box', props: { var: 'box_field' } },
    { type: 'Box', props: { var: 'box_herald', x: SCREEN.width / 2, y: SCREEN.height * 0.3 } },
  ],
} as const satisfies Entry;
