/**
 * A carp that swims above a cloud. Its spine and its veils are strands, so every turn of the head runs through to
 * the tail.
 */

import type { Shape } from '../../art/kit/brush';
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  linear,
  Path2D,
  paint,
  radial,
  TRIM,
  within,
} from '../../art/kit/brush';
import { darken, lighten, mix, shadeOf, withAlpha } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import { blinks } from '../rig/blinks';
import { withStrands } from '../rig/strands';
import type { Ctx, Figure, Layer, Motion, Point, Strand } from '../rig/types';
import { bonesAt, type ColourPainter, creature, hangingFrom, painted, strandOf } from './creature';
import { key } from './named';

/**
 * The colours of a plain carp. carp() lays a caller's choice over them, and the type is taken from
 * this object, so a colour added here can be overridden at once.
 */
const COLOURS = { skin: '#FFF4E4', patch: '#E2553C', fin: '#F6C9A4', glow: '#A4E9FF', cloud: '#F3E6D8' };

type Colours = typeof COLOURS;

/* ---- painting ---- */

const BODY =
  'M100-146C96-178 64-200 24-202C-18-204-58-184-90-152C-96-146-96-138-90-134C-60-110-20-98 20-101C62-104 94-120 100-146Z';

// Scales point to the tail and grow smaller towards it.
function paintScales(ctx: Ctx, colour: string) {
  // Twelve columns step 11 towards the tail and eleven rows step 13 down. The grid is larger than
  // the body, so it relies on being drawn as a pattern within the outline.
  for (let column = 0; column < 12; column++)
    for (let row = -5; row < 6; row++) {
      // Odd columns sit half a row lower, which makes the scales interlock: column 0 has one at
      // (34, -151), column 1 at (23, -144.5).
      const x = 34 - column * 11,
        y = -151 + row * 13 + (column % 2) * 6.5;
      // An open arc that bulges 12 towards the tail, 1 more than the step between columns, so
      // neighbouring columns touch.
      const scale = new Path2D(
        `M${x} ${y - 7}C${x - 9} ${y - 6} ${x - 12} ${y - 2} ${x - 12} ${y}C${x - 12} ${y + 2} ${x - 9} ${y + 6} ${x} ${y + 7}`,
      );
      line(ctx, scale, withAlpha(shadeOf(colour), 0.3), 1.2);
    }
}

/**
 * Builds the body up in a fixed order: patches, scales, a pale veil over the face, the blush and
 * at last the gill line. A step moved forward would be covered by those after it.
 */
function paintBody(ctx: Ctx, { skin, patch }: Colours) {
  paint(ctx, BODY, skin, {
    light: 0.4,
    dark: 0.28,
    pattern() {
      for (const spot of [
        'M40-210C30-186 4-172-14-186C-26-196-18-210-4-214Z',
        'M-30-204C-34-178-50-166-66-164C-84-160-90-170-78-186Z',
        'M-2-96C4-114-14-126-34-120C-50-114-52-104-40-96Z',
        'M74-206C72-190 84-182 96-180L110-200Z',
      ]) {
        // The gradient is fixed to the body and not to the patch. All four patches therefore share
        // one light, brighter at -206 and darker at -100.
        fill(
          ctx,
          spot,
          linear(
            ctx,
            [0, -206, 0, -100],
            [
              [0, lighten(patch, 0.15)],
              [1, darken(patch, 0.15)],
            ],
          ),
        );
      }
      // Scales follow the patches, so they run across both colours.
      paintScales(ctx, skin);
      // Fades the scales and patches out towards the face: nothing at x 30, three quarters of pale
      // skin from x 60 on. It has to come after the scales for that.
      fill(
        ctx,
        'M42-210C28-176 30-128 46-94L120-90V-210Z',
        linear(
          ctx,
          [30, 0, 60, 0],
          [
            [0, withAlpha(skin, 0)],
            [1, withAlpha(lighten(skin, 0.3), 0.75)],
          ],
        ),
      );
      // Both stops use the same red and only the alpha falls, so the blush thins out without
      // changing its hue.
      ctx.fillStyle = radial(ctx, 74, -128, 12, [
        [0, withAlpha('#F2705C', 0.6)],
        [1, withAlpha('#F2705C', 0)],
      ]);
      // The square from (60, -142) to (88, -114) holds the whole circle of radius 12 with 2 to
      // spare. If the blush moves, both sets of numbers must move.
      ctx.fillRect(60, -142, 28, 28);
    },
  });
  // The gill is drawn after the body is finished, so neither the veil nor the blush can pale it.
  folds(ctx, 'M42-190C30-168 30-134 46-108', skin, 2.4);
}

/**
 * One painter serves for all fins, and what sets them apart is kept here as data. The outline is a
 * closed path and the rays are open strokes.
 */
interface Fin {
  outline: string;
  rays: string;
  /** From its root to its edge. */
  from: [number, number, number, number];
}

// Fins are thin: rays of gold in cloth that pales towards its edge.
function paintFin(ctx: Ctx, { outline, rays, from }: Fin, { fin: colour, patch }: Colours) {
  // Starts in the patch colour so that the fin grows out of the body, is mostly fin colour at 0.45
  // and ends pale and slightly see-through. The direction comes from the fin itself, so a new
  // outline needs a new from.
  paint(ctx, outline, colour, {
    fill: linear(ctx, from, [
      [0, patch],
      [0.45, mix(patch, colour, 0.6)],
      [1, withAlpha(lighten(colour, 0.45), 0.82)],
    ]),
    contour: 1.4,
    contourColour: mix(patch, '#7A2A30', 0.45),
    shade: 0.5,
    pattern: () => line(ctx, rays, withAlpha(TRIM, 0.85), 1.5),
  });
}

/**
 * Checking with satisfies keeps the exact names. layersOf can then ask for one of these five fins,
 * and a misspelt name fails to compile.
 */
const FINS = {
  upperTail: {
    outline: 'M-74-152C-104-182-150-214-206-206C-188-188-180-168-184-146C-150-142-112-136-78-138Z',
    rays: 'M-80-148C-116-170-152-190-194-198M-80-146C-120-158-154-170-186-174M-80-143C-120-148-152-150-182-152',
    from: [-80, -145, -196, -190],
  },
  lowerTail: {
    outline: 'M-74-148C-112-140-146-140-178-134C-190-112-192-92-206-70C-160-72-112-100-76-134Z',
    rays: 'M-80-142C-118-134-150-122-186-108M-80-139C-116-126-150-104-192-80M-80-144C-118-140-150-136-180-126',
    from: [-80, -140, -196, -90],
  },
  dorsal: {
    outline: 'M34-196C14-236-34-252-74-232C-58-218-54-200-58-178C-28-190 6-196 34-196Z',
    rays: 'M22-198C4-222-28-238-62-232M8-198C-10-214-34-222-58-216M-8-196C-24-204-42-206-58-202',
    from: [20, -194, -50, -240],
  },
  nearFin: {
    outline: 'M44-124C38-92 8-60-34-50C-32-72-24-96-10-114C8-130 30-134 44-124Z',
    rays: 'M36-122C26-98 2-72-26-58M30-122C16-104-4-84-26-70M24-122C8-110-8-98-20-88',
    from: [36, -124, -26, -60],
  },
  farFin: {
    outline: 'M70-108C72-84 58-62 30-50C26-68 30-88 40-106C50-116 62-116 70-108Z',
    rays: 'M64-108C62-88 50-70 36-60M58-108C50-92 42-80 34-74',
    from: [62, -110, 34, -56],
  },
} satisfies Record<string, Fin>;

/**
 * The dark stroke comes first and shows 0.9 on either side of the light one.
 */
function paintWhisker(ctx: Ctx, shape: Shape, { patch }: Colours) {
  line(ctx, shape, mix(patch, '#5A1A28', 0.5), 4.2);
  line(ctx, shape, lighten(patch, 0.2), 2.4);
}
/**
 * These names are used again for the strands that bend the whiskers. A whisker renamed here must
 * be renamed in strandsOf too.
 */
const WHISKERS = {
  nearWhisker: 'M88-126C96-112 92-94 78-80C72-76 70-82 74-86',
  farWhisker: 'M98-134C112-126 120-110 114-92C111-86 106-90 109-95',
};

/**
 * The open eye is drawn around this point, and the face bone sits on it. The brow and the shut and
 * hurt eyes have fixed coordinates, so they don't follow when it is moved.
 */
const EYE: Point = [64, -158];
/**
 * The names are those the motions ask for under shows.eyes, so a new look needs an entry here
 * before a motion can name it.
 */
const EYES_SHOWN: Record<string, ColourPainter<Colours>> = {
  open(ctx) {
    const [x, y] = EYE;
    // The almond reaches 17 to either side of the middle, from x 47 to 81.
    const eye = `M${x - 17} ${y - 2}C${x - 11} ${y - 15} ${x + 9} ${y - 16} ${x + 17} ${y + 3}C${x + 11} ${y + 14} ${x - 8} ${y + 14} ${x - 17} ${y - 2}Z`;
    paint(ctx, eye, '#FFE9A8', { contour: 1.5, lit: 0 });
    // Pupil and glow are kept inside the almond. The glint and the upper lid come afterwards,
    // because the lid reaches beyond the outline and must cover its edge.
    within(ctx, eye, () => {
      fill(ctx, ellipse(x + 2, y, 10, 12), '#2A0F20');
      fill(ctx, ellipse(x + 2, y + 6, 7, 5), withAlpha('#E8943A', 0.9));
    });
    fill(ctx, ellipse(x - 2, y - 4, 3.4, 3.2), '#fff');
    line(ctx, `M${x - 19} ${y - 3}C${x - 11} ${y - 16} ${x + 9} ${y - 17} ${x + 17} ${y + 3}`, '#3A1220', 4);
  },
  fierce(ctx, colours) {
    // The fierce look is the open eye with a heavy brow laid over its top, so a change to the open
    // eye shows here as well.
    EYES_SHOWN.open(ctx, colours);
    paint(ctx, 'M44-180C56-180 72-174 84-164L80-156C68-168 56-172 46-172Z', '#FFF4E4', { contour: 1.6 });
  },
  shut(ctx) {
    line(ctx, 'M48-158C56-150 72-150 80-158', '#5A1A28', 3.2);
  },
  hurt(ctx) {
    line(ctx, 'M50-168L74-158L52-148', '#5A1A28', 3.6);
  },
};
/**
 * Only two shapes exist, and the motions switch between them by these names. The round one is for
 * spitting, pain and death.
 */
const MOUTHS_SHOWN: Record<string, ColourPainter<Colours>> = {
  rest: (ctx) => line(ctx, 'M99-142C94-136 88-134 82-136', '#8A2F32', 2.4),
  open(ctx) {
    paint(ctx, ellipse(94, -139, 5, 7), '#8A2434', { contour: 2.4, contourColour: '#E08C78', lit: 0 });
  },
};

/**
 * Asks for the cloud colour alone, so a caller needs no full set of carp colours.
 */
export function paintCloud(ctx: Ctx, { cloud }: Pick<Colours, 'cloud'>) {
  paint(
    ctx,
    'M-96-34C-104-50-84-62-70-54C-66-74-34-78-26-60C-14-76 18-74 24-56C36-70 64-64 64-46C84-50 98-34 84-24C60-14-76-14-96-34Z',
    cloud,
    { light: 0.5, dark: 0.2 },
  );
  const curls =
    'M-70-36C-78-44-68-52-62-46C-58-40-64-36-68-40M-20-40C-30-52-12-62-4-52C2-42-10-36-14-44M44-34C36-44 50-52 58-44C62-36 52-32 48-38';
  line(ctx, curls, withAlpha(GOLD, 0.85), 2);
}

/**
 * Centre (130, -140) is also where the water bone sits. The ball therefore swells about its own
 * middle when the skill widens it, and bone, gradient and square must move together.
 */
export function paintWater(ctx: Ctx, { glow }: Pick<Colours, 'glow'>) {
  ctx.fillStyle = radial(ctx, 130, -140, 30, [
    [0, '#FFFFFF'],
    [0.3, withAlpha(lighten(glow, 0.4), 0.95)],
    [0.6, withAlpha(glow, 0.75)],
    [1, withAlpha(glow, 0)],
  ]);
  // The square is exactly the box around the circle of radius 30, and the glow has faded to
  // nothing at its edge, so no corner shows.
  ctx.fillRect(100, -170, 60, 60);
}

/* ---- bones, strands and layers ---- */

export const SWIMMER = bonesAt({
  cloud: ['all', 0, -40],
  body: ['all', 34, -150],
  face: ['body', ...EYE],
  nearFin: ['body', 30, -122],
  farFin: ['body', 56, -110],
  water: ['body', 130, -140],
});

/**
 * Shared by both halves of the tail so that they answer alike. They are softer than the whiskers,
 * 46 against 90, and follow the body far more closely.
 */
const TAIL = { stiff: 46, damp: 5, follow: 0.9, wind: 7, limit: 46, backLimit: 46, half: 16 };
const WHISKER = { stiff: 90, damp: 6, follow: 0.3, wind: 7, limit: 50, backLimit: 50 };

/**
 * A function, so that each carp gets strands of its own. The tail halves hang from spine2 and the
 * back fin from spine1, and so a bend in the spine carries them along. The veil hangs from the
 * near fin's bone and trails its strokes.
 */
const strandsOf = () => [
  strandOf('spine', 'body', '14,-150 -34,-149 -84,-144', {
    stiff: 60,
    damp: 5,
    follow: 0.75,
    wind: 6,
    limit: 34,
    backLimit: 34,
    half: 46,
    hem: 1,
    slack: 0,
  }),
  strandOf('upperTail', 'spine2', '-84,-146 -136,-170 -196,-194', TAIL),
  strandOf('lowerTail', 'spine2', '-84,-142 -136,-118 -194,-84', TAIL),
  strandOf('dorsal', 'spine1', '-6,-196 -56,-226', {
    stiff: 80,
    damp: 7,
    follow: 0.8,
    wind: 6,
    limit: 30,
    backLimit: 30,
    half: 4,
  }),
  strandOf('nearVeil', 'nearFin', '10,-100 -28,-58', {
    stiff: 60,
    damp: 6,
    follow: 0.8,
    wind: 8,
    limit: 45,
    backLimit: 45,
    half: 8,
  }),
  strandOf('nearWhisker', 'body', '88,-126 88,-104 76,-82', WHISKER),
  strandOf('farWhisker', 'body', '98,-134 116,-112 110,-92', WHISKER),
];

/**
 * The strands must be the same ones that carp() gives to the bones, because the layers find theirs
 * by name in this list.
 */
function layersOf(colours: Colours, strands: Strand[]): Layer[] {
  const layer = painted(colours);
  const hung = hangingFrom(strands);
  // The bone is given apart from the name because the two can differ: both tail halves and the
  // back fin belong to the body and are bent by their strands. Without the last argument a fin
  // stays stiff, as the far one does.
  const fin = (name: keyof typeof FINS, bone: string, more?: Partial<Layer>) =>
    layer(name, bone, (ctx) => paintFin(ctx, FINS[name], colours), more);
  // One name finds both the painting and the strand, so the two lists must use the same names.
  const whisker = (name: keyof typeof WHISKERS) =>
    layer(name, 'body', (ctx) => paintWhisker(ctx, WHISKERS[name], colours), {
      rimless: true,
      ...hung(name, 3, 5),
    });
  // Runs from back to front: the far fin, the tail and the far whisker lie behind the body, the
  // near whisker and near fin before it. The near fin is bent by a strand called nearVeil, since
  // nearFin is already the name of its bone. The water starts with alpha 0 and shows only when a
  // motion raises it.
  return [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 90), { coarse: 3, rimless: true }),
    layer('cloud', 'cloud', paintCloud, { alpha: 1 }),
    fin('farFin', 'farFin'),
    fin('lowerTail', 'body', hung('lowerTail', 6, 4)),
    fin('upperTail', 'body', hung('upperTail', 6, 4)),
    fin('dorsal', 'body', hung('dorsal', 4, 3)),
    whisker('farWhisker'),
    layer('body', 'body', paintBody, hung('spine', 10, 4, 1.3)),
    layer('eyes', 'face', EYES_SHOWN, { rimless: true }),
    layer('mouth', 'body', MOUTHS_SHOWN, { rimless: true }),
    whisker('nearWhisker'),
    fin('nearFin', 'nearFin', hung('nearVeil', 4, 4)),
    layer('water', 'water', paintWater, { rimless: true, alpha: 0 }),
  ];
}

/* ---- movement ---- */

const wait: Motion = {
  lasts: 3200,
  loops: true,
  shows: {
    eyes: blinks(1500),
  },
  keys: [
    key(0, {
      all: { y: 0 },
      body: { turn: 2, y: 4 },
      nearFin: { turn: 0 },
      farFin: { turn: 4 },
      cloud: { x: 0, y: 0 },
    }),
    key(400, { nearFin: { turn: -22 }, farFin: { turn: -14 } }),
    key(800, {
      body: { turn: -1, y: -10 },
      nearFin: { turn: 12 },
      farFin: { turn: 10 },
      cloud: { y: 2, x: 3 },
    }),
    key(1200, { nearFin: { turn: -16 }, farFin: { turn: -10 } }),
    key(1600, {
      body: { turn: 2.5, y: 3 },
      nearFin: { turn: 8 },
      farFin: { turn: 8 },
      cloud: { y: -1, x: 0 },
    }),
    key(2050, { nearFin: { turn: -24 }, farFin: { turn: -14 } }),
    key(2400, {
      body: { turn: -2.5, y: -8 },
      nearFin: { turn: 10 },
      farFin: { turn: 10 },
      cloud: { y: 2, x: -3 },
    }),
    key(2800, { nearFin: { turn: -12 }, farFin: { turn: -8 } }),
  ],
};

// Draws back like a bow, darts ahead and is thrown back by its own blow.
const attack: Motion = {
  lasts: 700,
  hits: 320,
  shows: {
    eyes: [
      [0, 'open'],
      [60, 'fierce'],
      [520, 'open'],
    ],
  },
  keys: [
    key(190, {
      body: { x: -40, y: -14, turn: -16, wide: -0.05, tall: 0.05 },
      nearFin: { turn: 30 },
      farFin: { turn: 20 },
      cloud: { x: -8 },
    }),
    key(255, { body: { x: -46, y: -16, turn: -18 } }),
    key(320, {
      body: { x: 78, y: 14, turn: 9, wide: 0.1, tall: -0.08 },
      nearFin: { turn: -42 },
      farFin: { turn: -30 },
      cloud: { x: 10 },
    }),
    key(365, { body: { x: 86, y: 14, turn: 3, wide: -0.08, tall: 0.07 } }),
    key(450, {
      body: { x: 60, y: -10, turn: -10, wide: 0, tall: 0 },
      nearFin: { turn: 10 },
      farFin: { turn: 6 },
    }),
    key(590, { body: { x: 14, y: -8, turn: -2 }, nearFin: { turn: -18 }, cloud: { x: 3 } }),
  ],
};

// Swims a loop upwards and spits a ball of water from its top.
const skill: Motion = {
  lasts: 1200,
  hits: 800,
  shows: {
    eyes: [
      [0, 'shut'],
      [200, 'fierce'],
      [1020, 'open'],
    ],
    mouth: [
      [0, 'rest'],
      [500, 'open'],
      [940, 'rest'],
    ],
  },
  keys: [
    key(0, { water: { alpha: 0, wide: -0.8, tall: -0.8 } }),
    key(180, { body: { x: -26, y: 16, turn: 8 }, nearFin: { turn: 24 }, farFin: { turn: 16 } }),
    key(330, { body: { x: 18, y: -26, turn: -80 }, nearFin: { turn: -30 } }),
    key(450, { body: { x: -8, y: -92, turn: -200 }, nearFin: { turn: 10 }, water: { alpha: 0 } }),
    key(580, { body: { x: -40, y: -56, turn: -330 }, water: { alpha: 0.9, wide: -0.3, tall: -0.3 } }),
    key(720, {
      body: { x: -44, y: -44, turn: -380 },
      water: { alpha: 1, wide: 0.5, tall: 0.5, x: 0, y: 0 },
      nearFin: { turn: 26 },
    }),
    key(800, {
      body: { x: 20, y: -30, turn: -350 },
      water: { x: 60, wide: 0.8, tall: 0.8, alpha: 1 },
      nearFin: { turn: -30 },
    }),
    key(890, {
      water: { x: 330, y: 20, wide: 1.1, tall: 1.1, alpha: 0 },
      body: { x: 6, y: -34, turn: -368 },
    }),
    key(1050, { body: { x: 0, y: -14, turn: -357 }, nearFin: { turn: -12 } }),
    key(1200, { body: { turn: -360 }, water: { x: 330, alpha: 0 } }),
  ],
};

/**
 * Thrown back in 60, it swings from -22 to 8 and then to -3, less each time, like something coming
 * to rest. The mouth closes at 200, before the eyes open at 250. The last key is at 230, which
 * leaves 70 for settling.
 */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'hurt'],
      [250, 'open'],
    ],
    mouth: [
      [0, 'open'],
      [200, 'rest'],
    ],
  },
  keys: [
    key(60, {
      body: { x: -26, y: -6, turn: -22, wide: -0.07, tall: 0.06 },
      nearFin: { turn: -30 },
      farFin: { turn: -20 },
      cloud: { x: -6 },
    }),
    key(140, { body: { x: -30, y: -4, turn: 8, wide: 0, tall: 0 }, nearFin: { turn: 18 } }),
    key(230, { body: { x: -10, y: 2, turn: -3 }, nearFin: { turn: -6 } }),
  ],
};

// Rolls over, drops on the ground, slaps it once more with the tail.
const die: Motion = {
  lasts: 900,
  stays: true,
  limpFrom: 420,
  shows: {
    eyes: [
      [0, 'hurt'],
      [560, 'shut'],
    ],
    mouth: [[0, 'open']],
  },
  keys: [
    key(0, { cloud: { alpha: 1, y: 0 } }),
    key(90, { body: { x: -24, y: -24, turn: -30 }, nearFin: { turn: -34 } }),
    key(240, { body: { x: -34, y: -34, turn: -96 }, cloud: { alpha: 0.8 } }),
    key(460, {
      body: { x: -36, y: 98, turn: -176, tall: -0.1, wide: 0.06 },
      cloud: { alpha: 0, y: 16 },
      nearFin: { turn: 20 },
    }),
    key(550, { body: { y: 66, turn: -190, tall: 0, wide: 0 } }),
    key(640, { body: { y: 100, turn: -182, tall: -0.05, wide: 0.03 }, nearFin: { turn: -10 } }),
    key(700, { body: { y: 92, turn: -178, tall: 0, wide: 0 } }),
    key(760, { body: { y: 99, turn: -180 } }),
    key(900, { body: { x: -38, y: 99, turn: -180 }, nearFin: { turn: 6 } }),
  ],
};

/**
 * The body sways once in a round while the fins beat twice: body keys stand at 0 and 400, fin keys
 * at every 200. The last key is at 600, and the remaining 200 lead back to the first, so a key at
 * 800 would have to match the one at 0.
 */
const move: Motion = {
  lasts: 800,
  loops: true,
  keys: [
    key(0, { body: { turn: 3, y: 2, x: 0 }, nearFin: { turn: 10 }, farFin: { turn: 8 } }),
    key(200, { nearFin: { turn: -28 }, farFin: { turn: -18 } }),
    key(400, { body: { turn: -3, y: -8, x: 6 }, nearFin: { turn: 12 }, farFin: { turn: 8 } }),
    key(600, { nearFin: { turn: -26 }, farFin: { turn: -18 } }),
  ],
};

/**
 * The cloud is seen at rest and the water is not. The skill brings the water up and ends with it
 * at 0 again, while dying fades the cloud and stays that way.
 */
export const SWIMMING_REST = { 'cloud.alpha': 1, 'water.alpha': 0 };
/**
 * The blow of the attack falls at 320, on the key that throws the body forward to x 78. That of
 * the skill falls at 800, as the ball leaves the mouth. Each hits value must move with its key.
 * The skill ends at a turn of -360, a full circle, so the carp is upright again without unwinding.
 */
export const swimming = { wait, attack, skill, byattack: struck, die, move };

/**
 * Colours left out keep their defaults, and calling it with nothing gives the plain carp. A colour
 * passed as undefined would replace its default, because the spread copies it too. The strands are
 * made once and shared by bones, layers and creature, which have to agree on their names and
 * joints.
 */
export function carp(colours?: Partial<Colours>): Figure {
  const strands = strandsOf();
  return creature({
    bones: withStrands(SWIMMER, strands),
    strands,
    layers: layersOf({ ...COLOURS, ...colours }, strands),
    rest: SWIMMING_REST,
    motions: swimming,
  });
}
