/** Everything that the player owns, and its changes. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckGeneral, StruckGeneralPos, StruckGoods, StruckStringList } from './records';

/** The whole bag, the heroes of the lineup and the assist slots. */
export class Rqst10800 extends request(10800) {}
export class Rspd10800 extends reply(10800, {
  goodsInfo: list(StruckGoods),
  generalInfo: list(StruckGeneral),
  karma: list(StruckGeneralPos),
}) {}

/** Compounds a gem, or fuses the fragments of a hero or an equipment item. The changes of the bag tell what came of it. */
export class Rqst10801 extends request(10801, ['id', u32], ['type', u8]) {}
export class Rspd10801 extends reply(10801, {}) {}

/** Selling: not in use. */
export class Rqst10802 extends request(10802) {}
export class Rspd10802 extends reply(10802, {}) {}

/** Uses an item. `index`: the chosen reward of a package, counted from 1; 0 without a choice. */
export class Rqst10803 extends request(10803, ['id', text], ['num', u16], ['type', u8], ['index', u8]) {}
export class Rspd10803 extends reply(10803, {}) {}

/** What left the bag, by instance id. */
export class Rspd10804 extends reply(10804, { idlist: list(StruckStringList) }) {}

/** What is new in the bag or has changed, each entry in full. */
export class Rspd10805 extends reply(10805, { goodslist: list(StruckGoods) }) {}

/** A numbered bag (no message carries it). */
export class StruckBagInfo extends record({ bag_id: u8, goods: list(StruckGoods) }) {}
