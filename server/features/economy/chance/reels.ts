/** The reels: seven spins at rising prices, which stand in `service_special`. Each returns more than it cost. */
import { Activity } from '../../../../src/protocol/activities';
import {
  BEST_RETURN,
  Rqst14328,
  Rqst14329,
  Rspd14328,
  Rspd14329,
  SPINS,
} from '../../../../src/protocol/chance';
import { on, Refusal } from '../../../core/registry';
import { give, money, take } from '../../items/bag';
import { activityPart, needRun, openRun } from '../activity/calendar';
import { Game } from './chance';

const NO_SPINS = 884;
/** The function of the top bar's button. */
const BUTTON = 38;

const LEAST_RETURN = 1.05;
/** Skews the roll towards low returns: at 5 a spin returns about a fifth more than its price. */
const RARITY = 5;

const turns = activityPart('reels', () => ({ next: 1, seen: false }));
const reels = new Game(Activity.REELS, {
  due: (player) => !turns(player, Activity.REELS).seen,
  dotFunction: BUTTON,
});

on(Rqst14328, (player) => {
  const turn = turns(player, reels.id);
  turn.seen = true;
  player.send(new Rspd14328({ count: turn.next, endtime: openRun(player, reels.id)?.ends ?? 0 }));
});

on(Rqst14329, (player) => {
  needRun(player, reels.id);
  const turn = turns(player, reels.id);
  if (turn.next > SPINS) throw new Refusal(NO_SPINS);
  const price = reels.prizes[turn.next++ - 1].reward;
  take(player, [price]);
  const factor = LEAST_RETURN + (BEST_RETURN - LEAST_RETURN) * player.random.fraction() ** RARITY;
  const reward = [money(price.id, Math.ceil(price.num * factor))];
  give(player, reward);
  player.send(new Rspd14329({ count: turn.next, mult: Math.round(factor * 100), reward }));
});
