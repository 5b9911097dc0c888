/** The wing of every rank. Each is larger than the last, and every few ranks bring a new ornament. */
import { ellipse, fill, GOLD, glowing, line, linear, paint, placed, TRIM } from '../../art/kit/brush';
import { chanceOf } from '../../art/kit/chance';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx, Painter } from '../rig/types';

type Cut = 'round' | 'leaf' | 'blade' | 'flame';

/** The colours of a feather's root and tip, and its cut. */
const PLUMAGE: [root: string, tip: string, cut: Cut][] = [
  ['#F6E2B8', '#C98A50', 'round'],
  ['#DDF2B0', '#4DAF52', 'leaf'],
  ['#FFFFFF', '#BFD8EC', 'round'],
  ['#FFF2F2', '#F27CA0', 'round'],
  ['#DAFBF4', '#1FA8C0', 'leaf'],
  ['#F4E4FF', '#9A5AE0', 'round'],
  ['#FFE08A', '#E0482C', 'leaf'],
  ['#FFFFFF', '#6FB4F4', 'blade'],
  ['#C8F58A', '#128A94', 'round'],
  ['#FFF6A8', '#5A48D0', 'blade'],
  ['#FFE9A0', '#E84A9C', 'flame'],
  ['#8FE4FF', '#3A2C9C', 'leaf'],
  ['#FFF07A', '#E8281C', 'flame'],
  ['#FFFFFF', '#38C8E0', 'blade'],
  ['#FFFDF0', '#FFAE1E', 'flame'],
];

/** The rank that brings each ornament. */
const FROM = {
  coverts: 3,
  gilding: 5,
  lowerPair: 7,
  glow: 8,
  eyes: 9,
  sparks: 10,
  streamers: 11,
  halo: 13,
  rays: 15,
};

/** A feather 100 long that points to the right. */
const CUTS: Record<Cut, string> = {
  round: 'M0 0C30-12 78-17 95-9C104-3 101 8 88 11C62 15 26 9 0 0Z',
  leaf: 'M0 0C30-14 70-14 102-8C80 14 36 14 0 0Z',
  blade: 'M0 0L60-11L104-6L72 11L40 8Z',
  flame: 'M0 0C26-14 52-4 72-11C84-15 94-18 104-24C100-8 92 0 82 4L92 6C64 20 28 12 0 0Z',
};

/** The leading edge, from the shoulder to the wrist. */
const ARM = 'M0 0Q30-96 104-112';
/**
 * The point at `share` of the way along `ARM`, by the formula of its quadratic curve: 60 and -192
 * are twice the control point (30, -96), and 104 and -112 are the end. A share of 0.5 gives (41,
 * -76). A change to `ARM` needs the same change here.
 */
const onArm = (share: number) => ({
  x: 60 * share * (1 - share) + 104 * share ** 2,
  y: -192 * share * (1 - share) - 112 * share ** 2,
});

/**
 * The star is drawn with points 1 from its middle, so `size` is its reach. The curves bend through
 * the middle, which makes the points thin.
 */
function sparkle(ctx: Ctx, x: number, y: number, size: number, colour: string) {
  glowing(ctx, colour, 6, () =>
    placed(ctx, { x, y, stretchX: size }, () =>
      fill(ctx, 'M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1Z', '#FFFDF0'),
    ),
  );
}

/** A `bare` wing has nothing above or below it: it grows on a mount. */
export function rankedWing(rank: number, bare = false): Painter {
  // Ranks 1 to 15 have plumage; another rank throws here, before anything is painted.
  const [root, tip, cut] = PLUMAGE[rank - 1];
  const has = (ornament: keyof typeof FROM) => rank >= FROM[ornament];
  // From 0.699 at rank 1 to 0.965 at rank 15, applied to the whole wing.
  const size = 0.68 + rank * 0.019;

  // The cuts are 100 long, hence `length / 100`. Width grows more slowly, so long feathers are
  // slimmer: length 150 stretches by 1.5 and 1.38, length 50 by 0.5 and 0.79.
  const feather = (
    ctx: Ctx,
    at: { x: number; y: number; turn: number },
    length: number,
    end: string,
    eyed = false,
  ) =>
    placed(ctx, { ...at, stretchX: length / 100, stretchY: 0.5 + length / 170 }, () => {
      paint(ctx, CUTS[cut], end, {
        fill: linear(ctx, [10, 0, 100, 0], [root, mix(root, end, 0.6), end]),
        contour: 1.1,
        shade: 0.35,
      });
      line(ctx, 'M8 0Q50-2 84-4', withAlpha('#FFFFFF', 0.55), 1.1);
      if (!eyed) return;
      fill(ctx, ellipse(78, -2, 8, 6), TRIM);
      fill(ctx, ellipse(79, -2, 4.6, 3.6), darken(tip, 0.3));
    });

  // Lays feathers from near the shoulder to the wrist. They turn from 58 to -34 and grow from 62%
  // to 100% of `longest`, so 150 starts at 93. `count` must be at least 2, or `share` becomes 0 /
  // 0.
  const row = (ctx: Ctx, count: number, longest: number, end: string, eyed = false) => {
    for (let index = 0; index < count; index++) {
      const share = index / (count - 1);
      const at = { ...onArm(0.16 + share * 0.84), turn: 58 - share * 92 };
      feather(ctx, at, longest * (0.62 + share * 0.38), end, eyed);
    }
  };

  function halo(ctx: Ctx) {
    const arc = 'M-16-195A112 112 0 0 1 104-44';
    glowing(ctx, TRIM, 12, () => line(ctx, arc, TRIM, 6));
    line(ctx, arc, '#FFFDF0', 2);
    if (!has('rays')) return;
    // Six rays, at 6 to 66. They turn about (0, -84), which is also the centre of the arc of
    // radius 112, and their bases at 116 stand just outside it.
    for (let turn = 6; turn < 70; turn += 12)
      placed(ctx, { y: -84, turn }, () => paint(ctx, 'M-6-116L0-140L6-116Z', TRIM, { contour: 1 }));
  }

  function streamers(ctx: Ctx) {
    // The numbers after a path repeat its end point, so that the feather can be placed there.
    // Change both together.
    for (const [way, x, y] of [
      ['M16 10C90 10 110 96 178 96', 178, 96],
      ['M10 16C56 50 50 126 112 136', 112, 136],
    ] as const) {
      line(ctx, way, darken(tip, 0.3), 7);
      line(ctx, way, root, 4);
      feather(ctx, { x: x - 14, y, turn: 4 }, 52, tip, true);
    }
  }

  function arm(ctx: Ctx) {
    const colour = has('gilding') ? GOLD : root;
    line(ctx, ARM, darken(has('gilding') ? GOLD : tip, 0.45), 15);
    line(ctx, ARM, colour, 12);
    line(ctx, ARM, lighten(colour, 0.5), 3);
    if (!has('gilding')) return;
    paint(ctx, 'M84-112C96-134 116-132 138-150C134-126 126-106 104-100Z', GOLD);
    // The jewels shrink towards the shoulder with `share`: radius 13 at the wrist, then 10.4 and
    // 7.5 from rank 10 on.
    for (const share of has('sparks') ? [1, 0.8, 0.58] : [1]) {
      const { x, y } = onArm(share);
      paint(ctx, ellipse(x, y, 13 * share), GOLD);
      paint(ctx, ellipse(x, y, 8 * share), tip, { light: 0.6 });
    }
  }

  return (ctx) =>
    placed(ctx, { stretchX: size }, () => {
      // The order from here on is back to front: halo, streamers and lower feathers lie behind the
      // main rows, and the arm comes after the rows to hide their roots.
      if (has('halo') && !bare) halo(ctx);
      if (has('streamers') && !bare) streamers(ctx);
      // The step in length includes the rank: at rank 7 the four measure 96, 113, 130 and 147.
      if (has('lowerPair') && !bare)
        for (let index = 0; index < 4; index++)
          feather(ctx, { x: 14, y: 4, turn: 62 - index * 15 }, 96 + index * (10 + rank), darken(tip, 0.1));
      // One more feather for every four ranks: 7 at rank 1, 8 at rank 4, 10 at rank 15.
      const primaries = () => row(ctx, 7 + Math.floor(rank / 4), 150, tip, has('eyes'));
      if (has('glow')) glowing(ctx, lighten(tip, 0.3), 12, primaries);
      // Painted again after the glow, so the feathers themselves are drawn sharp on top of it.
      primaries();
      if (has('coverts')) row(ctx, 7, 92, mix(root, tip, 0.55));
      // Shorter than the rows before it (50 against 92 and 150), so it covers their roots and
      // leaves their tips in view.
      row(ctx, 7, 50, mix(root, tip, 0.15));
      arm(ctx);
      // Made anew at each painting from the rank alone, so no state is carried from one painting
      // to the next. Made outside, the sequence would run on between paintings.
      const chance = chanceOf(rank);
      // Six sparkles at rank 10, eleven at rank 15, none below 10.
      for (let count = has('sparks') ? rank - 4 : 0; count > 0; count--)
        sparkle(ctx, 90 + chance() * 150, -180 + chance() * 270, 5 + chance() * 7, tip);
    });
}
