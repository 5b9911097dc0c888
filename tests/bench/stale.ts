/**
 * `npm run bench stale [rounds] [seed] [screens …]`: a player taps at random on every page while the world changes. In the
 * end each must look like the same page opened anew.
 */
import { rmSync } from 'node:fs';
import { createServer } from 'vite';
import { startClock } from '../helpers/clock';
import { startGame } from '../helpers/gameServer';
import { serverOf } from './stale/serverOf';

const NAME = '云中客';
const words = process.argv.slice(2);
const [rounds = 20, seed = 1] = words.map(Number).filter(Boolean);

startClock();
const game = await startGame();
// The client finds its features by Vite.
const vite = await createServer({
  server: { middlewareMode: true, hmr: false, ws: false },
  logLevel: 'error',
});
const { visitAll } = (await vite.ssrLoadModule(
  '/tests/bench/stale/visitAll.ts',
)) as typeof import('./stale/visitAll');
const faults = await visitAll({
  address: game.address,
  name: NAME,
  server: serverOf(game.world, NAME),
  rounds,
  seed,
  only: words.filter((word) => !Number(word)),
});
game.stop();
rmSync(game.folder, { recursive: true });
process.exit(Number(faults > 0));
