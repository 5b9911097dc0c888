/** The motions of the games of chance: they must end, and on what was won. */
import { expect, it } from 'vitest';
import { Chase, type Course } from '../../../src/economy/chance/Chase';
import { Reels } from '../../../src/economy/chance/Reels';
import { timer } from '../../../src/engine/time/time';

const FRAME = 1000 / 60;
const hunt = { cells: 18, turn: 60, end: 120 };
const wheel = { cells: 8, turn: 50, end: 100 };
const hall = { cells: 25, turn: 60, end: 120, leaps: true };

/** Runs one chase after another for ten seconds each, and answers for each its steps and where it landed. */
function run(course: Course, targets: number[], frame = FRAME) {
  let steps = 0;
  let landed: number[] = [];
  const chase = new Chase(
    course,
    () => steps++,
    (cell) => landed.push(cell),
  );
  return targets.map((target) => {
    [steps, landed] = [0, []];
    chase.start(target);
    for (let time = 0; time < 10_000; time += frame) timer.step(frame);
    return [steps, ...landed];
  });
}

it.each<[string, Course, number[], number[][]]>([
  [
    'the hunt runs on to its target',
    hunt,
    [1, 2],
    [
      [126, 1],
      [127, 2],
    ],
  ],
  [
    'a second spin starts where the first ended',
    wheel,
    [6, 2],
    [
      [101, 6],
      [108, 2],
    ],
  ],
  [
    'the hall leaps onto its target',
    hall,
    [25, 1],
    [
      [121, 25],
      [121, 1],
    ],
  ],
  ['an unknown cell starts nothing', wheel, [0, 9], [[0], [0]]],
])('%s', (_, course, targets, expected) => expect(run(course, targets)).toEqual(expected));

it('on a slow machine the light arrives as soon, with fewer pictures on its way', () =>
  expect(run(hunt, [1, 2], 12 * FRAME)).toEqual([
    [126, 1],
    [127, 2],
  ]));

it('the reels stop on the digits of each amount, from wherever they stand', () => {
  const reels = new Reels();
  const shown = [7, 10, 99_999, 12_345, 67_801, 11_111, 0, 130_000].map((amount) => {
    reels.start(amount);
    for (let frame = 0; frame < 800 && reels.turning; frame++) reels.step();
    return reels.turning ? 'turning' : reels.offsets.map((y) => ((-102 - y) / 98) % 10).join('');
  });
  expect(shown).toEqual(['00007', '00010', '99999', '12345', '67801', '11111', '00000', '99999']);
});
