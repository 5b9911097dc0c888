/** Stocks that refill by themselves, one unit every so many seconds: arena challenges, travel stamina. */
import type { Player } from '../../core/Player';

interface Stock {
  count: number;
  /** When the wait for the next unit began. */
  since: number;
}

/** The stock as it is now. A full one saves up no time. */
export function regained(player: Player, { count, since }: Stock, most: number, every: number): Stock {
  const now = player.world.clock.now();
  // While the clock was wrong, the wait may have begun ahead of it.
  const began = Math.min(since, now);
  const units = Math.floor((now - began) / every);
  if (count + units >= most) return { count: most, since: now };
  return { count: count + units, since: began + units * every };
}
