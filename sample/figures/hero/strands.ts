/** A hero's simulated cloth and hair: anchor, line and stiffness of each strand (see cloth.ts for the parameters). */
import { turnOf } from '../rig/bones';
import { shortestTurn } from '../rig/geometry';
import { strand } from '../rig/strands';
import type { Strand, World } from '../rig/types';
import { beside } from './body';
import { RIBBON_STRAND } from './drapery';
import { CAPE_STRAND, SCARF_STRAND } from './dress';
import { BACK_HAIR } from './hair';
import { headPoint } from './head';
import { HEADGEAR } from './headgear/headgear';
import type { Limbs, Look } from './types';
import { WEAPONS } from './weapons';

/**
 * The far skirt is stiffer and catches less wind than the near one, so the two don't swing as one
 * piece. The lantern has the lowest damping named here, no follow and the widest limit, so it
 * swings longest and most freely. Parameters a row leaves out are left to `strand`.
 */
const CLOTH = {
  skirtNear: { stiff: 110, damp: 11, wind: 1, limit: 40, half: 20 },
  skirtFar: { stiff: 130, damp: 12, wind: 0.7, limit: 40, half: 20 },
  sash: { damp: 8, follow: 0.4, wind: 2.4 },
  tassel: { stiff: 120, follow: 0.3, wind: 1.2, limit: 45 },
  train: { stiff: 70, follow: 0.4, hold: 0.6, wind: 1.2, limit: 45, backLimit: 20, half: 38 },
  cuff: { follow: 0.35, wind: 1.5, limit: 70 },
  cape: { stiff: 60, damp: 10, follow: 0.35, hold: 0.5, limit: 38, backLimit: 12, half: 36, drag: 2.4 },
  scarf: { stiff: 70, damp: 7, follow: 0.4, wind: 4, limit: 45, backLimit: 32 },
  ribbon: { stiff: 60, follow: 0.3, wind: 0.8, limit: 30, backLimit: 30, drag: 1 },
  lantern: { stiff: 70, damp: 3, follow: 0, limit: 80 },
};
const HAIR = {
  hair: { stiff: 80, damp: 8, follow: 0.75, wind: 1.6, limit: 55, half: 12 },
  locks: { stiff: 130, damp: 10, follow: 0.8, wind: 1.2, limit: 14, backLimit: 14 },
  plume: { stiff: 110, follow: 0.8, wind: 3, limit: 50 },
};

/**
 * The helpers leave false, undefined or an empty string in place of a strand the hero doesn't
 * have; the filter drops these, so it must come last.
 */
export const strandsOf = (look: Look, arms: Limbs): Strand[] =>
  [
    ...onHead(look),
    ...onBody(look),
    ...(look.dress === 'robe' ? onRobe(arms) : []),
    ...lantern(look, arms),
  ].filter((each) => !!each);

/**
 * A veil takes the place of the back hair under the same name `hair`, and gives a strand even to a
 * head whose hair has none. Without a veil, an empty list of points means no strand at all.
 */
function onHead(look: Look) {
  const hair = BACK_HAIR[look.backHair].strand;
  const { loose, strand: veil } = HEADGEAR[look.headgear];
  return [
    (veil || hair.length > 0) && strand('hair', 'head', (veil ?? hair).map(headPoint(look)), HAIR.hair),
    ['parted', 'bangs'].includes(look.fringe) &&
      strand(
        'locks',
        'head',
        [
          [-4, -246],
          [-8, -190],
        ],
        HAIR.locks,
      ),
    loose && strand('plume', 'head', loose.strand.map(headPoint(look)), HAIR.plume),
  ];
}

/**
 * The skirts, sash and tassel are made for every hero, robed or not. Cape, scarf and ribbon hang
 * on their colour: a look that names none gets no strand.
 */
function onBody(look: Look) {
  return [
    strand(
      'skirtNear',
      'skirt',
      [
        [-10, -130],
        [-34, -84],
        [-58, -30],
      ],
      { ...CLOTH.skirtNear, push: backMost },
    ),
    strand(
      'skirtFar',
      'skirt',
      [
        [16, -130],
        [34, -84],
        [52, -30],
      ],
      { ...CLOTH.skirtFar, push: foreMost },
    ),
    strand(
      'sash',
      'hips',
      [
        [2, -132],
        [-28, -92],
        [-54, -58],
      ],
      CLOTH.sash,
    ),
    strand(
      'tassel',
      'hips',
      [
        [10, -134],
        [12, -96],
        [14, -58],
      ],
      CLOTH.tassel,
    ),
    look.cape && strand('cape', 'chest', CAPE_STRAND, CLOTH.cape),
    look.scarf && strand('scarf', 'chest', SCARF_STRAND, CLOTH.scarf),
    look.ribbon && strand('ribbon', 'chest', RIBBON_STRAND, CLOTH.ribbon),
  ];
}

/**
 * Index 2 of an arm is the hand, so each cuff starts there and follows the forearm. The outer ends
 * are fixed points, drawn for the arms' resting pose.
 */
function onRobe({ near, far }: Limbs) {
  return [
    strand(
      'train',
      'skirt',
      [
        [-8, -132],
        [-62, -72],
        [-124, -28],
      ],
      { ...CLOTH.train, push: backMost },
    ),
    strand('farCuff', 'farForearm', [far[2], [104, -120]], CLOTH.cuff),
    strand('nearCuff', 'nearForearm', [near[2], [-104, -74]], CLOTH.cuff),
  ];
}

/**
 * `at` and `tip` are measured from the gripping hand at (0, 0), hence the move to the far hand.
 * Only the main weapon is asked; a pendant on the `offhand` gets no strand.
 */
function lantern(look: Look, { far }: Limbs) {
  const { pendant } = WEAPONS[look.weapon];
  return pendant
    ? [
        strand(
          'lantern',
          'farWeapon',
          [pendant.at, pendant.tip].map((point) => beside(far[2], point)),
          CLOTH.lantern,
        ),
      ]
    : [];
}

/** A striding leg pushes the cloth before it or behind it. */
const PUSH = 0.7;
/**
 * Measured against the hips, so that a body toppling as a whole doesn't push its own skirt.
 */
const legTurns = ({ hips, nearThigh, farThigh }: World) =>
  [nearThigh, farThigh].map((thigh) => shortestTurn(turnOf(thigh) - turnOf(hips)));
/**
 * The 0 keeps a leg from pulling cloth towards it. With thighs turned by 30 and -25 this gives 21
 * for the cloth behind, and `foreMost` gives -17.5 for the cloth in front; with both legs on one
 * side, the other cloth gets 0.
 */
const backMost = (world: World) => Math.max(0, ...legTurns(world)) * PUSH;
const foreMost = (world: World) => Math.min(0, ...legTurns(world)) * PUSH;
