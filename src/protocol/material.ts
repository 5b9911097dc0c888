/** The material copies. */
import { list, u8, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList, StruckReward } from './records';

export const Attempt = { CHALLENGE: 0, SWEEP: 1 } as const;

/** Challenges or sweeps a level; `type` is an `Attempt`. */
export class Rqst12100 extends inTurn(request(12100, ['copy', u8], ['lv', u8], ['type', u8]), {
  until: [12100, 12101],
}) {}
export class Rspd12100 extends reply(12100, { reward: list(StruckReward), type: u8 }) {}

/** A material copy: attempts left, seconds until they recover, purchases left, cleared levels. */
export class StruckCopyMaterialInfo extends record({
  copy: u8,
  count: u8,
  refresh: u32,
  buy: u8,
  states: list(StruckIdList),
}) {}

/** The state of all copies. */
export class Rqst12101 extends request(12101) {}
export class Rspd12101 extends reply(12101, { list: list(StruckCopyMaterialInfo) }) {}

/** Buys an attempt of the equipment copy; `times` are its attempts afterwards. */
export class Rqst12102 extends inTurn(request(12102)) {}
export class Rspd12102 extends reply(12102, { times: u8 }) {}
