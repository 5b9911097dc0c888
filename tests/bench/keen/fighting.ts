/** The modes, as a keen player goes through them. */

import { records } from '../../../server/core/sheets';
import { openingOf } from '../../../server/features/account/functions';
import { tavern } from '../../../server/features/growth/tavern';
import { powerOf } from '../../../server/features/heroes/heroes';
import { reached, timesDone, timesToday } from '../../../server/features/hud/deeds';
import { isFull, legionOf, legionsOf } from '../../../server/features/legion/legions';
import { road } from '../../../server/features/modes/encounter';
import { hall } from '../../../server/features/modes/fightSoul';
import { fiveLines } from '../../../server/features/modes/fiveLines';
import { friendsOf, strangersTo } from '../../../server/features/social/friends';
import { MaterialBaseVo } from '../../../src/config/material';
import { QuestionLockVo } from '../../../src/config/question';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { isOutOfReach, Rqst13800, Rqst13804, Rspd13800 } from '../../../src/protocol/arena';
import { BossAttack, Rqst13501 } from '../../../src/protocol/boss';
import { Channel, Rqst10301 } from '../../../src/protocol/chat';
import { DefendDeed, Rqst12401 } from '../../../src/protocol/defend';
import { QuickPayment, Rqst13001 } from '../../../src/protocol/earnings';
import { Rqst13204 } from '../../../src/protocol/encounter';
import { Rqst14400, Rqst14401 } from '../../../src/protocol/fightSoul';
import { RANDOM_ROLL, Rqst13900, Rqst13901, Rqst13902 } from '../../../src/protocol/fiveLines';
import { FriendOperation, Rqst11403, Rqst11408 } from '../../../src/protocol/friends';
import {
  ApplyCode,
  DonateCode,
  InfoCode,
  Rqst13600,
  Rqst13602,
  Rqst13605,
  Rqst13612,
  Rqst13613,
  Rqst13615,
  Rspd13612,
} from '../../../src/protocol/legion';
import { Attempt, Rqst12100, Rqst12101, Rspd12101 } from '../../../src/protocol/material';
import { Favour, Rqst14203, Rqst14204 } from '../../../src/protocol/question';
import { RankDeed, RankType, Rqst12301, Rqst12304 } from '../../../src/protocol/rankings';
import {
  ChestKey,
  RevengeList,
  Rqst13200,
  Rqst13202,
  Rqst13203,
  Rspd13200,
} from '../../../src/protocol/revenge';
import { Rqst10118, Rqst13000 } from '../../../src/protocol/scene';
import { Rqst13300, SutraDeed, SutraMode } from '../../../src/protocol/sutra';
import { Rqst13701, Rqst13702, Rqst13703, Rqst13704 } from '../../../src/protocol/tavern';
import { Rqst12501, TowerDeed } from '../../../src/protocol/tower';
import { JigsawOrder, MAPS, Rqst14101, Rqst14102, TravelKind } from '../../../src/protocol/travel';
import type { Seat } from './Seat';

/** This many lost fights in a row, and the player turns to something else. */
const PATIENCE = 3;
const BOSS_STRIKES = 5;
const SEALS_A_DAY = 3;
/** The free one and the cheapest: the rest of the gold is for summons. */
const QUICK_BATTLES = 2;
const SECOND_MAP = 2;

/** Fights on for as long as a figure rises. */
async function push(seat: Seat, rqst: () => PacketBase, figure: () => number) {
  // The count of losses is kept in the body: back to 0 on a rise, one up otherwise. Two losses, a
  // win and three more losses make six requests, and the loop then stops.
  for (let losses = 0; losses < PATIENCE; ) {
    const before = figure();
    // A refused request ends the push at once, however few fights were lost.
    if (!(await seat.does(rqst()))) return;
    losses = figure() > before ? 0 : losses + 1;
  }
}

/** Stages, tower, sutra road, defence and material copies. */
export async function advance(seat: Seat) {
  const { player } = seat;
  // Each request is paired with the deed whose height shows a win. Both sutra modes share one
  // deed, so a win in the hard mode has to raise that same figure to count.
  const ladders = [
    [() => new Rqst13000(), 'stage'],
    [() => new Rqst12501(TowerDeed.CLIMB), 'tower'],
    [() => new Rqst13300(SutraDeed.FIGHT, SutraMode.NORMAL), 'sutra'],
    [() => new Rqst13300(SutraDeed.FIGHT, SutraMode.HARD), 'sutra'],
    [() => new Rqst12401(DefendDeed.FIGHT), 'defend'],
  ] as const;
  for (const [rqst, deed] of ladders) await push(seat, rqst, () => reached(player, deed));
  await seat.does(new Rqst12501(TowerDeed.SWEEP));

  for (const { copy, count } of (await seat.ask(new Rqst12101(), Rspd12101)).list) {
    // The deed counts all copies together, so the goal is set anew for each copy: with 5 done and
    // a `count` of 2 it is 7.
    const goal = timesDone(player, 'material') + count;
    const open = records(MaterialBaseVo).filter(({ id, open_lv }) => id === copy && open_lv <= seat.level);
    // Tries the matching rows from the last to the first. With 5 done and a goal of 7, level 3 may
    // bring 6 and then fail; level 2 brings 7, and the remaining rows send nothing.
    for (const { level } of open.reverse())
      while (timesDone(player, 'material') < goal) {
        const before = timesDone(player, 'material');
        await seat.does(new Rqst12100(copy, level, Attempt.CHALLENGE));
        // Without this exit, a foe who is too strong or a refused request would keep the loop
        // going for ever.
        if (timesDone(player, 'material') === before) break;
      }
  }
}

/** All that has a limited number of turns a day. */
export async function makeRounds(seat: Seat) {
  await seat.does(new Rqst13001(QuickPayment.FREE));
  if (timesToday(seat.player, 'quick_battle') < QUICK_BATTLES)
    await seat.does(new Rqst13001(QuickPayment.COST_1));
  await seat.does(new Rqst10118(SECOND_MAP));
  // The rounds wait for one another, as they share one seat and one player. The boss comes last,
  // so the minutes between strikes hold up no other round.
  for (const round of [duel, meet, serveLegion, visitTavern, explore, strikeBoss]) await round(seat);
}

export async function duel(seat: Seat) {
  const { player } = seat;
  const power = powerOf(player);
  while (openingOf('ARENA').isOpen(player)) {
    await seat.stays(0);
    // Asked for anew before each duel, as a win can change the player's rank and with it the foes
    // in reach.
    const { warfare_info, now_rank } = await seat.ask(new Rqst13800(), Rspd13800);
    const others = warfare_info.filter(({ rank }) => rank !== now_rank && !isOutOfReach(rank, now_rank));
    // The first foe in reach with less power than the player had at the start, or else the last
    // one listed. There has to be at least one in reach, as `foe.rank` is read without a check.
    const foe = others.find(({ user }) => user[0].power < power) ?? others.at(-1)!;
    if (!(await seat.does(new Rqst13804(foe.rank)))) break;
  }
  // The request counts foes from 1: with the first two beaten, `findIndex` gives 2 and 3 is sent.
  // A refusal of either request ends the loop.
  while (await seat.does(new Rqst14400()))
    if (!(await seat.does(new Rqst14401(hall(player).foes.findIndex(({ beaten }) => !beaten) + 1)))) break;

  // The ids are copied first, so that the loop keeps to them even if an answer changes the
  // collection.
  for (const id of [...road(player).met]) await seat.does(new Rqst13204(id));
  for (const { playerId, isPass } of (await seat.ask(new Rqst13200(RevengeList.REVENGE), Rspd13200)).list)
    if (!isPass) await seat.does(new Rqst13203(playerId, RevengeList.REVENGE));
  for (const key of Object.values(ChestKey)) await seat.repeats(() => new Rqst13202(key));
}

export async function meet(seat: Seat) {
  const [stranger] = strangersTo(seat.player);
  await seat.does(new Rqst11403(stranger.id, FriendOperation.APPLY));
  await seat.does(new Rqst11403(0, FriendOperation.ACCEPT_ALL));
  // A gift costs a fifth of a day's copper, so there is only the one that the daily task asks for.
  const [friend] = friendsOf(seat.player);
  // The first hour can call this minute after minute while its task stands, so today's count keeps
  // a second gift from going out.
  if (friend && !timesToday(seat.player, 'friend_gift')) await seat.does(new Rqst11408(friend.id));
  await seat.does(new Rqst10301(Channel.WORLD, '晚上好', []));
  await seat.does(new Rqst12304(RankType.POWER, 1));
  await seat.does(new Rqst12301(RankType.POWER, RankDeed.WORSHIP));
}

export async function serveLegion(seat: Seat) {
  const { player } = seat;
  const { world, sid } = player;
  if (!legionOf(player)) {
    // Takes the first legion with `auto` set and room left. If there is none, the application
    // carries id 0.
    const open = legionsOf(world, sid).find((legion) => legion.auto && !isFull(legion));
    await seat.does(new Rqst13602(ApplyCode.APPLY, open?.id ?? 0));
  }
  // An application need not end in membership, and the lines below read the legion without a
  // check.
  if (!legionOf(player)) return;
  await seat.does(new Rqst13600(InfoCode.ASK, '', 0, 0, ''));
  if (!timesToday(player, 'guild_donate')) await seat.does(new Rqst13605(DonateCode.GIVE, 1, ''));
  await seat.does(new Rqst13615(legionOf(player)!.boss.id));
  for (const { id, state, surplus } of (await seat.ask(new Rqst13612(), Rspd13612)).list)
    if (surplus && !state) await seat.does(new Rqst13613(id));
}

async function visitTavern(seat: Seat) {
  const { player } = seat;
  const { storage } = tavern(player);
  // Positions count from 1. Going from the last to the first keeps the rest valid if a taken entry
  // leaves the list: without the third, 1 and 2 stay where they were.
  for (let pos = storage.length; pos > 0; pos--)
    if (storage[pos - 1].readyAt <= player.world.clock.now()) await seat.does(new Rqst13704(pos));
  // The count is checked first, so once three are done no further request is sent.
  while (timesToday(player, 'tavern_card') < SEALS_A_DAY && (await seat.does(new Rqst13703()))) {
    await seat.does(new Rqst13701(1));
    await seat.repeats(() => new Rqst13702(0));
  }
}

/** Travel, the camps and the five-lines realm. */
async function explore(seat: Seat) {
  const { player } = seat;
  await seat.repeats(() => new Rqst14102(TravelKind.ONCE));
  for (const map of MAPS) await seat.repeats(() => new Rqst14101(map, JigsawOrder.CLAIM));
  for (const { id } of records(QuestionLockVo)) {
    for (const favour of Object.values(Favour)) await seat.repeats(() => new Rqst14203(id, favour));
    for (const skill of [1, 2, 3]) await seat.does(new Rqst14204(id, skill));
  }
  // Enters the current realm, or 1 if none is set. Once the inner loop has seen `realm` cleared,
  // another entry is tried.
  while (await seat.does(new Rqst13900(fiveLines(player).realm || 1))) {
    while (fiveLines(player).realm) {
      const { cells, settled, goal, lostToBoss } = fiveLines(player);
      // Finds the first filled cell from `settled` up to but not including `goal`, counted from 1.
      // With `settled` 2, `goal` 5 and index 3 the first one filled, the step is 4. With none
      // filled, -1 becomes 0, which means a roll.
      const step = cells.findIndex((cell, index) => cell && index >= settled && index < goal) + 1;
      // Leaves both loops, since after a lost boss fight or a refusal `realm` may stay set and the
      // inner loop would never end.
      if (lostToBoss || !(await seat.does(step ? new Rqst13902(step) : new Rqst13901(RANDOM_ROLL)))) return;
    }
  }
}

async function strikeBoss(seat: Seat) {
  // The strike is part of the condition, so a refusal ends the round without a wait.
  for (let strike = 0; strike < BOSS_STRIKES && (await seat.does(new Rqst13501(BossAttack.NORMAL))); strike++)
    await seat.stays(1);
}
