/** The cities of the defend copy, which grow with the office, and the road through their passes. */
import {
  backdropSkin,
  CITY,
  CITY_NAME,
  doorsteps,
  LINK,
  mapSkin,
  nameSkin,
  PASS,
} from '../../../src/layouts/copyUI/defendUI/defendUIUI';
import { Sheet } from '../../data/Sheet';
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
  radial,
  roundedBox,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { backdrop, edgeShade, type Hour, hours } from '../land/backdrop';
import { hall, pagoda } from '../land/landmarks';
import { area } from '../parts/area';
import { goldRim } from '../parts/ornament';
import { medal, type Picture, type Pictures, plaque } from '../picture';
import { cottage, lantern } from '../scenes/houses';
import { grass, trail, trees } from '../scenes/trail';

/**
 * Picked in turn by seed, counted from 1: seed 1 is noon, 2 dusk, 3 dawn and 4 noon again.
 */
const HOURS: Hour[] = ['noon', 'dusk', 'dawn'];
/**
 * A town takes one colour for every two ranks, so five colours reach up to rank 10; its cottages
 * use only the first three.
 */
const ROOFS: Hex[] = ['#3A5470', '#2F8578', '#7A3050', '#28607A', '#D69A36'];
const STONE = '#B9AC9C';

/** A wall with battlements and an arch, its doorstep on (0, 0). */
function rampart(ctx: Context, half: number, height: number) {
  fill(ctx, ellipse(4, 0, half + 8, 12), withAlpha('#1E0A24', 0.3));
  // The merlons go down before the wall and reach 3 units below its top, so the wall covers their
  // feet and no gap shows. With half 98 they start at -90 and end at 64, which makes eight.
  for (let x = 8 - half; x < half - 16; x += 22)
    paint(ctx, roundedBox(x, -height - 11, 14, 14, 1), STONE, { contour: 0.9 });
  const pattern = () => {
    // Courses are 14 high. For a height of 70 the last is course 5, whose line falls on the top of
    // the wall.
    for (let course = 1; course * 14 < height + 14; course++) {
      line(ctx, `M${-half} ${-course * 14}H${half}`, withAlpha('#5A4A52', 0.3), 1);
      // Odd courses start half a stone further right, so upright joints never stand above one
      // another in neighbouring courses.
      for (let x = -half + (course % 2) * 14; x < half; x += 28)
        line(ctx, `M${x} ${-course * 14}v14`, withAlpha('#5A4A52', 0.3), 1);
    }
  };
  // The wall narrows by 6 on both sides towards its top; the arch and lanterns come after it
  // because they lie on its face.
  paint(ctx, `M${-half} 0L${6 - half} ${-height}H${half - 6}L${half} 0Z`, STONE, { pattern });
  const arch = 'M-24 0V-32A24 24 0 0 1 24-32V0Z';
  fill(ctx, arch, radial(ctx, 0, -10, 50, ['#FFD98C', '#C8622E', '#3A1C3A']));
  line(ctx, arch, '#5A4A52', 3);
  for (const x of [-42, 42]) lantern(ctx, x, -44);
}

/**
 * A gate on the road: the origin is its doorstep, 16 above the picture's bottom edge, which leaves
 * room for the ground shadow.
 */
const pass = (roof: Hex, size: number): Picture => ({
  ...PASS,
  draw: (ctx) =>
    placed(ctx, { x: PASS.width / 2, y: PASS.height - 16 }, () => {
      // The hall stands at -68 and is painted first, so the rampart, 70 high, hides its foot and
      // the hall seems to rise from behind.
      hall(ctx, 0, -68, size, { wall: '#B23A30', roof });
      rampart(ctx, 98, 70);
    }),
});

/**
 * Sky and meadow for both the cities and the roads. The horizon is a share of the height, and the
 * seed, which must start at 1, settles the hour, the backdrop and the grass together.
 */
function land(ctx: Context, width: number, height: number, seed: number, horizon: number) {
  const hour = HOURS[(seed - 1) % HOURS.length];
  const { tint, strength } = hours[hour];
  const floor = height * horizon;
  backdrop(ctx, width, height, { hour, seed: 340 + seed, horizon, landmark: 'none' });
  // Both greens are mixed with the tint of the hour, so the meadow agrees with the sky above it.
  const [near, far] = ['#3F8068', '#84BA78'].map((green) => mix(green, tint, strength));
  // The far green starts transparent and is full after 4% of the way, which hides the seam with
  // the backdrop. On a road picture the floor is at 320, so the fade takes about 38 units.
  fillBox(
    ctx,
    0,
    floor + 6,
    width,
    height,
    linear(
      ctx,
      [0, floor + 6, 0, height],
      [
        [0, withAlpha(far, 0)],
        [0.04, far],
        [1, near],
      ],
    ),
  );
  grass(ctx, chanceOf(seed), area(0, floor + 30, width, height - floor));
}

/**
 * Paints from back to front around the foot of the city wall at (0, 0). Rank 1 has only the main
 * hall, seven cottages and the wall; higher ranks add a pagoda, a second hall and more cottages.
 */
function town(ctx: Context, rank: number) {
  // Ranks 1 and 2 give index 0, ranks 5 and 6 give index 2.
  const roof = ROOFS[Math.floor((rank - 1) / 2)];
  if (rank > 2) pagoda(ctx, -150, -110, 1.1 + rank * 0.04, Math.min(6, rank), { roof });
  if (rank > 5) pagoda(ctx, 160, -110, 1.2, 4, { roof });
  // Up to rank 5 this hall stands right of the middle at (90, -140); from rank 6, when the second
  // pagoda takes the right side, it moves to (0, -190) between the two.
  if (rank > 1) hall(ctx, rank > 5 ? 0 : 90, -170 + (rank > 5 ? -20 : 30), 0.9 + rank * 0.05, { roof });
  for (let house = 0; house < 6 + rank; house++) {
    const row = house < rank ? 0 : 1;
    // The back row holds as many cottages as the rank, each in the middle of its share: rank 2
    // puts them at -100 and 100. The front row has six, spread from -200 to 200 in steps of 80.
    const across = row ? (house - rank) / 5 : (house + 0.5) / rank;
    cottage(ctx, (across - 0.5) * 400, -122 + row * 36, 0.85 + row * 0.1, ROOFS[house % 3]);
  }
  hall(ctx, 0, -82, 0.8 + rank * 0.03, { wall: '#B23A30', roof });
  // Painted last so that it covers the feet of the hall and cottages; the stretch takes its half
  // width from 214 to about 257.
  placed(ctx, { stretchX: 1.2 }, () => rampart(ctx, 214, 70));
}

const city = (rank: number): Picture => ({
  ...CITY,
  draw(ctx, { width, height }) {
    const frame = roundedBox(3, 2, width - 6, height - 6, 16);
    within(ctx, frame, () => {
      land(ctx, width, height, rank, 0.56);
      // The trail starts at 510, just above the wall's foot at 520, and is painted before the
      // town, so the wall hides its end.
      trail(
        ctx,
        [
          [310, 510],
          [340, 570],
          [270, 670],
        ],
        50,
      );
      placed(ctx, { x: width / 2, y: 520 }, () => town(ctx, rank));
      trees(
        ctx,
        [
          [70, 610],
          [150, 630],
          [470, 600],
          [560, 626],
        ],
        1.15,
      );
    });
    // Drawn after the clipped scene has ended, so the rim keeps its full width on both sides of
    // the frame.
    outline(ctx, frame, goldRim(ctx, 0, 0, width, height), 3);
  },
});

const road = (number: number): Picture => ({
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    land(ctx, width, height, number, 0.25);
    // Starts at 1300, below the bottom edge, so the road seems to come in from outside; the rest
    // follows the layout's doorsteps, where the passes stand.
    trail(ctx, [[40, 1300], ...doorsteps], 40);
    for (const [x, y] of [
      [60, 420],
      [470, 360],
      [640, 370],
      [80, 500],
      [650, 670],
    ])
      cottage(ctx, x, y, 0.8);
    trees(
      ctx,
      [
        [560, 372],
        [36, 760],
        [400, 680],
        [690, 640],
        [40, 590],
        [330, 830],
        [680, 900],
      ],
      1,
    );
    edgeShade(ctx, width, height, 180, 320);
  },
});

/**
 * Three lanterns on a slope between two passes. With to = 1 they climb to the right, from 56 left
 * and 24 below the middle to 56 right and 24 above; -1 mirrors that.
 */
const lamps = (to: number): Picture => ({
  ...LINK,
  draw(ctx) {
    for (const step of [-1, 0, 1]) {
      const [x, y] = [LINK.width / 2 + step * to * 56, LINK.height / 2 - step * 24];
      line(ctx, `M${x} ${y}v28`, '#4A2A34', 3);
      lantern(ctx, x, y, 1.25);
    }
  },
});

/**
 * Each row of the sheet yields two pictures, the city and its name plaque. The id serves both as
 * skin number and as rank, so it must be a number from 1 up.
 */
export default {
  'defendUI/k9.png': pass(ROOFS[0], 0.72),
  'defendUI/keep.png': pass('#D69A36', 0.98),
  'defendUI/img_zt2.png': medal('checked-shield', 'jade', '已守住', 96),
  'defendUI/img_zt3.png': medal('crossed-swords', 'red', '敌袭', 96),
  'defendUI/img_d01.png': lamps(1),
  'defendUI/img_d02.png': lamps(-1),
  ...Object.fromEntries([1, 2, 3].map((number) => [backdropSkin(number), road(number)])),
  ...Object.fromEntries(
    new Sheet('sample/tables/defend.tsv').rows.flatMap(({ cells }) => [
      [mapSkin(Number(cells.id)), city(Number(cells.id))],
      [nameSkin(Number(cells.id)), plaque(cells['~name'], CITY_NAME)],
    ]),
  ),
} satisfies Pictures;
