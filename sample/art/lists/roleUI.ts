/** The role's hub, and the frame of the fashion that is tried on. */

import { fillBox, glowing, outline, roundedBox, VERMILION } from '../kit/brush';
import { lacquer } from '../parts/palette';
import type { Pictures } from '../picture';
import { moonGateScreen } from '../scenes/moonGate';

/** The money at the screen's head needs a calm ground. */
const STATUS_BAR = 46;

const gate = moonGateScreen(450);

export default {
  'roleUI/img_bg.jpg': {
    ...gate,
    draw(ctx, at, state) {
      gate.draw(ctx, at, state);
      fillBox(ctx, 0, 0, at.width, STATUS_BAR, lacquer.deep);
    },
  },
  'roleUI/chosen.png': {
    width: 116,
    height: 116,
    draw: (ctx, { width, height }) =>
      glowing(ctx, '#FFB04A', 5, () =>
        outline(ctx, roundedBox(5, 4, width - 10, height - 12, 16), VERMILION, 6),
      ),
  },
} satisfies Pictures;
