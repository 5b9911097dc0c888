/** The arena: one ladder a server, on which whoever beats a better rank changes places with it. */

import { numbersIn } from '../../../src/basics/numbers';
import { HOUR } from '../../../src/basics/seconds';
import { ArenaConfigVo, ArenaRewardVo } from '../../../src/config/arena';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  ArenaResult,
  isOutOfReach,
  LISTED_RANKS,
  Rqst13800,
  Rqst13801,
  Rqst13802,
  Rqst13803,
  Rqst13804,
  Rqst13805,
  Rqst13806,
  Rqst13807,
  Rqst13808,
  Rqst13809,
  Rspd13800,
  Rspd13801,
  Rspd13802,
  Rspd13803,
  Rspd13804,
  Rspd13805,
  Rspd13806,
  Rspd13807,
  Rspd13808,
  Rspd13809,
  StruckWarfareInfo,
  StruckWarfareLog,
} from '../../../src/protocol/arena';
import { idList, StruckShelfList } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { begins } from '../../core/Clock';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onNewDay, onSecond, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import type { World } from '../../core/World';
import { teamSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { peopleOf } from '../account/people';
import { dotsFrom } from '../account/player';
import { type Somebody, somebody } from '../account/somebody';
import { fight } from '../battle/battle';
import { timesLeft } from '../economy/activity/activityHub';
import { privilegesOf } from '../economy/vip';
import { did } from '../hud/deeds';
import { give, money, shown, take } from '../items/bag';
import { sendMail } from '../social/mail';
import { announce } from '../social/notices';
import { beats, drawSome, duelTips, figureOf, note } from './duels';
import { regained } from './regain';
import { Shelves, shelfConfig } from './shelves';

const tips = {
  ...duelTips,
  TAKEN: 191,
  RANK_TOO_LOW: 192,
  OUT_OF_REACH: 205,
};
const letters = { DAILY: 2, MILESTONE: 39 };
const news = { FIRST: 60, STREAK: 61, everyWins: 10 };
const MAP = 121;
const DOT_PAGE = 5;
const TOP = 10;
/** The ladder's last rows, which a refresh replaces. */
const CHANGING = 5;
/** The best rank on offer, as a share of the player's own. */
const LEAP = 0.7;
const VETERAN_RANK = 48;

const opening = openingOf('ARENA');
const [config] = records(ArenaConfigVo);
/** Seconds in which a challenge comes back. */
const RESTORE = Number(config.notes.restore);
/** Ranks, and the gold for reaching each for the first time. */
const milestones = config.notes.milestones.split(',').map((pair) => numbersIn(pair, ':'));
const shop = new Shelves('arena', 6, MoneyTypeEnum.FIGHT, opening);

/** The ids on each server's ladder, from the first rank on. */
const ladders = part('ladders', () => ({ bySid: {} as Record<string, number[]> }));
/** The last day whose rewards were sent. */
const payday = part('arenaPayday', () => ({ day: 0 }));

export const arena = part('arena', () => ({
  /** The challenges held at the time `since`. */
  count: config.num_limit,
  since: 0,
  bought: 0,
  /** The ranks on offer, drawn when the player held the rank `offeredAt`. */
  offered: [] as number[],
  offeredAt: 0,
  refreshed: 0,
  /** 0 until the player has entered. */
  best: 0,
  streak: 0,
  exchanged: [] as number[],
  log: [] as Pick<StruckWarfareLog, 'time' | 'nickname' | 'changge_rank' | 'result'>[],
}));

/** A server's ladder; a new player joins at the bottom. */
function ladderOf(player: Player): number[] {
  const { world, sid, id } = player;
  const { bySid } = ladders(world);
  bySid[sid] ??= [...peopleOf(world, sid)].sort((a, b) => b.power - a.power).map((one) => one.id);
  if (!bySid[sid].includes(id)) arena(player).best = bySid[sid].push(id);
  return bySid[sid];
}

export const rankOf = (player: Player): number => ladderOf(player).indexOf(player.id) + 1;
const holderOf = (player: Player, rank: number) => somebody(player, ladderOf(player)[rank - 1]);
const span = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** The player's state, with the challenges that have come back by now. */
function rested(player: Player) {
  const own = arena(player);
  return Object.assign(own, regained(player, own, config.num_limit, RESTORE));
}

const purchasesLeft = (player: Player) =>
  Math.max(0, privilegesOf(player).warfare_num - arena(player).bought);

/**
 * Picks the opponents of the last rows: for a top-ranked player some lower ranks, else some higher ones and the player.
 */
function drawOffer(player: Player) {
  const rank = rankOf(player);
  const offered =
    rank > LISTED_RANKS
      ? [...drawSome(player, span(Math.max(TOP + 1, Math.floor(rank * LEAP)), rank - 1), CHANGING - 1), rank]
      : drawSome(player, span(LISTED_RANKS + 1, 2 * LISTED_RANKS), CHANGING);
  Object.assign(arena(player), { offered: offered.sort((a, b) => a - b), offeredAt: rank });
}

function ranksShown(player: Player): number[] {
  const rank = rankOf(player);
  if (arena(player).offeredAt !== rank) drawOffer(player);
  return [...span(1, rank > LISTED_RANKS ? TOP : LISTED_RANKS), ...arena(player).offered];
}

/** Whom each player was last shown at a rank: somebody else may hold it by now. */
const shownAt = new WeakMap<Player, Map<number, number>>();

function rowsOf(player: Player, ranks: number[]): StruckWarfareInfo[] {
  const known = shownAt.get(player) ?? new Map<number, number>();
  shownAt.set(player, known);
  return ranks.flatMap((rank) => {
    const holder = holderOf(player, rank);
    if (!holder) return [];
    known.set(rank, holder.id);
    return new StruckWarfareInfo({ rank, user: [figureOf(holder)] });
  });
}

function tellLadder(player: Player) {
  const { count, since } = rested(player);
  player.send(
    new Rspd13800({
      warfare_info: rowsOf(player, ranksShown(player)),
      now_rank: rankOf(player),
      count,
      refresh_time: count < config.num_limit ? since + RESTORE - player.world.clock.now() : 0,
      last_count: purchasesLeft(player),
    }),
  );
}

function swap(ladder: number[], one: number, other: number) {
  [ladder[one - 1], ladder[other - 1]] = [ladder[other - 1], ladder[one - 1]];
}

function record(who: Somebody, other: Somebody, result: number) {
  if (!(who instanceof Player)) return;
  note(arena(who).log, {
    time: who.world.clock.now(),
    nickname: other.name,
    changge_rank: rankOf(who),
    result,
  });
}

/** Moves the ranks after a fight and writes it into both records. */
function settle(ladder: number[], attacker: Somebody, defender: Somebody, won: boolean) {
  const [from, to] = [attacker, defender].map(({ id }) => ladder.indexOf(id) + 1);
  if (won && to < from) swap(ladder, from, to);
  record(attacker, defender, won ? ArenaResult.WON : ArenaResult.LOST);
  record(defender, attacker, won ? ArenaResult.OUSTED : ArenaResult.HELD);
}

function celebrate(player: Player, beaten: Somebody, before: number) {
  const own = arena(player);
  const rank = rankOf(player);
  const gold = milestones.reduce(
    (sum, [goal, prize]) => sum + (rank <= goal && goal < own.best ? prize : 0),
    0,
  );
  if (gold) sendMail(player, letters.MILESTONE, [rank], [money(MoneyTypeEnum.GOLD, gold)]);
  own.best = Math.min(own.best, rank);
  if (rank === 1 && before > 1) announce(player, news.FIRST, player.name, beaten.name);
  if (own.streak % news.everyWins === 0) announce(player, news.STREAK, player.name, own.streak);
}

on(Rqst13800, (player) => {
  opening.require(player);
  tellLadder(player);
});

on(Rqst13801, (player) => {
  opening.require(player);
  const own = arena(player);
  const { clock } = player.world;
  // A second's grace, as the client counts from its request and this clock in whole seconds.
  if (clock.since(own.refreshed) < config.coolTime - 1) throw new Refusal(sharedTips.COOLING_DOWN);
  own.refreshed = clock.now();
  drawOffer(player);
  player.send(new Rspd13801({ warfare_list: rowsOf(player, own.offered) }));
});

on(Rqst13802, (player) => {
  opening.require(player);
  const new_rank = rankOf(player);
  const warfare_log = arena(player).log.map((line) => new StruckWarfareLog({ ...line, new_rank }));
  player.send(new Rspd13802({ warfare_log }));
});

on(Rqst13803, (player) => {
  opening.require(player);
  const own = rested(player);
  if (own.count >= config.num_limit) throw new Refusal(sharedTips.CHALLENGES_FULL);
  if (!purchasesLeft(player)) throw new Refusal(sharedTips.NO_PURCHASE_LEFT_TODAY);
  take(player, [money(MoneyTypeEnum.GOLD, config.buy_cost)]);
  own.bought++;
  own.count++;
  player.send(new Rspd13803({ last_count: purchasesLeft(player), count: own.count }));
});

on(Rqst13804, (player, { attack_rank }) => {
  opening.require(player);
  const own = rested(player);
  const rank = rankOf(player);
  if (own.count < 1) throw new Refusal(sharedTips.NO_CHALLENGE_LEFT);
  if (attack_rank === rank) throw new Refusal(tips.OWN_ROW);
  const foe = ranksShown(player).includes(attack_rank) && holderOf(player, attack_rank);
  const expected = shownAt.get(player)?.get(attack_rank);
  if (!foe || (expected && expected !== foe.id)) throw new Refusal(tips.NOT_ON_OFFER);
  if (isOutOfReach(attack_rank, rank)) throw new Refusal(tips.OUT_OF_REACH);
  fight(player, { map: MAP, foe: teamSide(foe) }, ({ won }) => {
    own.count--;
    own.streak = won ? own.streak + 1 : 0;
    settle(ladderOf(player), player, foe, won);
    did(player, 'arena');
    if (won) {
      give(player, config.winRewards);
      did(player, 'arena_win');
      celebrate(player, foe, rank);
    }
    player.send(new Rspd13804({ new_rank: rankOf(player), result: Number(won) }));
    if (won && foe instanceof Player && foe.main) tellLadder(foe);
  });
});

const shelfList = ({ slots }: ReturnType<Shelves['of']>) => ({
  shelf_list: slots.map((slot, index) => new StruckShelfList({ local: index + 1, ...slot })),
});

on(Rqst13805, (player) => player.send(new Rspd13805(shelfList(shop.of(player)))));
on(Rqst13806, (player) =>
  player.send(new Rspd13806(shelfList(shop.refresh(player, shelfConfig.cost_money)))),
);

on(Rqst13807, (player, { shop_id }) => {
  shop.sell(player, shop_id);
  player.send(new Rspd13807({ result: 1, pos: shop_id }));
});

function bestRankOf(player: Player): number {
  opening.require(player);
  return Math.min(rankOf(player), arena(player).best);
}

on(Rqst13808, (player) => {
  const id_list = idList(arena(player).exchanged);
  player.send(new Rspd13808({ rank: bestRankOf(player), id_list }));
});

on(Rqst13809, (player, { id }) => {
  const offer = recordOf(ArenaRewardVo, id);
  const { exchanged } = arena(player);
  if (!offer || exchanged.includes(id)) throw new Refusal(tips.TAKEN);
  if (bestRankOf(player) > offer.buy_count) throw new Refusal(tips.RANK_TOO_LOW);
  take(player, [money(MoneyTypeEnum.FIGHT, offer.pay)]);
  give(player, offer.reward, shown.AT_ONCE);
  exchanged.push(id);
  player.send(new Rspd13809({ id }));
});

/** Every day a simulated person just below challenges the player. */
onNewDay((player) => {
  const own = arena(player);
  own.bought = 0;
  if (!own.best) return;
  const rival = holderOf(player, rankOf(player) + player.random.between(1, CHANGING));
  if (rival && !(rival instanceof Player)) settle(ladderOf(player), rival, player, beats(rival, player));
});

function payRanks(world: World) {
  for (const ladder of Object.values(ladders(world).bySid))
    ladder.forEach((id, index) => {
      const player = world.player(id);
      if (player) sendMail(player, letters.DAILY, [index + 1], config.getRewardsByRank(index + 1));
    });
}

onSecond(({ world }) => {
  const { clock } = world;
  const isDue = clock.now() >= clock.startOf(clock.day(), config.resultTime * HOUR);
  const day = clock.day() - Number(!isDue);
  const paid = payday(world);
  const isFirst = !paid.day;
  if (begins(paid, 'day', day) && !isFirst) payRanks(world);
});

timesLeft('ARENA', (player) => rested(player).count);

dotsFrom((player) => (opening.isOpen(player) && rested(player).count ? [opening.dot(DOT_PAGE)] : []));

function putAt(player: Player, rank: number) {
  const ladder = ladderOf(player);
  const place = Math.min(ladder.length, Math.max(1, rank));
  swap(ladder, rankOf(player), place);
  arena(player).best = Math.min(arena(player).best, place);
}

command('arena 21', 'Puts the player at a rank of the arena', (player, [rank]) => {
  putAt(player, Math.floor(Number(rank)) || 1);
  tellLadder(player);
});

onVeteran((player) => putAt(player, VETERAN_RANK));
