/** The mini-game from its very first start: learn, run, become a ball, lose, shop, and find it all again. */
import type { CDPSession, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { MyGame } from '../../src/minigame/game';
import type { EntityGameControl } from '../../src/minigame/run/EntityGameControl';
import { shoot, startWorld, type World } from './helpers/game';

/** Others may use the machine, too. */
const patience = { timeout: 20_000 };

interface Playing {
  game: MyGame;
  /** The player that `playWell` lets loose. */
  player?: { smashed: number; stop: boolean };
}

let world: World;
beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.end());

const run = (page: Page) =>
  page.evaluate(() => {
    const { game } = globalThis as unknown as Playing;
    const found = game.world.all.find((entity) => 'tutorialStage' in entity) as EntityGameControl | undefined;
    if (!found) return undefined;
    const { tutorialStage, tutorialMode, gameOver, gamePaused, lifeCount, coinsCollected } = found;
    return { tutorialStage, tutorialMode, gameOver, gamePaused, lifeCount, coinsCollected };
  });

/** A key that was pressed twice on a slow page may have answered the next panel too. */
const stage = (page: Page, number: number) =>
  expect.poll(async () => (await run(page))?.tutorialStage, patience).toBeGreaterThanOrEqual(number);
const level = (page: Page, name: string) =>
  page.waitForFunction((name) => (globalThis as unknown as Playing).game?.director.current === name, name);

/** Where a point of the game area lies in the window. */
const point = (page: Page, x: number, y: number) =>
  page.evaluate(
    ([x, y]) => {
      const { zoom, left, upper, width } = (globalThis as unknown as Playing).game.screen;
      return { x: left + (width / 2 + x) * zoom, y: (y - upper) * zoom };
    },
    [x, y],
  );

async function click(page: Page, x: number, y: number) {
  const place = await point(page, x, y);
  await page.mouse.click(place.x, place.y);
}

/**
 * Plays with the arrow keys as a good player does: towards coins and cookies, round what is tall, over and under
 * the rest. A ball aims at whatever stands in the way.
 */
function playWell() {
  const page = globalThis as unknown as Playing;
  const { game } = page;
  const player = { smashed: 0, stop: false };
  page.player = player;
  const press = (key: string) => {
    for (const type of ['keydown', 'keyup']) dispatchEvent(new KeyboardEvent(type, { key }));
  };
  const play = () => {
    const control = game.world.all.find((entity) => 'tutorialStage' in entity) as EntityGameControl;
    if (player.stop || control.gameOver) return;
    requestAnimationFrame(play);
    const { character: runner, runSpeed, objects } = control;
    const isBall = control.powerLevel > 0.1 && runner.anim === runner.ballAnim;
    const middle = game.screen.width / 2;
    const lane = Math.round(((control.charIsMoving ? control.charMoveTargetX : runner.pos.x) - middle) / 130);
    player.smashed += Number(isBall && objects.some((object) => object.hit && object.objType === 1));
    const ahead = (side: number) =>
      objects.filter(
        ({ objType, hit, zValue, zWidth, worldPos }) =>
          objType !== 0 &&
          !hit &&
          zValue + zWidth > 12 &&
          zValue < 50 &&
          Math.round(worldPos.x / 170) === side,
      );
    const worth = (side: number) =>
      ahead(side).reduce(
        (sum, thing) => {
          const near = 1.2 - (thing.zValue - 13) / 37;
          if (thing.objType === 2) return sum + near * (thing.contactRect.h > 70 ? 4 : 1);
          if (isBall) return sum + 3;
          return (
            sum - near * (thing.contactRect.h > 200 ? 14 : 3) - (thing.zValue - 13 < runSpeed * 0.3 ? 40 : 0)
          );
        },
        -Math.abs(side - lane),
      );
    const best = [0, -1, 1].sort((a, b) => worth(b) - worth(a))[0];
    const next = ahead(lane)
      .filter(({ objType }) => objType === 1)
      .sort((a, b) => a.zValue - b.zValue)[0];
    const time = next ? (next.zValue - 13) / runSpeed : 9;
    if (!isBall && time < 0.3 && control.canSlide) {
      if ('slidable' in next && next.slidable) return press('ArrowDown');
      if (next.contactRect.h <= 200) return press('ArrowUp');
    }
    const aside = lane + Math.sign(best - lane);
    const free = isBall || !ahead(aside).some((o) => o.objType === 1 && o.zValue - 13 < runSpeed * 0.3);
    if (aside !== lane && free && !control.charIsMoving) press(best < lane ? 'ArrowLeft' : 'ArrowRight');
  };
  play();
}

it('goes from the first start to the shop and keeps what was earned (keys and mouse, sideways)', async () => {
  const page = await world.open('minigame.html?pace=4&seed=3', { width: 1000, height: 560 });
  await level(page, 'LevelHome');
  // A portal shows one of its pictures, which covers the game until it is touched.
  await page.evaluate("play.style.display = 'block'");
  await page.click('#play');
  await shoot(page, 'minigame-home');
  await click(page, 0, 590);

  for (const [number, key] of [
    [1, 'Enter'],
    [2, 'Enter'],
    [3, 'ArrowUp'],
    [5, 'ArrowRight'],
    [7, 'ArrowLeft'],
    [9, 'ArrowLeft'],
    [11, 'ArrowDown'],
    [13, 'Enter'],
  ] as const) {
    await stage(page, number);
    // A panel takes no answer at first, and the text wants to be typed.
    await expect
      .poll(async () => {
        const now = (await run(page))?.tutorialStage;
        if (now === number) await page.keyboard.press(key);
        return now;
      }, patience)
      .toBeGreaterThan(number);
  }
  expect(await run(page)).toMatchObject({ tutorialMode: false, lifeCount: 3 });

  await page.evaluate(playWell);
  const progress = () =>
    page.evaluate(() => {
      const { game, player } = globalThis as unknown as Playing;
      return game.cookies >= 10 && game.money >= 80 && (player?.smashed ?? 0) > 0;
    });
  await expect.poll(progress, { timeout: 60_000 }).toBe(true);
  await shoot(page, 'minigame-run');
  await page.evaluate(() => {
    const { player } = globalThis as unknown as Playing;
    if (player) player.stop = true;
  });
  await expect.poll(async () => (await run(page))?.gameOver, { timeout: 60_000 }).toBe(true);
  const earned = await page.evaluate(() => (globalThis as unknown as Playing).game.money);
  expect(await page.title()).toContain(`${earned}个金币`);
  await shoot(page, 'minigame-results');

  // "Again" leads to the shop until it has been seen once.
  await click(page, 62, 509);
  await level(page, 'LevelHome');
  const rides = () =>
    page.evaluate(() => {
      const { game } = globalThis as unknown as Playing;
      return { money: game.money, muted: game.muted, rides: game.getItemUpgradeEquipped(0) };
    });
  await expect
    .poll(async () => {
      await click(page, 0, 462);
      return (await rides()).rides;
    }, patience)
    .toBe(true);
  const corner = await point(page, 0, 38);
  await page.mouse.click(30, corner.y);
  const kept = { money: earned - 80, muted: true, rides: true };
  await expect.poll(rides, patience).toEqual(kept);
  await shoot(page, 'minigame-shop');

  await page.reload();
  await level(page, 'LevelHome');
  expect(await rides()).toEqual(kept);
  expect(world.errors).toEqual([]);
});

it('is played with a finger on an upright phone, which may be turned', async () => {
  const context = await world.browser.newContext({
    viewport: { width: 390, height: 760 },
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  page.on('pageerror', (error) => world.errors.push(error.message));
  await page.goto(`${world.address}/minigame.html?pace=2&seed=1`);
  const hand = await context.newCDPSession(page);
  await level(page, 'LevelHome');
  // The question mark in the corner
  await page.touchscreen.tap(390 - 27, 28);
  await level(page, 'LevelGame');

  for (const [number, dx, dy] of [
    [1, 0, 0],
    [2, 0, 0],
    [3, 0, -90],
    [5, 90, 0],
    [7, -90, 0],
    [9, -90, 0],
    [11, 0, 90],
    [13, 0, 0],
  ]) {
    await stage(page, number);
    // Turned sideways and back in the middle of it all
    if (number === 7) await page.setViewportSize({ width: 760, height: 390 });
    if (number === 11) await page.setViewportSize({ width: 390, height: 760 });
    // While the lesson waits: afterwards a slow machine would lose a life over it.
    if (number === 13) await shoot(page, 'minigame-upright');
    await expect
      .poll(async () => {
        const now = (await run(page))?.tutorialStage;
        if (now === number) await swipe(hand, await panel(page), dx, dy);
        return now;
      }, patience)
      .toBeGreaterThan(number);
  }
  expect(await run(page)).toMatchObject({ tutorialMode: false, lifeCount: 3, gamePaused: false });
  await page.touchscreen.tap(390 - 28, 33);
  await expect.poll(async () => (await run(page))?.gamePaused, patience).toBe(true);
  expect(world.errors).toEqual([]);
  await context.close();
});

/** A point on the tutorial's panel, wherever the window's shape puts it. */
const panel = (page: Page) =>
  page.evaluate(() => {
    const { zoom, left, upper, lower, height, width } = (globalThis as unknown as Playing).game.screen;
    const y = 520 + Math.min(lower - height, 125);
    return { x: left + (width / 2) * zoom, y: (y - upper) * zoom };
  });

/** Sent at one go: a swipe that takes half a second is none. */
async function swipe(hand: CDPSession, { x, y }: { x: number; y: number }, dx: number, dy: number) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    hand.send('Input.dispatchTouchEvent', { type, touchPoints });
  const sent = [touch('touchStart', [{ x, y }])];
  if (dx || dy) sent.push(touch('touchMove', [{ x: x + dx, y: y + dy }]));
  sent.push(touch('touchEnd', []));
  await Promise.all(sent);
}
