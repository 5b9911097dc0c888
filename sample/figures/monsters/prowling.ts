/** How four-legged ones move: quick and low; their ears and tails say what they feel. */

import { blinks } from '../rig/blinks';
import type { Motion } from '../rig/types';
import { key, together } from './named';

/**
 * The keys at 0 give each channel used below a value to start from when the loop begins again.
 * `together` sorts the rows by time, so the body key at 2150 may stand after the ear keys at 2240.
 * The ears are keyed at 0 once more at 1980, which confines their twitch to the short stretch up
 * to 2240 instead of spreading it from the start of the loop. A `tall` of 0.02 is an addition:
 * `poseByName` makes it a stretch of 1.02. The two wisps start 6 apart in height, so they don't
 * move as one.
 */
const wait: Motion = {
  lasts: 3200,
  loops: true,
  shows: {
    eyes: blinks(1400),
  },
  keys: together([
    key(0, {
      body: { y: 1, turn: 0, tall: 0 },
      head: { y: 0, turn: 0 },
      nearEar: { turn: 0 },
      farEar: { turn: 0 },
      wisp: { y: 0, x: 0 },
      farWisp: { y: 6, x: 0 },
    }),
    key(560, { body: { y: -1.5, tall: 0.02 } }),
    key(760, { head: { y: -2, turn: -2 } }),
    key(800, { wisp: { y: -10, x: 5 }, farWisp: { y: -6, x: -4 } }),
    key(1500, { body: { y: 2, turn: 0.6, tall: 0 } }),
    key(1700, { head: { y: 1, turn: 3 }, wisp: { y: 2, x: 0 }, farWisp: { y: 8, x: 2 } }),
    key(1980, { nearEar: { turn: 0 }, farEar: { turn: 0 } }),
    key(2050, { nearEar: { turn: -16 } }),
    key(2130, { nearEar: { turn: 4 }, farEar: { turn: 12 } }),
    key(2240, { nearEar: { turn: 0 }, farEar: { turn: 0 } }),
    key(2150, { body: { y: -1, tall: 0.016 } }),
    key(2400, { head: { y: -1, turn: 0 }, wisp: { y: -8, x: -4 }, farWisp: { y: -4, x: 4 } }),
  ]),
};

/** Crouches, springs with one paw ahead, bites, hops back. */
const attack: Motion = {
  lasts: 720,
  hits: 310,
  shows: {
    eyes: [[0, 'open']],
    mouth: [
      [0, 'rest'],
      [230, 'bite'],
      [400, 'rest'],
    ],
  },
  keys: [
    key(170, {
      body: { x: -18, y: 20, turn: -3 },
      head: { y: 6, turn: 8 },
      nearEar: { turn: -22 },
      farEar: { turn: -14 },
      nearFore: { step: -6 },
      all: { x: 0, y: 0 },
    }),
    key(215, { body: { x: -20, y: 22 }, all: { x: 0, y: 0 } }),
    key(270, {
      all: { x: 34, y: -26 },
      body: { x: 4, y: 0, turn: -14 },
      nearFore: { step: 20, lift: 44, toe: -20 },
      farFore: { step: 14, lift: 22, toe: 10 },
      nearHind: { step: -16, lift: 0, toe: 26 },
      farHind: { step: -14, lift: 2, toe: 24 },
      head: { turn: -10 },
    }),
    key(320, {
      all: { x: 60, y: -10 },
      body: { x: 12, y: 2, turn: 4 },
      nearFore: { step: 44, lift: 18, toe: 26 },
      farFore: { step: 22, lift: 6 },
      head: { turn: 12, x: 8 },
      nearHind: { step: -12, lift: 8 },
      farHind: { step: -8, lift: 8 },
    }),
    key(390, {
      all: { x: 66, y: 0 },
      body: { x: 8, y: 12, turn: 5 },
      nearFore: { step: 30, lift: 0, toe: 0 },
      farFore: { step: 14, lift: 0 },
      nearHind: { step: 0, lift: 0, toe: 0 },
      farHind: { step: 0, lift: 0, toe: 0 },
      head: { turn: 8, x: 6, y: 4 },
    }),
    key(470, { all: { x: 64 }, body: { y: 8, turn: 2 }, head: { turn: 2 }, nearFore: { step: 26 } }),
    key(570, {
      all: { x: 30, y: -16 },
      body: { y: -2, turn: 5 },
      nearFore: { lift: 10, step: 6 },
      farFore: { lift: 12 },
      nearHind: { lift: 6 },
      farHind: { lift: 6 },
    }),
    key(660, {
      all: { x: 3, y: 0 },
      body: { y: 7, turn: 0 },
      nearFore: { lift: 0, step: 0 },
      farFore: { lift: 0 },
      nearHind: { lift: 0 },
      farHind: { lift: 0 },
      nearEar: { turn: -6 },
      farEar: { turn: -4 },
    }),
  ],
};

/** Bows, then throws the fire of its tails. */
const skill: Motion = {
  lasts: 1150,
  hits: 680,
  shows: {
    eyes: [
      [0, 'shut'],
      [420, 'open'],
    ],
    mouth: [
      [0, 'rest'],
      [640, 'bite'],
      [900, 'rest'],
    ],
  },
  keys: [
    key(0, { wisp: { alpha: 1 }, farWisp: { alpha: 1 } }),
    key(330, {
      body: { x: -12, y: 22, turn: 9 },
      head: { turn: 16, y: 12 },
      nearEar: { turn: -24 },
      farEar: { turn: -16 },
      wisp: { x: 20, y: -30, wide: 0.5, tall: 0.5 },
      farWisp: { x: -40, y: -30, wide: 0.5, tall: 0.5 },
      all: { x: 0 },
    }),
    key(560, {
      body: { x: -18, y: 10, turn: -12 },
      head: { turn: -16, y: -4 },
      wisp: { x: 70, y: -96, wide: 1.1, tall: 1.1 },
      farWisp: { x: -110, y: -70, wide: 1.1, tall: 1.1 },
      nearEar: { turn: -10 },
      farEar: { turn: -6 },
      all: { x: -6 },
    }),
    key(625, { body: { turn: -14 }, head: { turn: -18 }, wisp: { alpha: 1 }, farWisp: { alpha: 1 } }),
    key(690, {
      body: { x: 14, y: 10, turn: 8 },
      head: { turn: 10, x: 6 },
      wisp: { x: 240, y: 0, wide: 1.7, tall: 1.7 },
      farWisp: { x: 60, y: 60, wide: 1.7, tall: 1.7 },
      all: { x: 16 },
    }),
    key(760, {
      wisp: { x: 400, y: 60, alpha: 0 },
      farWisp: { x: 220, y: 110, alpha: 0 },
      body: { y: 14, turn: 9 },
    }),
    key(880, { body: { x: 12, y: 10, turn: 6 }, head: { turn: 4 }, all: { x: 14 } }),
    key(900, {
      wisp: { x: 0, y: 20, wide: -0.9, tall: -0.9, alpha: 0 },
      farWisp: { x: 0, y: 20, wide: -0.9, tall: -0.9, alpha: 0 },
    }),
  ],
};

/**
 * Negative x is backwards here, since `attack` leaps towards positive x. The blow pushes the whole
 * figure to -12 at 60 and to its furthest, -14, at 130, while the head has already swung from -14
 * over to 8, so the neck seems to whip. The near forepaw leaves the ground for the first key only
 * and is down again by 130. The last key, at 230, still holds small offsets, and the eyes open at
 * 250, so the look of pain lasts a little longer than the jolt.
 */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'hurt'],
      [250, 'open'],
    ],
    mouth: [
      [0, 'bite'],
      [200, 'rest'],
    ],
  },
  keys: [
    key(60, {
      all: { x: -12 },
      body: { x: -10, y: 6, turn: -8 },
      head: { turn: -14, x: -6 },
      nearEar: { turn: -26 },
      farEar: { turn: -18 },
      nearFore: { lift: 8 },
    }),
    key(130, {
      all: { x: -14 },
      body: { x: -11, y: 10, turn: -3 },
      head: { turn: 8, x: -3 },
      nearFore: { lift: 0 },
    }),
    key(230, { all: { x: -4 }, body: { x: -2, y: 4, turn: 1 }, head: { turn: 2 } }),
  ],
};

/** The hind legs go first, then the rest; the head comes down last and the ears after it. */
const die: Motion = {
  lasts: 900,
  stays: true,
  limpFrom: 260,
  shows: {
    // Shut eyes would say that it sleeps.
    eyes: [[0, 'hurt']],
    mouth: [
      [0, 'bite'],
      [160, 'rest'],
    ],
  },
  keys: [
    key(0, { wisp: { alpha: 1 }, farWisp: { alpha: 1 } }),
    key(70, {
      all: { x: -12 },
      body: { x: -8, y: -4, turn: -12 },
      head: { turn: -18 },
      nearFore: { lift: 16, step: 4 },
      nearEar: { turn: -26 },
      farEar: { turn: -18 },
    }),
    key(230, {
      all: { x: -16 },
      body: { y: 24, turn: -14 },
      head: { turn: -6 },
      nearFore: { lift: 0, step: 8 },
      wisp: { alpha: 0.5, y: 10 },
      farWisp: { alpha: 0.5, y: 10 },
    }),
    key(400, {
      body: { y: 38, turn: -10 },
      head: { turn: -12, y: 0 },
      nearFore: { step: 18 },
      farFore: { step: 14 },
      nearHind: { step: 10 },
      farHind: { step: 8 },
      wisp: { alpha: 0, y: 40 },
      farWisp: { alpha: 0, y: 40 },
    }),
    key(560, {
      body: { y: 51, turn: 2, tall: -0.06 },
      head: { turn: 4, y: 8 },
      nearFore: { step: 34 },
      farFore: { step: 30 },
    }),
    key(640, { body: { y: 47, turn: 1, tall: 0 }, head: { turn: 13, y: 24 } }),
    key(700, {
      body: { y: 50, turn: 2 },
      head: { turn: 19, y: 42 },
      nearEar: { turn: 14 },
      farEar: { turn: 16 },
    }),
    key(770, { head: { turn: 15, y: 28 }, nearEar: { turn: -14 }, farEar: { turn: -4 } }),
    key(860, { head: { turn: 18, y: 32 }, nearEar: { turn: -30 }, farEar: { turn: 10 }, body: { y: 51 } }),
    key(900, { body: { y: 51, turn: 2, x: -8 }, all: { x: -16 } }),
  ],
};

/** A trot: the paws of one diagonal move together. */
const PACE = 520;
/**
 * Each row is time, step, lift and toe for a paw without delay. From 0 to 260 the paw stays on the
 * ground and slides from 18 back to -18; then it lifts and swings forward. The delay shifts the
 * times and the remainder folds them into one `PACE`, which puts late rows first, hence the sort.
 * With a delay of 260 the times 0, 60, 260, 330, 430 become 260, 320, 0, 70, 170, and sorted 0,
 * 70, 170, 260, 320.
 */
const paw = (name: string, delay: number) =>
  [
    [0, 18, 0, -8],
    [60, 12, 0, 0],
    [260, -18, 0, 12],
    [330, -16, 12, 34],
    [430, 8, 18, 10],
  ]
    .map(([time, step, lift, toe]) => key((time + delay) % PACE, { [name]: { step, lift, toe } }))
    .sort(([one], [other]) => one - other);

/**
 * The second diagonal runs half a `PACE` behind the first, and each hind paw follows its partner
 * by 20, so the two don't land like one stiff piece. The body is low (y 2) at 0 and 260, just when
 * a forepaw comes down, and high (y -6) halfway between. So it bobs twice in a round but tilts
 * once, from 1 to -1. These keys are written as quarters of 520 and the rows in `paw` are fixed
 * too: whoever changes `PACE` must rescale both, or body and paws fall out of step.
 */
const move: Motion = {
  lasts: PACE,
  loops: true,
  keys: together([
    ...paw('nearFore', 0),
    ...paw('farHind', 20),
    ...paw('farFore', PACE / 2),
    ...paw('nearHind', PACE / 2 + 20),
    key(0, { body: { y: 2, turn: 1 }, head: { y: 2, turn: 2 } }),
    key(130, { body: { y: -6 }, head: { y: -2, turn: -1 } }),
    key(260, { body: { y: 2, turn: -1 }, head: { y: 2, turn: 2 } }),
    key(390, { body: { y: -6 }, head: { y: -2, turn: -1 } }),
  ]),
};

/**
 * The keys are the names by which a motion is asked for, so `struck` goes out as `byattack`.
 * `wait` and `move` loop; `attack` and `skill` carry the moment at which they hit, 310 of 720 and
 * 680 of 1150; `die` alone is marked to stay in its last pose. A new moment for a hit must move
 * together with the lunge or the throw that is keyed around it.
 */
export const prowling = { wait, attack, skill, byattack: struck, die, move };
