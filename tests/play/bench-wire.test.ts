/** A login over the real socket, and everything that the client shows on its own account. */

import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { developer } from '../helpers/client';
import { see, tap } from './helpers/controls';
import { shoot, startWorld, type World } from './helpers/game';

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
  page = await world.open('pages/bench.html#wire');
});
afterAll(() => world.end());

const isOpen = (screen: string) =>
  page.evaluate((name) => {
    const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__: import('pixi.js').Application };
    return app.stage.getChildByLabel(name, true) !== null;
  }, screen);

it('shows what the server asks for, one prompt after the other', async () => {
  await tap(page, 'do_登录');
  await see(page, 'state', /试剑人/);

  await developer(world.address, 'toast');
  await see(page, 'toasts', /金币\*100 .*\*10 .*\*1/);
  await developer(world.address, 'reddot 5 1 1');
  await see(page, 'bell wire_5');

  await developer(world.address, 'alert 1 夜行者到了');
  await see(page, 'PromptUI', /夜行者到了.*确定.*取消/);
  await shoot(page, 'bench-wire-alert');
  await expect.poll(() => isOpen('PromptUI'), { timeout: 5000 }).toBe(false);

  await tap(page, 'do_日志');
  await see(page, 'TestlogUI', /发送协议：10000 [\s\S]*返回协议：10002 [\s\S]*返回协议：11803/);
  await shoot(page, 'bench-wire-log');
  await tap(page, 'TestlogUI btn_gb');
});

it('tells the player when the server is gone, and finds the role again afterwards', async () => {
  const { text } = await see(page, 'state');
  await world.stopServer();
  await see(page, 'PromptUI', /连接已断开/);
  await world.startServer();
  await tap(page, 'PromptUI btn_center');
  await tap(page, 'do_登录');
  expect((await see(page, 'state', /试剑人/)).text).toBe(text);
  expect(world.errors).toEqual([]);
});

it('answers an alert once, also when the answer asks the next question', async () => {
  page = await world.open('pages/bench.html#prompts');
  await tap(page, 'do_接着再问');
  await see(page, 'PromptUI', /第一个问题/);
  await tap(page, 'PromptUI btn_qd');
  await see(page, 'PromptUI', /第二个问题/);
  await tap(page, 'PromptUI btn_qx');
  await see(page, 'toasts', /^取消$/);
  await tap(page, 'do_连续五条');
  await see(page, 'toasts', /第1条.*第2条.*第3条.*第4条.*第5条/);
  await shoot(page, 'bench-toasts');
  expect(world.errors).toEqual([]);
});
