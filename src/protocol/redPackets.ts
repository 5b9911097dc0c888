/** Red packets that players hand out. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** The `type` of the items that become a red packet when they are used. */
export const PACKET_ITEM = 6;

/** A red packet. */
export class StruckRedList extends record({
  name: text,
  id: u32,
  type: u8,
  count: u16,
  surplus: u32,
  isGet: u8,
}) {}

/** 红包列表. Of `count` grabs a day the player has made `gain`. */
export class Rqst11600 extends request(11600) {}
export class Rspd11600 extends reply(11600, { list: list(StruckRedList), count: u32, gain: u32 }) {}

/** 抢红包. Only a success is answered; `num` is the gold. */
export class Rqst11601 extends claim(request(11601, ['id', u32])) {}
export class Rspd11601 extends reply(11601, { num: u32, id: u32 }) {}

/** Whether the main screen shows the mark of a red packet: 0 yes, else no. */
export class Rspd11602 extends reply(11602, { code: u8 }) {}

/** Who grabbed a red packet and how much gold came out. */
export class StruckRedGiftRecord extends record({ name: text, num: u32 }) {}

/** 红包记录. */
export class Rqst11603 extends request(11603, ['id', u32]) {}
export class Rspd11603 extends reply(11603, {
  headIconId: u8,
  playerName: text,
  num: u32,
  list: list(StruckRedGiftRecord),
  redId: u32,
}) {}
