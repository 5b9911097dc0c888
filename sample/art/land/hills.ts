/** Hills of gold-edged paper, one behind the other in mist. */
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  fillBox,
  fineness,
  keeping,
  lay,
  linear,
  Path2D,
  type Point,
  roundedBox,
  shadowed,
  sheet,
  within,
} from '../kit/brush';
import type { Chance } from '../kit/chance';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';

/**
 * The stops top, waist and foot run down a hill's face. The colours light and shade are laid over
 * its left and right sides. A set without gold gets the ridge's default colour.
 */
export interface HillColours {
  top: Hex;
  waist: Hex;
  foot: Hex;
  mist: Hex;
  light: Hex;
  shade: Hex;
  gold?: Hex;
}

/** The four distances at day. */
export const distance = {
  far: {
    top: '#A9B6C6',
    waist: '#C6CCCB',
    foot: '#E7D9C2',
    mist: '#FBE6C3',
    light: '#FFF0CF',
    shade: '#8E93B4',
    gold: '#FFF4D6',
  },
  middle: {
    top: '#3F7FA6',
    waist: '#6FB0A4',
    foot: '#BCCBA6',
    mist: '#F6DDB4',
    light: '#FFE9B4',
    shade: '#2C4A7A',
  },
  near: {
    top: '#1E5276',
    waist: '#2F8580',
    foot: '#86AE86',
    mist: '#EBD0A4',
    light: '#FFDF9C',
    shade: '#1C2A56',
  },
} as const satisfies Record<string, HillColours>;

/** All colours of a hill on their way to another one: evening, night, snow. */
export function tinted(colours: HillColours, tint: Hex, share: number): HillColours {
  // Mixes just the entries that are there. A set without gold comes back without it, so goldRidge
  // then uses its own default, untinted.
  const entries = Object.entries(colours).map(([name, colour]) => [name, mix(colour, tint, share)]);
  return Object.fromEntries(entries) as unknown as HillColours;
}

/** How steep the flanks are. */
export type Cut = 'bell' | 'dome' | 'pillar';
/**
 * Half the width at a rise from 0 to 1 is 0.5 * (1 - rise ** power) ** hollow. At rise 0.5 a bell
 * has about 0.21 of the width left on each side, a dome 0.35 and a pillar 0.45.
 */
export const flank: Record<Cut, readonly [power: number, hollow: number]> = {
  bell: [1, 1.25],
  dome: [1.5, 0.8],
  pillar: [2.6, 0.62],
};

/**
 * Every field may be left out: the hill is then a bell with fold, gold and depth at 1, no trees,
 * and the lowest 0.42 of its height fading.
 */
export interface HillLook {
  cut?: Cut;
  /** Strength of the folds, of the gold ridge and of the shadow behind. */
  fold?: number;
  gold?: number;
  depth?: number;
  /** How many pines stand on the upper half. */
  trees?: number;
  /** Which part of the foot fades into the mist. */
  fade?: number;
}

/**
 * Since y grows downwards, the crown lies at base - height.
 */
export interface HillPlace {
  /** Middle and foot. */
  x: number;
  base: number;
  height: number;
  width: number;
}

/**
 * Both paths run through the same points, up the left flank and down the right one. The face is
 * closed, to be filled and clipped to; the ridge stays open, so that its stroke leaves out the
 * line along the foot.
 */
interface Outline {
  face: Path2D;
  ridge: Path2D;
  top: Point;
  points: Point[];
}

/**
 * Takes numbers from the same chance that folds and pines use after it, so one more call here
 * changes what they get.
 */
function outlineOf(chance: Chance, { x, base, width, height }: HillPlace, cut: Cut): Outline {
  const [power, hollow] = flank[cut];
  const steps = cut === 'pillar' ? 5 : 4;
  // Moves the crown sideways by at most a tenth of the width. Points below it move by their share
  // of the rise, so the foot stays where it is.
  const lean = (chance() - 0.5) * width * 0.2;
  // The max keeps the base of the power from going below 0, where a broken exponent gives NaN.
  const halfAt = (rise: number) => 0.5 * Math.max(0, 1 - rise ** power) ** hollow;
  // Goes up one flank, to being -1 for the left and 1 for the right. Step 0 has no chance in it,
  // so both feet lie exactly on the base, 0.55 of the width from the middle: 110 each way for a
  // width of 200.
  const side = (to: number) => {
    const points: Point[] = [];
    for (let step = 0; step < steps; step++) {
      const rise = step / steps;
      const bulge = step ? 1 + (chance() - 0.5) * 0.3 : 1.04;
      points.push([
        x + lean * rise + to * width * (halfAt(rise) * bulge + 0.03),
        base - height * rise * (1 + (step ? (chance() - 0.5) * 0.08 : 0)),
      ]);
      // A notch above most bulges.
      if (step && chance() < 0.75)
        points.push([
          x + lean * rise + to * width * (halfAt(rise) * bulge * 0.86 + 0.03),
          base - height * (rise + 0.06 + chance() * 0.05),
        ]);
    }
    return points;
  };
  const left = side(-1);
  const right = side(1);
  const crown = width * (cut === 'pillar' ? 0.13 : 0.05);
  // Both flanks were built from the foot upwards, so the right one is reversed to lead down again
  // from the three crown points. Without that the curve would jump from the crown to the right
  // foot.
  const points: Point[] = [
    ...left,
    [x + lean - crown, base - height * 0.985],
    [x + lean + crown * 0.2, base - height * 1.01],
    [x + lean + crown * 1.2, base - height * 0.965],
    ...right.reverse(),
  ];
  const face = curveThrough(points);
  face.closePath();
  return { face, ridge: curveThrough(points), top: [x + lean, base - height], points };
}

/** How far a hill's shadow may fall beyond its sheet. */
const SHADOW_REACH = 12;

/** One hill on a sheet of its own: blue crown, green waist, foot fading out; thin gold on the lit ridge. */
export function hill(
  ctx: Context,
  chance: Chance,
  place: HillPlace,
  colours: HillColours,
  look: HillLook = {},
) {
  const { x, base, width, height } = place;
  const shape = outlineOf(chance, place, look.cut ?? 'bell');
  const margin = 40;
  const crown = base - height;
  const [left, top] = [x - width * 0.75 - margin, crown - margin];
  const [sheetWidth, sheetHeight] = [width * 1.5 + margin * 2, height + margin * 2];
  // Moves the sheet's corner to left, top, so that all that follows can go on using the
  // coordinates of the picture.
  const draw = (ctx: Context) => {
    ctx.translate(-left, -top);
    fill(
      ctx,
      shape.face,
      linear(
        ctx,
        [0, crown, 0, base],
        [
          [0, colours.top],
          [0.4, colours.waist],
          [1, colours.foot],
        ],
      ),
    );
    // Folds and side light are drawn wider than the hill, so they are clipped to its face.
    within(ctx, shape.face, () => {
      folds(ctx, chance, place, shape.top, colours, look);
      const light = linear(
        ctx,
        [x - width * 0.5, 0, x + width * 0.5, 0],
        [
          [0, withAlpha(colours.light, 0.45)],
          [0.42, withAlpha(colours.light, 0.05)],
          [0.55, withAlpha(colours.shade, 0.04)],
          [1, withAlpha(colours.shade, 0.45)],
        ],
      );
      fillBox(ctx, left, top, sheetWidth, sheetHeight, light);
    });
    goldRidge(ctx, shape.ridge, place, colours, look.gold ?? 1);
    pines(
      ctx,
      chance,
      shape.points.filter(([, y]) => y < base - height * 0.45),
      look.trees ?? 0,
      colours,
    );
    // Rubs out the foot with the opacity of the gradient. At height 300 and fade 0.42 it begins
    // 126 above the base and leaves nothing from 6 above it. It comes last, to take folds, ridge
    // and pines along, and needs the hill's own sheet, or it would rub out the hills behind too.
    const fade = height * (look.fade ?? 0.42);
    ctx.globalCompositeOperation = 'destination-out';
    const mist = linear(ctx, [0, base - fade, 0, base - height * 0.02], ['rgba(0,0,0,0)', 'rgba(0,0,0,1)']);
    fillBox(ctx, left, base - fade, sheetWidth, sheetHeight, mist);
  };
  const paper = sheet(sheetWidth, sheetHeight, draw, fineness(ctx));
  const shadow = withAlpha('#102838', 0.3 * (look.depth ?? 1));
  // A picture's shadow is blurred over all that isn't clipped away: on a whole map, that takes a third of a second.
  const reach = (SHADOW_REACH * fineness(ctx)) / Math.abs(ctx.getTransform().a);
  // Dividing by the horizontal scale turns canvas pixels into units of the context. With fineness
  // 2 and scale 2 the clip lies 12 units beyond the sheet on each side.
  const near = roundedBox(left - reach, top - reach, sheetWidth + reach * 2, sheetHeight + reach * 2, 0);
  within(ctx, near, () =>
    shadowed(ctx, { colour: shadow, blur: 22, right: 5, down: 6 }, () => lay(ctx, paper, left, top)),
  );
}

function folds(
  ctx: Context,
  chance: Chance,
  { x, base, width, height }: HillPlace,
  top: Point,
  { top: crownColour, waist, foot }: HillColours,
  { cut, fold = 1 }: HillLook,
) {
  const count = 3 + Math.floor(chance() * 3);
  const crown = base - height;
  for (let index = 0; index < count; index++) {
    // Each fold keeps to its own slot between -0.5 and 0.5, so they neither bunch up nor cross in
    // order: the first of four falls between -0.41 and -0.34.
    const across = (index + 0.35 + chance() * 0.3) / count - 0.5;
    const startX = top[0] + across * width * (cut === 'pillar' ? 0.5 : 0.16);
    const endX = x + across * width * 1.05;
    const endY = base - height * chance() * 0.2;
    // Outer folds begin lower, because the crown falls away to the sides.
    const startY = crown + height * (0.04 + Math.abs(across) * 0.36 + chance() * 0.08);
    const first: Point = [startX + (endX - startX) * 0.12, startY + (endY - startY) * 0.35];
    const second: Point = [endX + (chance() - 0.5) * 16, startY + (endY - startY) * 0.6];
    const gap = width * (0.1 + chance() * 0.1);
    const valley = new Path2D();
    valley.moveTo(startX, startY);
    valley.bezierCurveTo(...first, ...second, endX, endY);
    valley.lineTo(endX + gap, endY);
    // Runs back to the start with the control points in reverse order. The offset shrinks from the
    // full gap to 0.8, 0.6 and nothing, so the valley narrows to a point at the top.
    valley.bezierCurveTo(second[0] + gap * 0.8, second[1], first[0] + gap * 0.6, first[1], startX, startY);
    const dusk = linear(
      ctx,
      [0, startY, 0, endY],
      [
        withAlpha(darken(crownColour, 0.35), 0.36 * fold),
        withAlpha(darken(waist, 0.3), 0.18 * fold),
        withAlpha(foot, 0),
      ],
    );
    fill(ctx, valley, dusk);
    // A path of its own, since stroking the valley would light both of its sides.
    const edge = new Path2D();
    edge.moveTo(startX, startY);
    edge.bezierCurveTo(...first, ...second, endX, endY);
    ctx.strokeStyle = linear(
      ctx,
      [0, startY, 0, endY],
      [withAlpha(lighten(crownColour, 0.55), 0.55 * fold), withAlpha(lighten(waist, 0.4), 0)],
    );
    ctx.lineWidth = 1.2;
    ctx.lineCap = 'round';
    ctx.stroke(edge);
  }
}

function goldRidge(
  ctx: Context,
  ridge: Path2D,
  { x, base, width, height }: HillPlace,
  { gold = '#FFE5A8' }: HillColours,
  strength: number,
) {
  // Strength 0 leaves the ridge out altogether.
  if (!strength) return;
  // The gradient climbs from the left foot to the upper right and ends transparent, so the right
  // flank gets no gold.
  ctx.strokeStyle = linear(
    ctx,
    [x - width * 0.5, base, x + width * 0.4, base - height * 0.7],
    [
      [0, withAlpha(gold, 0.7 * strength)],
      [0.7, withAlpha(gold, 0.85 * strength)],
      [1, withAlpha('#F7D582', 0)],
    ],
  );
  ctx.lineWidth = 1.6;
  ctx.stroke(ridge);
}

/** Pines far away: a few dark cushions each. */
function pines(
  ctx: Context,
  chance: Chance,
  spots: Point[],
  count: number,
  { top, waist, light }: HillColours,
) {
  for (let index = 0; index < count; index++) {
    // Without spots the index is 0 and finds nothing, so the pine is skipped. One spot may be
    // drawn twice.
    const spot = spots[Math.floor(chance() * spots.length)];
    if (!spot) continue;
    const scale = 0.5 + chance() * 0.5;
    const [x, y] = [spot[0], spot[1] + 2];
    const green = linear(
      ctx,
      [0, y - 16 * scale, 0, y + 2],
      [mix(waist, light, 0.4), darken(mix(top, waist, 0.5), 0.35)],
    );
    for (const [right, down, radius] of [
      [-7, -3, 6],
      [5, -4, 7],
      [0, -10, 6],
      [-2, -1, 7],
    ])
      fill(ctx, ellipse(x + right * scale, y + down * scale, radius * scale, radius * 0.55 * scale), green);
  }
}

export interface RangeLook extends HillLook {
  count?: number;
  /** Wider hills above 1. */
  fat?: number;
  /** How tall hills are along the way from 0 to 1. */
  profile?: (along: number) => number;
}

/** A range: tall hills first, low ones before them. */
export function range(
  ctx: Context,
  chance: Chance,
  { left, right, base, height }: { left: number; right: number; base: number; height: number },
  colours: HillColours,
  { count = 7, fat = 1, profile = () => 1, ...look }: RangeLook = {},
) {
  const places: HillPlace[] = [];
  for (let index = 0; index < count; index++) {
    const along = (index + 0.5 + (chance() - 0.5) * 0.5) / count;
    // Between 0.42 and 1 of the height, before the profile. The power 0.8 favours taller hills: a
    // chance of 0.5 gives about 0.75.
    const tall = height * (0.42 + 0.58 * chance() ** 0.8) * profile(along);
    const wide = tall * (0.75 + chance() * 0.5) * fat * (look.cut === 'pillar' ? 0.42 : 1);
    places.push({ x: left + (right - left) * along, base, height: tall, width: wide });
  }
  // The order of painting is known only once all places are, so they are gathered before the first
  // hill is drawn.
  places.sort((a, b) => b.height - a.height);
  for (const place of places)
    hill(ctx, chance, { ...place, base: base + (chance() - 0.5) * 12 }, colours, look);
}

/**
 * Thickest at y and gone half the height above and below it, across from 0 to width.
 */
export function mist(ctx: Context, y: number, height: number, width: number, colour: Hex, strength = 0.8) {
  const bank = [withAlpha(colour, 0), withAlpha(colour, strength), withAlpha(colour, 0)];
  keeping(ctx, () =>
    fillBox(ctx, 0, y - height / 2, width, height, linear(ctx, [0, y - height / 2, 0, y + height / 2], bank)),
  );
}
