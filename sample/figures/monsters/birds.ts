/** Winged species. Bodies are alike; heads, wings and tails tell them apart. */
import {
  curveThrough,
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  VERMILION,
} from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import { type BirdColours, type BirdPainter, type BirdSpecies, spot } from './bird';

/**
 * Makes a painter for one upright feather rooted near (0, 0). The tip colour is measured from the
 * feather's own height, so a new shape needs no numbers of its own.
 */
const feather =
  (shape: string, vein?: string): BirdPainter =>
  (ctx, { coat, tips }) =>
    paint(ctx, shape, coat, {
      light: 0.35,
      pattern(_, { top, height }) {
        ctx.fillStyle = withAlpha(tips, 0.85);
        // Colours the upper 40 per cent: SHORT_TAIL runs from -78 to 6, so its tips end at about
        // -44. The strip is 160 wide, more than the widest feather made here, so one width serves
        // them all.
        ctx.fillRect(-80, top, 160, height * 0.4);
        if (vein) folds(ctx, vein, coat, 2);
      },
    });

const SHORT_TAIL = feather('M-12 6C-22-24-20-56-6-78C12-58 20-24 12 6Z', 'M0 0V-64');

/**
 * Here size is the half width of the head and long is how far the beak stands out beyond it. The
 * heron's beak ends at 62 + 25 + 66 = 153. The numbers must agree with the species' head.at, which
 * places the bones, or the head would turn about the wrong point.
 */
function plainHead(
  ctx: Ctx,
  { coat, breast, beak }: BirdColours,
  x: number,
  y: number,
  size: number,
  long: number,
) {
  // The beak is rooted inside the head, at 0.7 of its half width, and painted before it. The head
  // then covers the root and no seam shows.
  paint(
    ctx,
    `M${x + size * 0.7} ${y - size * 0.36}C${x + size + long * 0.4} ${y - size * 0.3} ${x + size + long * 0.8} ${y} ${x + size + long} ${y + size * 0.3}C${x + size + long * 0.4} ${y + size * 0.5} ${x + size} ${y + size * 0.5} ${x + size * 0.6} ${y + size * 0.46}Z`,
    beak,
    {
      contour: 1.6,
    },
  );
  // The slit of the beak also starts under the head and stops at 0.72 of the beak's length, short
  // of the tip.
  line(
    ctx,
    `M${x + size * 0.8} ${y + size * 0.14}L${x + size + long * 0.72} ${y + size * 0.26}`,
    darken(beak, 0.4),
    1.8,
  );
  paint(ctx, ellipse(x, y, size, size * 0.94), coat, { light: 0.35 });
  // A cheek in the breast colour, set low and forward. It must follow the head, which would cover
  // it.
  fill(ctx, ellipse(x + size * 0.2, y + size * 0.42, size * 0.66, size * 0.4), withAlpha(breast, 0.85));
}

/** A neck as thick as a brush stroke, from the breast to the head. */
const neck =
  (points: [number, number][], width: number): BirdPainter =>
  (ctx, { breast, coat }) => {
    // Three strokes share one path: a dark one for the rim, the neck itself and a thin shine. At
    // width 22 they measure 26, 22 and 5.5, so the rim shows by 2 on either side.
    const way = curveThrough(points);
    line(ctx, way, darken(coat, 0.55), width + 4);
    line(ctx, way, breast, width);
    line(ctx, way, withAlpha(lighten(breast, 0.6), 0.6), width * 0.25);
  };

/**
 * Runs from inside the breast to just under the middle of the head. Body and head are layered over
 * the neck, so both of its blunt ends are hidden.
 */
const S_NECK = neck(
  [
    [34, -108],
    [58, -142],
    [42, -182],
    [60, -216],
  ],
  22,
);

export const HERON: BirdSpecies = {
  head: {
    at: [62, -222],
    // The crest sweeps back from the head to x -52. As a layer behind the head it hides its root
    // there, yet still turns with the head bone.
    behind(ctx, { tips }) {
      paint(ctx, 'M50-236C16-252-24-244-52-222C-20-226 16-226 48-222Z', tips, { contour: 1.5 });
    },
    paint: (ctx, colours) => plainHead(ctx, colours, 62, -222, 25, 66),
    eyes: [[66, -226, 9]],
  },
  neck: S_NECK,
  tail: SHORT_TAIL,
  fan: [-104, -88, -72],
  lift: 34,
};

/** Red on its crown, and always in the middle of a poem. */
export const CRANE: BirdSpecies = {
  ...HERON,
  head: {
    ...HERON.head,
    behind: undefined,
    // Place and eyes come from the heron, so the same 62, -222 and 25 are repeated here and must
    // change together with them. Only the beak is shorter, 58 in place of 66. Setting behind to
    // undefined is what takes the heron's crest away.
    paint(ctx, colours) {
      plainHead(ctx, colours, 62, -222, 25, 58);
      // The red cap lies on the skull, so it comes after the head.
      paint(ctx, 'M42-236C48-252 74-254 82-238C70-232 54-230 42-236Z', VERMILION, { contour: 1.4 });
    },
  },
  tail: feather('M-14 6C-30-20-34-60-18-96C-10-84-4-84 2-96C20-70 22-20 12 6Z'),
};

export const ROOSTER: BirdSpecies = {
  head: {
    at: [50, -170],
    // The comb lies behind the head, which covers its lower edge.
    behind(ctx) {
      paint(
        ctx,
        'M22-186C18-206 28-214 36-208C36-224 50-228 56-214C62-226 78-222 76-206C86-208 92-198 84-186Z',
        VERMILION,
      );
    },
    // There is no neck layer here. The hackles belong to the head's picture and turn stiffly with
    // it, and they come first so that the head lies over them.
    paint(ctx, colours) {
      paint(
        ctx,
        'M10-124C8-150 18-180 40-186C66-186 78-160 74-126C56-112 28-112 10-124Z',
        lighten(colours.coat, 0.2),
        { light: 0.4 },
      );
      plainHead(ctx, colours, 50, -170, 27, 22);
      // The red lobe hangs below the beak and is painted last, over the cheek and the hackles.
      paint(ctx, 'M70-152C82-150 84-132 76-122C66-128 62-144 70-152Z', VERMILION, { contour: 1.4 });
    },
    eyes: [[54, -174, 10.5]],
  },
  tail: feather(
    'M-10 8C-40-20-54-76-30-138C-8-158 18-150 30-132C6-128-8-96 14 6Z',
    'M-2 0C-24-40-24-90 0-132',
  ),
  fan: [-78, -54, -30, -6],
};

export const RAVEN: BirdSpecies = {
  head: {
    at: [50, -156],
    // Although they lie on the breast, the beads belong to the head bone and swing with it. This
    // layer comes after the body, so they stay visible.
    behind(ctx) {
      // She collects whatever shines.
      for (const [x, y, colour] of [
        [22, -108, '#FFD66B'],
        [36, -100, '#8FDDF5'],
        [50, -98, '#F2705C'],
        [63, -102, '#FFD66B'],
      ] as const)
        paint(ctx, ellipse(x, y, 7), colour, { contour: 1.5 });
    },
    paint: (ctx, colours) => plainHead(ctx, colours, 50, -156, 33, 38),
    eyes: [[58, -162, 11]],
  },
  tail: SHORT_TAIL,
  fan: [-112, -92, -72],
  flies: true,
};

const SUN = '#FFC24A';

/** The three-legged one that carries the sun, when it is awake. */
export const SUNBIRD: BirdSpecies = {
  head: {
    at: [50, -160],
    behind(ctx) {
      paint(ctx, ellipse(44, -164, 52), SUN, { light: 0.6, dark: 0.1 });
      // Fourteen rays of 25.7 degrees make 359.8, which closes the circle with no gap to be seen.
      // They begin 56 from the middle, just outside the disc's radius of 52, and must share its
      // centre at (44, -164).
      for (let ray = 0; ray < 14; ray++)
        placed(ctx, { x: 44, y: -164, turn: ray * 25.7 }, () =>
          paint(ctx, 'M-7-56L0-78L7-56Z', '#F08A3C', { contour: 1.2 }),
        );
    },
    paint(ctx, colours) {
      plainHead(ctx, colours, 50, -160, 31, 28);
      paint(ctx, 'M40-188C34-206 44-220 40-232C52-222 54-212 60-226C66-212 64-198 62-188Z', VERMILION, {
        contour: 1.4,
      });
    },
    eyes: [[56, -164, 11]],
  },
  tail: feather('M-12 6C-34-40-30-100-8-150C-2-136 4-136 8-146C26-100 24-30 12 6Z', 'M0 0V-130'),
  fan: [-112, -86, -60],
  flies: true,
};

export const PEACOCK: BirdSpecies = {
  head: {
    at: [60, -206],
    // Four plumes spring from one point on the crown, 20 degrees apart. Each is painted upright
    // and turned, with the gold ball over the end of its stalk.
    behind(ctx, { tips }) {
      for (const turn of [-34, -14, 6, 26])
        placed(ctx, { x: 54, y: -222, turn }, () => {
          line(ctx, 'M0 0V-30', darken(tips, 0.4), 3);
          paint(ctx, ellipse(0, -34, 6), GOLD, { contour: 1.3 });
        });
    },
    paint: (ctx, colours) => plainHead(ctx, colours, 60, -206, 23, 20),
    eyes: [[65, -210, 9.5]],
  },
  neck: neck(
    [
      [34, -106],
      [54, -138],
      [48, -172],
      [59, -200],
    ],
    26,
  ),
  // The stalk goes first and runs to -118, so that the blade, which starts at -96, covers its end.
  // The rings of the eye are laid from large to small, each 2 lower than the last. Eight of these
  // feathers stand 22 degrees apart.
  tail(ctx, { coat, tips }) {
    line(ctx, 'M0 0V-118', darken(coat, 0.3), 4);
    paint(ctx, 'M0-96C-34-112-38-160 0-184C38-160 34-112 0-96Z', coat, { light: 0.35 });
    paint(ctx, ellipse(0, -142, 17, 20), GOLD, { contour: 1.2 });
    spot(ctx, 0, -140, 11, tips);
    spot(ctx, 0, -138, 5.5, '#2A2050');
  },
  fan: [-116, -94, -72, -50, -28, -6, 16, 38],
  lift: 10,
};

/** It hatches a stone and nobody can talk it out of it. */
export const BROODER: BirdSpecies = {
  head: {
    at: [48, -158],
    paint(ctx, colours) {
      plainHead(ctx, colours, 48, -158, 33, 26);
      paint(ctx, 'M18-176C20-198 46-206 70-194C54-190 36-186 18-176Z', '#C9705A', { contour: 1.5 });
    },
    eyes: [[55, -160, 11]],
  },
  tail: SHORT_TAIL,
  fan: [-100, -80],
  // The stone comes before the nest so that the rim hides its foot, and the twigs come last. All
  // of it stays on the ground while the bird above it moves.
  front(ctx) {
    paint(ctx, ellipse(34, -52, 24, 20), '#A9A0A0', { light: 0.5 });
    folds(ctx, 'M24-60L32-52L28-44', '#8A8088', 2);
    paint(ctx, 'M-96-46C-60-34 60-34 92-48C92-16 62 4-2 4C-66 4-96-14-96-46Z', '#A9825A', { dark: 0.45 });
    // The minus signs stand in the text of the path, so the numbers after them must stay positive:
    // they never fall below 16 and 2. Twig 0 runs from (-88, -34) to (-58, -20), twig 11 from (77,
    // -16) to (85, -2).
    for (let twig = 0; twig < 12; twig++)
      line(
        ctx,
        `M${-88 + twig * 15}-${34 - (twig % 3) * 9}L${-58 + twig * 13}-${20 - (twig % 4) * 6}`,
        twig % 2 ? '#6A4A30' : '#D2AE7A',
        3,
      );
  },
};

export const BUTTERFLY: BirdSpecies = {
  head: {
    at: [40, -152],
    behind(ctx) {
      // Both feelers end exactly where the two gold balls are set, so ends and balls must be moved
      // together.
      for (const feeler of ['M44-176C50-206 70-220 90-218', 'M34-178C30-208 40-228 58-236'])
        line(ctx, feeler, '#5A2A4A', 3.4);
      spot(ctx, 90, -218, 6, GOLD);
      spot(ctx, 58, -236, 6, GOLD);
    },
    // Paints its own round face, because plainHead would give it a beak.
    paint(ctx, { breast }) {
      paint(ctx, ellipse(40, -154, 30, 28), breast, { light: 0.4 });
      fill(ctx, ellipse(26, -144, 7, 5), withAlpha('#F2705C', 0.5));
      fill(ctx, ellipse(60, -144, 6, 5), withAlpha('#F2705C', 0.5));
    },
    eyes: [
      [32, -156, 10],
      [56, -156, 8.5],
    ],
  },
  body(ctx, { breast, coat }) {
    paint(ctx, 'M20-132C44-130 46-96 30-70C18-48-6-40-22-48C-14-70-6-112 20-132Z', mix(breast, coat, 0.4), {
      pattern: () =>
        folds(ctx, 'M-4-96C10-88 26-88 38-96M-12-76C0-68 16-68 28-74M-18-58C-8-52 4-52 12-58', coat, 3),
    });
  },
  wing(ctx, { coat, tips }) {
    paint(
      ctx,
      'M4-112C-10-170-70-214-124-204C-146-170-120-120-66-108C-110-104-122-60-96-36C-60-28-16-60 4-112Z',
      coat,
      {
        light: 0.4,
        pattern() {
          fill(
            ctx,
            'M-160-220L-96-200C-120-170-108-136-72-112C-104-96-108-66-92-44L-150-20Z',
            withAlpha(tips, 0.9),
          );
          // Each eye spot is a pale disc with a red one of half its size on top, so the largest
          // measures 17 and 8.5.
          for (const [x, y, size] of [
            [-72, -160, 17],
            [-50, -130, 9],
            [-66, -70, 13],
          ]) {
            spot(ctx, x, y, size, '#FFF0C0');
            spot(ctx, x, y, size * 0.5, '#C23A6E');
          }
        },
      },
    );
  },
  // A species must have a tail and a fan, so this one gets a single small dot.
  tail: (ctx, { breast }) => paint(ctx, ellipse(0, -4, 5), breast, { contour: 1 }),
  fan: [-90],
  flies: true,
};

/** Built of paper and bamboo; the line is gone, and nobody tells it what to do. */
export const KITE: BirdSpecies = {
  ...RAVEN,
  head: {
    at: [50, -150],
    // The raven lends nothing but its flying, as head, wing, tail and fan are all replaced. The
    // diamond is centred on head.at, and its two spars run from corner to corner through that
    // point.
    paint(ctx, colours) {
      paint(ctx, 'M18-150L50-186L86-150L50-112Z', colours.coat, { light: 0.4 });
      line(ctx, 'M50-186V-112M18-150H86', darken(colours.coat, 0.4), 2.4);
      paint(ctx, 'M82-154L112-142L80-138Z', colours.beak, { contour: 1.5 });
    },
    eyes: [
      [40, -152, 10],
      [66, -152, 8.5],
    ],
  },
  // The spars start near (-2, -108), where the wing turns, and spread to the tips, so they swing
  // with the cloth from one root.
  wing(ctx, { coat, tips }) {
    paint(ctx, 'M10-124L-112-176L-84-112L-120-84L-66-72L-60-44L14-92Z', coat, {
      light: 0.4,
      pattern() {
        fill(ctx, 'M-130-190L-60-140L-78-60L-140-60Z', withAlpha(tips, 0.85));
        line(ctx, 'M8-112L-108-172M8-106L-116-86M4-98L-62-48', darken(coat, 0.4), 2.6);
      },
    });
  },
  tail(ctx, { tips }) {
    line(ctx, 'M0 0C14-40-14-70 0-110C8-130-4-140 0-150', darken(tips, 0.3), 3.4);
    // Three bows are tied 42 apart along the string. They are painted after it, so each knot
    // covers the string.
    for (const y of [-46, -88, -130])
      paint(ctx, `M-14 ${y - 8}L0 ${y}L-14 ${y + 8}ZM14 ${y - 8}L0 ${y}L14 ${y + 8}Z`, tips, {
        contour: 1.2,
      });
  },
  fan: [-112, -80],
};
