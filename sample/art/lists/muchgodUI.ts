/** The market's melting pot, in the ring on which the things to recycle lie. */
import { KILN } from '../../../src/layouts/modules/muchgodUI/publicUIUI';
import { flames, glow, STUFF } from '../../effects/light';
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  glowing,
  line,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  TRIM,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { area } from '../parts/area';
import { corners, goldRim, rays, waves } from '../parts/ornament';
import { lacquer } from '../parts/palette';
import type { Pictures } from '../picture';

const BRONZE = '#3F8A7A';

/**
 * Drawn around (0, 0) from back to front. The shadow, flames, handles and legs come before the
 * body, so the bronze covers whatever of them it overlaps, and the gold rim then covers the body's
 * upper edge.
 */
function pot(ctx: Context) {
  fill(ctx, ellipse(0, 92, 104, 14), withAlpha('#1E0A24', 0.5));
  placed(ctx, { y: -26 }, () => flames(ctx, STUFF.fire, 0.3, 96, 96, 5));
  // A stretch of -1 mirrors the handle and the leg to the left side; stretchY is given as 1 so
  // that they stay upright.
  for (const to of [-1, 1])
    placed(ctx, { stretchX: to, stretchY: 1 }, () => {
      // The same curve twice: dark at 14 wide, then gold at 9, which leaves a contour of 2.5 on
      // either side.
      line(ctx, 'M74-4C116-10 116-52 84-46', '#5A3418', 14);
      line(ctx, 'M74-4C116-10 116-52 84-46', GOLD, 9);
      paint(ctx, 'M38 50L68 36C74 62 62 74 76 92H50C50 74 42 68 38 50Z', GOLD);
    });
  paint(ctx, 'M-76-22C-104 34-60 72 0 72C60 72 104 34 76-22Z', BRONZE, {
    light: 0.4,
    pattern: () => waves(ctx, area(-90, 36, 180, 40), withAlpha(TRIM, 0.5), 24),
  });
  paint(ctx, roundedBox(-88, -34, 176, 20, 9), GOLD, { light: 0.5 });
  paint(ctx, ellipse(0, 22, 28), '#B23A30', { contourColour: TRIM, contour: 3 });
  write(ctx, '炼', 0, 22, 38, '#FFF3C8', { align: 'center', face: font.brush });
}

export default {
  'muchgodUI/kiln.png': {
    ...KILN,
    draw(ctx, { width, height }) {
      const shape = roundedBox(2, 2, width - 4, height - 4, 16);
      const [x, y] = [width / 2, height / 2];
      // The light, rays and rings are clipped to the card's rounded shape, so nothing spills over
      // its corners.
      within(ctx, shape, () => {
        fill(ctx, shape, radial(ctx, x, y, 380, ['#A8503E', lacquer.middle, lacquer.night]));
        rays(ctx, x, y, [330, 240], 0.25);
        glow(ctx, x, y - 40, 150, '#FFB25A', 0.7);
        // The glowing ring and the fainter one after it share a centre, the second 14 smaller in
        // both directions.
        glowing(ctx, '#FFB25A', 10, () => outline(ctx, ellipse(x, y, 236, 160), withAlpha(TRIM, 0.7), 3));
        outline(ctx, ellipse(x, y, 222, 146), withAlpha(TRIM, 0.3), 1.4);
        // The pot stands 14 below the rings' centre, since its flames and handles rise above its
        // own origin.
        placed(ctx, { x, y: y + 14 }, pot);
      });
      // The rim is drawn outside the clip on purpose: a line lies half on either side of its path,
      // and within the clip its outer half would be lost.
      outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 3);
      corners(ctx, area(6, 6, width - 12, height - 12));
    },
  },
} satisfies Pictures;
