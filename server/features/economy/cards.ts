/** The month card and the lifelong card: gold at once, a gift in each day's mail, and more income while they are held. */

import { DAY } from '../../../src/basics/seconds';
import { PrivilegeVo } from '../../../src/config/cards';
import { parseRewards } from '../../../src/config/kinds';
import { RechargePayVo, RechargeVo } from '../../../src/config/recharge';
import { CardType, cardProducts, Rqst12203, Rspd12203 } from '../../../src/protocol/cards';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, onSecond } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { standing } from '../account/player';
import { give, money, shown } from '../items/bag';
import { sendMail } from '../social/mail';
import { sell } from './payment';

const letters = { RUNS_OUT: 21, DAILY: 37 };
/** The month card's holder is told once, when no more days than these are left. */
const NOTICE_DAYS = 3;

const cards = part('cards', () => ({ monthEnds: 0, isReminded: false }));

const secondsLeft = (player: Player) => Math.max(0, cards(player).monthEnds - player.world.clock.now());

export function holdsCard(player: Player, type: number): boolean {
  if (type === CardType.MONTH) return secondsLeft(player) > 0;
  return type === CardType.LIFE && standing(player).privilege > 0;
}

/** The records of the cards that the player holds. */
export const cardsOf = (player: Player) => records(PrivilegeVo).filter(({ id }) => holdsCard(player, id));

function tellCard(player: Player, type: number) {
  const time = type === CardType.MONTH ? secondsLeft(player) : 0;
  player.send(new Rspd12203({ type, code: Number(holdsCard(player, type)), time }));
}

on(Rqst12203, (player, { card_type }) => tellCard(player, card_type));

for (const card of records(PrivilegeVo).filter(({ id }) => cardProducts[id]))
  sell([cardProducts[card.id]], {
    offers: (player) => !holdsCard(player, card.id),
    deliver(player, product) {
      if (card.id === CardType.MONTH) {
        // A second order that was paid as well makes it last longer.
        cards(player).monthEnds =
          player.world.clock.now() + secondsLeft(player) + Number(card.notes.days) * DAY;
        cards(player).isReminded = false;
        standing(player).month = 1;
      } else standing(player).privilege = 1;
      const gold = money(MoneyTypeEnum.GOLD, recordOf(RechargeVo, product.id)?.hdyb ?? 0);
      const heroes = card.heroes.map((id) => new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num: 1 }));
      give(player, [gold, ...parseRewards(card.notes.daily), ...heroes], shown.IN_POPUP);
      tellCard(player, card.id);
    },
  });

onNewDay((player) => {
  for (const { id, notes } of cardsOf(player)) {
    const name = recordOf(RechargePayVo, cardProducts[id])?.explan ?? '';
    sendMail(player, letters.DAILY, [name], parseRewards(notes.daily));
  }
  const daysLeft = Math.ceil(secondsLeft(player) / DAY);
  if (!daysLeft || daysLeft > NOTICE_DAYS || cards(player).isReminded) return;
  cards(player).isReminded = true;
  sendMail(player, letters.RUNS_OUT, [daysLeft]);
});

onSecond((player) => {
  const month = Number(holdsCard(player, CardType.MONTH));
  if (standing(player).month === month) return;
  player.world.act(player, () => {
    standing(player).month = month;
    tellCard(player, CardType.MONTH);
  });
});
