/** The tower. `layer` is the number of floors passed. */
import { u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

export class Rqst12500 extends request(12500) {}
export class Rspd12500 extends reply(12500, { layer: u8 }) {}

export const TowerDeed = { CLIMB: 0, SWEEP: 1 } as const;

export class Rqst12501 extends inTurn(request(12501, ['code', u8])) {}
export class Rspd12501 extends reply(12501, { layer: u8 }) {}
