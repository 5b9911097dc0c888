/** The depot's cabinet under its own roof, and the light that falls on the chosen thing. */
import { CABINET } from '../../../src/layouts/league/leaguedepotUI';
import {
  type Context,
  fill,
  GOLD,
  innerEdge,
  line,
  linear,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  TRIM,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { writeGold } from '../kit/text';
import { eaves } from '../land/landmarks';
import { area } from '../parts/area';
import { rays, scrollHead, waves } from '../parts/ornament';
import { lacquer } from '../parts/palette';
import type { Pictures } from '../picture';
import { jar, lantern } from '../scenes/houses';

/**
 * The measures are the layout's own, so a change of CABINET moves the painted niches and planks
 * along with it.
 */
const { width, height, left, top, niche, shelf, plank } = CABINET;
const WOOD = '#9A4A30';
const FLAT = { shadeWidth: 0.1 };

/**
 * The empty niche and the light of the chosen one share this outline, so the light covers the
 * niche exactly. It starts 6 down and is shelf - plank - 6 high, so its foot stands right where
 * the plank begins. The corners are round at the top and nearly square at the bottom.
 */
const nicheShape = () => roundedBox(5, 6, niche - 10, shelf - plank - 6, [26, 26, 2, 2]);

function emptyNiche(ctx: Context) {
  const shape = nicheShape();
  fill(ctx, shape, radial(ctx, niche / 2, 110, 120, [lacquer.pale, lacquer.middle, lacquer.night]));
  within(ctx, shape, () => waves(ctx, area(0, 110, niche, 60), withAlpha(TRIM, 0.14), 26));
  placed(ctx, { x: niche / 2, y: 84 }, () => scrollHead(ctx, 1.3, withAlpha(TRIM, 0.25)));
  // The inner shadow comes after the waves and the scroll, so it darkens them too and they seem to
  // lie deep in the niche.
  innerEdge(ctx, shape, 'rgba(20,4,24,.7)', { right: 3, down: 7, blur: 8 });
  outline(ctx, shape, GOLD, 2);
}

/**
 * Drawn around x 0, with the caller moving it to the middle of the cabinet.
 */
function roof(ctx: Context) {
  eaves(ctx, 96, width / 2 - 10, 200, 74, '#28607A', 1);
  // The ribs fan out from the ridge: the middle one falls straight, while the outermost goes from
  // x 192 at the top to 256 at the eaves, y 96.
  for (let rib = -8; rib <= 8; rib++)
    line(ctx, `M${rib * 24} 26Q${rib * 25} 70 ${rib * 32} 96`, withAlpha('#0E2438', 0.4), 3);
  paint(ctx, 'M-216 4Q-208 16-190 16H190Q208 16 216 4L210 28H-210Z', GOLD, { light: 0.5 });
  // The name board must follow the ribs, which would otherwise run across it. It spans y 54 to
  // 122, so the writing at 88 sits in its middle.
  paint(ctx, roundedBox(-104, 54, 208, 68, 8), lacquer.middle, { contour: 4, contourColour: TRIM });
  writeGold(ctx, '聚宝阁', 0, 88, 44, { align: 'center', spread: 6 });
  for (const x of [-236, -160, 160, 236]) lantern(ctx, x, 118, 1.4);
}

export default {
  'leaguedepotUI/cabinet.png': {
    width,
    height,
    draw(ctx) {
      // The plinth begins where the second of the two shelves ends; the jars are placed from here.
      const plinth = top + 2 * shelf;
      paint(ctx, roundedBox(12, 96, width - 24, height - 104, 6), WOOD, FLAT);
      // Two rows of four niches. Each row gets its plank after its niches, at the very height
      // where their outlines end.
      for (const y of [top, top + shelf]) {
        for (let place = 0; place < 4; place++) placed(ctx, { x: left + place * niche, y }, emptyNiche);
        paint(ctx, roundedBox(6, y + shelf - plank, width - 12, plank - 2, 5), '#B8743A', FLAT);
      }
      paint(ctx, roundedBox(4, height - 18, width - 8, 14, 5), '#6A3430', FLAT);
      for (const [x, size] of [
        [58, 1.7],
        [106, 1.25],
        [width - 58, 1.7],
        [width - 106, 1.25],
      ])
        jar(ctx, x, plinth + 68, size);
      // The roof is painted last, because its eaves and lanterns hang down over the back wall,
      // which starts at y 96.
      placed(ctx, { x: width / 2 }, roof);
    },
  },
  'leaguedepotUI/chosen.png': {
    width: niche,
    height: shelf - plank,
    // The picture is as large as one niche without its plank, so laid on a niche's upper left
    // corner it meets the painted outline.
    draw(ctx) {
      const shape = nicheShape();
      fill(ctx, shape, linear(ctx, [0, 0, 0, shelf - plank], ['#8A3A3A', '#E8A04A']));
      within(ctx, shape, () => rays(ctx, niche / 2, 112, [130, 100], 0.6));
      outline(ctx, shape, '#FFF3B0', 4);
    },
  },
} satisfies Pictures;
