/** `general/<res>_wait` and `_attack` of every talisman, as frame animations, and its picture `icon/talisman/<res>`. */
import { sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { rowsOf } from '../figures/cast';
import { talisman, talismanIcon } from '../figures/looks/talismans';
import { buildFigure } from '../figures/rig/build';
import { frameFiles } from '../figures/world';
import { maker } from '../maker';

const ICON = 140;

export default maker<{ res: string; type: number; pos: number }>({
  // Unary plus turns the text of `type` and `pos` into numbers, so an empty cell would arrive in
  // `make` as 0.
  jobs: () =>
    rowsOf('talisman', 'res').map(({ res, type, pos }) => ({
      name: res,
      args: { res, type: +type, pos: +pos },
    })),
  make({ res, type, pos }) {
    const built = buildFigure(res, talisman(type, pos));
    // Both animations reuse the one built figure; `files('wait', 10)` for `res` 7 asks for
    // `general/7_wait`.
    const files = (animation: string, count: number) =>
      frameFiles(built, `general/${res}_${animation}`, { animation, count, scale: 1, dirs: 5 });
    const icon = twins(`icon/talisman/${res}.png`, (fineness) =>
      sheet(ICON, ICON, (ctx) => talismanIcon(ctx, ICON, type, pos), fineness),
    );
    // Spreading merges the three sets of files by path, and a path that occurred twice would keep
    // its last content.
    return { ...files('wait', 10), ...files('attack', 8), ...icon };
  },
});
