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

/** A point of the soft curve through all joints: `along` (0 to 1) from one of them to the next. */
export function onCurve(joints: Point[], index: number, along: number): Point {
  const at = (offset: number) => joints[Math.max(0, Math.min(joints.length - 1, index + offset))];
  const onAxis = (axis: 0 | 1) => {
    const [before, from, to, after] = [-1, 0, 1, 2].map((offset) => at(offset)[axis]);
    return (
      0.5 *
      (2 * from +
        (to - before) * along +
        (2 * before - 5 * from + 4 * to - after) * along ** 2 +
        (3 * from - before - 3 * to + after) * along ** 3)
    );
  };
  return [onAxis(0), onAxis(1)];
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
