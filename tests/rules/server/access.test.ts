import { createHmac } from 'node:crypto';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { get, type OutgoingHttpHeaders } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { prove } from '../../../server/core/proof';
import { on } from '../../../server/core/registry';
import { DAY } from '../../../src/basics/seconds';
import { request } from '../../../src/formats/message';
import { Rqst10003, Rspd10003 } from '../../../src/protocol/login';
import { Rqst10001, Rspd10001 } from '../../../src/protocol/role';
import { account, TestClient } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';

let game: Awaited<ReturnType<typeof startGame>>;
beforeAll(async () => {
  game = await startGame(undefined, { origins: ['https://friend.example'] });
});
afterAll(() => {
  game.stop();
  rmSync(game.folder, { recursive: true });
});

const register = (username: string) =>
  account(game.address, 'register', { username, password: 'lantern', repassword: 'lantern' });

const isServed = (path: string, headers: OutgoingHttpHeaders) =>
  new Promise((resolve) =>
    get(game.address + path, { headers }, (rs) => resolve(rs.resume().statusCode === 200)),
  );

it.each<[string, Record<string, string>, 'local' | 'guest' | 'refused']>([
  ['a tool on this machine', {}, 'local'],
  ['the own page', { host: 'localhost:8080', origin: 'http://localhost:8080' }, 'local'],
  ['a page by a network address', { host: '192.168.1.5:8080', origin: 'http://192.168.1.5:8080' }, 'guest'],
  ['a forwarded request', { 'x-forwarded-for': '127.0.0.1' }, 'guest'],
  [
    'the own page behind a proxy',
    { 'x-forwarded-host': 'game.example', origin: 'https://game.example' },
    'guest',
  ],
  ['a named origin', { origin: 'https://friend.example' }, 'guest'],
  ['another origin', { origin: 'https://stranger.example' }, 'refused'],
  ['another port', { host: 'localhost:8080', origin: 'http://localhost:3000' }, 'refused'],
  ['a picture in another page', { 'sec-fetch-site': 'cross-site' }, 'refused'],
  [
    'a name that was pointed here',
    { host: 'stranger.example', origin: 'http://stranger.example' },
    'refused',
  ],
])('knows %s', async (_, headers, expected) => {
  const socket = new WebSocket(game.address.replace('http', 'ws'), { headers });
  const taken = await once(socket, 'open').then(
    () => ([...game.world.links].at(-1)!.isLocal ? 'local' : 'guest'),
    () => 'refused',
  );
  socket.terminate();
  expect(taken).toBe(expected);
  expect(await isServed('/account/index.php', headers)).toBe(expected !== 'refused');
  expect(await isServed('/dev', headers)).toBe(expected === 'local');
});

it('takes no empty setting for its key', async () => {
  vi.stubEnv('LOGIN_KEY', '');
  const ftime = Math.floor(Date.now() / 1000);
  const sign = createHmac('sha256', '').update(`login\nu1\n${ftime}`).digest('hex');
  const client = await TestClient.connect(game.address);
  expect(await client.logIn({ username: 'u1', ftime, sign })).toMatchObject({ login_state: 2 });
  vi.unstubAllEnvs();
});

it('checks no more guesses at once than in a row', async () => {
  await register('locksmith');
  const guesses = Array.from({ length: 40 }, (_, at) =>
    account(game.address, 'login', { username: 'locksmith', password: `guess ${at}` }),
  );
  expect((await Promise.all(guesses)).filter(({ code }) => code === 2)).toHaveLength(10);
});

it('lets the owner in while a stranger guesses, also at many names at once', async () => {
  await register('cellarer');
  const logIn = async (password: string, caller: string, username = 'cellarer') => {
    const query = new URLSearchParams({ a: 'login', username, password });
    const answer = await fetch(`${game.address}/account/index.php?${query}`, {
      headers: { 'x-forwarded-for': `10.0.0.1, ${caller}` },
    });
    return ((await answer.json()) as { code: number }).code;
  };
  const guesses = [];
  for (let guess = 0; guess < 12; guess++) guesses.push(await logIn('guess', `2001:db8:1:2::${guess}`));
  expect(guesses.slice(9)).toEqual([2, 3, 3]);
  const crowd = Array.from({ length: 60 }, (_, at) => logIn('guess', '10.0.0.8', `nobody${at}`));
  expect(await logIn('lantern', '10.0.0.9')).toBe(1);
  expect(await Promise.all(crowd)).toContain(4);
});

it('hands out no account id that another service with the same key hands out', async () => {
  vi.stubEnv('LOGIN_KEY', 'shared');
  const other = await startGame();
  const ids = new Set<string>();
  for (const { address } of [game, other]) {
    ids.add(
      (await account(address, 'register', { username: 'abbot', password: 'lantern', repassword: 'lantern' }))
        .username,
    );
    ids.add((await (await fetch(`${address}/host/login?secret=one device for both`)).json()).uid);
  }
  expect(ids.size).toBe(4);
  other.stop();
  rmSync(other.folder, { recursive: true });
  vi.unstubAllEnvs();
});

it('makes a flood wait, and serves the others meanwhile', async () => {
  const [flooder, other] = [await TestClient.connect(game.address), await TestClient.connect(game.address)];
  for (let sent = 0; sent < 20_000; sent++) flooder.send(new Rqst10003());
  await vi.waitFor(() => expect(flooder.ids.length).toBeGreaterThan(1020), 20_000);
  await other.ask(new Rqst10003(), Rspd10003);
  expect(flooder.ids.length).toBeLessThan(5000);
});

it('counts a request by the work that others wait for, on one connection after another', async () => {
  class RqstHeavy extends request(65002) {}
  let done = 0;
  on(RqstHeavy, () => {
    const before = process.cpuUsage();
    let used = { user: 0, system: 0 };
    while (used.user + used.system < 100_000) used = process.cpuUsage(before);
    done++;
  });
  const owner = await register('blacksmith');
  const began = performance.now();
  for (const count of [8, 20]) {
    const client = await TestClient.play(game.address, owner, '铁匠');
    for (let sent = 0; sent < count; sent++) client.send(new RqstHeavy());
    await vi.waitFor(() => expect(done).toBeGreaterThan(7), 20_000);
  }
  await setTimeout(1500);
  // Ten at once, and then one a second.
  expect(done).toBeLessThan(13 + (performance.now() - began) / 1000);
});

it('ends the play of a role whose connection enters another server', async () => {
  const owner = await register('wanderer');
  const client = await TestClient.play(game.address, owner, '行者');
  await client.logIn(owner, 's58');
  expect(game.world.playerNamed('行者')!.main).toBeUndefined();
});

it('accepts no invisible letters in names, and no name that looks like another', async () => {
  expect(await register('abc\u3164')).toMatchObject({ code: 3 });
  await TestClient.play(game.address, await register('original'), 'Mira');
  const client = await TestClient.connect(game.address);
  await client.logIn(await register('ghost'));
  for (const [name, code] of [
    ['\u3164\u3164', 3],
    ['\uff2dira', 2],
  ] as const)
    expect(await client.ask(new Rqst10001(1, name, 1), Rspd10001)).toMatchObject({ code });
});

it('lets one caller make only some hundred roles a day', async () => {
  const { world } = game;
  const codes: number[] = [];
  const create = async () => {
    const username = `crowd${codes.length}`;
    const { time, sign } = prove(world, 'login', username);
    const client = await TestClient.connect(game.address);
    await client.logIn({ username, ftime: time, sign });
    codes.push((await client.ask(new Rqst10001(1, username, 1), Rspd10001)).code);
    client.close();
  };
  while (codes.at(-1) !== 6 && codes.length < 400) await create();
  world.guard(() => world.clock.shift(DAY));
  await create();
  expect(codes.slice(-3)).toEqual([1, 6, 1]);
});
