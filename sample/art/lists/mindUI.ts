/** The garden of the mind: a hut on an island at first, and one thing more with every stage. */
import { GARDEN, gardenSkin } from '../../../src/layouts/modules/roleUI/mindUI/loose';
import { glow } from '../../effects/light';
import { type Context, ellipse, paint, placed } from '../kit/brush';
import { pine } from '../land/ground';
import { gate, hall, pagoda } from '../land/landmarks';
import { crane, skyLantern } from '../land/sky';
import { rays } from '../parts/ornament';
import type { Pictures } from '../picture';
import { blossom, cottage, jar, lantern } from '../scenes/houses';

const JADE = { wall: '#F0DDC0', roof: '#2F8578' };
const GILDED = { wall: '#B23A30', roof: '#D69A36' };

/** From back to front: the first and last stage at which a thing stands there. */
const things: [from: number, until: number, draw: (ctx: Context) => void][] = [
  [10, 10, (ctx) => rays(ctx, 0, -150, [190, 150], 0.8)],
  [1, 10, (ctx) => glow(ctx, 0, -100, 190, '#FFE9A0', 0.5)],
  [1, 10, island],
  [6, 8, (ctx) => pagoda(ctx, 150, -22, 1.1, 3, JADE)],
  [9, 10, (ctx) => pagoda(ctx, 160, -22, 1.1, 5, GILDED)],
  [8, 10, (ctx) => pagoda(ctx, -150, -22, 0.95, 3, JADE)],
  [10, 10, (ctx) => pagoda(ctx, 0, -50, 1.4, 4, GILDED)],
  [3, 7, (ctx) => pine(ctx, -150, -20, 0.9, -1)],
  [1, 3, (ctx) => cottage(ctx, 0, -8, 2.3)],
  [4, 6, (ctx) => hall(ctx, 0, -10, 1.25, JADE)],
  [7, 10, (ctx) => hall(ctx, 0, -10, 1.45, GILDED)],
  [3, 5, (ctx) => cottage(ctx, 150, -10, 1.2)],
  [2, 10, (ctx) => blossom(ctx, -190, 8, 1.4)],
  [5, 10, (ctx) => gate(ctx, 0, 26, 0.72)],
  [1, 4, (ctx) => jar(ctx, -96, 10, 1.1)],
  [4, 10, (ctx) => blossom(ctx, 200, 10, 1.1, '#FFD98C')],
  [2, 10, (ctx) => lanterns(ctx, 104)],
  [7, 10, (ctx) => crane(ctx, 90, -250, 1.6)],
  [9, 10, (ctx) => skyLantern(ctx, -86, -260, 0.9)],
];

/**
 * The table above names this function before it is declared, which works because function
 * declarations are hoisted; an arrow function in a constant would fail there.
 */
function island(ctx: Context) {
  paint(ctx, 'M-244 0L-218 46L-150 66L-70 80L40 76L150 68L214 44L244 0Z', '#7C7098');
  paint(ctx, ellipse(0, 0, 246, 42), '#6CA86C', { light: 0.4 });
  // The three steps grow as they come nearer: their centres lie at y 6, 19 and 32, and their half
  // widths are 24, 29 and 34.
  for (const step of [0, 1, 2])
    paint(ctx, ellipse(step * 4 - 4, 6 + step * 13, 24 + step * 5, 5), '#EFE0C0', { contour: 0.8 });
}

function lanterns(ctx: Context, apart: number) {
  for (const x of [-apart, apart]) {
    // The post is painted first and the lantern over it, once on each side of the middle.
    paint(ctx, `M${x - 2} 26V-24h4V26Z`, '#4A2A34', { contour: 0 });
    lantern(ctx, x, -28, 1.3);
  }
}

/**
 * Returns a drawing for one stage, in the form that placed calls with the context.
 */
const garden = (stage: number) => (ctx: Context) => {
  // Both bounds count, and the order of the table is the order of painting, so later things cover
  // earlier ones. Stage 3 shows the glow, island, pine, both cottages, one blossom, the jar and
  // the lanterns. Things that share a spot must have ranges that follow on without overlap: in the
  // middle the cottage stands for 1 to 3, the jade hall for 4 to 6 and the gilded one from 7.
  for (const [from, until, draw] of things) if (stage >= from && stage <= until) draw(ctx);
};

/**
 * Stages are counted from 1, hence the index + 1. No range in the table goes beyond 10, so a
 * larger GARDEN.stages would add pictures with nothing on them until the table grows too.
 */
export default Object.fromEntries(
  Array.from({ length: GARDEN.stages }, (_, index) => [
    gardenSkin(index + 1),
    {
      width: GARDEN.width,
      height: GARDEN.height,
      // The origin lies 84 above the bottom edge. The island reaches down to 80 below the origin,
      // so 4 remain free beneath it.
      draw: (ctx: Context) => placed(ctx, { x: GARDEN.width / 2, y: GARDEN.height - 84 }, garden(index + 1)),
    },
  ]),
) satisfies Pictures;
