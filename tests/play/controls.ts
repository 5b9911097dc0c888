/** Finds controls on the page by their names, as a player finds them by their looks. */

import type { Application, Container } from 'pixi.js';
import type { Page } from 'playwright-core';

/** Milliseconds between two looks at something that may be moving. */
const FRAMES = 50;

export interface Seen {
  /** The middle, in the page's pixels. */
  x: number;
  y: number;
  /** All texts in it. */
  text: string;
}

/**
 * Waits until a control is seen and its text fits. Several names, separated by blanks, lead through the controls
 * around it.
 */
export async function see(page: Page, names: string, text = /(?:)/): Promise<Seen> {
  const seen = await page.waitForFunction(look, { names: names.split(' '), text: text.source });
  return (await seen.jsonValue()) as Seen;
}

/** Waits until a control is no longer seen. */
export async function gone(page: Page, names: string) {
  while (await page.evaluate(look, { names: names.split(' '), text: '' })) await page.waitForTimeout(FRAMES);
}

/** Taps a control as soon as it stands still. */
export async function tap(page: Page, names: string, text?: RegExp) {
  let { x, y } = await see(page, names, text);
  for (;;) {
    await page.waitForTimeout(FRAMES);
    const now = await see(page, names, text);
    if (now.x === x && now.y === y) break;
    ({ x, y } = now);
  }
  await page.mouse.click(x, y);
}

/** Presses, moves by so many pixels in small steps and lets go. */
export async function drag(page: Page, names: string, x: number, y: number) {
  const from = await see(page, names);
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + x, from.y + y, { steps: 8 });
  await page.mouse.up();
}

/** Runs in the page. */
function look({ names, text }: { names: string[]; text: string }): Seen | undefined {
  type Node = Container & { text?: string };
  const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__?: Application };
  if (!app) return undefined;
  const find = (node: Container, [name, ...rest]: string[]): Container[] =>
    node.children
      .filter(({ visible }) => visible)
      .flatMap((child) => {
        if (child.label !== name) return find(child, [name, ...rest]);
        return rest.length ? find(child, rest) : [child];
      });
  const textOf = (node: Node): string =>
    node.visible ? [node.text, ...node.children.map(textOf)].filter(Boolean).join(' ') : '';
  const scale = app.canvas.clientWidth / app.screen.width;
  for (const node of find(app.stage, names)) {
    const { x, y, width, height } = node.getBounds();
    const seen = { x: (x + width / 2) * scale, y: (y + height / 2) * scale, text: textOf(node) };
    if (width && new RegExp(text).test(seen.text)) return seen;
  }
  return undefined;
}
