/**
 * How heroes move. A motion is a list of key poses; a channel is interpolated between the keys that name it, and stays
 * at rest when none does. Angles: 0 ahead, 90 down, -90 up. Times in milliseconds. The channels are explained in
 * bearing.ts.
 */

import { blinks } from '../rig/blinks';
import type { Channels, KeyPose, Motion } from '../rig/types';
import { attacks } from './attacks';
import { skills } from './skills';
import type { Fights, Look, Side } from './types';

/**
 * A channel left out of a row is missing, not zero: `thrust` names only sink and farWeapon. The
 * motions below calculate with rest.lean, rest.farAim, rest.nearAim, rest.nearReach and others, so
 * the `rest` they get must hold numbers for those too, or the sums turn into NaN. By the angles
 * above, farWeapon -86 is a weapon held almost upright, while nearWeapon 115 points down and a
 * little backwards.
 */
const STANCES: Record<Fights, Channels> = {
  dagger: {
    sink: 10,
    lean: 5,
    farAim: 32,
    farReach: 0.9,
    farWeapon: -28,
    nearAim: 118,
    nearReach: 0.95,
    nearWeapon: 115,
  },
  shield: { sink: 7, farAim: 40, farReach: 0.8, nearAim: 128, nearReach: 0.72, nearWeapon: -108 },
  thrust: { sink: 3, farWeapon: -86 },
  // Ready to mow: so a reaper isn't taken for a lancer, who stands to attention.
  swing: { sink: 8, lean: 3, farAim: 34, farReach: 0.86, farWeapon: -52 },
  shot: { sink: 3, farWeapon: -86 },
  cast: { sink: 3 },
};

/**
 * Later spreads win channel by channel: the row for the way of fighting, then the sword, then the
 * hero's own stance. A `dagger` look that holds a sword keeps sink 10, but farAim goes from 32 to
 * 42 and farWeapon from -28 to -42; a stance of its own that names farWeapon replaces even that.
 * The result is a new object, so the shared table stays as it is.
 */
export const stanceOf = (look: Look) => ({
  ...STANCES[look.fights],
  ...(look.weapon === 'sword' && { farWeapon: -42, farAim: 42 }),
  ...look.stance,
});

/** Two breaths, the second shallower; the glance and the shift of weight keep it from ticking like a clock. */
const wait = (rest: Channels): Motion => ({
  lasts: 3200,
  loops: true,
  shows: { eyes: blinks(1080, 2760) },
  keys: [
    [
      0,
      {
        breath: 0,
        sink: rest.sink,
        lean: rest.lean,
        nod: 0,
        shift: 0,
        gaze: 0,
        pulse: 0,
        farAim: rest.farAim,
        nearAim: rest.nearAim,
        farWeapon: rest.farWeapon,
        nearWeapon: rest.nearWeapon,
      },
    ],
    [620, { breath: 1, sink: rest.sink - 3, lean: rest.lean - 1.4 }],
    [
      780,
      {
        nod: -2,
        farAim: rest.farAim - 6,
        nearAim: rest.nearAim + 5,
        farWeapon: rest.farWeapon - 2,
        nearWeapon: rest.nearWeapon + 4,
        pulse: 1,
      },
    ],
    [1500, { breath: 0.05, sink: rest.sink + 1.5, shift: 3, lean: rest.lean + 1 }],
    [
      1700,
      {
        nod: 2,
        gaze: 0,
        farAim: rest.farAim + 2,
        nearAim: rest.nearAim - 2,
        farWeapon: rest.farWeapon + 1.6,
        nearWeapon: rest.nearWeapon - 2,
        pulse: 0.2,
      },
    ],
    [2000, { gaze: 1.8 }],
    [2250, { breath: 0.75, sink: rest.sink - 1.8, lean: rest.lean - 0.8 }],
    [2420, { nod: -1, farAim: rest.farAim - 4, farWeapon: rest.farWeapon - 0.8, pulse: 0.8 }],
    [2700, { gaze: 1.8 }],
  ],
});

/** Waiting, and telling something: the free hand comes up twice, the head agrees. */
const talk = (rest: Channels): Motion => ({
  lasts: 3200,
  loops: true,
  shows: { eyes: blinks(620, 2300) },
  keys: [
    [
      0,
      {
        breath: 0,
        sink: rest.sink,
        nod: 0,
        lean: rest.lean,
        gaze: 0,
        nearAim: rest.nearAim,
        nearReach: rest.nearReach,
        farAim: rest.farAim,
        farWeapon: rest.farWeapon,
      },
    ],
    [420, { nod: 3, nearAim: rest.nearAim - 10 }],
    [
      700,
      {
        breath: 0.9,
        sink: rest.sink - 3,
        nod: -2.5,
        lean: rest.lean - 1.5,
        nearAim: rest.nearAim - 34,
        nearReach: rest.nearReach * 0.92,
        gaze: 1,
      },
    ],
    [1050, { nod: 1.5, nearAim: rest.nearAim - 26 }],
    [1320, { nod: -1, nearAim: rest.nearAim - 36, farAim: rest.farAim - 4, farWeapon: rest.farWeapon - 1.5 }],
    [
      1800,
      {
        breath: 0,
        sink: rest.sink + 1,
        nod: 2,
        lean: rest.lean + 1,
        nearAim: rest.nearAim - 2,
        nearReach: rest.nearReach,
        gaze: 0,
      },
    ],
    [2500, { breath: 0.8, sink: rest.sink - 2, nod: -1.5, farAim: rest.farAim }],
  ],
});

/**
 * Sorts the array it is given, in place, so pass only a freshly built one, as both callers do.
 * Keys of equal time may stand side by side: in `walk` they name different channels.
 */
const inOrder = (keys: KeyPose[]) => keys.sort(([one], [other]) => one - other);

/** One stride of a foot under the body; the other does the same half a round later. */
const STRIDE = 640;
/**
 * `step` is the distance ahead of the foot's middle. The foot lands at 37, slides back under the
 * body to -27 by 330, then lifts and swings forward. Its lift is 0 in the keys from 0 to 330, just
 * over half of the 640, so with the other foot half a round later there is one on the ground at
 * each moment. Keep that stretch above 320 and all times below STRIDE.
 */
const FEET: [time: number, foot: { step: number; lift: number; toe: number }][] = [
  [0, { step: 37, lift: 0, toe: -14 }],
  [70, { step: 29, lift: 0, toe: 0 }],
  [330, { step: -27, lift: 0, toe: 8 }],
  [400, { step: -36, lift: 8, toe: 34 }],
  [470, { step: -18, lift: 17, toe: 30 }],
  [550, { step: 22, lift: 13, toe: 2 }],
  [615, { step: 39, lift: 3, toe: -16 }],
];

/**
 * Only the step is moved by `middle`, the place about which this foot swings in the hero's stance;
 * lift and toe are the same for both feet. The side becomes part of the channel names, as in
 * farStep or nearToe, so the two feet never write to the same channel.
 */
function walkingFoot(side: Side, middle: number, delay: number) {
  // The remainder wraps late keys round to the start of the loop. With a delay of 320 the key at
  // 330 lands at 650 % 640 = 10, and the one at 0 lands at 320.
  const keys = FEET.map(
    ([time, { step, lift, toe }]): KeyPose => [
      (time + delay) % STRIDE,
      { [`${side}Step`]: middle + step, [`${side}Lift`]: lift, [`${side}Toe`]: toe },
    ],
  );
  // For the delayed foot the wrapped times come out as 320, 390, 10, 80, 150, 230, 295, hence the
  // sorting.
  return inOrder(keys);
}

/**
 * The body bobs twice a round, once for each foot: lowest at 60 and 380, soon after a landing, and
 * highest at 210 and 530. The arms swing against the legs: at 0 the near foot is ahead and the
 * near arm back at 100 + armSwing, at 320 the reverse. The near arm swings about 100, whatever its
 * angle at rest, while the far arm and its weapon move around their rest. `lean` has a single key
 * and so stays at 5.
 */
const walk = (rest: Channels, armSwing: number): Motion => ({
  lasts: STRIDE,
  loops: true,
  keys: inOrder([
    ...walkingFoot('near', rest.nearMiddle, 0),
    ...walkingFoot('far', rest.farMiddle, STRIDE / 2),
    ...[0, STRIDE / 2].flatMap((start): KeyPose[] => [
      [start + 60, { sink: 9, nod: 2.5 }],
      [start + 210, { sink: 1, nod: -1.5 }],
    ]),
    [
      0,
      {
        twist: -0.7,
        lean: 5,
        nearAim: 100 + armSwing,
        nearReach: 0.92,
        farAim: rest.farAim - 8,
        farWeapon: rest.farWeapon + 4,
      },
    ],
    [
      STRIDE / 2,
      {
        twist: 0.7,
        nearAim: 100 - armSwing,
        nearReach: 0.9,
        farAim: rest.farAim + 10,
        farWeapon: rest.farWeapon - 3,
      },
    ],
  ]),
});

/**
 * The blow throws the body back within 60 ms, and the shift peaks at -16 by 130 while the head
 * whips from -8 to 7. Lean, sink and shift are fixed values, so a crouching hero and an upright
 * one are thrown into the same pose; only the arms and the far weapon start from the stance. The
 * face recovers at 250, shortly before the end.
 */
const struck = (rest: Channels): Motion => ({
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
    [
      60,
      {
        shift: -14,
        slide: -10,
        lean: -15,
        sink: 6,
        nod: -8,
        twist: 0.6,
        nearAim: rest.nearAim - 26,
        farAim: rest.farAim - 24,
        farWeapon: rest.farWeapon + 10,
        squash: 0.03,
      },
    ],
    [130, { shift: -16, slide: -13, lean: -11, sink: 9, nod: 7, farWeapon: rest.farWeapon + 4 }],
    [230, { shift: -3, slide: -4, lean: 2, sink: 4, nod: 2 }],
  ],
});

/** Thrown back, the knees give, then the ground comes up; the blow bounces once through the body. */
const fall = (rest: Channels): Motion => ({
  lasts: 900,
  stays: true,
  limpFrom: 330,
  shows: {
    eyes: [
      [0, 'hurt'],
      [640, 'shut'],
    ],
    mouth: [[0, 'hurt']],
  },
  keys: [
    [
      70,
      {
        shift: -14,
        lean: -16,
        sink: 4,
        nod: -10,
        twist: 0.6,
        nearAim: rest.nearAim - 40,
        farAim: rest.farAim - 30,
        rise: 0,
        topple: 0,
      },
    ],
    [
      230,
      {
        shift: -6,
        lean: 6,
        sink: 26,
        nod: 14,
        nearAim: 95,
        farAim: 70,
        farReach: 0.9,
        topple: 3,
        farWeapon: rest.farWeapon,
      },
    ],
    [
      330,
      { topple: -6, sink: 30, lean: 0, nod: 4, pulse: 0, nearLift: 0, farLift: 0, farToe: 0, nearToe: 0 },
    ],
    [
      580,
      {
        topple: -88,
        rise: 2,
        lean: -8,
        sink: 10,
        nod: -14,
        nearAim: 40,
        farAim: 20,
        farWeapon: -94,
        slide: 20,
        pulse: -4,
        farLift: 40,
        nearLift: 16,
        farToe: 20,
        nearToe: 14,
      },
    ],
    [620, { rise: -2, nearAim: 70, farAim: 60 }],
    [690, { topple: -80, rise: 8, nod: 10, lean: 2, nearAim: 44, farLift: 22, nearLift: 4 }],
    [780, { topple: -87, rise: 0, nearAim: 84, nod: -6, farLift: 32, farAim: 92 }],
    [
      900,
      {
        topple: -87,
        rise: 0,
        nod: -3,
        lean: 0,
        shift: 0,
        sink: 8,
        nearAim: 78,
        farAim: 88,
        farWeapon: -94,
        slide: 24,
        nearReach: 0.8,
        farLift: 30,
        nearLift: 6,
        farToe: 16,
        nearToe: 10,
      },
    ],
  ],
});

/**
 * The keys of the result are the names by which movements are asked for, and they depend on
 * `role`, so code that plays them must know which kind of figure it has.
 */
export function motionsOf(
  look: Pick<Look, 'fights' | 'dress' | 'role'>,
  rest: Channels,
): Record<string, Motion> {
  // Shared by both sets of names. A robe narrows the swing of the near arm to between 88 and 112;
  // other dress lets it go from 74 to 126.
  const attack = attacks[look.fights](rest),
    walking = walk(rest, look.dress === 'robe' ? 12 : 26);
  // `idle_1` means two things: for the player's own figure it is the quiet `wait`, for all others
  // it is `talk`. This set has neither a skill nor a death, so `skills` and `fall` are not called
  // for it.
  if (look.role) return { idle_1: wait(rest), walk_1: walking, attack_1: attack, byattack_1: struck(rest) };
  return {
    wait: wait(rest),
    attack,
    skill: skills[look.fights](rest),
    byattack: struck(rest),
    die: fall(rest),
    idle_1: talk(rest),
    move: walking,
  };
}
