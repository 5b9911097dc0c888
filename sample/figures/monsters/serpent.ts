/** Long ones: snakes that rear up from their coils, and dragons that swim through the air. */
import { curveThrough, ellipse, fill, GOLD, line, paint, placed, TRIM, VERMILION } from '../../art/kit/brush';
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
  const left: Point[] = [];
  const right: Point[] = [];
  points.forEach(([x, y], index) => {
    const [before, after] = [points[Math.max(0, index - 1)], points[Math.min(points.length - 1, index + 1)]];
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]);
    const side: Point = [-(after[1] - before[1]) / length, (after[0] - before[0]) / length];
    const width = widthAt(index / (points.length - 1));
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

const SPINE = '46,-146 4,-112 -46,-136 -96,-176 -146,-160 -196,-112 -232,-118';
const WIDTHS = (share: number) => 30 * (1 - share) ** 0.7 + 4;

function paintLength(ctx: Ctx, { colours: [coat], belly, mane }: DragonColours) {
  const joints = pointsOf(SPINE);
  const fine = smooth(joints);
  for (let at = 2; at < fine.length - 2; at += 3) {
    const [x, y] = fine[at];
    const [before, after] = [fine[at - 1], fine[at + 1]];
    const turn = (Math.atan2(after[1] - before[1], after[0] - before[0]) * 180) / Math.PI + 180;
    const size = WIDTHS(at / fine.length);
    placed(ctx, { x, y, turn }, () =>
      paint(
        ctx,
        `M-${size * 0.5}-${size * 0.7}C-${size * 0.7}-${size * 1.3}-${size * 0.9}-${size * 1.5}-${size * 1.2}-${size * 1.7}C-${size * 0.3}-${size * 1.7} ${size * 0.4}-${size * 1.2} ${size * 0.5}-${size * 0.7}Z`,
        mane,
        {
          contour: 1.3,
        },
      ),
    );
  }
  paint(ctx, band(fine, WIDTHS), coat, { light: 0.35 });
  fill(
    ctx,
    band(fine, (share) => WIDTHS(share) * 0.42, 1.1),
    belly,
  );
  for (let at = 1; at < fine.length - 1; at += 1) {
    const [x, y] = fine[at];
    const size = WIDTHS(at / fine.length) * 0.34;
    line(
      ctx,
      `M${x - size} ${y - size}Q${x + size} ${y} ${x - size} ${y + size}`,
      withAlpha(darken(coat, 0.4), 0.6),
      1.8,
    );
  }
  const [tipX, tipY] = joints[joints.length - 1];
  paint(
    ctx,
    `M${tipX + 8} ${tipY + 4}C${tipX - 20} ${tipY + 26} ${tipX - 40} ${tipY + 18} ${tipX - 56} ${tipY + 22}C${tipX - 44} ${tipY + 4} ${tipX - 48} ${tipY - 8} ${tipX - 64} ${tipY - 22}C${tipX - 36} ${tipY - 20} ${tipX - 14} ${tipY - 18} ${tipX + 8} ${tipY - 6}Z`,
    mane,
  );
}

/** More points between the joints, so that the body has no corners. */
function smooth(joints: Point[]): Point[] {
  const fine: Point[] = [];
  for (let index = 0; index < joints.length - 1; index++)
    for (let step = 0; step < 6; step++) fine.push(onCurve(joints, index, step / 6));
  return [...fine, joints[joints.length - 1]];
}

function paintHead(ctx: Ctx, { colours: [coat], belly, mane }: DragonColours) {
  for (const lock of [
    'M40-182C2-196-18-190-46-206C-26-170-2-152 30-146Z',
    'M36-164C2-166-20-152-50-156C-24-128 6-122 36-128Z',
    'M44-142C20-134 4-118-20-112C8-98 36-106 54-120Z',
  ])
    paint(ctx, lock, mane, { light: 0.35 });
  for (const horn of [
    'M50-192C36-220 10-232-12-232C4-222 16-206 30-182Z',
    'M76-196C72-226 52-246 30-252C42-236 48-216 56-190Z',
  ])
    paint(ctx, horn, '#F6E4B8', { dark: 0.45 });
  paint(
    ctx,
    'M30-156C30-186 58-204 86-198C104-194 110-182 126-180C148-180 166-168 166-152C164-136 146-130 128-130C112-112 80-104 58-114C40-122 30-138 30-156Z',
    coat,
    { light: 0.35 },
  );
  paint(ctx, 'M60-122C92-122 120-130 160-142C154-132 142-129 128-128C114-110 84-104 64-112Z', belly, {
    contour: 1.3,
  });
  for (const [x, y] of [
    [134, -138],
    [116, -133],
  ])
    paint(ctx, `M${x}-${-y}L${x + 4} ${y + 14}L${x + 9} ${y - 1}Z`, '#FFFBEA', { contour: 1, shade: 0 });
  fill(ctx, ellipse(152, -164, 5, 3.6), darken(coat, 0.55));
  paint(ctx, ellipse(150, -176, 10, 8), lighten(coat, 0.2), { contour: 1.4 });
  paint(ctx, 'M62-198C72-214 92-216 104-204C94-198 76-194 62-198Z', mane, { contour: 1.4 });
}

const CLAW = (ctx: Ctx, { colours: [coat] }: DragonColours) => {
  line(ctx, 'M30-122L22-84L34-66', darken(coat, 0.5), 18);
  line(ctx, 'M30-122L22-84L34-66', coat, 13);
  for (const turn of [-40, 0, 40])
    placed(ctx, { x: 35, y: -64, turn }, () => paint(ctx, 'M-4-4L0 16L5-4Z', '#FFF4D8', { contour: 1.3 }));
};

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
  const hung = hangingFrom(strands);
  const features: Features = {
    eyes: [[92, -172, 12]],
    iris: colours.iris,
    skin: colours.colours[0],
    brow: 'stern',
  };
  const layers: Layer[] = [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 120), { coarse: 3, rimless: true }),
    layer('cloud', 'cloud', (ctx) => paintCloud(ctx, { cloud: '#F3E6D8' }), { alpha: 1 }),
    layer('farFin', 'farFin', (ctx) =>
      placed(ctx, { x: 30, y: 4 }, () =>
        CLAW(ctx, { ...colours, colours: [darken(colours.colours[0], 0.15)] }),
      ),
    ),
    layer('farWhisker', 'body', (ctx) => paintWhisker(ctx, 'M158-168C180-188 206-176 216-146'), {
      rimless: true,
      ...hung('farWhisker', 4, 4),
    }),
    layer('length', 'body', (ctx) => paintLength(ctx, colours), soft(hanging(strands[0], 1.2), 14, 5)),
    layer('nearFin', 'nearFin', (ctx) => CLAW(ctx, colours)),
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

export const dragonColours = (own: ThingColours, mane: string): DragonColours => ({
  ...own,
  mane,
  belly: mix(lighten(own.colours[0], 0.6), '#FFE9B0', 0.5),
});
