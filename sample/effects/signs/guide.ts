/** The ripple of a tap and the guide's pointing hand. */
import { GOLD, line, paint, placed, roundedBox, VERMILION } from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import { smoothStep } from '../../figures/rig/geometry';
import type { Effect } from '../effect';
import { STUFF, wave } from '../light';

const { lamp } = STUFF;

/** A hand that presses, and the ripples around the place. The finger stays below it, so that its word can be read. */
export const hand: Effect = {
  width: 250,
  height: 250,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    const press = smoothStep(0.1, 0.35, time) * (1 - smoothStep(0.5, 0.8, time));
    for (const lag of [0, 0.25]) {
      const life = (time + 0.65 + lag) % 1;
      wave(ctx, 12 + 44 * life, 3.4 * (1 - life), lamp, 1 - life);
    }
    placed(ctx, { x: 16 - 6 * press, y: 32 - 10 * press, turn: -24, stretchX: 1 - press * 0.06 }, () => {
      paint(
        ctx,
        'M-7 0C-7-8 7-8 7 0V24C9 20 20 20 21 27C24 23 33 24 34 31C38 28 45 30 45 37V54C45 70 36 76 22 76H10C0 76-5 72-11 63L-25 42C-29 36-21 30-15 35L-7 43Z',
        '#FFE2C4',
        { contour: 2.4, light: 0.3, dark: 0.25 },
      );
      line(ctx, 'M7 26V42M21 30V43M34 34V45', withAlpha('#B9764E', 0.7), 2);
      paint(ctx, roundedBox(0, 70, 40, 18, 6), VERMILION, { contour: 2 });
      line(ctx, 'M4 76H36', GOLD, 2.4);
    });
  },
};
