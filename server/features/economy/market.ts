/** The market's two shops: a shelf of heroes that is rolled anew, and fixed articles for the forge. */
import { GeneralBaseVo } from '../../../src/config/heroes';
import { BaseItemVo } from '../../../src/config/items';
import { MarketConfigVo, MarketEquipVo } from '../../../src/config/market';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  MarketSide,
  Rqst11104,
  Rqst11105,
  Rqst11106,
  Rqst11107,
  Rspd11104,
  Rspd11105,
  Rspd11106,
  Rspd11107,
} from '../../../src/protocol/market';
import { StruckMallList, StruckReward, StruckShelfList } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { type Noted, recordOf, records } from '../../core/sheets';
import { openingOf } from '../account/functions';
import { standing } from '../account/player';
import { did } from '../hud/deeds';
import { countOf, give, items, money, shown, take } from '../items/bag';
import { buyArticle } from './mall';
import { privilegesOf } from './vip';

const tips = { STAGE_TOO_LOW: 612 };

/** The shelf sells the fragments that name it among their sources. */
const SOURCE = '19';
const COINS_PER_GOLD = 2;
/** By slot: the highest quality of its fragments, and how many they are. The first is always cheap; 0 is a whole hero. */
const SLOTS = [
  [1, 5],
  [2, 5],
  [2, 10],
  [3, 5],
  [3, 10],
  [3, 0],
];

const [config] = records(MarketConfigVo);
const opening = openingOf('MUCH_GOD');
/**
 * The sources are a comma-separated list and are compared whole, so that a source such as 190
 * doesn't match.
 */
const fragments = records(BaseItemVo).filter(
  (item) => item.isHeroFragment && String(item.get_path).split(',').includes(SOURCE),
);

type Slot = Pick<StruckShelfList, 'local' | 'type' | 'id' | 'num' | 'price' | 'state'>;

const market = part('market', () => ({
  shelf: [] as Slot[],
  /** When all free refreshes will be back. */
  fullAt: 0,
  paidToday: 0,
  bought: {} as Record<number, number>,
}));

// The shelf

export const fragmentPrice = ({ notes }: Noted<BaseItemVo>, count: number): number =>
  Math.round(Number(notes.worth) * COINS_PER_GOLD * count);

/**
 * Replaces the whole shelf, sold slots included. Each picked fragment leaves the set, so no two
 * slots hold the same one. The quality in SLOTS is a ceiling: a slot of 3 may also draw 1 or 2.
 */
function roll(player: Player) {
  const left = new Set(fragments);
  market(player).shelf = SLOTS.map(([quality, count], index): Slot => {
    const item = player.random.pick([...left].filter((one) => one.quality <= quality));
    left.delete(item);
    // A whole hero costs as much as all the fragments needed to fuse it: at a worth of 3 and 50
    // fragments, 3 * 2 * 50 = 300.
    const price = fragmentPrice(item, count || item.fuse_num);
    // The second part of `fuse_item`, between the asterisks, is the hero's id. Should no such hero
    // be found, the slot sells the full number of fragments instead, at the same price.
    const hero = count ? undefined : recordOf(GeneralBaseVo, Number(String(item.fuse_item).split('*')[1]));
    const goods = hero
      ? { type: GoodsTypeEnum.GENERAL, id: hero.id, num: 1 }
      : { type: GoodsTypeEnum.GENERAL_DEBRIS, id: item.id, num: count || item.fuse_num };
    return { local: index + 1, ...goods, price, state: 0 };
  });
}

/** The seconds until all free refreshes are back. */
const fullIn = (player: Player): number =>
  player.world.clock.until(market(player).fullAt, config.freeTimes * config.coolTime);

function shelfOf(player: Player) {
  // A player's first look finds an empty shelf and fills it; from then on it stays until a
  // refresh.
  if (!market(player).shelf.length) roll(player);
  const { shelf, paidToday } = market(player);
  // Free refreshes aren't stored but follow from this one wait. With 3 of them and a cooldown of 2
  // hours, a wait of 3 hours leaves 3 - ceil(1.5) = 1, and the next is back in 3 % 2 = 1 hour. A
  // wait of exactly 4 hours has remainder 0, so `cd` gives the full 2 hours; it is 0 only when
  // none is missing.
  const wait = fullIn(player);
  return {
    list: shelf.map((slot) => new StruckShelfList(slot)),
    f_count: Math.max(0, config.freeTimes - Math.ceil(wait / config.coolTime)),
    d_count: Math.max(0, config.dayFleshTime + privilegesOf(player).market_num - paidToday),
    cd: wait && (wait % config.coolTime || config.coolTime),
  };
}

on(Rqst11104, (player) => player.send(new Rspd11104(shelfOf(player))));

on(Rqst11105, (player) => {
  opening.require(player);
  const own = market(player);
  const { f_count, d_count } = shelfOf(player);
  // Each free refresh puts the full state off by one cooldown, on top of what is still to wait. As
  // at least one was left, the sum can't exceed `freeTimes` cooldowns, the limit that `fullIn`
  // works with.
  if (f_count) own.fullAt = player.world.clock.now() + fullIn(player) + config.coolTime;
  else {
    if (!d_count) throw new Refusal(sharedTips.USED_UP_TODAY);
    // A refresh card is used before gold. Either way the refresh counts towards the day's paid
    // ones.
    const hasCard = countOf(player, GoodsTypeEnum.ITEM, config.fleshCardId) > 0;
    take(player, [hasCard ? items(config.fleshCardId, 1) : money(MoneyTypeEnum.GOLD, config.costGold)]);
    own.paidToday++;
  }
  // Rolled only once the refresh is paid for: a refusal above leaves the old shelf standing.
  roll(player);
  player.send(new Rspd11105(shelfOf(player)));
});

function buySlot(player: Player, local: number, num: number) {
  const slot = market(player).shelf.find((one) => one.local === local);
  // A slot is sold whole, so the amount must equal its own. The same test refuses a slot number
  // that doesn't exist.
  if (slot?.num !== num) throw new Refusal(sharedTips.NOT_ON_OFFER);
  if (slot.state) throw new Refusal(sharedTips.SOLD_OUT);
  // The price covers the whole slot and isn't multiplied by `num`.
  take(player, [money(MoneyTypeEnum.GENERAL, slot.price)]);
  give(player, [new StruckReward({ type: slot.type, id: slot.id, num })], shown.AT_ONCE);
  // `slot` is the stored object, so the mark lasts until the next roll and stops a second
  // purchase.
  slot.state = 1;
  return { shelf: [new StruckShelfList(slot)] };
}

// The equipment shop

const purchasesOf = (player: Player, id: number) =>
  new StruckMallList({ id, count: market(player).bought[id] ?? 0 });

/** Special offers are always listed: one without a count is not on offer. */
on(Rqst11106, (player) => {
  const { bought } = market(player);
  const listed = records(MarketEquipVo).filter(({ id, isSpecial }) => isSpecial || bought[id]);
  player.send(new Rspd11106({ list: listed.map(({ id }) => purchasesOf(player, id)) }));
});

function buyEquipment(player: Player, id: number, num: number) {
  const article = recordOf(MarketEquipVo, id);
  if (!article) throw new Refusal(sharedTips.NOT_ON_OFFER);
  // The stage must be above the limit: with a limit of 20, stage 20 is refused and 21 may buy. The
  // limit goes along with the refusal for its tip.
  if (standing(player).stage <= article.buy_limit) throw new Refusal(tips.STAGE_TOO_LOW, article.buy_limit);
  const { bought } = market(player);
  buyArticle(player, article.offer, num, bought[id] ?? 0);
  // Reached only if `buyArticle` didn't throw, so a refused purchase uses up nothing. Articles
  // without a limit aren't counted.
  if (article.buy_count) bought[id] = (bought[id] ?? 0) + num;
  return { welfare: [purchasesOf(player, id)] };
}

on(Rqst11107, (player, { code, id, num }) => {
  opening.require(player);
  if (code !== MarketSide.HEROES && code !== MarketSide.EQUIPMENT) throw new Refusal(sharedTips.NOT_ON_OFFER);
  // `id` is a slot number for the heroes and a record id for the equipment. Each function returns
  // its change under its own key, `shelf` or `welfare`, which is spread into the reply.
  const changed = (code === MarketSide.HEROES ? buySlot : buyEquipment)(player, id, num);
  did(player, 'market');
  player.send(new Rspd11107({ code, ...changed }));
});

/** The shelf isn't rerolled: a player who has it open would buy other goods than those shown. */
onNewDay((player) => {
  const own = market(player);
  own.paidToday = 0;
  // Counts of special offers outlive the day, so their limits hold for good; the others start
  // afresh.
  for (const { id, isSpecial } of records(MarketEquipVo)) if (!isSpecial) delete own.bought[id];
});
