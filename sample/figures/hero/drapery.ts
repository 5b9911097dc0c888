/** Light things around a hero: halo, floating ribbon, magic in the hand, shadow on the ground. */
import {
  curveThrough,
  ellipse,
  fill,
  glowing,
  line,
  linear,
  paint,
  placed,
  radial,
  TRIM,
} from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { onCurve } from '../rig/geometry';
import { alongStrand, bandNet } from '../rig/mesh';
import type { Ctx, Point } from '../rig/types';
import type { Dyed, Look } from './types';

export const HALO_AT: Point = [0, -262];

export function paintHalo(ctx: Ctx, look: Look) {
  const { glow } = look.colours;
  const [x, y] = HALO_AT;
  glowing(ctx, glow, 20, () => {
    ctx.strokeStyle = withAlpha(glow, 0.85);
    ctx.lineWidth = 5;
    ctx.stroke(ellipse(x, y, 84));
  });
  line(ctx, ellipse(x, y, 74), withAlpha(glow, 0.85), 2);
  for (let bead = 0; bead < 12; bead++) {
    const angle = (bead * Math.PI) / 6;
    fill(
      ctx,
      ellipse(x + Math.cos(angle) * 84, y + Math.sin(angle) * 84, bead % 3 ? 3 : 5.5),
      withAlpha('#FFF4CC', 0.95),
    );
  }
}

export function paintOrb(ctx: Ctx, look: Look, [x, y]: Point) {
  const { glow } = look.colours;
  ctx.fillStyle = radial(ctx, x, y, 26, [
    [0, '#FFFFFF'],
    [0.22, '#FFFFFF'],
    [0.36, withAlpha(glow, 0.85)],
    [1, withAlpha(glow, 0)],
  ]);
  ctx.fillRect(x - 26, y - 26, 52, 52);
}

/** Bright where the blade just was, fading into the past on the right; the outer edge is the sharp one. */
const TRAIL = { left: -60, top: -240, width: 60, height: 30 };

export function paintTrail(ctx: Ctx, look: Dyed) {
  const { left, top, width, height } = TRAIL;
  const colour = mix(look.colours.glow, look.colours.sash, 0.25);
  ctx.fillStyle = linear(
    ctx,
    [0, top, 0, top + height],
    [
      [0, withAlpha('#FFFFFF', 0)],
      [0.06, withAlpha('#FFFFFF', 0.95)],
      [0.3, withAlpha('#FFFFFF', 0.9)],
      [0.42, withAlpha(look.colours.glow, 0.8)],
      [1, withAlpha(colour, 0)],
    ],
  );
  ctx.fillRect(left, top, width, height);
  ctx.globalCompositeOperation = 'destination-in';
  ctx.fillStyle = linear(
    ctx,
    [left, 0, left + width, 0],
    [
      [0, 'rgba(0,0,0,1)'],
      [0.3, 'rgba(0,0,0,.85)'],
      [1, 'rgba(0,0,0,0)'],
    ],
  );
  ctx.fillRect(left, top, width, height);
}

export function paintShadow(ctx: Ctx, halfWidth: number) {
  placed(ctx, { stretchX: halfWidth, stretchY: 15 }, () => {
    ctx.fillStyle = radial(ctx, 0, 0, 1, [
      [0, 'rgba(24,10,40,.55)'],
      [0.6, 'rgba(24,10,40,.28)'],
      [1, 'rgba(24,10,40,0)'],
    ]);
    ctx.fillRect(-1, -1, 2, 2);
  });
}

/* ---- the ribbon rises behind her, passes over the head and ends near the far hand ---- */

const RIBBON = { halfWidth: 11, length: 640, twists: 3.2, lies: [-160, -240] };
export const RIBBON_STRAND: Point[] = [
  [-36, -124],
  [-118, -170],
  [-116, -286],
  [-20, -372],
  [96, -326],
  [116, -222],
  [78, -158],
];

/** On the page it lies straight and half as long. */
export function paintRibbon(ctx: Ctx, colour: string) {
  const {
    halfWidth,
    length,
    twists,
    lies: [left, middle],
  } = RIBBON;
  const upper: Point[] = [];
  const lower: Point[] = [];
  for (let step = 0; step <= 90; step++) {
    const share = step / 90;
    const ends = Math.min(1, share * 8 + 0.3, (1 - share) * 6 + 0.08);
    const width = halfWidth * 0.9 * (0.35 + 0.65 * Math.abs(Math.cos(share * Math.PI * twists + 0.3))) * ends;
    upper.push([left + (share * length) / 2, middle - width]);
    lower.unshift([left + (share * length) / 2, middle + width]);
  }
  paint(ctx, curveThrough([...upper, ...lower], true, 0.5), colour, {
    light: 0.35,
    dark: 0.3,
    shadeWidth: 0.5,
    contour: 1.5,
  });
  line(ctx, curveThrough(upper, false, 0.5), withAlpha(TRIM, 0.9), 1.5);
}

export function ribbonNet(anchor: string, bones: string[]) {
  const points: Point[] = [];
  const last = RIBBON_STRAND.length - 1;
  for (let step = 0; step <= 48; step++) {
    const position = (step / 48) * last;
    const index = Math.min(last - 1, Math.floor(position));
    points.push(onCurve(RIBBON_STRAND, index, position - index));
  }
  return bandNet(points, RIBBON.halfWidth, alongStrand(anchor, bones, RIBBON_STRAND, 1));
}
