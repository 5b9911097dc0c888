/**
 * Whatever a server or a disk makes of messages and data files, the client drops what it can't read and goes on.
 * The samples are fixed; `FRAMES=100000 FILES=10000` makes them long.
 */
import { zlibSync } from 'fflate';
import { beforeAll, expect, test } from 'vitest';
import { buildArchive, readSheets } from '../../../sample/data/archive';
import { recordClasses } from '../../../sample/data/recordClasses';
import { ByteUtils } from '../../../src/core/data/ByteUtils';
import { GameConfig } from '../../../src/core/GameConfig';
import { Global } from '../../../src/core/Global';
import { ClientSocket } from '../../../src/core/net/ClientSocket';
import { trace } from '../../../src/engine/diagnostics/trace';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { readVersions, writeVersions } from '../../../src/formats/dataFiles';
import { type Readable, readTable } from '../../../src/formats/record';

type Reply = (new () => Readable) & { id: number; fields: object };

const FRAMES = Number(process.env.FRAMES ?? 3000);
const FILES = Number(process.env.FILES ?? 60);

const modules = import.meta.glob<Record<string, unknown>>('../../../src/protocol/*.ts', { eager: true });
const replies = Object.values(modules)
  .flatMap((module) => Object.values(module))
  .filter((one): one is Reply => typeof one === 'function' && 'id' in one && 'fields' in one);

let state = 1;
/** Chance that repeats: a whole number below `end`. */
function below(end: number): number {
  state = (Math.imul(state, 1103515245) + 12345) >>> 0;
  return Math.floor((state / 2 ** 32) * end);
}

/** Mostly small numbers, so that lists have few items. */
const someBytes = (length: number) =>
  Uint8Array.from({ length }, () => (below(3) ? 0 : below(8) ? below(5) : below(256)));

/** Bytes changed, cut off or added. */
function damage(bytes: Uint8Array, from: number): Uint8Array<ArrayBuffer> {
  const changed = new Uint8Array(below(3) ? bytes.length : from + below(bytes.length - from + 9));
  changed.set(bytes.subarray(0, changed.length));
  for (let times = below(6); times > 0; times--)
    changed[from + below(Math.max(1, changed.length - from))] = below(3) ? below(256) : 255;
  return changed;
}

function frameOf(reply: Reply): Uint8Array {
  const bytes = new ByteBuffer();
  bytes.writeU16(0);
  bytes.writeU16(reply.id);
  bytes.writeBytes(someBytes(below(400)));
  return bytes.data;
}

beforeAll(() => {
  trace.write = () => {};
});

test(`${FRAMES} frames`, () => {
  let read = 0;
  for (const reply of replies) ClientSocket.addRspd(reply, undefined, () => read++);
  let slowest = 0;
  for (let i = 0; i < FRAMES; i++) {
    const frame = damage(frameOf(replies[below(replies.length)]), below(20) ? 4 : 0);
    const start = performance.now();
    ClientSocket.receive(frame.buffer);
    slowest = Math.max(slowest, performance.now() - start);
  }
  console.log(`${read} of ${FRAMES} frames were read, the slowest in ${slowest.toFixed(1)} ms`);
  expect(read).toBeGreaterThan(FRAMES / 10);
  expect(read).toBeLessThan(FRAMES);
  expect(slowest).toBeLessThan(200);
}, 600_000);

test(`${FILES} data files`, async () => {
  const archive = await buildArchive(readSheets());
  const classes = [...(await recordClasses())];
  const version = zlibSync(
    writeVersions(
      '1',
      Array.from({ length: 500 }, (_, i) => [`ui/${i}.atlas`, `${i}`]),
    ),
  );
  const url = `${GameConfig.dataPath}allData.data`;
  let whole = 0;
  for (let i = 0; i < FILES; i++) {
    const file = damage(archive, 0);
    Global.fileData = new Map();
    Global.parseDatas({ getRes: (path) => (path === url ? file.buffer : undefined), clearRes: () => {} });
    if (Global.fileData.size) whole++;
    for (const [name, record] of classes) {
      const bytes = Global.fileData.get(name);
      if (bytes) quietly(() => readTable(bytes, record));
    }
    quietly(() => readVersions(ByteUtils.decompress(damage(version, 0))));
  }
  console.log(`${whole} of ${FILES} archives could be opened`);
  expect(whole).toBeGreaterThan(0);
  expect(whole).toBeLessThan(FILES);
}, 3_600_000);

/** Reading may fail, but only as a damaged file does. */
function quietly(read: () => unknown) {
  try {
    read();
  } catch (error) {
    expect(error).toBeInstanceOf(Error);
  }
}
