/** Finds the features of the game: every folder with a `join.ts` takes part, without being listed anywhere. */

/** What a `join.ts` exports; one of the two is enough. */
export interface Feature {
  /** Registers screens, replies, red dots and neighbours. It sends and shows nothing, and counts on no other feature. */
  join?(): void;
  /** Runs once all have joined and the layers stand: first requests, and what is on the stage from the start. */
  start?(): void;
}

/**
 * These rooms come first, in this order, and the bars last; everything else goes by its path. So the server is asked
 * for the player, then for the scene, then for the bag.
 */
const FIRST = ['account', 'skills', 'world', 'battle', 'items', 'heroes'];
const LAST = 'hud';

function rank(file: string): number {
  const room = file.split('/')[1];
  return FIRST.includes(room) ? FIRST.indexOf(room) : FIRST.length + Number(room === LAST);
}

export const features: readonly Feature[] = Object.entries(
  import.meta.glob<Feature>('./**/join.ts', { eager: true }),
)
  .sort(([a], [b]) => rank(a) - rank(b) || (a < b ? -1 : 1))
  .map(([file, feature]) => {
    if (!feature.join && !feature.start) throw new Error(`${file} exports neither join nor start`);
    return feature;
  });
