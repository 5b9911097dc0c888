/**
 * What every two-legged figure has, whoever wears it: joints, the bones on them, the light behind its blades.
 * A body: { at: { hips, chest, neck, face, halo }, arms, legs: { far, near }, weapons: { far, near }, size, lies }
 */
import { placed } from '../../art/kit/brush';
import { ahead } from '../rig/bones';
import { direction, placement, transform } from '../rig/geometry';
import { withStrands } from '../rig/strands';
import { trailOf } from '../rig/trail';
import type { Bone, Ctx, Point, Strand, Trail } from '../rig/types';
import type { Body, Dyed, HeldWeapon, Limbs, Side } from './types';

const SIDES: Side[] = ['far', 'near'];
const LIMBS: Record<string, string> = {
  Thigh: 'hips',
  Shin: 'Thigh',
  Foot: 'Shin',
  Arm: 'chest',
  Forearm: 'Arm',
};

export function bodyBones(body: Body, strands: Strand[], trails: Trail[]) {
  const { at, arms, weapons } = body;
  const bones: Bone[] = [
    { name: 'root', at: [0, 0] },
    { name: 'shadow', parent: 'root', at: [0, 0] },
    { name: 'body', parent: 'root', at: [0, 0] },
    { name: 'hips', parent: 'body', at: at.hips },
    { name: 'skirt', parent: 'hips', at: at.hips },
    { name: 'chest', parent: 'hips', at: at.chest },
    { name: 'ribs', parent: 'chest', at: at.chest },
    { name: 'head', parent: 'chest', at: at.neck },
    { name: 'face', parent: 'head', at: at.face },
    { name: 'halo', parent: 'chest', at: at.halo },
    ...SIDES.flatMap((side) => limbBones(body, side)),
    { name: 'farWeapon', parent: 'farForearm', at: arms.far[2] },
    { name: 'orb', parent: 'nearForearm', at: orbAt(arms) },
  ];
  if (weapons.near) bones.push({ name: 'nearWeapon', parent: 'nearForearm', at: arms.near[2] });
  if (weapons.far.string) {
    const nock = beside(arms.far[2], weapons.far.string.nock);
    bones.push({ name: 'nock', parent: 'farWeapon', at: nock }, { name: 'arrow', parent: 'nock', at: nock });
  }
  return [...withStrands(bones, strands), ...trails.flatMap((trail) => trail.ghosts)];
}

function limbBones({ arms, legs }: Body, side: Side) {
  const joints: Record<string, Point> = {
    Thigh: legs[side][0],
    Shin: legs[side][1],
    Foot: legs[side][2],
    Arm: arms[side][0],
    Forearm: arms[side][1],
  };
  const limbs = Object.entries(LIMBS).map(([joint, parent]) => ({
    name: side + joint,
    parent: parent in LIMBS ? side + parent : parent,
    at: joints[joint],
  }));
  return [...limbs, { name: `${side}Pauldron`, parent: 'chest', at: joints.Arm }];
}

/** Magic floats before the fingers. */
export const orbAt = ({ near: [, elbow, hand] }: Limbs) => ahead(hand, direction(elbow, hand), 26);

export const beside = ([x, y]: Point, [moveX, moveY]: Point): Point => [x + moveX, y + moveY];

/** The two ends of every blade, where they are painted. */
export function bladeTrails({ arms, weapons }: Body) {
  return SIDES.flatMap((side) => {
    const weapon = weapons[side];
    if (!weapon?.edge) return [];
    const hand = arms[side][2];
    const place = placement({ x: hand[0], y: hand[1], turn: weapon.painted + 90 });
    const edge = weapon.edge.map((point) => transform(place, point));
    return [trailOf(`${side}Trail`, `${side}Weapon`, hand, edge, weapon.eager)];
  });
}

export function inHand([x, y]: Point, { painted, paint }: HeldWeapon, look: Dyed) {
  return (ctx: Ctx) => placed(ctx, { x, y, turn: painted + 90 }, () => paint(ctx, look));
}
