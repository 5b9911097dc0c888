/** The mall's articles with their limits, and the counters of the free summons. */
import { resets } from '../../../sample/data/shops';
import { HOUR } from '../../../src/basics/seconds';
import { ShopBaseVo, ShopPubVo } from '../../../src/config/mall';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst11100, Rqst11101, Rqst11102, Rspd11100, Rspd11101, Rspd11102 } from '../../../src/protocol/mall';
import { StruckMallList, StruckReward } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { openingOf } from '../account/functions';
import { did } from '../hud/deeds';
import { give, LARGEST_STACK, money, shown, take } from '../items/bag';

const NORMAL_SUMMONS = 1;

/** Its articles' page: the summons, on another one, open earlier. */
const opening = openingOf('SHOP', 2);
const limited = records(ShopBaseVo).filter(({ times }) => times);

const mall = part('mall', () => ({ bought: {} as Record<number, number> }));

type Article = Pick<ShopBaseVo, 'item_id' | 'GoodsType' | 'type' | 'bindleCount' | 'cost' | 'times'>;

/** Sells an article of any shop made of such records, of which this many were bought before. */
export function buyArticle(player: Player, article: Article, amount: number, bought: number) {
  const num = amount * article.bindleCount;
  if (amount < 1 || num > LARGEST_STACK) throw new Refusal(sharedTips.NOT_ON_OFFER);
  if (article.times && bought + amount > article.times) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
  take(player, [money(article.type, amount * article.cost)]);
  give(player, [new StruckReward({ type: article.GoodsType, id: article.item_id, num })], shown.AT_ONCE);
}

on(Rqst11100, (player) => {
  const MallList = Object.entries(mall(player).bought).map(
    ([id, count]) => new StruckMallList({ id: Number(id), count }),
  );
  player.send(new Rspd11100({ MallList }));
});

on(Rqst11101, (player, { id, amount }) => {
  opening.require(player);
  const article = recordOf(ShopBaseVo, id);
  if (!article) throw new Refusal(sharedTips.NOT_ON_OFFER);
  const { bought } = mall(player);
  buyArticle(player, article, amount, bought[id] ?? 0);
  if (article.times) bought[id] = (bought[id] ?? 0) + amount;
  did(player, 'shop_buy', amount);
  did(player, `shop_spend(${article.type})`, amount * article.cost);
  player.send(new Rspd11101({ id, times: bought[id] ?? 0 }));
});

/** A summons writes here; the client asks for the result. */
export const summons = part('freeSummons', () => ({
  /** Free normal summons used today. */
  normalUsed: 0,
  /** When the next high summons is free. */
  highFreeAt: 0,
  /** Summons until a great hero is certain. */
  left: 10,
}));

export const HIGH_FREE_EVERY = 48 * HOUR;
/** The seconds until then. */
export const highFreeIn = (player: Player): number =>
  player.world.clock.until(summons(player).highFreeAt, HIGH_FREE_EVERY);

on(Rqst11102, (player) => {
  const { normalUsed, left } = summons(player);
  const n_count = Math.max(0, (recordOf(ShopPubVo, NORMAL_SUMMONS)?.times ?? 0) - normalUsed);
  const s_cd = highFreeIn(player);
  player.send(new Rspd11102({ n_count, s_count: Number(!s_cd), s_cd, left }));
});

onNewDay((player) => {
  summons(player).normalUsed = 0;
  const { bought } = mall(player);
  for (const { id, notes } of limited) if (notes.reset !== resets.ONCE) delete bought[id];
});
