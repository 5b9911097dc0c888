import type { ActivityVo } from '../config/activities';

/**
 * What the bars need of other features. `hud/join.ts` hands over each model, and the compiler sees whether it fits:
 * `barNeighbours.limited = ActivityModel.instance`. Whoever isn't there is asked nothing.
 */
interface BarNeighbours {
  /** The limited events that run, and which of the gifts for spending was asked for. */
  limited: { readonly limitStateInfo: { has(id: number): boolean }; _costId: number };
  /** At most two events that are about to begin; one with `hasTip` was looked at. */
  events: { updateNoticeActivity(): readonly (ActivityVo & { hasTip?: boolean })[] };
  /** Asks for the state of the reward for keeping (0) or following (1) the game. */
  platform: { rqst14505(type: number, state: number): void };
}

export const barNeighbours: Partial<BarNeighbours> = {};
