/** Enamel medallions for functions, skills and portraits, with a caption over the lower rim. */
import { type Context, ellipse, fill, innerEdge, outline, radial, shadowed, within } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { write } from '../kit/text';
import { area } from './area';
import { icon } from './icon';
import { goldRim, waves } from './ornament';
import { type Enamel, enamel, type Tones } from './palette';

/** The silver-gold of signs on medallions. */
export const CREAM = '#FFE9B0';
/**
 * Goes with `CREAM` as the ground of a sign, where it shows through the holes of the silhouette.
 */
export const CREAM_GROUND = '#B5652A';

/**
 * `draw` runs last, over the finished enamel and without being clipped to it. It is told only how
 * much room there is, not where, so the caller must bring x and y along.
 */
export function medallion(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  colour: Enamel,
  draw?: (size: number) => void,
) {
  const [light, middle, deep] = enamel[colour];
  shadowed(ctx, { colour: 'rgba(20,6,28,.55)', blur: 6, down: 4 }, () =>
    fill(ctx, ellipse(x, y, radius), '#4A1E24'),
  );
  // The gradient ends at 0.7 of the radius on the right, so the deep end of the gold is reached
  // before the lower right edge.
  fill(ctx, ellipse(x, y, radius - 0.6), goldRim(ctx, x - radius, y - radius, x + radius * 0.7, y + radius));
  outline(ctx, ellipse(x, y, radius - 0.3), '#4A1E24', 1.3);
  // One face, 0.86 of the radius, serves the fill, the scallops, the inner edges and the outline,
  // so these stay aligned when it changes.
  const face = ellipse(x, y, radius * 0.86);
  const spot = [x - radius * 0.3, y - radius * 0.45] as const;
  fill(
    ctx,
    face,
    radial(
      ctx,
      x,
      y,
      radius,
      [
        [0, light],
        [0.45, middle],
        [1, deep],
      ],
      { spot },
    ),
  );
  // The scallops start just below the centre and their area reaches past the face, so they have to
  // be clipped to it.
  within(ctx, face, () =>
    waves(
      ctx,
      area(x - radius, y + radius * 0.1, radius * 2, radius),
      withAlpha('#FFFFFF', 0.14),
      radius * 0.5,
    ),
  );
  innerEdge(ctx, face, withAlpha('#FFFFFF', 0.7), { right: 1, down: 1.6, blur: 1.4 });
  innerEdge(ctx, face, withAlpha(deep, 0.9), { down: -4, blur: 6 });
  outline(ctx, face, withAlpha(deep, 0.95), 1.2);
  // A square of this side just fits the face: at radius 50 it is 59, its corners 41.7 from the
  // centre, and the face reaches 43.
  draw?.(radius * 1.18);
}

/** A function's medallion: a cream sign and its name. */
export function functionMedallion(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  colour: Enamel,
  sign: string,
  caption = '',
  {
    colours = CREAM as string | readonly string[],
    ground = CREAM_GROUND,
    size = Math.max(20, radius * 0.54),
  } = {},
) {
  medallion(ctx, x, y, radius, colour, (room) =>
    icon(ctx, sign, x, y - radius * 0.04, room * 0.92, colours, { ground }),
  );
  // An empty caption writes nothing. Its size follows the radius but stays at 20 up to a radius of
  // about 37.
  if (caption) medallionCaption(ctx, x, y + radius + radius * 0.1, caption, size);
}

export const medallionCaption = (ctx: Context, x: number, y: number, caption: string, size = 20) =>
  write(ctx, caption, x, y, size, '#FFFBEE', { align: 'center', stroke: '#361430', strokeWidth: 5 });

/** The round frame of a portrait; `draw` paints the face, clipped to it. */
export function portraitFrame(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  draw?: () => void,
  ground: Tones = ['#FFF0C4', '#E8B26A', '#8A4A4A'],
) {
  shadowed(ctx, { colour: 'rgba(20,6,28,.6)', blur: 6, down: 4 }, () =>
    fill(ctx, ellipse(x, y, radius), '#4A1E24'),
  );
  fill(ctx, ellipse(x, y, radius), goldRim(ctx, x - radius, y - radius, x + radius * 0.7, y + radius));
  outline(ctx, ellipse(x, y, radius), '#4A1E24', 1.4);
  const face = ellipse(x, y, radius * 0.86);
  const spot = [x - radius * 0.3, y - radius * 0.4] as const;
  // The ground is painted even when a portrait follows, so it shows wherever the portrait is
  // transparent.
  fill(ctx, face, radial(ctx, x, y, radius, ground, { spot }));
  if (draw) within(ctx, face, draw);
  // The shade and the line come after the portrait so that they lie over its edge.
  innerEdge(ctx, face, 'rgba(40,10,30,.55)', { right: 1.5, down: 3, blur: 4 });
  outline(ctx, face, '#5A2818', 1.4);
}
