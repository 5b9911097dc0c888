/** The events that the limited window has on a new server. */
import { list, u8, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { StruckActivityList, StruckOpenRank } from './records';

/** The groups of `open_total`. A group is also its tab, and its red dot there. */
export const Opening = { CONTESTS: 1, LEVEL_RUSH: 2, WEALTH_GOD: 3 } as const;

/** A contest's ranking; `my_rank` is 0 for whoever has no place. */
export class Rqst14320 extends request(14320, ['rank_id', u8]) {}
export class Rspd14320 extends reply(14320, {
  rank_id: u8,
  rank_list: list(StruckOpenRank),
  end_time: u32,
  my_rank: u32,
}) {}

/** The level rush; `code` is 0 or the goal to claim. An entry's `type` is its goal, its `id` 1 when that can be claimed. */
export class Rqst14321 extends claim(request(14321, ['code', u8]), { free: ({ code }) => !code }) {}
export class Rspd14321 extends reply(14321, { end_time: u32, list: list(StruckActivityList) }) {}

export const WealthAction = { INFO: 0, EXCHANGE: 1 } as const;

/** The wealth god's current offer, and how many are left. */
export class Rqst14322 extends inTurn(request(14322, ['code', u8]), {
  free: ({ code }) => code === WealthAction.INFO,
}) {}
export class Rspd14322 extends reply(14322, { id: u8, surplus: u8, end_time: u32 }) {}
