/** A small sample of `npm run bench taps`: random taps, a new day, and restarts in place where they are hardest. */
import { afterAll, expect, test } from 'vitest';
import { startWorld } from './helpers/game';
import { Monkey } from './monkey/Monkey';

const world = await startWorld();
afterAll(() => world.end());
const monkey = await Monkey.enter(world, 1);

test.each<[string, ...Parameters<Monkey['visit']>]>([
  ['the heroes', ['open generalUI']],
  ['the tasks over midnight', ['open taskUI'], { midnight: true }],
  ['the forge without a connection', ['open forgingUI'], { cut: ['main'] }],
  ['a battle without a connection', ['fight 5'], { cut: ['main'], taps: 4 }],
  ['the battlefield without its server', ['battlefield'], { cut: ['cross'], taps: 4 }],
  ["the battlefield without the game's server", ['battlefield'], { cut: ['main'], taps: 4 }],
  ['the mall after all that', ['open shopUI']],
])('random taps on %s', async (_, ...visit) => {
  monkey.found.clear();
  await monkey.visit(...visit);
  expect([...monkey.found].flat().join('\n')).toBe('');
});
