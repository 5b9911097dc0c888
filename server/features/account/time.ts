/** The game's clock, which developers can move. */
import { Rspd10003 } from '../../../src/protocol/login';
import type { World } from '../../core/World';

/** Moves the clock and tells all clients. Passing midnight starts the new day at once. */
export function moveClock(world: World, seconds: number) {
  world.clock.shift(seconds);
  for (const player of world.players) player.send(new Rspd10003({ unixtime: world.clock.now() }));
  world.checkMidnight();
}
