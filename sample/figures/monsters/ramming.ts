/** How those strike who have neither fists nor wings: turtles and snakes throw their whole front ahead. */
import type { Motion } from '../rig/types';
import { livingMotions } from './heavy';
import { key } from './named';

/**
 * The keys stand in order of time already, so they need no `together`. The second rise is smaller
 * than the first, -1 against -2, which keeps the breathing from looking mechanical. After the key
 * at 2800 a stretch of 800 is left before the loop starts again with the values at 0.
 */
const wait: Motion = {
  lasts: 3600,
  loops: true,
  shows: {
    eyes: [
      [0, 'open'],
      [1500, 'shut'],
      [1600, 'open'],
    ],
  },
  keys: [
    key(0, { body: { y: 1, tall: 0 }, head: { x: 0, y: 0, turn: 0 }, sway1: { turn: 0 } }),
    key(900, { body: { y: -2, tall: 0.015 }, head: { x: 3, y: -3, turn: -3 }, sway1: { turn: 2 } }),
    key(1900, { body: { y: 1, tall: 0 }, head: { x: -4, y: 1, turn: 2 }, sway1: { turn: -1 } }),
    key(2800, { body: { y: -1, tall: 0.01 }, head: { x: 2, y: -1, turn: 0 }, sway1: { turn: 2 } }),
  ],
};

/**
 * The hit at 340 falls on the key where the lunge arrives, so the two must move together. Between
 * 200 and 265 it draws back only a little more, from -22 to -25, which holds the threat for a
 * moment; then it shoots to 56, a way of 81 in a time of 75. The head is keyed on top of that,
 * from -38 to 34, so it outruns the body.
 */
const attack: Motion = {
  lasts: 760,
  hits: 340,
  shows: {
    eyes: [
      [0, 'open'],
      [100, 'wide'],
      [580, 'open'],
    ],
  },
  keys: [
    key(200, {
      all: { x: -22 },
      body: { turn: -10, wide: -0.04, tall: 0.03 },
      head: { x: -34, turn: -14 },
      sway1: { turn: -26 },
    }),
    key(265, { all: { x: -25 }, head: { x: -38 }, sway1: { turn: -30 } }),
    key(340, {
      all: { x: 56, y: -8 },
      body: { turn: 9, wide: 0.07, tall: -0.05 },
      head: { x: 34, turn: 8 },
      sway1: { turn: 34 },
      nearFoot: { turn: 14 },
      farFoot: { turn: 14 },
    }),
    key(410, {
      all: { x: 60, y: 0 },
      body: { turn: 4, wide: 0, tall: 0 },
      head: { x: 22 },
      sway1: { turn: 24 },
      nearFoot: { turn: 0 },
      farFoot: { turn: 0 },
    }),
    key(580, { all: { x: 28 }, head: { x: 4, turn: 0 }, sway1: { turn: -5 } }),
  ],
};

/** Jumps and lands with all that it carries. */
const skill: Motion = {
  lasts: 1200,
  hits: 700,
  shows: {
    eyes: [
      [0, 'shut'],
      [240, 'wide'],
      [1020, 'open'],
    ],
  },
  keys: [
    key(220, { all: { tall: -0.12, wide: 0.08, y: 0 }, head: { x: -34, turn: 6 }, sway1: { turn: -16 } }),
    key(330, {
      all: { tall: 0.06, wide: -0.04, y: -30 },
      nearFoot: { turn: 20, y: 6 },
      farFoot: { turn: -20, y: 6 },
    }),
    key(540, { all: { y: -128, x: 18, tall: 0, wide: 0, turn: -12 }, head: { x: -40 }, sway1: { turn: -8 } }),
    key(610, { all: { y: -130, x: 26, turn: 6 } }),
    key(700, {
      all: { y: 0, x: 44, turn: 0, tall: -0.16, wide: 0.12 },
      head: { x: 26, turn: 0 },
      sway1: { turn: 26 },
      nearFoot: { turn: 0, y: 0 },
      farFoot: { turn: 0, y: 0 },
    }),
    key(790, { all: { tall: 0.04, wide: -0.02 }, head: { x: 12 } }),
    key(880, { all: { tall: 0, wide: 0, x: 44 }, sway1: { turn: 6 } }),
    key(1020, { all: { x: 24 }, head: { x: 0 } }),
  ],
};

/**
 * The head is thrown back further than the whole figure, -26 against -14, like a neck that gives
 * way. By 230 only 3 is left of either, and the eyes open just before, at 220.
 */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'shut'],
      [220, 'open'],
    ],
  },
  keys: [
    key(60, { all: { x: -14 }, body: { turn: -5 }, head: { x: -26, turn: -10 }, sway1: { turn: -16 } }),
    key(150, { all: { x: -11 }, body: { turn: 2 }, head: { x: -12, turn: 4 }, sway1: { turn: 6 } }),
    key(230, { all: { x: -3 }, head: { x: -3 } }),
  ],
};

/** Where it lacks a head to ram with, the whole upper half sways ahead. */
export const ramming = {
  wait,
  attack,
  skill,
  byattack: struck,
  die: livingMotions.die,
  move: livingMotions.move,
};
