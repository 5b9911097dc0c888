/** The kit of layouts and the behaviour that screens share, on the bench. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { drag, gone, see, tap } from './helpers/controls';
import { shoot, startWorld, type World } from './helpers/game';

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
  page = await world.open('pages/bench.html#kit');
  await tap(page, 'do_打开');
});
afterAll(() => world.end());

it('shows a list, its countdown, and its note once it is empty', async () => {
  await see(page, 'lb_time', /^1日 03:4/);
  await shoot(page, 'kit-list');
  await tap(page, 'btn_clear');
  await see(page, 'emptyNote');
  await shoot(page, 'kit-empty');
  await tap(page, 'btn_all');
  await gone(page, 'emptyNote');
});

it('shows every other word without a fault', async () => {
  for (const [index, name] of [
    [2, 'texts'],
    [3, 'tiles'],
    [1, 'buttons'],
  ]) {
    await tap(page, `tab_btn item${index}`);
    await shoot(page, `kit-${name}`);
  }
  await tap(page, 'btn_popup');
  for (const count of [11, 21, 25]) {
    await tap(page, 'btn_more10');
    await see(page, 'lb_price', new RegExp(`^${count * 20}$`));
  }
  await shoot(page, 'kit-popup');
  await tap(page, 'btn_gb');
  await tap(page, 'btn_stage');
  await shoot(page, 'kit-stage');
  await tap(page, 'btn_tips');
  const { y: top } = await see(page, 'txt_nr');
  await shoot(page, 'kit-help');
  await drag(page, 'panel_nr', 0, -200);
  await expect.poll(async () => (await see(page, 'txt_nr')).y).toBeLessThan(top - 100);
  await tap(page, 'btn_gb');
  await tap(page, 'kitStage btn_return');
  await tap(page, 'btn_scene');
  await shoot(page, 'kit-scene');
  expect(world.errors).toEqual([]);
});
