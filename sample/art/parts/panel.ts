/** Frames that hold what is read: parchment in plum lacquer with a gold line. */
import {
  type Context,
  fill,
  fillBox,
  innerEdge,
  linear,
  outline,
  type Paint,
  type Path2D,
  radial,
  roundedBox,
  type Shadow,
  shadowed,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { type Area, area, shrunk } from './area';
import { corners, goldRim, waves } from './ornament';
import { lacquer, parchment } from './palette';

export interface PanelLook {
  radius?: number;
  /** Width of the lacquer around the parchment. */
  frame?: number;
  /** Size of the gold corners; none at 0. */
  corner?: number;
  shadow?: Shadow;
  /** How high the scallops rise from its foot: no higher than the border where the panel will be stretched. */
  rise?: number;
}

export function panel(
  ctx: Context,
  at: Area,
  { radius = 20, frame = 12, corner = 1, shadow = { blur: 26, down: 10 }, rise }: PanelLook = {},
) {
  const { x, y, width, height } = at;
  const outer = roundedBox(x, y, width, height, radius);
  shadowed(ctx, { colour: 'rgba(18,6,28,.6)', ...shadow }, () => fill(ctx, outer, lacquer.deep));
  lacquerFace(ctx, at, outer);
  outline(
    ctx,
    roundedBox(x + 2.2, y + 2.2, width - 4.4, height - 4.4, radius - 2),
    goldRim(ctx, x, y, x + width * 0.4, y + height),
    2.4,
  );
  outline(ctx, outer, '#2A0F24', 1.2);
  const inside = shrunk(at, frame);
  const sheet = roundedBox(
    inside.x,
    inside.y,
    inside.width,
    inside.height,
    Math.max(6, radius - frame * 0.6),
  );
  parchmentSheet(ctx, inside, sheet, rise);
  outline(ctx, sheet, goldRim(ctx, x, y, x + width * 0.5, y + height), 2);
  if (corner) corners(ctx, shrunk(at, frame * 0.72), corner);
}

function lacquerFace(ctx: Context, { y, height }: Area, outer: Path2D) {
  const face = linear(
    ctx,
    [0, y, 0, y + height],
    [
      [0, lacquer.pale],
      [0.06, lacquer.middle],
      [0.5, lacquer.deep],
      [1, lacquer.night],
    ],
  );
  fill(ctx, outer, face);
  innerEdge(ctx, outer, withAlpha('#FFD9C0', 0.5), { right: 1.5, down: 2, blur: 2 });
}

/** Parchment sunk into its frame, with scallops rising faintly from its foot. */
export function parchmentSheet(
  ctx: Context,
  { x, y, width, height }: Area,
  shape: Path2D,
  rise = Math.min(height * 0.5, 190),
) {
  fill(ctx, shape, linear(ctx, [x, y, x, y + height], parchment));
  within(ctx, shape, () => {
    const foot = y + height;
    const faint = linear(
      ctx,
      [0, foot - rise, 0, foot],
      [withAlpha('#C08A48', 0), withAlpha('#C08A48', 0.26)],
    );
    waves(ctx, area(x, foot - rise, width, rise), faint, 34);
    const glow = radial(
      ctx,
      x + width * 0.3,
      y,
      Math.max(width, height) * 0.7,
      [withAlpha('#FFFFFF', 0.5), withAlpha('#FFFFFF', 0)],
      { from: Math.min(10, width * 0.1) },
    );
    fillBox(ctx, x, y, width, height, glow);
  });
  innerEdge(ctx, shape, withAlpha('#5A2A3E', 0.42), { right: 2, down: 5, blur: 9 });
  innerEdge(ctx, shape, withAlpha('#8A5A2A', 0.25), { down: -3, blur: 10 });
}

/** Lacquer with a gold rim and no parchment: bars and boxes that lie over the world. */
export function lacquerBox(ctx: Context, at: Area, radius = Math.min(at.height / 2, 18)) {
  const { x, y, width, height } = at;
  const box = roundedBox(x, y, width, height, radius);
  shadowed(ctx, { colour: 'rgba(10,2,16,.6)', blur: 6, down: 3 }, () => fill(ctx, box, lacquer.night));
  fill(ctx, box, linear(ctx, [0, y, 0, y + height], ['#5A2F52', '#3A1C3C']));
  innerEdge(ctx, box, withAlpha('#FFD9C0', 0.35), { right: 1, down: 2, blur: 2 });
  outline(ctx, box, goldRim(ctx, x, y, x + width, y + height), 2.4);
}

/** A translucent plate behind a few words. */
export function plate(ctx: Context, { x, y, width, height }: Area, paint?: Paint, radius = height / 2) {
  const shape = roundedBox(x, y, width, height, radius);
  fill(ctx, shape, paint ?? linear(ctx, [x, 0, x + width, 0], ['rgba(40,16,40,.82)', 'rgba(40,16,40,.62)']));
  outline(ctx, shape, withAlpha('#F2C56A', 0.75), 1.3);
}
