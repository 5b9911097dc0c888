import { expect, test } from 'vitest';
import { StringUtils } from '../../../src/core/values/StringUtils';
import { Tools } from '../../../src/core/values/Tools';

test.each([
  [0, -1, 8, 0],
  [1, -1, 8, 1],
  [1, 0, 8, 2],
  [1, 1, 8, 3],
  [0, 1, 8, 4],
  [-1, 1, 8, 5],
  [-1, 0, 8, 6],
  [-1, -1, 8, 7],
  [0, 0, 8, 2],
  [2, -5, 8, 0],
  [2, -1, 8, 1],
  [-1, 0, 4, 3],
  [1, 0, 360, 90],
  [0, -1, 360, 0],
  [-0.001, -1, 360, 0],
])('the offset (%d, %d) of %i directions is %i', (dx, dy, count, direction) => {
  expect(Tools.getDirByDistance(dx, dy, count)).toBe(direction);
  expect(Tools.getDirByPoint(7, 9, 7 + dx, 9 + dy, count)).toBe(direction);
});

test('distances count diagonal steps once; an offset keeps its length', () => {
  expect(Tools.getDistance(0, 0, 3, -5)).toBe(5);
  const offset = Tools.getPointByDistance(10, 10, 13, 6, 10);
  expect([offset.x, offset.y]).toEqual([expect.closeTo(6), expect.closeTo(-8)]);
  expect(Tools.getPointByDistance(1, 1, 1, 1, 10)).toEqual({ x: 0, y: 10 });
});

test('what a player wrote stays text inside a rich text', () => {
  expect(StringUtils.color(StringUtils.escape('<a href="x">&\'</a>'), '#ff0000')).toBe(
    '<font color="#ff0000">&lt;a href=&quot;x&quot;&gt;&amp;&#39;&lt;/a&gt;</font>',
  );
});

test('values go to their places, also where they hold places or signs of their own', () => {
  expect(StringUtils.replace('{1}战胜{0}，{0}逃跑了{2}', '$&{1}', 5)).toBe('5战胜$&{1}，$&{1}逃跑了{2}');
});

test('lists written as texts', () => {
  expect(StringUtils.cutString('1*2*3,4', ',', '*')).toEqual([['1', '2', '3'], ['4']]);
  expect(StringUtils.cutString('', ',', '*')).toEqual([['']]);
  expect(StringUtils.cutStringToNum('12-7, -3x-y', ',', '-')).toEqual([
    [12, 7],
    [0, 3, 0],
  ]);
});

test('padding and endings', () => {
  expect([7, 123].map((value) => StringUtils.fillStr(value, '00'))).toEqual(['07', '23']);
  expect(StringUtils.fillStr('abc', '')).toBe('abc');
  expect(['a/b.c.png', 'none'].map(StringUtils.getSuffix)).toEqual(['png', 'none']);
});
