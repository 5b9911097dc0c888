/** The five shops of the limited window and the two exchanges, with the deeds that bring the goods to exchange. */
import type { ServiceMallVo } from '../../../../src/config/activities';
import { parseRewards } from '../../../../src/config/kinds';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Activity, SOUL_BOX_PRODUCT } from '../../../../src/protocol/activities';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { onNewDay, Refusal } from '../../../core/registry';
import { rowsOf } from '../../../core/sheets';
import { openingOf } from '../../account/functions';
import { wealth } from '../../account/money';
import { onDeed, timesToday } from '../../hud/deeds';
import { countOf, give, shown } from '../../items/bag';
import { sell } from '../payment';
import { activityDay, nameOf, openRun } from './calendar';
import { leaveBehind } from './leftBehind';
import { Offers } from './offers';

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
    if (!waits(player, offer)) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
    paidBox(player).waiting = paidBox(player).waiting.filter((id) => id !== offer.id);
    return offer.reward;
  },
});

sell([SOUL_BOX_PRODUCT], {
  offers: (player) => !!openRun(player, soulBox.id) && !isPaid(player),
  deliver(player) {
    // Paid after the activity's end, or for the second time today: the page has no rows for it.
    if (!openRun(player, soulBox.id) || isPaid(player)) return leaveBox(player, soulBox.all);
    Object.assign(paidBox(player), {
      day: player.world.clock.day(),
      waiting: soulBox.all.map(({ id }) => id),
    });
    soulBox.tell(player);
  },
});

function leaveBox(player: Player, rows: readonly ServiceMallVo[]) {
  const rewards = rows.flatMap(({ reward }) => reward);
  leaveBehind(player, nameOf(soulBox.id), rewards);
}

onNewDay((player) => {
  const left = soulBox.all.filter((offer) => waits(player, offer));
  paidBox(player).waiting = [];
  leaveBox(player, left);
});

// The other shops

new Offers(Activity.GOLD_KEY);

const hasLevel = (player: Player, { lv }: ServiceMallVo) => wealth(player).lv >= lv;
const isEarned = (player: Player, offer: ServiceMallVo): boolean =>
  hasLevel(player, offer) && byLevel.left(player, offer) > 0;

const byLevel: Offers = new Offers(Activity.SUPER_EXCHANGE, {
  shows: (_player, _offer, bought) => !bought,
  count: (player, offer) => Number(isEarned(player, offer)),
  due: (player) => byLevel.all.some((offer) => isEarned(player, offer)),
  earned: hasLevel,
});

/** Days until a daily offer is on sale: its id is its day of the turn. */
function daysUntil(player: Player, { id }: ServiceMallVo): number {
  const first = openRun(player, Activity.DAY_OFFER)?.first ?? 0;
  return first + id - 1 - activityDay(player);
}

new Offers(Activity.DAY_OFFER, {
  shows: (player, offer, bought) => !bought && daysUntil(player, offer) >= 0,
  count: (player, offer) => Number(daysUntil(player, offer) > 0),
  check(player, offer) {
    if (daysUntil(player, offer)) throw new Refusal(sharedTips.NOT_ON_OFFER);
  },
});

new Offers(Activity.VALUE_PACK, {
  goods(_player, { reward }, choose) {
    if (!reward[choose - 1]) throw new Refusal(sharedTips.NOT_ON_OFFER);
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
  onDeed(deed, (player, times) => {
    const left = Number(daily) - timesToday(player, deed) + times;
    const drops = openRun(player, Number(activity)) ? Math.min(times, left) : 0;
    give(player, Array.from({ length: drops }, () => parseRewards(reward)).flat(), shown.AT_ONCE);
  });
