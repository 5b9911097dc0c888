/** Death animations for monsters whose build's own doesn't suit them. */
import type { Motion } from '../rig/types';
import { key } from './named';

/**
 * One entry at 0 and none after it, so the eyes are closed from the first moment, and with `stays`
 * they remain so. The four falls below share this object; changing it in place would change them
 * all. It names a picture, so the monster's eyes need one called `shut`, as `eyesShown` gives. Up
 * is negative in the keys: with a height of 150, `onItsBack` lifts `all` to -150 * 0.5 - 84 = -159
 * while turning, lands at -150, bounces to -164 and settles at -150. `onItsSide` does likewise
 * with half the width.
 */
const SHUT: Motion['shows'] = { eyes: [[0, 'shut']] };

/** Thrown over, it comes down on its back and kicks once more. `height`: of what it then lies on. */
export const onItsBack = (height: number): Motion => ({
  lasts: 900,
  stays: true,
  shows: SHUT,
  keys: [
    key(0, {
      all: { turn: 0, y: 0, x: 0 },
      nearArm: { turn: 0 },
      farArm: { turn: 0 },
      nearFoot: { turn: 0 },
      farFoot: { turn: 0 },
    }),
    key(80, { all: { turn: -12, x: -14, y: -6 }, nearArm: { turn: 24 }, farArm: { turn: -24 } }),
    key(280, {
      all: { turn: -84, x: -26, y: -height * 0.5 - 84 },
      nearFoot: { turn: 14 },
      farFoot: { turn: -14 },
    }),
    key(470, {
      all: { turn: -176, x: -34, y: -height, tall: -0.08, wide: 0.06 },
      nearArm: { turn: -16 },
      farArm: { turn: 16 },
    }),
    key(550, {
      all: { turn: -190, y: -height - 14, tall: 0.02, wide: 0 },
      nearFoot: { turn: -16 },
      farFoot: { turn: 16 },
    }),
    key(640, { all: { turn: -174, y: -height, tall: 0 }, nearFoot: { turn: 12 }, farFoot: { turn: -10 } }),
    key(740, { all: { turn: -183 }, nearFoot: { turn: -8 }, farFoot: { turn: 10 } }),
    key(900, {
      all: { turn: -180, x: -34, y: -height },
      nearFoot: { turn: 4 },
      farFoot: { turn: -4 },
      nearArm: { turn: -10 },
      farArm: { turn: 10 },
    }),
  ],
});

/** Stiff as it is, it tips over. `half`: of its width, which is under it when it lies. */
export const onItsSide = (half: number): Motion => ({
  lasts: 900,
  stays: true,
  shows: SHUT,
  keys: [
    key(0, { all: { turn: 0, y: 0, x: 0 }, rune: { alpha: 0.85 } }),
    key(90, { all: { turn: -9, x: -8 }, rune: { alpha: 1 } }),
    key(220, { all: { turn: 6, x: -8 }, rune: { alpha: 0.2 } }),
    key(340, { all: { turn: -14, x: -6, y: -half * 0.2 }, rune: { alpha: 0 } }),
    key(540, { all: { turn: -90, x: 40, y: -half } }),
    key(620, { all: { turn: -82, y: -half - 6 } }),
    key(710, { all: { turn: -90, y: -half } }),
    key(780, { all: { turn: -87 } }),
    key(860, { all: { turn: -90, x: 40, y: -half } }),
  ],
});

/** A long neck sways, and then all of it comes down ahead. */
export const atFullLength: Motion = {
  lasts: 900,
  stays: true,
  shows: SHUT,
  keys: [
    key(0, {
      all: { x: 0 },
      body: { y: 0, turn: 0, tall: 0, wide: 0 },
      sway1: { turn: 0 },
      head: { turn: 0 },
    }),
    key(90, { all: { x: -14 }, body: { turn: -6 }, sway1: { turn: -28 }, head: { turn: -16 } }),
    key(260, { all: { x: -18 }, body: { turn: 3 }, sway1: { turn: -10 }, head: { turn: 18 } }),
    key(500, { body: { turn: 4, tall: -0.22, wide: 0.1 }, sway1: { turn: 64 }, head: { turn: 4 } }),
    key(580, { body: { tall: -0.16 }, sway1: { turn: 54 }, head: { turn: -10 } }),
    key(680, { body: { tall: -0.22 }, sway1: { turn: 64 }, head: { turn: 4 } }),
    key(900, { all: { x: -18 }, body: { turn: 4, tall: -0.22, wide: 0.1 }, sway1: { turn: 63 } }),
  ],
};

/** Sinks into the ground. */
export const sinking: Motion = {
  lasts: 900,
  stays: true,
  shows: SHUT,
  keys: [
    key(0, { body: { y: 0, tall: 0, wide: 0, turn: 0 }, sway1: { turn: 0 } }),
    key(90, { body: { tall: 0.08, wide: -0.04, turn: -6 }, sway1: { turn: -16 } }),
    key(300, { body: { tall: -0.2, wide: 0.06, turn: 0, y: 8 }, sway1: { turn: 12 } }),
    key(560, { body: { tall: -0.6, wide: 0.14, y: 22 }, sway1: { turn: -8 } }),
    key(900, { body: { tall: -0.78, wide: 0.2, y: 30 }, sway1: { turn: 0 } }),
  ],
};
