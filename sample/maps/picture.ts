/** A whole map as one picture: mountains at the top, meadow, roads, all that stands on it, and the light of its hour. */
import { CELL } from '../../src/formats/walkGrid';
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  fillBox,
  keeping,
  line,
  linear,
  outline,
  type Point,
  placed,
  radial,
  within,
} from '../art/kit/brush';
import { type Chance, chanceOf, pick } from '../art/kit/chance';
import { type Hex, withAlpha } from '../art/kit/colour';
import { type Hour, hours } from '../art/land/backdrop';
import { type Cut, distance, mist, range } from '../art/land/hills';
import { type Cell, type Plan, SQUARE, type Thing, things } from './plan';
import { blob, FLAME, scenery, tuft } from './scenery';

/** The multiply tint of each hour. */
const light: Record<Hour, Hex> = { dawn: '#FFEEE2', noon: '#FFFFFF', dusk: '#F2C8C4', night: '#8C9CD6' };

/**
 * Cell [2, 3] gives the point 2.5 and 3.5 cells from the top left corner.
 */
const middle = ([x, y]: Cell): Point => [(x + 0.5) * CELL, (y + 0.5) * CELL];
/** A figure's feet are drawn at the lower edge of its cell, and so is the foot of a thing. */
const footOf = ({ kind, x, y }: Thing) => ({ x: (x + things[kind].width / 2) * CELL, y: (y + 0.9) * CELL });

/**
 * Paints from the ground up: meadow, roads, paving, mountains, things, and the light last. Each
 * layer covers the one before, so the order of the calls is the order of depth.
 */
export function drawMap(ctx: Context, plan: Plan, hour: Hour, cut: Cut, seed: number) {
  // The plan draws its numbers from `seed` itself; adding 1 gives the picture another sequence,
  // still the same on each run.
  const chance = chanceOf(seed + 1);
  const [width, height] = [plan.cols * CELL, plan.rows * CELL];
  meadow(ctx, chance, width, height);
  roads(ctx, chance, plan);
  paving(ctx, middle(plan.square), SQUARE * CELL);
  paving(ctx, middle(plan.arrival), 2 * CELL);
  // Comes after the roads because its sky fills the whole strip down to 20 pixels above the foot
  // and would otherwise leave meadow showing there.
  mountains(ctx, chance, width, plan.horizon * CELL, hour, cut);
  const ponds = plan.things.filter(({ kind }) => kind === 'pond');
  // Ponds lie flat, so they go first and nothing is hidden by them. The set keeps the first
  // occurrence of a thing, so no pond is drawn twice and the rest stay sorted from back to front.
  // Each thing has its own seed, so a change to one drawing leaves the others as they were.
  for (const thing of new Set([...ponds, ...plan.things]))
    placed(ctx, footOf(thing), () => scenery[thing.kind](ctx, chanceOf(thing.seed)));
  // The tint multiplies, so noon's white changes nothing. The glow is added afterwards; before the
  // tint it would be dimmed along with the ground.
  keeping(ctx, () => {
    ctx.globalCompositeOperation = 'multiply';
    fillBox(ctx, 0, 0, width, height, light[hour]);
    ctx.globalCompositeOperation = 'lighter';
    if (hour === 'dusk' || hour === 'night') for (const thing of plan.things) shine(ctx, thing);
  });
}

function shine(ctx: Context, thing: Thing) {
  if (!['lantern', 'hall', 'pagoda'].includes(thing.kind)) return;
  const { x, y } = footOf(thing);
  const glow = [
    [0, 'rgba(255,170,70,.55)'],
    [0.2, 'rgba(255,150,60,.2)'],
    [1, 'rgba(255,140,60,0)'],
  ] as const;
  // The glow is centred `FLAME` pixels above the foot, the height of a lantern's light, and fades
  // to nothing at a radius of 150.
  fill(ctx, ellipse(x, y - FLAME, 150), radial(ctx, x, y - FLAME, 150, glow));
}

function meadow(ctx: Context, chance: Chance, width: number, height: number) {
  const anywhere = (): Point => [chance() * width, chance() * height];
  // Counts follow the area, so large and small maps look equally dense: 2000 by 1800 pixels give
  // 80 patches, 1125 tufts and 72 flower beds.
  const per = (pixels: number) => (width * height) / pixels;
  fillBox(ctx, 0, 0, width, height, '#7DB874');
  for (let patch = 0; patch < per(45_000); patch++) {
    const colour = withAlpha(pick(chance, ['#A4CE7E', '#5C9C6E', '#8CC47A', '#66A878']), 0.3);
    const size = 60 + chance() * 170;
    fill(ctx, blob(chance, ...anywhere(), size, size * 0.55, 0.25), colour);
  }
  for (let grass = 0; grass < per(3200); grass++)
    tuft(
      ctx,
      ...anywhere(),
      0.6 + chance() * 0.6,
      pick(chance, ['rgba(56,124,88,.55)', 'rgba(200,232,150,.6)']),
    );
  for (let bed = 0; bed < per(50_000); bed++) {
    const [x, y] = anywhere();
    const colour = pick(chance, ['#FFF6E0', '#F8B4C4', '#FFD67A', '#C9B6F2']);
    for (let flower = 0; flower < 8; flower++) {
      // Flowers of a bed share one colour and scatter up to 45 pixels aside and 25 up or down.
      const at = [x + (chance() - 0.5) * 90, y + (chance() - 0.5) * 50] as const;
      fill(ctx, ellipse(...at, 4.2, 3.4), colour);
      fill(ctx, ellipse(...at, 1.4), '#E08A2C');
    }
  }
}

function roads(ctx: Context, chance: Chance, plan: Plan) {
  const ways = plan.roads.map((road) => road.map(middle));
  // A ring road ends on the cell it began with; dropping the first point keeps the closed curve
  // from holding it twice. A road of two points becomes a straight line such as `M24,24L72,24`.
  const shapes = ways.map((way) => (way.length > 2 ? curveThrough(way.slice(1), true) : `M${way.join('L')}`));
  // Each colour is laid on all roads before the next, narrower one, so no road's border cuts
  // across another at a crossing.
  for (const [colour, wide] of [
    ['rgba(60,110,80,.3)', 132],
    ['#CDB482', 120],
    ['#EAD6A6', 110],
    ['rgba(250,236,196,.6)', 64],
  ] as const)
    for (const shape of shapes) line(ctx, shape, colour, wide);
  for (const way of ways)
    way.slice(1).forEach(([x, y], index) => {
      // `slice(1)` shifts the index by one, so `way[index]` is the point before this one and the
      // vector leads back to it.
      const [dx, dy] = [way[index][0] - x, way[index][1] - y];
      // About one pebble for every 14 pixels of road: a stretch of 140 gets ten.
      for (let stone = 0; stone < Math.hypot(dx, dy) / 14; stone++) {
        const along = chance();
        const at = [x + dx * along + (chance() - 0.5) * 70, y + dy * along + (chance() - 0.5) * 70] as const;
        const size = chance() < 0.15 ? 10 + chance() * 8 : 2 + chance() * 4;
        fill(ctx, blob(chance, ...at, size, size * 0.6, 0.2, 6), withAlpha('#B99A66', 0.45));
      }
    });
}

/** Rings of flagstones around a lamp's flame. */
function paving(ctx: Context, [x, y]: Point, radius: number) {
  placed(ctx, { x, y: y + 10, stretchX: 1, stretchY: 0.8 }, () => {
    const disc = ellipse(0, 0, radius);
    fill(ctx, ellipse(0, 8, radius + 4), '#9C8C74');
    fill(ctx, disc, radial(ctx, 0, 0, radius, ['#F0E6D0', '#D6C8AC']));
    within(ctx, disc, () => {
      // Each joint is 46 long, just the step between rings. The ring at 56 has round(56 / 9) = 6
      // stones, so joints 60 degrees apart; adding `ring` to the turn shifts them against those of
      // the next ring. The clip cuts off what passes the rim.
      for (let ring = 56; ring < radius; ring += 46) {
        outline(ctx, ellipse(0, 0, ring), 'rgba(120,100,84,.45)', 2.5);
        const stones = Math.round(ring / 9);
        for (let stone = 0; stone < stones; stone++)
          placed(ctx, { turn: (stone * 360) / stones + ring }, () =>
            line(ctx, `M${ring} 0h46`, 'rgba(120,100,84,.35)', 2),
          );
      }
    });
    fill(
      ctx,
      'M0-38C20-12 30 0 24 18C18 36-18 36-24 18C-28 4-14-4-12-16C-6-10 2-20 0-38Z',
      'rgba(200,120,70,.45)',
    );
  });
}

function mountains(ctx: Context, chance: Chance, width: number, foot: number, hour: Hour, cut: Cut) {
  const span = { left: -100, right: width + 100 };
  fillBox(ctx, 0, 0, width, foot - 20, linear(ctx, [0, -120, 0, foot], hours[hour].sky));
  range(ctx, chance, { ...span, base: foot - 60, height: 240 }, distance.far, {
    count: Math.round(width / 130),
    cut,
    fat: 1.2,
  });
  range(ctx, chance, { ...span, base: foot, height: 250 }, distance.middle, {
    count: Math.round(width / 170),
    cut,
    trees: 3,
  });
  mist(ctx, foot - 40, 90, width, '#F6ECCB', 0.6);
  // Boulders and pines every 70 to 100 pixels cover the seam between mountains and meadow.
  for (let x = 0; x < width + 60; x += 70 + chance() * 30)
    placed(ctx, { x, y: foot - chance() * 14 }, () =>
      pick(chance, [scenery.boulder, scenery.boulder, scenery.pine])(ctx, chance),
    );
}
