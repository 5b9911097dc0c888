/** The lands of the five elements: behind the five-lines board, on the doors to its realms, and around the camps. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  paint,
  placed,
  roundedBox,
} from '../kit/brush';
import { type Chance, chanceOf } from '../kit/chance';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';
import { meadow, pine, softHills, water } from '../land/ground';
import { type Cut, distance, hill, mist, tinted } from '../land/hills';
import { bridge, gate, hall, pagoda } from '../land/landmarks';
import { cloud, crane, skyLantern } from '../land/sky';
import { icon } from '../parts/icon';
import { factionMark } from '../parts/marks';
import { factions } from '../parts/palette';
import { blossom, cottage, jar, lantern } from './houses';

/**
 * Paints landscapes 720 wide from a record of colours, a hill shape and two small drawings. The
 * common scenery goes down first: sky, hills, then lake or meadow, and the building last. The
 * board page and the camp both begin with it and lay their stones and plants on top, so the order
 * of calls is the depth of the picture. Random numbers are seeded from the faction, so the same
 * record and sizes give the same scenery again.
 */
export interface Land {
  /** Its place among the factions, from 0. */
  faction: number;
  /**
   * From the top of the page down to the horizon. The last colour also dyes the clouds and the
   * mist between the hills.
   */
  sky: readonly [Hex, Hex, Hex];
  tint: Hex;
  strength: number;
  cut: Cut;
  turf: Hex;
  stone: Hex;
  /**
   * Puts water in place of the meadow, leaves out the soft hills before the board's stones, and
   * turns the shadow under a stone pale.
   */
  isLake?: boolean;
  isLate?: boolean;
  /** Both stand on (0, 0): the building on the horizon, and what grows or stands about. */
  landmark(ctx: Context): void;
  growth(ctx: Context): void;
}

/** Metal, wood, water, fire and earth: the order of realms and camps. */
export const lands: readonly Land[] = [
  {
    faction: 0,
    sky: ['#5C86B0', '#EBD9A8', '#FFF0C8'],
    tint: '#E2AE48',
    strength: 0.42,
    cut: 'pillar',
    turf: '#C4AE58',
    stone: '#F0E2C0',
    landmark: (ctx) => pagoda(ctx, 0, 0, 1.15, 5, { roof: '#B9782A' }),
    growth: (ctx) => icon(ctx, 'crystal-growth', 0, -32, 74, ['#F4C868', '#FFF0C0', '#E2AE48']),
  },
  {
    faction: 1,
    sky: ['#5E9CB4', '#CFE6C4', '#FFF2CC'],
    tint: '#4FAE5E',
    strength: 0.24,
    cut: 'bell',
    turf: '#74B070',
    stone: '#D8DDB8',
    landmark: (ctx) => pine(ctx, 0, 0, 1.3),
    growth: (ctx) => blossom(ctx, 0, 0, 1.1),
  },
  {
    faction: 3,
    sky: ['#2F6FA8', '#9CCDE0', '#EAF4E0'],
    tint: '#3E94D0',
    strength: 0.3,
    cut: 'dome',
    turf: '#4E9CB8',
    stone: '#D5E0E0',
    isLake: true,
    landmark: (ctx) => bridge(ctx, 0, 0, 1.1),
    growth(ctx) {
      paint(ctx, ellipse(0, -4, 42, 11), '#4FAE7E');
      icon(ctx, 'lotus', 0, -28, 62, ['#F7A9B8', '#FFE3DA']);
    },
  },
  {
    faction: 4,
    sky: ['#3A2454', '#C8504A', '#FFC07A'],
    tint: '#8A2A3A',
    strength: 0.58,
    cut: 'pillar',
    turf: '#A8604A',
    stone: '#E0B49A',
    isLate: true,
    landmark: (ctx) => gate(ctx, 0, 0, 1.3),
    growth(ctx) {
      // The post rises 96 and its arm ends at x 12, straight above the lantern.
      line(ctx, 'M-12 0V-96H12', '#4A2426', 5);
      lantern(ctx, 12, -70, 2.2);
    },
  },
  {
    faction: 2,
    sky: ['#6A6A9A', '#E6B088', '#FFE2B0'],
    tint: '#B8743A',
    strength: 0.56,
    cut: 'dome',
    turf: '#C49A5C',
    stone: '#EBCFA0',
    landmark: (ctx) => hall(ctx, 0, 0, 1, { wall: '#B8743A', roof: '#6A3A2A' }),
    growth(ctx) {
      jar(ctx, -12, 0, 1.7);
      jar(ctx, 20, 4, 1.1);
    },
  },
];

const WIDTH = 720;

/** Draws a thing once more on both sides, so that the picture follows itself without a seam. */
function around(ctx: Context, seed: number, draw: (chance: Chance) => void) {
  // A new generator from the same seed makes the three copies alike. With one generator for all, a
  // hill cut off at the left edge would not match its other part at the right: the hill at 10
  // comes again at 730.
  for (const side of [-1, 0, 1]) placed(ctx, { x: side * WIDTH }, () => draw(chanceOf(seed)));
}

function hills(ctx: Context, look: Land, horizon: number) {
  const { tint, strength, cut, sky, faction } = look;
  const ranges = [
    { colours: distance.far, base: horizon - 50, height: 270, places: [40, 210, 400, 570] },
    { colours: distance.middle, base: horizon + 4, height: 220, places: [120, 310, 660] },
    { colours: distance.near, base: horizon + 30, height: 130, places: [10, 220] },
  ];
  for (const { colours, base, height, places } of ranges) {
    for (const x of places)
      around(ctx, faction * 31 + x, (chance) => {
        // A draw of 0.5 gives the factor 0.925, so a far hill of 270 becomes about 250 tall.
        const place = { x, base, height: height * (0.7 + chance() * 0.45), width: 240 };
        // The tint is applied only here, so that the test for trees can still compare with the set
        // in `distance` itself.
        hill(ctx, chance, place, tinted(colours, tint, strength), {
          cut,
          trees: colours === distance.far ? 0 : 3,
        });
      });
    mist(ctx, base - 6, 90, WIDTH, sky[2], 0.55);
  }
}

/** Sky, hills and ground, 720 wide. `landmark` is where the building stands. */
export function land(ctx: Context, look: Land, horizon: number, height: number, landmark = 500) {
  const { sky, turf, faction } = look;
  // Serves the lanterns and the ground, while the hills seed their own. On a late land the ten
  // lanterns take twenty draws before the meadow, so another number of them changes the meadow
  // too.
  const chance = chanceOf(faction + 3);
  fillBox(ctx, 0, 0, WIDTH, height, linear(ctx, [0, 0, 0, horizon], sky));
  cloud(ctx, 130, horizon * 0.3, 0.9, sky[2], 0.75);
  cloud(ctx, 560, horizon * 0.4, 1.1, sky[2], 0.75);
  hills(ctx, look, horizon);
  if (look.isLate)
    for (let lamp = 0; lamp < 10; lamp++)
      skyLantern(ctx, 40 + lamp * 70, horizon * (0.15 + chance() * 0.5), 0.4 + chance() * 0.5);
  else crane(ctx, 430, horizon * 0.36, 0.6);
  if (look.isLake)
    water(ctx, chance, { top: horizon, bottom: height, width: WIDTH }, ['#BFE4E4', '#235E8C'], '#FFFFFF');
  else {
    // The lists go together by index: the edge lies 6 below the horizon at 180 and 4 above it at
    // 360. The offset is 0 at both 0 and 720, so the ground line meets itself at the seam.
    const edge = [-80, 0, 180, 360, 540, 720, 800].map(
      (x, index) => [x, horizon + [0, 0, 6, -4, 5, 0, 0][index]] as const,
    );
    const colours = { turf, rock: mix(darken(turf, 0.25), '#3C5A64', 0.25), deep: darken(turf, 0.5) };
    meadow(ctx, chance, edge, height + 60, { ...colours, thick: 400, grass: 120, flowers: 40 });
  }
  placed(ctx, { x: landmark, y: horizon + 8 }, look.landmark);
}

/** A flat stone to stand on, around (x, y). */
export function stone(ctx: Context, look: Land, x: number, y: number, radius: number) {
  const flat = radius * 0.36;
  fill(ctx, ellipse(x, y + 16, radius + 4, flat + 2), withAlpha(look.isLake ? '#DFF6FF' : '#1E0A24', 0.3));
  // The same ellipse, 11 lower and darker, shows under the top as the stone's thickness, so it has
  // to come first.
  paint(ctx, ellipse(x, y + 11, radius, flat), darken(look.stone, 0.35), { shade: 0.4 });
  paint(ctx, ellipse(x, y, radius, flat), look.stone, { shade: 0.3 });
  outline(ctx, ellipse(x, y, radius * 0.8, flat * 0.72), withAlpha('#C98A45', 0.7), 1.6);
}

/** One page of the board, with a stone for each cell. */
export function boardPage(
  ctx: Context,
  look: Land,
  height: number,
  ground: { x: number; y: number },
  pitch: number,
) {
  land(ctx, look, ground.y - 78, height);
  for (const [x, scale] of [
    [80, 0.8],
    [370, 0.7],
    [650, 0.75],
  ])
    placed(ctx, { x, y: ground.y - 52, stretchX: scale }, look.growth);
  // Begins left of the page and ends right of it, with one stone exactly at `ground.x`. For 90 and
  // a pitch of 180 the stones lie at -90, 90, 270, 450, 630 and 810. The pitch must be above 0, or
  // the loop cannot step across.
  for (let x = (ground.x % pitch) - pitch; x < WIDTH + pitch; x += pitch) stone(ctx, look, x, ground.y, 66);
  if (!look.isLake)
    softHills(
      ctx,
      ground.y + 76,
      WIDTH,
      [0.08, 0.18, 0.28, 0.36].map((dark) => darken(look.turf, dark)),
      true,
    );
  for (const [x, down, scale] of [
    [110, 160, 1.15],
    [330, 184, 0.9],
    [520, 150, 1],
  ])
    placed(ctx, { x, y: ground.y + down, stretchX: scale }, look.growth);
}

/** A pole with a long pennant; `badge` draws on it around (0, 0). */
function pennant(ctx: Context, x: number, y: number, colour: Hex, badge: () => void) {
  paint(ctx, roundedBox(x - 3, y - 250, 6, 250, 3), '#6A3A2A');
  // The lower corners hang at y - 92, the notch between them at y - 114.
  paint(ctx, `M${x - 30} ${y - 232}h60v140l-30-22l-30 22Z`, colour, { dye: lighten(colour, 0.4) });
  paint(ctx, roundedBox(x - 38, y - 238, 76, 7, 3), '#E6AE46');
  placed(ctx, { x, y: y - 182 }, badge);
}

/** A master's camp: huts, pennants and the stone on which the master stands. */
export function camp(ctx: Context, look: Land, height: number, feet: { x: number; y: number }) {
  // Looked up by faction number, not by place in `lands`: the third land has faction 3 and the
  // fifth has 2.
  const { tones } = factions[look.faction];
  const horizon = feet.y - 84;
  land(ctx, look, horizon, height);
  cottage(ctx, 660, horizon + 24, 1.3, tones[2]);
  // Feet at 360 put the poles at 160 and 570, clear of the stone, which reaches 124 to either
  // side.
  for (const x of [feet.x - 200, feet.x + 210])
    pennant(ctx, x, feet.y - 20, tones[1], () => factionMark(ctx, 0, 0, 24, look.faction));
  stone(ctx, look, feet.x, feet.y, 124);
  placed(ctx, { x: 660, y: height - 14, stretchX: 1.1 }, look.growth);
  placed(ctx, { x: 170, y: height - 10, stretchX: 0.85 }, look.growth);
}
