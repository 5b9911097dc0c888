/** Finds controls on the page by their names, as a player finds them by their looks. */
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { Application, Container } from 'pixi.js';
import type { Page } from 'playwright-core';
import { shotsFolder } from '../../../tools/folders';
import { picture, skip } from './probe';

/** Milliseconds between two looks. */
const GLANCE = 40;
/** Milliseconds until what hasn't come is missed: long enough for a busy machine. The setting of that name wins. */
const PATIENCE = 25_000;

/** Seconds of game time. */
const MOST_SKIPPED = 180;

export interface Seen {
  /** The middle, in the page's pixels. */
  x: number;
  y: number;
  /** All texts in it. */
  text: string;
  /** Why a finger wouldn't reach it; empty when it would. */
  hindrance: string;
}

/**
 * Waits until a control is seen and its text fits. Several names, separated by blanks, lead through the controls
 * around it.
 */
export function see(page: Page, names: string, text?: RegExp): Promise<Seen> {
  return until(
    page,
    names,
    (all) => fitting(all, text)[0],
    (all) => missing(all, text),
  );
}

/** Like `see`, but hurries the game until then, a second at a time: what stays only for a while isn't missed. */
export async function skipTo(page: Page, names: string, text?: RegExp): Promise<Seen> {
  for (let second = 0; second < MOST_SKIPPED && !fitting(await seeAll(page, names), text).length; second++)
    await skip(page, 1000);
  return see(page, names, text);
}

/** All controls of that name that are seen now, without waiting. */
export async function seeAll(page: Page, names: string): Promise<Seen[]> {
  try {
    return await page.evaluate(look, names.split(' '));
  } catch (error) {
    // A page that is loading anew shows nothing.
    if (/navigat/.test(String(error))) return [];
    throw error;
  }
}

/** Waits until a control is no longer seen. */
export async function gone(page: Page, names: string) {
  await until(
    page,
    names,
    (all) => !all.length,
    () => 'is still there',
  );
}

/** Taps a control as soon as it stands still and nothing lies over it. */
export async function tap(page: Page, names: string, text?: RegExp) {
  let seen: Seen | undefined;
  /** How far it has moved since the last look; nothing while there are no two. */
  const move = (all: Seen[]) => {
    const last = seen;
    seen = fitting(all, text).find(({ hindrance }) => !hindrance);
    return last && seen && Math.hypot(seen.x - last.x, seen.y - last.y);
  };
  const standing = (all: Seen[]) => (move(all) ?? 1) < 1 && seen;
  for (;;) {
    const { x, y } = await until(page, names, standing, (all) => {
      const [one] = fitting(all, text);
      return one ? `can't be tapped: ${one.hindrance || 'it keeps moving'}` : missing(all, text);
    });
    // Where a swing turns it only seems to stand, and would be missed.
    if ((move(await seeAll(page, names)) ?? 0) < 1) return tapAt(page, x, y);
  }
}

/** Taps a place with a finger that has rested, however soon after the last tap. */
export async function tapAt(page: Page, x: number, y: number) {
  await page.evaluate(() => globalThis.__PROBE__?.rest?.());
  await page.mouse.click(x, y);
}

/** Taps controls faster than any answer can come: no message arrives in between. */
export async function tapAtOnce(page: Page, ...all: string[]) {
  const places = await Promise.all(all.map((names) => see(page, names)));
  await page.evaluate((taps) => {
    const mouse = { pointerId: 1, pointerType: 'mouse', isPrimary: true, bubbles: true };
    for (const { x, y } of taps)
      for (const type of ['pointerdown', 'pointerup']) {
        const event = new PointerEvent(type, { ...mouse, clientX: x, clientY: y });
        document.elementFromPoint(x, y)?.dispatchEvent(event);
      }
  }, places);
}

/** Goes on tapping where the last tap was, whatever has come there, with this many milliseconds between two taps. */
export async function tapOn(page: Page, taps: number, rhythm: number) {
  for (let count = 0; count < taps; count++) {
    await pause(rhythm);
    await page.mouse.down();
    await page.mouse.up();
  }
}

/** Presses, moves by this many pixels in small steps and lets go. */
export async function drag(page: Page, names: string, x: number, y: number) {
  const from = await see(page, names);
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + x, from.y + y, { steps: 8 });
  await page.mouse.up();
}

const fitting = (all: Seen[], text?: RegExp) => all.filter((one) => !text || text.test(one.text));

const missing = (all: Seen[], text?: RegExp) =>
  all.length ? `doesn't read ${text} but ${all.map((one) => `"${one.text}"`).join(', ')}` : 'is not seen';

/** Looks until `find` answers. When it never does, the error says why, lists what is seen and names a picture. */
async function until<T>(
  page: Page,
  names: string,
  find: (all: Seen[]) => T | undefined | false,
  why: (all: Seen[]) => string,
): Promise<T> {
  const end = Date.now() + Number(process.env.PATIENCE ?? PATIENCE);
  for (;;) {
    const all = await seeAll(page, names);
    const found = find(all);
    if (found) return found;
    if (Date.now() > end) {
      const path = join(shotsFolder, 'failed', `${names.replace(/[^\p{L}\w]+/gu, '-')}.png`);
      await picture(page, { path });
      throw new Error(`"${names}" ${why(all)}\nPicture: ${path}\nSeen:\n${await page.evaluate(outline)}`);
    }
    await pause(GLANCE);
    // On a busy machine two looks could fall into one frame, in which nothing moves.
    await page.evaluate(() => new Promise(requestAnimationFrame)).catch(() => {});
  }
}

/** Runs in the page. */
function look(names: string[]): Seen[] {
  const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__?: Application };
  if (!app) return [];
  const find = (node: Container, [name, ...rest]: string[]): Container[] =>
    node.children
      .filter(({ visible }) => visible)
      .flatMap((child) => {
        if (child.label !== name) return find(child, [name, ...rest]);
        return rest.length ? find(child, rest) : [child];
      });
  const textOf = (node: Container & { text?: string }): string =>
    node.visible ? [node.text, ...node.children.map(textOf)].filter(Boolean).join(' ') : '';
  const pathTo = (node: Container | null): Container[] => (node ? [...pathTo(node.parent), node] : []);

  const hindranceOf = (node: Container, x: number, y: number): string => {
    if (!app.screen.contains(x, y)) return 'it lies outside the window';
    const own = pathTo(node);
    if (own.some(({ cursor }) => cursor === 'wait')) return 'it rests until an answer comes';
    const frame = own.slice(0, -1).find((one) => one.mask && !one.getBounds().containsPoint(x, y));
    if (frame) return `it is scrolled out of ${frame.label || frame.parent?.label}`;
    const hit = pathTo(app.renderer.events.rootBoundary.hitTest(x, y));
    const fork = own.findIndex((one, depth) => one !== hit[depth]);
    if (fork < 1 || !hit[fork]) return '';
    const { children } = own[fork - 1];
    if (children.indexOf(hit[fork]) < children.indexOf(own[fork])) return '';
    return `"${hit.flatMap(({ label }) => label || []).join(' ')}" lies over it`;
  };

  const scale = app.canvas.clientWidth / app.screen.width;
  return find(app.stage, names).flatMap((node) => {
    const bounds = node.getBounds();
    if (!bounds.width) return [];
    const [x, y] = [bounds.x + bounds.width / 2, bounds.y + bounds.height / 2];
    return { x: x * scale, y: y * scale, text: textOf(node), hindrance: hindranceOf(node, x, y) };
  });
}

/** Runs in the page: the names of all that is seen, a line for each screen. */
function outline(): string {
  const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__?: Application };
  const named = (node: Container): Container[] =>
    node.children.flatMap((child) => {
      if (!child.visible) return [];
      return child.label && !/^(Sprite|Graphics|NineSliceSprite|Mesh)$/.test(child.label)
        ? child
        : named(child);
    });
  const within = (node: Container): string[] => named(node).flatMap((one) => [one.label, ...within(one)]);
  const lines = (node: Container, depth: number): string[] =>
    named(node).flatMap((one) => {
      const names = [...new Set(within(one))];
      const indent = '  '.repeat(depth);
      if (depth < 3 && names.length > 30) return [`${indent}${one.label}`, ...lines(one, depth + 1)];
      return `${indent}${one.label}${names.length ? `: ${names.slice(0, 60).join(' ')}` : ''}`;
    });
  return app ? lines(app.stage, 1).join('\n') : '  nothing: the game has not started';
}
