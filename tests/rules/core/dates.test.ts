import { expect, test } from 'vitest';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { DateUtils } from '../../../src/core/values/DateUtils';

const seconds = (...date: [number, number, number, number?, number?, number?]) =>
  new Date(...date).getTime() / 1000;

test.each([
  ['Y-M-D h:m:s:S', '2024-3-5 07:08:09:23'],
  ['Y年M月D日 h:m', '2024年3月5日 07:08'],
  ['M/D Y Y', '3/5 2024 Y'],
])('the date as %s', (pattern, text) => {
  const date = new Date(2024, 2, 5, 7, 8, 9, 123);
  expect(DateUtils.dateFormat(pattern, date)).toBe(text);
  expect(DateUtils.dateFormat(pattern, date.getTime())).toBe(text);
});

test('no date gives no text', () => {
  expect([undefined, Number.NaN].map((date) => DateUtils.dateFormat('Y', date as number))).toEqual(['', '']);
});

test.each([
  ['h:m:s', 3725, '01:02:05'],
  ['h:m:s', 360_000, '100:00:00'],
  ['h:m:s', 3_600_000, '1000:00:00'],
  ['h:m:s', -5, '00:00:00'],
  ['m:s', 125, '02:05'],
  ['m:s', 7265, '121:05'],
  ['s', 75, '15'],
  ['d:h:m:s', 90_061, '01:01:01:01'],
  ['d日h时', 8_640_000, '100日00时'],
])('a span as %s: %i seconds', (pattern, span, text) => {
  expect(DateUtils.secondsFormat(pattern, span)).toBe(text);
});

test('a span in its largest unit', () => {
  for (const [id, text] of [
    [146, '分'],
    [147, '秒'],
    [184, '日'],
    [185, '时'],
  ] as const)
    LanguageManager.allLanguage.set(id, text);
  expect([30, 90, 3600, 90_000].map(DateUtils.floorDateFormat)).toEqual(['1秒', '1分', '1时', '1日']);
});

test('days end at the next midnight of the device', () => {
  expect(DateUtils.curDayHasTime(seconds(2024, 1, 29, 13, 5))).toBe(seconds(2024, 2, 1));
  expect(DateUtils.curDayHasTime(seconds(2024, 2, 1))).toBe(seconds(2024, 2, 2));
});

test('time left until a day of the year', () => {
  const now = seconds(2024, 11, 30, 12);
  const day = 86_400;
  expect(DateUtils.getSurplusTime(now, 12, 31)).toBe(day / 2);
  // The day itself counts to its end, a day that is over only when it comes again.
  expect(DateUtils.getTimeByMonthdaya(now, 12, 30)).toBe(day / 2);
  expect(DateUtils.getTimeByMonthdaya(now, 1, 1)).toBe(day * 2.5);
  expect(DateUtils.getTimeByMonthdaya(now, 6, 1)).toBe(0);
  expect(DateUtils.getTimeByMonthdaya(now, 6, 1, true)).toBe(seconds(2025, 5, 2) - now);
});
