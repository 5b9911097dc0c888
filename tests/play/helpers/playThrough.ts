/**
 * The first line of a feature's play-through: a server, a browser and a player in the game, which end with the file.
 *
 *     const { server, open, see, tap, shoot } = await playThrough({ commands: ['veteran'] });
 */
import type { Page } from 'playwright-core';
import { afterAll } from 'vitest';
import { developer } from '../../helpers/client';
import { drag, gone, see, seeAll, skipTo, tap, tapAtOnce, tapOn } from './controls';
import { type Entry, enterGame, startWorld } from './game';
import { shoot, skip, slowLine, speed } from './probe';

/** Milliseconds of game time after which toasts and effects are over. */
const SETTLING = 4000;

export async function playThrough({ name = '云中客', ...entry }: Entry & { name?: string } = {}) {
  const world = await startWorld();
  const page = await enterGame(world, name, entry).catch(async (error) => {
    await world.end();
    throw new Error([error.message, ...world.errors].join('\n'), { cause: error });
  });
  afterAll(() => world.end());

  const onPage =
    <A extends unknown[], R>(act: (page: Page, ...args: A) => R) =>
    (...args: A) =>
      act(page, ...args);
  /** Gives a developer command for the player who came last. */
  const server = (line: string) => developer(world.address, line);
  return {
    world,
    page,
    server,
    /** Opens a screen by its name, at a page counted from 0, and waits for it. */
    async open(screen: string, tab?: number) {
      await server(`open ${screen} ${tab ?? ''}`);
      await see(page, screen);
    },
    see: onPage(see),
    seeAll: onPage(seeAll),
    gone: onPage(gone),
    tap: onPage(tap),
    tapAtOnce: onPage(tapAtOnce),
    tapOn: onPage(tapOn),
    drag: onPage(drag),
    shoot: onPage(shoot),
    /** Takes the picture once toasts and effects are over. */
    async shootSettled(picture: string) {
      await skip(page, SETTLING);
      await shoot(page, picture);
    },
    skip: onPage(skip),
    skipTo: onPage(skipTo),
    slowLine: onPage(slowLine),
    speed: onPage(speed),
  };
}
