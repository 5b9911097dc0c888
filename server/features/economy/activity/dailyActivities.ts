/** The daily window's rewards for logins, time and levels, its growth fund, its level packs and its coin exchange. */
import { exchangeAt, ServiceExchangeVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import * as wire from '../../../../src/protocol/activities';
import { StruckIdList } from '../../../../src/protocol/records';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { command, on, onEnter, onNewDay, onSecond, Refusal } from '../../../core/registry';
import { records } from '../../../core/sheets';
import { onVeteran } from '../../../core/veteran';
import { levelOf } from '../../account/somebody';
import { payBack, sell } from '../payment';
import { privilegesOf } from '../vip';
import { activitiesChanged, activityPart } from './calendar';
import { Claims } from './claims';
import { Offers } from './offers';

/**
 * Answers the daily window's requests, mostly through `Claims` for rows that are reached and
 * `Offers` for things that are bought. Logins and levels are measured whenever their rows are
 * read, while time played has to be added up as it passes. A request with code 0 only queries;
 * otherwise the claim or purchase comes first, so the answer shows what is left after it.
 */
const { Activity, ExchangeAction } = wire;

// Logins

const visits = activityPart('loginDays', () => ({ days: 0, last: 0 }));

/** The days of this turn on which the player came, today among them. */
function daysOfLogin(player: Player, id: number): number {
  const own = visits(player, id);
  const today = player.world.clock.day();
  // Only the first call on a day counts, so reading the figure repeatedly is harmless. Missed days
  // don't reset it: with 2 days and a last visit on day 10, coming on day 12 gives 3.
  if (today !== own.last) Object.assign(own, { days: own.days + 1, last: today });
  return own.days;
}

const loginRows = (id: number, leaves = false) =>
  new Claims(id, { figure: (player) => daysOfLogin(player, id), leaves });

const logins = [loginRows(Activity.LOGINS, true), loginRows(Activity.FESTIVAL_LOGINS)];
const gifts = loginRows(Activity.LOGIN_GIFTS);

// Counts the day even if nothing reads these rows on it.
onNewDay((player) => {
  for (const { id } of [...logins, gifts]) daysOfLogin(player, id);
});

on(wire.Rqst14303, (player, { activityid, code }) => {
  const rows = logins.find(({ id }) => id === activityid);
  if (!rows) throw new Refusal(sharedTips.NOT_RUNNING);
  player.send(new wire.Rspd14303({ activityid, list: rows.answer(player, code) }));
});

on(wire.Rqst14330, (player, { code }) =>
  player.send(new wire.Rspd14330({ list: gifts.answer(player, code), time: gifts.ends(player) })),
);

// Time in the game

/** Seconds between two updates of the time played. */
const BOOKING = 10;

const online = new Claims(Activity.ONLINE);
/**
 * Held in memory by player object, not in the saved state; it is only the starting point of the
 * next update.
 */
const booked = new WeakMap<Player, number>();

function tellOnline(player: Player, code = 0) {
  player.send(new wire.Rspd14304({ lists: online.answer(player, code), time: online.figure(player) }));
}

/** Adds the time since the last update. A long gap is offline time or a shifted clock, and doesn't count. */
function book(player: Player) {
  const now = player.world.clock.now();
  const seconds = now - (booked.get(player) ?? now);
  // Moves the starting point even when the gap is then dropped, so counting resumes from here. A
  // gap of 12 seconds is added; one of 31, or a negative one, is not.
  booked.set(player, now);
  if (seconds > 0 && seconds <= 3 * BOOKING) play(player, seconds);
}

function play(player: Player, seconds: number) {
  const reached = () => online.list(player).filter(({ param }) => param).length;
  // Nothing is claimed between the two counts, so a difference means that a further row was
  // reached. Only then is the player told, not at every update.
  const before = reached();
  online.advance(player, seconds);
  if (reached() === before) return;
  tellOnline(player);
  activitiesChanged(player);
}

onEnter((player) => booked.set(player, player.world.clock.now()));
onSecond((player) => {
  // The absolute value matters when the clock is set back: `book` then takes the earlier time as
  // its new start instead of waiting for the clock to catch up.
  if (Math.abs(player.world.clock.now() - (booked.get(player) ?? 0)) >= BOOKING) book(player);
});

on(wire.Rqst14304, (player, { code }) => {
  // Brings the time up to date first, so a row reached since the last update can be claimed by
  // this very request.
  book(player);
  tellOnline(player, code);
});

command('online 600', 'So many more seconds played today', (player, [seconds]) =>
  play(player, Number(seconds) || 0),
);

// Levels

const levels = new Claims(Activity.LEVELS, { figure: levelOf, leaves: true });

on(wire.Rqst14305, (player, { code }) =>
  player.send(new wire.Rspd14305({ list: levels.answer(player, code) })),
);

const packs = new Offers(Activity.LEVEL_PACKS);

on(wire.Rqst14306, (player, { code }) => {
  if (code) packs.buy(player, code);
  const left = packs.all.filter((pack) => packs.left(player, pack));
  player.send(new wire.Rspd14306({ list: left.map(({ id }) => new StruckIdList({ id })) }));
});

// The growth fund

const fund = part('fund', () => ({ bought: false }));
const returns = new Claims(Activity.FUND, {
  figure: levelOf,
  // Until the fund is bought its rows are listed but not ready. Buying it late loses nothing: at
  // level 30, rows for levels 10 and 20 become ready at once if their VIP limit is met.
  unlocked: (player) => fund(player).bought,
  leaves: true,
});

function tellFund(player: Player, code = 0) {
  player.send(new wire.Rspd14315({ list: returns.answer(player, code), code: Number(fund(player).bought) }));
}

on(wire.Rqst14315, (player, { code }) => tellFund(player, code));

sell([wire.FUND_PRODUCT], {
  offers: (player) => !fund(player).bought,
  deliver(player, product) {
    // `offers` goes by the same flag, but a payment can still be delivered after the fund is
    // owned; it is paid back instead.
    if (fund(player).bought) return payBack(player, product);
    fund(player).bought = true;
    tellFund(player);
  },
});

// Gold into coins

const coins = new Offers(Activity.COINS, {
  limit: (player, { buy_limit }) => buy_limit + privilegesOf(player).buy_copper,
  // The goods depend on the player's level at the time. The exchange sheet must have a row for
  // every level, as a missing one would throw here.
  goods: (player) => [exchangeAt(records(ServiceExchangeVo), levelOf(player))!._money],
});

on(wire.Rqst14307, (player, { code }) => {
  const [offer] = coins.all;
  if (code === ExchangeAction.ONCE) coins.buy(player, offer.id);
  // Buys the whole remainder in one purchase. Any other code buys nothing and just returns the
  // surplus.
  if (code === ExchangeAction.ALL) coins.buy(player, offer.id, coins.left(player, offer));
  player.send(new wire.Rspd14307({ code, surplus: coins.left(player, offer) }));
});

onVeteran((player) => {
  // `last` stays as it was, so the next visit on a new day makes this 4.
  visits(player, Activity.LOGINS).days = 3;
  online.advance(player, 400);
});
