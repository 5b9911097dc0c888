/**
 * The regions of the main screen, `hangmap/<map>/0.png` far and `1.png` near, drawn from what the table of maps says
 * about hour, hills and landmark.
 */
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import type { Hour } from '../art/land/backdrop';
import type { Cut } from '../art/land/hills';
import {
  FAR_HEIGHT,
  farHills,
  nearStrip,
  REGION_WIDTH,
  type Region,
  STRIP_HEIGHT,
} from '../art/scenes/hangMap';
import { Sheet } from '../data/Sheet';
import { maker } from '../maker';

/** The map type of the idle regions. */
const WALKED = '2';
/** The far picture hangs this far below the origin that the stages' places are counted from. */
const HANGS = 140;

export default maker<Region>({
  jobs: () =>
    new Sheet('sample/tables/map.tsv').rows
      .filter(({ cells }) => cells.type === WALKED)
      .map(({ cells }) => ({
        name: `hangmap/${cells.id}`,
        args: {
          seed: Number(cells.id),
          hour: cells['~hour'] as Hour,
          hills: cells['~hills'] as Cut,
          landmark: cells['~landmark'],
          road: cells.move_point.split(',').map((point) => {
            const [x, y] = point.split('-').map(Number);
            return [x, y - HANGS] as const;
          }),
        },
      })),

  make: (region) => ({
    ...twins(
      `hangmap/${region.seed}/0.png`,
      (fineness) => sheet(REGION_WIDTH, FAR_HEIGHT, (ctx) => farHills(ctx, region), fineness),
      80,
    ),
    ...twins(
      `hangmap/${region.seed}/1.png`,
      (fineness) => sheet(REGION_WIDTH, STRIP_HEIGHT, (ctx) => nearStrip(ctx, region), fineness),
      80,
    ),
  }),
});
