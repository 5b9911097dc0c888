import { expect, test, vi } from 'vitest';
import { firstAnswers } from '../../../src/core/net/firstAnswers';
import { waitSign } from '../../../src/engine/browser/waitSign';
import { timer } from '../../../src/engine/time/time';

const [LIST, COUNTS, OTHER] = [60000, 60001, 60002];
const screen = {};

test.each<[string, () => void]>([
  [
    'all answers are there',
    () => {
      firstAnswers.heard(LIST);
      expect(waitSign.end).not.toHaveBeenCalled();
      firstAnswers.heard(COUNTS);
    },
  ],
  ['the screen closes', () => firstAnswers.end(screen)],
  ['no answer comes', () => timer.step(10_000)],
])('the wait sign of a screen that has opened goes when %s', (_, happens) => {
  const begin = vi.spyOn(waitSign, 'begin').mockClear();
  const end = vi.spyOn(waitSign, 'end').mockClear();
  firstAnswers.asked(OTHER);
  firstAnswers.during(screen, () => {
    firstAnswers.asked(LIST);
    firstAnswers.asked(COUNTS);
  });
  expect(begin.mock.calls).toEqual([[screen]]);
  firstAnswers.heard(OTHER);
  happens();
  expect(end.mock.calls).toEqual([[screen]]);
});
