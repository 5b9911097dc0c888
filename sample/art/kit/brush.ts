/** The brush that gives every shape of the game the same light: one warm lamp at the upper left. */
import { type Canvas, createCanvas, Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { contourOf, type Hex, lighten, mix, shadeOf, withAlpha } from './colour';

export type { Canvas };
export { createCanvas, Path2D };
export type Context = SKRSContext2D;
export type Point = readonly [number, number];
/** A path, or its description as in SVG. */
export type Shape = Path2D | string;
export type Paint = string | CanvasGradient;
/** Colours spread evenly, or each with its place from 0 to 1. */
export type Stops = readonly (string | readonly [number, string])[];

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export const GOLD = '#E6AE46';
export const TRIM = '#F8D080';
export const STEEL = '#CBD8E0';
export const VERMILION = '#D8402C';

export const asPath = (shape: Shape): Path2D => (typeof shape === 'string' ? new Path2D(shape) : shape);

function addStops(gradient: CanvasGradient, stops: Stops): CanvasGradient {
  stops.forEach((stop, index) => {
    if (typeof stop === 'string') gradient.addColorStop(index / (stops.length - 1), stop);
    else gradient.addColorStop(stop[0], stop[1]);
  });
  return gradient;
}

export function linear(
  ctx: Context,
  [fromX, fromY, toX, toY]: readonly [number, number, number, number],
  stops: Stops,
): CanvasGradient {
  return addStops(ctx.createLinearGradient(fromX, fromY, toX, toY), stops);
}

/** Runs from the middle, or from a lit spot beside it, to the rim. */
export function radial(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  stops: Stops,
  { spot = [x, y] as Point, from = 0 } = {},
): CanvasGradient {
  return addStops(ctx.createRadialGradient(spot[0], spot[1], from, x, y, radius), stops);
}

export function ellipse(x: number, y: number, radiusX: number, radiusY = radiusX): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, radiusX, radiusY, 0, 0, Math.PI * 2);
  return path;
}

export function roundedBox(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number | number[],
): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, radius);
  return path;
}

/** A soft closed or open curve through the given points. */
export function curveThrough(points: readonly Point[], closed = false, roundness = 1): Path2D {
  const path = new Path2D();
  const count = points.length;
  const at = (index: number) =>
    closed ? points[(index + count) % count] : points[Math.max(0, Math.min(count - 1, index))];
  path.moveTo(...at(0));
  for (let index = 0; index < (closed ? count : count - 1); index++) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    path.bezierCurveTo(
      from[0] + ((to[0] - before[0]) * roundness) / 3,
      from[1] + ((to[1] - before[1]) * roundness) / 3,
      to[0] - ((after[0] - from[0]) * roundness) / 3,
      to[1] - ((after[1] - from[1]) * roundness) / 3,
      to[0],
      to[1],
    );
  }
  if (closed) path.closePath();
  return path;
}

/** Draws and puts the context back as it was. */
export function keeping(ctx: Context, draw: () => void) {
  ctx.save();
  draw();
  ctx.restore();
}

export interface Placing {
  x?: number;
  y?: number;
  turn?: number;
  stretchX?: number;
  stretchY?: number;
}

/** Draws within a saved state, moved, turned (degrees) and stretched. */
export function placed(
  ctx: Context,
  { x = 0, y = 0, turn = 0, stretchX = 1, stretchY = stretchX }: Placing,
  draw: (ctx: Context) => void,
) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate((turn * Math.PI) / 180);
  ctx.scale(stretchX, stretchY);
  draw(ctx);
  ctx.restore();
}

/** Draws only what lies inside the shape. */
export function within(ctx: Context, shape: Shape, draw: () => void) {
  ctx.save();
  ctx.clip(asPath(shape));
  draw();
  ctx.restore();
}

/** Shadows ignore the context's scale, so they are multiplied by this pixel ratio. */
const finenessOf = new WeakMap<Context, number>();

export const fineness = (ctx: Context) => finenessOf.get(ctx) ?? 1;

export function glowing(ctx: Context, colour: string, blur: number, draw: (ctx: Context) => void) {
  ctx.save();
  ctx.shadowColor = colour;
  ctx.shadowBlur = blur * fineness(ctx);
  draw(ctx);
  ctx.restore();
}

export interface Shadow {
  colour?: string;
  blur?: number;
  down?: number;
  right?: number;
}

/** Draws with a shadow that falls straight down. */
export function shadowed(
  ctx: Context,
  { colour = 'rgba(24,8,30,.55)', blur = 8, down = 4, right = 0 }: Shadow,
  draw: () => void,
) {
  ctx.save();
  ctx.shadowColor = colour;
  ctx.shadowBlur = blur * fineness(ctx);
  ctx.shadowOffsetX = right * fineness(ctx);
  ctx.shadowOffsetY = down * fineness(ctx);
  draw();
  ctx.restore();
}

/** Light or shade that creeps in from the edge of a shape, from the side that it is moved away from. */
export function innerEdge(ctx: Context, shape: Shape, colour: string, { right = 0, down = 0, blur = 0 }) {
  const path = asPath(shape);
  ctx.save();
  ctx.clip(path);
  const outside = new Path2D();
  outside.rect(-3000, -3000, 6000, 6000);
  outside.addPath(path);
  ctx.shadowColor = colour;
  ctx.shadowBlur = blur * fineness(ctx);
  const { a, d } = ctx.getTransform();
  ctx.shadowOffsetX = right * a;
  ctx.shadowOffsetY = down * d;
  ctx.fillStyle = '#000';
  ctx.fill(outside, 'evenodd');
  ctx.restore();
}

export function fill(ctx: Context, shape: Shape, colour: Paint) {
  ctx.fillStyle = colour;
  ctx.fill(asPath(shape));
}

export function fillBox(ctx: Context, x: number, y: number, width: number, height: number, colour: Paint) {
  ctx.fillStyle = colour;
  ctx.fillRect(x, y, width, height);
}

/** A line with round ends. */
export function line(ctx: Context, shape: Shape, colour: Paint, width: number) {
  ctx.save();
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  ctx.strokeStyle = colour;
  ctx.lineWidth = width;
  ctx.stroke(asPath(shape));
  ctx.restore();
}

/** The outline of a shape, with its corners as they are. */
export function outline(ctx: Context, shape: Shape, colour: Paint, width: number) {
  ctx.strokeStyle = colour;
  ctx.lineWidth = width;
  ctx.stroke(asPath(shape));
}

export const folds = (ctx: Context, shape: Shape, colour: Hex, width = 2) =>
  line(ctx, shape, withAlpha(shadeOf(colour), 0.42), width);
export const hem = (ctx: Context, shape: Shape, width = 5) => line(ctx, shape, TRIM, width);

export interface Look {
  /** Width and colour of the line around the shape; no line at 0. */
  contour?: number;
  contourColour?: Hex;
  /** Instead of the gradient of the shape's own colour. */
  fill?: Paint;
  /** How far the gradient goes towards light and shade. */
  light?: number;
  dark?: number;
  /** A second colour that rises from the hem, as in dip-dyed silk. */
  dye?: Hex;
  dyeFrom?: number;
  /** Strength of the crisp shade and of the lit edge; none at 0. */
  shade?: number;
  shadeWidth?: number;
  lit?: number;
  /** Whatever lies on the shape, clipped to it, under its edges. */
  pattern?: (ctx: Context, box: Box) => void;
}

/**
 * One painted shape: contour, gradient, whatever lies on it, crisp shade at the lower right, lit edge at the
 * upper left.
 */
export function paint(ctx: Context, shape: Shape, colour: Hex, look: Look = {}) {
  const path = asPath(shape);
  const [left, top, right, bottom] = path.computeTightBounds();
  const box = { left, top, width: right - left, height: bottom - top };
  const { contour = 1.7, contourColour = contourOf(colour) } = look;
  if (contour) line(ctx, path, contourColour, contour * 1.5);
  fill(ctx, path, look.fill || bodyGradient(ctx, box, colour, look));
  if (look.dye) fill(ctx, path, dyeGradient(ctx, box, look.dye, look.dyeFrom));
  ctx.save();
  ctx.clip(path);
  look.pattern?.(ctx, box);
  paintEdges(ctx, path, box, colour, look);
  ctx.restore();
}

function bodyGradient(
  ctx: Context,
  { left, top, width, height }: Box,
  colour: Hex,
  { light = 0.2, dark = 0.34 }: Look,
) {
  return linear(
    ctx,
    [left + width * 0.1, top, left + width * 0.7, top + height],
    [lighten(colour, light), colour, mix(colour, shadeOf(colour), dark)],
  );
}

function dyeGradient(ctx: Context, { left, top, width, height }: Box, dye: Hex, from = 0.5) {
  return linear(
    ctx,
    [left + width * from, top + height * 0.35, left + width * (from - 0.12), top + height],
    [withAlpha(dye, 0), withAlpha(dye, 0.72)],
  );
}

function paintEdges(
  ctx: Context,
  path: Path2D,
  box: Box,
  colour: Hex,
  { shade = 1, shadeWidth = 1, lit = 1 }: Look,
) {
  const narrow = Math.min(box.width, box.height);
  // Everything that the shape, moved a little, doesn't cover is edge.
  const edge = (moveX: number, moveY: number, edgeColour: string) => {
    const outside = new Path2D();
    outside.rect(box.left - 400, box.top - 400, box.width + 800, box.height + 800);
    outside.addPath(new Path2D(path).transform({ a: 1, b: 0, c: 0, d: 1, e: moveX, f: moveY }));
    ctx.fillStyle = edgeColour;
    ctx.fill(outside, 'evenodd');
  };
  if (shade)
    edge(
      -(1.5 + narrow * 0.13) * shadeWidth,
      -(1 + narrow * 0.05) * shadeWidth,
      withAlpha(shadeOf(colour), 0.4 * shade),
    );
  if (lit) edge(1.4, 1.4, withAlpha(mix(lighten(colour, 0.8), '#FFE9B0', 0.5), 0.8 * lit));
}

/** Draws onto a new canvas; `scale` is its pixel ratio. */
export function sheet(width: number, height: number, draw: (ctx: Context) => void, scale = 1): Canvas {
  const canvas = createCanvas(Math.max(1, Math.ceil(width * scale)), Math.max(1, Math.ceil(height * scale)));
  const ctx = canvas.getContext('2d');
  ctx.scale(scale, scale);
  finenessOf.set(ctx, scale);
  draw(ctx);
  return canvas;
}

/** Draws a canvas onto one of the same pixel ratio. */
export function lay(ctx: Context, paper: Canvas, x: number, y: number) {
  ctx.drawImage(paper, x, y, paper.width / fineness(ctx), paper.height / fineness(ctx));
}
