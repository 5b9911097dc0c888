/** Bakes a motion: samples its keys, simulates the cloth, then drops the frames that interpolation can restore. */
import { REST, worldOf } from './bones';
import { swing } from './cloth';
import { blend, shortestTurn } from './geometry';
import { curvesOf } from './keys';
import { poseTrail } from './trail';
import type { Baked, BoneKeys, Channels, Figure, Keyed, Layer, Motion, Move, Pose } from './types';

export const FRAME_RATE = 60;
const FRAME_TIME = 1000 / FRAME_RATE;

interface Tolerance {
  turn: number;
  place: number;
  stretch: number;
  alpha: number;
}

/** A finer tolerance for slow movements, in which a kink would show. */
const SLOW: Tolerance = { turn: 0.25, place: 0.2, stretch: 0.003, alpha: 0.02 };
const FAST: Tolerance = { turn: 0.7, place: 0.5, stretch: 0.006, alpha: 0.03 };

type PoseAt = (time: number, more?: Channels) => Pose;

/** `home`: how the strands hang when the figure begins to wait. */
export function bake(figure: Figure, motion: Motion, home?: Record<string, number>): Baked {
  const frames = Math.round((motion.lasts * FRAME_RATE) / 1000);
  const poseAt = keyedPoses(figure, motion);
  const poses = Array.from({ length: frames + 1 }, (_, frame) => poseAt(frame * FRAME_TIME));
  const turns = swing(figure.strands, strandAnchors(figure, motion, poses, poseAt), motion, FRAME_RATE, home);
  for (const bone in turns)
    poses.forEach((pose, frame) => {
      pose[bone] = turned(pose[bone], turns[bone][frame]);
    });
  if (motion.hits) addTrails(figure, motion, motion.hits, poses, poseAt);
  const tolerance = motion.loops ? SLOW : FAST;
  return {
    frames,
    home: Object.fromEntries(Object.entries(turns).map(([bone, [first]]) => [bone, first])),
    bones: Object.fromEntries(figure.bones.map(({ name }) => [name, keysOfBone(poses, name, tolerance)])),
    alpha: alphaKeys(figure.layers, poses, tolerance),
  };
}

/** Channels that a motion doesn't name stay at the figure's rest. */
function keyedPoses(figure: Figure, motion: Motion): PoseAt {
  const curves = Object.entries(curvesOf(motion, figure.rest));
  return (time, more) => {
    const channels = { ...figure.rest };
    for (const [name, curve] of curves) channels[name] = curve(time);
    return figure.pose(Object.assign(channels, more));
  };
}

/** A spin mirrors the body and its cloth together, so the cloth swings as if there were none. */
function strandAnchors(figure: Figure, motion: Motion, poses: Pose[], poseAt: PoseAt) {
  const spins = motion.keys.some(([, pose]) => 'spin' in pose);
  return poses.map((pose, frame) =>
    worldOf(figure.bones, spins ? poseAt(frame * FRAME_TIME, { spin: 0 }) : pose),
  );
}

const turned = (move: Move | undefined, turn: number): Move => ({ ...move, turn: (move?.turn ?? 0) + turn });

function addTrails(figure: Figure, motion: Motion, hits: number, poses: Pose[], poseAt: PoseAt) {
  const worldAt = (time: number) => worldOf(figure.bones, poseAt(time));
  for (const trail of figure.trails ?? [])
    poseTrail(trail, poses, worldAt, FRAME_TIME, motion.cuts ?? [hits - 150, hits + 110]);
}

function keysOfBone(poses: Pose[], name: string, tolerance: Tolerance): BoneKeys {
  const moves = poses.map((pose) => ({ ...REST, ...pose[name] }));
  const turns = unwound(moves.map(({ turn }) => turn));
  return {
    turn: thinned(
      turns.map((turn) => [turn]),
      [0],
      tolerance.turn,
    ),
    place: thinned(
      moves.map(({ x, y }) => [x, y]),
      [0, 0],
      tolerance.place,
    ),
    stretch: thinned(
      moves.map(({ stretchX, stretchY }) => [stretchX, stretchY]),
      [1, 1],
      tolerance.stretch,
    ),
  };
}

/** A layer that fades has an `alpha` at rest; the pose of its name may say otherwise. */
function alphaKeys(layers: Layer[], poses: Pose[], tolerance: Tolerance) {
  const keys: Record<string, Keyed[] | null> = {};
  for (const { name, alpha } of layers)
    if (alpha !== undefined) {
      const alphas = poses.map((pose) => [pose[name]?.alpha ?? alpha]);
      keys[name] = thinned(alphas, [alpha], tolerance.alpha);
    }
  return keys;
}

/** A turn past half a circle must not jump back. */
function unwound(turns: number[]): number[] {
  let before = turns[0];
  return turns.map((turn) => {
    before += shortestTurn(turn - before);
    return before;
  });
}

/** Keeps the frames between which straight lines stay within the tolerance. Null when nothing ever leaves `rest`. */
function thinned(values: number[][], rest: number[], tolerance: number): Keyed[] | null {
  const rests = (value: number[]) =>
    value.every((number, axis) => Math.abs(number - rest[axis]) < tolerance / 2);
  if (values.every(rests)) return null;
  const kept = new Set([0, values.length - 1]);
  const split = (from: number, to: number) => {
    const { at, away } = farthestFromLine(values, from, to);
    if (away <= tolerance) return;
    kept.add(at);
    split(from, at);
    split(at, to);
  };
  split(0, values.length - 1);
  return [...kept].sort((one, other) => one - other).map((frame) => ({ frame, value: values[frame] }));
}

function farthestFromLine(values: number[][], from: number, to: number) {
  let farthest = { at: from, away: 0 };
  for (let at = from + 1; at < to; at++) {
    const share = (at - from) / (to - from);
    let away = 0;
    for (let axis = 0; axis < values[at].length; axis++)
      away = Math.max(away, Math.abs(values[at][axis] - blend(values[from][axis], values[to][axis], share)));
    if (away > farthest.away) farthest = { at, away };
  }
  return farthest;
}
