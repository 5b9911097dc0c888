/**
 * Turns a pose's high-level channels (lean, aim, reach …) into bone rotations. Angles are absolute (0 ahead, 90 down,
 * -90 up), reaches are shares of the arm's length, all else is in figure units.
 */
import { ahead, reachFor, turnTo, worldOf } from '../rig/bones';
import { blend, clamp, direction, distance, radians, transform } from '../rig/geometry';
import { standing } from '../rig/limbs';
import type { Channels, Matrix, Point, Pose } from '../rig/types';
import type { Body, Bowstring, HeldWeapon, Side } from './types';

const STANDING: Channels = {
  shift: 0, // hips ahead
  sink: 0, // hips down, the knees bend
  lean: 0, // chest forward
  hipTurn: 0,
  twist: 0, // -1 the far shoulder ahead, 1 the near one
  breath: 0, // 1: in
  shrug: 0,
  nod: 0,
  gaze: 0, // moves the features on the face
  gazeUp: 0,
  grip: 0, // 1: the near hand holds the far weapon's shaft …
  gripAt: 55, // … this far behind the far hand
  nearStep: 0,
  nearLift: 0,
  nearToe: 0, // down
  farStep: 0,
  farLift: 0,
  farToe: 0,
  slide: 0, // the whole body ahead
  rise: 0,
  topple: 0, // over the heels; -90 lies on the back
  squash: 0,
  spin: 0, // about its own axis
  string: 0, // 1: held by the near hand
  arrow: 0, // 1: gone
  power: 0, // magic in the near hand
  pulse: 0, // brightness of the halo
};

const SIDES: Side[] = ['far', 'near'];
const BODILY = ['shift', 'sink', 'nearStep', 'farStep', 'nearLift', 'farLift']; // smaller on a smaller body
const SHOULDER_SHIFT: Record<Side, number> = { far: -9, near: 11 }; // how far a twist carries the shoulders

/** Where the painted arms and weapons point: the channels of a figure at rest. */
export function restOf({ at, arms, legs, weapons, size }: Body) {
  const rest: Channels = { ...STANDING };
  for (const side of SIDES) {
    rest[`${side}Middle`] = (at.hips[0] - legs[side][2][0]) / size; // the step that brings a foot under the body
    const [shoulder, elbow, hand] = arms[side];
    rest[`${side}Aim`] = direction(shoulder, hand);
    rest[`${side}Reach`] = distance(shoulder, hand) / (distance(shoulder, elbow) + distance(elbow, hand));
    rest[`${side}Weapon`] = weapons[side]?.rests ?? -90;
  }
  return rest;
}

export function poseOf(given: Channels, body: Body) {
  const { at, size } = body;
  const channels =
    size === 1
      ? given
      : { ...given, ...Object.fromEntries(BODILY.map((name) => [name, given[name] * size])) };
  const pose = poseTrunk(channels, body);
  // Limbs are solved as if the body stood: jumps and falls carry them along.
  const { hips, chest } = worldOf(
    [
      { name: 'hips', at: at.hips },
      { name: 'chest', parent: 'hips', at: at.chest },
    ],
    { hips: pose.hips, chest: pose.chest },
  );
  for (const side of SIDES) poseLeg(pose, channels, body, hips, side);
  const farHand = poseArm(pose, channels, body, chest, 'far');
  const nearHand = poseArm(pose, channels, body, chest, 'near', farHand);
  const { painted, string } = body.weapons.far;
  if (string)
    poseBowstring(pose, channels, painted, string, [nearHand[0] - farHand[0], nearHand[1] - farHand[1]]);
  return pose;
}

function poseTrunk(channels: Channels, { at, lies }: Body) {
  const { breath, twist, lean, squash, power, pulse, rise } = channels;
  const facing = facingOf(channels.spin);
  return {
    // Lying down, half of its width is under a body's middle.
    body: {
      x: channels.slide,
      y: -rise - lies * Math.abs(Math.sin(radians(channels.topple))),
      turn: channels.topple,
      stretchX: (1 + squash * 0.6) * facing,
      stretchY: 1 - squash,
    },
    shadow: shadowOf(channels),
    hips: { x: channels.shift, y: channels.sink, turn: channels.hipTurn },
    chest: { turn: lean - channels.hipTurn },
    ribs: { stretchX: 1 + breath * 0.015, stretchY: 1 + breath * 0.035 },
    head: { x: lean * 0.08 + twist * 2, y: -breath * 2.2, turn: channels.nod - lean * 0.55 },
    face: { x: channels.gaze + twist * 1.5, y: channels.gazeUp },
    halo: {
      stretchX: 1 + pulse * 0.05,
      stretchY: 1 + pulse * 0.05,
      alpha: clamp(blend(0.8, 1, pulse), 0, 1),
    },
    orb: { stretchX: 0.4 + power * 0.9, stretchY: 0.4 + power * 0.9, alpha: clamp(power * 1.6, 0, 1) },
    // The hem keeps its height above the ground while the hips sink.
    skirt: {
      stretchY: clamp(
        1 - (channels.sink + Math.min(channels.nearLift, channels.farLift)) / -at.hips[1],
        0.6,
        1.04,
      ),
    },
  };
}

/** It stays on the ground, shrinks under a leap and lies under all of a fallen body. */
function shadowOf({ slide, shift, rise, topple }: Channels) {
  const fallen = Math.sin(radians(topple));
  const size = 1 - (clamp(rise, 0, 150) / 300) * (1 - Math.abs(fallen));
  return { x: slide + shift * 0.4 + fallen * 120, stretchX: size + Math.abs(fallen) * 0.6, stretchY: size };
}

/** The horizontal scale during a spin, kept away from 0: a flat figure seen edge-on would vanish for a frame. */
function facingOf(spin: number) {
  const width = Math.cos(radians(spin));
  return Math.sign(width || 1) * Math.max(0.3, Math.abs(width));
}

function poseLeg(pose: Pose, channels: Channels, { legs, at }: Body, hips: Matrix, side: Side) {
  const [hip] = legs[side];
  const root = transform(hips, [hip[0] - at.hips[0], hip[1] - at.hips[1]]);
  const foot = { step: channels[`${side}Step`], lift: channels[`${side}Lift`], toe: channels[`${side}Toe`] };
  [pose[`${side}Thigh`], pose[`${side}Shin`], pose[`${side}Foot`]] = standing(
    legs[side].slice(0, 3),
    root,
    channels.hipTurn,
    foot,
  );
}

function poseArm(
  pose: Pose,
  channels: Channels,
  { arms, at, weapons }: Body,
  chest: Matrix,
  side: Side,
  farHand?: Point,
) {
  const [shoulder, elbow, hand] = arms[side];
  const upper = distance(shoulder, elbow);
  const lower = distance(elbow, hand);
  const moved = { x: SHOULDER_SHIFT[side] * channels.twist, y: -channels.shrug - channels.breath * 2 };
  const root = transform(chest, [shoulder[0] - at.chest[0] + moved.x, shoulder[1] - at.chest[1] + moved.y]);
  const free = ahead(root, channels[`${side}Aim`], (upper + lower) * channels[`${side}Reach`]);
  const target = farHand && weapons.far.long ? onShaft(free, farHand, channels) : free;
  const { upperAngle, lowerAngle, end } = reachFor({ root, upper, lower }, target);
  const upperTurn = upperAngle - direction(shoulder, elbow);
  const lowerTurn = lowerAngle - direction(elbow, hand);
  const armTurn = turnTo(upperTurn, 0, channels.lean);
  pose[`${side}Arm`] = { ...moved, turn: armTurn };
  pose[`${side}Forearm`] = { turn: turnTo(lowerTurn, 0, upperTurn) };
  pose[`${side}Pauldron`] = { ...moved, turn: armTurn * 0.35 };
  const weapon = weapons[side];
  if (weapon)
    pose[`${side}Weapon`] = {
      ...slip(weapon, end, channels[`${side}Weapon`], lowerTurn),
      turn: turnTo(channels[`${side}Weapon`], weapon.painted, lowerTurn),
    };
  return end;
}

/** A shaft that meets the ground slides up through the hand. */
function slip({ butt }: HeldWeapon, hand: Point, angle: number, turned: number) {
  const below = butt ? hand[1] - Math.sin(radians(angle)) * butt : 0;
  if (below <= 0) return null;
  const [x, y] = ahead(
    [0, 0],
    angle - turned,
    Math.min(70, below / Math.max(0.3, -Math.sin(radians(angle)))),
  );
  return { x, y };
}

/** The near hand may leave its own way to hold the shaft of the far weapon. */
function onShaft(free: Point, farHand: Point, { grip, gripAt, farWeapon }: Channels): Point {
  const held = ahead(farHand, farWeapon + 180, gripAt);
  return [blend(free[0], held[0], grip), blend(free[1], held[1], grip)];
}

/** The drawn string follows the near hand, seen from the bow; the arrow lies between string and grip. */
function poseBowstring(pose: Pose, channels: Channels, painted: number, { nock }: Bowstring, [x, y]: Point) {
  const turned = radians(painted - channels.farWeapon);
  const held = [x * Math.cos(turned) - y * Math.sin(turned), x * Math.sin(turned) + y * Math.cos(turned)];
  const drawn: Point = [blend(nock[0], held[0], channels.string), blend(nock[1], held[1], channels.string)];
  const aim = direction(drawn, [12, 0]);
  const flight = ahead([0, 0], aim, channels.arrow * 420);
  pose.nock = { x: drawn[0] - nock[0], y: drawn[1] - nock[1] };
  pose.arrow = { x: flight[0], y: flight[1], turn: aim };
}
