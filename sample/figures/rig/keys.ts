/** Turns key poses into monotone cubic curves, which pass through the keys and never overshoot them. */
import { clamp } from './geometry';
import type { Channels, Motion } from './types';

type Knot = [time: number, value: number];
export type Curve = (time: number) => number;

/** A loop flows on into itself; anything else returns to rest unless it `stays`. */
export function curvesOf({ keys, lasts, loops, stays }: Motion, rest: Channels): Record<string, Curve> {
  const channels = new Set(keys.flatMap(([, pose]) => Object.keys(pose)));
  return Object.fromEntries(
    [...channels].map((channel) => {
      const knots = keys
        .filter(([, pose]) => channel in pose)
        .map(([time, pose]): Knot => [time, pose[channel]]);
      return [
        channel,
        curveOf(loops ? repeated(knots, lasts) : framed(knots, lasts, rest[channel] ?? 0, stays)),
      ];
    }),
  );
}

/** Repeats a loop's keys before and after it, so that the curve is smooth across the seam. */
const repeated = (knots: Knot[], lasts: number) =>
  [-1, 0, 1].flatMap((round) => knots.map(([time, value]): Knot => [time + round * lasts, value]));

function framed(knots: Knot[], lasts: number, rest: number, stays = false): Knot[] {
  const first = knots[0];
  const last = knots[knots.length - 1];
  const all = knots.slice();
  if (first[0] !== 0) all.unshift([0, rest]);
  if (last[0] !== lasts) all.push([lasts, stays ? last[1] : rest]);
  return all;
}

function curveOf(knots: Knot[]): Curve {
  const slopes = knots.map((_, index) => slopeAt(knots, index));
  return (time) => {
    let index = 0;
    while (index < knots.length - 2 && time > knots[index + 1][0]) index++;
    const [from, start] = knots[index];
    const [to, end] = knots[index + 1] ?? knots[index];
    const span = to - from || 1;
    const share = clamp((time - from) / span, 0, 1);
    const square = share * share;
    const cube = square * share;
    return (
      (2 * cube - 3 * square + 1) * start +
      (cube - 2 * square + share) * span * slopes[index] +
      (3 * square - 2 * cube) * end +
      (cube - square) * span * (slopes[index + 1] ?? 0)
    );
  };
}

/** Zero at a turning point, else the harmonic mean of both sides: smooth, yet within the keys. */
function slopeAt(knots: Knot[], index: number) {
  const before = knots[index - 1];
  const here = knots[index];
  const after = knots[index + 1];
  if (!before || !after) return 0;
  const incoming = (here[1] - before[1]) / (here[0] - before[0]);
  const outgoing = (after[1] - here[1]) / (after[0] - here[0]);
  return incoming * outgoing <= 0 ? 0 : 2 / (1 / incoming + 1 / outgoing);
}
