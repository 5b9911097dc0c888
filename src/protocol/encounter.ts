/** The challenge to a player who was met on the road. */
import { list, u8, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { StruckReward } from './records';

export class Rqst13204 extends inTurn(request(13204, ['playerid', u32])) {}
/** `state`: 1 won. */
export class Rspd13204 extends reply(13204, { type: u8, goods: list(StruckReward), state: u8 }) {}
