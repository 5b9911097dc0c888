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
  const units = Math.max(0, Math.floor((now - since) / every));
  if (count + units >= most) return { count: most, since: now };
  return { count: count + units, since: since + units * every };
}
