import { mustBeFilled, type Unfilled } from '../core/places';

/** What the bars need of features that register themselves. */
interface BarNeighbours {
  /** Asks for the state of the reward for keeping (0) or following (1) the game. */
  platform: { rqst14505(type: number, state: number): void };
}

export const barNeighbours: Unfilled<BarNeighbours> = { platform: undefined };
mustBeFilled({ barNeighbours });
