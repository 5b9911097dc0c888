/** What a player owns, to tell a gain from a trade. */

import type { Player } from '../../server/core/Player';
import { records } from '../../server/core/sheets';
import { moneyOf, wealth } from '../../server/features/account/money';
import { bag } from '../../server/features/items/bag';
import { AttraddBaseVo } from '../../src/config/player';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../src/protocol/things';

/** No allowance is this large; the highest limit of travel stamina, 190, comes nearest. */
export const MOST_GIFTS = 200;

/** Counts by `type*id`. The level stands for the experience that it has used up. */
export function belongingsOf(player: Player): Map<string, number> {
  const { lv, money } = wealth(player);
  const counts = new Map(Object.entries(money).map(([id, num]) => [`${GoodsTypeEnum.MONEY}*${id}`, num]));
  const exp = records(AttraddBaseVo).reduce((sum, level) => sum + (level.lv < lv ? level.exp : 0), 0);
  counts.set(`${GoodsTypeEnum.MONEY}*${MoneyTypeEnum.EXP}`, exp + moneyOf(player, MoneyTypeEnum.EXP));
  for (const { type, id, num } of Object.values(bag(player).pieces))
    counts.set(`${type}*${id}`, (counts.get(`${type}*${id}`) ?? 0) + num);
  return counts;
}

/** The things of which the second holds more. */
export const gains = (before: Map<string, number>, after: Map<string, number>): string[] =>
  [...after].filter(([thing, num]) => num > (before.get(thing) ?? 0)).map(([thing]) => thing);

/** More of something, and less of nothing. */
export const isGift = (before: Map<string, number>, after: Map<string, number>): boolean =>
  gains(before, after).length > 0 && !gains(after, before).length;
