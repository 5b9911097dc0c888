/** Points, flat matrices and angles. Angles are in degrees, clockwise on the screen. */
import type { Matrix, Move, Point } from './types';

/**
 * Small pure functions for placing things: placement turns a move into a matrix, multiply hangs it
 * below a parent's, and transform carries points through the result. A matrix lists its two
 * columns and then its shift, and a point is multiplied from the right.
 */
export const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];
export const radians = (degrees: number) => (degrees * Math.PI) / 180;
export const degrees = (angle: number) => (angle * 180) / Math.PI;
export const direction = (from: Point, to: Point) => degrees(Math.atan2(to[1] - from[1], to[0] - from[0]));
export const distance = (from: Point, to: Point) => Math.hypot(to[0] - from[0], to[1] - from[1]);
export const blend = (from: number, to: number, share: number) => from + (to - from) * share;
export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/**
 * Runs from 0 to 1 with a level start and end: a quarter of the way gives 0.15625. `low` and
 * `high` must differ.
 */
export function smoothStep(low: number, high: number, value: number) {
  const share = clamp((value - low) / (high - low), 0, 1);
  return share * share * (3 - 2 * share);
}

/** A point of the soft curve through all joints: `along` (0 to 1) from one of them to the next. */
export function onCurve(joints: Point[], index: number, along: number): Point {
  // Beyond either end the outermost joint stands in for its missing neighbour.
  const at = (offset: number) => joints[Math.max(0, Math.min(joints.length - 1, index + offset))];
  const onAxis = (axis: 0 | 1) => {
    const [before, from, to, after] = [-1, 0, 1, 2].map((offset) => at(offset)[axis]);
    // At 0 this gives `from` exactly and at 1 `to`; the outer two joints only bend the way
    // between.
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

/**
 * Results run from -180 up to but not including 180: 350 becomes -10, and 180 becomes -180. The
 * second remainder is needed because % keeps the sign of a negative number.
 */
export const shortestTurn = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

// These two run millions of times, and destructuring their arguments would triple their cost.
export function multiply(outer: Matrix, inner: Matrix): Matrix {
  // The inner matrix acts first, so a child's goes second.
  return [
    outer[0] * inner[0] + outer[2] * inner[1],
    outer[1] * inner[0] + outer[3] * inner[1],
    outer[0] * inner[2] + outer[2] * inner[3],
    outer[1] * inner[2] + outer[3] * inner[3],
    outer[0] * inner[4] + outer[2] * inner[5] + outer[4],
    outer[1] * inner[4] + outer[3] * inner[5] + outer[5],
  ];
}

export function transform(matrix: Matrix, point: Point): Point {
  return [
    matrix[0] * point[0] + matrix[2] * point[1] + matrix[4],
    matrix[1] * point[0] + matrix[3] * point[1] + matrix[5],
  ];
}

export function placement({ x = 0, y = 0, turn = 0, stretchX = 1, stretchY = 1 }: Move): Matrix {
  const angle = radians(turn);
  const cosine = Math.cos(angle);
  const sine = Math.sin(angle);
  // Stretches first, then turns, then shifts. With turn 90, stretchX 2 and x 5, the point [1, 0]
  // goes to [5, 2].
  return [cosine * stretchX, sine * stretchX, -sine * stretchY, cosine * stretchY, x, y];
}
