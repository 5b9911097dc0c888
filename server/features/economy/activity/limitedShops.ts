/** The five shops of the limited window and the two exchanges, with the deeds that bring the goods to exchange. */
import { ServiceConfigVo, type ServiceMallVo } from '../../../../src/config/activities';
import { parseRewards } from '../../../../src/config/kinds';
import { Activity, SOUL_BOX_PRODUCT } from '../../../../src/protocol/activities';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { onNewDay, Refusal } from '../../../core/registry';
import { recordOf, rowsOf } from '../../../core/sheets';
import { openingOf } from '../../account/functions';
import { wealth } from '../../account/money';
import { onDeed, timesToday } from '../../hud/deeds';
import { countOf, give, shown } from '../../items/bag';
import { sendMail } from '../../social/mail';
import { NOT_ON_OFFER, NOTHING_TO_CLAIM, sell } from '../payment';
import { openRun } from './calendar';
import { Offers } from './offers';

const LEFT_BEHIND = 27;

// The advancement pack

/** The day of its last payment, and its unclaimed rows. */
const paidBox = part('soulBox', () => ({ day: 0, waiting: [] as number[] }));

const isPaid = (player: Player) => paidBox(player).day === player.world.clock.day();
const waits = (player: Player, { id }: ServiceMallVo) => paidBox(player).waiting.includes(id);

const soulBox = new Offers(Activity.SOUL_BOX, {
  shows: (player, offer) => !isPaid(player) || waits(player, offer),
  count: (player, offer) => Number(waits(player, offer)),
  due: (player) => paidBox(player).waiting.length > 0,
  goods(player, offer) {
    if (!waits(player, offer)) throw new Refusal(NOTHING_TO_CLAIM);
    paidBox(player).waiting = paidBox(player).waiting.filter((id) => id !== offer.id);
    return offer.reward;
  },
});

sell([SOUL_BOX_PRODUCT], {
  offers: (player) => !!openRun(player, soulBox.id) && !isPaid(player),
  deliver(player) {
    Object.assign(paidBox(player), {
      day: player.world.clock.day(),
      waiting: soulBox.all.map(({ id }) => id),
    });
    soulBox.tell(player);
  },
});

// What was paid for is not lost at midnight.
onNewDay((player) => {
  const left = soulBox.all.filter((offer) => waits(player, offer)).flatMap(({ reward }) => reward);
  if (!left.length) return;
  paidBox(player).waiting = [];
  sendMail(player, LEFT_BEHIND, [recordOf(ServiceConfigVo, soulBox.id)?.notes.name ?? ''], left);
});

// The other shops

new Offers(Activity.GOLD_KEY);

const isEarned = (player: Player, offer: ServiceMallVo): boolean =>
  wealth(player).lv >= offer.lv && byLevel.left(player, offer) > 0;

const byLevel: Offers = new Offers(Activity.SUPER_EXCHANGE, {
  shows: (_player, _offer, bought) => !bought,
  count: (player, offer) => Number(isEarned(player, offer)),
  due: (player) => byLevel.all.some((offer) => isEarned(player, offer)),
});

/** Days until a daily offer is on sale: its id is its day of the turn. */
function daysUntil(player: Player, { id }: ServiceMallVo): number {
  const first = openRun(player, Activity.DAY_OFFER)?.first ?? 0;
  return first + id - 1 - player.world.clock.day();
}

new Offers(Activity.DAY_OFFER, {
  shows: (player, offer, bought) => !bought && daysUntil(player, offer) >= 0,
  count: (player, offer) => Number(daysUntil(player, offer) > 0),
  check(player, offer) {
    if (daysUntil(player, offer)) throw new Refusal(NOT_ON_OFFER);
  },
});

new Offers(Activity.VALUE_PACK, {
  goods(_player, { reward }, choose) {
    if (!reward[choose - 1]) throw new Refusal(NOT_ON_OFFER);
    return [reward[choose - 1]];
  },
});

// The exchanges

for (const [id, screen] of [
  [Activity.SILK_ROAD, 'SILKROAD'],
  [Activity.SACRIFICE, 'SACRIFICE'],
] as const) {
  const exchange: Offers = new Offers(id, {
    dotFunction: openingOf(screen).id,
    due: (player) =>
      exchange.all.some(
        (offer) =>
          exchange.left(player, offer) > 0 &&
          countOf(player, offer.cost.type, offer.cost.id) >= offer.cost.num,
      ),
  });
}

for (const { activity, deed, reward, daily } of rowsOf('~event_drops'))
  onDeed(deed, (player) => {
    if (openRun(player, Number(activity)) && timesToday(player, deed) <= Number(daily))
      give(player, parseRewards(reward), shown.AT_ONCE);
  });
