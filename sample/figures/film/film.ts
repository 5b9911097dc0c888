/**
 * Takes film strips of figures in a real browser, to judge their movements:
 * npx tsx sample/figures/film/film.ts out.png 1220 24100 role1
 */
import { writeFileSync } from 'node:fs';
import { loadImage } from '@napi-rs/canvas';
import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';
import { findBrowser } from '../../../tools/browser';
import { type Canvas, sheet } from '../../art/kit/brush';
import { figureOf } from '../figureOf';
import { buildFigure } from '../rig/build';
import type { Track } from '../rig/skeleton';
import type { Player } from './page';

const SCALE = 0.45;
/**
 * Width and height are also the grid of the finished sheet: one row for each name, one column for
 * each still.
 */
const STILL = { width: 300, height: 220, x: 140, y: 196 };
/** How many pictures each animation gets, in this order. */
const SHOWN: Record<string, number> = {
  wait: 2,
  idle_1: 1,
  walk_1: 4,
  move: 3,
  attack: 5,
  attack_1: 5,
  skill: 6,
  byattack: 1,
  byattack_1: 1,
  die: 3,
};

/**
 * The first argument is the picture to write, the others are figure names. At least one name is
 * needed, since the sheet's width is the largest of the strips.
 */
const [out, ...names] = process.argv.slice(2);
/**
 * Port 0 lets the system pick a free one, so the address has to be read from resolvedUrls once the
 * server listens.
 */
const server = await createServer({ server: { port: 0 }, logLevel: 'error' });
await server.listen();
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.goto(`${server.resolvedUrls?.local[0]}sample/figures/film/page.html`);
  // stripOf calls methods of window.player, so nothing can be filmed before the page has set it.
  await page.waitForFunction('window.player');
  const strips: Canvas[] = [];
  // One after another, because all figures are loaded into the same page.
  for (const name of names) strips.push(await stripOf(page, name));
  const width = Math.max(...strips.map((strip) => strip.width));
  const all = sheet(width, strips.length * STILL.height, (ctx) => {
    ctx.fillStyle = '#EBDCBF';
    ctx.fillRect(0, 0, width, strips.length * STILL.height);
    strips.forEach((strip, index) => {
      ctx.drawImage(strip, 0, index * STILL.height);
    });
  });
  writeFileSync(out, all.toBuffer('image/png'));
} finally {
  await browser.close();
  await server.close();
}

async function stripOf(page: Page, name: string): Promise<Canvas> {
  const { skeleton, atlas, page: picture } = buildFigure(name, figureOf(name));
  const { animation: tracks, frameRate } = skeleton.armature[0];
  // The inner function runs in the browser and cannot see variables from here, so method and order
  // travel as arguments and must be plain data that can be serialised.
  const call = <T>(method: keyof Player, order: object) =>
    page.evaluate(
      ([method, order]) =>
        (window as unknown as { player: Record<string, (order: object) => T> }).player[method](order),
      [method, order] as const,
    );
  // The figure must be loaded under its name before the film calls below ask for it.
  await call('load', { name, skeleton, atlas, page: picture.toDataURL('image/png') });
  const stills: string[] = [];
  for (const [animation, count] of Object.entries(SHOWN)) {
    const track = tracks.find((each) => each.name === animation);
    // A figure without this animation gets no empty cells; its later stills move up to the left.
    if (!track) continue;
    const times = momentsOf(track, count, 1000 / frameRate);
    stills.push(...(await call<string[]>('film', { ...STILL, name, animation, times, scale: SCALE })));
  }
  const images = await Promise.all(stills.map((still) => loadImage(still)));
  return sheet(images.length * STILL.width, STILL.height, (ctx) => {
    images.forEach((image, index) => {
      ctx.drawImage(image, index * STILL.width, 0);
    });
    ctx.fillStyle = '#6E3713';
    ctx.fillText(name, 6, 14);
  });
}

/** Evenly through a loop; close together around the blow; to the very end of a fall. */
function momentsOf({ name, duration, playTimes, frame }: Track, count: number, frameTime: number): number[] {
  const lasts = duration * frameTime;
  const even = Array.from({ length: count }, (_, index) => ((index + 1) / count) * lasts);
  // Endless animations are sampled a quarter step into each part, as the end would repeat the
  // start: 4 stills of 800 ms fall at 50, 250, 450 and 650.
  if (playTimes === 0) return even.map((time) => time - (lasts / count) * 0.75);
  // The first frame's length marks the moment of the blow. Without frames, or with a length of 0,
  // the next line spaces the stills evenly, within the first 40 percent unless it is a fall.
  const hit = frame && frame[0].duration * frameTime;
  if (!hit) return even.map((time) => (name === 'die' ? time : time * 0.4));
  // The first still comes at half the time to the blow, the others after it. With a blow at 400 of
  // 1000 ms, five stills fall at 200, 535, 670, 805 and 940.
  return even.map(
    (_, index) => hit * 0.5 + (index / (count - 1)) * (lasts - hit) * 0.9 + (index ? hit * 0.5 : 0),
  );
}
