/** The battlefield that several servers share: the way in and out, income, sprints, chat, revival and the ranking. */

import { HOUR } from '../../../../src/basics/seconds';
import { ActivityVo } from '../../../../src/config/activities';
import { parseRewards } from '../../../../src/config/kinds';
import { screens } from '../../../../src/config/screens';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Rqst14609 } from '../../../../src/protocol/battle';
import * as field from '../../../../src/protocol/battlefield';
import { StruckEscapeBattleRank } from '../../../../src/protocol/battlefield';
import { Rqst10403 } from '../../../../src/protocol/crossServer';
import { StruckReward } from '../../../../src/protocol/records';
import { LookKind } from '../../../../src/protocol/scene';
import { MoneyTypeEnum } from '../../../../src/protocol/things';
import type { Player } from '../../../core/Player';
import { command, on, onNewDay, onSecond, Refusal } from '../../../core/registry';
import { recordOf } from '../../../core/sheets';
import { cross, crossBack } from '../../account/crossServer';
import { wealth } from '../../account/money';
import { isSayable } from '../../account/names';
import { endFight, isFighting } from '../../battle/battle';
import { stageIncome } from '../../battle/income';
import { runningEvent } from '../../economy/activity/activityHub';
import { did } from '../../hud/deeds';
import { give, money, take } from '../../items/bag';
import { sendMail } from '../../social/mail';
import { appearances, enterScene, relocate, somewhereOn, tellMap } from '../../world/scene';
import { refillAttacks } from './battlefieldBosses';
import {
  areaOf,
  config,
  freshDay,
  onField,
  placeIn,
  placeOnField,
  setHealth,
  setState,
  visit,
  zoneOf,
} from './warZones';

/** Seconds between two payments, and their multiple of the stage's idle income. */
const INCOME = { period: 10, factor: 3 };
/** Seconds that a sprint lasts; between two lines of chat; and by which a client's clock may be ahead. */
const SPRINT = 6;
const CHAT_PAUSE = 5;
const LEEWAY = 2;
const RANKED = 10;
const DAYS_END_MAIL = 5;

const tips = { TOO_EARLY: 932 };

const now = (player: Player) => player.world.clock.now();
const since = (player: Player, time: number) => player.world.clock.since(time);
/**
 * A result of 0 means that the free revival is open. `stopFighting` sets the moment, and
 * `beginFight` the wait.
 */
const untilRevival = (player: Player) =>
  player.world.clock.until(visit(player).reviveAt, visit(player).reviveWait);

// In and out

function tellVisit(player: Player) {
  const { area, hp, kills, timeLeft, exp, attacks, bought } = visit(player);
  player.send(
    new field.Rspd14601({
      area,
      hp,
      kill_count: kills,
      time: timeLeft,
      exp,
      boss_skill: attacks,
      buy_count: bought,
    }),
  );
}

/**
 * The attacks are refilled before `tellVisit`, so that the visit's figures already hold the new
 * count: off the field, `setAttacks` sends nothing itself.
 */
function enter(player: Player) {
  if (isFighting(player)) throw new Refusal(sharedTips.STILL_FIGHTING);
  const own = visit(player);
  // Areas count from 1, brackets from 0: bracket 2 gives area 3. A negative bracket is raised to
  // 0, so such a player lands in area 1.
  const area = Math.max(0, config.danOf(wealth(player).lv)) + 1;
  // Health carries over from the last visit: 40 percent stays 40, but whoever left with 0 comes
  // back with full health.
  Object.assign(own, { area, hp: own.hp || field.FULL_HEALTH, state: 0 });
  refillAttacks(player);
  did(player, 'battlefield');
  tellVisit(player);
  cross(player, config.map_id, area);
}

/**
 * Runs when the client asks for it and when the event ends. The closing figures go out before
 * `crossBack`, while the player still has a place on the field; elsewhere they are skipped.
 */
function leave(player: Player) {
  if (placeOnField(player)) {
    const { kills, challenges, timeLeft } = visit(player);
    const rank = placeIn(zoneOf(player).victors, player);
    player.send(new field.Rspd14617({ rank, kill_count: kills, count: challenges, time: timeLeft }));
  }
  crossBack(player);
}

on(field.Rqst14600, (player) => player.send(new field.Rspd14600({ kill_count: visit(player).kills })));

on(field.Rqst14601, (player, { activityid }) => {
  // A browser in another time zone may name the other half of the day.
  const isField = recordOf(ActivityVo, activityid)?.module === screens.KF_CRAZY_BASE.name;
  if (!isField || !runningEvent(player.world, 'KF_CRAZY_BASE')) throw new Refusal(sharedTips.NOT_RUNNING);
  if (wealth(player).lv < config.gold_limit) throw new Refusal(sharedTips.OPENS_AT_LEVEL, config.gold_limit);
  // A repeated request from somebody already on the field changes nothing.
  if (!placeOnField(player)) enter(player);
});

on(Rqst10403, leave, 'cross');

appearances.push((player) => placeOnField(player) && { hp: visit(player).hp, state: visit(player).state });

// On the field

onField(field.Rqst14603, (player) => {
  const own = visit(player);
  // The dead, the fighting and the early are ignored without a refusal. The leeway shortens the
  // wait: a `cool_time` of 20 would accept the next sprint after 18 seconds.
  if (!own.hp || isFighting(player) || since(player, own.sprinted) < config.cool_time - LEEWAY) return;
  own.sprinted = now(player);
  setState(player, LookKind.SPRINTING);
});

onField(field.Rqst14608, (player, { str }) => {
  const own = visit(player);
  // With the leeway, a line passes 3 seconds after the last one; an earlier one is dropped
  // silently. `spoke` is set only after the check of the text, so a refused line costs no pause.
  if (since(player, own.spoke) < CHAT_PAUSE - LEEWAY) return;
  const line = str.trim();
  if (!isSayable(line, field.WIDEST_LINE)) throw new Refusal(sharedTips.NOT_SAYABLE);
  own.spoke = now(player);
  tellMap(player, new field.Rspd14608({ playerid: player.id, sex: player.state.sex, str: line }));
});

onField(field.Rqst14612, (player, { code }) => {
  const { victors } = zoneOf(player);
  const { kills, record } = visit(player);
  // Ranks come from the position in `victors`, so that list must already be in order. The player's
  // own rank is looked up in the whole list, not just in these first ten.
  const ranking = victors
    .slice(0, RANKED)
    .map((one, at) => ({ rank: at + 1, nickname: one.name, num: one.kills }));
  const list = (code === field.LogPage.RECORD ? record : ranking).map(
    (one) => new StruckEscapeBattleRank(one),
  );
  player.sendCross(
    new field.Rspd14612({ type: code, self_rank: placeIn(victors, player), self_kill: kills, list }),
  );
});

// After a fight

function stopFighting(player: Player) {
  const own = visit(player);
  // Both the client's report and the tick of every second end up here. Without this check, each
  // further call would push `reviveAt` back and the free revival would never come.
  if (own.state !== LookKind.FIGHTING) return;
  // After a boss fight the wait is 9 seconds, so revival opens 7 seconds from now. After a duel it
  // is 0, and the moment has already passed.
  own.reviveAt = now(player) + own.reviveWait - LEEWAY;
  endFight(player);
  setState(player, 0);
}

onField(Rqst14609, (player) => {
  stopFighting(player);
  enterScene(player);
});

onField(field.Rqst14610, (player, { type }) => {
  const own = visit(player);
  if (own.state === LookKind.FIGHTING) throw new Refusal(sharedTips.STILL_FIGHTING);
  // The living skip all of this: they pay nothing, stay where they are and just get the reply.
  if (!own.hp) {
    const isPaid = type === field.Revival.ON_THE_SPOT;
    if (isPaid) take(player, [money(MoneyTypeEnum.GOLD, config.revive)]);
    else if (untilRevival(player)) throw new Refusal(tips.TOO_EARLY, untilRevival(player));
    setHealth(player, field.FULL_HEALTH);
    // Only a paid revival keeps the player on the spot; a free one moves them to a random place on
    // the same map.
    if (!isPaid) relocate(player, somewhereOn(placeOnField(player)!.map, player.random));
  }
  player.sendCross(new field.Rspd14610());
});

// Time

function earn(player: Player) {
  const own = visit(player);
  // The time runs down even for the dead, who merely miss the payment. Going from 21 to 20 seconds
  // pays, from 20 to 19 does not, and the last second pays too, as 0 is a multiple of 10.
  if (!own.timeLeft || --own.timeLeft % INCOME.period || !own.hp) return;
  // 10 * 3 / 3600 of an hour is 30 seconds of stage income for every 10 seconds here, and never
  // less than 1.
  const exp = Math.max(1, stageIncome(player, (INCOME.period * INCOME.factor) / HOUR, 'online').exp);
  own.exp += exp;
  player.world.act(player, () => give(player, [money(MoneyTypeEnum.EXP, exp)]));
  player.sendCross(new field.Rspd14611({ exp }));
}

onSecond((player) => {
  const own = visit(player);
  if (!placeOnField(player)) {
    // The player left in the middle of a fight, or lost the battle server's connection.
    if (own.state === LookKind.FIGHTING) endFight(player);
    own.state = 0;
    return;
  }
  // When the event ends during a fight, the player stays until that fight is over.
  if (!isFighting(player) && !runningEvent(player.world, 'KF_CRAZY_BASE')) return leave(player);
  // Else whoever never reports the end could not be attacked, and would go on earning.
  if (!isFighting(player)) stopFighting(player);
  if (own.state === LookKind.SPRINTING && since(player, own.sprinted) >= SPRINT) setState(player, 0);
  refillAttacks(player);
  earn(player);
});

onNewDay((player) => {
  const own = visit(player);
  // The cap limits the reward, not the number in the mail: with a cap of 20, 25 kills pay 20 times
  // the reward, yet the mail names 25.
  const paid = Math.min(own.kills, Number(config.notes.kills));
  const things = parseRewards(config.notes.kill).map(
    (one) => new StruckReward({ ...one, num: one.num * paid }),
  );
  if (paid) sendMail(player, DAYS_END_MAIL, [areaOf(player), own.kills], things);
  // Must follow the mail, which still needs the old day's kills.
  Object.assign(own, freshDay());
  if (placeOnField(player)) tellVisit(player);
});

// Calls `enter` directly and so skips the checks of `Rqst14601`. Without a running event, the next
// tick leads the player out again.
command('battlefield', 'Enters the battlefield, whatever the level', enter);
