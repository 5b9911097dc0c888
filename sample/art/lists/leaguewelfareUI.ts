/** The light in which a chest opens. */

import { roundedBox, within } from '../kit/brush';
import { rays } from '../parts/ornament';
import { type Pictures, vista } from '../picture';

const ground = vista({ hour: 'night', seed: 46, landmark: 'none' });

export default {
  'leaguewelfareUI/banner.png': {
    ...ground,
    // The ground is drawn first and the rays over it. They are clipped to a rounded box a few
    // units inside the picture, so they stay off its border.
    draw(ctx, at, state) {
      ground.draw(ctx, at, state);
      within(ctx, roundedBox(5, 4, at.width - 10, at.height - 11, 12), () =>
        rays(ctx, at.width / 2, 92, [300, 200], 0.7),
      );
    },
  },
} satisfies Pictures;
