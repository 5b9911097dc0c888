import { mustBeFilled } from '../../core/places';
import type { StruckReward } from '../../protocol/records';
import { Celebrated } from '../../world/sceneNeighbours';

interface Celebration {
  /** One of `Celebrated`; a later one replaces an earlier one. */
  state: number;
  /** The sutras say here what the chapter just cleared gives the team. */
  sutraBonus?(): { team_att: number; team_def: number; team_life: number } | undefined;
  /** The hall of fight souls says here what a winning streak brings. */
  streakReward?(): StruckReward[];
}

/** What is celebrated when the player next returns from a fight. */
export const celebration: Celebration = { state: Celebrated.NOTHING };
mustBeFilled({ celebration }, 'sutraBonus', 'streakReward');
