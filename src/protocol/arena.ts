/** The arena: its ladder, the record of fights, the shelf and the exchange. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, question, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList, StruckSceneUser, StruckShelfList } from './records';

/** The `result` of a line in the record. */
export const ArenaResult = { LOST: 0, WON: 1, OUSTED: 2, HELD: 3 } as const;

/** Who stands further down than this finds their own row at the ladder's end. */
export const LISTED_RANKS = 15;

/** The first ten can be challenged from the first twenty only. */
export const isOutOfReach = (rank: number, ownRank: number) => rank <= 10 && ownRank > 20;

/** A row of the arena ladder (one player in the list). */
export class StruckWarfareInfo extends record({ rank: u32, user: list(StruckSceneUser) }) {}

export class Rqst13800 extends request(13800) {}
export class Rspd13800 extends reply(13800, {
  warfare_info: list(StruckWarfareInfo),
  now_rank: u32,
  /** Challenges held, seconds until one more is restored (0: none is missing), and purchases left. */
  count: u8,
  refresh_time: u32,
  last_count: u8,
}) {}

/** Other opponents for the ladder's last rows. */
export class Rqst13801 extends request(13801) {}
export class Rspd13801 extends reply(13801, { warfare_list: list(StruckWarfareInfo) }) {}

/** A line of the arena record. */
export class StruckWarfareLog extends record({
  time: u32,
  nickname: text,
  changge_rank: u32,
  new_rank: u32,
  result: u8,
}) {}

export class Rqst13802 extends request(13802) {}
export class Rspd13802 extends reply(13802, { warfare_log: list(StruckWarfareLog) }) {}

/** Buys a challenge. */
export class Rqst13803 extends inTurn(request(13803)) {}
export class Rspd13803 extends reply(13803, { last_count: u8, count: u8 }) {}

export class Rqst13804 extends inTurn(request(13804, ['attack_rank', u32])) {}
export class Rspd13804 extends reply(13804, { new_rank: u32, result: u8 }) {}

/** The shelf as it is, and renewed for a price. */
export class Rqst13805 extends question(request(13805)) {}
export class Rspd13805 extends reply(13805, { shelf_list: list(StruckShelfList) }) {}
export class Rqst13806 extends inTurn(request(13806)) {}
export class Rspd13806 extends reply(13806, { shelf_list: list(StruckShelfList) }) {}

/** Buys the slot with this `local`. */
export class Rqst13807 extends claim(request(13807, ['shop_id', u8])) {}
export class Rspd13807 extends reply(13807, { result: u8, pos: u8 }) {}

/** The best rank ever, and the offers that were exchanged. */
export class Rqst13808 extends request(13808) {}
export class Rspd13808 extends reply(13808, { rank: u32, id_list: list(StruckIdList) }) {}

export class Rqst13809 extends claim(request(13809, ['id', u16])) {}
export class Rspd13809 extends reply(13809, { id: u16 }) {}
