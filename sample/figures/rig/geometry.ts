/** Points, flat matrices and angles. Angles are in degrees, clockwise on the screen. */
import type { Matrix, Move, Point } from './types';

export const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];
export const radians = (degrees: number) => (degrees * Math.PI) / 180;
export const degrees = (angle: number) => (angle * 180) / Math.PI;
export const direction = (from: Point, to: Point) => degrees(Math.atan2(to[1] - from[1], to[0] - from[0]));
export const distance = (from: Point, to: Point) => Math.hypot(to[0] - from[0], to[1] - from[1]);
export const blend = (from: number, to: number, share: number) => from + (to - from) * share;
export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

export function smoothStep(low: number, high: number, value: number) {
  const share = clamp((value - low) / (high - low), 0, 1);
  return share * share * (3 - 2 * share);
}

export const shortestTurn = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

export function multiply([a, b, c, d, x, y]: Matrix, [e, f, g, h, moveX, moveY]: Matrix): Matrix {
  return [
    a * e + c * f,
    b * e + d * f,
    a * g + c * h,
    b * g + d * h,
    a * moveX + c * moveY + x,
    b * moveX + d * moveY + y,
  ];
}

export function transform([a, b, c, d, x, y]: Matrix, [pointX, pointY]: Point): Point {
  return [a * pointX + c * pointY + x, b * pointX + d * pointY + y];
}

export function placement({ x = 0, y = 0, turn = 0, stretchX = 1, stretchY = 1 }: Move): Matrix {
  const angle = radians(turn);
  const cosine = Math.cos(angle);
  const sine = Math.sin(angle);
  return [cosine * stretchX, sine * stretchX, -sine * stretchY, cosine * stretchY, x, y];
}
