/** Revenge: the player's list of foes, their nemeses, and the chests that victories bring. */
import { parseRewards } from '../../../src/config/kinds';
import { sharedTips } from '../../../src/config/sharedTips';
import { EncounterConfigVo } from '../../../src/config/world';
import {
  ChestKey,
  NemesisOrder,
  REFRESH_PRICE,
  RevengeList,
  Rqst13200,
  Rqst13201,
  Rqst13202,
  Rqst13203,
  Rqst13205,
  Rqst13206,
  Rspd13200,
  Rspd13201,
  Rspd13202,
  Rspd13203,
  Rspd13205,
  Rspd13206,
  StruckRevengeInfo,
} from '../../../src/protocol/revenge';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { teamSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { lookOf } from '../account/looks';
import { another, levelOf, mightOf, type Somebody, somebody, vipOf } from '../account/somebody';
import { DUEL_MAP, fight } from '../battle/battle';
import { did } from '../hud/deeds';
import { countOf, give, items, money, take } from '../items/bag';
import { drawSome, matchesFor } from '../modes/duels';
import { announce } from './notices';

/** This many simulated people are put on the list each day, from those nearest in power. */
const QUARRELS = 5;
/**
 * The pool from which renew draws. Foes already on the list are taken out of it first, so fewer
 * than this many may be left to draw from.
 */
const NEAREST = 30;
const MOST_SCORES = 20;
const MOST_NEMESES = 10;
/**
 * Caps the counts sent to the client: somebody with 70000 keys is shown 65535, while the bag
 * itself keeps the full number.
 */
const LARGEST_COUNT = 0xffff;

const AVENGED_NEWS = 63;
const TOO_MANY_NEMESES = 745;
const SETTLED = 746;

const [config] = records(EncounterConfigVo);
const opening = openingOf('REVENGE');

const grudges = part('revenge', () => ({
  /** `isDefeat`: the entry comes from a lost fight, and stays until it is avenged. */
  scores: [] as { id: number; isSettled: boolean; isDefeat?: boolean }[],
  /** Whether today's simulated foes have been picked. */
  isFresh: false,
  nemeses: [] as number[],
  /** Today's challenges, by whom they went against. */
  times: {} as Record<number, number>,
}));

/** Puts whoever has beaten the player on their revenge list. */
export function wronged(player: Player, by: Somebody) {
  const own = grudges(player);
  const others = own.scores.filter(({ id }) => id !== by.id);
  own.scores = [{ id: by.id, isSettled: false, isDefeat: true }, ...others].slice(0, MOST_SCORES);
}

/** Replaces the simulated foes; unavenged defeats stay. */
function renew(player: Player) {
  const own = grudges(player);
  // This has to run before the next line shortens the scores. That way the foes about to be
  // dropped, settled or not, can't be drawn again at once.
  const near = matchesFor(player, NEAREST).filter((one) => !own.scores.some(({ id }) => id === one.id));
  own.scores = own.scores.filter(({ isDefeat, isSettled }) => isDefeat && !isSettled);
  for (const { id } of drawSome(player, near, QUARRELS)) own.scores.push({ id, isSettled: false });
  own.isFresh = true;
}

function stockOf(player: Player) {
  const count = (id: number) => Math.min(LARGEST_COUNT, countOf(player, GoodsTypeEnum.ITEM, id));
  return {
    caseNum: count(config.box_id),
    goldKeyNum: count(config.gold_key),
    silverKeyNum: count(config.sliver_key),
  };
}

function describe(player: Player, who: Somebody, isSettled: boolean): StruckRevengeInfo {
  const { nemeses, times } = grudges(player);
  return new StruckRevengeInfo({
    playerId: who.id,
    playerName: who.name,
    power: mightOf(who),
    level: levelOf(who),
    vip: vipOf(who),
    sex: lookOf(who).sex,
    fashionId: lookOf(who).skin,
    isEnemy: Number(nemeses.includes(who.id)),
    isPass: Number(isSettled),
    times: times[who.id] ?? 0,
  });
}

// The day's foes are picked lazily, on the first request for either list once the function is
// open.
on(Rqst13200, (player, { type }) => {
  const own = grudges(player);
  if (!own.isFresh && opening.isOpen(player)) renew(player);
  const listed =
    type === RevengeList.NEMESES ? own.nemeses.map((id) => ({ id, isSettled: false })) : own.scores;
  // An id for which nobody is found is left out of the reply but stays stored.
  const list = listed.flatMap(({ id, isSettled }) => {
    const who = somebody(player, id);
    return who ? describe(player, who, isSettled) : [];
  });
  player.send(new Rspd13200({ ...stockOf(player), list }));
});

on(Rqst13201, (player, { type, playerId }) => {
  const own = grudges(player);
  const marks = type === NemesisOrder.MARK;
  // Taking the id out first serves both orders: unmarking is then done, and marking somebody twice
  // still leaves a single entry.
  own.nemeses = own.nemeses.filter((id) => id !== playerId);
  if (marks) {
    if (!own.scores.some(({ id }) => id === playerId)) throw new Refusal(SETTLED);
    if (own.nemeses.push(playerId) > MOST_NEMESES) throw new Refusal(TOO_MANY_NEMESES, MOST_NEMESES);
  }
  player.send(new Rspd13201({ state: Number(marks), playerId }));
});

on(Rqst13202, (player, { type }) => {
  opening.require(player);
  const isGold = type === ChestKey.GOLD;
  take(player, [items(config.box_id, 1), items(isGold ? config.gold_key : config.sliver_key, 1)]);
  // The config holds alternatives separated by bars, of which one is drawn; a gold key doubles
  // each amount in it, so 50 becomes 100.
  const rewards = parseRewards(player.random.pick(config.notes.chest.split('|')));
  if (isGold) for (const thing of rewards) thing.num *= 2;
  give(player, rewards);
  player.send(new Rspd13202({ ...stockOf(player), rewards }));
});

on(Rqst13203, (player, { playerID, type }) => {
  opening.require(player);
  const own = grudges(player);
  const foe = another(player, playerID);
  const isNemesis = type === RevengeList.NEMESES;
  // Only a fight from the revenge list has a score to settle. A nemesis stays marked after a win,
  // and can be fought again until the day's challenges run out.
  const score = isNemesis ? undefined : own.scores.find(({ id, isSettled }) => id === foe.id && !isSettled);
  if (isNemesis ? !own.nemeses.includes(foe.id) : !score) throw new Refusal(SETTLED);
  // The count goes by foe and not by list, so challenges from both lists add up for somebody who
  // is on both.
  own.times[foe.id] = (own.times[foe.id] ?? 0) + 1;
  if (own.times[foe.id] > config.maxTimes) throw new Refusal(sharedTips.NO_CHALLENGE_LEFT);
  did(player, 'revenge');
  // The reply waits for the end of the fight. A defeat sends an empty list of goods and leaves the
  // score open.
  fight(player, { map: DUEL_MAP, foe: teamSide(foe) }, ({ won }) => {
    const prize = isNemesis ? config.notes.nemesis : player.random.pick(config.notes.revenge.split('|'));
    const goods = won ? parseRewards(prize) : [];
    give(player, goods);
    if (won && score) {
      // This is the entry found before the fight, changed in place. It stays listed as settled
      // until renew drops it.
      score.isSettled = true;
      announce(player, AVENGED_NEWS, player.name, foe.name);
    }
    player.send(new Rspd13203({ type, goods, state: Number(won) }));
  });
});

on(Rqst13205, (player) => {
  opening.require(player);
  take(player, [money(MoneyTypeEnum.GOLD, REFRESH_PRICE)]);
  // Today's challenge counts are untouched, so paying for new foes gives no further tries against
  // an old one.
  renew(player);
  player.send(new Rspd13205());
});

on(Rqst13206, (player) => player.send(new Rspd13206()));

// Scores and nemeses outlast the day; yesterday's simulated foes remain until renew next runs.
onNewDay((player) => Object.assign(grudges(player), { isFresh: false, times: {} }));
