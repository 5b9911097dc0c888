/** A landscape from an hour and a seed: any number of them that belong together. */
import { type Context, fillBox, linear, type Point } from '../kit/brush';
import { type Chance, chanceOf, pick } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { hillGreens, meadow, pine, softHills, water } from './ground';
import { type Cut, distance, hill, mist, range, tinted } from './hills';
import { bridge, gate, hall, pagoda, waterfall } from './landmarks';
import { cloud, crane, daySun, moon, skyLantern, sun } from './sky';

/**
 * The three sky colours run from the top of the picture to the horizon, and the last also colours
 * the mist. Land and buildings are mixed towards `tint` by `strength`: 0.05 at noon barely changes
 * them, 0.6 at night takes them more than halfway.
 */
export const hours = {
  dawn: { sky: ['#6E8FB4', '#F3C7A8', '#FFE9C4'], tint: '#F3C7A8', strength: 0.14, cloud: '#FFEEDC' },
  noon: { sky: ['#3F86B4', '#A9D0D4', '#F6ECCB'], tint: '#A9D0D4', strength: 0.05, cloud: '#FFFAEE' },
  dusk: { sky: ['#3A3564', '#C9787A', '#FFD09A'], tint: '#5A3A6E', strength: 0.45, cloud: '#FFE2C4' },
  night: { sky: ['#141C44', '#2E4A7A', '#6E8AA8'], tint: '#1E2E5E', strength: 0.6, cloud: '#A9B8D4' },
} as const satisfies Record<string, { sky: readonly Hex[]; tint: Hex; strength: number; cloud: Hex }>;
export type Hour = keyof typeof hours;

/**
 * Both the source of the type and the pool for a random choice, so adding or moving an entry
 * changes what existing seeds show. 'none' is a real outcome and leaves the valley empty.
 */
const landmarks = ['pagoda', 'hall', 'gate', 'bridge', 'waterfall', 'none'] as const;
export type Landmark = (typeof landmarks)[number];

export interface BackdropLook {
  hour: Hour;
  seed: number;
  landmark?: Landmark;
  /** Where the ground begins, from 0 at the top to 1 at the foot. */
  horizon?: number;
  /** Water instead of a meadow. */
  lake?: boolean;
  /** Sun, landmark and lamps keep to the right of this share of the width: words stand at the left. */
  free?: number;
}

/** Fills the whole picture: sky, three ranges with mist between, a landmark, then meadow or water. */
export function backdrop(ctx: Context, width: number, height: number, look: BackdropLook) {
  const { hour, seed, horizon = 0.66, free = 0 } = look;
  // Squeezes a share of the whole width into the part right of `free`: with `free` 0.4, a share of
  // 0.5 becomes 0.7. With 0 it changes nothing.
  const beside = (share: number) => free + share * (1 - free);
  // One generator serves the whole picture, and each draw depends on how many came before. Adding,
  // dropping or moving a draw changes everything after it for the same seed.
  const chance = chanceOf(seed * 13 + 5);
  const { sky, tint, strength } = hours[hour];
  const late = hour === 'dusk' || hour === 'night';
  const floor = height * horizon;
  const cuts: readonly Cut[] = ['bell', 'dome', 'pillar'];
  // Hills are drawn for a screen 720 wide; smaller pictures show the same landscape smaller.
  const unit = Math.max(0.3, Math.min(1.2, floor / 800));
  fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, floor], sky));
  // Kept for `lights` at the end, which holds lanterns and cranes away from this spot.
  const light = [width * beside(0.22 + chance() * 0.56), floor * (0.24 + chance() * 0.14)] as const;
  sun(ctx, ...light, 56 * unit, hour === 'night' ? moon : daySun);
  for (const [x, y] of [
    [0.18, 0.2],
    [0.78, 0.34],
  ] as const)
    cloud(
      ctx,
      width * (x + (chance() - 0.5) * 0.2),
      floor * y,
      (0.9 + chance() * 0.4) * unit,
      hours[hour].cloud,
      0.8,
    );
  // The ranges run a little past both edges, so their ends lie outside the picture.
  const span = { left: -60 * unit, right: width + 60 * unit };
  const far = tinted(distance.far, tint, strength);
  // From here the land is painted from back to front, each layer covering the foot of the one
  // behind it. The order of these calls is the depth of the scene.
  range(ctx, chance, { ...span, base: floor * 0.86, height: floor * 0.5 }, far, {
    count: 7,
    cut: pick(chance, cuts),
    fat: 1.2,
    gold: 0.6,
    depth: 0.3,
    fold: 0.5,
  });
  mist(ctx, floor * 0.84, floor * 0.22, width, mix(sky[2], '#FFFFFF', 0.15), 0.7);
  const valley = beside(0.3 + chance() * 0.4);
  range(
    ctx,
    chance,
    { ...span, base: floor * 0.99, height: floor * 0.48 },
    tinted(distance.middle, tint, strength),
    {
      count: 6,
      cut: pick(chance, cuts),
      trees: 3,
      // Lowest at the valley and rising to both sides, which leaves a gap for the landmark. With
      // the valley at 0.5 the factor is 0.4 there and 1.15 at the edges.
      profile: (along) => 0.4 + Math.abs(along - valley) * 1.5,
    },
  );
  // The draw happens only when no landmark is given. Naming one therefore shifts the later draws,
  // even if it is the one the seed would have picked.
  const landmark = look.landmark ?? pick(chance, landmarks);
  if (landmark === 'waterfall') {
    // The waterfall needs a rock to fall from, so a cliff goes up first. With `floor` at 800 the
    // unit is 1: the cliff is 330 high on a base at 792, and the water runs from 522 to 782.
    const cliff = { x: width * valley, base: floor * 0.99, height: 330 * unit, width: 300 * unit };
    hill(ctx, chance, cliff, tinted(distance.middle, tint, strength), { cut: 'dome', trees: 3, fade: 0.2 });
  }
  drawLandmark(ctx, landmark, width * valley, floor * 0.965, unit, tint, strength);
  mist(ctx, floor * 0.98, floor * 0.16, width, mix(sky[2], tint, 0.2), 0.7);
  const near = tinted(distance.near, tint, strength);
  // These stand towards the sides and leave the middle open. Their base lies below the horizon,
  // where the ground painted next hides it.
  for (const [x, tall] of [
    [-0.02, 0.3],
    [1.03, 0.34],
    [0.13, 0.17],
    [0.89, 0.15],
  ] as const)
    hill(
      ctx,
      chance,
      { x: width * x, base: floor * 1.08, height: floor * tall * (0.8 + chance() * 0.4), width: 250 * unit },
      near,
      { cut: pick(chance, cuts), trees: 4, fade: 0.3 },
    );
  if (look.lake)
    water(
      ctx,
      chance,
      { top: floor, bottom: height, width },
      [mix('#CFE6DA', tint, strength), mix('#2E6E8C', tint, strength)],
      '#FFFFFF',
    );
  else {
    // The first and last points lie outside the picture, so the meadow's sides stay out of sight.
    // They must run from left to right, as `meadow` takes its ends from them.
    const line = [-0.03, 0.2, 0.45, 0.72, 1.03].map(
      (x) => [width * x, floor + (chance() - 0.5) * 26 * unit] as const,
    );
    const turf = mix('#74B070', tint, strength);
    meadow(ctx, chance, line, height + 20, {
      turf,
      rock: mix('#3C7A74', tint, strength),
      thick: 60 * unit,
      grass: 90,
      scale: Math.min(1, unit * 1.3),
      flowers: late ? 16 : 46,
    });
    // Only a deep foreground has room for more hills. At a height of 1280 and the default horizon,
    // about 435 remain below the floor against a limit of 211, so they are drawn.
    if (height - floor > 200 * unit) {
      const greens = hillGreens.map((green) => mix(green, tint, strength));
      softHills(ctx, floor + 110 * unit, width, greens);
    }
    const leaf = {
      trunk: '#3A2030',
      leaf: mix('#1F5A58', tint, strength),
      lit: mix('#8CCFA6', tint, strength),
    };
    pine(ctx, width * 0.07, floor + 8 * unit, unit * 1.15, 1, leaf);
    pine(ctx, width * 0.94, floor + 8 * unit, unit, -1, leaf);
  }
  lights(ctx, chance, { width, floor, unit, late, light, free });
}

/**
 * Buildings take only half of the hour's strength, 0.3 instead of 0.6 at night, and so keep more
 * of their own red and teal. 'none' matches no branch and draws nothing.
 */
function drawLandmark(
  ctx: Context,
  kind: Landmark,
  x: number,
  y: number,
  unit: number,
  tint: Hex,
  strength: number,
) {
  const colours = { wall: mix('#8C3A34', tint, strength * 0.5), roof: mix('#28505E', tint, strength * 0.5) };
  if (kind === 'pagoda') pagoda(ctx, x, y, unit * 1.15, 5, colours);
  if (kind === 'hall') hall(ctx, x, y, unit * 0.95, colours);
  if (kind === 'gate') gate(ctx, x, y, unit * 1.1, { roof: colours.roof });
  if (kind === 'bridge') bridge(ctx, x, y, unit, mix('#B9A68C', tint, strength * 0.6));
  if (kind === 'waterfall') waterfall(ctx, x, y - 250 * unit, y + 10 * unit, 24 * unit);
}

interface Air {
  width: number;
  floor: number;
  unit: number;
  late: boolean;
  /** Sun or moon: nothing flies before it. */
  light: Point;
  free: number;
}

/** Lanterns rise from dusk on; by day cranes pass. */
function lights(ctx: Context, chance: Chance, { width, floor, unit, late, light, free }: Air) {
  if (late) {
    for (let lamp = 0; lamp < 11; lamp++) {
      const [x, y, scale] = [
        width * (free + chance() * (1 - free)),
        floor * (0.12 + chance() * 0.6),
        (0.35 + chance() * 0.55) * unit,
      ];
      // A lantern too near the moon or sun is left out, not moved, so eleven is the upper limit.
      // Its three numbers are drawn before the test, which keeps the other lanterns where they
      // are.
      if (Math.hypot(x - light[0], y - light[1]) > 100 * unit) skyLantern(ctx, x, y, scale);
    }
    return;
  }
  const to = chance() < 0.5 ? 1 : -1;
  // The cranes take the half without the sun: with it at 200 in a width of 720, the first flies at
  // about 490. The second is smaller, lower and set back against `to`.
  const [x, y] = [light[0] < width / 2 ? width * 0.68 : width * 0.32, floor * (0.3 + chance() * 0.12)];
  crane(ctx, x, y, 0.6 * unit, to);
  crane(ctx, x - 44 * unit * to, y + 26 * unit, 0.4 * unit, to);
}

/** Darkens the upper and lower edge, where bars and captions lie. */
export function edgeShade(ctx: Context, width: number, height: number, top = 180, foot = 220) {
  // Both ends of each gradient share one colour and differ only in alpha, so the shade fades out
  // without a change of hue. `top` and `foot` are lengths in the canvas's units, not shares of the
  // height.
  fillBox(
    ctx,
    0,
    0,
    width,
    top,
    linear(ctx, [0, 0, 0, top], [withAlpha('#1C2440', 0.5), withAlpha('#1C2440', 0)]),
  );
  fillBox(
    ctx,
    0,
    height - foot,
    width,
    foot,
    linear(ctx, [0, height - foot, 0, height], [withAlpha('#1E1030', 0), withAlpha('#1E1030', 0.7)]),
  );
}
