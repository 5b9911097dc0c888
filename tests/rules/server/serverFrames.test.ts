import { rmSync } from 'node:fs';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { Random } from '../../../server/core/Random';
import { linkHandlers, playerHandlers } from '../../../server/core/registry';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10803 } from '../../../src/protocol/bag';
import { Rqst10307, Rqst10308, Rqst10401 } from '../../../src/protocol/crossServer';
import { Rqst10902 } from '../../../src/protocol/heroes';
import { Rqst10000, Rqst10003, Rspd10003 } from '../../../src/protocol/login';
import { Rqst12601, Rqst12602, Rqst12603, Rqst12611 } from '../../../src/protocol/operator';
import { Rqst10002, Rqst10705, Rqst10706 } from '../../../src/protocol/player';
import { Rqst10001 } from '../../../src/protocol/role';
import { Rqst11201, Rqst11203, Rqst14801 } from '../../../src/protocol/tasks';
import { register, TestClient } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';

/** A long run: `FRAMES=100000 npx vitest run --project rules tests/rules/server/serverFrames.test.ts` */
const frames = Number(process.env.FRAMES ?? 3000);
/** This many frames may wait at once. */
const BATCH = 500;

let game: Awaited<ReturnType<typeof startGame>>;
beforeAll(async () => {
  game = await startGame(undefined, { requestsASecond: 1e6 });
});
afterAll(() => {
  game.stop();
  rmSync(game.folder, { recursive: true });
});

const requests: PacketBase[] = [
  new Rqst10000(0, 's59', 'u1001', 1, 0, 0, 'sign', ''),
  new Rqst10001(1, '阿乱', 1),
  new Rqst10002(),
  new Rqst10307(),
  new Rqst10308(10001, 1, 'sign'),
  new Rqst10401(10001, '1-sign'),
  new Rqst10705('新名字'),
  new Rqst10706('LANTERN'),
  new Rqst10803('1', 1, 3, 0),
  new Rqst10902('1', 1),
  new Rqst11201(1061, 1),
  new Rqst11203(3001),
  new Rqst14801(1),
  new Rqst12601(3, 4012, 5),
  new Rqst12602(3, 100000),
  new Rqst12603('2030-01-01 00:00:00'),
  new Rqst12611(1, 1, 20),
];

it(`stays calm and connected under ${frames} random and damaged frames`, { timeout: 600_000 }, async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const random = new Random({ chance: 7 });
  const ids = [linkHandlers, ...Object.values(playerHandlers)].flatMap((handlers) => [...handlers.keys()]);
  const byte = () => random.between(0, 255);

  /** An id that the server knows, and anything behind it. */
  const anyFrame = () => {
    const id = random.fraction() < 0.9 ? random.pick(ids) : random.between(0, 0xffff);
    const body = Array.from({ length: random.between(0, 40) }, () => (random.fraction() < 0.5 ? 0 : byte()));
    return Uint8Array.from([0, 4, id >> 8, id & 255, ...body]);
  };
  /** A good message with some bytes changed, cut off or repeated. */
  const damaged = () => {
    const bytes = [...random.pick(requests).bytes.data];
    for (let times = random.between(0, 3); times > 0; times--)
      bytes[random.between(4, bytes.length)] = byte();
    if (random.fraction() < 0.3) bytes.length = random.between(0, bytes.length);
    if (random.fraction() < 0.1) bytes.push(...bytes, ...bytes);
    return Uint8Array.from(bytes);
  };

  const { username, ftime, sign } = await register(game.address, 'noisy');
  const player = await TestClient.play(game.address, { username, ftime, sign }, '阿乱');
  const stranger = await TestClient.connect(game.address);
  for (let sent = 0; sent < frames; sent += BATCH) {
    for (let i = 0; i < BATCH; i++)
      (i % 4 ? player : stranger).sendBytes(random.fraction() < 0.5 ? anyFrame() : damaged());
    for (const client of [player, stranger]) await client.settled();
  }
  for (const client of [player, stranger]) await client.ask(new Rqst10003(), Rspd10003);
  expect(errors.mock.calls).toEqual([]);
  errors.mockRestore();
});
