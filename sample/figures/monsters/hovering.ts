/** Animations of floating monsters: they bob, lean into their movement and attack by ramming. */

import { blinks } from '../rig/blinks';
import type { Motion } from '../rig/types';
import { key } from './named';

/**
 * Negative is up, so HEIGHT - 14 is -44 and higher, while HEIGHT + 2 is -28 and lower. Motions in
 * the air count from this value; die leaves it behind and lands on plain numbers near 0, so
 * changing it lengthens the fall without moving the ground.
 */
const HEIGHT = -30;

/**
 * Four keys stand 800 apart, and the gap after 2400 leads back to the first. The figure bobs twice
 * per loop but sways once, to x 3 and then to -3, which keeps the two rises from looking alike.
 * The rune brightens at each rise.
 */
const wait: Motion = {
  lasts: 3200,
  loops: true,
  shows: {
    eyes: blinks(1700),
  },
  keys: [
    key(0, { all: { y: HEIGHT, x: 0 }, body: { turn: 0 }, rune: { alpha: 0.7 } }),
    key(800, { all: { y: HEIGHT - 14, x: 3 }, body: { turn: 3 }, rune: { alpha: 1 } }),
    key(1600, { all: { y: HEIGHT + 2, x: 0 }, body: { turn: 0 }, rune: { alpha: 0.6 } }),
    key(2400, { all: { y: HEIGHT - 11, x: -3 }, body: { turn: -3 }, rune: { alpha: 0.95 } }),
  ],
};

/** Swings back, rams, and is thrown up by its own blow. */
const attack: Motion = {
  lasts: 720,
  hits: 330,
  shows: {
    eyes: [
      [0, 'open'],
      [80, 'fierce'],
      [560, 'open'],
    ],
    mouth: [
      [0, 'rest'],
      [260, 'shout'],
      [480, 'rest'],
    ],
  },
  keys: [
    key(190, { all: { x: -34, y: HEIGHT - 22 }, body: { turn: -24, tall: 0.05, wide: -0.04 } }),
    key(260, { all: { x: -40, y: HEIGHT - 24 }, body: { turn: -28 }, rune: { alpha: 1 } }),
    key(330, { all: { x: 84, y: HEIGHT + 8 }, body: { turn: 24, tall: -0.07, wide: 0.08 } }),
    key(390, { all: { x: 88, y: HEIGHT + 4 }, body: { turn: 12, tall: 0.04, wide: -0.03 } }),
    key(490, { all: { x: 50, y: HEIGHT - 30 }, body: { turn: -14, tall: 0, wide: 0 } }),
    key(620, { all: { x: 8, y: HEIGHT - 8 }, body: { turn: 3 } }),
  ],
};

/** Climbs, turns once over and comes down on everybody. */
const skill: Motion = {
  lasts: 1200,
  hits: 720,
  shows: {
    eyes: [
      [0, 'shut'],
      [300, 'fierce'],
      [1020, 'open'],
    ],
    mouth: [
      [0, 'rest'],
      [640, 'shout'],
      [940, 'rest'],
    ],
  },
  keys: [
    key(0, { rune: { wide: 0, tall: 0 } }),
    key(200, {
      all: { y: HEIGHT + 14, x: -6 },
      body: { tall: -0.1, wide: 0.08, turn: 0 },
      rune: { alpha: 0.5 },
    }),
    key(430, {
      all: { y: HEIGHT - 86, x: 6 },
      body: { tall: 0.06, wide: -0.05, turn: -150 },
      rune: { alpha: 1 },
    }),
    key(600, {
      all: { y: HEIGHT - 96, x: 18 },
      body: { turn: -330, tall: 0, wide: 0 },
      rune: { wide: 0.5, tall: 0.5 },
    }),
    key(720, {
      all: { y: HEIGHT + 22, x: 52 },
      body: { turn: -352, tall: -0.12, wide: 0.12 },
      rune: { wide: 1.3, tall: 1.3 },
    }),
    key(800, {
      all: { y: HEIGHT + 6, x: 52 },
      body: { tall: 0.05, wide: -0.04 },
      rune: { alpha: 0.9, wide: 0.4, tall: 0.4 },
    }),
    key(960, { all: { y: HEIGHT - 16, x: 32 }, body: { tall: 0, wide: 0, turn: -366 } }),
    key(1200, { body: { turn: -360 } }),
  ],
};

/**
 * The blow throws the body back to turn -18, and it swings out in shrinking strokes of 9 and -4.
 * Eyes and mouth recover at 250, shortly before the end. No key brings x or turn fully to zero.
 */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'hurt'],
      [250, 'open'],
    ],
    mouth: [
      [0, 'hurt'],
      [250, 'rest'],
    ],
  },
  keys: [
    key(60, {
      all: { x: -24, y: HEIGHT - 8 },
      body: { turn: -18, wide: -0.06, tall: 0.05 },
      rune: { alpha: 0.2 },
    }),
    key(140, { all: { x: -22, y: HEIGHT - 2 }, body: { turn: 9, wide: 0, tall: 0 } }),
    key(230, { all: { x: -7 }, body: { turn: -4 } }),
  ],
};

/** Stops floating and drops to the ground. */
const die: Motion = {
  lasts: 900,
  stays: true,
  shows: {
    eyes: [
      [0, 'hurt'],
      [520, 'shut'],
    ],
    mouth: [[0, 'hurt']],
  },
  keys: [
    key(80, { all: { x: -22, y: HEIGHT - 18 }, body: { turn: -16 }, rune: { alpha: 0.9 } }),
    key(220, { all: { x: -26, y: HEIGHT - 12 }, body: { turn: 6 }, rune: { alpha: 0.2 } }),
    key(420, { all: { x: -28, y: 8 }, body: { turn: 15, tall: -0.1, wide: 0.08 }, rune: { alpha: 0 } }),
    key(500, { all: { y: -16 }, body: { turn: 18, tall: 0.02, wide: 0 } }),
    key(600, { all: { y: 8 }, body: { turn: 23, tall: -0.04, wide: 0.03 } }),
    key(680, { all: { y: 2 }, body: { turn: 21, tall: 0, wide: 0 } }),
    key(760, { all: { y: 7 }, body: { turn: 23 } }),
  ],
};

/**
 * Two bobs in one loop, between -30 and -42. The body leans forward throughout, most at the low
 * points.
 */
const move: Motion = {
  lasts: 900,
  loops: true,
  keys: [
    key(0, { all: { y: HEIGHT }, body: { turn: 9 } }),
    key(225, { all: { y: HEIGHT - 12 }, body: { turn: 6 } }),
    key(450, { all: { y: HEIGHT }, body: { turn: 10 } }),
    key(675, { all: { y: HEIGHT - 12 }, body: { turn: 6 } }),
  ],
};

/** Hovering is how it rests. */
export const HOVERING_REST = { 'all.y': HEIGHT, 'rune.alpha': 0.7 };

/**
 * A figure using these must offer the eyes open, fierce, shut and hurt, and the mouths rest, shout
 * and hurt. Skill ends with the body at -360, one whole turn, so it looks upright again without
 * unwinding.
 */
export const hovering = { wait, attack, skill, byattack: struck, die, move };
