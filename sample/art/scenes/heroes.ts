/** Heroes who stand still in a picture: on the first page, on banners. */
import { heroes } from '../../figures/cast';
import { heroFigure } from '../../figures/hero/figure';
import { heroLook } from '../../figures/hero/looks';
import { buildFigure } from '../../figures/rig/build';
import { drawPose } from '../../figures/rig/draw';
import { type Context, ellipse, fill, placed, radial } from '../kit/brush';

export interface Standing {
  /** The picture number of the hero in the tables. */
  hero: string;
  /** Where the feet stand. */
  x: number;
  y: number;
  /** Heroes are 336 high at scale 1. */
  scale: number;
  flip?: boolean;
  /** Milliseconds into waiting, so that two don't breathe alike. */
  time?: number;
}

const REACH = 260;
const HEIGHT = 420;

export function stand(ctx: Context, { hero, x, y, scale, flip = false, time = 0 }: Standing) {
  const known = heroes().find(({ res }) => res === hero);
  if (!known) throw new Error(`There is no hero ${hero}`);
  const built = buildFigure(hero, heroFigure(heroLook(known.id, known.wishes)), {
    page: 1024,
    finest: Math.max(1, scale),
  });
  const view = {
    width: Math.ceil(REACH * 2 * scale),
    height: Math.ceil((HEIGHT + 40) * scale),
    x: REACH * scale,
    y: HEIGHT * scale,
    scale,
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
  ctx.drawImage(drawPose(built, 'wait', time, view), x - REACH * scale, y - HEIGHT * scale);
}
