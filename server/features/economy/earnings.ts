/** Income without playing: instant battles, and what gathered while the player was away. */

import { HOUR } from '../../../src/basics/seconds';
import { EarningQuickDataVo } from '../../../src/config/earnings';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  QUICK_HOURS,
  QuickPayment,
  Rqst13001,
  Rqst13002,
  Rspd13001,
  Rspd13002,
} from '../../../src/protocol/earnings';
import { Rqst11802, Rspd11802, StruckReddot } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onEnter, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { taskOpening } from '../account/functions';
import { dotsFrom } from '../account/player';
import { income, stageIncome } from '../battle/income';
import { did, timesToday } from '../hud/deeds';
import { give, money, shown, take } from '../items/bag';
import { privilegesOf } from './vip';

/** Shorter absences, such as a page reload, earn no offline income. */
const SHORTEST_BREAK = 5 * 60;
const LONGEST_PAID = 8 * HOUR;
const EARNINGS_FUNCTION = 25;

function earn(player: Player, { coin, exp }: { coin: number; exp: number }) {
  give(player, [money(MoneyTypeEnum.COIN, coin), money(MoneyTypeEnum.EXP, exp)], shown.AT_ONCE);
}

// Instant battles

const needQuickBattles = taskOpening('EARNING');
const foughtToday = (player: Player) => timesToday(player, 'quick_battle');

/**
 * `fought` is the number of battles already fought today and also the key of the price record:
 * after two, the third costs what record 2 says. Free payment is accepted only at 0; later it
 * matches no case and is refused like an unknown payment.
 */
function priceOf(fought: number, payment: number) {
  const prices = recordOf(EarningQuickDataVo, fought);
  if (!fought && payment === QuickPayment.FREE) return [];
  if (prices && payment === QuickPayment.COST_1) return [money(prices.cost1type, prices.cost1)];
  if (prices && payment === QuickPayment.COST_2) return [money(prices.cost2type, prices.cost2)];
  throw new Refusal(sharedTips.NOT_ON_OFFER);
}

on(Rqst13002, (player) => player.send(new Rspd13002({ num: foughtToday(player) })));

on(Rqst13001, (player, { type }) => {
  needQuickBattles(player);
  // The day's limit comes from the player's privileges and covers the free battle too.
  if (foughtToday(player) >= privilegesOf(player).quick_batlle)
    throw new Refusal(sharedTips.NO_PURCHASE_LEFT_TODAY);
  // The price must be worked out before `did` raises the count, or the player would pay for the
  // battle after this one. The reply comes after it and carries the new count.
  take(player, priceOf(foughtToday(player), type));
  earn(player, stageIncome(player, QUICK_HOURS, 'offline'));
  did(player, 'quick_battle');
  player.send(new Rspd13001({ fast_num: foughtToday(player) }));
});

// The dot shows that the day's free battle is still unused.
dotsFrom((player) =>
  foughtToday(player) ? [] : [new StruckReddot({ id: EARNINGS_FUNCTION, page: 1, state: 1 })],
);

// Offline income

/** Unclaimed offline income; absences add up until it is claimed. */
const offline = part('offline', () => ({ time: 0, coin: 0, exp: 0 }));

function gather(player: Player, seconds: number) {
  const own = offline(player);
  // Pay stops at eight hours between two claims. With 6 hours gathered, another 5 away pay min(5,
  // 8 - 6) = 2.
  const paid = Math.min(seconds, Math.max(0, LONGEST_PAID - own.time));
  const { coin, exp } = stageIncome(player, paid / HOUR, 'offline');
  // The whole absence is added, not just the paid part. Past eight hours the difference above is
  // negative, and `max` turns it into 0.
  own.time += seconds;
  own.coin += coin;
  own.exp += exp;
  // Also runs for 0 seconds, so that income left unclaimed from earlier is announced again on
  // entering.
  if (own.time) player.send(new Rspd11802(own));
}

onEnter((player) => {
  const own = income(player);
  const now = player.world.clock.now();
  // A player without a `paid` time has no earlier moment to count from and gets nothing.
  const away = own.paid ? now - own.paid : 0;
  const isBreak = away >= SHORTEST_BREAK;
  // Moved only for a real break, so the same absence isn't paid again on the next entry. After a
  // short one the old time stands, and those seconds aren't lost here.
  if (isBreak) own.paid = now;
  gather(player, isBreak ? away : 0);
});

on(Rqst11802, (player) => {
  const own = offline(player);
  if (!own.time) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  earn(player, own);
  // Cleared in place, because `own` is the stored object, and after `earn`, which reads its
  // amounts. Setting `time` to 0 also opens the next eight hours.
  Object.assign(own, { time: 0, coin: 0, exp: 0 });
});

// Missing hours, 0 or text count as one hour, and negative ones as none.
command('away 3', 'As if the player came back after so many hours', (player, [hours]) =>
  gather(player, Math.round(Math.max(0, Number(hours) || 1) * HOUR)),
);
