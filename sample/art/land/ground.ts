/** What stands before the hills: meadows, water, pines, boughs in blossom. */
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  Path2D,
  type Point,
  placed,
  shadowed,
  within,
} from '../kit/brush';
import { type Chance, pick } from '../kit/chance';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';

/** Height of a smooth line through points at a given place. */
function heightAt(points: readonly Point[], x: number): number {
  // The points must run from left to right. A place where two stretches meet is answered by the
  // first of them, and both give the same height there.
  for (let index = 0; index < points.length - 1; index++) {
    const [[fromX, fromY], [toX, toY]] = [points[index], points[index + 1]];
    if (x < fromX || x > toX) continue;
    const part = (x - fromX) / (toX - fromX);
    // Eases in and out, so the line is level at each point and has no kinks. A quarter of the way
    // from 100 to 120 gives about 103.1, where a straight line would give 105.
    return fromY + (toY - fromY) * part * part * (3 - 2 * part);
  }
  // Reached for a place outside the points, on either side.
  return points[points.length - 1][1];
}

export interface MeadowLook {
  /**
   * `turf`, `rock` and `deep` follow each other downwards in the earth: turf at the highest point,
   * rock 45% of the way to the bottom, deep at the bottom.
   */
  turf?: Hex;
  rock?: Hex;
  deep?: Hex;
  /** Thickness of the turf. */
  thick?: number;
  /**
   * A number of blades for the whole line, not a density: a wider meadow with the same number
   * looks thinner. `flowers` counts in the same way.
   */
  grass?: number;
  flowers?: number;
  /** Size of grass and flowers, for small pictures. */
  scale?: number;
}

/** A meadow along the given line: turf with a scalloped lower edge, grass, flowers, a thin lit rim. */
export function meadow(
  ctx: Context,
  chance: Chance,
  points: readonly Point[],
  bottom: number,
  look: MeadowLook = {},
) {
  const {
    turf = '#5E9E6A',
    rock = '#2F6468',
    deep = '#241838',
    thick = 22,
    grass = 60,
    flowers = 0,
    scale = 1,
  } = look;
  const left = points[0][0];
  const right = points[points.length - 1][0];
  const top = Math.min(...points.map(([, y]) => y));
  // The curve is built anew for the turf and for the rim, because this path is extended down to
  // the bottom and closed.
  const body = curveThrough(points);
  body.lineTo(right, bottom);
  body.lineTo(left, bottom);
  body.closePath();
  const earth = linear(
    ctx,
    [0, top, 0, bottom],
    [
      [0, turf],
      [0.12, mix(turf, rock, 0.45)],
      [0.45, rock],
      [1, deep],
    ],
  );
  // The negative `down` throws the shadow upwards, onto the scenery already painted behind the
  // ridge.
  shadowed(ctx, { colour: withAlpha('#1E1030', 0.4), blur: 26, down: -4 }, () => fill(ctx, body, earth));
  within(ctx, body, () => {
    const edge = curveThrough(points);
    edge.lineTo(right, heightAt(points, right) + thick);
    // The path has followed the ridge to its right end, so the scallops go back from right to left
    // to close the strip. Each step is at least 26 wide, which ends the loop, and the last may run
    // past `left`.
    for (let x = right; x > left; ) {
      const width = 26 + chance() * 34;
      const depth = thick + chance() * 8;
      // The control point hangs lower than both ends, which rounds the scallop. On a level ridge
      // with `depth` 22 and width 40, the ends lie 18 below the ridge, the control point 35.6 and
      // the middle of the curve about 27.
      edge.quadraticCurveTo(
        x - width / 2,
        heightAt(points, x - width / 2) + depth + width * 0.34,
        x - width,
        heightAt(points, x - width) + depth - 4,
      );
      x -= width;
    }
    edge.closePath();
    fill(ctx, edge, linear(ctx, [0, top, 0, top + 120], [lighten(turf, 0.3), turf, darken(turf, 0.3)]));
  });
  outline(ctx, curveThrough(points), withAlpha('#FFF0B0', 0.9), 2);
  // Blades are rooted slightly below the ridge so that no gap shows. The control point takes only
  // a fifth of the bend, so a blade rises nearly straight and leans over at its tip.
  for (let blade = 0; blade < grass; blade++) {
    const x = left + (right - left) * chance();
    const y = heightAt(points, x) + 2;
    const height = (6 + chance() * 12) * scale;
    const bend = (chance() - 0.5) * 10 * scale;
    const colour = chance() < 0.4 ? withAlpha('#EAF2A8', 0.9) : withAlpha(lighten(turf, 0.2), 0.95);
    line(
      ctx,
      `M${x} ${y}Q${x + bend * 0.2} ${y - height * 0.6} ${x + bend} ${y - height}`,
      colour,
      1.6 * scale,
    );
  }
  for (let flower = 0; flower < flowers; flower++) {
    const x = left + (right - left) * chance();
    // Flowers stand 3 to 17 below the ridge, times the scale, and so show against the turf and not
    // against what lies behind.
    const y = heightAt(points, x) + (3 + chance() * 14) * scale;
    const colour = pick(chance, ['#FFD0C0', '#FFF4D8', '#FFC06A']);
    const size = (1.6 + chance() * 1.6) * scale;
    petals(ctx, x, y, size, size * 0.75, colour);
    fill(ctx, ellipse(x, y, size * 0.6), '#E8803A');
  }
}

/**
 * Five discs around a centre, 1.257 being a fifth of a full turn in radians; `turn` is in radians
 * too. Neighbours overlap while `radius` is more than about 0.59 of `reach`. The callers paint the
 * heart afterwards, over the place where the petals meet.
 */
function petals(ctx: Context, x: number, y: number, reach: number, radius: number, colour: string, turn = 0) {
  for (let petal = 0; petal < 5; petal++) {
    const angle = turn + petal * 1.257;
    fill(ctx, ellipse(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, radius), colour);
  }
}

export function water(
  ctx: Context,
  chance: Chance,
  { top, bottom, width }: { top: number; bottom: number; width: number },
  colours: readonly [Hex, Hex],
  light: Hex = '#FFE9B8',
) {
  fillBox(ctx, 0, top, width, bottom - top, linear(ctx, [0, top, 0, bottom], colours));
  for (let glint = 0; glint < 90; glint++) {
    // 0 is the far edge and 1 the near one. The power crowds the glints towards the far edge, a
    // draw of 0.5 becoming about 0.38, while nearer ones grow longer, thicker and a little
    // fainter.
    const near = chance() ** 1.4;
    const length = (14 + chance() * 70) * (0.4 + near);
    const x = chance() * width;
    const bright = withAlpha(light, 0.1 + 0.28 * chance() * (1 - near * 0.4));
    const streak = linear(ctx, [x, 0, x + length, 0], [withAlpha(light, 0), bright, withAlpha(light, 0)]);
    fillBox(ctx, x, top + (bottom - top) * near, length, 1 + near * 1.6, streak);
  }
}

export interface PineColours {
  trunk: Hex;
  leaf: Hex;
  lit: Hex;
}

/** A leaning pine with flat cushions of needles, 140 high at scale 1. */
export function pine(
  ctx: Context,
  x: number,
  y: number,
  scale: number,
  to = 1,
  { trunk, leaf, lit }: PineColours = { trunk: '#3A2030', leaf: '#1F5A58', lit: '#8CCFA6' },
) {
  // Inside, the origin is the foot of the trunk and up is negative. A `to` of -1 mirrors the tree
  // through a negative horizontal stretch.
  placed(ctx, { x, y, stretchX: scale * to, stretchY: scale }, () => {
    line(ctx, 'M0 0C6-30-14-50 4-84C12-100 8-112 16-122', trunk, 7);
    line(ctx, 'M-4-52C-22-62-30-66-44-66M2-74C20-84 34-84 48-86', trunk, 3.5);
    // Centre, half width and nominal height of each cushion. They come after the wood to cover the
    // ends of the branches, and a later one lies over an earlier one.
    for (const [middleX, middleY, width, height] of [
      [-48, -70, 30, 14],
      [50, -92, 32, 14],
      [-16, -100, 34, 15],
      [18, -126, 36, 17],
      [30, -60, 18, 9],
    ]) {
      const shape = cushion(middleX, middleY, width, height);
      // A canvas blur does not follow the transform, so it is multiplied by the scale here.
      shadowed(ctx, { colour: withAlpha('#0E1A26', 0.35), blur: 6 * scale, right: 1, down: 3 }, () =>
        fill(
          ctx,
          shape,
          linear(
            ctx,
            [middleX - width, middleY - height, middleX + width * 0.6, middleY + height],
            [mix(leaf, lit, 0.55), leaf, darken(leaf, 0.35)],
          ),
        ),
      );
      outline(
        ctx,
        shape,
        linear(
          ctx,
          [middleX - width, middleY - height, middleX + width, middleY + height],
          [withAlpha(lighten(lit, 0.5), 0.9), withAlpha(lit, 0)],
        ),
        1.2,
      );
    }
  });
}

/**
 * Six lobes along the top and one shallow curve beneath. `x` and `y` are the middle, and `width`
 * is half of the full width.
 */
function cushion(x: number, y: number, width: number, height: number): Path2D {
  const path = new Path2D();
  const lobes = 6;
  path.moveTo(x - width, y + height * 0.45);
  for (let lobe = 0; lobe < lobes; lobe++) {
    const from = x - width + (2 * width * lobe) / lobes;
    const to = from + (2 * width) / lobes;
    // Lobes rise with a sine, highest in the middle. With `y` 0 and `height` 14, the control
    // points of the outer lobes lie at about -8 and those of the two middle ones at about -17.
    const rise = y - height * Math.sin((Math.PI * (lobe + 0.5)) / lobes) * 0.9 - height * 0.35;
    path.bezierCurveTo(
      from,
      rise,
      to,
      rise,
      to,
      y + height * 0.45 - height * 0.55 * Math.sin((Math.PI * (lobe + 1)) / lobes),
    );
  }
  // The last lobe ends where the sine is back to 0, at the height the path started from, so this
  // curve can lead straight back to the start.
  path.bezierCurveTo(
    x + width * 0.6,
    y + height * 0.75,
    x - width * 0.6,
    y + height * 0.75,
    x - width,
    y + height * 0.45,
  );
  path.closePath();
  return path;
}

/**
 * Coordinates before scaling, with the thick main bough first. The side twigs start close to it
 * and are painted over it.
 */
const twigs: readonly (readonly [width: number, points: readonly Point[]])[] = [
  [
    10,
    [
      [-20, -30],
      [50, 14],
      [120, 26],
      [190, 64],
      [250, 70],
    ],
  ],
  [
    6,
    [
      [96, 24],
      [130, 70],
      [176, 100],
    ],
  ],
  [
    5,
    [
      [160, 50],
      [200, 30],
      [246, 26],
    ],
  ],
  [
    6,
    [
      [40, 8],
      [60, 56],
      [96, 90],
    ],
  ],
];
/**
 * In the same coordinates as `twigs`, several exactly on a twig's end. Whoever moves a twig must
 * move its buds too. Each carries two blossoms, forty in all.
 */
const buds: readonly Point[] = [
  [250, 70],
  [232, 58],
  [212, 70],
  [176, 100],
  [160, 88],
  [186, 112],
  [246, 26],
  [226, 30],
  [204, 24],
  [96, 90],
  [80, 80],
  [108, 100],
  [130, 60],
  [150, 44],
  [70, 46],
  [120, 30],
  [196, 90],
  [262, 84],
  [258, 40],
  [90, 108],
];

/** A bough in blossom that reaches in from a corner. */
export function bough(
  ctx: Context,
  x: number,
  y: number,
  scale: number,
  to: number,
  chance: Chance,
  [pale, petal, heart]: readonly [Hex, Hex, Hex] = ['#FFE3DA', '#F7A9A0', '#D9685E'],
) {
  placed(ctx, { x, y, stretchX: scale * to, stretchY: scale }, () => {
    for (const [width, points] of twigs) {
      line(ctx, curveThrough(points), '#2E1828', width + 2.5);
      line(ctx, curveThrough(points), linear(ctx, [0, -40, 0, 120], ['#8A5A5A', '#4A2A3E']), width);
    }
    for (const [budX, budY] of buds)
      for (let blossom = 0; blossom < 2; blossom++) {
        const middleX = budX + (chance() - 0.5) * 22;
        const middleY = budY + (chance() - 0.5) * 20;
        const radius = 7 + chance() * 5;
        // Both layers of petals use the same turn, so the paler, smaller ones lie on the darker
        // ones and leave a rim of them visible, wider at the lower right because of the small
        // shift.
        const turn = chance() * 6;
        shadowed(ctx, { colour: 'rgba(50,16,40,.35)', blur: 4, right: 1, down: 3 }, () =>
          petals(ctx, middleX, middleY, radius * 0.75, radius * 0.62, petal, turn),
        );
        petals(ctx, middleX - 1, middleY - 1.2, radius * 0.7, radius * 0.45, withAlpha(pale, 0.9), turn);
        fill(ctx, ellipse(middleX, middleY, radius * 0.3), heart);
        fill(ctx, ellipse(middleX, middleY, radius * 0.14), '#FFE08A');
      }
  });
}

/**
 * Soft hills one before the other, from `top` on: the ground between a road and the bars below it. `seamless` lets
 * what crosses one edge come in at the other.
 */
export function softHills(
  ctx: Context,
  top: number,
  width: number,
  colours: readonly Hex[],
  seamless = false,
) {
  const unit = width / 720;
  // Place along a width of 720, distance below `top`, reach, and index into `colours`, which
  // therefore needs at least four entries. The order is the order of painting.
  const places = [
    [60, 20, 150, 0],
    [330, 60, 220, 1],
    [640, 30, 170, 0],
    [120, 130, 240, 2],
    [560, 150, 260, 3],
  ];
  for (const [along, down, reach, shade] of places) {
    const colour = colours[shade];
    // Distances downwards shrink with a narrow picture but do not grow with a wide one: at a width
    // of 1440 the hills are twice as large, yet start no lower.
    const [radius, y] = [reach * unit, top + down * Math.min(1, unit)];
    const green = linear(
      ctx,
      [0, y - radius * 0.1, 0, y + radius * 0.5],
      [lighten(colour, 0.22), colour, darken(colour, 0.35)],
    );
    // The hill at 640 has a half width of 221 and passes the right edge by 141 at a width of 720.
    // Its copy one width to the left fills the same 141 at the left edge. Copies are painted
    // before the next hill, so the overlaps agree on both sides of the seam.
    for (const side of seamless ? [-1, 0, 1] : [0]) {
      // The centre lies below `y` and the hill is flat, so its crest is just above `y`, by 0.08 of
      // the radius.
      const shape = ellipse(along * unit + side * width, y + radius * 0.36, radius * 1.3, radius * 0.44);
      shadowed(ctx, { colour: 'rgba(20,40,50,.3)', blur: 10, down: -3 }, () => fill(ctx, shape, green));
      outline(ctx, shape, withAlpha('#FFF0B0', 0.45), 1.4);
    }
  }
}

/** From the road's edge down. */
export const hillGreens: readonly Hex[] = ['#5C9C6E', '#4E8E6C', '#3E7A68', '#386E66'];
