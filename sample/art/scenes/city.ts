/** The valley of the main city at lamp-lighting: terraces, a river, lanes and cottages. The six buildings stand on it. */
import { SPOT, spots } from '../../../src/layouts/modules/cityUI/cityUIUI';
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  type Point,
  paint,
  placed,
  radial,
} from '../kit/brush';
import { type Chance, chanceOf } from '../kit/chance';
import { type Hex, lighten, withAlpha } from '../kit/colour';
import { edgeShade } from '../land/backdrop';
import { pine } from '../land/ground';
import { distance, hill, mist, range, tinted } from '../land/hills';
import { bridge, gate, waterfall } from '../land/landmarks';
import { cloud, skyLantern, sun } from '../land/sky';
import type { Picture } from '../picture';
import { blossom, cottage, lantern } from './houses';

/**
 * Paints one valley from the sky down to the viewer: ranges, a crag, two shelves of turf, lanes, a
 * river and the town, then a darkening towards the edges. The spots from the city's layout place
 * the crag and the trodden ground, while cottages, trees and the river have fixed coordinates. One
 * source of chance passes through the hills, tufts, river and sky lanterns in turn, so an extra
 * draw in an early step changes the later ones.
 */
const [WIDTH, HEIGHT] = [720, 1280];
/**
 * Where the crag's path has its upper edge, as written in its own coordinates. It must change
 * together with that path, because the drawing subtracts it to find the shift.
 */
const CRAG_TOP = 306;
const EVENING = '#6A4A7E';

function heights(ctx: Context, chance: Chance) {
  fillBox(ctx, 0, 0, WIDTH, 460, linear(ctx, [0, 0, 0, 400], ['#3A3564', '#C9787A', '#FFD09A']));
  sun(ctx, 190, 236, 46);
  cloud(ctx, 610, 150, 1, '#FFE2C4', 0.8);
  // Ridges run 60 past both sides, so their ends stay out of the picture.
  const span = { left: -60, right: WIDTH + 60 };
  range(ctx, chance, { ...span, base: 400, height: 270 }, tinted(distance.far, EVENING, 0.4), {
    fat: 1.3,
    gold: 0.6,
  });
  range(ctx, chance, { ...span, base: 500, height: 330 }, tinted(distance.middle, EVENING, 0.25), {
    cut: 'dome',
    trees: 3,
    profile: (along) => 0.55 + along * 0.45,
  });
  const cliff = { x: 92, base: 500, height: 190, width: 210 };
  hill(ctx, chance, cliff, tinted(distance.near, EVENING, 0.2), { cut: 'dome', trees: 3, fade: 0.2 });
  mist(ctx, 450, 120, WIDTH, '#FBD8B4');
}

/** A shelf of turf over a face of rock. `rim` is its upper edge, from the left to the right. */
function shelf(ctx: Context, rim: readonly Point[], turf: Hex) {
  // The smallest y is the highest point of the rim, and the turf's gradient starts there and ends
  // 380 lower.
  const top = Math.min(...rim.map(([, y]) => y));
  const face = curveThrough(rim);
  face.lineTo(WIDTH + 40, HEIGHT);
  face.lineTo(-40, HEIGHT);
  // The wide shadow goes under the face, which covers its lower half and leaves a soft band of 11
  // above the rim. The curve is built anew for the strokes, as the face's path also runs down the
  // sides.
  line(ctx, curveThrough(rim), withAlpha('#1C2A56', 0.16), 22);
  fill(ctx, face, linear(ctx, [0, top, 0, top + 380], [lighten(turf, 0.3), turf, '#3A7A6C']));
  line(ctx, curveThrough(rim), withAlpha('#FFE6A6', 0.85), 2);
}

/** The rock on which the legion's hall looks over the town. */
function crag(ctx: Context) {
  const rock = 'M262 306C250 360 226 420 196 480H640C604 420 574 366 556 306Z';
  paint(ctx, rock, '#4A7C94', {
    dye: '#6FB0A4',
    pattern: () =>
      line(
        ctx,
        'M292 320L268 440M338 330L330 420M470 330L484 430M520 320L552 440',
        withAlpha('#1C2A56', 0.25),
        5,
      ),
  });
  paint(ctx, ellipse(409, 304, 150, 30), '#7DB878');
  // Seventeen steps, 9 apart and 8 high, go down from 326 to 470 and end just above the rock's
  // foot at 480. The sine makes the stair sway by up to 14.
  for (let step = 0; step < 17; step++) {
    const x = 450 + step * 6.4 + Math.sin(step / 2.6) * 14;
    paint(ctx, `M${x} ${326 + step * 9}h42v8h-42Z`, '#E6D4B0', { contour: 0.7 });
  }
}

function river(ctx: Context, chance: Chance) {
  waterfall(ctx, 92, 352, 486, 26);
  const course: Point[] = [
    [92, 474],
    [200, 520],
    [262, 640],
    [318, 750],
    [480, 776],
    [620, 772],
    [760, 800],
  ];
  const bed = curveThrough(course);
  // The same bed is stroked from the widest to the narrowest, so each colour shows only as a
  // border of the next: 58 under 52 leaves 3 on either side.
  for (const [colour, width] of [
    ['#2C5E66', 58],
    ['#E6D4A6', 52],
    ['#3E86AE', 44],
    ['#6FB8CC', 26],
  ] as const)
    line(ctx, bed, colour, width);
  // Dropping the first point makes index name the start of a stretch while x and y are its end.
  // Six stretches with five glints each give 30.
  for (const [index, [x, y]] of course.slice(1).entries())
    for (let glint = 0; glint < 5; glint++) {
      // A single share serves both x and y, which keeps the glint near the straight line between
      // the two points; a second draw then moves it up by at most 5 or down by up to 9.
      const [[fromX, fromY], share] = [course[index], chance()];
      line(
        ctx,
        `M${fromX + (x - fromX) * share - 6} ${fromY + (y - fromY) * share + chance() * 14 - 5}h12`,
        withAlpha('#FFF6E0', 0.7),
        1.8,
      );
    }
}

function lanes(ctx: Context) {
  const ways: Point[][] = [
    [
      [350, 1290],
      [356, 1120],
      [340, 980],
      [392, 860],
      [404, 760],
      [420, 670],
      [384, 590],
    ],
    [
      [420, 680],
      [520, 716],
      [616, 706],
    ],
    [
      [350, 1060],
      [230, 1030],
      [104, 992],
    ],
    [
      [354, 1080],
      [460, 1050],
      [552, 1012],
    ],
    [
      [362, 900],
      [250, 790],
      [128, 710],
    ],
    [
      [430, 640],
      [520, 560],
      [580, 480],
    ],
  ];
  // Every way gets its dark edge before any gets its light surface. Finishing the ways one at a
  // time would draw edges across the crossings.
  for (const [colour, width] of [
    ['#6A7A5A', 33],
    ['#E6D0A4', 28],
  ] as const)
    for (const way of ways) line(ctx, curveThrough(way), colour, width);
  ctx.setLineDash([3, 15]);
  for (const way of ways) line(ctx, curveThrough(way), withAlpha('#B9986A', 0.45), 12);
  // The context keeps its dash pattern, so without this the strokes that follow could come out
  // dashed.
  ctx.setLineDash([]);
  // The first spot gets no trodden ground here; the others get an ellipse centred 6 above the foot
  // of their box.
  for (const [x, y] of Object.values(spots).slice(1)) {
    const [middle, foot] = [x + SPOT.width / 2, y + SPOT.height];
    paint(ctx, ellipse(middle, foot - 6, 112, 30), '#E0CCA4', { contour: 1, shade: 0.4 });
  }
}

/**
 * The rope is a quadratic curve whose control point hangs 2 × sag below the middle, which makes
 * the rope itself sag by 26 there. The lanterns use the matching formula 4 × sag × share × (1 −
 * share): at 0.38 that is about 24.5, and 10 more lets them hang below the rope.
 */
function garland(ctx: Context, [fromX, fromY]: Point, [toX, toY]: Point) {
  const sag = 26;
  line(ctx, `M${fromX} ${fromY}v70M${toX} ${toY}v70`, '#4A2A34', 3.4);
  line(
    ctx,
    `M${fromX} ${fromY}Q${(fromX + toX) / 2} ${(fromY + toY) / 2 + 2 * sag} ${toX} ${toY}`,
    '#4A2A34',
    1.4,
  );
  for (const share of [0.14, 0.38, 0.62, 0.86])
    lantern(
      ctx,
      fromX + (toX - fromX) * share,
      fromY + (toY - fromY) * share + 4 * sag * share * (1 - share) + 10,
      0.8,
    );
}

function town(ctx: Context) {
  // The colour comes from x: 660 divides by 3 and gets the second colour, 700 does not. Moving a
  // cottage sideways can therefore recolour it.
  for (const [x, y, size] of [
    [660, 478, 0.6],
    [700, 506, 0.66],
    [236, 486, 0.56],
    [34, 540, 0.6],
    [470, 872, 0.72],
    [680, 884, 0.74],
    [40, 800, 0.66],
    [262, 930, 0.8],
    [150, 1120, 1],
    [56, 1146, 1.1],
    [560, 1130, 1.05],
    [664, 1110, 0.95],
  ])
    cottage(ctx, x, y, size, x % 3 ? '#3A5470' : '#6A3A54');
  // Here y decides: 492 divides by 4 and gives the yellow blossom, 382 the pink one.
  for (const [x, y, size] of [
    [272, 382, 0.7],
    [620, 492, 0.7],
    [196, 590, 0.8],
    [346, 712, 0.7],
    [470, 660, 0.7],
    [186, 838, 0.85],
    [560, 850, 0.7],
    [240, 1140, 1.15],
    [476, 1150, 1.1],
  ])
    blossom(ctx, x, y, size, y % 4 ? '#F2A6B4' : '#F6C468');
  for (const [x, y, size, to] of [
    [520, 394, 0.3, -1],
    [8, 690, 0.7, 1],
    [712, 1020, 0.8, -1],
    [6, 1080, 0.8, 1],
  ])
    pine(ctx, x, y, size, to);
  // Lane and river cross here, and the river is painted over the lane, so the bridge must come
  // after both.
  bridge(ctx, 404, 790, 0.62);
  garland(ctx, [296, 900], [430, 912]);
  gate(ctx, 356, 1166, 1.15);
  for (const x of [284, 428]) lantern(ctx, x, 1080);
}

export const cityValley: Picture = {
  width: WIDTH,
  height: HEIGHT,
  draw(ctx) {
    const chance = chanceOf(278);
    heights(ctx, chance);
    // Shifts the crag so that its top meets the foot of the first spot: a foot at 320 would move
    // it down by 14. The upper shelf comes next and covers its base.
    placed(ctx, { y: spots[1][1] + SPOT.height - CRAG_TOP }, crag);
    shelf(
      ctx,
      [
        [-40, 480],
        [130, 462],
        [330, 476],
        [540, 468],
        [760, 446],
      ],
      '#78B070',
    );
    shelf(
      ctx,
      [
        [-40, 770],
        [120, 752],
        [300, 806],
        [520, 828],
        [760, 836],
      ],
      '#66A46C',
    );
    // Three of four are blades of grass; the remaining 80 are dots, half of them pink. They come
    // before lanes and river, which cover those that fall in their way.
    for (let tuft = 0; tuft < 320; tuft++) {
      const [x, y] = [chance() * WIDTH, 490 + chance() * 700];
      if (tuft % 4) line(ctx, `M${x - 3} ${y - 5}l3 5l3-7`, withAlpha('#25604E', 0.4), 1.4);
      else fill(ctx, ellipse(x, y, 2.2), tuft % 8 ? '#FFF3C8' : '#F9B4C8');
    }
    lanes(ctx);
    river(ctx, chance);
    town(ctx);
    for (let lamp = 0; lamp < 9; lamp++)
      skyLantern(ctx, chance() * WIDTH, 110 + chance() * 260, 0.35 + chance() * 0.4);
    // Clear up to 0.45 of the radius, about 387 from the centre, then darker outwards.
    fillBox(
      ctx,
      0,
      0,
      WIDTH,
      HEIGHT,
      radial(ctx, 330, 600, 860, [
        [0.45, withAlpha(EVENING, 0)],
        [1, withAlpha('#2A1440', 0.6)],
      ]),
    );
    edgeShade(ctx, WIDTH, HEIGHT);
  },
};
