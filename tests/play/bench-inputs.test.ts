/** A hand on the bench's text fields and dragged things. */

import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { drag, see, tap } from './helpers/controls';
import { PHONE, shoot, startWorld, type World } from './helpers/game';
import { attachProbe } from './helpers/probe';

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
  page = await world.open('pages/bench.html#inputs');
});
afterAll(() => world.end());

it('writes where the field lies, within its limits', async () => {
  await tap(page, 'ti_name');
  const field = page.locator('.page-field');
  const { x, y } = await see(page, 'ti_name');
  const box = await field.boundingBox();
  expect(Math.abs((box?.x ?? 0) + (box?.width ?? 0) / 2 - x)).toBeLessThan(3);
  expect(Math.abs((box?.y ?? 0) + (box?.height ?? 0) / 2 - y)).toBeLessThan(3);

  // An input method's letters don't count before it has made characters of them.
  const keyboard = await page.context().newCDPSession(page);
  const pinyin = 'nihaoshijie';
  await keyboard.send('Input.imeSetComposition', { text: pinyin, selectionStart: 11, selectionEnd: 11 });
  expect(await field.inputValue()).toBe(pinyin);
  await keyboard.send('Input.insertText', { text: '你好世界你好世界' });
  expect(await field.inputValue()).toBe('你好世界你好');

  await page.keyboard.press('Tab');
  await page.keyboard.type('secret');
  await page.keyboard.press('Tab');
  await page.keyboard.type('1a2b3');
  await tap(page, 'ti_long');
  await see(page, 'ti_name', /^你好世界你好$/);
  await see(page, 'ti_word', /^•{6}$/);
  await see(page, 'ti_count', /^123$/);
  await page.keyboard.type('x'.repeat(40));
  await see(page, 'lb_words', /30\/30/);
});

it('gives way to what comes to lie over it', async () => {
  await page.evaluate(() => document.querySelector<HTMLElement>('.page-field')?.focus());
  await tap(page, 'do_弹窗');
  await see(page, 'cover');
  const { x, y } = await see(page, 'ti_name');
  await page.mouse.click(x, y);
  await page.waitForFunction(() => !document.querySelector('.page-field'));
  await shoot(page, 'bench-inputs');
});

it('keeps its size and lifts the field over a keyboard, and takes the whole window of a phone that is turned meanwhile', async () => {
  const context = await world.browser.newContext({ viewport: PHONE, hasTouch: true, isMobile: true });
  const phone = await context.newPage();
  await attachProbe(phone);
  const { width, height } = PHONE;
  const canvas = () => phone.locator('canvas').first().boundingBox();
  await phone.goto(`${world.address}/pages/bench.html#inputs`);
  await tap(phone, 'ti_name');
  const keyboard = Math.round((await see(phone, 'ti_name')).y);
  await phone.setViewportSize({ width, height: keyboard });
  const fieldsEnd = async () => {
    const box = await phone.locator('.page-field').boundingBox();
    return box ? box.y + box.height : undefined;
  };
  await expect.poll(fieldsEnd).toBeLessThan(keyboard);
  expect(await canvas()).toMatchObject({ width, height });
  await phone.setViewportSize({ width: height, height: width });
  await expect.poll(canvas).toMatchObject({ width: height, height: width });
  await context.close();
});

it('drops a card where the finger lets it go', async () => {
  const to = await see(page, 'slot4');
  const from = await see(page, 'card0');
  await drag(page, 'card0', to.x - from.x, to.y - from.y);
  await see(page, 'slot4 card0');
  await drag(page, 'card1', 0, 300);
  await see(page, 'slot1 card1');
  // A button on something that can be dragged is tapped as any other, and takes the whole along.
  await tap(page, 'btn_rail');
  await see(page, 'lb_tell', /Tapped at 20$/);
  await drag(page, 'btn_rail', 200, 0);
  await see(page, 'lb_tell', /Tapped at 20$/);
  await tap(page, 'btn_rail');
  await see(page, 'lb_tell', /Tapped at 220$/);
  expect(world.errors).toEqual([]);
});
