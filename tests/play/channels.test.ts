/** The game inside the stand-in's hosts: from their login to a payment, and through a lost server. */
import type { Page } from 'playwright-core';
import { afterAll, expect, test } from 'vitest';
import type { StandIn } from '../../server/host/standIn';
import { developer, TestClient } from '../helpers/client';
import { gone, see, seeAll, tap } from './helpers/controls';
import { allowFault } from './helpers/faults';
import { PHONE, shoot, startWorld } from './helpers/game';
import { speed } from './helpers/probe';

const world = await startWorld();
afterAll(() => world.end());

const LOGIN = 10000;

const server = (line: string) => developer(world.address, line);
const calls = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as { standIn: StandIn }).standIn.calls.map(([name]) => name));

/** Opens a host's page, whose account has a role by the time the player starts. */
async function open(channel: string, name: string, commands: string[] = [], settings = {}) {
  const page = await world.open(`host.html#channel=${channel}`, PHONE, settings);
  await page.waitForFunction('globalThis.standIn');
  const secret = `${await page.evaluate('localStorage.standIn')}${channel.split('&')[0]}`;
  const { uid, time, sign } = await (await fetch(`${world.address}/host/login?secret=${secret}`)).json();
  const client = await TestClient.play(world.address, { username: uid, ftime: time, sign }, name);
  for (const line of commands) await server(line);
  client.close();
  await page.reload();
  return page;
}

/** The ids of the requests that the page sends, for each connection with a login. */
function requestsByLogin(page: Page): Set<number>[] {
  const logins: Set<number>[] = [];
  page.on('websocket', (socket) => {
    const ids = new Set<number>();
    socket.on('framesent', ({ payload }) => {
      const id = Buffer.from(payload).readUInt16BE(2);
      if (id === LOGIN) logins.push(ids);
      ids.add(id);
    });
  });
  return logins;
}

async function enter(page: Page, name: string) {
  await speed(page, 4);
  await tap(page, 'btn_ksyx');
  await see(page, 'lb_name', new RegExp(name));
  await gone(page, 'loadingUI');
  await speed(page, 1);
}

test('the Tencent shell asks how to log in, and pays from its balance', async () => {
  const page = await open('Tencent', '柳三', ['task 1080']);
  await see(page, 'btn_ksyx');
  await shoot(page, 'channels-tencent');
  await tap(page, 'channelUI btn_wx');
  await enter(page, '柳三');
  await server('open rechargeUI 1');
  await tap(page, 'list_pay btn_gm', /^6元/);
  await see(page, 'toasts', /金币\D*120/);
  await page.close();
});

test.each([
  ['the iOS shell runs the game from a text', 'Quessa&ios=on', 'fetch'],
  ['the Dravenholt shell logs in by itself', 'Dravenholt', 'script'],
])('%s', async (_, channel, way) => {
  const page = await open(channel, `客${way}`);
  const game = page.waitForRequest(/\/main-[^/]*\.js/);
  await enter(page, `客${way}`);
  expect((await game).resourceType()).toBe(way);
  await page.close();
});

test.each(['TAMSIN', 'Dorrit', 'Google'])('%s logs in while the account screen stands', async (channel) => {
  const page = await open(channel, `客${channel}`, [], { loginPanel: 'login' });
  await enter(page, `客${channel}`);
  expect(await seeAll(page, 'registerUI')).toEqual([]);
  await page.close();
});

test('the WanBa page shows the start screen without its host too', async () => {
  const page = await world.open('host.html#channel=WanBa&login=missing', PHONE);
  await see(page, 'btn_ksyx');
  await page.close();
});

test('the Meizu host lets players in where the page runs no script from a text', async () => {
  const page = await open('Meizu', '客魅');
  await page.evaluate(() => {
    const content = "script-src 'self' 'unsafe-inline' 'unsafe-eval'";
    const rules = Object.assign(document.createElement('meta'), { content });
    rules.httpEquiv = 'Content-Security-Policy';
    document.head.append(rules);
  });
  await enter(page, '客魅');
  await page.close();
});

test('a veteran on the QQ host outlasts a lost server: the same game, nothing twice', async () => {
  // Pictures that are on their way go down with the server.
  allowFault(/Failed to fetch|找不到资源|cannot be decoded/);
  const page = await open('QQ', '云中客', ['veteran']);
  const logins = requestsByLogin(page);
  await enter(page, '云中客');
  await page.evaluate("__PIXI_APP__.stage.label = 'the same'");
  await tap(page, 'btn_bb');
  await see(page, 'bagUI');

  // The first attempt finds no server: it must not block the second.
  await world.stopServer();
  page.once('dialog', async (dialog) => {
    await world.startServer();
    await developer(world.address, 'grant 4124 77', '云中客');
    await dialog.accept();
  });
  await tap(page, 'PromptUI btn_center');
  await gone(page, 'bagUI');
  await expect
    .poll(async () => (await calls(page)).filter((name) => name === 'reportLogin'), { timeout: 60_000 })
    .toHaveLength(2);

  // Whatever the game asks for after a page load it asks for again.
  await expect.poll(() => [...logins[0]].filter((id) => !logins.at(-1)?.has(id)).sort()).toEqual([]);
  // What came meanwhile is there.
  await tap(page, 'btn_bb');
  await tap(page, 'bagUI tab_btn item2');
  await see(page, 'bagUI list_lb', /满城红包\D*577/);
  expect(await page.evaluate('__PIXI_APP__.stage.label')).toBe('the same');
  await server('close bagUI');
  await see(page, 'btn_bb');
  expect(await seeAll(page, 'btn_bb')).toHaveLength(1);
  await shoot(page, 'channels-resumed');
  await tap(page, 'btn_fx');
  await tap(page, 'btn_one');
  await see(page, 'toasts', /分享谢礼/);
  await server('open rechargeUI 1');
  await see(page, 'box_xb lb_sl', /10000/);
  await shoot(page, 'channels-stars');
  await page.close();
});
