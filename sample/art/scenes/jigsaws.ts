/** The four jigsaw pictures, and the saw that cuts them into nine pieces. */
import { BOARD, cornerOf, PIECE } from '../../../src/layouts/modules/jigsawUI/jigsawUIUI';
import {
  type Canvas,
  type Context,
  fillBox,
  fineness,
  glowing,
  innerEdge,
  line,
  Path2D,
  paint,
  placed,
  sheet,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { type BackdropLook, backdrop } from '../land/backdrop';
import { bough } from '../land/ground';
import { bridge, gate, hall, pagoda } from '../land/landmarks';
import { cloud, crane, skyLantern } from '../land/sky';
import { icon } from '../parts/icon';
import { rays } from '../parts/ornament';
import { keep } from './castle';
import { stand } from './heroes';
import { blossom, houses, lantern } from './houses';

/**
 * Paints a square scene for each map, keeps it as a finished sheet, and cuts single pieces out of
 * it. A piece is the whole picture clipped to an outline, shifted so that the piece lands near the
 * origin. The scenes only add to a backdrop that is already there, so they must run after it.
 * Outlines are worked out in the picture's coordinates, which lets neighbouring pieces share their
 * edges.
 */
const SIDE = BOARD.picture;

function capital(ctx: Context) {
  placed(ctx, { x: 300, y: 372, stretchX: 1.35 }, keep);
  placed(ctx, { x: 84, y: 470, stretchX: 1.05 }, houses[1]);
  blossom(ctx, 530, 440, 1.7);
  line(ctx, `M0 20Q288 130 ${SIDE} 20`, '#4A2A34', 2);
  // The cord hangs at 20 + 220 * share * (1 - share), so each lantern is centred exactly 20 below
  // it: 95 against 75 in the middle. The cord's 130 and the 220 here have to change together.
  for (const share of [0.08, 0.22, 0.36, 0.5, 0.64, 0.78, 0.92])
    lantern(ctx, SIDE * share, 40 + 220 * share * (1 - share), 1.6);
  stand(ctx, { who: '1450', x: 270, y: 556, scale: 0.62 });
  stand(ctx, { who: '1420', x: 440, y: 560, scale: 0.7, flip: true });
}

function fairyIsle(ctx: Context) {
  paint(ctx, 'M330 420C350 330 420 300 470 296S580 330 600 420Q470 446 330 420Z', '#5CA67A');
  placed(ctx, { x: 468, y: 330, stretchX: 0.95 }, houses[3]);
  blossom(ctx, 372, 400, 1.3);
  bough(ctx, 0, 40, 1, 1, chanceOf(7));
  for (const [x, y, size] of [
    [300, 110, 1.1],
    [480, 70, 0.8],
    [230, 190, 0.7],
  ])
    crane(ctx, x, y, size, -1);
  stand(ctx, { who: '1340', x: 170, y: 506, scale: 0.74 });
  // The boat is painted after the figure, so that its side hides the feet.
  paint(ctx, 'M30 478Q170 516 320 474Q290 546 170 546T30 478Z', '#A8603A');
  lantern(ctx, 306, 456, 1.4);
  for (const [x, y, size] of [
    [400, 520, 70],
    [500, 486, 56],
    [526, 548, 62],
  ])
    icon(ctx, 'lotus', x, y, size, ['#F2A6B4', '#FFF0F0']);
}

function heavenlyCourt(ctx: Context) {
  rays(ctx, 288, 190, [420, 300], 0.7);
  for (const x of [76, 500]) pagoda(ctx, x, 330, 1.25, 4, { wall: '#F0DDC0', roof: '#3E86BE' });
  hall(ctx, 288, 310, 1.6, { wall: '#D8402C', roof: '#E8B23C' });
  // Odd banks are shifted by 80, half the spacing, so their clouds cover the gaps of the bank
  // before. They hide the feet of the buildings, and the figures come afterwards to stay in front.
  for (let bank = 0; bank < 5; bank++)
    for (let x = (bank % 2) * 80 - 20; x < SIDE + 80; x += 160)
      cloud(ctx, x, 340 + bank * 58, 1.15, bank % 2 ? '#FFE2C4' : '#FFFAEE', 1);
  stand(ctx, { who: '1120', x: 140, y: 548, scale: 0.68 });
  stand(ctx, { who: '1230', x: 436, y: 548, scale: 0.68, flip: true });
}

function underworld(ctx: Context) {
  // A veil over the backdrop alone; painted any later, it would also dull the gate and the figure.
  fillBox(ctx, 0, 0, SIDE, SIDE, withAlpha('#4C2390', 0.22));
  glowing(ctx, '#5CF0C0', 30, () => gate(ctx, 400, 380, 2.3, { wall: '#7A1828', roof: '#232A62' }));
  glowing(ctx, '#FF6A55', 20, () => icon(ctx, 'oni', 400, 296, 104, ['#D84E3C', '#FFD0A0']));
  bridge(ctx, 190, 540, 2.1, '#8C7FA8');
  stand(ctx, { who: '1110', x: 180, y: 462, scale: 0.68 });
  for (const [x, y] of [
    [50, 150],
    [110, 70],
    [520, 90],
    [40, 330],
    [540, 230],
    [290, 170],
  ])
    glowing(ctx, '#5CF0C0', 18, () =>
      paint(ctx, `M${x} ${y - 24}q24 32 0 42q-24-10 0-42Z`, '#9AF0D0', { contour: 0 }),
    );
  for (const [x, y] of [
    [420, 470],
    [500, 520],
    [540, 440],
    [400, 550],
  ]) {
    icon(ctx, 'lotus', x, y, 52, ['#E03A30', '#FFA896']);
    skyLantern(ctx, x, y - 22, 0.7);
  }
}

/** By map, from 0. */
export const jigsaws: { name: string; look: BackdropLook; draw(ctx: Context): void }[] = [
  { name: '大唐', look: { hour: 'dusk', seed: 11, landmark: 'none', horizon: 0.62 }, draw: capital },
  { name: '蓬莱', look: { hour: 'noon', seed: 23, landmark: 'waterfall', lake: true }, draw: fairyIsle },
  { name: '天庭', look: { hour: 'dawn', seed: 8, landmark: 'none', lake: true }, draw: heavenlyCourt },
  { name: '地府', look: { hour: 'night', seed: 14, landmark: 'none', lake: true }, draw: underworld },
];

/**
 * Keyed by map and fineness, because a sheet made for a draft would be too coarse for a finer
 * picture. Nothing is ever removed, so each pair keeps its sheet while the program runs.
 */
const painted = new Map<string, Canvas>();

/** A map's whole picture, painted once for all its pieces. */
export function drawJigsaw(ctx: Context, map: number) {
  // Maps count from 1 here. A number without an entry fails at once, as there is nothing to take
  // apart.
  const { look, draw } = jigsaws[map - 1];
  const key = `${map}@${fineness(ctx)}`;
  const whole = (paper: Context) => {
    backdrop(paper, SIDE, SIDE, look);
    draw(paper);
  };
  if (!painted.has(key)) painted.set(key, sheet(SIDE, SIDE, whole, fineness(ctx)));
  ctx.drawImage(painted.get(key)!, 0, 0, SIDE, SIDE);
}

/** An edge with a knob, as curves: along the edge and out of it, in shares of its length. */
const KNOB = [
  [0.2, 0, 0.5, -0.05, 0.42, 0.07],
  [0.33, 0.25, 0.67, 0.25, 0.58, 0.07],
  [0.5, -0.05, 0.8, 0, 1, 0],
];

/** A fragment's outline in the picture. Knobs and holes alternate, so that every piece fits its neighbours. */
export function pieceShape(fragment: number): Path2D {
  const { side } = PIECE;
  let { x, y } = cornerOf(fragment);
  const shape = new Path2D();
  shape.moveTo(x, y);
  // Clockwise from the top left corner: top, right, bottom, left.
  for (const [alongX, alongY] of [
    [1, 0],
    [0, 1],
    [-1, 0],
    [0, -1],
  ]) {
    // An edge along the picture's border stays straight. The test needs corners that fall exactly
    // on 0 or `SIDE`; a small rounding error would put a knob on the border.
    const isRim = (alongX ? y : x) % SIDE === 0;
    // Odd fragments have knobs left and right and holes above and below, even ones the reverse.
    // Neighbours must therefore differ in parity, as they do when three stand in a row: 4 has a
    // hole where 5 has its knob.
    const out = isRim ? 0 : (fragment + alongX) % 2 ? 1 : -1;
    const point = (along: number, across: number): [number, number] => [
      x + side * (along * alongX + across * out * alongY),
      y + side * (along * alongY - across * out * alongX),
    ];
    // The middle curve carries the knob out to about 0.205 of the side, and the room in
    // `PIECE.knob` has to hold that.
    for (const [a, b, c, d, e, f] of KNOB)
      shape.bezierCurveTo(...point(a, b), ...point(c, d), ...point(e, f));
    // The end of this edge is the start of the next; both the border test and `point` read it.
    [x, y] = point(1, 0);
  }
  shape.closePath();
  return shape;
}

/** One piece with the room for its knobs, from (0, 0). */
export function drawPiece(ctx: Context, map: number, fragment: number, rim = 1.5) {
  const { x, y } = cornerOf(fragment);
  const shape = pieceShape(fragment);
  // Moves the fragment's corner to (knob, knob), which leaves room for knobs on the left and
  // above.
  placed(ctx, { x: PIECE.knob - x, y: PIECE.knob - y }, () => {
    within(ctx, shape, () => drawJigsaw(ctx, map));
    innerEdge(ctx, shape, withAlpha('#2A1430', 0.45), { right: -2, down: -2, blur: 2 });
    // Drawn outside the clipping, so the full width of the rim shows, half of it beyond the
    // outline.
    line(ctx, shape, withAlpha('#FFE9B0', 0.85), rim);
  });
}
