/** Green land with a trail through it, for the modes that are walked from stop to stop. */
import { type Context, curveThrough, ellipse, fill, line, type Point } from '../kit/brush';
import type { Chance } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { pine } from '../land/ground';
import type { Area } from '../parts/area';
import { blossom } from './houses';

export function trail(ctx: Context, stops: readonly Point[], width: number) {
  const way = curveThrough(stops);
  line(ctx, way, '#5A6E52', width + 6);
  line(ctx, way, '#EBD6AA', width);
  ctx.setLineDash([4, 20]);
  line(ctx, way, withAlpha('#B9986A', 0.55), width / 3);
  ctx.setLineDash([]);
}

/** Tufts and flowers all over an area. */
export function grass(ctx: Context, chance: Chance, { x, y, width, height }: Area) {
  for (let tuft = 0; tuft < (width * height) / 1500; tuft++) {
    const [left, top] = [x + chance() * width, y + chance() * height];
    if (tuft % 4) line(ctx, `M${left - 3} ${top - 5}l3 5l3-7`, withAlpha('#25604E', 0.4), 1.4);
    else fill(ctx, ellipse(left, top, 2.2), tuft % 8 ? '#FFF3C8' : '#F9B4C8');
  }
}

/** Pines and trees in bloom by turns. */
export function trees(ctx: Context, places: readonly Point[], size: number) {
  for (const [index, [x, y]] of places.entries())
    if (index % 3 === 1) pine(ctx, x, y, size * 0.6, index % 2 ? -1 : 1);
    else blossom(ctx, x, y, size, index % 2 ? '#F6C468' : '#F2A6B4');
}
