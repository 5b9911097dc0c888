/** Monsters are keyed bone by bone: the channel `head.turn` turns the head. Sizes are keyed as what they add: `body.tall`: .1 */
import type { Channels, KeyPose, Move, Pose } from '../rig/types';

type Way = 'x' | 'y' | 'turn' | 'alpha' | 'step' | 'lift' | 'toe' | 'wide' | 'tall';
type Moves = Record<string, Partial<Record<Way, number>>>;

export function poseByName(channels: Channels): Pose {
  const pose: Pose = {};
  for (const [channel, value] of Object.entries(channels)) {
    const [bone, way] = channel.split('.') as [string, Way];
    pose[bone] ??= {};
    const move = pose[bone];
    if (way === 'wide') move.stretchX = 1 + value;
    else if (way === 'tall') move.stretchY = 1 + value;
    else move[way] = value;
  }
  if (pose.all) pose.shadow = shadowUnder(pose.all);
  return pose;
}

/** The shadow stays on the ground and shrinks as its owner rises, but not under one that lies on its back. */
function shadowUnder({ x = 0, y = 0, turn = 0 }: Move): Move {
  const upright = Math.abs(Math.cos((turn * Math.PI) / 360));
  const size = 1 - (Math.min(150, Math.max(0, -y)) / 300) * upright;
  return { x, stretchX: size, stretchY: size };
}

/** `{ head: { turn: 3 } }` is easier to write than `{ 'head.turn': 3 }`. */
export const key = (time: number, moves: Moves): KeyPose => [
  time,
  Object.fromEntries(
    Object.entries(moves).flatMap(([bone, ways]) =>
      Object.entries(ways).map(([way, value]): [string, number] => [`${bone}.${way}`, value]),
    ),
  ),
];

interface Landing {
  y: number;
  turn?: number;
  x?: number;
  bounce?: number;
}

/** A stone, a limb or a whole body that drops: it speeds up, meets the ground and bounces, each time less. */
export function drop(
  bone: string,
  from: number,
  lands: number,
  { y, turn = 0, x = 0, bounce = 14 }: Landing,
): KeyPose[] {
  const soon = from + (lands - from) * 0.6;
  return [
    key(from, { [bone]: { y: 0, turn: 0, x: 0 } }),
    key(soon, { [bone]: { y: y * 0.3, turn: turn * 0.4, x: x * 0.5 } }),
    key(lands, { [bone]: { y, turn, x: x * 0.85 } }),
    key(lands + 75, { [bone]: { y: y - bounce, turn: turn * 0.93 } }),
    key(lands + 150, { [bone]: { y, turn, x } }),
    key(lands + 195, { [bone]: { y: y - bounce * 0.25 } }),
    key(lands + 240, { [bone]: { y } }),
  ];
}

/** Key poses written one bone at a time, in the order of time. */
export const together = (...rows: KeyPose[][]): KeyPose[] =>
  rows.flat().sort(([one], [other]) => one - other);
