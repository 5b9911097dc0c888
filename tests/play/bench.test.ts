/** A walk through the whole bench, and a hand on its buttons, ticks, sliders and pages. */

import { readdirSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { drag, see, tap } from './helpers/controls';
import { allowFault } from './helpers/faults';
import { shoot, startWorld, type World } from './helpers/game';
import { picture } from './helpers/probe';

const panels = readdirSync('pages/bench/panels').map((file) => file.replace('.ts', ''));

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
  page = await world.open('pages/bench.html');
});
afterAll(() => world.end());

it('opens every panel and comes back', async () => {
  allowFault(/benchUI\/nowhere/);
  for (const name of panels) {
    await tap(page, `open_${name}`);
    await see(page, 'panel');
    await shoot(page, `bench-${name}`);
    await tap(page, 'back');
  }
  expect(world.errors).toEqual([]);
});

it('lets taps through where nothing is, and nowhere else', async () => {
  await tap(page, 'open_controls');
  for (const name of ['btn_a', 'btn_gray', 'btn_mirrored', 'btn_below']) {
    await tap(page, name);
    await see(page, 'lb_taps', new RegExp(`${name} was tapped`));
  }
  // A disabled button keeps still, and the sheet of another page keeps what falls on it.
  await tap(page, 'btn_disabled');
  await tap(page, 'img_sheet');
  await see(page, 'lb_taps', /btn_below was tapped/);
  const { x, y } = await see(page, 'btn_behind');
  await page.mouse.click(x - 60, y);
  await see(page, 'lb_taps', /btn_behind was tapped/);
});

it('changes with the hand: tabs, ticks, a slider', async () => {
  const { x, y } = await see(page, 'tab_pages item2');
  await page.mouse.click(x, y);
  await see(page, 'lb_taps', /Tab 2/);
  await tap(page, 'cb_music');
  await see(page, 'lb_taps', /Music off/);
  await drag(page, 'hs_a', 300, 0);
  await see(page, 'lb_slider', /^100$/);
});

/** The strongest colour in the middle of a control; 0 for black, grey and white. */
async function colourOf(name: string) {
  const { x, y } = await see(page, name);
  const shot = await loadImage(
    await picture(page, { clip: { x: x - 60, y: y - 20, width: 120, height: 40 } }),
  );
  const ctx = createCanvas(120, 40).getContext('2d');
  ctx.drawImage(shot, 0, 0);
  const { data } = ctx.getImageData(0, 0, 120, 40);
  let most = 0;
  for (let i = 0; i < data.length; i += 4)
    most = Math.max(most, Math.abs(data[i] - data[i + 1]), Math.abs(data[i + 1] - data[i + 2]));
  return most;
}

it('shows a grey button with only a warm tint, and its neighbour with it', async () => {
  expect(await colourOf('btn_a')).toBeGreaterThan(60);
  expect(await colourOf('btn_gray')).toBeLessThan(15);
});

it('draws all pictures again after the device took their memory', async () => {
  await page.evaluate(async () => {
    const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__: import('pixi.js').Application };
    const { gl } = app.renderer as import('pixi.js').WebGLRenderer;
    const memory = gl.getExtension('WEBGL_lose_context');
    const told = (event: string) =>
      new Promise((resolve) => app.canvas.addEventListener(event, resolve, { once: true }));
    const lost = told('webglcontextlost');
    memory?.loseContext();
    await lost;
    const restored = told('webglcontextrestored');
    setTimeout(() => memory?.restoreContext());
    await restored;
  });
  await expect.poll(() => colourOf('fc_count')).toBeGreaterThan(60);
  expect(await colourOf('btn_a')).toBeGreaterThan(60);
});
