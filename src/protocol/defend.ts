/** The defend copy. */
import { u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

export const PASSES = 5;
export const ALL_BROKEN = 0;

/** `state` is the pass to fight next, from 1, or `ALL_BROKEN`. */
export class Rqst12400 extends request(12400) {}
export class Rspd12400 extends reply(12400, { state: u8 }) {}

export const DefendDeed = { FIGHT: 1, SWEEP: 2 } as const;

export class Rqst12401 extends inTurn(request(12401, ['code', u8])) {}
export class Rspd12401 extends reply(12401, {}) {}
