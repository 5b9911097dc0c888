/** The legion's hall, over its log. */
import { placed } from '../kit/brush';
import type { Pictures } from '../picture';
import { houses } from '../scenes/houses';
import { placePoster } from '../scenes/places';

/**
 * The hall is the first entry of houses; another order in that list would put another building on
 * this banner.
 */
const [legionHall] = houses;

export default {
  'leaguelogUI/banner.png': placePoster({ hour: 'night', seed: 41 }, (ctx) =>
    placed(ctx, { stretchX: 0.82 }, legionHall),
  ),
} satisfies Pictures;
