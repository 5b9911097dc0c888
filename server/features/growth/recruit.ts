/** Summons: what they cost, and who comes. The odds stand in `shop_pub`. */

import { numbersIn } from '../../../src/basics/numbers';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { ShopPubVo } from '../../../src/config/mall';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst11103, Rspd11103 } from '../../../src/protocol/mall';
import { StruckIdList, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { HIGH_FREE_EVERY, highFreeIn, summons } from '../economy/mall';
import { did, timesDone } from '../hud/deeds';
import { bag, give, items, take } from '../items/bag';
import { announce } from '../social/notices';

const [NORMAL, HIGH, TEN] = [1, 2, 3];
/** Pity counter: this many high summons guarantee a hero of this quality or better. */
const SURE = { within: 10, quality: 4 };
/** The mall's id in a hero's list of sources. */
const SOURCE = 16;
const NEWS = { id: 10, stars: 5 };

/** Heroes that a developer command has queued for the next summons. */
const ordered = part('orderedHeroes', () => ({ ids: [] as number[] }));

export const heroReward = (id: number) => new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num: 1 });

export const announceHero = (player: Player, news: number, hero: number) =>
  announce(player, news, player.name, hero, GoodsTypeEnum.GENERAL);

/** An untrained hero who names this source. `odds` are the weights of the qualities from 0, joined by commas. */
export function drawHero(player: Player, source: number, odds: string): GeneralBaseVo {
  const weights = numbersIn(odds);
  const quality = player.random.pickWeighted([...weights.keys()], (index) => weights[index]);
  return player.random.pick(
    records(GeneralBaseVo).filter(
      (hero) =>
        hero.id === hero.reborn &&
        hero.rawQuality === quality &&
        hero.get_path.split(',').includes(`${source}`),
    ),
  );
}

/** The bond partner of the player's first hero: that is the oldest hero in the bag who has one. */
function friendOf(player: Player, pairs: string): GeneralBaseVo | undefined {
  const friends = new Map(pairs.split(',').map((pair) => numbersIn(pair, '*') as [number, number]));
  const friend = Object.values(bag(player).pieces)
    .filter(({ type }) => type === GoodsTypeEnum.GENERAL)
    .map(({ id }) => friends.get(recordOf(GeneralBaseVo, id)?.reborn ?? 0))
    .find(Boolean);
  return recordOf(GeneralBaseVo, friend ?? 0);
}

function draw(player: Player, kind: number): GeneralBaseVo {
  const { odds, sure, first } = recordOf(ShopPubVo, kind)!.notes;
  const wished = recordOf(GeneralBaseVo, ordered(player).ids.shift() ?? 0);
  did(player, 'summon');
  if (kind === NORMAL) return wished ?? drawHero(player, SOURCE, odds);

  const counters = summons(player);
  const friend = timesDone(player, 'summon_high') ? undefined : friendOf(player, first);
  const hero = wished ?? friend ?? drawHero(player, SOURCE, counters.left > 1 ? odds : sure);
  counters.left = hero.rawQuality >= SURE.quality ? SURE.within : Math.max(1, counters.left - 1);
  did(player, 'summon_high');
  return hero;
}

function pay(player: Player, offer: ShopPubVo) {
  const counters = summons(player);
  if (offer.id === NORMAL && counters.normalUsed < offer.times) counters.normalUsed++;
  else if (offer.id === HIGH && !highFreeIn(player))
    counters.highFreeAt = player.world.clock.now() + HIGH_FREE_EVERY;
  else take(player, [items(offer.item_id, offer.needCount)]);
}

on(Rqst11103, (player, { type }) => {
  const offer = recordOf(ShopPubVo, type);
  if (!offer) throw new Refusal(sharedTips.NOT_ON_OFFER);
  pay(player, offer);
  if (type === TEN) did(player, 'summon_ten');
  const heroes = type === TEN ? Array.from({ length: 10 }, () => draw(player, HIGH)) : [draw(player, type)];
  give(
    player,
    heroes.map(({ id }) => heroReward(id)),
  );
  player.send(new Rspd11103({ list: heroes.map(({ id }) => new StruckIdList({ id })) }));
  for (const { id, star } of heroes) if (star >= NEWS.stars) announceHero(player, NEWS.id, id);
});

command('luck 11200 13300', 'The heroes whom the next summons bring', (player, words) => {
  const ids = words.map(Number);
  if (!ids.every((id) => recordOf(GeneralBaseVo, id))) throw new NotDone('There is no such hero');
  ordered(player).ids = ids;
});
