/** The lists of activities, and the messages of those that have rows to claim or offers to buy. */
import { list, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckActivityList, StruckIdList, StruckMallList } from './records';

/** The ids of `service_total`. An activity's id is also its tab, and its red dot there. */
export const Activity = {
  SIGN: 1,
  LOGINS: 2,
  ONLINE: 3,
  LEVELS: 4,
  DAY_TOP_UP: 5,
  TOTAL_TOP_UP: 6,
  TEN_DRAWS: 7,
  LEVEL_PACKS: 8,
  COINS: 9,
  SOUL_BOX: 10,
  GOLD_KEY: 11,
  SUPER_EXCHANGE: 12,
  DAY_OFFER: 13,
  VALUE_PACK: 14,
  DICE: 15,
  SCRATCH: 16,
  HUNT: 17,
  FUND: 18,
  WHEEL: 19,
  GAME_HALL: 20,
  DAY_TOP_UP_2: 21,
  WEEK_TOP_UP: 22,
  SPEND_DIAMOND: 23,
  SPEND_GOLD: 24,
  REELS: 25,
  SCRATCH_2: 26,
  LOGIN_GIFTS: 27,
  CYCLE_TOP_UP: 28,
  PEACHES: 29,
  SILK_ROAD: 30,
  SACRIFICE: 31,
  FESTIVAL_LOGINS: 32,
} as const;

/** Which list is asked for: the running activities that have a pop-up of their own, or a strip of tabs. */
export const ActivityList = { RUNNING: 0, DAILY: 1, LIMITED: 2 } as const;

/** The `type` of a list's entry. The `id` of an `OPENING` entry is a group of `open_total`. */
export const EntryType = { DAILY: 1, LIMITED: 2, OPENING: 3 } as const;

/** In the place of a row's key: asks for the rows and claims none. */
export const INFO = 0;
const onlyAsks = ({ code }: { code: number }) => code === INFO;

export class Rqst14301 extends request(14301, ['type', u8]) {}
export class Rspd14301 extends reply(14301, { type: u8, list: list(StruckActivityList) }) {}

/** How often each event of the hub can still be played today. */
export class Rqst10704 extends request(10704) {}
export class Rspd10704 extends reply(10704, { list: list(StruckMallList) }) {}

/** A claim row: its key; 0 nothing to claim, 1 claimable. */
export class StruckActivityReward extends record({ id: u32, param: u8 }) {}

/** Rows to claim. Those that were claimed are left out. */
const rows = list(StruckActivityReward);

export const SignAction = { INFO, SIGN: 1, RESIGN: 2 } as const;

/** The daily sign-in; `id` is a day of the month. */
export class Rqst14302 extends claim(request(14302, ['code', u8], ['id', u8]), {
  free: onlyAsks,
}) {}
export class Rspd14302 extends reply(14302, { list: rows }) {}

/** Days of login. Here and below `code` is `INFO` or the row to claim. */
export class Rqst14303 extends claim(request(14303, ['activityid', u8], ['code', u8]), {
  free: onlyAsks,
}) {}
export class Rspd14303 extends reply(14303, { activityid: u8, list: rows }) {}

/** Login gifts, which end at `time`. */
export class Rqst14330 extends claim(request(14330, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14330 extends reply(14330, { list: rows, time: u32 }) {}

/** Rewards for playing; `time` is today's seconds. */
export class Rqst14304 extends claim(request(14304, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14304 extends reply(14304, { time: u32, lists: rows }) {}

/** Rewards for levels. */
export class Rqst14305 extends claim(request(14305, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14305 extends reply(14305, { list: rows }) {}

/** The level packs that are still on offer. */
export class Rqst14306 extends claim(request(14306, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14306 extends reply(14306, { list: list(StruckIdList) }) {}

export const ExchangeAction = { INFO, ONCE: 1, ALL: 2 } as const;

/** Gold into coins; `surplus` exchanges are left today. */
export class Rqst14307 extends inTurn(request(14307, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14307 extends reply(14307, { code: u8, surplus: u32 }) {}

/** The treasure hunts that are left today. */
export class Rqst14310 extends request(14310) {}
export class Rspd14310 extends reply(14310, { surpuls: u16 }) {}

/** The product that activates the growth fund. */
export const FUND_PRODUCT = 28;

/** The growth fund; the reply's `code` is 0 until it is activated. */
export class Rqst14315 extends claim(request(14315, ['code', u8]), { free: onlyAsks }) {}
export class Rspd14315 extends reply(14315, { list: rows, code: u8 }) {}

/** Steps of a figure, `count`: what was topped up, drawn or spent. */
export class Rqst14316 extends request(14316, ['id', u16]) {}
export class Rspd14316 extends reply(14316, { id: u16, count: u32, list: rows, end_time: u32 }) {}
export class Rqst14317 extends claim(request(14317, ['id', u16], ['reward_id', u32]), { until: [14316] }) {}
export class Rspd14317 extends reply(14317, { id: u16 }) {}

/** The product that activates the day's advancement pack. */
export const SOUL_BOX_PRODUCT = 27;

/** The offers of a shop. What their `count` means is each shop's own. */
export class Rqst14318 extends request(14318, ['id', u16]) {}
export class Rspd14318 extends reply(14318, { id: u16, list: list(StruckMallList), end_time: u32 }) {}

/** Each of their offers is sold once. Of the others' a player may want several at once. */
const hadOnce: readonly number[] = [Activity.SOUL_BOX, Activity.SUPER_EXCHANGE, Activity.DAY_OFFER];

/** A purchase. `choose` is the place of the chosen reward, from 1, or 0 for an offer without a choice. */
export class Rqst14319 extends claim(
  request(14319, ['id', u16], ['mall_id', u16], ['amount', u32], ['choose', u32]),
  { free: ({ id }) => !hadOnce.includes(id), until: [14318] },
) {}
export class Rspd14319 extends reply(14319, { id: u16, mall_id: u16, bought: u32 }) {}

/** What was shared of the game; 0 asks, and any other `type` names a share. No screen sends it. */
export class Rqst14327 extends request(14327, ['type', u8]) {}
export class Rspd14327 extends reply(14327, { type: u8, ids: list(StruckIdList) }) {}
