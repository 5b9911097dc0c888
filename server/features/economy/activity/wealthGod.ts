/** The wealth god: his offers are taken once each, in the table's order. */
import { Open_otherrewardVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Opening, Rqst14322, Rspd14322, WealthAction } from '../../../../src/protocol/opening';
import { MoneyTypeEnum } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { on, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { standing } from '../../account/player';
import { give, money, shown, take } from '../../items/bag';
import { firstDay, scheduleOpening } from './calendar';
import { eventPart, groupEnds } from './firstWeek';

const tips = { NONE_LEFT: 225 };

const offers = records(Open_otherrewardVo).filter(({ type }) => type === Opening.WEALTH_GOD);
const visits = eventPart('wealthGod', firstDay, () => ({ taken: 0 }));

const ends = (player: Player) => groupEnds(player, Opening.WEALTH_GOD);
const left = (player: Player) => Math.max(0, offers.length - visits(player).taken);

function exchange(player: Player) {
  const offer = offers[visits(player).taken];
  if (!ends(player)) throw new Refusal(sharedTips.NOT_RUNNING);
  if (!offer) throw new Refusal(tips.NONE_LEFT);
  if (standing(player).vip < offer.vip) throw new Refusal(sharedTips.NEEDS_VIP_TO_BUY, offer.vip);
  take(player, [money(MoneyTypeEnum.GOLD, offer.rank)]);
  give(player, offer.reward, shown.AT_ONCE);
  visits(player).taken++;
}

scheduleOpening(Opening.WEALTH_GOD, (player) => (left(player) ? ends(player) : undefined));

on(Rqst14322, (player, { code }) => {
  if (code === WealthAction.EXCHANGE) exchange(player);
  const offer = offers[visits(player).taken] ?? offers.at(-1);
  player.send(new Rspd14322({ id: offer.service_id, surplus: left(player), end_time: ends(player) }));
});
