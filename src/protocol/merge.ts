/** The event after two servers were merged. `money` is what the player has topped up during it. */
import { list, u8, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { StruckCarnivalRewardList, StruckIdList, StruckOpenRank } from './records';

/** The ids of `combine_config`. A tab is also its red dot. */
export const MergeTab = { GIFT: 1, TOP_UP: 2, RACE: 3, RANKING: 4 } as const;

/** The tabs that run. */
export class Rqst14332 extends request(14332) {}
export class Rspd14332 extends reply(14332, { list: list(StruckIdList) }) {}

/** A tab's rows. */
export class Rqst14333 extends request(14333, ['activityid', u8]) {}
export class Rspd14333 extends reply(14333, {
  activtyid: u8,
  list: list(StruckCarnivalRewardList),
  endtime: u32,
  money: u32,
}) {}

/** Claims a row. */
export class Rqst14334 extends claim(request(14334, ['activtyid', u8], ['rewardid', u8]), {
  until: [14333],
}) {}
export class Rspd14334 extends reply(14334, {}) {}

/** The ranking by power. */
export class Rqst14335 extends request(14335) {}
export class Rspd14335 extends reply(14335, { endtime: u32, rank: list(StruckOpenRank), money: u32 }) {}
