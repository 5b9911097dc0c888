/**
 * How heavy ones move, be they boulders, bells or jars: late, with both fists, and they die by falling apart. They
 * have feet, a body, a head, eyes, something that glows (`rune`), and arms with fists.
 */
import type { Motion } from '../rig/types';
import { drop, key, together } from './named';

/**
 * Movement spreads outward from the body: it rises at 820, head and arms follow at 1020, and the
 * fists at 1240. A second wave runs at 1900, 2120 and 2300, and a last one starts at 2700 without
 * the fists. The rune is brightest when the body is highest and dims as it sinks. The first key
 * sets every channel that a later key touches, and there is no key at 3600, so the loop has to
 * find its way back to that first pose. Give any channel added later a value at 0 too. The blink
 * lasts from 1300 to 1420.
 */
const wait: Motion = {
  lasts: 3600,
  loops: true,
  shows: {
    eyes: [
      [0, 'open'],
      [1300, 'shut'],
      [1420, 'open'],
    ],
  },
  keys: [
    key(0, {
      body: { y: 2, turn: 0 },
      head: { y: 0, turn: 0 },
      rune: { alpha: 0.7 },
      nearArm: { turn: 0 },
      farArm: { turn: 0 },
      nearFist: { turn: 0 },
      farFist: { turn: 0 },
    }),
    key(820, { body: { y: -4 }, rune: { alpha: 1 } }),
    key(1020, { head: { y: -4, turn: -1.5 }, nearArm: { turn: 4 }, farArm: { turn: -3 } }),
    key(1240, { nearFist: { turn: 5 }, farFist: { turn: -5 } }),
    key(1900, { body: { y: 2, turn: 1 }, rune: { alpha: 0.65 } }),
    key(2120, { head: { y: 1, turn: 2.5 }, nearArm: { turn: -1 }, farArm: { turn: 2 } }),
    key(2300, { nearFist: { turn: -2 }, farFist: { turn: 3 } }),
    key(2700, { body: { y: -2, turn: 0.5 }, rune: { alpha: 0.95 } }),
    key(2900, { head: { y: -2, turn: 0 }, nearArm: { turn: 2 }, farArm: { turn: -1 } }),
  ],
};

/** Both fists go up behind the head and come down together; the near one makes a full turn, so it ends at 360. */
const attack: Motion = {
  lasts: 800,
  hits: 390,
  shows: {
    eyes: [
      [0, 'open'],
      [80, 'wide'],
      [640, 'open'],
    ],
  },
  keys: [
    key(220, {
      body: { turn: -9, y: -2 },
      head: { turn: 5 },
      nearArm: { turn: 140, x: 6, y: -14 },
      nearFist: { turn: 18 },
      farArm: { turn: -130, y: -14 },
      farFist: { turn: -14 },
      rune: { alpha: 1 },
    }),
    key(310, {
      body: { turn: -13, y: -4 },
      head: { turn: 8 },
      nearArm: { turn: 152, x: 10, y: -18 },
      nearFist: { turn: 10 },
      farArm: { turn: -146, y: -18 },
      farFist: { turn: -8 },
      all: { x: -6 },
    }),
    key(390, {
      body: { turn: 15, y: 14 },
      head: { turn: -6, y: 4 },
      nearArm: { turn: 292, x: 44, y: 4 },
      nearFist: { turn: -16 },
      farArm: { turn: -32, x: 4, y: 4 },
      farFist: { turn: -14 },
      all: { x: 22, tall: -0.05, wide: 0.03 },
    }),
    key(460, {
      body: { turn: 17, y: 11 },
      head: { turn: 2, y: 6 },
      nearFist: { turn: -14 },
      farFist: { turn: -8 },
      all: { x: 24, tall: 0.01, wide: 0 },
    }),
    key(570, {
      body: { turn: 13, y: 10 },
      nearArm: { turn: 300, x: 42 },
      farArm: { turn: -28 },
      all: { x: 22, tall: 0 },
    }),
    key(800, { nearArm: { turn: 360 } }),
  ],
};

/** Jumps, hangs for a moment and comes down with all its weight. */
const skill: Motion = {
  lasts: 1200,
  hits: 660,
  shows: {
    eyes: [
      [0, 'shut'],
      [240, 'wide'],
      [980, 'open'],
    ],
  },
  keys: [
    key(240, {
      all: { tall: -0.1, wide: 0.06, y: 0 },
      body: { y: 12, turn: 3 },
      head: { y: 8, turn: 4 },
      nearArm: { turn: 14 },
      farArm: { turn: -14 },
      rune: { alpha: 1 },
    }),
    key(330, { all: { tall: 0.06, wide: -0.03, y: -26 }, body: { y: -6 } }),
    key(520, {
      all: { y: -118, tall: 0, wide: 0, x: 10 },
      body: { turn: -8, y: -6 },
      head: { turn: 8, y: -6 },
      nearArm: { turn: 120, x: 4, y: -12 },
      farArm: { turn: -120, y: -12 },
      nearFoot: { y: 12, turn: 14 },
      farFoot: { y: 18, turn: 10 },
    }),
    key(580, { all: { y: -122, x: 16 }, nearArm: { turn: 138 }, farArm: { turn: -136 } }),
    key(660, {
      all: { y: 0, x: 26, tall: -0.13, wide: 0.08 },
      body: { turn: 10, y: 18 },
      head: { turn: -5, y: 10 },
      nearArm: { turn: 296, x: 42 },
      farArm: { turn: -26 },
      nearFist: { turn: -18 },
      farFist: { turn: -16 },
      nearFoot: { y: 0, turn: 0 },
      farFoot: { y: 0, turn: 0 },
    }),
    key(740, { all: { tall: 0.03, wide: -0.01, y: 0 }, body: { y: 4 }, head: { y: -4 } }),
    key(820, {
      all: { tall: 0, wide: 0, x: 26 },
      body: { turn: 11, y: 10 },
      head: { y: 3, turn: 0 },
      nearArm: { turn: 300, x: 38 },
      farArm: { turn: -22 },
    }),
    key(960, { body: { turn: 9, y: 8 }, all: { x: 22 }, nearArm: { turn: 304 } }),
    key(1200, { nearArm: { turn: 360 } }),
  ],
};

/** So heavy that a blow only rattles it. */
const struck: Motion = {
  lasts: 300,
  shows: {
    eyes: [
      [0, 'shut'],
      [220, 'open'],
    ],
  },
  keys: [
    key(50, {
      all: { x: -7 },
      body: { turn: -5, x: -4 },
      head: { turn: -9, x: -5 },
      nearArm: { turn: 10 },
      farArm: { turn: 9 },
      rune: { alpha: 0.3 },
    }),
    key(110, {
      all: { x: -5 },
      body: { turn: 2, x: 2 },
      head: { turn: 6, x: 3 },
      nearArm: { turn: -4 },
      farArm: { turn: -5 },
    }),
    key(180, { body: { turn: -1.5, x: -1 }, head: { turn: -3, x: -1 }, rune: { alpha: 1 } }),
    key(240, { head: { turn: 1 }, body: { turn: 0.5 } }),
  ],
};

/** The light goes out, then nothing holds the stones. */
const die: Motion = {
  lasts: 900,
  stays: true,
  shows: {
    eyes: [
      [0, 'wide'],
      [90, 'shut'],
    ],
  },
  keys: together(
    [
      key(0, { rune: { alpha: 0.8 }, eyes: { alpha: 1 }, mouth: { alpha: 1 } }),
      key(80, { all: { x: -8 }, body: { turn: -5 }, rune: { alpha: 1 } }),
      key(150, { rune: { alpha: 0.2 } }),
      key(210, { rune: { alpha: 0.7 }, eyes: { alpha: 0.9 }, mouth: { alpha: 0.9 } }),
      key(300, { rune: { alpha: 0 }, eyes: { alpha: 0 }, mouth: { alpha: 0 }, all: { x: -10 } }),
    ],
    [
      key(260, { body: { turn: 0, y: 0 } }),
      key(430, { body: { y: 26, turn: 4 } }),
      key(490, { body: { y: 18, turn: 9 } }),
      key(570, { body: { y: 27, turn: 13 } }),
      key(640, { body: { y: 25 } }),
      key(720, { body: { y: 27, turn: 13 } }),
    ],
    drop('head', 250, 560, { y: 100, x: 94, turn: 66, bounce: 20 }),
    drop('nearArm', 200, 470, { y: 50, x: -22, turn: -40 }),
    drop('farArm', 220, 500, { y: 34, x: 20, turn: 34 }),
    [
      key(240, { nearFist: { turn: 0 }, farFist: { turn: 0 } }),
      key(520, { nearFist: { turn: 58, y: -14 }, farFist: { turn: -64, y: -18 } }),
      key(620, { nearFist: { turn: 50 }, farFist: { turn: -56 } }),
      key(700, { nearFist: { turn: 56 }, farFist: { turn: -62 } }),
    ],
  ),
};

/**
 * Two steps of 500 each. At 0 the near foot is 12 ahead and the far foot 12 behind; at 250 the far
 * foot passes at height 20 while the near one slides back along the ground; at 500 they have
 * changed places, and the second half mirrors the first. The body sinks to 3 when both feet are
 * down and rises to -5 in passing, shifting to -5 or 7 sideways. The slight squash at 60 and 560
 * follows each landing. Both arms swing the same way, not against each other. Keep the halves
 * matched when changing one, since the end runs into the key at 0.
 */
const move: Motion = {
  lasts: 1000,
  loops: true,
  keys: [
    key(0, {
      nearFoot: { x: 12, y: 0, turn: 0 },
      farFoot: { x: -12, y: 0, turn: 0 },
      body: { y: 3, turn: 3, x: 2 },
      head: { turn: -2, y: 2 },
      nearArm: { turn: 10 },
      farArm: { turn: 10 },
      all: { tall: 0 },
    }),
    key(60, { all: { tall: -0.02 } }),
    key(160, { all: { tall: 0 } }),
    key(250, {
      farFoot: { x: 2, y: -20, turn: 10 },
      body: { y: -5, turn: 0, x: -5 },
      head: { turn: 1, y: -2 },
      nearFoot: { x: 0 },
    }),
    key(500, {
      nearFoot: { x: -12, y: 0, turn: 0 },
      farFoot: { x: 12, y: 0, turn: 0 },
      body: { y: 3, turn: 3, x: 2 },
      head: { turn: -2, y: 2 },
      nearArm: { turn: -10 },
      farArm: { turn: -12 },
    }),
    key(560, { all: { tall: -0.02 } }),
    key(660, { all: { tall: 0 } }),
    key(750, {
      nearFoot: { x: 2, y: -20, turn: 10 },
      body: { y: -5, turn: 0, x: 7 },
      head: { turn: 1, y: -2 },
      farFoot: { x: 0 },
    }),
  ],
};

/** The glow and the face go out when they die. */
export const HEAVY_REST = { 'rune.alpha': 0.85, 'eyes.alpha': 1, 'mouth.alpha': 1 };

/**
 * The reaction to a blow goes under the name byattack. Both attack and skill take the near arm
 * round to 360 in their last key, which looks the same as 0, so the arm doesn't spin back. In
 * skill the hit at 660 coincides with all.y returning from -122 to 0; move one and the other must
 * follow. In die the rune flickers from 1 to 0.2 to 0.7 and is out at 300, while the body's own
 * fall reaches its first low point at 430. Only die has stays, as the others lead back to a living
 * pose.
 */
export const heavyMotions = { wait, attack, skill, byattack: struck, die, move };

/** The living don't fall apart: they sit down, and whoever has a shell draws in its head. */
const slump: Motion = {
  lasts: 900,
  stays: true,
  shows: { eyes: [[0, 'shut']] },
  keys: [
    key(0, { rune: { alpha: 0.85 }, eyes: { alpha: 1 }, head: { alpha: 1, x: 0, wide: 0, tall: 0 } }),
    key(90, {
      all: { x: -16 },
      body: { turn: -12, y: -6 },
      nearArm: { turn: 30 },
      farArm: { turn: -30 },
      head: { x: 6 },
    }),
    key(260, { all: { x: -20 }, body: { turn: 4, y: 4 }, nearArm: { turn: -10 }, farArm: { turn: 10 } }),
    key(430, {
      body: { turn: 0, y: 25 },
      nearArm: { turn: -34 },
      farArm: { turn: 34 },
      nearFoot: { x: -14, turn: -10 },
      farFoot: { x: 14, turn: 10 },
      rune: { alpha: 0 },
      head: { x: -14 },
    }),
    key(520, { body: { y: 19 }, head: { x: -34, wide: -0.3, tall: -0.2 } }),
    key(620, { body: { y: 25 }, nearArm: { turn: -30 }, farArm: { turn: 30 } }),
    key(900, { head: { x: -44, wide: -0.4, tall: -0.3 } }),
  ],
};

/**
 * The spread comes first so that slump replaces the inherited die; the other way round, the
 * stones' death would win. The remaining five motions are the same objects as in heavyMotions, so
 * editing one changes both tables. Slump lasts 900 and stays, like the death it replaces. The body
 * drops to 25 at 430, springs back to 19 at 520 and settles at 25 by 620, while the feet slide 14
 * apart to either side. The head goes on shrinking until 900, ending at x -44 with wide -0.4 and
 * tall -0.3.
 */
export const livingMotions = { ...heavyMotions, die: slump };
