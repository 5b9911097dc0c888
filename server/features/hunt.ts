/** The treasure hunt's allowance: so many hunts a day. */
import { ServiceConfigVo } from '../../src/config/activities';
import { Activity, Rqst14310, Rspd14310 } from '../../src/protocol/activities';
import type { Player } from '../core/Player';
import { on } from '../core/registry';
import { recordOf } from '../core/sheets';
import { timesToday } from './deeds';

export const huntsLeft = (player: Player): number =>
  Math.max(0, (recordOf(ServiceConfigVo, Activity.HUNT)?.count_limit ?? 0) - timesToday(player, 'hunt'));

on(Rqst14310, (player) => player.send(new Rspd14310({ surpuls: huntsLeft(player) })));
