/**
 * The ten regions that the player walks through on the main screen. Each has two pictures 1008 wide: the far hills
 * with the road of stages, and the strip on which the fight goes on, which is repeated without a seam.
 */
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  type Point,
  placed,
  shadowed,
} from '../kit/brush';
import { type Chance, chanceOf } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { type Hour, hours } from '../land/backdrop';
import { bough, hillGreens, meadow, pine, softHills, water } from '../land/ground';
import { type Cut, distance, hill, mist, range, tinted } from '../land/hills';
import { bridge, hall, pagoda, waterfall } from '../land/landmarks';
import { cloud, crane, daySun, moon, skyLantern, sun } from '../land/sky';

/**
 * Paints the two pictures of a region from one record, plus a plain sky that needs no record. Both
 * pictures are laid down from back to front, so the order of the calls decides what covers what.
 * Colours are pulled towards the tint of the region's hour, and the generators of chance take
 * their seeds from the region's seed, most layers with a factor of their own. The far picture is
 * drawn once, while the strip repeats its hills and pines one width to each side so that its ends
 * meet.
 */
export interface Region {
  seed: number;
  hour: Hour;
  hills: Cut;
  /**
   * Compared as plain text in `farLandmark`, `ground` and `trees`. A value that none of them knows
   * draws no landmark and raises no error.
   */
  landmark: string;
  /** Where the stages lie on the far picture. */
  road: readonly Point[];
}

export const REGION_WIDTH = 1008;
/** Of the far picture, and of the open sky above its hills. */
export const FAR_HEIGHT = 880;
/**
 * `ranges` is shifted down by this much, so the road's points count from here: a stage at y 100
 * lands at 380 in the picture.
 */
const SKY = 280;
/** The landmark's hill stands clear of the bars' buttons, whichever end of the picture is shown. */
const LANDMARK_X = 520;
export const STRIP_HEIGHT = 570;

const shade = (region: Region, colour: Hex) =>
  mix(colour, hours[region.hour].tint, hours[region.hour].strength);

export function farHills(ctx: Context, region: Region) {
  const { sky, cloud: white } = hours[region.hour];
  // A darkened copy of the first sky colour goes on top. The gradient ends at 620, and below that
  // its last colour simply continues.
  const stops = [mix(sky[0], '#1C2440', 0.4), ...sky];
  fillBox(ctx, 0, 0, REGION_WIDTH, FAR_HEIGHT, linear(ctx, [0, 0, 0, SKY + 340], stops));
  sun(ctx, 480, 290, 50, region.hour === 'night' ? moon : daySun);
  cloud(ctx, 360, 340, 1.1, white, 0.8);
  cloud(ctx, 560, 214, 0.7, white, 0.6);
  cloud(ctx, 800, 300, 0.9, white, 0.7);
  placed(ctx, { y: SKY }, () => ranges(ctx, region));
}

function ranges(ctx: Context, region: Region) {
  const { hour, hills: cut, seed, road } = region;
  const { sky, tint, strength } = hours[hour];
  const chance = chanceOf(seed * 17 + 3);
  const span = { left: -80, right: REGION_WIDTH + 80 };
  range(ctx, chance, { ...span, base: 290, height: 250 }, tinted(distance.far, tint, strength), {
    count: 10,
    cut,
    fat: 1.2,
    gold: 0.6,
    depth: 0.3,
    fold: 0.5,
  });
  mist(ctx, 270, 130, REGION_WIDTH, mix(sky[2], '#FFFFFF', 0.15), 0.75);
  const middle = tinted(distance.middle, tint, strength);
  // Heights vary from 80 to 115 percent, so 250 becomes 200 to 287.5, and places shift by up to 35
  // either way. The landmark's hill keeps its exact x, because `farLandmark` builds on that same
  // spot. All hills draw from one generator, so adding one changes those after it.
  for (const [x, height, width] of [
    [60, 250, 230],
    [300, 190, 210],
    [LANDMARK_X, 230, 200],
    [760, 260, 220],
    [960, 240, 230],
  ])
    hill(
      ctx,
      chance,
      {
        x: x === LANDMARK_X ? x : x + (chance() - 0.5) * 70,
        base: 370,
        height: height * (0.8 + chance() * 0.35),
        width,
      },
      middle,
      { cut, trees: 3 },
    );
  farLandmark(ctx, region, chance);
  // Comes after the landmark, to veil the feet of what stands there, and before the road, which
  // has to stay clear.
  mist(ctx, 366, 120, REGION_WIDTH, mix(sky[2], tint, 0.15), 0.85);
  shadowed(ctx, { colour: 'rgba(60,40,60,.4)', blur: 5, down: 3 }, () =>
    line(ctx, curveThrough(road), withAlpha('#FFF6DC', 0.9), 9),
  );
  ctx.setLineDash([7, 9]);
  line(ctx, curveThrough(road), '#C98A45', 2);
  // The dash pattern stays on the context until it is changed, so without this reset later strokes
  // would be dashed too.
  ctx.setLineDash([]);
  for (const [x, y] of road) skyLantern(ctx, x, y - 14, 0.72);
}

function farLandmark(ctx: Context, region: Region, chance: Chance) {
  const { landmark } = region;
  const colours = { wall: shade(region, '#8C3A34'), roof: shade(region, '#28505E') };
  const x = LANDMARK_X;
  if (landmark === 'pagoda') pagoda(ctx, x, 214, 0.85, 5, colours);
  if (landmark === 'lamps') hall(ctx, x, 226, 0.7, colours);
  if (landmark === 'fall') waterfall(ctx, x, 200, 340, 20);
  if (landmark === 'water') bridge(ctx, x, 300, 0.8, shade(region, '#B9A68C'));
  if (landmark === 'crane')
    for (const [right, down, scale] of [
      [0, 0, 0.7],
      [60, -26, 0.5],
      [110, 10, 0.4],
    ])
      crane(ctx, x + right, 120 + down, scale);
  // A region of lamps has 16 at any hour; the others get 9 at night or dusk and none otherwise.
  const lamps = landmark === 'lamps' ? 16 : region.hour === 'night' || region.hour === 'dusk' ? 9 : 0;
  for (let lamp = 0; lamp < lamps; lamp++)
    skyLantern(ctx, chance() * REGION_WIDTH, 90 + chance() * 190, 0.3 + chance() * 0.45);
}

/** Draws a thing once more on both sides, so that what crosses an edge goes on beyond it. */
function around(ctx: Context, draw: (chance: Chance) => void, seed: number) {
  // Each copy gets a fresh generator from the same seed and so makes the same choices. With one
  // shared generator the copies would differ and the seam would show. A pine at x 950 also stands
  // at -58 and 1958.
  for (const side of [-1, 0, 1]) placed(ctx, { x: side * REGION_WIDTH }, () => draw(chanceOf(seed)));
}

export function nearStrip(ctx: Context, region: Region) {
  hillsBehind(ctx, region);
  const haze = shade(region, '#F8E3BC');
  // The haze thickens downwards over the hills, and the ground painted next covers its lower end.
  fillBox(
    ctx,
    0,
    170,
    REGION_WIDTH,
    120,
    linear(ctx, [0, 170, 0, 290], [withAlpha(haze, 0), withAlpha(haze, 0.6)]),
  );
  ground(ctx, region);
  trees(ctx, region);
  track(ctx, region);
  const greens = hillGreens.map((green) => shade(region, green));
  softHills(ctx, 380, REGION_WIDTH, greens, true);
  // Darkens whatever is already there, so it has to stay the last step.
  fillBox(
    ctx,
    0,
    370,
    REGION_WIDTH,
    200,
    linear(ctx, [0, 370, 0, 570], [withAlpha('#1E1030', 0), withAlpha('#1E1030', 0.62)]),
  );
}

function hillsBehind(ctx: Context, region: Region) {
  const { hills: cut, hour, seed } = region;
  const near = tinted(distance.near, hours[hour].tint, hours[hour].strength);
  // The seed includes x, so each hill has its own look, shared by its three copies, and adding a
  // hill leaves the others as they were.
  for (const [x, height, width] of [
    [30, 200, 240],
    [210, 110, 170],
    [400, 150, 220],
    [620, 100, 190],
    [800, 180, 230],
  ])
    around(
      ctx,
      (chance) =>
        hill(ctx, chance, { x, base: 272, height: height * (0.75 + chance() * 0.4), width }, near, {
          cut,
          trees: 5,
          fade: 0.3,
        }),
      seed * 29 + x,
    );
}

function ground(ctx: Context, region: Region) {
  const { hour, landmark, seed } = region;
  const chance = chanceOf(seed * 7 + 2);
  // The first and last points share the height 262, so that the turf meets itself at the seam.
  const edge: Point[] = [
    [0, 262],
    [180, 268],
    [400, 256],
    [620, 270],
    [820, 258],
    [REGION_WIDTH, 262],
  ];
  const look = {
    turf: shade(region, '#74B070'),
    rock: shade(region, '#3C7A74'),
    deep: '#26203E',
    thick: 90,
    grass: 170,
    flowers: hour === 'night' ? 30 : 80,
  };
  meadow(ctx, chance, edge, STRIP_HEIGHT + 20, look);
  if (landmark === 'water')
    placed(ctx, { y: 262 }, () =>
      water(
        ctx,
        chance,
        { top: 0, bottom: 34, width: REGION_WIDTH },
        [shade(region, '#CFE6DA'), shade(region, '#4E8AA0')],
        '#FFFFFF',
      ),
    );
}

function trees(ctx: Context, region: Region) {
  const leaf = { trunk: '#3A2030', leaf: shade(region, '#1F5A58'), lit: shade(region, '#8CCFA6') };
  for (const [x, scale, to] of [
    [70, 1.2, 1],
    [330, 0.8, -1],
    [700, 1.05, -1],
    [905, 0.75, 1],
  ])
    around(ctx, (chance) => pine(ctx, x + (chance() - 0.5) * 90, 268, scale, to, leaf), region.seed * 11 + x);
  // Drawn once and not through `around`, so a bough moved to an edge would be cut there.
  if (region.landmark === 'bough') bough(ctx, 470, 60, 0.7, 1, chanceOf(region.seed));
}

/** One stretch of the road's edges, towards the right and back. */
const EDGE = 'c140-14 300 22 460 6c140-12 320 12 548-6';
/**
 * `EDGE` advances 460 + 548 = 1008 and rises as much as it falls, and this goes back equally far.
 * Both must keep adding up to `REGION_WIDTH`, or the road breaks at the seam.
 */
const BACK = 'c-228 14-408-8-548 6c-160 12-320-18-460-6';

function track(ctx: Context, region: Region) {
  // Three stretches run from -1008 to 2016, so the road's ends and their shadow lie well outside
  // the strip.
  const edge = `M${-REGION_WIDTH} 300${EDGE}${EDGE}${EDGE}`;
  const sand = withAlpha(shade(region, '#F3DEB0'), 0.9);
  shadowed(ctx, { colour: 'rgba(40,60,50,.4)', blur: 6, down: 2 }, () =>
    fill(ctx, `${edge}V342${BACK}${BACK}${BACK}Z`, sand),
  );
  line(ctx, edge, withAlpha('#FFF9E4', 0.8), 2);
  const chance = chanceOf(region.seed);
  const stone = withAlpha(shade(region, '#C9A56C'), 0.5);
  // Centres lie between 12 and 992 and radii stay below 7, so no stone touches a side edge and
  // none needs repeating.
  for (let index = 0; index < 34; index++)
    fill(ctx, ellipse(12 + chance() * 980, 312 + chance() * 24, 2 + chance() * 5, 1.4 + chance() * 2), stone);
}

/** The sky that stands until a region's own has arrived. */
export function sharedSky(ctx: Context, width: number, height: number) {
  const sky = [
    [0, '#35658F'],
    [0.24, '#86A8BA'],
    [0.5, '#E6D6B8'],
    [1, '#D9C8AC'],
  ] as const;
  fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], sky));
  // Only the places across follow the width; the clouds' heights and sizes are fixed.
  cloud(ctx, width * 0.62, 210, 1, '#F6EEDF', 0.75);
  cloud(ctx, width * 0.16, 262, 0.8, '#F6EEDF', 0.6);
}
