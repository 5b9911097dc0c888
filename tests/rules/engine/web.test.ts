import '../../helpers/display';
import { afterEach, expect, test, vi } from 'vitest';
import { LoaderManager } from '../../../src/core/data/LoaderManager';
import { Http } from '../../../src/core/net/Http';
import { Handler } from '../../../src/engine/Handler';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { writeVersions } from '../../../src/formats/dataFiles';

afterEach(() => vi.unstubAllGlobals());

test('every file carries its own version or that of all', () => {
  LoaderManager.initVersion(
    new ByteBuffer(
      writeVersions('9', [
        ['ui/a.atlas', '3'],
        ['ui/b.atlas', ''],
      ]),
    ),
  );
  expect(['ui/a.atlas', 'ui/b.atlas', 'ui/c.atlas', 'null path'].map(LoaderManager.getVersion)).toEqual([
    'ui/a.atlas?v=3',
    'ui/b.atlas?v=9',
    'ui/c.atlas?v=9',
    '',
  ]);
});

test.each([
  ['http://a', { a: 'x', b: 2 }, 'http://a?a=x&b=2'],
  ['http://a?m=1', { name: '云&b=3 ' }, 'http://a?m=1&name=%E4%BA%91%26b%3D3%20'],
  ['http://a', {}, 'http://a?'],
  ['http://a', undefined, 'http://a'],
])('parameters join the query of %s', (url, data, address) => {
  const fetch = vi.fn(async () => new Response('ok'));
  vi.stubGlobal('fetch', fetch);
  Http.send(url, data);
  expect(fetch).toHaveBeenCalledWith(address, expect.anything());
});

test.each([
  ['an answer', async () => new Response('{"code":1}'), ['completed', { code: 1 }]],
  ['an HTTP error', async () => new Response('{}', { status: 500 }), ['errored', 'answer 500']],
  ['no JSON', async () => new Response('<html>'), ['errored', expect.stringContaining('JSON')]],
  ['no connection', () => Promise.reject(new Error('offline')), ['errored', 'offline']],
])('%s runs one of the two handlers', async (_, fetch, told) => {
  vi.stubGlobal('fetch', fetch);
  const heard: unknown[] = [];
  const completed: Handler<[unknown]> = Handler.create(undefined, (answer) =>
    heard.push(['completed', answer]),
  );
  const errored: Handler<[string]> = Handler.create(undefined, (message) => heard.push(['errored', message]));
  Http.send('http://a', undefined, completed, 'get', 'json', errored);
  await vi.waitFor(() => expect(heard).toHaveLength(1));
  completed.run('late');
  errored.run('late');
  expect(heard).toEqual([told]);
});
