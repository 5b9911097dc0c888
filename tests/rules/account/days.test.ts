import '../../helpers/display';
import { expect, test } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { GameConfig } from '../../../src/core/GameConfig';
import { enter, seconds, setClock } from '../../helpers/playing';

const model = UserModel.instance;

test.each<[title: string, now: Parameters<typeof setClock>, day: number, left: number]>([
  ['the opening day before the opening', [2026, 3, 1, 8], 1, 57_600],
  ['its last second', [2026, 3, 1, 23, 59, 59], 1, 1],
  ['the midnight after it', [2026, 3, 2], 2, 86_400],
  ['a week later', [2026, 3, 8, 0, 0, 1], 8, 86_399],
])('%s', (_, now, day, left) => {
  model.openTime = seconds(2026, 3, 1, 23, 59);
  GameConfig.combineTime = seconds(2026, 3, 1, 12);
  setClock(...now);
  expect([model.openDays, model.combineDays, model.curDaySurplus]).toEqual([day, day, left]);
  expect(model.openTimes).toBe(86_400 * day - left);
});

test('no day has a number before the server told when it opened, nor one below 1', () => {
  enter();
  model.openTime = undefined;
  expect(model.openDays).toBeNaN();
  model.openTime = model.severTime + 3 * 86_400;
  expect(model.openDays).toBe(1);
});
