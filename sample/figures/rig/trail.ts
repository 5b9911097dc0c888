/** A blade's motion trail: a band through its edge's recent positions, the "ghosts". */
import { turnOf } from './bones';
import { distance, smoothStep, transform } from './geometry';
import type { Bone, Matrix, Move, Net, Point, Pose, Trail, World } from './types';

/** Earlier places of the blade, this many milliseconds apart, with corners between them. */
const GHOSTS = 6;
const APART = 10;
const BETWEEN = 4;
/** Units a second at which the light appears and is full. */
const SLOW = 3800;
const FAST = 6000;

/** `edge`: the two ends of the blade as painted; `bone` carries it; an `eager` one shines at slower blows. */
export function trailOf(name: string, bone: string, at: Point, edge: Point[], eager = 1): Trail {
  const ghosts = Array.from(
    { length: GHOSTS },
    (_, index): Bone => ({ name: name + index, parent: 'root', at }),
  );
  return { name, bone, at, edge, eager, ghosts };
}

export function trailNet({ ghosts, edge }: Trail): Net {
  const net: Net = { points: [], texture: [], triangles: [], weights: [] };
  const rows = (GHOSTS - 1) * BETWEEN;
  for (let row = 0; row <= rows; row++) {
    edge.forEach((point, end) => {
      net.points.push(point);
      net.texture.push([row / rows, end]);
      net.weights.push(roundShares(ghosts, row / BETWEEN));
    });
    const corner = row * 2;
    if (row < rows) net.triangles.push(corner, corner + 1, corner + 3, corner, corner + 3, corner + 2);
  }
  return net;
}

/** Spline weights, which may be negative, so that the band curves through the ghosts. */
function roundShares(ghosts: Bone[], position: number): [string, number][] {
  const index = Math.min(GHOSTS - 2, Math.floor(position));
  const along = position - index;
  const shares = new Map<string, number>();
  const curve = [
    -along + 2 * along ** 2 - along ** 3,
    2 - 5 * along ** 2 + 3 * along ** 3,
    along + 4 * along ** 2 - 3 * along ** 3,
    along ** 3 - along ** 2,
  ];
  curve.forEach((share, offset) => {
    const { name } = ghosts[Math.min(GHOSTS - 1, Math.max(0, index + offset - 1))];
    shares.set(name, (shares.get(name) ?? 0) + share / 2);
  });
  return [...shares].filter(([, share]) => share);
}

/** Adds to every frame's pose where the ghosts are and how brightly they shine, while the blow lasts. */
export function poseTrail(
  { name, bone, at, edge, eager, ghosts }: Trail,
  poses: Pose[],
  worldAt: (time: number) => World,
  frameTime: number,
  [from, to]: [number, number],
) {
  const bladeAt = (time: number) => transform(worldAt(time)[bone], [edge[0][0] - at[0], edge[0][1] - at[1]]);
  const shine = poses.map((_, frame) => {
    const time = frame * frameTime;
    if (time <= from || time >= to) return 0;
    const before = Math.max(0, time - 2 * APART);
    const speed = (distance(bladeAt(before), bladeAt(time)) / (time - before)) * 1000;
    return smoothStep(SLOW / eager, FAST / eager, speed);
  });
  if (!shine.some(Boolean)) return;
  // Unseen ghosts stay where they are.
  let last = shine.findIndex(Boolean);
  poses.forEach((pose, frame) => {
    if (shine[frame]) last = frame;
    pose[name] = { alpha: shine[frame] };
    ghosts.forEach((ghost, index) => {
      pose[ghost.name] = placeOf(worldAt(Math.max(0, last * frameTime - index * APART))[bone], at);
    });
  });
}

/** A body turned about its own axis is mirrored for a moment. */
const placeOf = (matrix: Matrix, [x, y]: Point): Move => ({
  x: matrix[4] - x,
  y: matrix[5] - y,
  turn: turnOf(matrix),
  stretchY: Math.sign(matrix[0] * matrix[3] - matrix[1] * matrix[2]) || 1,
});
