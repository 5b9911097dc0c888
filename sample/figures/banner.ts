/**
 * The band that sweeps over a fight before a great skill: the caster's head and the skill's name lie on it, to the
 * left of its middle and above the origin.
 */
import { ellipse, fill, GOLD, line, linear, paint, TRIM } from '../art/kit/brush';
import { withAlpha } from '../art/kit/colour';
import { bonesAt } from './monsters/creature';
import { key, poseByName } from './monsters/named';
import { layer } from './rig/layers';
import type { Ctx, Figure, Motion } from './rig/types';

const MIDDLE = -74;

function paintBand(ctx: Ctx) {
  const band = `M-320 ${MIDDLE - 30}C-160 ${MIDDLE - 48} 140 ${MIDDLE - 46} 306 ${MIDDLE - 26}L280 ${MIDDLE + 2}L306 ${MIDDLE + 30}C140 ${MIDDLE + 48}-160 ${MIDDLE + 46}-320 ${MIDDLE + 28}L-292 ${MIDDLE}Z`;
  paint(ctx, band, '#9A2430', {
    contour: 2.4,
    fill: linear(
      ctx,
      [-320, 0, 306, 0],
      [withAlpha('#52294A', 0.2), '#7A1F38', '#C23A34', '#7A1F38', withAlpha('#52294A', 0.2)],
    ),
    shade: 0.5,
  });
  for (const [y, bend] of [
    [MIDDLE - 34, -8],
    [MIDDLE + 34, 8],
  ])
    line(
      ctx,
      `M-300 ${y + 2}C-150 ${y + bend} 130 ${y + bend} 290 ${y + 4}`,
      linear(ctx, [-300, 0, 290, 0], [withAlpha(TRIM, 0), TRIM, '#FFF6CF', TRIM, withAlpha(TRIM, 0)]),
      3,
    );
}

function paintSparks(ctx: Ctx) {
  for (let spark = 0; spark < 26; spark++) {
    const x = -300 + ((spark * 83) % 590);
    const y = MIDDLE + Math.sin(spark * 2.3) * 46;
    const long = 14 + (spark % 5) * 9;
    line(
      ctx,
      `M${x} ${y}H${x + long}`,
      withAlpha(spark % 3 ? '#FFD27A' : '#FFF6D8', 0.85),
      1.4 + (spark % 3),
    );
    fill(ctx, ellipse(x + long, y, 2.6), GOLD);
  }
}

/** Comes in from one side, drifts on and is gone before it would have to come back. */
const sweep = (way: 1 | -1): Motion => ({
  lasts: 1200,
  loops: true,
  keys: [
    key(0, {
      band: { x: -620 * way, wide: 0.6, alpha: 0 },
      sparks: { x: -700 * way, alpha: 0, wide: way - 1 },
    }),
    key(130, {
      band: { x: 14 * way, wide: 0.16, alpha: 1 },
      sparks: { x: -60 * way, alpha: 1, wide: way - 1 },
    }),
    key(210, { band: { x: 0, wide: 0.18 } }),
    key(1100, {
      band: { x: 16 * way, wide: 0.2, alpha: 1 },
      sparks: { x: 120 * way, alpha: 0.8, wide: way - 1 },
    }),
    key(1190, { band: { x: 300 * way, alpha: 0 }, sparks: { x: 300 * way, alpha: 0 } }),
  ],
});

export const banner = (): Figure => ({
  bones: bonesAt({ band: ['all', 0, MIDDLE], sparks: ['all', 0, MIDDLE] }),
  strands: [],
  layers: [
    layer('band', 'band', paintBand, { rimless: true, alpha: 1, coarse: 1.3 }),
    layer('sparks', 'sparks', paintSparks, { rimless: true, alpha: 1, coarse: 1.6 }),
  ],
  rest: {},
  pose: poseByName,
  // Enemies come from the right, one's own from the left.
  motions: { action1: sweep(-1), action2: sweep(1) },
});
