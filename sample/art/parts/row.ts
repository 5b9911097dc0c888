/** What lies on parchment: raised rows, sunk fields, check marks. */
import {
  type Context,
  fill,
  fillBox,
  innerEdge,
  line,
  linear,
  outline,
  type Paint,
  placed,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import type { Area } from './area';
import { goldRim } from './ornament';

export interface RowLook {
  radius?: number;
  /** A quality's colour, strongest at the left. */
  tint?: Hex;
  /**
   * Turns the paper from cream to gold; a tint still lies over it.
   */
  chosen?: boolean;
}

export function row(
  ctx: Context,
  { x, y, width, height }: Area,
  { radius = 14, tint, chosen = false }: RowLook = {},
) {
  const shape = roundedBox(x, y, width, height, radius);
  // This flat fill is there to cast the shadow; the paper then covers it without casting a second
  // one.
  shadowed(ctx, { colour: 'rgba(90,50,30,.35)', blur: 5, down: 2.5 }, () => fill(ctx, shape, '#E9D2A2'));
  const paper = chosen
    ? linear(ctx, [0, y, 0, y + height], ['#FFF0C4', '#FFDF94', '#F2BE62'])
    : linear(ctx, [x, y, x, y + height], ['#FFFDF4', '#FBF0D8', '#F2E0BA']);
  fill(ctx, shape, paper);
  // Clipped to the row so that the colour keeps to the rounded corners. It fades out at 45% of the
  // width: in a row 200 wide, 90 from the left.
  if (tint)
    within(ctx, shape, () =>
      fillBox(
        ctx,
        x,
        y,
        width,
        height,
        linear(ctx, [x, 0, x + width * 0.45, 0], [withAlpha(tint, 0.38), withAlpha(tint, 0)]),
      ),
    );
  innerEdge(ctx, shape, withAlpha('#FFFFFF', 0.95), { right: 1.5, down: 1.8, blur: 1.4 });
  innerEdge(ctx, shape, withAlpha('#B98A4A', 0.4), { right: -1, down: -2.5, blur: 4 });
  outline(ctx, shape, '#CDA25E', 1.4);
}

/** Sunk parchment; `even` fills it from the left for a line of values, `active` gives it a gold rim. */
export function field(
  ctx: Context,
  { x, y, width, height }: Area,
  { radius = 10, even = false, active = false } = {},
) {
  const shape = roundedBox(x, y, width, height, radius);
  const paper: Paint = even
    ? linear(ctx, [x, 0, x + width, 0], ['#EBD6AC', '#F6E8C8'])
    : linear(ctx, [0, y, 0, y + height], ['#E6CFA0', '#EEDCB4']);
  fill(ctx, shape, paper);
  innerEdge(ctx, shape, withAlpha('#6A3A2A', 0.5), { right: 1, down: 2.5, blur: 4 });
  // Lies 0.8 lower than the brown line drawn over it, so a light sliver stays visible under the
  // foot. It reaches 0.8 + 0.6 = 1.4 below the area.
  outline(ctx, roundedBox(x, y + 0.8, width, height, radius), withAlpha('#FFFDF0', 0.8), 1.2);
  outline(ctx, shape, '#B98C50', 1.1);
  // Drawn last and wider than the brown line of 1.1, which it hides.
  if (active) outline(ctx, shape, '#E6A93E', 2.4);
}

export function checkBox(ctx: Context, { x, y, width, height }: Area, checked: boolean) {
  // Box and mark are laid out on a square of 38. The shorter side decides the scale: an area of 76
  // by 38 gets scale 1, and the box stays at its left.
  const scale = Math.min(width, height) / 38;
  placed(ctx, { x, y, stretchX: scale }, () => {
    field(ctx, { x: 0, y: 0, width: 38, height: 38 }, { radius: 9 });
    if (!checked) return;
    // The dark stroke has to come first: the red one of 6 over its 10 leaves a dark edge of 2 on
    // either side.
    line(ctx, 'M8 19L17 28L33 7', '#5A1A18', 10);
    line(ctx, 'M8 19L17 28L33 7', '#E0483A', 6);
  });
}

/** The frame around a chosen cell or row. */
export function choiceFrame(
  ctx: Context,
  { x, y, width, height }: Area,
  radius = Math.min(width, height) * 0.16,
) {
  const shape = roundedBox(x, y, width, height, radius);
  // With no fall the shadow becomes an even glow. Half the line, 1.75, and the glow lie outside
  // the area, so callers must leave room around it.
  shadowed(ctx, { colour: '#FFC94A', blur: 8, down: 0 }, () => outline(ctx, shape, '#FFF3B0', 3.5));
  outline(
    ctx,
    roundedBox(x + 2, y + 2, width - 4, height - 4, radius - 2),
    goldRim(ctx, x, y, x + width, y + height),
    1.4,
  );
}
