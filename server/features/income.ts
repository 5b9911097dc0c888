/** While a player is in the game, the team fights on by itself and earns what its stage pays. */
import { PassVo } from '../../src/config/battle';
import { Rspd10703 } from '../../src/protocol/player';
import { StruckMoney } from '../../src/protocol/records';
import { MoneyTypeEnum } from '../../src/protocol/things';
import { part } from '../core/part';
import { onSecond } from '../core/registry';
import { records } from '../core/sheets';
import { changeMoney } from './money';
import { standing } from './player';

const PERIOD = 60;
const HOUR = 3600;

const income = part('income', () => ({ paid: 0 }));
const stages = records(PassVo);

onSecond((player) => {
  const { world } = player;
  const own = income(player);
  const time = world.clock.now();
  if (time >= own.paid && time - own.paid < PERIOD) return;
  // Time away, or a moved clock, isn't play.
  const isPlay = time - own.paid < 2 * PERIOD && own.paid <= time;
  own.paid = time;
  if (!isPlay) return;
  const { coin, exp } = stages[Math.min(standing(player).stage, stages.length) - 1];
  const gains = new Map([
    [MoneyTypeEnum.COIN, Math.round((coin * PERIOD) / HOUR)],
    [MoneyTypeEnum.EXP, Math.round((exp * PERIOD) / HOUR)],
  ]);
  world.act(player, () => {
    changeMoney(player, gains);
    const moneylist = [...gains].map(([type, value]) => new StruckMoney({ type, value }));
    player.send(new Rspd10703({ moneylist }));
  });
});
