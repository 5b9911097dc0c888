/** The mounts that are fashions. */
import { curveThrough, ellipse, fill, GOLD, line, paint, VERMILION } from '../../art/kit/brush';
import { paintShadow } from '../hero/drapery';
import { type BirdSpecies, bird } from '../monsters/bird';
import { HERON } from '../monsters/birds';
import { carp } from '../monsters/carp';
import { bonesAt } from '../monsters/creature';
import { key, poseByName } from '../monsters/named';
import { layer } from '../rig/layers';
import type { Ctx, Figure, Motion } from '../rig/types';

/**
 * `x` is about the middle of the seat and `y` the top of the cloth, which hangs some 50 below. The
 * border is a stroke of 9 on the cloth's own outline, so 4.5 of it falls inside. The seat comes
 * second and hides the cloth's upper edge.
 */
function saddle(ctx: Ctx, x: number, y: number) {
  const cloth = `M${x - 34} ${y}Q${x} ${y - 12} ${x + 30} ${y - 2}L${x + 28} ${y + 42}Q${x} ${y + 54} ${x - 32} ${y + 44}Z`;
  paint(ctx, cloth, VERMILION, { pattern: () => line(ctx, cloth, GOLD, 9) });
  paint(
    ctx,
    `M${x - 36} ${y - 18}Q${x} ${y + 2} ${x + 30} ${y - 20}Q${x + 32} ${y + 12} ${x} ${y + 12}T${x - 36} ${y - 18}Z`,
    '#8A4A2E',
  );
  paint(ctx, ellipse(x - 2, y + 29, 8), GOLD);
}

/**
 * The spread is shallow: `head` replaces the heron's head as a whole, so a field left out here is
 * not taken from the heron.
 */
const GOOSE: BirdSpecies = {
  ...HERON,
  lift: 0,
  head: {
    at: [58, -206],
    eyes: [[64, -210, 10]],
    // The beak and its knob go first, and the head then covers their roots.
    paint(ctx, { coat, beak }) {
      paint(ctx, 'M78-218C96-216 116-206 120-196C112-186 92-186 76-190Z', beak);
      paint(ctx, ellipse(82, -224, 11), beak);
      paint(ctx, ellipse(58, -206, 29, 27), coat, { dark: 0.16 });
    },
  },
  neck(ctx, { coat }) {
    // Ends at (54, -202), well inside the head's radius of 29 around (58, -206), so the two join
    // without a gap.
    const way = curveThrough([
      [32, -108],
      [46, -146],
      [44, -176],
      [54, -202],
    ]);
    line(ctx, way, '#7A6A7A', 38);
    line(ctx, way, coat, 34);
    line(ctx, 'M28-152Q46-142 63-152', VERMILION, 7);
    paint(ctx, ellipse(58, -140, 8), GOLD);
  },
  front: (ctx) => saddle(ctx, -18, -138),
};

/** A rocking horse of green bamboo. */
function bambooHorse(): Figure {
  // The last stroke is a dash of 0.1 every 30.1, which leaves short marks for the joints of the
  // cane. The dash belongs to the context, so it must be emptied again or later strokes would be
  // broken up too.
  const cane = (ctx: Ctx, way: string, width: number, colour = '#6FBF5A') => {
    line(ctx, way, '#24502E', width + 4);
    line(ctx, way, colour, width);
    ctx.setLineDash([0.1, 30]);
    line(ctx, way, '#C8E89A', width * 0.7);
    ctx.setLineDash([]);
  };
  // A root is the leaf's base and then its tip. For -70, -122, -126, -150 one side bends through
  // (-118, -144) and the other returns through (-82, -136).
  const leaves = (ctx: Ctx, roots: number[][]) => {
    for (const [x, y, toX, toY] of roots)
      paint(ctx, `M${x} ${y}Q${toX + 8} ${y - 22} ${toX} ${toY}Q${x - 12} ${toY + 14} ${x} ${y}Z`, '#3F9150');
  };
  // Painted from back to front: the darker far legs, near legs, rocker, tail, mane, then the
  // trunk, whose width of 42 hides the tops of the legs at -104.
  const body = (ctx: Ctx) => {
    cane(ctx, 'M-34-104L-44-26M44-104L66-30', 13, '#4E9A48');
    cane(ctx, 'M-52-104L-68-26M30-104L46-20', 15);
    cane(ctx, 'M-108-40Q0 22 112-44', 13, '#D8B060');
    leaves(ctx, [
      [-70, -122, -126, -150],
      [-70, -118, -134, -112],
      [-70, -112, -116, -78],
    ]);
    leaves(ctx, [
      [52, -216, 4, -214],
      [46, -194, -2, -186],
      [40, -170, -4, -158],
    ]);
    // Trunk and neck are one bent cane, so no seam shows between them.
    cane(ctx, 'M-56-114L36-116L62-196', 42);
    paint(ctx, 'M50-222L52-258L76-226Z', '#4E9A48');
    paint(
      ctx,
      'M40-206C44-238 84-238 98-218L134-186C144-168 124-152 108-160L58-174C44-180 38-192 40-206Z',
      '#8FD06A',
    );
    line(ctx, 'M112-204L94-166Q50-130 14-140', VERMILION, 5);
    fill(ctx, ellipse(78, -205, 8, 10), '#34202E');
    fill(ctx, ellipse(76, -209, 3), '#FFFFFF');
    fill(ctx, ellipse(126, -178, 3), '#24502E');
    saddle(ctx, -16, -134);
  };
  // Swings from `-turn` to `turn` in half the time, and the loop leads back. `rock(700, 10, 16)`
  // starts tilted by -10 and lifted by 16, and is down at +10 after 350.
  const rock = (lasts: number, turn: number, hop: number): Motion => ({
    lasts,
    loops: true,
    keys: [key(0, { body: { turn: -turn, y: -hop } }), key(lasts / 2, { body: { turn, y: 0 } })],
  });
  return {
    bones: bonesAt({ body: ['all', 0, -40] }),
    strands: [],
    layers: [
      layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 96), { coarse: 3, rimless: true }),
      layer('body', 'body', body),
    ],
    rest: {},
    pose: poseByName,
    motions: { wait: rock(1600, 5, 0), move: rock(700, 10, 16) },
  };
}

/** By the fashion's `resources`. */
export const FASHION_MOUNTS: Record<number, () => Figure> = {
  // The entries are functions, so a figure is built when asked for. A number without an entry
  // gives undefined, though the type does not say so.
  101: () =>
    bird(GOOSE, { coat: '#FFFBF2', breast: '#FFFFFF', tips: '#DCD6DC', beak: '#F58A2A', iris: '#3E94D0' }),
  102: bambooHorse,
  103: () => carp({ patch: '#E8402E', fin: '#FFD25A' }),
};
