/** The five-lines realm: a board that is walked by dice. The server decides every roll, box and fight. */
import { list, u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { StruckIdList, StruckReward } from './records';

/** What a cell holds. The numbers from `GUARD` up to the boss are all guards. */
export const Cell = { EMPTY: 0, BOX: 1, RICH_BOX: 2, GUARD: 3, BOSS: 11 } as const;

/** The `type` of 13900, besides 1 to 5, which enter a realm. */
export const BoardWish = { ASK: 0, RESET: 6 } as const;

/** The `type` of 13901, besides 1 to 6, which buy that face. */
export const RANDOM_ROLL = 0;
export const FACES = 6;

/** The `type` of 13903. */
export const ChooserWish = { ASK: 0, BUY: 1 } as const;

export class Rqst13900 extends inTurn(request(13900, ['type', u8]), {
  free: ({ type }) => type === BoardWish.ASK,
}) {}
export class Rspd13900 extends reply(13900, {
  list: list(StruckIdList),
  /** Ordinary dice. */
  num: u8,
  /** The cell that the player stands on; 0 before the first. */
  pass: u8,
  copyType: u8,
  /** 0 while the next cell, or the boss on the last, still waits for its claim. */
  isPass: u8,
  /** The face of the last roll. */
  step: u8,
}) {}

/** A roll: its face, the dice that are left, and the cells that it moves. */
export class Rqst13901 extends inTurn(request(13901, ['type', u8])) {}
export class Rspd13901 extends reply(13901, { step: u8, num: u8, result_num: u8 }) {}

/** Opens the box of a cell or fights its guard, in the order of the walk. `pass` is 0 for a lost fight. */
export class Rqst13902 extends inTurn(request(13902, ['step', u8]), { free: () => true }) {}
export class Rspd13902 extends reply(13902, { rewards: list(StruckReward), pass: u8, step: u8 }) {}

/** Challenges left, the realm under way (0 none), and retries bought today. */
export class Rqst13903 extends inTurn(request(13903, ['type', u8]), {
  free: ({ type }) => type === ChooserWish.ASK,
}) {}
export class Rspd13903 extends reply(13903, { count: u8, type: u8, buyCount: u8 }) {}
