import type { Unfilled } from '../core/Unfilled';

/** What the bars need of features that register themselves. A forgotten one stops the start. */
interface BarNeighbours {
  /** Asks for the state of the reward for keeping (0) or following (1) the game. */
  platform: { rqst14505(type: number, state: number): void };
}

export const barNeighbours: Unfilled<BarNeighbours> = { platform: undefined };
