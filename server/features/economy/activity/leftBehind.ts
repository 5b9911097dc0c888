/** What players have earned or paid for is theirs, also when its day or event ends before they claim it. */
import type { StruckReward } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { merged } from '../../items/bag';
import { sendMail } from '../../social/mail';

const LEFT_BEHIND = 27;

/** Every event that ends hands what is left unclaimed to this, which sends it by letter. */
export function leaveBehind(player: Player, event: string, rewards: readonly StruckReward[]) {
  if (rewards.length) sendMail(player, LEFT_BEHIND, [event], merged(rewards));
}
