/** Heroes and monsters who stand still in a picture: on the first page, on banners, in portraits. */
import type { Canvas } from '@napi-rs/canvas';
import { figureOf } from '../../figures/figureOf';
import { buildFigure } from '../../figures/rig/build';
import { drawPose } from '../../figures/rig/draw';
import { headOf } from '../../figures/world';
import { type Context, ellipse, fill, fineness, lay, placed, radial } from '../kit/brush';

export interface Standing {
  /** As `figureOf` knows them. */
  who: string;
  /** Where the feet stand. */
  x: number;
  y: number;
  /** Heroes are 336 high at scale 1. */
  scale: number;
  flip?: boolean;
  animation?: string;
  /** Milliseconds into the animation, so that two don't breathe alike. */
  time?: number;
}

const REACH = 300;
const HEIGHT = 430;
const BELOW = 40;

export function stand(
  ctx: Context,
  { who, x, y, scale, flip = false, animation = 'wait', time = 0 }: Standing,
) {
  const figure = figureOf(who);
  const fine = scale * fineness(ctx);
  // Only the pose that is drawn needs its animation; the first is the one that all others begin from.
  const motions = Object.fromEntries(
    Object.entries(figure.motions).filter(([name], index) => !index || name === animation),
  );
  // Small figures are painted large and shrunk, but not for a picture that is itself only a draft.
  const least = Math.min(1, fineness(ctx));
  const sizes = { page: 1024 * least, finest: Math.max(least, fine) };
  const built = buildFigure(who, { ...figure, motions }, sizes);
  const view = {
    width: Math.ceil(REACH * 2 * fine),
    height: Math.ceil((HEIGHT + BELOW) * fine),
    x: REACH * fine,
    y: HEIGHT * fine,
    scale: fine,
    flip,
    without: ['shadow'],
  };
  placed(ctx, { x, y, stretchX: 90 * scale, stretchY: 14 * scale }, () =>
    fill(
      ctx,
      ellipse(0, 0, 1),
      radial(ctx, 0, 0, 1, ['rgba(24,10,40,.55)', 'rgba(24,10,40,.3)', 'rgba(24,10,40,0)']),
    ),
  );
  lay(ctx, drawPose(built, animation, time, view), x - REACH * scale, y - HEIGHT * scale);
}

/** Head and shoulders, square. */
export function headPicture(who: string): Canvas {
  const figure = figureOf(who);
  return headOf(buildFigure(who, figure), figure);
}
