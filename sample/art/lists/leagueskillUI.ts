/** Two members spar before the training hall. */
import { hall } from '../land/landmarks';
import type { Pictures } from '../picture';
import { stand } from '../scenes/heroes';
import { placePoster } from '../scenes/places';

export default {
  'leagueskillUI/banner.png': placePoster(
    { hour: 'dawn', seed: 44 },
    (ctx) => {
      // The hall is painted first so that the two fighters stand before it, 72 to either side of
      // its middle. Only the second is flipped and given a time.
      hall(ctx, 0, -22, 1.12, { wall: '#B23A30' });
      stand(ctx, { who: '1360', x: -72, y: 4, scale: 0.3 });
      stand(ctx, { who: '1180', x: 72, y: 4, scale: 0.3, flip: true, time: 600 });
    },
    0.68,
  ),
} satisfies Pictures;
