/** The games of chance: draws for tickets, the dice board, scratch cards and peaches, and the reels. */
import { list, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { StruckIdList, StruckReward } from './records';

/** Cells, counted from 1. */
const cells = list(StruckIdList);

export const DrawType = { ONCE: 1, TEN: 2 } as const;

/** By `DrawType`: how many prizes are drawn, and for how many tickets. */
export const draws: Readonly<Record<number, { times: number; tickets: number }>> = {
  [DrawType.ONCE]: { times: 1, tickets: 1 },
  [DrawType.TEN]: { times: 10, tickets: 9 },
};

/** A treasure hunt; `time` is a `DrawType`, and `surplus` hunts are left today. */
export class Rqst14311 extends request(14311, ['time', u8]) {}
export class Rspd14311 extends reply(14311, { surplus: u16, id_list: cells }) {}

/** A draw of the wheel or the game hall; `id` is the activity. */
export class Rqst14312 extends request(14312, ['id', u32], ['type', u8]) {}
export class Rspd14312 extends reply(14312, { id: u32, id_list: cells }) {}

export const DieType = { COMMON: 1, CONTROLLED: 2 } as const;
export const SQUARES = 20;
export const FACES = 6;

/** `local` is the marker's square, from 1. */
const board = { local: u8, common_dice: u32, controlled_dice: u32 };

export class Rqst14308 extends request(14308) {}
export class Rspd14308 extends reply(14308, board) {}

/** A throw; `count` is its points, which a request names only for a controlled die. */
export class Rqst14309 extends request(14309, ['type', u8], ['count', u8]) {}
export class Rspd14309 extends reply(14309, { count: u8, ...board }) {}

export const CARD_CELLS = 25;
export const PEACHES = 8;
/** In the place of a cell: all that are still covered. */
export const ALL_CELLS = 0;

/** The cells of a scratch card, or the peaches, that are still covered. */
export class Rqst14313 extends request(14313, ['activiy_id', u8]) {}
export class Rspd14313 extends reply(14313, { activity_id: u8, id_list: cells, end_time: u32 }) {}

/** Uncovers a cell; `local` are those that were uncovered. */
export class Rqst14314 extends claim(request(14314, ['activity_id', u8], ['locol', u8])) {}
export class Rspd14314 extends reply(14314, { activiy_id: u8, local: cells, reward: list(StruckReward) }) {}

/** Buys what a card is scratched with. */
export class Rqst14331 extends request(14331, ['activtyid', u8], ['amount', u32]) {}
export class Rspd14331 extends reply(14331, { type: u8 }) {}

export const SPINS = 7;
/** A spin pays at most this many times its price. */
export const BEST_RETURN = 2;

/** The reels; `count` is the number of the next spin, from 1. */
export class Rqst14328 extends request(14328) {}
export class Rspd14328 extends reply(14328, { count: u8, endtime: u32 }) {}

/** A spin; `mult` is what it paid, in percent of its price. */
export class Rqst14329 extends inTurn(request(14329)) {}
export class Rspd14329 extends reply(14329, { count: u8, mult: u32, reward: list(StruckReward) }) {}
