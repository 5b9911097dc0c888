import { LINEUP_SLOTS } from '../protocol/heroes';
import type { StruckGeneral, StruckGeneralPos } from '../protocol/records';

/** What the bag needs to know of the heroes. Their model hands itself over: `GoodsModel.install.team = ...`. */
export interface Team {
  emptySlots(): void;
  /** Takes the lineup and the assist slots, which arrive with the bag. */
  fillSlots(lineup: StruckGeneral[], assists: StruckGeneralPos[]): void;
  /** The slot of a hero: 1 to 6 in the lineup, 7 to 12 assisting, 0 neither. */
  getPosByID(id: string): number;
  /** Whether a hero of a line stands in the lineup, or with `orAssists` in any slot. */
  isIntoByGoodsID(line: number, orAssists?: boolean): boolean;
  /** Collects the bonds that the lineup still lacks, for `isNeedKarmaByGoodsid`. */
  setNeedCurKarmaIdArr(): void;
  isNeedKarmaByGoodsid(heroId: number): boolean;
  /** Drops what the server last counted of a hero's copies for a breakthrough: they are counted from the bag again. */
  forgetCopies(heroId: number): void;
}

/** Where a hero stands; a higher one comes first in lists. */
export const Standing = { BENCH: 0, ASSIST: 1, LINEUP: 2 } as const;

export function standingOf(team: Team | undefined, id: string) {
  const slot = team?.getPosByID(id);
  if (!slot) return Standing.BENCH;
  return LINEUP_SLOTS.includes(slot) ? Standing.LINEUP : Standing.ASSIST;
}
