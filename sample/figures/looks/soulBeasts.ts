/** The six beasts of the soul equipment, each in the light of its colour. */
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  type Placing,
  paint,
  placed,
  VERMILION,
} from '../../art/kit/brush';
import { mix } from '../../art/kit/colour';
import { enamel, type Tones } from '../../art/parts/palette';
import { type BeastSpecies, beast } from '../monsters/beast';
import { LION, QILIN } from '../monsters/beasts';
import { type BirdSpecies, bird } from '../monsters/bird';
import { PEACOCK } from '../monsters/birds';
import { carp } from '../monsters/carp';
import { paintShell, TURTLE } from '../monsters/crawlers';
import { dragon, dragonColours } from '../monsters/serpent';
import { type Thing, thing } from '../monsters/thing';
import { thingColours } from '../monsters/things';
import { layer } from '../rig/layers';
import type { Figure } from '../rig/types';
import { rankedWing } from './rankedWings';
import { paintAura } from './talismans';

/**
 * Shared by three pictures: the tiger's stripes, the dark rings of its tail, and the pupil of the
 * snake on the turtle.
 */
const STRIPE = '#3A3452';

/**
 * Keys written after the spread replace the lion's. Whatever is not named here, such as the eyes
 * and the mouth, still comes from LION, so a change there reaches this beast too.
 */
const TIGER: BeastSpecies = {
  ...LION,
  behind: (ctx, { fur, socks }) =>
    paint(
      ctx,
      'M22-172L-8-154L8-144L-14-124L10-120L-4-98L24-98L22-76L50-88L62-66L80-84L100-68L108-90L136-78L134-100L160-102L144-122L168-130L146-146L160-160L126-172Z',
      mix(fur, socks, 0.35),
    ),
  // The lion's head goes down first and the stripes on top of it; the other way round it would
  // cover them. The stripes are fixed to that head's coordinates and have to be moved by hand if
  // its outline changes.
  head(ctx, colours) {
    LION.head(ctx, colours);
    for (const stripe of [
      'M62-206H104L100-199H66ZM66-192H100L97-186H69ZM62-179H104L98-172H68ZM79-206H87V-172H79Z',
      'M14-148L40-138L18-138ZM12-128L40-126L24-120ZM146-144L124-136L142-136ZM140-128L122-124L132-119Z',
      'M22-188L46-178L28-178ZM122-190L104-180L118-179Z',
    ])
      fill(ctx, stripe, STRIPE);
  },
  // Five wedges hang from the spine, 12 wide at the top and 20 apart, so 8 of coat shows between
  // them. At x = -66 the wedge runs from -66 to -54 at the top and comes to its point at (-64,
  // -82).
  markings(ctx) {
    for (const x of [-66, -46, -26, -6, 14])
      fill(
        ctx,
        `M${x}-136C${x - 4}-114 ${x + 8}-100 ${x + 2}-82C${x + 16}-100 ${x + 6}-116 ${x + 12}-136Z`,
        STRIPE,
      );
  },
  // The path starts at (0, 0) because a tail is drawn from its own root and laid on the rump
  // later. The dark line is 21 wide and the coat line over it 16, which leaves a rim of 2.5 on
  // either side.
  tail(ctx, { coat }) {
    const way = 'M0 0C-20-40-34-80-14-112Q0-130 14-118';
    line(ctx, way, STRIPE, 21);
    // Coat is drawn for 10 and skipped for 22, and the dark line shows through the gaps as rings.
    // The dash belongs to the context, so it is cleared afterwards; otherwise later lines on the
    // same context would be broken up too.
    ctx.setLineDash([10, 22]);
    line(ctx, way, coat, 16);
    ctx.setLineDash([]);
  },
  wisps: true,
};

/** Every feather of the phoenix is a flame, and its tail the longest. */
const PHOENIX: BirdSpecies = {
  ...PEACOCK,
  head: {
    ...PEACOCK.head,
    // The inner spread matters: `head` replaces the peacock's as a whole, so without it the other
    // parts of the head would be lost. Three plumes share one root at (52, -218) and differ in
    // turn and size.
    behind(ctx, { tips }) {
      for (const [turn, size] of [
        [-74, 0.8],
        [-46, 1],
        [-18, 0.9],
      ])
        placed(ctx, { x: 52, y: -218, turn, stretchX: size }, () => {
          paint(ctx, 'M-7 4C-16-20-6-40 14-60C10-40 20-24 8 4Z', tips, { contour: 1.4, light: 0.4 });
        });
    },
  },
  neck: (ctx, { coat, breast }) =>
    paint(ctx, 'M18-92C24-130 36-160 42-206L78-204C74-176 86-132 66-92C52-74 26-76 18-92Z', coat, {
      light: 0.3,
      // The breast patch reaches out to x = 100 while the neck stays left of 78, so its right-hand
      // edge is meant to be cut by the outline. The fold marks come last, to lie on both colours.
      pattern() {
        fill(ctx, 'M84-196C58-170 72-130 44-76L100-80Z', breast);
        folds(ctx, 'M62-168l8 7l8-7M60-146l9 8l9-8M56-124l10 9l10-9M50-102l10 9l10-9', breast, 2.6);
      },
    }),
  // Three rows of feathers are laid from back to front, long to short, so that each row hides the
  // roots of the one before.
  wing(ctx, { coat, tips }) {
    // Turns run from -20 to -125 degrees and the size falls from 1 to 0.65. The mix runs from 0 to
    // 7/9, so the last feather still keeps some of both colours.
    for (let feather = 0; feather < 8; feather++)
      placed(ctx, { x: -2, y: -108, turn: -20 - feather * 15, stretchX: 1 - feather * 0.05 }, () =>
        paint(ctx, 'M-15 4C-26-50-18-104 12-146C14-96 22-44 13 4Z', mix(tips, coat, feather / 9), {
          contour: 1.4,
          light: 0.4,
          pattern: () => folds(ctx, 'M-2 0C-8-50-4-90 8-126', coat, 2.4),
        }),
      );
    // Contours grow as the feathers shrink, since a stroke is scaled with its shape: 2 at 0.55
    // gives about 1.1, and 3 at 0.34 in the next row about 1.
    for (let feather = 0; feather < 6; feather++)
      placed(ctx, { x: -2, y: -106, turn: -24 - feather * 19, stretchX: 0.55 }, () =>
        paint(ctx, 'M-17 8C-28-40-22-84 8-112C14-70 24-34 15 8Z', mix('#FFD25A', tips, feather / 6), {
          contour: 2,
          light: 0.4,
        }),
      );
    for (const turn of [-136, -104, -72, -44])
      placed(ctx, { x: 2, y: -100, turn, stretchX: 0.34 }, () =>
        paint(ctx, 'M-24 20C-38-40-22-84 8-112C14-70 34-34 24 20Z', coat, { contour: 3, light: 0.4 }),
      );
  },
  tail(ctx, { coat, tips }) {
    paint(
      ctx,
      'M-10 6C-34-44-40-104-18-156C-14-176 0-196 24-214C16-186 32-172 26-146C12-100 16-40 10 6Z',
      tips,
      {
        light: 0.35,
        pattern: () => folds(ctx, 'M0 0C-14-50-18-100-4-150M-8-10C-26-50-32-90-24-130', coat, 2.6),
      },
    );
    // The eye of the feather goes over the fold lines: first the dark drop, then the pale spot
    // inside it.
    paint(ctx, 'M2-186C20-170 22-146 4-128C-16-144-14-170 2-186Z', coat, { contour: 1.4 });
    paint(ctx, ellipse(3, -154, 8, 11), '#FFE08A', { contour: 1.2 });
  },
  fan: [-150, -128, -106, -84],
};

/** A turtle with a snake on its back. */
const BLACK_WARRIOR: Thing = {
  ...TURTLE,
  // The snake looks out of it.
  portrait: [12, -240, 160],
  face: { eyes: [[126, -138, 12]], mouth: [142, -112, 18], brow: 'stern' },
  body(ctx, colours) {
    // One stretch of snake is four strokes on the same path, from wide to narrow: edge, skin,
    // light, and a dashed row of scales. For a width of 25 they are 30, 25, 11.25 and 7.5.
    const coil = (way: string, width: number) => {
      line(ctx, way, '#173434', width + 5);
      line(ctx, way, '#3F9C88', width);
      line(ctx, way, '#7FD4B4', width * 0.45);
      ctx.setLineDash([2, 13]);
      line(ctx, way, '#D8F5C8', width * 0.3);
      ctx.setLineDash([]);
    };
    // The thin end is drawn before the shell and so disappears behind it. It starts at (-104,
    // -62), where the next coil starts as well, so the snake seems to come round the rim.
    coil('M-104-62C-132-66-140-92-128-112', 13);
    paintShell(ctx, colours);
    coil('M-104-62C-60-92 40-70 74-100', 25);
    coil('M74-100C92-132-20-130-34-158C-46-190 22-190 16-216C10-238-18-240-22-256', 25);
    // The tongue comes before the head, which then covers its root at x = 54.
    line(ctx, 'M54-264l20 5l8-7m-8 7l6 7', VERMILION, 3.4);
    paint(
      ctx,
      'M-40-262C-42-288-14-300 10-294C34-290 56-278 58-264C50-250 24-246 4-246C-20-244-38-248-40-262Z',
      '#3F9C88',
      {
        light: 0.4,
      },
    );
    fill(ctx, 'M-4-250C20-252 44-254 56-264C48-250 24-246 4-246Z', '#D8F5C8');
    fill(ctx, 'M8-276C16-284 28-280 32-270C22-266 14-268 8-276Z', GOLD);
    fill(ctx, ellipse(21, -274, 2.4, 5), STRIPE);
    line(ctx, 'M4-282C14-290 28-284 36-272', '#173434', 3.6);
  },
};

/** A fish so large that it had to learn to fly. */
function kunpeng(): Figure {
  const figure = carp({ skin: '#6FA8E8', patch: '#2A4A9E', fin: '#FFE08A' });
  const wing = (name: string, place: Placing) =>
    layer(name, 'body', (ctx) => placed(ctx, place, rankedWing(8, true)), { rimless: true });
  // Layers run from back to front, so the wing is put just before the body to lie behind it. It
  // hangs on the bone `body` and moves with the fish. The match is by name: if the carp had no
  // layer called `body`, the figure would simply get no wing.
  return {
    ...figure,
    layers: figure.layers.flatMap((each) =>
      each.name === 'body'
        ? [wing('wing', { x: -8, y: -176, turn: 8, stretchX: -0.8, stretchY: 0.8 }), each]
        : each,
    ),
  };
}

/**
 * The position in this list is the number `soulBeast` is asked for, so reordering it changes which
 * beast a number means. Figures are given as functions, and none is built until it is wanted.
 */
const BEASTS: [tones: Tones, figure: () => Figure][] = [
  [enamel.jade, () => dragon(dragonColours(thingColours('#35AE96', '#B8FFE0'), '#FFE08A'))],
  [
    enamel.red,
    () =>
      bird(PHOENIX, {
        coat: '#E23A2A',
        breast: '#FFC86A',
        tips: '#FF9A2A',
        beak: '#FFD25A',
        iris: '#FFC83A',
      }),
  ],
  [enamel.night, () => beast(TIGER, { fur: '#FFFFFF', coat: '#EEF0F8', socks: '#B8C0DC', glow: '#A4E9FF' })],
  [enamel.plum, () => thing(BLACK_WARRIOR, thingColours('#44527E', '#A4E9FF'))],
  [enamel.gold, () => beast(QILIN, { fur: '#FFF4D0', coat: '#F2B441', socks: '#2F9C8C', glow: '#FFB25A' })],
  [enamel.azure, kunpeng],
];

/**
 * Numbers run from 1 to 6; outside that range there is no entry to take apart and the call throws.
 * The halo is put first among the layers to lie behind the beast, and the tones are returned so
 * that the caller can match them.
 */
export function soulBeast(number: number): { figure: Figure; tones: Tones } {
  const [tones, make] = BEASTS[number - 1];
  const figure = make();
  const halo = layer('halo', 'root', (ctx) => paintAura(ctx, -140, 170, tones), { coarse: 4, rimless: true });
  return { figure: { ...figure, layers: [halo, ...figure.layers] }, tones };
}
