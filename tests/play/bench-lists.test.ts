/** A hand on the bench's lists: dragging, tapping, the wheel, lists within lists. */

import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { drag, see, tap } from './helpers/controls';
import { shoot, startWorld, type World } from './helpers/game';

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
  page = await world.open('pages/bench.html#lists');
});
afterAll(() => world.end());

it('scrolls without choosing, and chooses by tap', async () => {
  await see(page, 'lb_state', /Chosen -1, first 0, cells [67]/);
  await drag(page, 'list_long', 0, -200);
  await see(page, 'lb_state', /Chosen -1, first [2-9]/);
  await tap(page, 'do_第5000行');
  await see(page, 'lb_state', /first 5000, cells [67]/);
  await tap(page, 'list_long');
  await see(page, 'lb_state', /Chosen 500[23]/);
  await tap(page, 'list_long btn');
  await see(page, 'lb_state', /fought 500\d/);
  await tap(page, 'do_换行样');
  await see(page, 'lb_state', /cells 1\d/);
  await shoot(page, 'bench-lists');
});

it('leaves what other fingers hold while one of them scrolls', async () => {
  await tap(page, 'do_第5000行');
  const before = await see(page, 'lb_state', /first 5000/);
  const { x, y } = await see(page, 'list_long');
  await page.evaluate(
    ([x, y]) => {
      const point = (type: string, pointerId: number, clientY: number) => {
        const finger = { pointerId, pointerType: 'touch', isPrimary: pointerId === 11, bubbles: true };
        const event = new PointerEvent(type, { ...finger, clientX: x, clientY, buttons: 1 });
        document.elementFromPoint(x, y)?.dispatchEvent(event);
      };
      point('pointerdown', 12, y + 60);
      point('pointerdown', 11, y);
      for (let way = 4; way <= 20; way += 4) point('pointermove', 11, y - way);
      point('pointerup', 12, y + 60);
      point('pointerdown', 13, y + 60);
      point('pointerup', 13, y + 60);
      point('pointerup', 11, y - 20);
    },
    [x, y],
  );
  await see(page, 'lb_state', new RegExp(/Chosen \d+/.exec(before.text)![0]));
});

it('moves the list that goes the way of the finger', async () => {
  const { x, y } = await see(page, 'list_rows inner', /14/);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 150, y + 4, { steps: 6 });
  await page.mouse.up();
  await see(page, 'list_rows', /奖励 1 .*奖励 2 .*16/);
  await drag(page, 'list_rows', 10, -200);
  await see(page, 'list_rows', /奖励 4/);
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, 1200);
  await see(page, 'list_rows', /奖励 1\d/);
  await drag(page, 'list_pages', -90, 0);
  await see(page, 'list_pages', /^[456 ]+$/);

  // A screen may close while the finger is still on its list.
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y - 60, { steps: 4 });
  await page.evaluate(() => {
    location.hash = '';
  });
  await see(page, 'open_lists');
  await page.mouse.move(x, y - 200, { steps: 4 });
  await page.mouse.up();
  expect(world.errors).toEqual([]);
});
