/** Figures that strike, and sounds that wait for the first tap. */

import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { see, tap } from './helpers/controls';
import { allowFault } from './helpers/faults';
import { shoot, startWorld, type World } from './helpers/game';

let world: World;
beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.end());

it('lands the blow of every hero, player and monster', async () => {
  const page = await world.open('pages/bench.html#figures');
  for (const name of ['14801', '1', '2', '5002', '24800']) await see(page, `figure_${name}`);
  await tap(page, 'do_攻击');
  await see(page, 'lb_blows', /^16 /);
  // The player's own figure has no skill and goes on waiting.
  allowFault(/No animation (skill|die) in rolespine/);
  await tap(page, 'do_技能');
  await see(page, 'lb_blows', /^30 /);
  await tap(page, 'do_倒下');
  await shoot(page, 'bench-figures-fallen');
  expect(world.errors).toEqual([]);
});

/** What the page's audio does, told by the browser's own classes. */
interface Heard {
  context: AudioContext | undefined;
  playing: Set<AudioBufferSourceNode>;
}

function listenIn() {
  const heard: Heard = { context: undefined, playing: new Set() };
  Object.assign(globalThis, { heard });
  const { prototype } = AudioBufferSourceNode;
  const { start, stop } = prototype;
  prototype.start = function (...args) {
    heard.context = this.context as AudioContext;
    heard.playing.add(this);
    start.apply(this, args);
  };
  prototype.stop = function (...args) {
    heard.playing.delete(this);
    stop.apply(this, args);
  };
}

const heard = (page: Page) =>
  page.evaluate(() => {
    const { context, playing } = (globalThis as unknown as { heard: Heard }).heard;
    return `${context?.state ?? 'silent'} ${playing.size}`;
  });

it('plays one piece of music at a time, and is quiet while the page is hidden', async () => {
  const page = await world.browser.newPage({ viewport: { width: 720, height: 1280 } });
  await page.addInitScript(listenIn);
  await page.goto(`${world.address}/pages/bench.html#sounds`);
  await see(page, 'do_音乐1');
  expect(await heard(page)).toBe('silent 0');
  await tap(page, 'do_音乐1');
  await expect.poll(() => heard(page)).toBe('running 1');
  await tap(page, 'do_音乐2');
  await expect.poll(() => heard(page)).toBe('running 1');

  const hide = (hidden: boolean) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  await hide(true);
  await expect.poll(() => heard(page)).toBe('suspended 1');
  await hide(false);
  await expect.poll(() => heard(page)).toBe('running 1');
  await tap(page, 'do_全部停止');
  await expect.poll(() => heard(page)).toBe('running 0');
});
