/** Legs that stay on the ground while the body above them moves. */
import { reachFor } from './bones';
import { direction, distance } from './geometry';
import type { Move, Point } from './types';

const STRAIGHT = 0.985;
const BENT = 0.75;
const LONGEST = 1.05;

/**
 * `joints`: hip, knee, ankle as painted; `hip`: where the hip is now, turned by `carried`; `side` -1 bends the
 * knee ahead. Returns what thigh, shin and foot do.
 */
export function standing(joints: Point[], hip: Point, carried: number, foot: Move, side = -1): Move[] {
  const [hipAt, knee, ankle] = joints;
  const upper = distance(hipAt, knee);
  const lower = distance(knee, ankle);
  const target: Point = [ankle[0] + (foot.step ?? 0), ankle[1] - (foot.lift ?? 0)];
  const stretchY = give(distance(hip, target) / (upper + lower));
  const { upperAngle, lowerAngle } = reachFor(
    { root: hip, upper: upper * stretchY, lower: lower * stretchY },
    target,
    side,
  );
  const thighTurn = upperAngle - direction(hipAt, knee);
  const shinTurn = lowerAngle - direction(knee, ankle);
  return [
    { turn: thighTurn - carried, stretchY },
    { turn: shinTurn - thighTurn },
    { turn: (foot.toe ?? 0) - shinTurn },
  ];
}

/** A straight leg would throw its knee out at the first hint of a crouch: it gives in length, so the knee bends evenly. */
function give(reach: number) {
  if (reach < BENT) return 1;
  const bend = (Math.max(0, STRAIGHT - reach) / (STRAIGHT - BENT)) * Math.acos(BENT);
  return Math.min(LONGEST, reach / Math.cos(bend));
}
