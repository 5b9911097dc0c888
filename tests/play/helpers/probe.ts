/** Steers the game's time and takes pictures. Under test the game steps on, but draws only when a picture is wanted. */

import { join } from 'node:path';
import type { Page, PageScreenshotOptions } from 'playwright-core';
import type { Probe } from '../../../src/engine/diagnostics/probe';
import { shotsFolder } from '../../../tools/folders';
import { noteFault } from './faults';

declare global {
  var __PROBE__: Probe | undefined;
}

/** Milliseconds in which a screen has made its entrance. */
const ENTRANCE = 350;
/** Begins the lines in which the page tells of its faults. */
const FAULT = 'Page: ';

/** Called before the page loads. */
export async function attachProbe(page: Page) {
  // The TypeScript loader wraps functions in this helper, also those that are sent to the page.
  await page.addInitScript('globalThis.__name = (named) => named');
  // Functions that the compiler knows, but not the oldest browsers in which the game runs.
  await page.addInitScript(() => {
    for (const name of ['toSorted', 'toReversed', 'toSpliced', 'with'])
      Reflect.deleteProperty(Array.prototype, name);
    for (const name of ['timeout', 'any']) Reflect.deleteProperty(AbortSignal, name);
  });
  page.on('pageerror', (error) => noteFault(error.stack ?? error.message));
  page.on('console', (line) => line.text().startsWith(FAULT) && noteFault(line.text()));
  await page.addInitScript((mark) => {
    globalThis.__PROBE__ = {
      speed: 1,
      skip: 0,
      drawsAlways: false,
      wantsPicture: false,
      isLoading: false,
      report: (fault) => console.debug(mark + fault),
    };
  }, FAULT);
}

/** Lets tweens, timers, figures and battles run this many times as fast. The server's clock has the command `shift`. */
export const speed = (page: Page, times: number) => steer(page, { speed: times });

/** Lets this many milliseconds of game time pass at once. */
export const skip = (page: Page, milliseconds: number) => steer(page, { skip: milliseconds });

/** Lets the game server's replies arrive this many milliseconds later. */
export const slowLine = (page: Page, milliseconds: number): Promise<void> =>
  page.evaluate((delay) => {
    const main = globalThis.__PROBE__!.sockets!.main as unknown as { receive(data: ArrayBuffer): void };
    // The method itself stays on the class.
    const { receive } = Object.getPrototypeOf(main) as typeof main;
    main.receive = (data) => void setTimeout(() => receive.call(main, data), delay);
  }, milliseconds);

/** Draws every frame, as for a player. It takes several cores. */
export const drawAlways = (page: Page, drawsAlways: boolean) => steer(page, { drawsAlways });

/** Lets main tasks start the guide. Called before the game is entered. */
export const guide = (page: Page) => steer(page, { isGuided: true });

/** Draws one frame. */
export const draw = (page: Page) => steer(page, { wantsPicture: true });

/** Megabytes of the textures that the renderer holds. */
export const textures = (page: Page): Promise<number> =>
  page.evaluate(`__PIXI_APP__.renderer.texture.managedTextures
    .reduce((sum, one) => sum + (one ? one.pixelWidth * one.pixelHeight * 4 : 0), 0) / 2 ** 20`);

/** The page as it looks now. */
export async function picture(page: Page, options?: PageScreenshotOptions): Promise<Buffer> {
  await draw(page);
  return page.screenshot(options);
}

/**
 * Leaves a picture in `out/shots`, to be looked at after the run. It waits for the files that are on their way, and
 * lets `settle` milliseconds of game time pass: 0 catches a moment in the middle of a motion.
 */
export async function shoot(page: Page, name: string, settle = ENTRANCE) {
  if (settle) await loaded(page);
  await skip(page, settle);
  if (settle) await loaded(page);
  await picture(page, { path: join(shotsFolder, `${name}.png`) });
}

/** Waits until no file is on its way. */
export async function loaded(page: Page) {
  await skip(page, 1);
  await page.waitForFunction(() => !globalThis.__PROBE__?.isLoading);
}

/** Changes the probe, and waits until the game has done what that asks for. Pages without the engine have nothing to do. */
async function steer(page: Page, change: Partial<Probe>) {
  await page.evaluate(async (values) => {
    const probe = Object.assign(globalThis.__PROBE__ ?? {}, values);
    if (!globalThis.__PROBE__ || !('__PIXI_APP__' in globalThis)) return;
    while (probe.skip || probe.wantsPicture) await new Promise(requestAnimationFrame);
  }, change);
}
