/** Soft layers are triangle meshes whose vertices follow several bones. */
import { IDENTITY, smoothStep, transform } from './geometry';
import type { Matrix, Net, Picture, Point, Shares, Strand, Weigh } from './types';

/** PixiJS batches meshes up to this size. */
const MOST_CORNERS = 100;

const emptyNet = (): Net => ({ points: [], texture: [], triangles: [], weights: [] });

/** Cells without paint are left out. A picture that is used again may be laid elsewhere by a matrix. */
export function netOf(
  picture: Picture,
  weigh: Weigh,
  columns: number,
  rows: number,
  laid: Matrix = IDENTITY,
): Net {
  const { left, top, width, height, shows } = picture;
  const corners = new Map<number, number>();
  const net = emptyNet();
  const cornerAt = (column: number, row: number) => {
    const key = row * (columns + 1) + column;
    const known = corners.get(key);
    if (known !== undefined) return known;
    const point = transform(laid, [left + (width * column) / columns, top + (height * row) / rows]);
    net.texture.push([column / columns, row / rows]);
    net.weights.push(tidied(weigh(...point)));
    const corner = net.points.push(point) - 1;
    corners.set(key, corner);
    return corner;
  };
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      if (!isPainted(shows, [column, row], [width / columns, height / rows])) continue;
      const a = cornerAt(column, row);
      const b = cornerAt(column + 1, row);
      const c = cornerAt(column, row + 1);
      const d = cornerAt(column + 1, row + 1);
      net.triangles.push(a, b, d, a, d, c);
    }
  if (net.points.length > MOST_CORNERS)
    throw new Error(`${picture.layer.name}: a net of ${net.points.length} corners is too fine`);
  return net;
}

function isPainted(shows: Picture['shows'], [column, row]: Point, [width, height]: Point) {
  for (let y = 0; y <= 6; y++)
    for (let x = 0; x <= 6; x++) if (shows((column + x / 6) * width, (row + y / 6) * height)) return true;
  return false;
}

/** At most three bones per vertex; negligible weights are dropped. */
function tidied(shares: Shares): [string, number][] {
  const kept = Object.entries(shares)
    .filter(([, share]) => share > 0.02)
    .sort((one, other) => other[1] - one[1])
    .slice(0, 3);
  const total = kept.reduce((sum, [, share]) => sum + share, 0);
  return kept.map(([bone, share]) => [bone, share / total]);
}

/**
 * Along a strand the nearest point of its line decides. Around each joint the bones share, over `softness` of their
 * length; what lies before the first joint belongs to the anchor.
 */
export function alongStrand(anchor: string, bones: string[], joints: Point[], softness = 0.9): Weigh {
  const passed = (joint: number, position: number) =>
    smoothStep(joint - softness / 2, joint + softness / 2, position);
  return (x, y) => {
    const position = positionAlong(joints, x, y);
    const shares: Shares = { [anchor]: 1 - passed(0, position) };
    bones.forEach((bone, index) => {
      const left = index < bones.length - 1 ? passed(index + 1, position) : 0;
      shares[bone] = Math.max(0, passed(index, position) - left);
    });
    return shares;
  };
}

export const hanging = ({ anchor, bones, joints }: Strand, softness?: number) =>
  alongStrand(anchor, bones, joints, softness);

/** 0 at the first joint, 1 at the second, and so on. */
function positionAlong(joints: Point[], x: number, y: number) {
  let best = { away: Number.POSITIVE_INFINITY, position: 0 };
  for (let index = 0; index < joints.length - 1; index++) {
    const [from, to] = [joints[index], joints[index + 1]];
    const reach = [to[0] - from[0], to[1] - from[1]];
    const share = ((x - from[0]) * reach[0] + (y - from[1]) * reach[1]) / (reach[0] ** 2 + reach[1] ** 2);
    const held = Math.min(1, Math.max(index ? 0 : -1, share));
    const near = Math.max(0, held);
    const away = Math.hypot(x - from[0] - reach[0] * near, y - from[1] - reach[1] * near);
    if (away < best.away) best = { away, position: index + held };
  }
  return best.position;
}

/** From one way of weighing to another, across a stretch of the picture. */
export function across(first: Weigh, second: Weigh, share: (x: number, y: number) => number): Weigh {
  return (x, y) => {
    const much = share(x, y);
    const shares: Shares = {};
    const add = (weigh: Weigh, weight: number) => {
      for (const [bone, value] of Object.entries(weigh(x, y)))
        shares[bone] = (shares[bone] ?? 0) + value * weight;
    };
    add(first, 1 - much);
    add(second, much);
    return shares;
  };
}

export const only =
  (bone: string): Weigh =>
  () => ({ [bone]: 1 });

/** A straight band laid along a curve: its texture stays straight on the page, its net follows the curve. */
export function bandNet(points: Point[], halfWidth: number, weigh: Weigh): Net {
  const net = emptyNet();
  const last = points.length - 1;
  points.forEach(([x, y], index) => {
    const before = points[Math.max(0, index - 1)];
    const after = points[Math.min(last, index + 1)];
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]);
    const side = [
      (-(after[1] - before[1]) / length) * halfWidth,
      ((after[0] - before[0]) / length) * halfWidth,
    ];
    for (const hand of [-1, 1]) {
      net.points.push([x + side[0] * hand, y + side[1] * hand]);
      net.texture.push([index / last, hand < 0 ? 0 : 1]);
      net.weights.push(tidied(weigh(x, y)));
    }
    const corner = index * 2;
    if (index < last) net.triangles.push(corner, corner + 1, corner + 3, corner, corner + 3, corner + 2);
  });
  return net;
}
