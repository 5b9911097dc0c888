/** The sutra route: one landscape over three pages, whose end meets its beginning, and the stations on its road. */
import {
  backgroundSkin,
  type PageKind,
  ROUTE,
  STATION,
  stations,
} from '../../../src/layouts/copyUI/sutraUI/sutraUIUI';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  Path2D,
  type Point,
  paint,
  placed,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { distance, mist, range } from '../land/hills';
import { gate, hall, pagoda } from '../land/landmarks';
import { cloud, crane, sun } from '../land/sky';
import { area } from '../parts/area';
import { label, medal, type Picture, type Pictures } from '../picture';
import { grass, trail, trees } from '../scenes/trail';

/**
 * Paints one long landscape, three pages wide, and cuts each page's background out of it. The
 * stations' positions are first brought into the coordinates of the whole landscape, where they
 * set the road and the trees. Hills and road are drawn three times, one landscape length apart, so
 * that the right end runs on into the left. The page pictures call the same drawing and differ
 * only in how far they shift it.
 */
const KINDS: PageKind[] = [1, 2, 3];
const LENGTH = ROUTE.width * KINDS.length;
const HORIZON = 290;

/**
 * Moves the stations of each page by the pages before it, so page 3 adds two widths, and lifts
 * them by 8. Pages and stations keep their order, which is the order in which the road joins them.
 */
const stops = KINDS.flatMap((kind) =>
  stations[kind].map(([x, y]): Point => [x + (kind - 1) * ROUTE.width, y - 8]),
);
/** With the neighbours before and after it, so that what crosses an end comes in at the other. */
const LAPS = [-LENGTH, 0, LENGTH];

function hills(ctx: Context) {
  for (const [colours, base, height, cut] of [
    [distance.far, HORIZON - 20, 230, 'pillar'],
    [distance.middle, HORIZON + 24, 180, 'dome'],
  ] as const) {
    // chanceOf is called anew with the same base for each lap, so the three ranges start from the
    // same arguments and a hill cut off at one end goes on at the other.
    for (const left of LAPS)
      placed(ctx, { x: left }, () =>
        range(ctx, chanceOf(base), { left: 0, right: LENGTH, base, height }, colours, {
          count: 17,
          cut,
          trees: 2,
        }),
      );
    // The mist lies on the foot of its own range before the next, nearer one is drawn over it.
    mist(ctx, base - 10, 80, LENGTH, '#FFF0D0', 0.7);
  }
}

function land(ctx: Context) {
  fillBox(
    ctx,
    0,
    0,
    LENGTH,
    ROUTE.height,
    linear(ctx, [0, 0, 0, HORIZON], ['#5E8CB4', '#F3D2AC', '#FFEFCC']),
  );
  sun(ctx, 520, 84, 44);
  for (const [index, x] of [150, 880, 1250, 1640, 1980].entries())
    cloud(ctx, x, 50 + (index % 2) * 40, 0.9, '#FFF6E4', 0.85);
  hills(ctx);
  for (const x of [330, 1080, 1800]) crane(ctx, x, 70, 0.5);
  const turf = new Path2D(`M-10 ${ROUTE.height + 10}`);
  // The edge swings by 12 about the horizon, between 278 and 302, once in 540. The ends of the
  // landscape meet at the same height only while LENGTH is a whole multiple of 540.
  for (let x = -10; x <= LENGTH + 10; x += 10) turf.lineTo(x, HORIZON + Math.sin((x * Math.PI) / 270) * 12);
  turf.lineTo(LENGTH + 10, ROUTE.height + 10);
  fill(ctx, turf, linear(ctx, [0, HORIZON, 0, ROUTE.height], ['#A6CC86', '#66A46C', '#3A7A6C']));
  line(ctx, turf, withAlpha('#FFE6A6', 0.85), 2);
  grass(ctx, chanceOf(90), area(0, HORIZON + 24, LENGTH, ROUTE.height - HORIZON));
  // With all laps the road passes through both ends instead of stopping at the first and last
  // station.
  trail(
    ctx,
    LAPS.flatMap((left) => stops.map(([x, y]): Point => [x + left, y])),
    28,
  );
  // Trees go to the other side of the road: a stop at y 500 gets them at 340, one at 400 gets them
  // at 590.
  trees(
    ctx,
    stops.map(([x, y]) => [x, y > 450 ? 340 : 590]),
    0.85,
  );
}

const background = (kind: PageKind): Picture => ({
  ...ROUTE,
  // Page 1 is not shifted, page 2 moves the landscape one width to the left, page 3 two.
  draw: (ctx) => placed(ctx, { x: (1 - kind) * ROUTE.width }, land),
});

const station = (draw: (ctx: Context) => void): Picture => ({
  ...STATION,
  // The origin is the middle of the ground, 16 above the lower edge; the ellipse takes 14 of that,
  // so 2 stay free.
  draw: (ctx) =>
    placed(ctx, { x: STATION.width / 2, y: STATION.height - 16 }, () => {
      paint(ctx, ellipse(0, 0, 60, 14), '#D9CDBE');
      draw(ctx);
    }),
});

export default {
  ...Object.fromEntries(KINDS.map((kind) => [backgroundSkin(kind), background(kind)])),
  'sutraUI/jz1.png': station((ctx) => gate(ctx, 0, 2, 0.78)),
  'sutraUI/jz2.png': station((ctx) => pagoda(ctx, 0, 2, 0.78, 3, { wall: '#E8C890', roof: '#A8402E' })),
  'sutraUI/jz3.png': station((ctx) => hall(ctx, 0, 2, 0.6, { wall: '#B23A30', roof: '#D69A36' })),
  'sutraUI/bz.png': medal('scroll-unfurled', 'jade', '', 50),
  'sutraUI/bt1.png': label('困难', 'hot', 34),
  'sutraUI/gk1.png': medal('crossed-swords', 'grey', '', 40),
  'sutraUI/gk2.png': medal('check-mark', 'jade', '', 40),
} satisfies Pictures;
