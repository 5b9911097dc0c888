/** The player's heroes and their places in the team. */
import { list, text, u8 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { StruckGeneral, StruckGeneralPos, StruckGoodsAddInfo } from './records';

/** A hero's attributes. */
export class Rqst10900 extends request(10900, ['id', text]) {}
export class Rspd10900 extends reply(10900, { list: list(StruckGoodsAddInfo) }) {}

/**
 * Changes the formation: 0 take off, 1 put on, 2 replace, 3 move, 4 fill the assist slots. What came of it arrives
 * as 10902 and 10910.
 */
export class Rqst10901 extends request(10901, ['type', u8], ['pos', u8], ['generalId', text]) {}
export class Rspd10901 extends reply(10901, {}) {}

/** Heroes with all their figures. `type` repeats the request: 1 for their details, 2 for training; 0 when unasked. */
export class Rqst10902 extends request(10902, ['id', text], ['type', u8]) {}
export class Rspd10902 extends reply(10902, { list: list(StruckGeneral), type: u8 }) {}

/** What the two soul forms would give, attack first. */
export class Rqst10903 extends request(10903, ['id', text]) {}
export class Rspd10903 extends reply(10903, {
  att_list: list(StruckGoodsAddInfo),
  def_list: list(StruckGoodsAddInfo),
}) {}

/** Chooses a soul form: 1 attack, 2 defence. */
export class Rqst10904 extends request(10904, ['id', text], ['type', u8]) {}
export class Rspd10904 extends reply(10904, { id: text }) {}

/** Assist slots that changed. */
export class Rspd10910 extends reply(10910, { change: list(StruckGeneralPos) }) {}
