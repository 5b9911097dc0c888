/** The office. */
import { u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

/** 官职信息. `type` is the rank. */
export class Rqst10600 extends request(10600) {}
export class Rspd10600 extends reply(10600, { type: u8, lv: u8 }) {}

/** Paid with the promotion item, or with money. */
export const Promotion = { NORMAL: 0, SENIOR: 1 } as const;

/** 官职强化. `step` is the rank. */
export class Rqst10601 extends inTurn(request(10601, ['type', u8])) {}
export class Rspd10601 extends reply(10601, { step: u8, lv: u8 }) {}
