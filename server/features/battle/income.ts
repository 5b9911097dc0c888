/** Idle income: while a player is online, the team earns the current stage's rewards. */

import { HOUR } from '../../../src/basics/seconds';
import { PassVo } from '../../../src/config/battle';
import { incomeOf } from '../../../src/config/cards';
import { Rspd10703, StruckMoney } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { onSecond } from '../../core/registry';
import { records } from '../../core/sheets';
import { changeMoney } from '../account/money';
import { standing } from '../account/player';
import { cardsOf } from '../economy/cards';

const PERIOD = 60;

/** `paid` is also, to the minute, when the player was last in the game. */
export const income = part('income', () => ({ paid: 0 }));
const stages = records(PassVo);

/** Experience bonuses of features: 0.05 is five percent more. */
export const expShares: ((player: Player) => number)[] = [];

/** What the player's stage pays in this many hours, with the bonuses of the month and lifelong cards. */
export function stageIncome(player: Player, hours: number, when: 'online' | 'offline') {
  const stage = stages[Math.min(standing(player).stage, stages.length) - 1];
  const { coin, exp } = incomeOf(stage, hours, cardsOf(player), when);
  return { coin, exp: Math.floor(exp * expShares.reduce((all, share) => all + share(player), 1)) };
}

onSecond((player) => {
  const { world } = player;
  const own = income(player);
  const time = world.clock.now();
  if (time >= own.paid && time - own.paid < PERIOD) return;
  // A long gap is offline time or a shifted clock, and earns nothing here.
  const isPlay = time - own.paid < 2 * PERIOD && own.paid <= time;
  own.paid = time;
  if (!isPlay) return;
  const { coin, exp } = stageIncome(player, PERIOD / HOUR, 'online');
  const gains = new Map([
    [MoneyTypeEnum.COIN, coin],
    [MoneyTypeEnum.EXP, exp],
  ]);
  world.act(player, () => {
    changeMoney(player, gains);
    const moneylist = [...gains].map(([type, value]) => new StruckMoney({ type, value }));
    player.send(new Rspd10703({ moneylist }));
  });
});
