/** Talismans: a thing that hovers in its own light. The later its place in the row, the more there is around it. */
import {
  ellipse,
  fill,
  GOLD,
  line,
  paint,
  placed,
  radial,
  STEEL,
  TRIM,
  VERMILION,
} from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import { enamel, type Tones } from '../../art/parts/palette';
import { paintShadow } from '../hero/drapery';
import { bonesAt } from '../monsters/creature';
import { key, poseByName, together } from '../monsters/named';
import { layer } from '../rig/layers';
import type { Ctx, Figure, Painter } from '../rig/types';

/**
 * Names are matched to colours by position, so a colour added or removed in the middle shifts
 * those after it.
 */
const [JADE, AZURE, BRONZE, WOOD, IVORY, PLUM] = [
  '#4FB488',
  '#4A90CE',
  '#C98A50',
  '#8A4A2E',
  '#FFF4DC',
  '#6A3A78',
];
/**
 * Height of the talisman's centre above the ground at y = 0. The bones and the painters both use
 * it, which is why the thing turns about its own middle instead of swinging round another point.
 */
const MIDDLE = -178;

/** Shapes from the back to the front; one with a width is a line. */
type Stroke = readonly [shape: string, colour: string, width?: number];

/**
 * A circle as path text, so that it can stand in a stroke list beside the other shapes. It takes
 * two half arcs because an arc that ends where it began draws nothing: `disc(0, 18, 25)` starts at
 * (-25, 18), goes 50 to the right and comes back.
 */
const disc = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;
/**
 * Two flames, one inside the other, rise from the same foot at (x, y). Each is 2.4 times its size
 * in height: `flame(0, 22, 18)` gives an outer one 43.2 high and an inner one of size 9.9, 23.76
 * high. The outer comes first so that the bright core stays visible.
 */
const flame = (x: number, y: number, size: number): Stroke[] =>
  (
    [
      [size, '#FF7A30'],
      [size * 0.55, '#FFE98A'],
    ] as const
  ).map(([r, colour]) => [
    `M${x} ${y}c${-r} 0 ${-r} ${-r} ${-r * 0.4} ${-r * 1.4}q${r * 0.4} ${-r * 0.3} ${r * 0.4} ${-r}c${r} ${r * 0.9} ${r * 1.1} ${r * 2.4} 0 ${r * 2.4}Z`,
    colour,
  ]);
/**
 * It hangs down from (x, y): the fringe widens from 10 to 20 between y + 6 and y + 34, and the
 * gold knob is painted after it to cover its top.
 */
const tassel = (x: number, y: number): Stroke[] => [
  [`M${x - 5} ${y + 6}h10l5 28h-20Z`, VERMILION],
  [disc(x, y + 4, 6), GOLD],
];

/** By type and place: degrees by which it leans, and its shapes around (0, 0). */
const THINGS: [turn: number, ...strokes: Stroke[]][][] = [
  [
    [
      0,
      ['M-14-58C-18-86 18-86 14-58', GOLD, 5],
      ...tassel(0, 52),
      ['M-30-48C-70-30-70 30-30 46H30C70 30 70-30 30-48Z', '#F0603A'],
      ['M-14-46C-36-20-36 22-14 45H14C36 22 36-20 14-46Z', '#FFC060'],
      ...flame(0, 22, 18),
      ['M-34-60H34V-46H-34ZM-30 44H30V56H-30Z', GOLD],
    ],
    [
      32,
      ...tassel(0, 76),
      ['M-20-76L0-94L20-76V62H-20Z', AZURE],
      ['M-18-60h16M-18-44h9M-18-28h16M-18-12h9M-18 4h16M-18 20h9M-18 36h16', IVORY, 3],
      ['M9-64q9 12 0 24t0 24t0 24t0 24', '#BFF0FF', 3],
      ['M-28 54H28L20 76H-20Z', GOLD],
    ],
    [
      24,
      ...tassel(0, 74),
      ['M-8-20H8V76H-8Z', WOOD],
      ['M-8 36l16 8M-8 48l16 8M-8 60l16 8', TRIM, 3],
      ['M-52-72H52V-8H-52Z', PLUM],
      ['M-68-68L-48-80V0L-68-12ZM68-68L48-80V0L68-12Z', GOLD],
      ['M0-66L7-48L26-47L11-35L16-16L0-27L-16-16L-11-35L-26-47L-7-48Z', '#FFE98A'],
    ],
    [
      48,
      ['M-20-10L-58 56L-12 40ZM20-10L58 56L12 40Z', VERMILION],
      ['M0-100C40-46 40 40 0 96C-40 40-40-46 0-100Z', STEEL],
      ['M0-50C20-24 20 24 0 50C-20 24-20-24 0-50Z', PLUM],
      ['M-9-22l18 7M-12-8l24 7M-12 6l24 7M-9 20l18 7', '#FF9A6A', 4],
      ['M0-100L17-68H-17ZM0 96L17 66H-17Z', GOLD],
    ],
    [
      0,
      ...flame(-30, -30, 20),
      ...flame(30, -30, 20),
      ...flame(0, -30, 30),
      ['M-52-14C-92-20-84-62-62-54M52-14C92-20 84-62 62-54', GOLD, 8],
      ['M-48 36L-60 80H-40L-22 50ZM48 36L60 80H40L22 50ZM-10 50L-8 86H8L10 50Z', GOLD],
      ['M-54-26C-88 30-44 62 0 62S88 30 54-26Z', '#A8342E'],
      ['M-62-38H62L56-22H-56Z', GOLD],
      [disc(0, 18, 25), GOLD],
      [disc(0, 18, 19), '#4A1828'],
      ...flame(0, 33, 12),
    ],
    [
      -148,
      ['M0-98C60-110 84-50 50-10S-70 30-62 70', '#3A2E62', 8],
      ['M-10-20H10V88H-10Z', JADE],
      ['M-14 78H14V96H-14ZM-13 28H13V38H-13Z', GOLD],
      ['M-16-26C-42-56-8-76 0-104C8-76 42-56 16-26Z', IVORY],
      ['M-17-68Q-6-84 0-104Q6-84 17-68L6-62L0-70L-7-61Z', '#3A2E62'],
      ['M-20-32H20L13-8H-13Z', GOLD],
    ],
  ],
  [
    [
      -6,
      ['M-46 0L-26-46L-14-30L4-76L24-34L32-44L48 0Z', JADE],
      ['M-8-46L4-76L17-48L6-54Z', IVORY],
      ['M-54 2H54V62H-54Z', '#3A8A6A'],
      ['M-60-6H60V8H-60ZM-58 56H58V68H-58Z', GOLD],
      ['M-24 24V44H24V24M0 18V44', TRIM, 6],
    ],
    [
      16,
      ['M0-70V70q0 16-16 12', WOOD, 8],
      ...tassel(-68, -6),
      ...tassel(68, -6),
      ['M0-72C-44-66-72-36-82-6Q-60-16-42 0Q-20-12 0 2Q20-12 42 0Q60-16 82-6C72-36 44-66 0-72Z', GOLD],
      ['M0-72Q-32-44-42 0Q-20-12 0 2Q20-12 42 0Q32-44 0-72Z', VERMILION],
      ['M0-70V0', TRIM, 3],
      [disc(0, -77, 9), AZURE],
    ],
    [
      0,
      ...tassel(-34, 62),
      ...tassel(38, 58),
      ['M-34 64C-10 20 70 20 56-34S-60-76-58-20S44 30 34-20S-40-40-26-4S30 30 38 60', '#6A3412', 19],
      ['M-34 64C-10 20 70 20 56-34S-60-76-58-20S44 30 34-20S-40-40-26-4S30 30 38 60', GOLD, 14],
      ['M-16 14H18V40H-16Z', AZURE],
      [disc(1, 27, 7), IVORY],
    ],
    [
      12,
      ...tassel(0, 78),
      ['M-9 30H9V82H-9Z', GOLD],
      [
        'M0-96L20-72L52-72L52-40L74-18L52 4L52 36L20 36L0 58L-20 36L-52 36L-52 4L-74-18L-52-40L-52-72L-20-72Z',
        AZURE,
      ],
      [disc(0, -18, 52), GOLD],
      [disc(0, -18, 43), '#BFEFFF'],
      ['M0-48V12M-26-33L26-3M26-33L-26-3', '#FFFFFF', 5],
    ],
    [
      0,
      ['M-34-30L-52-84L-20-46ZM-6-44L0-98L8-44ZM34-30L52-84L20-46Z', STEEL],
      ['M0-58L66-28L0 2L-66-28Z', BRONZE],
      ['M-66-28L0 2V80L-66 46Z', '#9A3A34'],
      ['M66-28L0 2V80L66 46Z', '#6A2838'],
      ['M-66-28L0 2L66-28M0 2V80M-66-28V46L0 80L66 46V-28', GOLD, 6],
      [disc(-33, 25, 17), GOLD],
      [disc(-33, 25, 7), AZURE],
      [disc(33, 25, 17), GOLD],
      [disc(33, 25, 7), AZURE],
    ],
    [
      0,
      ['M-16-62C-26-98 26-98 16-62', BRONZE, 10],
      [disc(0, 68, 15), BRONZE],
      ['M-44-34C-42-78 42-78 44-34C46 10 50 36 68 62Q34 50 0 64Q-34 50-68 62C-50 36-46 10-44-34Z', GOLD],
      ['M-43-36Q0-26 43-36M-51 30Q0 42 51 30', '#24568E', 8],
      ...[-30, 30].flatMap((x) => [-12, 10].map((y): Stroke => [disc(x, y, 5), IVORY])),
      [disc(0, 2, 16), AZURE],
    ],
  ],
  [
    [
      12,
      ['M2-62C20-96 50-86 58-76C40-58 20-58 2-62Z', JADE],
      ['M-9-72H9V-52H-9Z', WOOD],
      [disc(0, -28, 30), '#E8B45A'],
      [disc(0, 34, 46), '#E8B45A'],
      ['M-24-6Q0 4 24-6', VERMILION, 8],
      ['M0 58C-28 42-14 20 0 14C14 20 28 42 0 58Z', JADE],
    ],
    [
      -14,
      ...tassel(0, 56),
      ['M0-50C-14-84-50-78-56-62C-40-44-16-44 0-50ZM0-50C14-84 50-78 56-62C40-44 16-44 0-50Z', JADE],
      [disc(0, 6, 54), GOLD],
      ['M-53-4Q0 12 53-4', WOOD, 5],
      ['M0 34V58', '#4A2434', 7],
      [disc(0, 32, 9), '#4A2434'],
      [disc(0, -50, 14), '#F8A0B8'],
    ],
    [
      0,
      ['M-8 20H8V62L42 82H-42L-8 62Z', GOLD],
      ...flame(0, -22, 30),
      ['M0 26C-50 30-74 4-78-24C-40-24-14-6 0 26ZM0 26C50 30 74 4 78-24C40-24 14-6 0 26Z', '#E8789A'],
      ['M0 28C-40 20-52-12-46-40C-18-28-2-6 0 28ZM0 28C40 20 52-12 46-40C18-28 2-6 0 28Z', '#F8A0B8'],
      ['M0 30C-30 12-20-18 0-34C20-18 30 12 0 30Z', '#FFD0DC'],
    ],
    [
      -8,
      ['M0-54C10-104 60-96 66-44', '#3A8A4A', 4],
      [
        'M22-86q16 10 8 32q-14-12-8-32ZM46-82q20 4 20 26q-18-6-20-26ZM66-52q14 16 0 36q-10-18 0-36Z',
        '#7CCB5E',
      ],
      ['M-20-60H20C4-30 14-20 34 0C62 30 40 62 24 72H-24C-40 62-62 30-34 0C-14-20-4-30-20-60Z', IVORY],
      ['M-23-66H23V-56H-23ZM-28 68H28V80H-28Z', GOLD],
      ['M0 4C28 34 16 52 0 52S-28 34 0 4Z', AZURE],
    ],
    [
      0,
      ...tassel(0, 58),
      ['M0 52L-88-12C-50-90 50-90 88-12Z', JADE],
      ['M0 52L-70 0C-40-60 40-60 70 0Z', IVORY],
      ['M0 52L-62-46M0 52L-24-66M0 52L24-66M0 52L62-46', BRONZE, 2],
      ['M0-40C34-22 26 8 0 6S-34-22 0-40Z', '#F8909A'],
      ['M0 60L-92-10L-86-18L0 46L86-18L92-10Z', GOLD],
      [disc(0, 52, 8), VERMILION],
    ],
    [
      0,
      ['M-22-50C-54-70-10-84-36-104M0-62C-18-80 20-90 0-112M22-50C54-70 10-84 36-104', '#E8D8FF', 6],
      ['M-16 10L-22-50M0 10V-62M16 10L22-50', VERMILION, 5],
      [disc(-22, -50, 4), TRIM],
      [disc(0, -62, 4), TRIM],
      [disc(22, -50, 4), TRIM],
      ['M-52 22C-90 30-86-16-62-6M52 22C90 30 86-16 62-6', GOLD, 7],
      ['M-22 56H22L40 82H-40Z', GOLD],
      ['M-56 6C-66 78 66 78 56 6Z', JADE],
      ['M-62-2H62L57 12H-57Z', GOLD],
      [disc(0, 35, 14), GOLD],
      [disc(0, 35, 8), VERMILION],
    ],
  ],
];

/**
 * In the order of the types in THINGS, and looked up with the same `type - 1`. A new type needs an
 * entry in both.
 */
const TONES = [enamel.red, enamel.azure, enamel.jade];

/**
 * Draws the same picture `count` times at even steps round (0, 0); 12 gives steps of 30 degrees.
 * The angle is worked out from the index, not added up, so each copy counts on the turn before it
 * having been undone.
 */
const around = (ctx: Ctx, count: number, draw: () => void) => {
  for (let index = 0; index < count; index++) placed(ctx, { turn: (360 * index) / count }, draw);
};

/** A round light that fades out. */
export function paintAura(ctx: Ctx, y: number, radius: number, [light, middle]: Tones) {
  // The last two shades are the same colour and differ in opacity alone, down to nothing. Gradient
  // and ellipse share one radius, so the light has run out just where the shape ends and no rim
  // shows.
  const shades = [
    withAlpha('#FFF8E0', 0.85),
    withAlpha(light, 0.6),
    withAlpha(middle, 0.3),
    withAlpha(middle, 0),
  ];
  fill(ctx, ellipse(0, y, radius), radial(ctx, 0, y, radius, shades));
}

/** It looks the same after a twelfth of a turn. */
function wheel(ctx: Ctx, place: number, [light, middle, deep]: Tones) {
  // Rays stand on the ring at radius 108 and are drawn before it, so the ring hides their feet.
  // Their tips reach 122 + 4 * place: 138 at place 4, 146 at place 6. There are 12 or 24 of them,
  // both multiples of 12, which the spin in `talisman` depends on.
  if (place >= 4)
    around(ctx, place >= 6 ? 24 : 12, () =>
      paint(ctx, `M-11-108Q-12-126 0-${122 + place * 4}Q12-126 11-108Z`, place >= 5 ? GOLD : light, {
        contour: 1.2,
      }),
    );
  // From place 5 the ring is filled in. The disc comes after the rays and before the ring and the
  // beads, so these stay on top.
  if (place >= 5) fill(ctx, ellipse(0, 0, 108), radial(ctx, 0, 0, 108, ['#FFF8E0', light, middle]));
  // A broad dark band under the bright ring: 11 against 6 leaves an edge of 2.5 on both sides.
  if (place >= 3) line(ctx, ellipse(0, 0, 108), deep, 11);
  // At place 1 this faint ring, 3 wide, is the whole wheel. At place 2 it turns to TRIM, and from
  // place 3 it is 6 wide to suit the band beneath.
  line(ctx, ellipse(0, 0, 108), place >= 2 ? TRIM : withAlpha(light, 0.7), place >= 3 ? 6 : 3);
  // Twelve beads sit on the ring itself, with a radius of 3 + place, so 5 at place 2 and 9 at
  // place 6.
  if (place >= 2)
    around(ctx, 12, () => paint(ctx, ellipse(0, -108, 3 + place), middle, { contour: 1.2, light: 0.6 }));
}

/**
 * A side has place - 2 feathers: one at place 3, four at place 6, and none at all below 3, as the
 * loop does not run.
 */
function pinions(ctx: Ctx, place: number, [light]: Tones) {
  for (const side of [-1, 1])
    for (let feather = 0; feather < place - 2; feather++)
      placed(ctx, { stretchX: side, stretchY: 1 }, () =>
        placed(ctx, { x: 60, y: 60, turn: 4 - feather * 17 }, () =>
          paint(ctx, `M0 0C30-20 80-8 ${78 + place * 8}-26C104 14 40 22 0 0Z`, feather % 2 ? light : IVORY, {
            contour: 1.4,
          }),
        ),
      );
}

/**
 * Type and place both count from 1. The turn applies to the thing as a whole, so its strokes are
 * written upright.
 */
function paintThing(ctx: Ctx, type: number, place: number) {
  const [turn, ...strokes] = THINGS[type - 1][place - 1];
  placed(ctx, { turn }, () => {
    // The order of the list is the order of painting. A stroke with a width becomes a line; one
    // without, or with a width of 0, becomes a filled shape.
    for (const [shape, colour, width] of strokes)
      if (width) line(ctx, shape, colour, width);
      else paint(ctx, shape, colour, { light: 0.4 });
  });
}

/** The thing alone in its light, for lists. */
export function talismanIcon(ctx: Ctx, size: number, type: number, place: number) {
  // The aura of radius 115 is 230 across, so this scale makes it just fill the icon. A size of 46
  // gives a scale of 0.2. The wheel and the pinions are left out.
  placed(ctx, { x: size / 2, y: size / 2, stretchX: size / 230 }, () => {
    paintAura(ctx, 0, 115, TONES[type - 1]);
    paintThing(ctx, type, place);
  });
}

/**
 * Builds the figure for a type from 1 to 3 and a place from 1 to 6. Both numbers are passed on to
 * the painters, so THINGS is not consulted until a layer is painted.
 */
export function talisman(type: number, place: number): Figure {
  const tones = TONES[type - 1];
  // Wheel, pinions and thing are drawn round (0, 0); this shifts them up to their place in the
  // figure. The aura does without it, because `paintAura` takes its height as an argument.
  const centred =
    (draw: Painter): Painter =>
    (ctx) =>
      placed(ctx, { y: MIDDLE }, () => draw(ctx));
  const thing: Painter = (ctx) => paintThing(ctx, type, place);
  const soft = { coarse: 3, rimless: true };
  // Names every channel the attack moves on the body, so its first and last keys bring all of them
  // back to rest.
  const still = { y: 0, turn: 0, wide: 0, tall: 0 };
  // Seven keys at even distances hold the turn to a steady pace: with 660 and 60 that is 10
  // degrees every 110. Sixty degrees are two twelfths of the wheel, so at the end it looks as it
  // did at the start, and the jump back to 0 is not seen.
  const spin = (lasts: number, degrees: number) =>
    Array.from({ length: 7 }, (_, step) =>
      key((lasts * step) / 6, { wheel: { turn: (degrees * step) / 6 } }),
    );
  // Layers lie from back to front: shadow, aura, pinions from place 3 on, wheel, thing. Aura and
  // wheel hang on one bone, pinions and thing on the other, so the wheel can spin behind a thing
  // that merely sways. The aura's radius grows from 124 at place 1 to 164 at place 6. While
  // waiting, the keys lie at 0 and at half time, and the loop leads back to the first.
  return {
    bones: bonesAt({ wheel: ['all', 0, MIDDLE], body: ['all', 0, MIDDLE] }),
    strands: [],
    layers: [
      layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 70), soft),
      layer('aura', 'wheel', (ctx) => paintAura(ctx, MIDDLE, 116 + place * 8, tones), soft),
      ...(place > 2
        ? [
            layer(
              'pinions',
              'body',
              centred((ctx) => pinions(ctx, place, tones)),
            ),
          ]
        : []),
      layer(
        'wheel',
        'wheel',
        centred((ctx) => wheel(ctx, place, tones)),
        { rimless: true },
      ),
      layer('body', 'body', centred(thing)),
    ],
    rest: {},
    pose: poseByName,
    motions: {
      wait: {
        lasts: 1400,
        loops: true,
        keys: [
          key(0, { body: { y: 0, turn: 0 }, wheel: { turn: 0 } }),
          key(700, { body: { y: -10, turn: 2 }, wheel: { turn: 6 } }),
        ],
      },
      attack: {
        lasts: 660,
        keys: together(spin(660, 60), [
          key(0, { body: still }),
          key(170, { body: { y: 10, turn: -12, wide: -0.12, tall: -0.12 } }),
          key(330, { body: { y: -22, turn: 12, wide: 0.28, tall: 0.28 } }),
          key(660, { body: still }),
        ]),
      },
    },
  };
}
