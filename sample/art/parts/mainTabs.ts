/** The shelf at the foot of the main screen with its five tabs. */
import { type Context, fill, fillBox, linear, outline, Path2D, radial, shadowed } from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { write } from '../kit/text';
import { type Area, area } from './area';
import { icon } from './icon';
import { goldRim, waves } from './ornament';
import { lacquer } from './palette';

/** How far the chosen tab rises above the shelf. */
export const TAB_RISE = 26;

/**
 * `sign` must name a known silhouette, or painting it throws. The first colour is for the sign
 * itself, the second for what lies behind it.
 */
export interface MainTab {
  name: string;
  sign: string;
  colours: readonly [Hex, Hex];
}

/** From left to right. */
export const mainTabs: readonly MainTab[] = [
  { name: '主城', sign: 'pagoda', colours: ['#FFD98A', '#B8452F'] },
  { name: '角色', sign: 'war-helmet', colours: ['#BFE0F0', '#3E6EA0'] },
  { name: '阵容', sign: 'vertical-banner', colours: ['#FF9A7A', '#FFE2A0'] },
  { name: '锻造', sign: 'anvil-impact', colours: ['#D5DCE6', '#F08A3A'] },
  { name: '历练', sign: 'treasure-map', colours: ['#F6E0A8', '#5E9E7A'] },
];

/** A stretch of the shelf: lacquer under a gold edge; without scallops where it will be stretched. */
export function shelf(ctx: Context, { x, y, width, height }: Area, { line = true, scallops = true } = {}) {
  // The shadow is thrown upwards, onto what stands above the shelf. The flat box only casts it and
  // is covered by the gradient next.
  shadowed(ctx, { colour: 'rgba(16,4,24,.7)', blur: 18, down: -4 }, () =>
    fillBox(ctx, x, y, width, height, lacquer.deep),
  );
  // The gradient begins 10 above the box, so its palest tone is already passed at the upper edge.
  fillBox(
    ctx,
    x,
    y,
    width,
    height,
    linear(ctx, [0, y - 10, 0, y + height], ['#6E3A5C', '#4A2446', '#24102A']),
  );
  if (scallops) waves(ctx, area(x, y, width, height), withAlpha('#FFC9A0', 0.09), 36);
  // Painted after the scallops to cover their top. The gold runs from y - 2 to y + 3, and the dark
  // line below it takes over exactly there.
  fillBox(ctx, x, y - 2, width, 5, linear(ctx, [0, y - 2, 0, y + 5], ['#FFF3C4', '#E9AE46', '#8A5018']));
  fillBox(ctx, x, y + 3, width, 2, 'rgba(20,4,20,.5)');
  // The thread belongs to the right end, so stretches set side by side get one between them, not
  // two.
  if (line) divider(ctx, x + width, y, height);
}

/** The gold thread between two tabs. */
function divider(ctx: Context, x: number, y: number, height: number) {
  const thread = linear(
    ctx,
    [0, y + 10, 0, y + height - 10],
    [withAlpha('#F2C56A', 0), withAlpha('#F2C56A', 0.55), withAlpha('#F2C56A', 0)],
  );
  // The height must be over 24 for a thread to be left; a shelf of 100 gets one 76 long.
  fillBox(ctx, x - 0.7, y + 12, 1.4, height - 24, thread);
}

/** The lit arch behind the chosen tab; its tip lies `TAB_RISE` above `y`. */
export function tabArch(ctx: Context, { x, y, width, height }: Area) {
  const middle = x + width / 2;
  // Wide tabs stop at 66: a width of 120 gives 55, one of 200 gives 66. Below a width of 90 the
  // shoulders would come closer to the middle than the curve's fixed 40.
  const half = Math.min(66, width / 2 - 5);
  const foot = y + height;
  const shape = new Path2D(
    `M${middle - half} ${foot}V${y + 4}C${middle - half} ${y - 18} ${middle - 40} ${y - 14} ${middle} ${y - TAB_RISE}` +
      `C${middle + 40} ${y - 14} ${middle + half} ${y - 18} ${middle + half} ${y + 4}V${foot}Z`,
  );
  fill(ctx, shape, linear(ctx, [0, y - TAB_RISE, 0, foot], ['#F2B25A', '#C4503E', '#7A2438']));
  outline(ctx, shape, goldRim(ctx, middle - half, y - TAB_RISE, middle + half, foot), 3);
  const light = radial(ctx, middle, y + 24, 64, [withAlpha('#FFF3B8', 0.8), withAlpha('#FFD880', 0)], {
    from: 4,
  });
  // The glow's circle spans y - 40 to y + 88; this box trims it to y - 24 and y + 86.
  fillBox(ctx, middle - 64, y - 24, 128, 110, light);
}

/**
 * Only one colour is handed on as the sign's own, so all its pieces look alike.
 */
export const tabSign = (ctx: Context, x: number, y: number, size: number, { sign, colours }: MainTab) =>
  icon(ctx, sign, x, y, size, colours[0], { ground: colours[1] });

export const tabName = (ctx: Context, x: number, y: number, name: string, chosen: boolean) =>
  write(ctx, name, x, y, chosen ? 25 : 23, chosen ? '#FFF8E0' : '#F6E2C8', {
    align: 'center',
    stroke: chosen ? '#5A1424' : '#26102A',
    strokeWidth: 5,
  });
