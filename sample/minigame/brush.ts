/**
 * The brush of the mini-game's pictures. Every shape gets the same daylight: the sun stands high at the left, so a
 * thing is lighter there, darker at its lower right, and has a thin contour of its own colour.
 */
import { createCanvas, Path2D, type SKRSContext2D } from '@napi-rs/canvas';

export { createCanvas, Path2D };
export type Context = SKRSContext2D;

export interface Finish {
  /** Width of the contour; none at 0. */
  line?: number;
  /** How much lighter and darker the colour becomes across the shape. */
  light?: number;
  dark?: number;
  /** Width of the shade along the lower right, and of the bright rim along the upper left, in pixels. */
  shade?: number;
  rim?: number;
}

function rgb(colour: string): [number, number, number] {
  const value = Number.parseInt(colour.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** Part of the way from one colour to another. */
function mix(from: string, to: string, part: number): string {
  const [a, b] = [rgb(from), rgb(to)];
  const mixed = a.map((value, index) => Math.round(value + (b[index] - value) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const alpha = (colour: string, opacity: number) => `rgba(${rgb(colour).join()},${opacity})`;
/** Light is warm, shade leans to plum: nothing turns grey. */
export const lighter = (colour: string, part: number) => mix(colour, '#fff6d8', part);
export const darker = (colour: string, part: number) => mix(colour, '#4a1f4e', part);

export function ellipse(x: number, y: number, rx: number, ry = rx, turn = 0): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, rx, ry, turn, 0, Math.PI * 2);
  return path;
}

export function box(x: number, y: number, w: number, h: number, r: number | number[] = 0): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, w, h, r);
  return path;
}

/** A closed, soft curve through points. */
export function soft(points: [number, number][], roundness = 1): Path2D {
  const path = new Path2D();
  const at = (index: number) => points[(index + points.length) % points.length];
  path.moveTo(...at(0));
  points.forEach((from, index) => {
    const [before, to, after] = [at(index - 1), at(index + 1), at(index + 2)];
    const bend = roundness / 6;
    path.bezierCurveTo(
      from[0] + (to[0] - before[0]) * bend,
      from[1] + (to[1] - before[1]) * bend,
      to[0] - (after[0] - from[0]) * bend,
      to[1] - (after[1] - from[1]) * bend,
      to[0],
      to[1],
    );
  });
  path.closePath();
  return path;
}

/** A polygon, or an SVG path. */
export function shape(outline: string | [number, number][]): Path2D {
  if (typeof outline === 'string') return new Path2D(outline);
  const path = new Path2D();
  outline.forEach(([x, y], index) => {
    if (index) path.lineTo(x, y);
    else path.moveTo(x, y);
  });
  path.closePath();
  return path;
}

/** Paints a shape in daylight. */
export function paint(ctx: Context, path: Path2D, colour: string, finish: Finish = {}) {
  const { line = 2, light = 0.35, dark = 0.22, shade = 4, rim = 1.6 } = finish;
  const [left, top, right, bottom] = path.computeTightBounds();
  const gradient = ctx.createLinearGradient(
    left + (right - left) * 0.25,
    top,
    left + (right - left) * 0.7,
    bottom,
  );
  gradient.addColorStop(0, lighter(colour, light));
  gradient.addColorStop(0.5, colour);
  gradient.addColorStop(1, darker(colour, dark));
  if (line) stroke(ctx, path, darker(colour, 0.52), line * 2);
  ctx.fillStyle = gradient;
  ctx.fill(path);
  if (shade) edge(ctx, path, alpha(darker(colour, 0.6), 0.28), -shade * 0.6, -shade);
  if (rim) edge(ctx, path, alpha('#fffbe8', 0.6), rim * 0.7, rim);
}

/** Colours the part of a shape that a copy of it, moved, leaves uncovered. */
export function edge(ctx: Context, path: Path2D, colour: string, dx: number, dy: number) {
  ctx.save();
  ctx.clip(path);
  const rest = new Path2D();
  rest.rect(-4000, -4000, 8000, 8000);
  rest.addPath(path, { a: 1, b: 0, c: 0, d: 1, e: dx, f: dy });
  ctx.fillStyle = colour;
  ctx.fill(rest, 'evenodd');
  ctx.restore();
}

export function stroke(ctx: Context, path: Path2D, colour: string | CanvasGradient, width: number) {
  ctx.strokeStyle = colour;
  ctx.lineWidth = width;
  ctx.lineJoin = 'round';
  ctx.lineCap = 'round';
  ctx.stroke(path);
}

export function fill(ctx: Context, path: Path2D, colour: string | CanvasGradient) {
  ctx.fillStyle = colour;
  ctx.fill(path);
}

/** Draws only inside a shape. */
export function inside(ctx: Context, path: Path2D, draw: () => void) {
  ctx.save();
  ctx.clip(path);
  draw();
  ctx.restore();
}

/** Draws moved, turned and stretched. */
export function at(
  ctx: Context,
  x: number,
  y: number,
  draw: () => void,
  { turn = 0, sx = 1, sy = sx }: { turn?: number; sx?: number; sy?: number } = {},
) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  ctx.scale(sx, sy);
  draw();
  ctx.restore();
}

/** A soft shadow where a thing stands. */
export function standingShadow(ctx: Context, x: number, y: number, rx: number, ry = rx * 0.18) {
  const gradient = ctx.createRadialGradient(0, 0, 0, 0, 0, rx);
  gradient.addColorStop(0, 'rgba(38,44,74,0.42)');
  gradient.addColorStop(0.6, 'rgba(38,44,74,0.26)');
  gradient.addColorStop(1, 'rgba(38,44,74,0)');
  at(ctx, x, y, () => fill(ctx, ellipse(0, 0, rx), gradient), { sx: 1, sy: ry / rx });
}

/** A seeded random number generator. */
export function dice(seed: number): () => number {
  let state = seed * 2654435761 + 1;
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9) | 0;
    const mixed = Math.imul(state ^ (state >>> 13), 3266489917);
    return ((mixed ^ (mixed >>> 16)) >>> 0) / 4294967296;
  };
}

export const lerp = (from: number, to: number, part: number) => from + (to - from) * part;
