/** Patterns and gold work that turn up on every part. */
import {
  type Context,
  fill,
  keeping,
  line,
  linear,
  type Paint,
  Path2D,
  type Point,
  placed,
  radial,
  shadowed,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import type { Area } from './area';

/** The rim of every frame: gold, lit at one corner and deep at the other. */
export function goldRim(ctx: Context, left: number, top: number, right: number, bottom: number) {
  return linear(
    ctx,
    [left, top, right, bottom],
    [
      [0, '#FFF6CF'],
      [0.3, '#F4C868'],
      [0.55, '#B9782A'],
      [0.8, '#EDB850'],
      [1, '#8A5420'],
    ],
  );
}

/** Rows of scallops, as water is drawn on lacquer. */
export function waves(ctx: Context, { x, y, width, height }: Area, colour: Paint, size = 22) {
  keeping(ctx, () => {
    ctx.beginPath();
    ctx.rect(x, y, width, height);
    ctx.clip();
    ctx.strokeStyle = colour;
    ctx.lineWidth = 1;
    const step = size / 2;
    const arcs = new Path2D();
    for (let row = 0; row * step < height + size; row++)
      for (let column = -1; column * size < width + size; column++)
        for (const ring of [1, 0.66, 0.33]) {
          const middle = x + column * size + (row % 2) * step;
          const foot = y + (row + 1) * step;
          arcs.moveTo(middle - step * ring, foot);
          arcs.arc(middle, foot, step * ring, Math.PI, 0);
        }
    ctx.stroke(arcs);
  });
}

/** A small double scroll, as on the moon gate. */
export function scrollHead(ctx: Context, scale: number, colour: Paint, width = 2) {
  placed(ctx, { stretchX: scale }, () =>
    line(
      ctx,
      'M-14 6C-22 6-24-6-14-7C-8-7-7 0-12 1M14 6C22 6 24-6 14-7C8-7 7 0 12 1M-14 6C-6 6-4 0 0-6C4 0 6 6 14 6',
      colour,
      width,
    ),
  );
}

const CORNER =
  'M-5 9C-5 0 0-5 9-5H46C40 3 32 5 25 3C29 11 25 19 17 19C10 19 7 12 12 8C5 10 9 5 3 12C-1 18 3 22 3 25C5 32 3 40-5 46Z';

/** A cloud scroll in gold on one corner of a frame; `toRight` and `toBottom` say which way it opens. */
function corner(ctx: Context, [x, y]: Point, toRight: number, toBottom: number, scale = 1) {
  placed(ctx, { x, y, stretchX: toRight * scale, stretchY: toBottom * scale }, () => {
    shadowed(ctx, { colour: 'rgba(30,8,30,.5)', blur: 5, right: 1, down: 2 }, () =>
      fill(ctx, CORNER, linear(ctx, [-5, -5, 34, 34], ['#FFF3C4', '#F2C261', '#A96A22'])),
    );
    ctx.strokeStyle = '#5E3312';
    ctx.lineWidth = 1.1;
    ctx.stroke(new Path2D(CORNER));
    ctx.strokeStyle = withAlpha('#7A4516', 0.8);
    ctx.lineWidth = 1.4;
    ctx.stroke(new Path2D('M21 14C17 16 14 12 17 10M30 0H9C3 0 0 3 0 9V30'));
  });
}

/** A gold corner on all four corners of an area. */
export function corners(ctx: Context, { x, y, width, height }: Area, scale = 1) {
  corner(ctx, [x, y], 1, 1, scale);
  corner(ctx, [x + width, y], -1, 1, scale);
  corner(ctx, [x, y + height], 1, -1, scale);
  corner(ctx, [x + width, y + height], -1, -1, scale);
}

/** A thin line of light that fades out on both sides. */
export function goldThread(ctx: Context, x: number, y: number, width: number, height = 1.4) {
  ctx.fillStyle = linear(
    ctx,
    [x, 0, x + width, 0],
    [withAlpha('#F6CF7C', 0), '#F6CF7C', withAlpha('#F6CF7C', 0)],
  );
  ctx.fillRect(x, y, width, height);
}

/** Rays from behind a prize. `lengths` are those of its long and short rays. */
export function rays(ctx: Context, x: number, y: number, [long, short]: Point, strength = 0.36) {
  keeping(ctx, () => {
    ctx.globalCompositeOperation = 'lighter';
    for (let ray = 0; ray < 28; ray++) {
      const angle = (ray * Math.PI) / 14 + 0.05;
      const half = ray % 2 ? 0.07 : 0.045;
      const length = ray % 2 ? short : long;
      ctx.fillStyle = radial(ctx, x, y, length, [withAlpha('#FFCB6A', strength), withAlpha('#FFB04A', 0)], {
        from: Math.min(20, length / 8),
      });
      ctx.beginPath();
      ctx.moveTo(x, y);
      ctx.lineTo(x + Math.cos(angle - half) * length, y + Math.sin(angle - half) * length);
      ctx.lineTo(x + Math.cos(angle + half) * length, y + Math.sin(angle + half) * length);
      ctx.fill();
    }
  });
}
