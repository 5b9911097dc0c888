/** The backdrops of fights, `other/<map>.jpg`, drawn from what the table of maps says about hour, hills and landmark. */
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import type { Hour } from '../art/land/backdrop';
import type { Cut } from '../art/land/hills';
import type { FloorName } from '../art/scenes/floors';
import { TERRACE, type Terrace, terrace } from '../art/scenes/terrace';
import { Sheet } from '../data/Sheet';
import { maker } from '../maker';

/** Kind of the maps that are fought on. */
const FIGHT = '1';

export default maker<Terrace>({
  jobs: () =>
    new Sheet('sample/tables/map.tsv').rows
      .filter(({ cells }) => cells.type === FIGHT)
      .map(({ cells }) => ({
        name: `other/${cells.id}`,
        args: {
          seed: Number(cells.id),
          hour: cells['~hour'] as Hour,
          hills: cells['~hills'] as Cut,
          landmark: cells['~landmark'],
          floor: cells['~floor'] as FloorName,
        },
      })),

  make: (look) =>
    twins(
      `other/${look.seed}.jpg`,
      (fineness) => sheet(TERRACE.width, TERRACE.height, (ctx) => terrace(ctx, look), fineness),
      80,
    ),
});
