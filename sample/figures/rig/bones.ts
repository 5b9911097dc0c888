/** Bones are points of the painted figure. At rest none is turned, so a bone's movement is all that a layer needs to know. */
import {
  clamp,
  degrees,
  direction,
  distance,
  IDENTITY,
  multiply,
  placement,
  radians,
  shortestTurn,
} from './geometry';
import type { Bone, Matrix, Point, Pose, World } from './types';

export const REST = { x: 0, y: 0, turn: 0, stretchX: 1, stretchY: 1 };
const ORIGIN: Point = [0, 0];

/** Where every bone stands in a pose. */
export function worldOf(bones: Bone[], pose: Pose): World {
  const world: World = {};
  const rest: Record<string, Point> = {};
  for (const { name, parent, at } of bones) {
    const move = pose[name] ?? REST;
    const from = parent ? rest[parent] : ORIGIN;
    rest[name] = at;
    const x = at[0] - from[0] + (move.x ?? 0);
    const y = at[1] - from[1] + (move.y ?? 0);
    world[name] = multiply(
      parent ? world[parent] : IDENTITY,
      placement({ x, y, turn: move.turn, stretchX: move.stretchX, stretchY: move.stretchY }),
    );
  }
  return world;
}

export const turnOf = ([a, b]: Matrix) => degrees(Math.atan2(b, a));

/**
 * Two-bone inverse kinematics. `side` 1 puts the middle joint clockwise of the line to the target. Returns both angles
 * and where the end arrives.
 */
export function reachFor(limb: { root: Point; upper: number; lower: number }, target: Point, side = 1) {
  const { root, upper, lower } = limb;
  const far = clamp(distance(root, target), Math.abs(upper - lower) + 1, upper + lower - 0.01);
  const corner = degrees(
    Math.acos(clamp((upper * upper + far * far - lower * lower) / (2 * upper * far), -1, 1)),
  );
  const upperAngle = direction(root, target) + corner * side;
  const elbow = ahead(root, upperAngle, upper);
  const lowerAngle = direction(elbow, target);
  return { upperAngle, lowerAngle, end: ahead(elbow, lowerAngle, lower) };
}

export const ahead = ([x, y]: Point, angle: number, length: number): Point => [
  x + Math.cos(radians(angle)) * length,
  y + Math.sin(radians(angle)) * length,
];

/** The turn that a bone painted at one angle needs, below a parent already turned, to stand at another. */
export const turnTo = (angle: number, painted: number, parentTurn: number) =>
  shortestTurn(angle - painted - parentTurn);
