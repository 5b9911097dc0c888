import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, get, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { createGunzip, inflateSync } from 'node:zlib';
import { afterAll, beforeAll, expect, it } from 'vitest';
import versions from '../../../sample/makers/version';
import { serveFile } from '../../../server/web';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { readVersions } from '../../../src/formats/dataFiles';

const root = mkdtempSync(join(tmpdir(), 'files-'));
const server = createServer(async (rq, rs) => {
  if (!(await serveFile([join(root, 'public')], rq, rs))) rs.writeHead(404).end();
});

beforeAll(async () => {
  mkdirSync(join(root, 'public/data'), { recursive: true });
  writeFileSync(join(root, 'secret.data'), 'secret');
  for (const file of ['version.data', 'data/a.data', '.made.json'])
    writeFileSync(join(root, 'public', file), 'lamp '.repeat(100));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});
afterAll(() => {
  server.close();
  rmSync(root, { recursive: true });
});

/** Asks as no browser would: with the path as it stands. */
const ask = (path: string) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    get({ port, path, headers: { 'accept-encoding': 'gzip' } }, resolve).on('error', reject);
  });

it('packs files, and lets browsers keep what is asked for by version', async () => {
  const { 'version.data': list } = await versions.make(null, join(root, 'public'));
  const version = readVersions(new ByteBuffer(inflateSync(list))).files.get('data/a.data');
  const answer = await ask(`/data/a.data?v=${version}`);
  expect(answer.headers['cache-control']).toContain('immutable');
  expect(await text(answer.pipe(createGunzip()))).toBe('lamp '.repeat(100));
  for (const path of ['/data/a.data', '/data/a.data?v=12345678901', `/version.data?v=${version}`])
    expect((await ask(path)).headers['cache-control'], path).toBe('no-cache');
});

it('shows nothing outside its folders, and nothing hidden', async () => {
  for (const path of [
    '/../secret.data',
    '/%2e%2e/secret.data',
    '/data/..%2f..%2fsecret.data',
    '/.made.json',
    '/%ff',
  ])
    expect((await ask(path)).statusCode, path).toBe(404);
});
