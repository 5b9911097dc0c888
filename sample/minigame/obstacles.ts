/** What stands on the road. Everything stands at the origin and fits one lane. */
import {
  alpha,
  at,
  box,
  type Context,
  darker,
  ellipse,
  fill,
  inside,
  paint,
  shape,
  soft,
  standingShadow,
  stroke,
} from './brush';
import { bale, coneOf, duck } from './buildings';
import { flower } from './plants';

export function appleCrate(ctx: Context) {
  standingShadow(ctx, 4, -2, 66, 9);
  // The apples come before the crate, whose planks then hide their lower parts: an apple at -82
  // reaches down to -66, while the top plank starts at -78.
  for (const [x, y] of [
    [-36, -82],
    [-12, -90],
    [14, -88],
    [37, -82],
    [0, -102],
  ]) {
    paint(ctx, ellipse(x, y, 17, 16), '#f4474f', { shade: 4 });
    stroke(ctx, shape(`M${x} ${y - 13} l3 -8`), '#6b4426', 3);
  }
  paint(ctx, box(-60, -78, 120, 76, 5), '#e0a05c', { shade: 6 });
  // Planks 20 high at steps of 26 leave gaps of 6, through which the darker box behind them shows.
  for (const y of [-78, -52, -26]) paint(ctx, box(-63, y, 126, 20, 4), '#f0b673', { shade: 4 });
  for (const side of [-1, 1]) paint(ctx, box(side * 56 - 7, -80, 14, 79, 4), '#d08f4c', { shade: 3 });
}

export function flowerPot(ctx: Context) {
  standingShadow(ctx, 4, -2, 54, 9);
  // Stems start at 0, -50, just where the pot's lip ends. Pot and lip are painted after the
  // flowers and hide the point where the stems meet. Later flowers lie over earlier ones.
  for (const [x, y, r, colour] of [
    [-30, -92, 17, '#ff7f9c'],
    [28, -94, 17, '#ffd045'],
    [0, -112, 19, '#ff7f9c'],
    [-8, -84, 15, '#fff3f6'],
    [44, -76, 13, '#fff3f6'],
  ] as const) {
    stroke(ctx, shape(`M0 -50 L${x} ${y}`), '#58ab4b', 6);
    flower(ctx, x, y, r, colour);
  }
  paint(ctx, shape('M-46 -56 L46 -56 L34 -2 Q0 5 -34 -2 Z'), '#e8804f', { shade: 8, rim: 3 });
  paint(ctx, box(-53, -70, 106, 20, 8), '#f59a66', { shade: 5 });
}

export function melons(ctx: Context) {
  standingShadow(ctx, 4, -2, 66, 10);
  // The third number is the radius. The two lower melons touch the ground, since y plus r is 0 for
  // both; the third comes last and lies in front, its underside at -50 between them.
  for (const [x, y, r] of [
    [32, -32, 32],
    [-30, -34, 34],
    [2, -80, 30],
  ]) {
    const melon = ellipse(x, y, r * 1.06, r);
    paint(ctx, melon, '#57b84e', { shade: 7, rim: 3 });
    inside(ctx, melon, () => {
      // A quadratic curve gets only half as far out as its control point, hence the doubling: for
      // r 32 and bend 0.75 the control point is 48 to the side and the stripe bows out by 24. The
      // ends of all stripes meet at the top and bottom of the melon.
      for (const bend of [-0.75, -0.25, 0.25, 0.75])
        stroke(
          ctx,
          shape(`M${x} ${y - r} Q${x + bend * r * 2} ${y} ${x} ${y + r}`),
          'rgba(22,92,52,.6)',
          5.5,
        );
    });
  }
}

/** Washing on a line: whoever lies flat passes below. */
export function washing(ctx: Context) {
  // The poles are 384 high and the hem of the sheet hangs about 96 or more above the road, which
  // is the room for passing below. Lowering the hem would narrow that room in the picture.
  standingShadow(ctx, 0, -2, 74, 7);
  for (const side of [-1, 1]) {
    paint(ctx, box(side * 72 - 6, -384, 12, 384, 5), '#ffffff', { shade: 3 });
    inside(ctx, box(side * 72 - 6, -384, 12, 384, 5), () => {
      // The slanted bands are 20 wide on a pole of 12, so the clip trims both ends. Thirteen of
      // them at steps of 32 run from -380 to 4 and cover the pole down to its foot.
      for (let band = 0; band < 13; band++)
        fill(ctx, shape(`M${side * 72 - 10} ${-380 + band * 32} l20 -12 v14 l-20 12 Z`), '#ff6b7d');
    });
    paint(ctx, ellipse(side * 72, -386, 9), '#ffd045', { shade: 2 });
  }
  stroke(ctx, shape('M-72 -366 Q0 -350 72 -366'), '#7d6a80', 4);
  const sheet = shape(
    'M-62 -360 Q0 -348 62 -360 L64 -104 Q48 -92 32 -104 Q16 -114 0 -102 Q-16 -90 -32 -102 Q-48 -112 -64 -100 Z',
  );
  paint(ctx, sheet, '#8fd8f2', { shade: 7, light: 0.6 });
  inside(ctx, sheet, () => {
    // Odd rows shift by 18, half the spacing of 36, so the flowers stand staggered. The last one
    // of an odd row has its middle at 72, beyond the sheet's edge, and is left to the clip.
    for (let row = 0; row < 7; row++)
      for (let dot = 0; dot < 4; dot++)
        flower(
          ctx,
          -54 + dot * 36 + (row % 2) * 18,
          -336 + row * 38,
          9,
          row % 2 ? '#ffffff' : '#ffe27a',
          '#ff8fa8',
        );
    for (const x of [-32, 0, 32])
      stroke(ctx, shape(`M${x} -352 Q${x + 7} -230 ${x} -100`), 'rgba(50,110,170,.18)', 9);
  });
  // The pegs follow the sheet because they must lie over both the line and the sheet's upper edge.
  for (const x of [-52, -18, 18, 52])
    paint(ctx, box(x - 4, -368, 8, 20, 3), '#ffb54a', { line: 1.4, shade: 1 });
  // Three arrows that point below it
  for (const x of [-34, 0, 34])
    paint(ctx, shape(`M${x - 12} -142 h24 l-12 17 Z`), '#ffffff', { line: 2, shade: 2 });
}

export function barrier(ctx: Context) {
  standingShadow(ctx, 2, -2, 78, 8);
  for (const side of [-1, 1])
    paint(ctx, shape(`M${side * 52 - 5} -96 h10 l${side * 9} 94 h-13 Z`), '#e6e0ee', { shade: 3 });
  for (const [y, height] of [
    [-98, 32],
    [-54, 22],
  ]) {
    const board = box(-76, y, 152, height, 8);
    paint(ctx, board, '#fffaf0', { shade: 5 });
    inside(ctx, board, () => {
      // Stripes are 21 wide at steps of 42, so orange and white take equal shares. The count runs
      // past both ends of the board because the stripes lean, and the clip cuts off the surplus.
      // The lean is 18 on either board, which makes the stripes on the lower, narrower one lie
      // flatter.
      for (let stripe = -3; stripe < 5; stripe++)
        fill(ctx, shape(`M${stripe * 42} ${y + height} l18 ${-height} h21 l-18 ${height} Z`), '#ff7a3d');
      fill(ctx, box(-76, y, 152, height * 0.28), 'rgba(255,255,255,.3)');
    });
  }
  // Painted after the boards: each lamp reaches down to -99, right above the upper board's edge at
  // -98.
  for (const side of [-1, 1]) {
    paint(ctx, ellipse(side * 56, -110, 11), '#ffd045', { shade: 3 });
    fill(ctx, ellipse(side * 56 - 3, -114, 3.6), '#ffffff');
  }
}

export function logs(ctx: Context) {
  standingShadow(ctx, 4, -2, 80, 9);
  // Logs of radius 27 with their middles at -27 rest on the ground. The upper row is shifted by
  // 24, half the spacing of 48, so that each of its logs lies in the hollow between two lower
  // ones, and it is painted later to overlap them.
  for (const [x, y] of [
    [-48, -27],
    [0, -27],
    [48, -27],
    [-24, -70],
    [24, -70],
  ]) {
    paint(ctx, ellipse(x, y, 27), '#a9683f', { shade: 4 });
    paint(ctx, ellipse(x, y, 21), '#f2cd94', { shade: 3, line: 1 });
    stroke(ctx, ellipse(x, y, 13), 'rgba(170,100,50,.55)', 2.5);
    stroke(ctx, ellipse(x, y, 6), 'rgba(170,100,50,.55)', 2.5);
  }
  paint(ctx, ellipse(-3, -96, 12, 6, 0.3), '#7cc35c', { shade: 1, line: 1.5 });
}

export function hayBale(ctx: Context) {
  standingShadow(ctx, 4, -2, 70, 10);
  bale(ctx, 0, -62, 62);
}

export function rubberDuck(ctx: Context) {
  standingShadow(ctx, 4, -2, 66, 10);
  duck(ctx, -8, -2, 1.02);
}

/** A small round car, parked with its boot towards us. */
export function car(ctx: Context, colour: string, roofRack: boolean) {
  standingShadow(ctx, 4, -2, 84, 11);
  // The wheels go first; the body and the bumper, which ends at -19, cover all but their lowest
  // part.
  for (const side of [-1, 1]) paint(ctx, box(side * 52 - 15, -34, 30, 34, 9), '#4d4a63', { shade: 3 });
  // The luggage is painted before the cabin. Both pieces end at -146, a little under the roof line
  // at -150, so the roof hides their lower edges and they seem to stand on it.
  if (roofRack) {
    paint(ctx, box(-40, -172, 46, 26, 5), '#b9774a', { shade: 4 });
    paint(ctx, box(4, -166, 36, 20, 5), '#5cc4f2', { shade: 3 });
  }
  paint(ctx, shape('M-58 -74 Q-56 -148 -36 -150 H36 Q56 -148 58 -74 Z'), colour, { shade: 7, rim: 3 });
  const pane = shape('M-43 -88 Q-42 -134 -30 -136 H30 Q42 -134 43 -88 Z');
  paint(ctx, pane, '#9fe0f5', { shade: 0, light: 0.6 });
  inside(ctx, pane, () =>
    stroke(ctx, shape('M-46 -84 L18 -146 M-20 -84 L42 -146'), 'rgba(255,255,255,.5)', 10),
  );
  // The body starts at -88 and the cabin ends at -74, so this box covers the seam between them.
  paint(ctx, box(-72, -88, 144, 62, 22), colour, { shade: 8, rim: 3 });
  for (const side of [-1, 1]) {
    paint(ctx, ellipse(side * 54, -62, 10, 12), '#ff4d55', { shade: 3, line: 1.6 });
    fill(ctx, ellipse(side * 54 - 3, -66, 3.4, 4), 'rgba(255,255,255,.8)');
  }
  paint(ctx, box(-27, -60, 54, 19, 5), '#fff8ea', { shade: 2 });
  // The mark on the plate is derived from the car's own colour and follows it when another colour
  // is passed.
  fill(ctx, box(-18, -54, 36, 7, 3), alpha(darker(colour, 0.5), 0.7));
  paint(ctx, box(-78, -34, 156, 15, 7), '#f1ecf5', { shade: 4 });
}

/** As tall as a house: nobody jumps over it. */
export function doubleDecker(ctx: Context) {
  standingShadow(ctx, 4, -2, 86, 11);
  for (const side of [-1, 1]) paint(ctx, box(side * 52 - 15, -32, 30, 32, 8), '#4d4a63', { shade: 3 });
  paint(ctx, box(-76, -396, 152, 378, [30, 30, 14, 14]), '#f4545a', { shade: 10, rim: 4, light: 0.25 });
  // The upper window ends at -276 and the lower one starts at -212; the cream band painted later,
  // from -262 to -226, needs this gap.
  for (const [y, height] of [
    [-372, 96],
    [-212, 84],
  ]) {
    const pane = box(-60, y, 120, height, 14);
    paint(ctx, pane, '#a6e4f7', { shade: 0, light: 0.55 });
    inside(ctx, pane, () =>
      stroke(
        ctx,
        shape(`M-70 ${y + height} L40 ${y - 10} M-30 ${y + height} L80 ${y - 10}`),
        'rgba(255,255,255,.5)',
        13,
      ),
    );
  }
  paint(ctx, box(-78, -262, 156, 36, 7), '#fff6e0', { shade: 4 });
  // x also picks the colour: -44, 0 and 44 become the indexes 0, 1 and 2. Other positions need
  // another way to choose, or the lookup gives undefined.
  for (const x of [-44, 0, 44])
    paint(ctx, ellipse(x, -244, 10), ['#5cc4f2', '#ffd045', '#74d66b'][(x + 44) / 44], {
      shade: 2,
      line: 1.6,
    });
  for (const side of [-1, 1]) {
    paint(ctx, ellipse(side * 56, -92, 10, 14), '#ffd045', { shade: 3, line: 1.6 });
    paint(ctx, ellipse(side * 56, -62, 9), '#ff8f3d', { shade: 2, line: 1.6 });
  }
  paint(ctx, box(-34, -108, 68, 50, 8), '#fff6e0', { shade: 3 });
  // Nobody overtakes a bus: its back says to go round.
  stroke(ctx, shape('M-14 -84 h28 m-9 -9 l9 9 l-9 9 M-14 -84 m9 -9 l-9 9 l9 9'), '#f4545a', 5.5);
  paint(ctx, box(-80, -40, 160, 18, 8), '#f1ecf5', { shade: 4 });
}

/** An ice-cream van under its own advertisement. */
export function iceVan(ctx: Context) {
  standingShadow(ctx, 4, -2, 86, 11);
  // The cone comes before the van. Its origin is 10 below the roof edge at -226, so the body
  // covers whatever reaches beneath the roof line.
  at(ctx, 0, -216, () => coneOf(ctx, 0, 0, 1), { sx: 2.35, sy: 2.18 });
  for (const side of [-1, 1]) paint(ctx, box(side * 52 - 15, -32, 30, 32, 8), '#4d4a63', { shade: 3 });
  paint(ctx, box(-76, -226, 152, 208, [26, 26, 14, 14]), '#9be6d6', { shade: 9, rim: 4 });
  const pane = box(-56, -202, 112, 70, 14);
  paint(ctx, pane, '#d5f5ff', { shade: 0, light: 0.5 });
  inside(ctx, pane, () =>
    stroke(ctx, shape('M-66 -130 L20 -214 M-26 -130 L60 -214'), 'rgba(255,255,255,.75)', 12),
  );
  const band = box(-77, -122, 154, 30, 5);
  paint(ctx, band, '#fffaf0', { shade: 3 });
  inside(ctx, band, () => {
    // Six stripes of 14 at steps of 28 fill the band of 154 exactly, so it begins and ends in
    // pink.
    for (let stripe = 0; stripe < 6; stripe++) fill(ctx, box(-77 + stripe * 28, -122, 14, 30), '#ff8fb0');
  });
  for (const side of [-1, 1]) paint(ctx, ellipse(side * 56, -68, 10, 13), '#ff5f6b', { shade: 3, line: 1.6 });
  paint(
    ctx,
    soft([
      [-26, -62],
      [0, -78],
      [26, -62],
      [0, -50],
    ]),
    '#ff8fb0',
    { shade: 3 },
  );
  paint(ctx, box(-80, -40, 160, 18, 8), '#f1ecf5', { shade: 4 });
}
