/** What the daily copies share. */
import { Rspd11801 } from '../../src/protocol/player';
import type { StruckReward } from '../../src/protocol/records';
import type { Player } from '../core/Player';
import { give, shown } from './bag';

export const copyTips = { NOT_CLEARED: 840, NO_SUCH_FIGHT: 844, NOT_YET_OPEN: 202 };

/** Gives a fight's rewards for its result screen. After a loss an empty list clears what an earlier fight left there. */
export function giveSpoils(player: Player, won: boolean, things: readonly StruckReward[]) {
  if (won) give(player, things, shown.WITH_BATTLE);
  else player.send(new Rspd11801({ goods: [], code: shown.WITH_BATTLE }));
}
