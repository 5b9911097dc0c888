/** Instant battles. Offline income is message 11802, among the player's. */
import { u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

/** The hours of offline income that an instant battle brings. */
export const QUICK_HOURS = 6;

/** How an instant battle is paid: not at all, or with the first or second price of its record. */
export const QuickPayment = { FREE: 0, COST_1: 1, COST_2: 2 } as const;

/** Fights an instant battle. Both replies tell how many were fought today. */
export class Rqst13001 extends inTurn(request(13001, ['type', u8])) {}
export class Rspd13001 extends reply(13001, { fast_num: u8 }) {}

export class Rqst13002 extends request(13002) {}
export class Rspd13002 extends reply(13002, { num: u8 }) {}
