/** Puts a hero together: body, strands, layers and the ways to move. */
import type { Figure } from '../rig/types';
import { armsOf } from './arms';
import { poseOf, restOf } from './bearing';
import { bladeTrails, bodyBones } from './body';
import { HALO_AT } from './drapery';
import { legsOf } from './dress';
import { headPoint, headSize, NECK } from './head';
import { layersOf } from './layers';
import { motionsOf, stanceOf } from './motions';
import { strandsOf } from './strands';
import type { Body, Look } from './types';
import { WEAPONS } from './weapons';

/**
 * One set of places for all heroes; what differs from look to look enters through the other fields
 * of the body.
 */
const AT: Body['at'] = { hips: [2, -128], chest: [2, -140], neck: NECK, face: [4, -236], halo: HALO_AT };

export function heroFigure(look: Look): Figure {
  const { near, far } = legsOf(look);
  const body: Body = {
    at: AT,
    size: 1,
    lies: 32,
    arms: armsOf(look),
    legs: { near: near.joints, far: far.joints },
    weapons: weaponsOf(look),
  };
  const strands = strandsOf(look, body.arms);
  const trails = bladeTrails(body);
  // Where both name the same channel, the stance wins, because it is spread last. `motionsOf` gets
  // this merged result, so motions and figure start from one rest.
  const rest = { ...restOf(body), ...stanceOf(look) };
  return {
    portrait: [...headPoint(look)([3, -268]), 158 * headSize(look)],
    bones: bodyBones(body, strands, trails),
    strands,
    trails,
    layers: layersOf(look, body, strands, trails),
    rest,
    // Keeps hold of the very body from which the bones were made, so pose and bones agree on the
    // joints.
    pose: (channels) => poseOf(channels, body),
    motions: motionsOf(look, rest),
  };
}

/** A weapon is painted upright unless it mostly hangs. */
function weaponsOf(look: Look): Body['weapons'] {
  // The entries are copied, so `painted` doesn't end up in the shared `WEAPONS`. Without an
  // `offhand`, `near` stays empty; a dagger there gets 115, anything else -90.
  const far = WEAPONS[look.weapon];
  const near = look.offhand && WEAPONS[look.offhand];
  return {
    far: { ...far, painted: -90 },
    near: near && { ...near, painted: look.offhand === 'dagger' ? 115 : -90 },
  };
}
