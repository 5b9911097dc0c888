/** A picture to be made: its size in game pixels, and how it is drawn. */
import type { Context } from './brush';

export interface Drawing {
  width: number;
  height: number;
  draw(ctx: Context): void;
}

export const sized = (width: number, height: number, draw: Drawing['draw']): Drawing => ({
  width,
  height,
  draw,
});

/** A sprite sheet of equal frames, row by row. Few columns keep it within an old phone's texture size. */
export function frames(
  width: number,
  height: number,
  count: number,
  draw: (ctx: Context, frame: number) => void,
  columns = Math.min(count, 6),
): Drawing {
  return {
    width: width * columns,
    height: height * Math.ceil(count / columns),
    draw(ctx) {
      for (let frame = 0; frame < count; frame++) {
        ctx.save();
        ctx.translate(width * (frame % columns), height * Math.floor(frame / columns));
        ctx.beginPath();
        ctx.rect(0, 0, width, height);
        ctx.clip();
        draw(ctx, frame);
        ctx.restore();
      }
    },
  };
}
