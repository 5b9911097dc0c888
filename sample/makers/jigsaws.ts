/** `icon/jigsaw/t<map><fragment>.png`: every jigsaw piece in small. */
import { PIECE } from '../../src/layouts/modules/jigsawUI/jigsawUIUI';
import { FRAGMENTS, MAPS } from '../../src/protocol/travel';
import { type Context, placed, sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { drawPiece } from '../art/scenes/jigsaws';
import { maker } from '../maker';

/**
 * Makes a job for each map, and from it a small square icon for each fragment.
 */
const SIDE = 92;
const RIM = 6;

function iconOf(map: number, fragment: number) {
  // A piece with knobs on both sides spans side + 2 × knob; side 160 and knob 12 would give 92 /
  // 184 = 0.5.
  const draw = (ctx: Context) =>
    placed(ctx, { stretchX: SIDE / (PIECE.side + 2 * PIECE.knob) }, () => drawPiece(ctx, map, fragment, RIM));
  return twins(`icon/jigsaw/t${map}${fragment}.png`, (fineness) => sheet(SIDE, SIDE, draw, fineness));
}

export default maker<number>({
  jobs: () => MAPS.map((map) => ({ name: `jigsaw${map}`, args: map })),
  make: (map) => Object.assign({}, ...FRAGMENTS.map((fragment) => iconOf(map, fragment))),
});
