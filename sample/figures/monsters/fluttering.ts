/** How winged ones move: they hop, spread their wings before a blow and peck. */

import { blinks } from '../rig/blinks';
import type { Motion } from '../rig/types';
import { key, together } from './named';

/**
 * The pose at 0 matters beyond this loop: `creature` takes it from `wait` as the rest pose, so it
 * names the body, head and both wings. Head poses are written twice, as at 1080 and 1700, to hold
 * them; the turn then happens within 80 ms. Without the repeats the head would drift slowly from
 * one side to the other.
 */
const stand: Motion = {
  lasts: 3000,
  loops: true,
  shows: { eyes: blinks(1300) },
  keys: together([
    key(0, { body: { y: 0, turn: 0 }, head: { turn: 0, x: 0 }, nearWing: { turn: 0 }, farWing: { turn: 0 } }),
    key(600, { body: { y: -3 }, nearWing: { turn: 4 } }),
    key(1000, { head: { turn: 0, x: 0 } }),
    // Birds look by jerks.
    key(1080, { head: { turn: -9, x: -3 } }),
    key(1700, { body: { y: 1 }, head: { turn: -9, x: -3 }, nearWing: { turn: -3 } }),
    key(1780, { head: { turn: 6, x: 4 } }),
    key(2300, { head: { turn: 6, x: 4 }, body: { y: -2 } }),
    key(2380, { head: { turn: 0, x: 0 } }),
  ]),
};

/** Wings beat this many times in each round. */
const beats = (lasts: number, count: number, low = -26, high = 46) =>
  Array.from({ length: count * 2 }, (_, index) => {
    // Even keys are high and odd ones low, so a round starts high and ends on a low key, ready to
    // wrap. `beats(2400, 4)` gives eight keys 300 apart: 46 at 0, -26 at 300, up to -26 at 2100.
    // There is none at 2400, since the loop returns to the key at 0.
    const turn = index % 2 ? low : high;
    // The far wing swings a tenth less: 41.4 when the near one is at 46, -23.4 when it is at -26.
    return key((lasts * index) / (count * 2), { nearWing: { turn }, farWing: { turn: turn * 0.9 } });
  });

/**
 * Its keys at 0 put `all` at -34 with the wings high, and that becomes the rest pose of those who
 * fly. The body's keys fall on multiples of 600, when the wings are high again, and it sways right
 * in the first half and left in the second.
 */
const hover: Motion = {
  lasts: 2400,
  loops: true,
  shows: { eyes: blinks(1100) },
  keys: together(beats(2400, 4), [
    key(0, { all: { y: -34, x: 0 }, body: { turn: 0 }, head: { turn: 0 } }),
    key(600, { all: { y: -48, x: 4 }, body: { turn: 3 } }),
    key(1200, { all: { y: -34, x: 0 }, head: { turn: -4 } }),
    key(1800, { all: { y: -46, x: -4 }, body: { turn: -3 } }),
  ]),
};

/**
 * `hits` has the time of the key where the beak is thrown forward; move them together, or the blow
 * lands before or after the peck. It draws back to -20 by 250 and is at 62 only 80 ms later. There
 * are no keys at 0 or 720, because an attack starts and ends in the rest pose.
 */
const attack: Motion = {
  lasts: 720,
  hits: 330,
  shows: {
    eyes: [
      [0, 'open'],
      [80, 'fierce'],
      [560, 'open'],
    ],
  },
  keys: [
    key(180, {
      all: { x: -18, y: 0 },
      body: { turn: -20, y: 4 },
      head: { turn: -26, x: -10 },
      nearWing: { turn: 74 },
      farWing: { turn: 66 },
    }),
    key(250, {
      all: { x: -20, y: -10 },
      head: { turn: -32 },
      nearWing: { turn: 84 },
      farWing: { turn: 76 },
    }),
    key(330, {
      all: { x: 62, y: -18 },
      body: { turn: 22, y: 0 },
      head: { turn: 34, x: 20, y: 10 },
      nearWing: { turn: -34 },
      farWing: { turn: -30 },
      nearLeg: { turn: -30 },
      farLeg: { turn: -22 },
    }),
    key(400, {
      all: { x: 66, y: 0 },
      body: { turn: 16 },
      head: { turn: 22, x: 12, y: 6 },
      nearLeg: { turn: 0 },
      farLeg: { turn: 0 },
    }),
    key(520, {
      all: { x: 40, y: -20 },
      body: { turn: -6 },
      head: { turn: -6, x: 0, y: 0 },
      nearWing: { turn: 44 },
      farWing: { turn: 40 },
    }),
    key(640, { all: { x: 6, y: 0 }, body: { turn: 2 }, nearWing: { turn: -8 }, farWing: { turn: -6 } }),
  ],
};

/** Rises on its wings and throws a storm with them. */
const skill: Motion = {
  lasts: 1200,
  hits: 720,
  shows: {
    eyes: [
      [0, 'shut'],
      [260, 'fierce'],
      [1020, 'open'],
    ],
  },
  keys: [
    key(180, {
      all: { y: 0 },
      body: { y: 14, turn: 8 },
      head: { turn: 14 },
      nearWing: { turn: -26 },
      farWing: { turn: -20 },
    }),
    key(320, {
      all: { y: -60 },
      body: { y: -4, turn: -16 },
      nearWing: { turn: 80 },
      farWing: { turn: 70 },
      nearLeg: { turn: 20 },
      farLeg: { turn: 26 },
    }),
    key(430, { nearWing: { turn: -30 }, farWing: { turn: -26 }, all: { y: -96 } }),
    key(540, {
      nearWing: { turn: 86 },
      farWing: { turn: 76 },
      all: { y: -104, x: -8 },
      body: { turn: -24 },
      head: { turn: -18 },
    }),
    key(630, { nearWing: { turn: 94 }, farWing: { turn: 84 }, body: { turn: -26 } }),
    key(720, {
      nearWing: { turn: -44 },
      farWing: { turn: -40 },
      body: { turn: 20 },
      head: { turn: 20 },
      all: { y: -84, x: 26 },
    }),
    key(820, { nearWing: { turn: 30 }, farWing: { turn: 26 }, body: { turn: 10 } }),
    key(960, {
      all: { y: -20, x: 16 },
      nearWing: { turn: -20 },
      farWing: { turn: -16 },
      nearLeg: { turn: 0 },
      farLeg: { turn: 0 },
      head: { turn: 0 },
    }),
    key(1080, { all: { y: 0, x: 6 }, body: { y: 8, turn: 0 } }),
  ],
};

/**
 * Thrown back within 60 ms, then head, body and wings swing past the middle the other way before
 * they settle. The hurt eyes last until 250, when the body is almost back in place.
 */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'hurt'],
      [250, 'open'],
    ],
  },
  keys: [
    key(60, {
      all: { x: -20 },
      body: { turn: -14 },
      head: { turn: -22, x: -8 },
      nearWing: { turn: 50 },
      farWing: { turn: 44 },
    }),
    key(140, {
      all: { x: -18 },
      body: { turn: 4 },
      head: { turn: 10 },
      nearWing: { turn: -12 },
      farWing: { turn: -10 },
    }),
    key(230, { all: { x: -5 }, head: { turn: -3 } }),
  ],
};

/** Nose first into the ground; the tail follows later and stays up. `legs`: how much longer they are than usual. */
const fall = (legs: number): Motion => ({
  lasts: 900,
  stays: true,
  shows: {
    eyes: [
      [0, 'hurt'],
      [560, 'shut'],
    ],
  },
  keys: [
    key(80, {
      all: { x: -18, y: -14 },
      body: { turn: -18 },
      head: { turn: -24 },
      nearWing: { turn: 70 },
      farWing: { turn: 64 },
    }),
    key(260, {
      all: { x: -24, y: -4 },
      body: { turn: -6 },
      head: { turn: 8 },
      nearWing: { turn: 20 },
      farWing: { turn: 20 },
    }),
    key(440, {
      all: { x: -14, y: 0 },
      body: { turn: 46, y: 46 + legs },
      head: { turn: -6 },
      nearWing: { turn: 58 },
      farWing: { turn: -34 },
      nearLeg: { turn: 62, y: 26 + legs },
      farLeg: { turn: 74, y: 26 + legs },
    }),
    key(530, { body: { y: 34 + legs, turn: 36 }, head: { turn: -22 }, nearWing: { turn: 30 } }),
    key(630, {
      body: { y: 46 + legs, turn: 46 },
      head: { turn: -8 },
      nearWing: { turn: 50 },
      farWing: { turn: -26 },
    }),
    key(720, { nearLeg: { turn: 78 }, farLeg: { turn: 64 } }),
    key(900, {
      all: { x: -12, y: 0 },
      body: { y: 46 + legs, turn: 44 },
      nearWing: { turn: 54 },
      nearLeg: { turn: 70 },
      farLeg: { turn: 78 },
    }),
  ],
});

/**
 * One round is two hops, so a single hop takes 280 ms. The keys in `hop` are fractions of this, so
 * a new pace keeps their rhythm.
 */
const PACE = 560;

/**
 * The legs change places at half time: the near one goes from -22 to 22, and the wrap brings it
 * back. The body is at its highest at 140 and 420, between the two landings, and the head moves
 * against it, forward on the ground and back in the air.
 */
const hop: Motion = {
  lasts: PACE,
  loops: true,
  keys: [
    key(0, {
      all: { y: 0 },
      body: { turn: 4, y: 4 },
      head: { x: 6, turn: 0 },
      nearLeg: { turn: -22 },
      farLeg: { turn: 22 },
      nearWing: { turn: 0 },
    }),
    key(PACE / 4, { all: { y: -10 }, body: { y: -2 }, head: { x: -4 }, nearWing: { turn: 14 } }),
    key(PACE / 2, {
      all: { y: 0 },
      body: { turn: 4, y: 4 },
      head: { x: 6 },
      nearLeg: { turn: 22 },
      farLeg: { turn: -22 },
      nearWing: { turn: 0 },
    }),
    key((PACE * 3) / 4, { all: { y: -10 }, body: { y: -2 }, head: { x: -4 }, nearWing: { turn: 14 } }),
  ],
};

/**
 * A single beat a round, wider than in `hover`. The wings are high at 0 and low at 300, just when
 * `all` reaches -50, so the downstroke seems to lift it. `together` joins the two lists, which
 * have keys at the same times.
 */
const fly: Motion = {
  lasts: 600,
  loops: true,
  keys: together(beats(600, 1, -30, 56), [
    key(0, { all: { y: -38 }, body: { turn: 8 } }),
    key(300, { all: { y: -50 }, body: { turn: 5 } }),
  ]),
};

/**
 * Attack, skill and the answer to a blow are the same objects for all who use them; just the fall
 * is built anew. `legs` is added to how far body and legs drop: with 10 the body ends at 56
 * instead of 46.
 */
const blows = (legs: number) => ({ attack, skill, byattack: struck, die: fall(legs) });

/**
 * Gives the six motions that `creature` asks for; the idle one is added there from `wait`.
 * `flying` below passes 0 for the legs, and its fall still reaches the ground because `fall`
 * brings `all` to 0 by 440.
 */
export const fluttering = (legs: number) => ({ wait: stand, ...blows(legs), move: hop });
/** Those who are never seen on the ground. */
export const flying = { wait: hover, ...blows(0), move: fly };
