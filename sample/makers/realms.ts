/** The scenery of the five-lines board, `map/fiveline/<realm>.jpg`. */
import { GRID_WIDTH, GROUND, WINDOW } from '../../src/layouts/copyUI/fivelinesUI/fivelinesUIUI';
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { boardPage, lands } from '../art/scenes/realms';
import { maker } from '../maker';

/**
 * Draws one background for each entry of lands. Jobs carry the index from 0 while names and paths
 * count from 1, so lands[0] becomes 1.jpg, and reordering lands renumbers the files.
 */
export default maker<number>({
  jobs: () => lands.map((_, index) => ({ name: `fiveline/${index + 1}`, args: index })),
  make: (index) =>
    twins(
      `map/fiveline/${index + 1}.jpg`,
      (fineness) =>
        sheet(
          WINDOW.width,
          WINDOW.height,
          (ctx) => boardPage(ctx, lands[index], WINDOW.height, GROUND, GRID_WIDTH),
          fineness,
        ),
      82,
    ),
});
