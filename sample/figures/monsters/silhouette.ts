/** Things with a soul of their own are painted from the same silhouettes as icons, but in the light of figures. */
import { PathOp } from '@napi-rs/canvas';
import { type Context, line, Path2D, paint, placed } from '../../art/kit/brush';
import { contourOf, darken } from '../../art/kit/colour';
import { drawingOf } from '../../art/parts/icon';

interface Piece {
  path: Path2D;
  area: number;
}

const boundsOf = (path: Path2D) => path.computeTightBounds();

function piecesOf(name: string): { hull: Path2D; pieces: Piece[] } {
  const { whole, lines } = drawingOf(name);
  const hull = new Path2D();
  for (const outline of lines) hull.op(outline, PathOp.Union);
  const pieces = lines
    .map((outline) => {
      const path = new Path2D(outline).op(new Path2D(whole), PathOp.Intersect);
      const [left, top, right, bottom] = boundsOf(path);
      return { path, area: (right - left) * (bottom - top) };
    })
    .filter(({ area }) => area >= 260)
    .sort((one, other) => other.area - one.area);
  return { hull, pieces };
}

export interface Cast {
  /** The middle and the larger side. */
  x: number;
  y: number;
  size: number;
  turn?: number;
  mirrored?: boolean;
}

/** The largest piece takes the first colour, the others the next ones in turn. */
export function paintSilhouette(ctx: Context, name: string, colours: string[], at: Cast) {
  const { hull, pieces } = piecesOf(name);
  const [left, top, right, bottom] = boundsOf(hull);
  const scale = at.size / Math.max(right - left, bottom - top);
  const [first] = colours;
  placed(
    ctx,
    { x: at.x, y: at.y, turn: at.turn, stretchX: at.mirrored ? -scale : scale, stretchY: scale },
    () => {
      ctx.translate(-(left + right) / 2, -(top + bottom) / 2);
      line(ctx, hull, contourOf(first), 5 / scale);
      paint(ctx, hull, darken(first, 0.4), { contour: 0, shade: 0, lit: 0 });
      pieces.forEach(({ path }, index) => {
        paint(ctx, path, colours[index % colours.length], {
          contour: 0,
          light: 0.35,
          dark: 0.4,
          shadeWidth: 1.5,
          lit: 1,
        });
      });
    },
  );
}
