/** Where the figures of the world stand. */
import type { Application, Container } from 'pixi.js';
import type { Page } from 'playwright-core';
import { CELL } from '../../../src/formats/walkGrid';
import { skip } from './probe';

const MOST_LOOKS = 300;
const PLACE = ['x', 'y', 'left', 'top'] as const;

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

/** Waits until a figure is there, and neither it nor the camera moves. */
export async function standing(page: Page, name: string) {
  for (let before = await figure(page, name), looks = 0; looks < MOST_LOOKS; looks++) {
    await skip(page, 200);
    const now = await figure(page, name);
    if (now && before && PLACE.every((key) => now[key] === before![key])) return now;
    before = now;
  }
  throw new Error(`"${name}" is not there, or doesn't stand still`);
}

/** The feet of the people in the middle of the page, where no bar covers them; the nearest first. */
export const peopleAround = (page: Page, except: string[]) =>
  page.evaluate((known) => {
    const { stage, screen } = (globalThis as unknown as { __PIXI_APP__: Application }).__PIXI_APP__;
    const scene = stage.getChildByLabel('scene', true) as Container;
    const far = ({ x, y }: { x: number; y: number }) =>
      Math.hypot(x - screen.width / 2, y - screen.height / 2);
    return scene.children
      .filter(({ label, visible }) => visible && /^player/.test(label) && !known.includes(label))
      .map(({ x, y }) => ({ x: scene.x + x, y: scene.y + y }))
      .filter((one) => far(one) < screen.width / 2.4)
      .sort((a, b) => far(a) - far(b));
  }, except);

/**
 * Holds a key, or a point of the page, until a figure has reached a column; it ends there or one further. The page
 * lets go by itself, so that a busy machine doesn't carry the figure on.
 */
export async function walk(
  page: Page,
  name: string,
  column: number,
  held: string | { x: number; y: number },
) {
  await standing(page, name);
  await page.evaluate(
    async ([label, goal, what, cell]) => {
      const { stage, canvas } = (globalThis as unknown as { __PIXI_APP__: Application }).__PIXI_APP__;
      const one = stage.getChildByLabel(label, true)!;
      const side = () => Math.sign(goal - Math.floor(one.x / cell));
      const mouse = { pointerId: 1, pointerType: 'mouse', isPrimary: true, bubbles: true };
      const act = (way: string) =>
        canvas.dispatchEvent(
          typeof what === 'string'
            ? new KeyboardEvent(`key${way}`, { code: what, bubbles: true })
            : new PointerEvent(`pointer${way}`, { ...mouse, clientX: what.x, clientY: what.y }),
        );
      const from = side();
      act('down');
      for (let frame = 0; frame < 900 && from && side() === from; frame++)
        await new Promise(requestAnimationFrame);
      act('up');
    },
    [name, column, held, CELL] as const,
  );
  await standing(page, name);
}
