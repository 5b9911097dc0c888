/** Long ones: snakes that rear up from their coils, and dragons that swim through the air. */
import {
  curveThrough,
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  TRIM,
  VERMILION,
} from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import { onCurve } from '../rig/geometry';
import { layer, soft } from '../rig/layers';
import { hanging } from '../rig/mesh';
import { withStrands } from '../rig/strands';
import type { Ctx, Figure, Layer, Point } from '../rig/types';
import { paintCloud, paintWater, SWIMMER, SWIMMING_REST, swimming } from './carp';
import { creature, hangingFrom, pointsOf, strandOf } from './creature';
import { atFullLength, onItsSide } from './falls';
import { eyesShown, type Features, only } from './features';
import type { Thing, ThingColours } from './thing';

/** A band along points that changes its width on the way; `lift` moves it to one side. */
function band(points: Point[], widthAt: (share: number) => number, lift = 0) {
  // One side is gathered forwards and the other backwards, so that joined they run out along the
  // band and home again as a single closed outline.
  const left: Point[] = [];
  const right: Point[] = [];
  points.forEach(([x, y], index) => {
    // The direction at a point comes from its two neighbours, and at either end from the end point
    // itself and its one neighbour. The band needs at least two points, and these two must not
    // coincide, as their distance is the divisor below.
    const [before, after] = [points[Math.max(0, index - 1)], points[Math.min(points.length - 1, index + 1)]];
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]);
    const side: Point = [-(after[1] - before[1]) / length, (after[0] - before[0]) / length];
    const width = widthAt(index / (points.length - 1));
    // The width is measured from the middle to an edge, and `lift` shifts both edges without
    // changing the distance between them. With a width of 10 and a lift of -0.9 the edges lie 1 to
    // this side and 19 to the other.
    left.push([x + side[0] * (width + lift * width), y + side[1] * (width + lift * width)]);
    right.unshift([x - side[0] * (width - lift * width), y - side[1] * (width - lift * width)]);
  });
  return curveThrough([...left, ...right], true, 0.9);
}

/* ---- snakes ---- */

export const SNAKE: Thing = {
  alive: true,
  dies: atFullLength,
  rams: true,
  stands: 60,
  // Painted from back to front: the tail, the wide lower coil, the narrower one that rests on it,
  // the neck, and the head over the neck's end.
  body(ctx, { colours: [coat, pale] }) {
    const ring = (y: number, width: number, shade: number) =>
      paint(ctx, ellipse(-6, y, width, 25), darken(coat, shade), {
        light: 0.35,
        pattern() {
          for (let x = -width; x < width; x += 26) fill(ctx, ellipse(x, y - 4, 8, 12), withAlpha(pale, 0.6));
        },
      });
    // The tip of the tail looks out and listens.
    paint(ctx, 'M-70-40C-110-40-130-64-132-98C-116-80-100-70-72-66Z', coat);
    ring(-28, 96, 0.08);
    ring(-58, 74, 0);
    const neck = pointsOf('-14,-62 -30,-108 -8,-150 28,-178 40,-204');
    paint(
      ctx,
      band(neck, (share) => 27 - share * 7),
      coat,
      { light: 0.35 },
    );
    // The pale stripe has 0.45 of the neck's width and is pushed to one side. At the bottom, where
    // the neck measures 27 from the middle, the stripe ends about 23 out and so keeps inside it.
    fill(
      ctx,
      band(neck, (share) => (27 - share * 7) * 0.45, -0.9),
      pale,
    );
    paint(
      ctx,
      'M4-206C2-240 36-258 68-252C100-248 128-232 132-214C126-196 92-186 60-184C26-182 6-190 4-206Z',
      coat,
      { light: 0.4 },
    );
    paint(ctx, 'M36-194C70-190 108-196 130-212C122-198 92-184 62-183C48-183 40-188 36-194Z', pale, {
      contour: 0,
      lit: 0,
    });
    line(ctx, 'M128-208C140-202 146-206 156-214M140-203C150-200 156-198 162-192', VERMILION, 3.4);
    fill(ctx, ellipse(122, -220, 2.6), darken(coat, 0.6));
  },
  face: {
    eyes: [
      [58, -224, 12],
      [92, -226, 10],
    ],
    brow: 'stern',
  },
  limbs: {},
  top: -240,
  portrait: [60, -210, 170],
};

/** Wound round a pillar that it took for a waist. */
export const PYTHON: Thing = {
  ...SNAKE,
  dies: onItsSide(84),
  // The pillar is painted first, so the coils lie over it. Its shift holds only inside `placed`;
  // the snake keeps its own position, and with it the eyes inherited from `SNAKE` still fit.
  body(ctx, colours) {
    placed(ctx, { x: -34 }, () => {
      paint(ctx, 'M-34-20V-238H34V-20Z', '#B04A3A', { light: 0.35 });
      paint(ctx, 'M-46-26H46V0H-46Z', '#A9A0A0');
      paint(ctx, 'M-44-250H44V-232H-44Z', GOLD);
    });
    SNAKE.body(ctx, colours);
  },
};

/* ---- dragons ---- */

export interface DragonColours extends ThingColours {
  mane: string;
  belly: string;
}

/**
 * Runs from the neck to the tip of the tail, as `WIDTHS` expects. The painted body and the `spine`
 * strand that bends it both read this string, so they can't drift apart.
 */
const SPINE = '46,-146 4,-112 -46,-136 -96,-176 -146,-160 -196,-112 -232,-118';
/** From the shoulder over the elbow to the wrist. */
const FORELEG = 'M24-128C8-104 18-86 34-72';
/**
 * Half the thickness of the body: 46 at the neck, about 30 halfway and 5 at the tip. The added 5
 * keeps the tail from ending in nothing.
 */
const WIDTHS = (share: number) => 41 * (1 - share) ** 0.72 + 5;

/** A bent leg with four claws; `way` goes from the shoulder over the elbow to the wrist. */
function paintClaw(ctx: Ctx, coat: string, way: string, [x, y]: Point, hair: string) {
  // Three strokes along one path, each narrower: the dark one shows 2.5 on either side as a
  // contour, and the last is a shine down the middle.
  line(ctx, way, darken(coat, 0.55), 25);
  line(ctx, way, coat, 20);
  line(ctx, way, withAlpha(lighten(coat, 0.45), 0.6), 5);
  paint(
    ctx,
    `M${x - 8} ${y - 14}C${x - 24} ${y - 16} ${x - 34} ${y - 6} ${x - 46} ${y - 10}C${x - 36} ${y + 8} ${x - 16} ${y + 8} ${x - 4} ${y + 2}Z`,
    hair,
    {
      contour: 1.3,
    },
  );
  // The claws spread round the point that the caller gives, not round the end of `way`. Whoever
  // bends the leg must move both, as with `FORELEG`, which ends at 34,-72 while its claws sit at
  // 36,-66.
  for (const turn of [-66, -28, 8, 44])
    placed(ctx, { x, y, turn }, () => {
      paint(ctx, 'M-7-6C-8 8-5 14 0 18C6 14 8 6 7-6Z', coat, { contour: 1.4 });
      paint(ctx, 'M-5 13C-5 22-1 28 4 33C7 26 7 18 5 13Z', '#FFF4D8', { contour: 1.2 });
    });
}

function paintLength(ctx: Ctx, { colours: [coat], belly, mane }: DragonColours) {
  const joints = pointsOf(SPINE);
  const fine = smooth(joints);
  // Looks one point back and one ahead, so it holds for inner points only; the loops below keep
  // away from both ends. The spine runs to the left, which alone would give 180 degrees and turn
  // the shapes upside down; the added 180 sets them upright.
  const turnAt = (at: number) => {
    const [before, after] = [fine[at - 1], fine[at + 1]];
    return (Math.atan2(after[1] - before[1], after[0] - before[0]) * 180) / Math.PI + 180;
  };
  // Goes from the tail to the neck, so each tuft lies over the one behind it. With 37 points `at`
  // runs 34, 32, 30 down to 2, and the test for multiples of 4 makes every other tuft darker.
  for (let at = fine.length - 3; at > 1; at -= 2) {
    const size = WIDTHS(at / fine.length);
    placed(ctx, { x: fine[at][0], y: fine[at][1], turn: turnAt(at), stretchX: size / 30 }, () =>
      paint(ctx, 'M16-20C14-42-2-54-34-62C-22-48-24-34-18-18Z', at % 4 ? mane : darken(mane, 0.12), {
        contour: 1.4,
        light: 0.35,
      }),
    );
  }
  // The hind leg comes before the body, which then covers the top of the thigh.
  paintClaw(ctx, darken(coat, 0.14), 'M-78-150C-62-126-84-112-72-92', [-70, -88], mane);
  const whole = band(fine, WIDTHS);
  paint(ctx, whole, coat, {
    light: 0.3,
    dark: 0.45,
    pattern() {
      // Scales, smaller towards the tail; plates below.
      for (let at = 1; at < fine.length - 1; at++) {
        const size = WIDTHS(at / fine.length);
        placed(ctx, { x: fine[at][0], y: fine[at][1], turn: turnAt(at), stretchX: size / 30 }, () => {
          for (const [y, x] of [
            [-22, 0],
            [-9, 5],
            [4, 0],
          ])
            line(
              ctx,
              `M${x + 4} ${y - 6}Q${x - 11} ${y} ${x + 4} ${y + 6}`,
              withAlpha(mix(coat, TRIM, 0.6), 0.75),
              2,
            );
        });
      }
      // Along this spine a negative lift points down. The strip reaches from about 0.2 to 1.05 of
      // the body's half width below the middle, so it meets the lower edge. It covers scales that
      // stray into the belly, and the plate lines must come after it.
      fill(
        ctx,
        band(fine, (share) => WIDTHS(share) * 0.42, -1.5),
        belly,
      );
      for (let at = 1; at < fine.length - 1; at++) {
        const size = WIDTHS(at / fine.length);
        placed(ctx, { x: fine[at][0], y: fine[at][1], turn: turnAt(at), stretchX: size / 30 }, () =>
          line(ctx, 'M2 9C-3 16-3 24 2 34', withAlpha(darken(belly, 0.4), 0.6), 2.4),
        );
      }
    },
  });
  const [tipX, tipY] = joints[joints.length - 1];
  placed(ctx, { x: tipX, y: tipY }, () => {
    const plume =
      'M14-8C-8-22-18-48-52-52C-42-38-44-30-38-22C-56-26-70-16-90-22C-76-6-66 0-56 2C-68 10-74 22-88 28C-50 34-8 26 14 8Z';
    paint(ctx, plume, mane, { light: 0.35 });
    folds(ctx, 'M4-4C-14-14-26-30-38-42M2 0C-24-4-48-10-70-14M4 4C-22 14-46 18-68 22', mane, 2.4);
  });
}

/** More points between the joints, so that the body has no corners. */
function smooth(joints: Point[]): Point[] {
  const fine: Point[] = [];
  // Each span gives the shares 0 to 5/6 and leaves its end to the next one, so no joint occurs
  // twice; the last joint is added by hand. Seven joints become 6 times 6 and 1, or 37 points.
  for (let index = 0; index < joints.length - 1; index++)
    for (let step = 0; step < 6; step++) fine.push(onCurve(joints, index, step / 6));
  return [...fine, joints[joints.length - 1]];
}

function paintHead(ctx: Ctx, { colours: [coat], belly, mane }: DragonColours) {
  const deep = darken(mane, 0.14);
  // Mane and horns come before the skull, which hides their roots. The locks alternate between two
  // shades, so that they stay apart where they overlap.
  for (const [lock, colour] of [
    ['M52-196C14-222-30-212-66-236C-50-196-12-172 30-160Z', deep],
    ['M40-176C0-184-34-166-76-174C-46-138-2-134 36-144Z', mane],
    ['M44-158C14-150-6-128-42-120C-8-100 34-106 58-126Z', deep],
    ['M60-136C44-120 36-98 12-84C44-78 76-96 84-122Z', mane],
  ]) {
    paint(ctx, lock, colour, { light: 0.35 });
  }
  folds(ctx, 'M34-184C4-194-18-198-42-210M30-160C-4-160-24-156-50-160M46-142C22-132 8-120-14-112', mane, 2.6);
  for (const [beam, branch] of [
    [
      'M84-200C78-232 92-262 126-284C114-256 112-230 104-200Z',
      'M96-244C108-250 124-250 140-244C126-238 112-232 98-228Z',
    ],
    [
      'M52-196C32-228 34-262 58-296C58-262 66-232 78-204Z',
      'M46-248C30-256 18-270 14-288C28-276 42-268 54-262Z',
    ],
  ]) {
    // The branch goes first, so that the beam covers the place where it joins.
    paint(ctx, branch, '#EBCB88', { dark: 0.45 });
    paint(ctx, beam, '#F6E4B8', { dark: 0.5 });
  }
  // The lower jaw
  paint(ctx, 'M58-136C84-126 116-126 154-134C158-120 142-108 118-106C92-100 64-108 52-122Z', belly, {
    dark: 0.35,
  });
  // These teeth stand on the lower jaw and are painted before the upper head, which closes over
  // their tips. The upper teeth follow after the head and hang down in front of the jaw.
  for (const x of [128, 142])
    paint(ctx, `M${x}-131L${x + 5}-145L${x + 9}-132Z`, '#FFFBEA', { contour: 1, shade: 0 });
  paint(
    ctx,
    'M26-158C24-188 52-210 84-204C104-202 116-190 132-186C142-200 162-200 168-186C180-176 180-156 168-146C154-136 136-138 122-134C104-128 84-126 66-124C42-126 28-138 26-158Z',
    coat,
    {
      light: 0.35,
      pattern() {
        fill(ctx, 'M116-190C126-176 146-172 176-172V-210H116Z', withAlpha(lighten(coat, 0.4), 0.55));
        fill(ctx, 'M20-134C54-140 84-140 120-134L80-110H20Z', withAlpha(belly, 0.6));
        for (const [x, y] of [
          [44, -160],
          [56, -146],
          [40, -176],
          [70, -136],
        ])
          line(ctx, `M${x + 6} ${y - 8}Q${x - 10} ${y} ${x + 6} ${y + 8}`, withAlpha(TRIM, 0.7), 2);
      },
    },
  );
  for (const [x, y, size] of [
    [112, -136, 13],
    [130, -137, 9],
    [156, -141, 12],
  ])
    paint(ctx, `M${x - 5} ${y}L${x + 1} ${y + size}L${x + 6} ${y - 2}Z`, '#FFFBEA', { contour: 1, shade: 0 });
  fill(ctx, 'M152-166C158-174 168-172 170-164C164-160 156-160 152-166Z', darken(coat, 0.6));
  // Brows like flames
  paint(
    ctx,
    'M114-186C100-200 80-200 66-190C54-198 42-210 40-226C54-212 66-210 74-212C78-222 88-228 100-230C94-218 104-208 114-186Z',
    mane,
    {
      contour: 1.5,
      light: 0.4,
    },
  );
  paint(ctx, 'M70-124C62-106 70-92 60-76C82-84 94-100 94-118Z', mane, { contour: 1.4 });
}

function paintWhisker(ctx: Ctx, along: string) {
  line(ctx, along, '#8A4A1E', 4.6);
  line(ctx, along, TRIM, 2.8);
}

const HAIR = { stiff: 60, damp: 5, follow: 0.5, wind: 7, limit: 50, backLimit: 50 };

export function dragon(colours: DragonColours): Figure {
  const strands = [
    strandOf('spine', 'body', SPINE, {
      stiff: 40,
      damp: 4.5,
      follow: 0.85,
      hold: 0.9,
      wind: 5,
      limit: 30,
      backLimit: 30,
      half: 26,
      hem: 1,
      slack: 0,
    }),
    strandOf('nearWhisker', 'body', '150,-154 172,-118 154,-78', HAIR),
    strandOf('farWhisker', 'body', '158,-168 196,-176 216,-146', HAIR),
  ];
  // The layers below ask for their strand by name, so those names must match the ones above. The
  // body takes `strands[0]` instead, so the spine has to stay first.
  const hung = hangingFrom(strands);
  const features: Features = {
    eyes: [[94, -168, 14]],
    iris: colours.iris,
    skin: colours.colours[0],
    brow: 'stern',
  };
  // The order is from back to front: far leg and far whisker behind the body, near leg, head and
  // near whisker before it. The legs hang on the fin bones because skeleton, rest and motions are
  // the carp's. Each whisker is painted along the points of its strand, so a change to one needs
  // the same change to the other.
  const layers: Layer[] = [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 120), { coarse: 3, rimless: true }),
    layer('cloud', 'cloud', (ctx) => paintCloud(ctx, { cloud: '#F3E6D8' }), { alpha: 1 }),
    layer('farFin', 'farFin', (ctx) =>
      placed(ctx, { x: 30, y: 4 }, () =>
        paintClaw(ctx, darken(colours.colours[0], 0.15), FORELEG, [36, -66], colours.mane),
      ),
    ),
    layer('farWhisker', 'body', (ctx) => paintWhisker(ctx, 'M158-168C180-188 206-176 216-146'), {
      rimless: true,
      ...hung('farWhisker', 4, 4),
    }),
    layer('length', 'body', (ctx) => paintLength(ctx, colours), soft(hanging(strands[0], 1.2), 14, 5)),
    layer('nearFin', 'nearFin', (ctx) =>
      paintClaw(ctx, colours.colours[0], FORELEG, [36, -66], colours.mane),
    ),
    layer('head', 'body', (ctx) => paintHead(ctx, colours)),
    layer('eyes', 'face', only(eyesShown(features), 'open', 'fierce', 'shut', 'hurt'), { rimless: true }),
    layer('nearWhisker', 'body', (ctx) => paintWhisker(ctx, 'M150-154C176-142 176-104 154-78'), {
      rimless: true,
      ...hung('nearWhisker', 3, 5),
    }),
    layer('water', 'water', (ctx) => paintWater(ctx, { glow: colours.glow }), { rimless: true, alpha: 0 }),
  ];
  return creature({
    portrait: [84, -160, 200],
    bones: withStrands(SWIMMER, strands),
    strands,
    layers,
    rest: SWIMMING_REST,
    motions: swimming,
  });
}

/**
 * The belly is derived from the coat, the first of the thing's colours, so it follows the tint,
 * while the mane is the caller's choice and tells dragons of one tint apart.
 */
export const dragonColours = (own: ThingColours, mane: string): DragonColours => ({
  ...own,
  mane,
  belly: mix(lighten(own.colours[0], 0.6), '#FFE9B0', 0.5),
});
