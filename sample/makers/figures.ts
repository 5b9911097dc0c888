/**
 * Everybody who moves: skeletons for cards and fights. `spine/<spine>` for heroes, `rolespine/1` and `rolespine/2`
 * for the player's own figure as man and woman; a skeleton is an `.sk` (one JSON with the DragonBones skeleton and
 * its texture atlas) with its picture beside it.
 */
import { heroes } from '../figures/cast';
import { heroFigure } from '../figures/hero/figure';
import { heroLook, roleLook, type Wishes } from '../figures/hero/looks';
import { buildFigure } from '../figures/rig/build';
import type { Figure } from '../figures/rig/types';
import { type Job, maker } from '../maker';

type Who = { hero: number; wishes: Wishes } | { role: number };

interface Order {
  /** The skeleton's path without its ending. */
  path: string;
  who: Who;
}

const job = (path: string, who: Who): Job<Order> => ({ name: path, args: { path, who } });

const figureOf = (who: Who): Figure =>
  heroFigure('role' in who ? roleLook(who.role) : heroLook(who.hero, who.wishes));

/** Of WebP's lossy steps the one at which outlines stay clean. */
const QUALITY = 92;

export default maker<Order>({
  code: ['sample/figures', 'sample/art/kit', 'sample/makers/figures.ts'],
  jobs: () => [
    ...[1, 2].map((sex) => job(`rolespine/${sex}`, { role: sex })),
    ...heroes().map(({ id, spine, wishes }) => job(`spine/${spine}`, { hero: id, wishes })),
  ],
  make: ({ path, who }) => {
    const { skeleton, atlas, page } = buildFigure(path, figureOf(who));
    return {
      [`${path}.sk`]: JSON.stringify({ skeleton, atlas }),
      [`${path}.png`]: page.toBuffer('image/webp', QUALITY),
    };
  },
});
