/**
 * The temple terraces where fights take place: flagstones and a disc of trigrams, before hills and a landmark, in the
 * light of an hour.
 */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  placed,
  radial,
  within,
} from '../kit/brush';
import { type Chance, chanceOf, pick } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { type Hour, hours } from '../land/backdrop';
import { bough, pine } from '../land/ground';
import { type Cut, distance, type HillColours, hill, mist, range, tinted } from '../land/hills';
import { bridge, gate, hall, pagoda, waterfall } from '../land/landmarks';
import { cloud, crane, daySun, moon, skyLantern, sun } from '../land/sky';

export interface Terrace {
  seed: number;
  hour: Hour;
  hills: Cut;
  landmark: string;
}

export const TERRACE = { width: 720, height: 1280 } as const;
const { width: WIDTH, height: HEIGHT } = TERRACE;
const HORIZON = 392;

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
const STONE_STOPS = [0, 0.1, 0.4, 0.72, 1];

/** The enamel of the disc's ring. */
const rings: readonly Shades[] = [
  ['#6FA8D0', '#3A68A0', '#2A3C78'],
  ['#C9846A', '#9A4A4E', '#5E2C52'],
  ['#5FB8A8', '#2F7E86', '#2A5478'],
];

export function terrace(ctx: Context, look: Terrace) {
  const { hour, seed } = look;
  const { stone, glow } = lights[hour];
  const chance = chanceOf(seed * 31 + 17);
  skyOver(ctx, look, chance);
  hillsBehind(ctx, look, chance);
  keeping(ctx, () => {
    floor(ctx, stone);
    placed(ctx, { x: 360, y: 770, stretchX: 1, stretchY: 0.72 }, () =>
      disc(ctx, rings[seed % rings.length], stone),
    );
  });
  fillBox(
    ctx,
    0,
    400,
    WIDTH,
    HEIGHT - 400,
    radial(ctx, 360, 740, 520, [withAlpha(glow, 0.35), withAlpha(glow, 0)], { from: 40 }),
  );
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
  if (hour === 'dusk') sun(ctx, 360, 242, 62, { face: '#FFFBE8', rim: '#FFCF8A', halo: '#FFC98A' });
  else sun(ctx, pick(chance, [230, 490]), hour === 'dawn' ? 220 : 170, 46, hour === 'night' ? moon : daySun);
  cloud(ctx, 90 + chance() * 60, 200, 0.9, hours[hour].cloud, 0.75);
  cloud(ctx, 580 + chance() * 60, 170, 0.8, hours[hour].cloud, 0.75);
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
  const house = { wall: mix('#9A3A3C', tint, strength / 2), roof: mix('#2E4A6A', tint, strength / 2) };
  if (landmark === 'pagoda') pagoda(ctx, 360, 398, 0.9, 4, house);
  else if (landmark === 'lamps') hall(ctx, 360, 392, 1.15, house);
  else if (landmark === 'water') bridge(ctx, 360, 378, 1.2, mix('#B9A68C', tint, strength));
  else if (landmark === 'fall') {
    hill(ctx, chance, { x: 360, base: 430, height: 230, width: 250 }, middle, { cut: 'dome', trees: 3 });
    waterfall(ctx, 360, 250, 400, 24);
  } else gate(ctx, 360, 394, 1.05, house);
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
  for (const [x, to] of [
    [0, 1],
    [WIDTH, -1],
  ]) {
    pine(ctx, x + 8 * to, 430, 1, to, leaf);
    if (landmark === 'bough') bough(ctx, x - 10 * to, 130, 0.9, to, chance);
  }
}

const rowAt = (row: number) => HORIZON + (HEIGHT - HORIZON) * (row / 12) ** 1.45;
const columnAt = (column: number, y: number) =>
  360 + column * (50 + (80 * (y - HORIZON)) / (HEIGHT - HORIZON));

/** Flagstones in perspective; some are a little lighter or darker. Clips to the floor. */
function floor(ctx: Context, shades: Shades) {
  const shape = 'M-20 412C120 388 600 388 740 412V1280H-20Z';
  const stone = shades.map((shade, index) => [STONE_STOPS[index], shade] as const);
  fill(ctx, shape, linear(ctx, [0, HORIZON, 0, HEIGHT], stone));
  within(ctx, shape, () => {
    for (let row = 0; row <= 12; row++) {
      line(ctx, `M0 ${rowAt(row)}H720`, withAlpha('#2A2650', 0.28), 2);
      line(ctx, `M0 ${rowAt(row) + 2}H720`, withAlpha('#FFE0C0', 0.16), 2);
    }
    for (let column = -9; column <= 9; column++)
      line(
        ctx,
        `M${columnAt(column, HORIZON)} ${HORIZON}L${columnAt(column, HEIGHT)} ${HEIGHT}`,
        withAlpha('#2A2650', 0.28),
        2,
      );
    for (let row = 0; row < 12; row++)
      for (let column = -9; column < 9; column++) {
        if ((row * 7 + column * 13 + 400) % 5 >= 2) continue;
        const [top, foot] = [rowAt(row), rowAt(row + 1)];
        const slab = `M${columnAt(column, top)} ${top}H${columnAt(column + 1, top)}L${columnAt(column + 1, foot)} ${foot}H${columnAt(column, foot)}Z`;
        fill(ctx, slab, withAlpha((row + column) % 2 ? '#FFF0D0' : '#5A2A52', 0.07));
      }
  });
}

/** Eight trigrams around light and dark. */
function disc(ctx: Context, ring: Shades, stone: Shades) {
  const cream: Hex = '#FFE9B4';
  keeping(ctx, () => {
    ctx.globalAlpha = 0.86;
    fill(ctx, ellipse(0, 0, 326), linear(ctx, [-330, -330, 200, 330], ring));
  });
  fill(ctx, ellipse(0, 0, 190), linear(ctx, [-190, -190, 120, 190], [stone[0], stone[1], stone[3]]));
  innerEdge(ctx, ellipse(0, 0, 326), withAlpha('#1E2A50', 0.5), { right: 3, down: 8, blur: 16 });
  for (const [radius, width, strength] of [
    [330, 3, 0.94],
    [312, 1.5, 0.77],
    [196, 2.4, 0.85],
    [184, 1.2, 0.68],
    [84, 2.4, 0.94],
  ])
    outline(ctx, ellipse(0, 0, radius), withAlpha(cream, strength), width * 1.3);
  for (let sign = 0; sign < 8; sign++)
    placed(ctx, { turn: sign * 45 }, () => {
      for (const bar of [0, 1, 2]) {
        const y = -278 + bar * 17;
        if ((sign >> bar) & 1) fillBox(ctx, -34, y, 68, 9, withAlpha(cream, 0.75));
        else for (const x of [-34, 6]) fillBox(ctx, x, y, 28, 9, withAlpha(cream, 0.75));
      }
    });
  fill(ctx, 'M0-80A80 80 0 0 1 0 80A40 40 0 0 1 0 0A40 40 0 0 0 0-80Z', withAlpha(stone[4], 0.4));
  fill(ctx, ellipse(0, -40, 11), withAlpha(stone[4], 0.4));
  fill(ctx, ellipse(0, 40, 11), stone[1]);
}
