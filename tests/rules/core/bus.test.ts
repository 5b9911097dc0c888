import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { CDManager } from '../../../src/core/values/CDManager';
import { trace } from '../../../src/engine/diagnostics/trace';
import { time } from '../../../src/engine/time/time';

declare module '../../../src/core/EventEnum' {
  interface EventArgs {
    news: unknown[];
  }
}

test.each<[name: string, payload: unknown[], arguments_: unknown[]]>([
  ['nothing', [], []],
  ['0', [0], [0]],
  ['false', [false], [false]],
  ['an empty text', [''], ['']],
  ['a list, spread', [[1, ['a']]], [1, ['a']]],
  ['a list as one argument', [[['a']]], [['a']]],
])('a listener hears %s after its bound arguments', (_, payload, heard) => {
  const listener = { hear: vi.fn() };
  MessageManager.on('news', listener, listener.hear, ['bound']);
  MessageManager.event('news', ...(payload as [unknown]));
  MessageManager.off('news', listener, listener.hear);
  MessageManager.event('news');
  expect(listener.hear.mock.calls).toEqual([['bound', ...heard]]);
});

test('listeners hear at once and in their order, also of events within events, until they leave', () => {
  const log: string[] = [];
  const second = {
    hear(what: unknown) {
      log.push(`second ${what}`);
    },
  };
  const first = {
    hear(what: unknown) {
      log.push(`first ${what}`);
      if (what === 'a') MessageManager.event('news', 'b');
      else MessageManager.off('news', second, second.hear);
    },
  };
  MessageManager.on('news', first, first.hear);
  MessageManager.on('news', first, first.hear);
  MessageManager.on('news', second, second.hear);
  MessageManager.event('news', 'a');
  MessageManager.off('news', first, first.hear);
  expect(log).toEqual(['first a', 'first b']);
});

test('a listener that throws keeps the others from nothing, and is reported', () => {
  trace.write = () => {};
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const [broken, whole] = [vi.fn(() => expect.unreachable()), vi.fn()];
  for (const listener of [broken, whole]) MessageManager.on('news', listener, listener);
  MessageManager.event('news');
  for (const listener of [broken, whole]) MessageManager.off('news', listener, listener);
  expect([whole.mock.calls.length, report.mock.calls.length]).toEqual([1, 1]);
});

test('no event is called as a request to a screen', () => {
  const requests = [EventEnum.SHOW, EventEnum.HIDE, EventEnum.SWAP, EventEnum.JUMP, EventEnum.FLUSH_DATA];
  const names = Object.values(EventEnum);
  expect(new Set(names).size).toBe(names.length);
  expect(names.filter((name) => requests.some((request) => new RegExp(`UI${request}$`).test(name)))).toEqual(
    [],
  );
});

test('a cool-down runs from what was left of it', () => {
  const clock = vi.spyOn(time, 'now').mockReturnValue(1000);
  CDManager.setCD('skill', 5000, 3000);
  expect([CDManager.isReady('skill'), CDManager.surplusPercent('skill')]).toEqual([false, 0.6]);
  clock.mockReturnValue(2500);
  expect(CDManager.surplusPercent('skill')).toBe(0.3);
  clock.mockReturnValue(4000);
  expect([CDManager.isReady('skill'), CDManager.surplusPercent('skill')]).toEqual([true, 0]);
  expect([CDManager.isReady('other'), CDManager.surplusPercent('other')]).toEqual([true, 0]);
});
