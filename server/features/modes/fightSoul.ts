/** The fight-soul hall: six opponents at a time, integral and soul cups for beating them, and a settlement every week. */

import { clamp } from '../../../src/basics/numbers';
import { HOUR } from '../../../src/basics/seconds';
import {
  FightsoulConfigVo,
  FightsoulRewardVo,
  isSettling,
  SETTLEMENT_HOUR,
  SoulReward,
} from '../../../src/config/fightSoul';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Rqst14400,
  Rqst14401,
  Rqst14402,
  Rqst14403,
  Rqst14405,
  Rqst14406,
  Rqst14407,
  Rqst14409,
  Rqst14410,
  Rspd14400,
  Rspd14401,
  Rspd14403,
  Rspd14405,
  Rspd14406,
  Rspd14407,
  Rspd14409,
  Rspd14410,
  StruckFightSoulReport,
  StruckFigthSoulEnemy,
} from '../../../src/protocol/fightSoul';
import { begins } from '../../core/Clock';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onNewDay, onSecond, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import type { World } from '../../core/World';
import { teamSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { lookOf } from '../account/looks';
import { another, headOf, levelOf, mightOf, type Somebody, somebody, vipOf } from '../account/somebody';
import { fight, giveSpoils } from '../battle/battle';
import { timesLeft } from '../economy/activity/activityHub';
import { privilegesOf } from '../economy/vip';
import { did } from '../hud/deeds';
import { give, take } from '../items/bag';
import { legionNameOf } from '../legion/legions';
import { sendMail } from '../social/mail';
import { announce } from '../social/notices';
import { ranking } from '../social/rankings';
import { beats, drawSome, duelTips, matchesFor, note } from './duels';

const tips = { ...duelTips, BEATEN: 214, COOLING: 218, FULL: 230 };
const letters = { RANK: 16, DAN: 18 };
const news = { DAN: 62, from: 5 };
const MAP = 122;
const OPPONENTS = 6;
/** Opponents are drawn from this many people of about the player's power, and the players in the hall. */
const MATCHES = 24;
const MOST_INTEGRAL = 0xffff;
/** Day 4 of the clock was a Monday. */
const FIRST_MONDAY = 4;

const opening = openingOf('FIGHTSOUL');
const [config] = records(FightsoulConfigVo);
/** Integral for a win, for each cup of both fighters, and for a loss. */
const points = {
  win: Number(config.notes.win),
  cup: Number(config.notes.cup),
  loss: Number(config.notes.loss),
};
const rewardsOf = (kind: number) => records(FightsoulRewardVo).filter(({ type }) => type === kind);

export const hall = part('fightSoul', () => ({
  integral: 0,
  cups: 0,
  count: config.count,
  bought: 0,
  streak: 0,
  /** When the opponents may next be changed. */
  coolsAt: 0,
  foes: [] as { id: number; beaten: boolean }[],
  /** Those who have beaten the player, the latest first. */
  enemies: [] as number[],
  log: [] as Pick<StruckFightSoulReport, 'nickname' | 'state' | 'win' | 'time'>[],
}));

/** The last week that was settled. */
const season = part('fightSoulSeason', () => ({ week: 0 }));

/** A simulated person's points follow from their level, varied a little by their id. */
const integralOf = (who: Somebody) =>
  who instanceof Player ? hall(who).integral : who.lv * 18 + ((who.id * 37) % 360);
const cupsOf = (who: Somebody) => (who instanceof Player ? hall(who).cups : 1 + (who.id % config.soul_max));
const purchasesLeft = (player: Player) =>
  Math.max(0, config.count_max + privilegesOf(player).fight_soul - hall(player).bought);

const standings = (player: Player) =>
  ranking(player, (who) => (integralOf(who) >= config.rank_limit ? { value: integralOf(who) } : undefined));

function rowOf(player: Player, id: number, pos: number, beaten = false) {
  const who = somebody(player, id);
  if (!who) return [];
  const about = { name: who.name, head: headOf(who), vip: vipOf(who), lv: levelOf(who), power: mightOf(who) };
  return new StruckFigthSoulEnemy({ pos, ...about, cup: cupsOf(who), state: Number(beaten) });
}

function drawFoes(player: Player) {
  const players = [...player.world.players].filter(
    (one) => one !== player && one.sid === player.sid && hall(one).foes.length,
  );
  const drawn = drawSome(
    player,
    [...matchesFor(player, MATCHES), ...drawSome(player, players, OPPONENTS)],
    OPPONENTS,
  );
  hall(player).foes = drawn.sort((a, b) => mightOf(a) - mightOf(b)).map(({ id }) => ({ id, beaten: false }));
}

function tellHall(player: Player) {
  opening.require(player);
  if (hall(player).foes.every(({ beaten }) => beaten)) drawFoes(player);
  const { cups, integral, count, coolsAt, streak, foes } = hall(player);
  const isCooling = player.world.clock.until(coolsAt, config.refresh_cd) > 0;
  player.send(
    new Rspd14400({
      soul_count: cups,
      integral,
      count,
      time: isCooling ? coolsAt : 0,
      win: streak,
      list: foes.flatMap(({ id, beaten }, index) => rowOf(player, id, index + 1, beaten)),
      refresh_count: purchasesLeft(player),
    }),
  );
}

function score(player: Player, gained: number) {
  const own = hall(player);
  const before = config.step(own.integral);
  own.integral = Math.min(MOST_INTEGRAL, own.integral + gained);
  const dan = config.step(own.integral);
  if (dan > before && dan >= news.from)
    announce(player, news.DAN, player.name, rewardsOf(SoulReward.DAN)[dan - 1].notes.name);
}

/** The defender's side of an attack: a defeat costs a cup and adds the attacker to the enemies. */
function suffer(player: Player, attacker: Somebody, lost: boolean) {
  const own = hall(player);
  note(own.log, { nickname: attacker.name, state: 1, win: Number(lost), time: player.world.clock.now() });
  if (!lost) return;
  own.cups = Math.max(0, own.cups - 1);
  own.enemies = [attacker.id, ...own.enemies.filter((id) => id !== attacker.id)].slice(0, OPPONENTS);
}

/** Spends a challenge on a fight. `then` runs before its report is sent. */
function duel(player: Player, foe: Somebody, then: (won: boolean) => void) {
  const own = hall(player);
  const time = player.world.clock.now();
  if (isSettling(time)) throw new Refusal(sharedTips.CLOSED);
  if (own.count < 1) throw new Refusal(sharedTips.NO_CHALLENGE_LEFT);
  fight(player, { map: MAP, foe: teamSide(foe) }, ({ won }) => {
    own.count--;
    score(player, won ? points.win + points.cup * (own.cups + cupsOf(foe)) : points.loss);
    if (won && cupsOf(foe)) own.cups = Math.min(config.soul_max, own.cups + 1);
    note(own.log, { nickname: foe.name, state: 0, win: Number(won), time });
    if (foe instanceof Player) suffer(foe, player, won);
    if (won && foe instanceof Player && foe.main) player.world.act(foe, () => tellHall(foe));
    giveSpoils(player, won, config.win_reward);
    did(player, 'fightsoul');
    if (won) did(player, 'fightsoul_win');
    then(won);
  });
}

on(Rqst14400, tellHall);

on(Rqst14401, (player, { pos }) => {
  const own = hall(player);
  const foe = own.foes[pos - 1];
  if (!foe) throw new Refusal(tips.NOT_ON_OFFER);
  if (foe.beaten) throw new Refusal(tips.BEATEN);
  duel(player, another(player, foe.id), (won) => {
    foe.beaten = won;
    // After the last box a streak begins anew.
    own.streak = won ? (own.streak % config.soul_max) + 1 : 0;
    if (won && own.streak % 2 === 0) give(player, config.streakReward(own.streak));
    player.send(new Rspd14401({ win: own.streak }));
  });
});

on(Rqst14402, (player) => {
  opening.require(player);
  const own = hall(player);
  const { clock } = player.world;
  const wait = clock.until(own.coolsAt, config.refresh_cd);
  if (wait) throw new Refusal(tips.COOLING, wait);
  own.coolsAt = clock.now() + config.refresh_cd;
  drawFoes(player);
});

on(Rqst14403, (player) =>
  player.send(new Rspd14403({ list: hall(player).log.map((line) => new StruckFightSoulReport(line)) })),
);

on(Rqst14405, (player) => {
  const { rows, place } = standings(player);
  player.send(new Rspd14405({ list: rows, myrank: place, integral: hall(player).integral }));
});

on(Rqst14406, (player) =>
  player.send(new Rspd14406({ list: hall(player).enemies.flatMap((id) => rowOf(player, id, id)) })),
);

on(Rqst14407, (player, { id }) => {
  const own = hall(player);
  if (!own.enemies.includes(id)) throw new Refusal(tips.NOT_ON_OFFER);
  duel(player, another(player, id), (won) => {
    if (won) own.enemies = own.enemies.filter((enemy) => enemy !== id);
    player.send(new Rspd14407({ integral: own.integral, result: Number(won) }));
  });
});

on(Rqst14409, (player, { rank }) => {
  const who = standings(player).holders[rank - 1];
  if (!who) throw new Refusal(tips.NOT_ON_OFFER);
  const { sex, skin, wing_stage, month_state, title_id } = lookOf(who);
  const tear_name = legionNameOf(player, who);
  player.send(
    new Rspd14409({ wings: wing_stage, mount: month_state, title: title_id, head: skin, sex, tear_name }),
  );
});

on(Rqst14410, (player) => {
  opening.require(player);
  const own = hall(player);
  if (own.count >= config.count) throw new Refusal(tips.FULL);
  if (!purchasesLeft(player)) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
  take(player, config.cost);
  own.bought++;
  own.count++;
  player.send(new Rspd14410({ fight_num: own.count, buy_num: purchasesLeft(player) }));
});

/** Every day a simulated person attacks a player who holds cups. */
onNewDay((player) => {
  const own = Object.assign(hall(player), { count: config.count, bought: 0 });
  if (!own.cups) return;
  for (const thief of drawSome(player, matchesFor(player, MATCHES), 1))
    suffer(player, thief, beats(thief, player));
});

function payWeek(world: World) {
  const fighters = [...world.players].filter((player) => hall(player).integral);
  const holders = new Map<string, Somebody[]>();
  for (const player of fighters)
    if (!holders.has(player.sid)) holders.set(player.sid, standings(player).holders);
  for (const player of fighters) {
    const place = (holders.get(player.sid) ?? []).indexOf(player) + 1;
    const prize = place && rewardsOf(SoulReward.RANK).find(({ condition }) => place <= condition);
    if (prize) sendMail(player, letters.RANK, [place], prize.reward);
    const dan = config.step(hall(player).integral);
    sendMail(player, letters.DAN, [dan], rewardsOf(SoulReward.DAN)[dan - 1].reward);
    Object.assign(hall(player), { integral: 0, streak: 0 });
    if (player.main) world.act(player, () => tellHall(player));
  }
}

onSecond(({ world }) => {
  const { clock } = world;
  const isPast = clock.now() >= clock.startOf(clock.day(), SETTLEMENT_HOUR * HOUR);
  const week = Math.floor((clock.day() + Number(isPast) - FIRST_MONDAY) / 7);
  const settled = season(world);
  const isFirst = !settled.week;
  if (begins(settled, 'week', week) && !isFirst) payWeek(world);
});

timesLeft('FIGHTSOUL', (player) => hall(player).count);

command('souls 900', 'Sets the integral in the fight-soul hall', (player, [integral]) => {
  hall(player).integral = clamp(Math.floor(Number(integral)) || 0, 0, MOST_INTEGRAL);
  tellHall(player);
});

onVeteran((player) => {
  Object.assign(hall(player), { integral: 640, cups: 5 });
  for (const thief of matchesFor(player, 2)) suffer(player, thief, true);
});
