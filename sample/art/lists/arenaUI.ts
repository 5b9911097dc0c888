/** The arena: two fighters on a carpeted ring, between drums and under a line of lanterns. */
import { RING } from '../../../src/layouts/copyUI/arenaUI/arenamainUIUI';
import { glow } from '../../effects/light';
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  line,
  outline,
  paint,
  placed,
  roundedBox,
  TRIM,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { backdrop } from '../land/backdrop';
import { area } from '../parts/area';
import { rays, waves } from '../parts/ornament';
import type { Pictures } from '../picture';
import { stand } from '../scenes/heroes';
import { lantern } from '../scenes/houses';

const RED = '#C23A2E';
const WOOD = '#7A4428';

/**
 * Here foot is the y of the lower end; the gold knob sits on top and adds to the height.
 */
function post(ctx: Context, x: number, foot: number, height: number) {
  paint(ctx, roundedBox(x - 7, foot - height, 14, height, 4), RED);
  paint(ctx, ellipse(x, foot - height - 5, 11), GOLD);
}

/** A war drum on its stand, whose feet are at the origin. */
function drum(ctx: Context, sign: string) {
  // The crossed legs come first, so that the barrel hides their upper ends.
  line(ctx, 'M-34 0L14-70M34 0L-14-70M-26-14H26', WOOD, 9);
  paint(ctx, ellipse(0, -88, 50), RED);
  paint(ctx, ellipse(0, -88, 38), '#F6DFAE');
  // Sixteen nails at 22.5 degrees make a full circle. At 44 from the middle they sit on the red
  // rim, between the skin's radius of 38 and the barrel's 50.
  for (let nail = 0; nail < 16; nail++)
    placed(ctx, { y: -88, turn: nail * 22.5 }, () => fill(ctx, ellipse(0, 44, 2.4), TRIM));
  write(ctx, sign, 0, -88, 48, '#9A2E2A', { align: 'center', face: font.brush });
}

/**
 * Painted from back to front: rear posts, ropes, carpet, front wall, and last the front posts,
 * which cover the ends of the ropes.
 */
function ring(ctx: Context) {
  for (const x of [170, 550]) post(ctx, x, 252, 78);
  // Each rope is tied to the front posts 38 lower than to the rear ones, which gives the ring its
  // depth.
  for (const y of [190, 214])
    line(
      ctx,
      `M112 ${y + 38}Q146 ${y + 30} 170 ${y}Q360 ${y + 18} 550 ${y}Q574 ${y + 30} 608 ${y + 38}`,
      TRIM,
      4,
    );
  paint(ctx, 'M160 246H560L630 312H90Z', RED, {
    pattern: () => {
      outline(ctx, 'M172 253H548L602 305H118Z', TRIM, 2.4);
      outline(ctx, ellipse(360, 279, 120, 20), withAlpha(TRIM, 0.7), 2.4);
      glow(ctx, 360, 270, 190, '#FFC070', 0.45);
    },
  });
  paint(ctx, 'M90 312H630L640 380H80Z', '#8E7680', {
    pattern: () => waves(ctx, area(80, 322, 560, 60), withAlpha(TRIM, 0.35), 26),
  });
  paint(ctx, roundedBox(84, 308, 552, 10, 4), GOLD);
  for (const x of [112, 608]) post(ctx, x, 310, 98);
}

/**
 * Skin and height come from the layout's RING, so the picture follows when the layout changes
 * them.
 */
export default {
  [RING.skin]: {
    width: 720,
    height: RING.height,
    // The order is the depth: landscape, lanterns, ring, drums, then the fighters. Their y of 292
    // lies on the carpet, which goes from 246 to 312.
    draw(ctx, { width, height }) {
      backdrop(ctx, width, height, { hour: 'dusk', seed: 121, horizon: 0.72, landmark: 'none' });
      rays(ctx, 360, 200, [330, 230], 0.4);
      line(ctx, 'M110-4Q160 60 220 44M610-4Q560 60 500 44', WOOD, 2);
      for (const x of [160, 560]) lantern(ctx, x, 62, 1.3);
      ring(ctx);
      placed(ctx, { x: 46, y: 340, stretchX: 0.86 }, () => drum(ctx, '比'));
      placed(ctx, { x: 674, y: 340, stretchX: 0.86 }, () => drum(ctx, '武'));
      stand(ctx, { who: '1180', x: 262, y: 292, scale: 0.56 });
      stand(ctx, { who: '1250', x: 458, y: 292, scale: 0.56, flip: true, time: 500 });
    },
  },
} satisfies Pictures;
