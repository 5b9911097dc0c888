/** The tavern: deals of cards, heroes met on the road, seals, and the storage. The odds stand in `search_config`. */

import { numbersIn } from '../../../src/basics/numbers';
import { Building } from '../../../src/config/city';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { parseRewards } from '../../../src/config/kinds';
import { sharedTips } from '../../../src/config/sharedTips';
import { CARDS, PLACES, SearchConfigVo } from '../../../src/config/tavern';
import { StruckReddot } from '../../../src/protocol/player';
import { idList } from '../../../src/protocol/records';
import { DropKind, MapTypeEnum } from '../../../src/protocol/scene';
import {
  Rqst13700,
  Rqst13701,
  Rqst13702,
  Rqst13703,
  Rqst13704,
  Rspd13700,
  Rspd13701,
  Rspd13702,
  Rspd13703,
  Rspd13704,
  SEALED,
  StruckSearchFairyReward,
} from '../../../src/protocol/tavern';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onSecond, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { dotsFrom } from '../account/player';
import { did, timesDone } from '../hud/deeds';
import { countOf, give, items, money, shown, take } from '../items/bag';
import { buildingLevel, needBuilding } from '../modes/city';
import { dropMap, placeDrop, removeDrop } from '../world/godGenerals';
import { placeOf } from '../world/scene';
import { announceHero, drawHero, heroReward } from './recruit';

const tips = { FULL: 149, NO_CARD: 593, NO_HERO: 594 };
/** The tavern's id in a hero's list of sources. */
const SOURCE = 15;
/**
 * The first two are numbers of notices; `quality` is the lowest quality that is announced.
 */
const news = { TURNED: 12, SEALED: 13, quality: 4 };
/** Seconds from one hero on the road to the next, and the share of the better kind. */
const MEETING = { every: 1800, gods: 0.15 };

/** The tavern's tab in the red dots of the city. */
const STORAGE_DOT = { id: 1, page: 2, state: 1 };

const [config] = records(SearchConfigVo);
const numbers = (note: string) => numbersIn(config.notes[note]);
const qualityOf = (hero: number) => recordOf(GeneralBaseVo, hero)?.quality ?? 0;

interface Stored {
  general: number;
  /**
   * The time on the world's clock, in seconds, from which the hero can be claimed without paying
   * for the wait.
   */
  readyAt: number;
}

export const tavern = part('tavern', () => ({
  /** The heroes on the dealt cards, the quality that was promised, and the places that were turned. */
  cards: [] as number[],
  promised: 0,
  turned: [] as number[],
  /** The hero who waits to be sealed. */
  pending: 0,
  attempts: 0,
  storage: [] as Stored[],
  nextMeeting: 0,
}));

/**
 * In seconds, by the quality of the hero.
 */
const waits = numbers('wait').map((minutes) => minutes * 60);
/**
 * 0 means that the hero is ready, which is what lights the red dot.
 */
const secondsLeft = (player: Player, { readyAt }: Stored) =>
  player.world.clock.until(readyAt, Math.max(...waits));

const describe = (player: Player, stored: Stored) =>
  new StruckSearchFairyReward({ general: stored.general, time: secondsLeft(player, stored) });

/**
 * Replaces a hero who is still waiting, so turning another card or meeting someone on the road
 * gives up the one before.
 */
function offer(player: Player, hero: number) {
  Object.assign(tavern(player), { pending: hero, attempts: config.seal_max });
}

function store(player: Player, general: number): Stored {
  const stored = { general, readyAt: player.world.clock.now() + waits[qualityOf(general)] };
  tavern(player).storage.push(stored);
  return stored;
}

function capture(player: Player, kind: number) {
  // The same request also just opens the screen, so a code without a matching drop is passed over
  // and not refused.
  if (kind > DropKind.GOD || !dropMap(player, kind)) return;
  removeDrop(player, kind);
  offer(player, drawHero(player, SOURCE, config.notes[kind === DropKind.GOD ? 'met_god' : 'met']).id);
}

on(Rqst13700, (player, { code }) => {
  // Comes before the record is read, so that the reply already shows the hero just met and the
  // full number of attempts.
  capture(player, code);
  const { storage, promised, pending, turned, attempts } = tavern(player);
  player.send(
    new Rspd13700({
      fairy_reward: storage.map((stored) => describe(player, stored)),
      quality_info: promised,
      general: pending,
      pos_list: idList(turned),
      leftTimes: attempts,
    }),
  );
});

on(Rqst13703, (player) => {
  needBuilding(player, Building.SEARCH);
  const own = tavern(player);
  const best = drawHero(player, SOURCE, config.notes.promise);
  own.cards = Array.from({ length: CARDS }, () => drawHero(player, SOURCE, config.notes.odds).id);
  // One card at a random place gives way to the promised hero, so the quality that the player is
  // told is among the cards.
  own.cards[player.random.between(0, CARDS - 1)] = best.id;
  own.promised = best.quality;
  // The price of a card goes by how many are turned, so a new deal starts at the first price
  // again.
  own.turned = [];
  own.attempts = config.seal_max;
  player.send(new Rspd13703({ quality_info: own.promised }));
});

on(Rqst13701, (player, { pos }) => {
  const { cards, turned } = tavern(player);
  const general = cards[pos - 1];
  if (!general || turned.includes(pos) || turned.length >= config.draw_max) throw new Refusal(tips.NO_CARD);
  // Read before the push: the first card asks for index 0, the second for index 1.
  const price = config.getAgainCostByIdx(turned.length);
  if (price) take(player, [money(config.cost_type, price)]);
  turned.push(pos);
  offer(player, general);
  did(player, 'tavern_card');
  player.send(new Rspd13701({ general, pos }));
  // Free cards can be turned without end, and would flood the broadcast line.
  if (price && qualityOf(general) >= news.quality) announceHero(player, news.TURNED, general);
});

on(Rqst13702, (player, { type }) => {
  const own = tavern(player);
  const stone = config.stones[type];
  const general = own.pending;
  if (!stone || !general) throw new Refusal(tips.NO_HERO);
  if (own.storage.length >= PLACES) throw new Refusal(tips.FULL);
  // A stone in the bag goes first, and gold is the way out when there is none. A stone without a
  // gold price is asked for as an item in any case.
  const gold = countOf(player, GoodsTypeEnum.ITEM, stone.item) ? undefined : stone.gold;
  take(player, [gold ? money(MoneyTypeEnum.GOLD, gold) : items(stone.item, 1)]);

  // The very first seal is the one that the guide shows, and always holds.
  const holds = player.random.between(1, 100) <= numbers('seal')[type] || !timesDone(player, 'tavern_seal');
  // Comes after the roll, because the rule of the first seal needs `timesDone` to be 0 still.
  did(player, 'tavern_seal');
  // With 3 attempts a failure leaves 2. At 0 the hero is gone, whether sealed or lost, and
  // `general` keeps the id for the lines below.
  own.attempts = holds ? 0 : own.attempts - 1;
  if (own.attempts < 1) own.pending = 0;
  const fairy_list = holds ? [describe(player, store(player, general))] : [];
  player.send(new Rspd13702({ state: holds ? SEALED : 0, fairy_list }));
  if (holds && qualityOf(general) >= news.quality) announceHero(player, news.SEALED, general);
});

on(Rqst13704, (player, { pos }) => {
  const { storage } = tavern(player);
  const stored = storage[pos - 1];
  if (!stored) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  const price = config.claimPrice(secondsLeft(player, stored));
  if (price) take(player, [money(MoneyTypeEnum.GOLD, price)]);
  // The heroes behind this one move up, so their positions shift by one for the next request.
  storage.splice(pos - 1, 1);
  give(player, [heroReward(stored.general)], shown.AT_ONCE);
  did(player, 'tavern_hero');
  // Compared for equality after the deed is counted, so the keepsake comes once: with `regular` at
  // 10, at the tenth hero and not at the eleventh.
  if (timesDone(player, 'tavern_hero') === Number(config.notes.regular))
    give(player, parseRewards(config.notes.keepsake), shown.AT_ONCE);
  player.send(new Rspd13704({ pos }));
});

// Once the tavern stands, a hero waits by the road now and then.
onSecond((player) => {
  const { clock } = player.world;
  const map = placeOf(player)?.map;
  // Nobody appears unless the player is on a map of this type, has the tavern, and the time of the
  // next meeting has come.
  if (
    map?.type !== MapTypeEnum.ASSIST ||
    !buildingLevel(player, Building.SEARCH) ||
    clock.until(tavern(player).nextMeeting, MEETING.every)
  )
    return;
  player.world.act(player, () => {
    const own = tavern(player);
    // The first pass finds 0 and just sets the time, so the first hero appears 1800 seconds later
    // at the earliest.
    if (own.nextMeeting)
      placeDrop(player, player.random.fraction() < MEETING.gods ? DropKind.GOD : DropKind.HERO, map.id);
    own.nextMeeting = clock.now() + MEETING.every;
  });
});

dotsFrom((player) =>
  tavern(player).storage.some((stored) => !secondsLeft(player, stored))
    ? [new StruckReddot(STORAGE_DOT)]
    : [],
);

onVeteran((player) => {
  const [ready, waiting] = config._random_1;
  // A `readyAt` of 0 lies in the past, so this hero can be claimed at once. The assignment
  // replaces the storage and has to come before `store` adds the second, who waits as usual.
  tavern(player).storage = [{ general: ready.id, readyAt: 0 }];
  store(player, waiting.id);
});
