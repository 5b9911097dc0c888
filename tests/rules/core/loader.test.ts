import '../../helpers/display';
import { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LoaderManager } from '../../../src/core/data/LoaderManager';
import { Image } from '../../../src/engine/controls/Image';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Handler } from '../../../src/engine/Handler';
import { Loader } from '../../../src/engine/pictures/Loader';
import { timer } from '../../../src/engine/time/time';

const heard: unknown[] = [];
const hear = () => Handler.create(undefined, (content?: unknown) => heard.push(content));
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  heard.length = 0;
  trace.write = (text) => heard.push(text);
  vi.stubGlobal('fetch', async (url: string, { signal, priority }: RequestInit) => {
    await Promise.resolve();
    signal?.throwIfAborted();
    return { ok: true, text: async () => `${url} ${priority}` };
  });
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('a load hands over its content, at once when it is cached', async () => {
  LoaderManager.load('a.txt', hear());
  await settled();
  LoaderManager.load('a.txt', hear());
  expect(heard).toEqual(['a.txt auto', 'a.txt auto']);
});

test('a file that is not to be cached, or was cancelled, is not kept', async () => {
  LoaderManager.load('b.txt', hear(), undefined, 'text', 0, false);
  await settled();
  LoaderManager.load('c.txt', hear());
  LoaderManager.cancelLoadByUrl('c.txt');
  await settled();
  expect(heard).toEqual(['b.txt high', undefined]);
  expect(['b.txt', 'c.txt'].map(LoaderManager.getRes)).toEqual([undefined, undefined]);
});

test('a file that is lost on its way is asked for again, one that the server lacks is not', async () => {
  vi.useFakeTimers();
  const answers: Record<string, (() => Promise<Response>)[]> = {
    'slope.map': [
      () => Promise.reject(new Error('another network')),
      async () => new Response('', { status: 502 }),
      async () => new Response('grid'),
    ],
    'none.map': [async () => new Response('', { status: 404 })],
  };
  vi.stubGlobal('fetch', (url: string) => answers[url].shift()!());
  for (const url of Object.keys(answers)) LoaderManager.load(url, hear(), undefined, 'text');
  await vi.runAllTimersAsync();
  expect(heard).toEqual(["Can't load none.map: answer 404", undefined, 'grid']);
});

test('a picture that failed is fetched again, as long as its control wants it', async () => {
  const fetch = vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
  const [panel, gone] = [new Image(), new Image()];
  panel.skin = 'other/panel.png';
  gone.skin = 'other/gone.png';
  await settled();
  gone.destroy();
  fetch.mockClear().mockResolvedValue(Texture.WHITE);
  timer.step(5000);
  await settled();
  expect(panel.texture).toBe(Texture.WHITE);
  expect(fetch.mock.calls).toEqual([['other/panel.png']]);
});
