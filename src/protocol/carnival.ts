/** The carnival of a server's first seven days. What an action has changed comes as the day's info. */
import { list, u8, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { StruckCarnivalRewardList } from './records';

export const CARNIVAL_DAYS = 7;

/** The `state` of a `StruckCarnivalRewardList`. */
export const GoalState = { NOT_YET: 0, READY: 1, CLAIMED: 2 } as const;

/** A day's welfare rows and challenges, each by rising `num`, and how often its offer was bought. */
export class Rqst14323 extends request(14323, ['day', u8]) {}
export class Rspd14323 extends reply(14323, {
  day: u8,
  list1: list(StruckCarnivalRewardList),
  list2: list(StruckCarnivalRewardList),
  count: u32,
}) {}

/** Claims a welfare row. No row has a choice of rewards, so `type` is 0. */
export class Rqst14324 extends claim(request(14324, ['day', u8], ['id', u32], ['type', u8]), {
  until: [14323],
}) {}
export class Rspd14324 extends reply(14324, {}) {}

/** Claims a challenge. */
export class Rqst14325 extends claim(request(14325, ['day', u8], ['id', u32]), { until: [14323] }) {}
export class Rspd14325 extends reply(14325, {}) {}

/** Buys the day's half-price offer. */
export class Rqst14326 extends claim(request(14326, ['day', u8]), { until: [14323] }) {}
export class Rspd14326 extends reply(14326, {}) {}
