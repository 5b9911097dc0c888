/** Icons: one silhouette, painted in the colours of its material. */
import { createRequire } from 'node:module';
import { PathOp } from '@napi-rs/canvas';
import { type Context, fill, linear, Path2D, shadowed } from '../kit/brush';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';
import { drawnSilhouette, isDrawn } from './silhouettes';

interface Piece {
  path: Path2D;
  bounds: number[];
  area: number;
}

interface Silhouette {
  whole: Path2D;
  /** The silhouette without its holes. */
  hull: Path2D;
  /** Its separate pieces, largest first. */
  pieces: Piece[];
  bounds: number[];
}

const drawings: Record<string, { body: string }> = createRequire(import.meta.url)(
  '@iconify-json/game-icons/icons.json',
).icons;
const known = new Map<string, Silhouette>();

export const hasSilhouette = (name: string) => isDrawn(name) || name in drawings;

/** How many separate pieces a silhouette has. */
export const pieceCount = (name: string) => silhouetteOf(name).pieces.length;

/** A silhouette as it was drawn, and each closed line of it alone. */
export function drawingOf(name: string): { whole: Path2D; lines: Path2D[] } {
  if (!hasSilhouette(name)) throw new Error(`There is no silhouette "${name}"`);
  const whole = isDrawn(name) ? drawnSilhouette(name) : new Path2D();
  for (const [, path] of drawings[name]?.body.matchAll(/ d="([^"]+)"/g) ?? [])
    whole.addPath(new Path2D(path));
  const lines = whole
    .toSVGString()
    .split(/(?=M)/)
    .map((text) => new Path2D(text));
  return { whole, lines };
}

function silhouetteOf(name: string): Silhouette {
  const kept = known.get(name);
  if (kept) return kept;
  const { whole, lines } = drawingOf(name);
  const outlines = lines
    .map(measured)
    .filter((piece) => piece.area > 1)
    .sort((a, b) => b.area - a.area);
  const hull = new Path2D();
  for (const { path } of outlines) hull.op(new Path2D(path), PathOp.Union);
  const pieces = outlines
    .map(({ path }) => measured(new Path2D(path).op(new Path2D(whole), PathOp.Intersect)))
    .filter((piece) => piece.area >= 60);
  const silhouette = { whole, hull, pieces, bounds: [...whole.computeTightBounds()] };
  known.set(name, silhouette);
  return silhouette;
}

function measured(path: Path2D): Piece {
  const bounds = [...path.computeTightBounds()];
  return { path, bounds, area: (bounds[2] - bounds[0]) * (bounds[3] - bounds[1]) };
}

export interface IconLook {
  /** Colour of what lies behind the silhouette; else the first colour at dusk. */
  ground?: Hex;
  /** Degrees. */
  turn?: number;
}

/**
 * Paints a silhouette `size` large around (x, y). Its largest piece takes the first colour, the others the next
 * ones in turn.
 */
export function icon(
  ctx: Context,
  name: string,
  x: number,
  y: number,
  size: number,
  colours: Hex | readonly Hex[],
  { ground, turn = 0 }: IconLook = {},
) {
  const { whole, hull, pieces, bounds } = silhouetteOf(name);
  const [left, top, right, bottom] = bounds;
  const [first, ...rest] = typeof colours === 'string' ? [colours] : colours;
  const behind = ground ?? darken(first, 0.5);
  const scale = size / Math.max(right - left, bottom - top);
  // Widths are given as they look, whatever the silhouette's own size.
  const unit = 1 / scale;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate((turn * Math.PI) / 180);
  ctx.scale(scale, scale);
  ctx.translate(-(left + right) / 2, -(top + bottom) / 2);
  shadowed(
    ctx,
    { colour: 'rgba(20,6,30,.55)', blur: size * 0.07, right: size * 0.02, down: size * 0.05 },
    () => {
      ctx.lineJoin = 'round';
      ctx.lineWidth = Math.max(2.2, size * 0.055) * unit;
      ctx.strokeStyle = mix(darken(first, 0.72), '#1E0A24', 0.5);
      ctx.stroke(hull);
    },
  );
  fill(ctx, hull, linear(ctx, [left, top, right, bottom], [lighten(behind, 0.15), darken(behind, 0.3)]));
  fill(ctx, whole, material(ctx, first, bounds));
  if (rest.length)
    pieces.slice(1).forEach(({ path, bounds }, index) => {
      fill(ctx, path, material(ctx, rest[index % rest.length], bounds));
    });
  edges(ctx, whole, unit, size, first);
  ctx.restore();
}

function material(ctx: Context, colour: Hex, [left, top, right, bottom]: number[]) {
  const width = right - left;
  return linear(
    ctx,
    [left + width * 0.2, top, left + width * 0.7, bottom],
    [
      [0, lighten(colour, 0.6)],
      [0.42, colour],
      [1, mix(darken(colour, 0.34), '#5A1E4A', 0.12)],
    ],
  );
}

/** Crisp shade at the lower right, a lit edge at the upper left. */
function edges(ctx: Context, whole: Path2D, unit: number, size: number, colour: Hex) {
  const edge = (right: number, down: number, edgeColour: string) => {
    const outside = new Path2D();
    outside.rect(-400, -400, 1400, 1400);
    outside.addPath(new Path2D(whole).transform({ a: 1, b: 0, c: 0, d: 1, e: right * unit, f: down * unit }));
    ctx.fillStyle = edgeColour;
    ctx.fill(outside, 'evenodd');
  };
  const width = Math.max(1, size * 0.022);
  ctx.clip(whole);
  edge(-width * 1.1, -width * 1.3, withAlpha(mix(darken(colour, 0.6), '#3A1648', 0.3), 0.42));
  edge(width * 0.8, width * 0.8, withAlpha('#FFF6D8', 0.75));
}
