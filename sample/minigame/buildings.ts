/** Houses and street furniture of the hamster's town. Everything stands at the origin. */
import {
  alpha,
  at,
  box,
  type Context,
  darker,
  ellipse,
  fill,
  inside,
  lighter,
  paint,
  shape,
  soft,
  standingShadow,
  stroke,
} from './brush';
import { flower } from './plants';

/**
 * Measures of one house in drawing units. The ground is y = 0 and up is negative, so the eaves lie
 * at -height and the ends of the ridge at -height - roofHeight, with the ridge's middle bulging 8
 * higher. The strings awning and sign are tested for truth, so an empty one draws nothing.
 */
export interface House {
  width: number;
  wall: string;
  roof: string;
  height: number;
  roofHeight: number;
  /**
   * A colour rather than a flag: its stripes alternate with cream.
   */
  awning?: string;
  chimney?: boolean;
  /**
   * 'bread' puts a loaf on the sign; another non-empty value gives a cup.
   */
  sign?: string;
}

export const COTTAGE: House = {
  width: 264,
  wall: '#fff0d2',
  roof: '#f0655d',
  height: 200,
  roofHeight: 126,
  chimney: true,
};
export const TALL_HOUSE: House = {
  width: 244,
  wall: '#d9f0ff',
  roof: '#4f8fe0',
  height: 228,
  roofHeight: 134,
};
export const BROAD_HOUSE: House = {
  width: 284,
  wall: '#ffe08a',
  roof: '#a86bd8',
  height: 214,
  roofHeight: 108,
};

/**
 * Paints from back to front, so the order of calls decides what covers what. The roof hides the
 * top of the wall, the awning hangs over the window frames and the sign lies on the awning. At a
 * height of 200 an awning reaches down to y = -120, past the top of the frames at -136.
 */
export function house(ctx: Context, { width, wall, roof, height, roofHeight, awning, chimney, sign }: House) {
  const half = width / 2;
  standingShadow(ctx, 12, -3, half * 1.12, 13);
  if (chimney) {
    paint(ctx, box(half * 0.35, -height - roofHeight * 0.86, 32, 70, 3), '#e28b62', { shade: 6 });
    paint(ctx, box(half * 0.35 - 5, -height - roofHeight * 0.9, 42, 15, 4), '#f4b183', { shade: 3 });
  }
  paint(ctx, box(-half, -height, width, height, [6, 6, 3, 3]), wall, { shade: 9, light: 0.5, dark: 0.1 });
  // Shade under the eaves. The roof comes later and dips to 14 below the eaves at the middle, so
  // about 6 of these 20 units stay visible there and about 10 at the corners.
  fill(ctx, box(-half, -height, width, 20), alpha(darker(wall, 0.6), 0.2));
  paint(ctx, box(-half - 3, -16, width + 6, 17, 3), '#c7bdc9', { shade: 3 });

  // The eaves stand out 24 beyond each wall and the ridge is 0.62 of the wall's width. For the
  // cottage, half is 132: the eaves end at x = ±156, y = -192, and the ridge runs between x =
  // ±81.84 at y = -326. The two sides mirror each other, so a change to one needs the same change
  // in the other.
  const top = shape(
    `M${-half - 24} ${-height + 8} Q${-half - 4} ${-height - 4} ${-half * 0.62} ${-height - roofHeight}` +
      ` Q0 ${-height - roofHeight - 16} ${half * 0.62} ${-height - roofHeight}` +
      ` Q${half + 4} ${-height - 4} ${half + 24} ${-height + 8} Q0 ${-height + 20} ${-half - 24} ${-height + 8} Z`,
  );
  paint(ctx, top, roof, { shade: 12, rim: 4, line: 2.5 });
  // The rows run from about x = -306 to 323, well past the roof, and rely on this clip to end at
  // its outline. That range fills roofs of houses up to about 564 wide; a wider one needs more
  // tiles in a row.
  inside(ctx, top, () => {
    for (let row = 0; row < 5; row++)
      for (let tile = -9; tile < 10; tile++) {
        // Each arc gets a path of its own. Without this, every stroke would repaint the earlier
        // arcs and their 0.3 opacity would build up.
        ctx.beginPath();
        // Tiles are 34 apart, twice the arc's radius, so neighbours nearly touch. Odd rows shift
        // by half a tile, 17, to break the joints.
        const x = tile * 34 + (row % 2) * 17;
        const y = -height - roofHeight + 12 + row * (roofHeight / 4.6);
        // On a canvas y grows downwards, so the angles from 0 to PI trace the lower half of the
        // circle and the tile hangs down.
        ctx.arc(x, y, 17, 0.1, Math.PI - 0.1);
        ctx.lineWidth = 3.2;
        ctx.strokeStyle = alpha(darker(roof, 0.6), 0.3);
        ctx.stroke();
      }
  });
  // A round window under the roof
  paint(ctx, ellipse(0, -height - roofHeight * 0.42, 21), '#fff6e0', { shade: 2 });
  glass(ctx, ellipse(0, -height - roofHeight * 0.42, 14));

  // The door keeps its size while the windows follow the width. The left sill's inner edge is at
  // -0.215 * width + 8 and the door frame's left edge at -0.02 * width - 34, so below a width of
  // about 215 the sill would run over the door.
  paintedDoor(ctx, -width * 0.02, roof);
  for (const side of [-1, 1])
    windowWithFlowers(ctx, side * width * 0.31, -height * 0.5, width * 0.19, height * 0.3);
  if (awning) drawAwning(ctx, awning, width, -height * 0.72);
  if (sign) drawSign(ctx, sign, -height * 0.92);
}

function glass(ctx: Context, path: ReturnType<typeof ellipse>) {
  paint(ctx, path, '#8fd8f2', { line: 1.4, shade: 0, light: 0.6 });
  inside(ctx, path, () => {
    // The glint is measured from the pane's own bounds, so the same code serves round and square
    // glass. A pane 24 wide gets a streak 3.84 thick.
    const [left, top, right, bottom] = path.computeTightBounds();
    const width = right - left;
    ctx.strokeStyle = 'rgba(255,255,255,.6)';
    ctx.lineWidth = width * 0.16;
    ctx.beginPath();
    ctx.moveTo(left, bottom - width * 0.1);
    // The streak ends above the pane's top by a tenth of its width; the clip trims the overshoot.
    ctx.lineTo(right - width * 0.1, top - width * 0.1);
    ctx.stroke();
  });
}

/**
 * The door stands on y = 0, centred on x. The top radii, 34 and 26, are half the widths of 68 and
 * 52, which turns both tops into half circles and leaves a frame 8 wide at the sides and 9 at the
 * top.
 */
function paintedDoor(ctx: Context, x: number, colour: string) {
  paint(ctx, box(x - 34, -112, 68, 112, [34, 34, 2, 2]), '#fff3dc', { shade: 3 });
  paint(ctx, box(x - 26, -103, 52, 103, [26, 26, 0, 0]), darker(colour, 0.12), { shade: 6, line: 1.5 });
  glass(ctx, ellipse(x, -76, 12));
  fill(ctx, ellipse(x + 16, -42, 4.5), '#ffd75e');
}

/**
 * Here x and y are the middle of the pane, and width and height leave out the frame, which adds 6
 * on each side. The sill adds 8 to the left and right.
 */
function windowWithFlowers(ctx: Context, x: number, y: number, width: number, height: number) {
  paint(ctx, box(x - width / 2 - 6, y - height / 2 - 6, width + 12, height + 12, 8), '#fff6e6', { shade: 3 });
  glass(ctx, box(x - width / 2, y - height / 2, width, height, 4));
  // The bars come after the glass, or its glint would run across them.
  fill(ctx, box(x - 2.5, y - height / 2, 5, height), '#fff6e6');
  fill(ctx, box(x - width / 2, y - 2.5, width, 5), '#fff6e6');
  paint(ctx, box(x - width / 2 - 8, y + height / 2 + 2, width + 16, 14, 4), '#b9774a', { shade: 3 });
  // Five flowers at quarter steps put the first and last on the pane's edges: a pane 40 wide has
  // them at -20, -10, 0, 10 and 20 from its middle. Odd ones sit 5 higher.
  for (let index = 0; index < 5; index++)
    flower(
      ctx,
      x - width / 2 + (index * width) / 4,
      y + height / 2 - 1 - (index % 2) * 5,
      8,
      ['#ff6f88', '#fff0f4', '#ffb03b'][index % 3],
    );
}

/**
 * The cloth goes from y - 34 to y + 8 and the scallops hang to y + 24. It is narrower at the top,
 * 0.9 of the width, and 12 wider than the width on each side at the bottom.
 */
function drawAwning(ctx: Context, colour: string, width: number, y: number) {
  const half = width / 2;
  const count = 8;
  const cloth = shape(
    `M${-half * 0.9} ${y - 34} L${half * 0.9} ${y - 34} L${half + 12} ${y + 8} L${-half - 12} ${y + 8} Z`,
  );
  paint(ctx, cloth, '#fff8ea', { shade: 5 });
  for (let stripe = 0; stripe < count; stripe++) {
    const [a, b] = [stripe / count, (stripe + 1) / count];
    // Maps a share from 0 to 1 onto -edge to edge. Using the same shares for both edges makes the
    // stripes fan out with the cloth: at a width of 168 each is 18.9 wide at the top and 24 at the
    // bottom.
    const along = (part: number, edge: number) => -edge + part * edge * 2;
    const tint = stripe % 2 ? '#fff8ea' : colour;
    // Odd stripes are left to the cream cloth below. Their scallops still need painting, because
    // they hang beyond the cloth.
    if (stripe % 2 === 0)
      fill(
        ctx,
        shape([
          [along(a, half * 0.9), y - 34],
          [along(b, half * 0.9), y - 34],
          [along(b, half + 12), y + 8],
          [along(a, half + 12), y + 8],
        ]),
        colour,
      );
    const [from, to] = [along(a, half + 12), along(b, half + 12)];
    // Starts 2 above the cloth's lower edge, so no gap opens between the two.
    const scallop = shape(
      `M${from} ${y + 6} L${to} ${y + 6} Q${to} ${y + 24} ${(from + to) / 2} ${y + 24} Q${from} ${y + 24} ${from} ${y + 6} Z`,
    );
    paint(ctx, scallop, tint, { line: 1.2, shade: 2, rim: 0 });
  }
}

function drawSign(ctx: Context, kind: string, y: number) {
  paint(ctx, ellipse(0, y, 44, 30), '#fff3cf', { shade: 4 });
  if (kind === 'bread') {
    paint(ctx, ellipse(0, y + 2, 27, 13, -0.15), '#e39a48', { shade: 4 });
    for (const x of [-11, 0, 11]) stroke(ctx, shape(`M${x - 3} ${y - 5} l6 9`), '#fbe0ab', 3.5);
  } else {
    paint(ctx, shape(`M-17 ${y - 10} L17 ${y - 10} L12 ${y + 14} L-12 ${y + 14} Z`), '#ffffff', { shade: 3 });
    stroke(ctx, shape(`M17 ${y - 6} q12 4 -1 13`), '#c9b8d0', 4);
    fill(ctx, ellipse(0, y - 9, 15, 4), '#a4653a');
  }
}

/**
 * Tower, door and window come first, then the cap over the tower's top, and the sails last, as
 * they turn in front of the rest. The lowest sail reaches down to about y = -152 and so crosses
 * the window at -180.
 */
export function windmill(ctx: Context) {
  standingShadow(ctx, 10, -3, 108, 13);
  const tower = shape('M-82 0 L-54 -280 Q0 -296 54 -280 L82 0 Q0 10 -82 0 Z');
  paint(ctx, tower, '#fff3df', { shade: 16, rim: 4 });
  paintedDoor(ctx, 0, '#4fa3d8');
  windowWithFlowers(ctx, 0, -180, 40, 46);
  paint(ctx, shape('M-68 -274 Q-40 -356 0 -362 Q40 -356 68 -274 Q0 -258 -68 -274 Z'), '#ef6b5e', {
    shade: 12,
    rim: 4,
  });
  at(ctx, 0, -300, () => {
    for (let sail = 0; sail < 4; sail++)
      at(
        ctx,
        0,
        0,
        () => {
          // One sail drawn upright from the hub, with its canvas on one side of the arm. Quarter
          // turns make four of it, and the extra 0.36 radians, about 21 degrees, keeps the cross
          // from standing straight.
          paint(ctx, box(-5, -158, 10, 158, 4), '#b57a4b', { shade: 2 });
          paint(ctx, box(2, -154, 35, 118, 5), '#fffaf0', { shade: 4 });
          for (let bar = 0; bar < 4; bar++) stroke(ctx, shape(`M4 ${-132 + bar * 26} h30`), '#e0b98c', 3.4);
        },
        { turn: 0.36 + (sail * Math.PI) / 2 },
      );
    // Last, to hide the inner ends of the four arms.
    paint(ctx, ellipse(0, 0, 15), '#ffc94a', { shade: 4 });
  });
}

export function lamp(ctx: Context) {
  standingShadow(ctx, 4, -2, 30, 7);
  paint(ctx, box(-14, -16, 28, 16, 5), '#3f8d95', { shade: 4 });
  // The post overlaps both the foot and the lantern by 4, so the joints leave no gap.
  paint(ctx, box(-5.5, -236, 11, 224, 4), '#4aa3a8', { shade: 3 });
  paint(ctx, ellipse(0, -120, 9, 6), '#57b8bb', { shade: 2 });
  paint(ctx, shape('M-22 -286 L22 -286 L15 -232 L-15 -232 Z'), '#fff2b3', { shade: 4, light: 0.8 });
  stroke(ctx, shape('M0 -286 L0 -232'), '#3f8d95', 3);
  paint(ctx, shape('M-30 -284 Q0 -318 30 -284 Z'), '#4aa3a8', { shade: 4 });
  paint(ctx, ellipse(0, -306, 5.5), '#ffd75e', { line: 1.5, shade: 1 });
  // A basket of flowers
  stroke(ctx, shape('M0 -206 q28 -14 34 8'), '#3f8d95', 4);
  paint(ctx, shape('M18 -196 L52 -196 Q48 -172 35 -172 Q22 -172 18 -196 Z'), '#b9774a', { shade: 3 });
  // The blooms run from x = 18 to 53 along the basket's rim and follow the basket, so they stand
  // in front of it.
  for (let index = 0; index < 6; index++)
    flower(ctx, 18 + index * 7, -198 - (index % 2) * 7, 8, index % 2 ? '#ff7f9c' : '#fff3f6');
}

export function bench(ctx: Context) {
  standingShadow(ctx, 4, -1, 82, 8);
  for (const side of [-1, 1]) paint(ctx, box(side * 62 - 6, -84, 12, 84, 4), '#4a7f9c', { shade: 3 });
  for (const y of [-84, -64]) paint(ctx, box(-78, y, 156, 15, 6), '#f0a763', { shade: 4 });
  paint(ctx, box(-84, -42, 168, 16, 6), '#f7b878', { shade: 4 });
}

export function fence(ctx: Context) {
  standingShadow(ctx, 4, -1, 132, 6);
  for (const y of [-62, -30]) paint(ctx, box(-130, y, 260, 11, 4), '#fff6e6', { shade: 3 });
  for (let post = 0; post < 9; post++) {
    // Posts are 18 wide and 30 apart, leaving gaps of 12. The outer ones end at x = ±129, just
    // inside the rails' ends at ±130.
    const x = -120 + post * 30;
    paint(ctx, shape(`M${x - 9} 0 V-70 L${x} -84 L${x + 9} -70 V0 Z`), '#fffaf0', { shade: 4 });
  }
}

export function mailbox(ctx: Context) {
  standingShadow(ctx, 3, -1, 32, 7);
  paint(ctx, box(-7, -70, 14, 70, 3), '#b57a4b', { shade: 3 });
  paint(ctx, shape('M-32 -66 V-98 Q-32 -126 0 -126 Q32 -126 32 -98 V-66 Z'), '#f2605c', { shade: 7, rim: 3 });
  fill(ctx, box(-18, -96, 36, 7, 3), '#7e2a3a');
  paint(ctx, box(30, -116, 7, 28, 2), '#ffd34f', { shade: 1, line: 1.5 });
}

export function signpost(ctx: Context) {
  standingShadow(ctx, 3, -1, 30, 7);
  paint(ctx, box(-7, -172, 14, 172, 4), '#b57a4b', { shade: 4 });
  paint(ctx, shape('M-46 -160 H34 L52 -143 L34 -126 H-46 Z'), '#ffd36b', { shade: 5 });
  paint(ctx, shape('M46 -114 H-34 L-52 -97 L-34 -80 H46 Z'), '#7fd0e8', { shade: 5 });
  stroke(ctx, shape('M-30 -143 H22 M-20 -97 H30'), 'rgba(90,50,50,.4)', 6);
}

export function fountain(ctx: Context) {
  standingShadow(ctx, 6, -2, 116, 12);
  paint(ctx, shape('M-108 -44 L-96 -2 Q0 10 96 -2 L108 -44 Z'), '#ece3f0', { shade: 9, rim: 3 });
  paint(ctx, ellipse(0, -46, 110, 19), '#f8f2fa', { shade: 4 });
  paint(ctx, ellipse(0, -46, 94, 13), '#5fc8ee', { shade: 0, line: 1.5, light: 0.6 });
  // The pillar's foot is at y = -46, the middle of the water, so it has to be painted after the
  // water to stand in it.
  paint(ctx, box(-12, -122, 24, 76, 8), '#ece3f0', { shade: 5 });
  paint(ctx, shape('M-50 -130 Q0 -92 50 -130 Z'), '#f8f2fa', { shade: 5 });
  for (const side of [-1, 1])
    for (const [reach, width] of [
      [62, 6],
      [40, 5],
    ]) {
      // Each jet is one curve stroked twice, a broad blue line and a thin white one on it: 9 and 3
      // wide for the outer pair. Both strokes need the same path. The jets end at y = -56, near
      // the far edge of the water.
      stroke(
        ctx,
        shape(`M0 -168 Q${side * reach * 0.7} -190 ${side * reach} -56`),
        'rgba(150,226,255,.75)',
        width + 3,
      );
      stroke(
        ctx,
        shape(`M0 -168 Q${side * reach * 0.7} -190 ${side * reach} -56`),
        'rgba(255,255,255,.9)',
        width * 0.5,
      );
    }
  fill(ctx, ellipse(0, -172, 9, 13), '#dff8ff');
}

export function picnic(ctx: Context) {
  standingShadow(ctx, 0, -4, 98, 10);
  const rug = shape('M-70 -34 L74 -34 L98 -2 L-96 -2 Z');
  paint(ctx, rug, '#fffaf0', { shade: 3 });
  // The stripes are 28 apart at the far edge and 38 at the near one, which makes the rug seem to
  // lie flat. They run beyond it on the sides and below, so they need the clip.
  inside(ctx, rug, () => {
    for (let stripe = -5; stripe < 6; stripe++)
      fill(ctx, shape(`M${stripe * 28} -34 h14 L${stripe * 38 + 18} 0 h-18 Z`), 'rgba(255,90,100,.65)');
    for (const y of [-29, -14]) fill(ctx, box(-110, y, 220, 7), 'rgba(255,90,100,.45)');
  });
  // The handle's ends reach 4 below the basket's top and vanish behind the basket painted next.
  stroke(ctx, shape('M8 -46 Q34 -96 60 -46'), '#a9693f', 7);
  paint(ctx, shape('M0 -50 H68 L60 -10 H8 Z'), '#dd9a55', { shade: 5 });
  for (const y of [-40, -28]) stroke(ctx, shape(`M4 ${y} H64`), 'rgba(120,60,30,.35)', 3);
  paint(ctx, ellipse(-42, -24, 17, 15), '#ff5f5f', { shade: 4 });
  paint(ctx, ellipse(-18, -18, 12, 10), '#ffc43d', { shade: 3 });
}

export function balloonBunch(ctx: Context) {
  standingShadow(ctx, 0, -1, 26, 6);
  const balloons: [number, number, string][] = [
    [-40, -190, '#ff6b7d'],
    [38, -198, '#5cc4f2'],
    [-18, -244, '#ffd045'],
    [30, -252, '#9b7bf0'],
    [2, -200, '#74d66b'],
  ];
  // Strings go first: their lower ends disappear behind the weight, their upper ends behind the
  // balloons. The order of the list is also the order of painting, so the last balloon is in
  // front.
  for (const [x, y] of balloons)
    stroke(ctx, shape(`M${x} ${y + 30} Q${x * 0.3} -90 0 -26`), 'rgba(90,80,110,.6)', 2.5);
  paint(
    ctx,
    soft(
      [
        [-18, -2],
        [-16, -26],
        [0, -32],
        [16, -26],
        [18, -2],
      ],
      0.7,
    ),
    '#f4a259',
    { shade: 4 },
  );
  for (const [x, y, colour] of balloons) {
    fill(ctx, shape(`M${x - 6} ${y + 38} L${x} ${y + 28} L${x + 6} ${y + 38} Z`), darker(colour, 0.3));
    paint(ctx, ellipse(x, y, 27, 33), colour, { shade: 6, rim: 0 });
    fill(ctx, ellipse(x - 10, y - 13, 6, 9, 0.5), 'rgba(255,255,255,.75)');
  }
}

export function iceCart(ctx: Context) {
  standingShadow(ctx, 6, -2, 98, 10);
  // The poles' lower ends are covered by the cart's body and their tops by the awning, so both
  // must follow.
  stroke(ctx, shape('M-70 -110 V-206 M70 -110 V-206'), '#fff6e6', 8);
  for (const side of [-1, 1]) {
    paint(ctx, ellipse(side * 52, -24, 24), '#ffffff', { shade: 4 });
    fill(ctx, ellipse(side * 52, -24, 15), '#ff8fb0');
    fill(ctx, ellipse(side * 52, -24, 5), '#ffffff');
  }
  paint(ctx, box(-84, -118, 168, 84, 12), '#8fe0d2', { shade: 8, rim: 3 });
  paint(ctx, ellipse(0, -78, 27), '#fff6e6', { shade: 3 });
  coneOf(ctx, 0, -66, 0.55);
  drawAwning(ctx, '#ff8fb0', 168, -202);
}

/** Ice cream in a cone, its tip at the origin. */
export function coneOf(ctx: Context, x: number, y: number, size: number) {
  at(
    ctx,
    x,
    y,
    () => {
      // Stacked from the bottom up, each piece covering the edge of the one before: the first
      // scoop hides the cone's rim at y = -30.
      paint(ctx, shape('M-17 -30 L17 -30 L0 14 Z'), '#eab063', { shade: 4, line: 1.8 });
      stroke(ctx, shape('M-10 -28 L5 0 M10 -28 L-5 0'), 'rgba(150,80,30,.4)', 2);
      paint(ctx, ellipse(0, -40, 20, 17), '#ff9db8', { shade: 5, line: 1.8 });
      paint(ctx, ellipse(0, -60, 15, 13), '#fff6e6', { shade: 4, line: 1.8 });
      paint(ctx, ellipse(2, -74, 6), '#f0384f', { shade: 2, line: 1.5 });
    },
    { sx: size },
  );
}

export function cafe(ctx: Context) {
  standingShadow(ctx, 4, -2, 104, 11);
  paint(ctx, box(-5, -214, 10, 214, 3), '#fff6e6', { shade: 3 });
  for (const side of [-1, 1]) {
    paint(ctx, box(side * 78 - 20, -52, 40, 11, 5), '#f0a763', { shade: 3 });
    paint(ctx, box(side * 78 - 16, -42, 7, 42, 2), '#c98048', { shade: 1 });
    paint(ctx, box(side * 78 + 9, -42, 7, 42, 2), '#c98048', { shade: 1 });
  }
  paint(ctx, box(-6, -60, 12, 60, 3), '#c98048', { shade: 2 });
  paint(ctx, ellipse(0, -70, 52, 12), '#ffffff', { shade: 4 });
  paint(ctx, ellipse(-20, -82, 9, 8), '#ff8fb0', { shade: 2, line: 1.5 });
  paint(ctx, ellipse(19, -80, 10, 6), '#8fd0f2', { shade: 2, line: 1.5 });
  for (let part = 0; part < 6; part++) {
    const [a, b] = [-118 + (part * 236) / 6, -118 + ((part + 1) * 236) / 6];
    // A panel's right seam uses the same formula as the next one's left seam, so the six meet
    // without gaps. Each spans 39.33 of the 236 at the lower edge.
    const panel = shape(
      `M0 -236 Q${a * 0.75} -222 ${a} -164 Q${(a + b) / 2} -150 ${b} -164 Q${b * 0.75} -222 0 -236 Z`,
    );
    paint(ctx, panel, part % 2 ? '#fff8ea' : '#ffb23e', { shade: 4, line: 1.8 });
  }
  paint(ctx, ellipse(0, -238, 6), '#ff6b6b', { line: 1.5, shade: 1 });
}

export function bunting(ctx: Context) {
  for (const side of [-1, 1]) standingShadow(ctx, side * 110, -1, 15, 4);
  for (const side of [-1, 1]) paint(ctx, box(side * 112 - 5, -220, 10, 220, 4), '#fff6e6', { shade: 3 });
  stroke(ctx, shape('M-112 -210 Q0 -150 112 -210'), '#d08a5a', 3.5);
  const colours = ['#ff6b6b', '#ffd045', '#5cc4f2', '#74d66b', '#f78fd0'];
  for (let flag = 0; flag < 8; flag++) {
    const part = (flag + 0.5) / 8;
    const x = -112 + part * 224;
    // The height of the cord at this x. Its curve sags by 2 * 60 * part * (1 - part), the same as
    // here, so the flags hang on it: the first at x = -98, y = -203. Moving the cord means
    // changing this line too.
    const y = -210 + 4 * 30 * part * (1 - part);
    paint(ctx, shape(`M${x - 12} ${y} L${x + 12} ${y} L${x} ${y + 29} Z`), colours[flag % 5], {
      line: 1.5,
      shade: 3,
    });
  }
}

export function pond(ctx: Context) {
  paint(
    ctx,
    soft([
      [-116, -18],
      [-60, -40],
      [40, -42],
      [112, -24],
      [86, 0],
      [-70, 2],
    ]),
    '#62c9ee',
    { shade: 0, rim: 4, light: 0.6 },
  );
  for (const [x, y] of [
    [-52, -12],
    [56, -28],
  ])
    stroke(ctx, shape(`M${x - 22} ${y} h44`), 'rgba(255,255,255,.65)', 4);
  duck(ctx, 8, -22, 0.5, '#ffffff');
}

/** A bathtub duck seen from behind and a little from the side. */
export function duck(ctx: Context, x: number, y: number, size: number, colour = '#ffd93b') {
  at(
    ctx,
    x,
    y,
    () => {
      paint(
        ctx,
        soft([
          [-58, -34],
          [-64, -62],
          [-34, -52],
          [0, -60],
          [44, -52],
          [60, -28],
          [38, -2],
          [-34, -2],
        ]),
        colour,
        { shade: 10, rim: 4 },
      );
      paint(
        ctx,
        soft([
          [-34, -40],
          [4, -46],
          [28, -32],
          [2, -16],
          [-26, -20],
        ]),
        lighter(colour, 0.12),
        { shade: 5 },
      );
      // The beak precedes the head, which covers its root.
      paint(ctx, shape('M50 -90 Q78 -92 82 -80 Q70 -70 48 -76 Z'), '#ff9238', { shade: 3 });
      paint(ctx, ellipse(26, -88, 34, 31), colour, { shade: 8, rim: 4 });
      fill(ctx, ellipse(38, -93, 6, 8), '#3a2030');
      fill(ctx, ellipse(36, -96, 2.4, 3), '#ffffff');
    },
    { sx: size },
  );
}

/**
 * The size sets the shadow's width and the number of bales, one below 1 and otherwise three. The
 * bales keep their radius of 41.
 */
export function bales(ctx: Context, size = 1) {
  standingShadow(ctx, 4, -2, 84 * size, 9);
  const places: [number, number][] =
    size < 1
      ? [[0, 0]]
      : [
          [-42, 0],
          [42, 0],
          [0, -66],
        ];
  // The top bale is last in the list and overlaps the lower two a little.
  for (const [x, y] of places) bale(ctx, x, y - 40, 41);
}

export function bale(ctx: Context, x: number, y: number, r: number) {
  paint(ctx, ellipse(x, y, r), '#f3c659', { shade: 7, rim: 3 });
  ctx.beginPath();
  // A spiral of 3.4 turns in steps of 18 degrees, growing from the middle to about 0.88 of the
  // radius. The first lineTo on an empty path only sets the starting point, so no moveTo is
  // needed.
  for (let turn = 0; turn < 3.4; turn += 0.05) {
    const angle = turn * Math.PI * 2;
    const radius = (turn / 3.4) * r * 0.88;
    ctx.lineTo(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius);
  }
  ctx.strokeStyle = 'rgba(170,100,30,.5)';
  ctx.lineWidth = r * 0.07;
  ctx.stroke();
}
