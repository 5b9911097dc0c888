/** Activities made of offers to buy: the rows of `service_mall`, each with its price, its limit and what it asks for. */
import { ServiceMallVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Rqst14318, Rqst14319, Rspd14318, Rspd14319 } from '../../../../src/protocol/activities';
import { StruckMallList, StruckReward } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { on, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { wealth } from '../../account/money';
import { standing } from '../../account/player';
import { give, shown, take } from '../../items/bag';
import { activityPart, hasLevelFor, type Listing, nameOf, needRun, openRun, schedule } from './calendar';
import { leaveBehind } from './leftBehind';

/** The most that one request buys of an offer without a limit. */
const MOST = 999;

type Sold = Record<number, { day: number; count: number }>;

const shops = new Map<number, Offers>();
const sales = activityPart(
  'offers',
  () => ({ sold: {} as Sold }),
  (player, id, { sold }) => shops.get(id)?.end(player, sold),
);

interface Rules extends Listing {
  /** The count shown in the list; by default how often the offer was bought. */
  count?(player: Player, offer: ServiceMallVo, bought: number): number;
  /** Whether the list has the offer at all. By default it has. */
  shows?(player: Player, offer: ServiceMallVo, bought: number): boolean;
  /** Overrides the offer's own limit. */
  limit?(player: Player, offer: ServiceMallVo): number;
  /** Throws a `Refusal` for a purchase that the shop's own rules forbid. */
  check?(player: Player, offer: ServiceMallVo): void;
  /** What one purchase gives, by default all its rewards. `choose` comes from the client, unchecked. */
  goods?(player: Player, offer: ServiceMallVo, choose: number): readonly StruckReward[];
  /** Whether the player has earned an offer that costs nothing. It is sent if the shop closes before it is taken. */
  earned?(player: Player, offer: ServiceMallVo): boolean;
}

const times = (things: readonly StruckReward[], amount: number) =>
  things.map(({ type, id, num }) => new StruckReward({ type, id, num: num * amount }));

/** The constructor puts the activity on the calendar and handles requests 14318 and 14319 for it. */
export class Offers {
  readonly all: readonly ServiceMallVo[];

  constructor(
    readonly id: number,
    private readonly _rules: Rules = {},
  ) {
    this.all = records(ServiceMallVo).filter(({ service_id }) => service_id === id);
    shops.set(id, this);
    schedule(id, _rules);
  }

  /** Today for an offer with a `buy_limit`, else in this turn. */
  bought(player: Player, offer: ServiceMallVo): number {
    const sale = sales(player, this.id).sold[offer.id];
    return sale && (!offer.buy_limit || sale.day === player.world.clock.day()) ? sale.count : 0;
  }

  left(player: Player, offer: ServiceMallVo): number {
    const limit = this._rules.limit?.(player, offer) ?? offer.limit;
    return limit ? Math.max(0, limit - this.bought(player, offer)) : MOST;
  }

  /** Returns how often the offer is bought now. */
  buy(player: Player, offerId: number, amount = 1, choose = 0): number {
    needRun(player, this.id);
    const offer = this.all.find(({ id }) => id === offerId);
    if (!offer) throw new Refusal(sharedTips.NOT_ON_OFFER);
    if (wealth(player).lv < offer.lv) throw new Refusal(sharedTips.OPENS_AT_LEVEL, offer.lv);
    if (standing(player).vip < offer.vip_limit)
      throw new Refusal(sharedTips.NEEDS_VIP_TO_BUY, offer.vip_limit);
    if (amount < 1 || amount > this.left(player, offer)) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
    this._rules.check?.(player, offer);
    const goods = this._rules.goods?.(player, offer, choose) ?? offer.reward;
    const count = this.bought(player, offer) + amount;
    sales(player, this.id).sold[offer.id] = { day: player.world.clock.day(), count };
    if (offer.cost.num) take(player, times([offer.cost], amount));
    give(player, times(goods, amount), shown.AT_ONCE);
    return count;
  }

  end(player: Player, sold: Sold) {
    const left = this.all.filter((offer) => !sold[offer.id] && this._rules.earned?.(player, offer));
    const rewards = left.flatMap(({ reward }) => reward);
    if (hasLevelFor(player, this.id)) leaveBehind(player, nameOf(this.id), rewards);
  }

  /** Sends the list, which is empty while the shop is closed. */
  tell(player: Player) {
    const run = openRun(player, this.id);
    const list = (run ? this.all : []).flatMap((offer) => {
      const bought = this.bought(player, offer);
      if (this._rules.shows?.(player, offer, bought) === false) return [];
      return new StruckMallList({
        id: offer.id,
        count: this._rules.count?.(player, offer, bought) ?? bought,
      });
    });
    player.send(new Rspd14318({ id: this.id, list, end_time: run?.ends ?? 0 }));
  }
}

on(Rqst14318, (player, { id }) => {
  const shop = shops.get(id);
  if (shop) shop.tell(player);
  else player.send(new Rspd14318({ id }));
});

on(Rqst14319, (player, { id, mall_id, amount, choose }) => {
  const shop = shops.get(id);
  if (!shop) throw new Refusal(sharedTips.NOT_ON_OFFER);
  player.send(new Rspd14319({ id, mall_id, bought: shop.buy(player, mall_id, amount, choose) }));
});
