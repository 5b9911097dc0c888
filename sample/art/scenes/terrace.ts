/** Where fights take place: the floor of the place, before hills and a landmark, in the light of an hour. */
import { type Context, ellipse, fill, fillBox, linear, radial, within } from '../kit/brush';
import { type Chance, chanceOf, pick } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { type Hour, hours } from '../land/backdrop';
import { bough, pine } from '../land/ground';
import { type Cut, distance, type HillColours, hill, mist, range, tinted } from '../land/hills';
import { bridge, gate, hall, pagoda, waterfall } from '../land/landmarks';
import { cloud, crane, daySun, moon, skyLantern, sun } from '../land/sky';
import { FLOOR, type FloorName, floors } from './floors';

/**
 * Paints the place of a fight from a seed, an hour, a hill shape, a landmark and a floor. Sky,
 * hills with the landmark, floor, light and trees follow in that order, each over the one before.
 * The hour picks the colours for all of them, and one generator made from the seed passes through
 * the steps. The same record therefore gives the same picture, while a step that takes more draws
 * changes the later ones.
 */
export interface Terrace {
  seed: number;
  hour: Hour;
  hills: Cut;
  /**
   * Known words are pagoda, lamps, water and fall; any other puts up the gate. Two of those others
   * add something besides: `crane` three birds in the sky, `bough` a branch at either side.
   */
  landmark: string;
  floor: FloorName;
}

export const TERRACE = { width: 720, height: 1280 } as const;
const { width: WIDTH, height: HEIGHT } = TERRACE;

/**
 * Dusk has its own sets for the far and middle hills, used as they are, where the other hours tint
 * the common ones.
 */
const duskFar: HillColours = {
  top: '#7A6A9A',
  waist: '#B08AA0',
  foot: '#F0B896',
  mist: '#FFD0A0',
  light: '#FFDCA8',
  shade: '#4A3A7A',
  gold: '#FFE9B8',
};
const duskMiddle: HillColours = {
  top: '#44407A',
  waist: '#7A5A84',
  foot: '#C98A84',
  mist: '#F0B890',
  light: '#FFC890',
  shade: '#2A2258',
  gold: '#FFD9A0',
};

type Shades = readonly Hex[];

/** The sky from above; the flagstones from the horizon down; what shines on their middle. */
const lights: Record<Hour, { sky: Shades; stone: Shades; glow: Hex }> = {
  dawn: {
    sky: ['#4E6E9E', '#9AA2C0', '#F3C0A4', '#FFE9C4'],
    stone: ['#FFE8C8', '#EBCBAC', '#C4A39A', '#827490', '#3E3A60'],
    glow: '#FFE6C0',
  },
  noon: {
    sky: ['#2F72A6', '#62A6C6', '#B4D8D4', '#F6ECCB'],
    stone: ['#F6ECCB', '#DDD2A8', '#AEB294', '#66868A', '#2C4660'],
    glow: '#FFF4D0',
  },
  dusk: {
    sky: ['#3A3564', '#7E5A86', '#E39A7E', '#FFD9A0'],
    stone: ['#FFD6A6', '#EBB08A', '#C98878', '#8E5A6E', '#4A2E58'],
    glow: '#FFD9A8',
  },
  night: {
    sky: ['#101840', '#22366A', '#46608E', '#8A9CBC'],
    stone: ['#9AA8C6', '#7A86AE', '#5E6492', '#403E70', '#221C44'],
    glow: '#FFCE96',
  },
};
export function terrace(ctx: Context, look: Terrace) {
  const { hour, seed } = look;
  const { stone, glow } = lights[hour];
  // At night the stars alone take 280 draws, so the same seed gives other hills at night than at
  // noon.
  const chance = chanceOf(seed * 31 + 17);
  skyOver(ctx, look, chance);
  hillsBehind(ctx, look, chance);
  within(ctx, FLOOR, () => floors[look.floor](ctx, { shades: stone, chance, glow, seed }));
  // The light is centred on the floor at (360, 740) and its radius would reach up to 220. The box
  // starts at 400, which keeps it off the hills.
  fillBox(
    ctx,
    0,
    400,
    WIDTH,
    HEIGHT - 400,
    radial(ctx, 360, 740, 520, [withAlpha(glow, 0.35), withAlpha(glow, 0)], { from: 40 }),
  );
  // Each pair runs from the edge inwards. `Math.min` finds the left side of the box either way: 0
  // for the first, 570 for the second.
  for (const [edge, to] of [
    [0, 150],
    [720, 570],
  ])
    fillBox(
      ctx,
      Math.min(edge, to),
      0,
      150,
      HEIGHT,
      linear(ctx, [edge, 0, to, 0], [withAlpha('#1A1238', 0.45), withAlpha('#1A1238', 0)]),
    );
  trees(ctx, look, chance);
}

function skyOver(ctx: Context, { hour, landmark }: Terrace, chance: Chance) {
  fillBox(ctx, 0, 0, WIDTH, HEIGHT, linear(ctx, [0, 0, 0, 420], lights[hour].sky));
  if (hour === 'night')
    for (let star = 0; star < 70; star++)
      fill(
        ctx,
        ellipse(chance() * WIDTH, chance() * 300, 0.6 + chance() * 1.1),
        withAlpha('#FFF6DC', 0.3 + chance() * 0.6),
      );
  // At dusk the sun is larger and stands in the middle, behind the landmark. At other hours it
  // goes to one side or the other, and at night the moon's colours take its place.
  if (hour === 'dusk') sun(ctx, 360, 242, 62, { face: '#FFFBE8', rim: '#FFCF8A', halo: '#FFC98A' });
  else sun(ctx, pick(chance, [230, 490]), hour === 'dawn' ? 220 : 170, 46, hour === 'night' ? moon : daySun);
  cloud(ctx, 90 + chance() * 60, 200, 0.9, hours[hour].cloud, 0.75);
  cloud(ctx, 580 + chance() * 60, 170, 0.8, hours[hour].cloud, 0.75);
  // The birds shrink as they climb to the right: scale 0.8 at (300, 190), 0.64 at (356, 168), 0.48
  // at (412, 146).
  if (landmark === 'crane')
    for (const step of [0, 1, 2]) crane(ctx, 300 + step * 56, 190 - step * 22, 0.8 - step * 0.16);
}

function hillsBehind(ctx: Context, { hour, hills: cut, landmark }: Terrace, chance: Chance) {
  const { tint, strength } = hours[hour];
  const far = hour === 'dusk' ? duskFar : tinted(distance.far, tint, strength);
  const middle = hour === 'dusk' ? duskMiddle : tinted(distance.middle, tint, strength);
  range(ctx, chance, { left: -40, right: 760, base: 400, height: 210 }, far, {
    count: 8,
    cut,
    fat: 1.3,
    gold: 0.7,
    depth: 0.3,
    fold: 0.6,
  });
  // The high hills stand at the edges and the low ones further in, which leaves a gap around 360
  // for the landmark.
  for (const [x, height, width] of [
    [30, 240, 200],
    [700, 260, 210],
    [170, 140, 160],
    [560, 150, 170],
  ])
    hill(ctx, chance, { x, base: 430, height: height * (0.9 + chance() * 0.3), width }, middle, {
      cut,
      trees: 3,
    });
  // Half the strength of the hills' tint, so the building takes on the hour but keeps more of its
  // own colour.
  const house = { wall: mix('#9A3A3C', tint, strength / 2), roof: mix('#2E4A6A', tint, strength / 2) };
  if (landmark === 'pagoda') pagoda(ctx, 360, 398, 0.9, 4, house);
  else if (landmark === 'lamps') hall(ctx, 360, 392, 1.15, house);
  else if (landmark === 'water') bridge(ctx, 360, 378, 1.2, mix('#B9A68C', tint, strength));
  else if (landmark === 'fall') {
    // The fall needs a hill of its own in the gap, painted first, or it would hide the water.
    hill(ctx, chance, { x: 360, base: 430, height: 230, width: 250 }, middle, { cut: 'dome', trees: 3 });
    waterfall(ctx, 360, 250, 400, 24);
  } else gate(ctx, 360, 394, 1.05, house);
  // Takes the first floor colour, so the feet of the hills melt into the far end of the floor.
  mist(ctx, 400, 100, WIDTH, lights[hour].stone[0], 0.7);
  const lanterns = landmark === 'lamps' ? 14 : hour === 'night' ? 6 : 0;
  for (let lantern = 0; lantern < lanterns; lantern++)
    skyLantern(ctx, chance() * WIDTH, 120 + chance() * 170, 0.35 + chance() * 0.5);
}

function trees(ctx: Context, { hour, landmark }: Terrace, chance: Chance) {
  const { tint, strength } = hours[hour];
  const leaf = {
    trunk: '#3A1C34',
    leaf: mix('#1F5A58', tint, strength),
    lit: mix('#8CCFA6', lights[hour].glow, strength),
  };
  // The second number points into the picture, 1 from the left and -1 from the right. It sets the
  // pines at 8 and 712 and starts the boughs outside the page, at -10 and 730.
  for (const [x, to] of [
    [0, 1],
    [WIDTH, -1],
  ]) {
    pine(ctx, x + 8 * to, 430, 1, to, leaf);
    if (landmark === 'bough') bough(ctx, x - 10 * to, 130, 0.9, to, chance);
  }
}
