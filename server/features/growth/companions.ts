/** How mounts and wings grow: levels that items fill with experience, and skills that are bought step by step. */
import { giftsOf, type LevelRecord, type Place, type Skill } from '../../../src/config/ladder';
import { ShopBaseVo } from '../../../src/config/mall';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import type { Bonus } from '../heroes/attributes';
import { countOf, items, money, take } from '../items/bag';

const EXP_AN_ITEM = 10;
const { ITEM } = GoodsTypeEnum;
const { GOLD } = MoneyTypeEnum;

interface Feeding {
  itemId: number;
  /** All levels in their order. */
  levels: readonly LevelRecord[];
  /** The tip that refuses at the top. */
  atTheTop: number;
}

/**
 * Feeds once, or with `allAtOnce` as long as the bag lasts. What is missing is bought only with `buys`, and only until
 * the next level, so that no tap empties the purse. `tell` hears the place in `levels` and the experience afterwards.
 */
export function feed(
  player: Player,
  { itemId, levels, atTheTop }: Feeding,
  from: { index: number; exp: number },
  { buys, allAtOnce }: { buys: boolean; allAtOnce: boolean },
  tell: (index: number, exp: number) => void,
) {
  const top = levels.length - 1;
  if (from.index >= top) throw new Refusal(atTheTop);
  const offer = records(ShopBaseVo).find(({ item_id, type }) => item_id === itemId && type === GOLD);
  const price = offer ? offer.cost / offer.bindleCount : 0;
  const owned = countOf(player, ITEM, itemId);
  const affordable = buys && price ? Math.floor(countOf(player, GoodsTypeEnum.MONEY, GOLD) / price) : 0;
  let { index, exp } = from;
  let eaten = 0;
  // The first feeding is always attempted, so that a player who can't pay gets the refusal.
  do {
    eaten += levels[index].cost;
    exp += levels[index].cost * EXP_AN_ITEM;
    for (; index < top && exp >= levels[index].exp; index++) exp -= levels[index].exp;
  } while (
    allAtOnce &&
    index < top &&
    eaten + levels[index].cost <= owned + (index === from.index ? affordable : 0)
  );
  const bought = buys && price ? Math.max(0, eaten - owned) : 0;
  take(
    player,
    [items(itemId, eaten - bought), money(GOLD, Math.ceil(bought * price))].filter(({ num }) => num),
  );
  tell(index, index < top ? exp : 0);
}

/** Takes one step of a skill, or with `allAtOnce` as many as the bag pays. */
export function practise(
  player: Player,
  { ladder, itemId, at, atTheTop }: Skill & { atTheTop: number },
  from: Place,
  allAtOnce: boolean,
  tell: (reached: Place) => void,
) {
  let next = ladder.after(from);
  if (!next) throw new Refusal(atTheTop);
  const owned = countOf(player, ITEM, itemId);
  let place = from;
  let spent = 0;
  do {
    spent += at(place)!.cost;
    place = next;
    next = ladder.after(place);
  } while (allAtOnce && next && spent + at(place)!.cost <= owned);
  take(player, [items(itemId, spent)]);
  tell(place);
}

/** What a skill gives the team: its step's bonus, and those of all ranks reached. */
export const bonusesOf = (skill: Skill, place: Place): Bonus[] => [
  ...(skill.at(place)?.natures ?? []),
  ...giftsOf(skill).flatMap(({ rank, extras }) => (rank <= place[0] ? extras : [])),
];

/** Finds the records of a table by rank and step. */
export function byPlace<T>(all: readonly T[], placeOf: (record: T) => Place) {
  const found = new Map(all.map((record) => [placeOf(record).join(), record]));
  return (place: Place) => found.get(place.join());
}
