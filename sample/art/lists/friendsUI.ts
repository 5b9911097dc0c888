/** A guest at the gate, and two friends over a jar of wine. */
import { gate } from '../land/landmarks';
import type { Pictures } from '../picture';
import { stand } from '../scenes/heroes';
import { blossom, jar, lantern } from '../scenes/houses';
import { placePoster } from '../scenes/places';

/**
 * Both posters place their figures around (0, 0) on the ground and paint from back to front.
 */
export default {
  'friendsUI/visit.png': placePoster({ hour: 'dawn', seed: 63 }, (ctx) => {
    blossom(ctx, 100, -2, 1.3);
    gate(ctx, 0, 0, 1.3);
    // The lanterns hang evenly at both sides of the gate, and the guest comes after them to stand
    // in front.
    for (const x of [-86, 86]) lantern(ctx, x, -100, 1.3);
    stand(ctx, { who: '1230', x: 0, y: 2, scale: 0.29, flip: true });
  }),
  'friendsUI/toast.png': placePoster({ hour: 'night', seed: 64, lake: true }, (ctx) => {
    blossom(ctx, 0, -12, 1.9);
    jar(ctx, 0, 2, 1.2);
    stand(ctx, { who: '1240', x: -70, y: 2, scale: 0.36 });
    // Flipped and given a time of its own, set as far right as the other friend is left, with the
    // jar between them.
    stand(ctx, { who: '1340', x: 70, y: 2, scale: 0.36, flip: true, time: 600 });
  }),
} satisfies Pictures;
