/** Where the figures of the world stand. */
import type { Application, Container } from 'pixi.js';
import type { Page } from 'playwright-core';
import { CELL } from '../../src/formats/walkGrid';

/** A figure of the scene: its place on the map, and how the scene layer lies on the page. */
export const figure = (page: Page, name: string) =>
  page.evaluate((label) => {
    const { stage } = (globalThis as unknown as { __PIXI_APP__: Application }).__PIXI_APP__;
    const scene = stage.getChildByLabel('scene', true) as Container;
    const one = scene.getChildByLabel(label);
    return one && { x: one.x, y: one.y, alpha: one.alpha, left: scene.x, top: scene.y };
  }, name);

export async function cellOf(page: Page, name: string) {
  const one = await figure(page, name);
  return one && [Math.floor(one.x / CELL), Math.floor(one.y / CELL)];
}
