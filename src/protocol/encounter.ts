/** The challenge to a player who was met on the road. */
import { list, text, u8, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckReward } from './records';

export class Rqst13204 extends inTurn(request(13204, ['playerid', u32])) {}
/** `state`: 1 won. */
export class Rspd13204 extends reply(13204, { type: u8, goods: list(StruckReward), state: u8 }) {}

/** A player met in the world (no message carries it). */
export class StruckEncountInfo extends record({
  head: u32,
  lv: u32,
  playerId: u32,
  nickname: text,
  power: u64,
  is_tag: u8,
  vip: u8,
}) {}
