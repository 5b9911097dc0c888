/** The forge: equipment is worn, strengthened, refined, and set with gems and runes. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request, vagueQuestion } from '../formats/message';
import { record } from '../formats/record';
import { StruckGoodsAddInfo, StruckIdList, StruckNatureVo, StruckStringList } from './records';

/** Weapon, armour, ring and necklace; each is also a kind of rune. */
export const EQUIP_POSITIONS = [1, 2, 3, 4];
export const GEM_SOCKETS = ['gem1Id', 'gem2Id', 'gem3Id'] as const;
export const RUNE_HOLES = 4;
export const RUNE_LINES = 4;
/** The steps of `Strengthen.TEN`. */
export const MANY_STEPS = 10;
/** Stands in a field that a request doesn't use. */
export const UNUSED = '0';

export const Strengthen = { ONCE: 0, TEN: 1, ALL_WORN: 2 } as const;
export const Wear = { TAKE_OFF: 0, PUT_ON: 1, REPLACE: 2, BEST: 3, TAKE_OFF_AND_GEMS: 4 } as const;
export const Inlay = { TAKE_OUT: 0, PUT_IN: 1 } as const;
export const RuneWear = { TAKE_OFF: 0, PUT_ON: 1, REPLACE: 2 } as const;
export const RuneBag = { LOOK: 0, COMPOSE: 1 } as const;
/** What the last quenching did to a line of a rune. */
export const Quenched = { NOT: 0, RAISED: 1, LOWERED: 2, UNCHANGED: 3 } as const;

/** The forging state of one worn equipment item. */
export class StruckEquipInfo extends record({
  strength_lv: u16,
  refine_lv: u16,
  refine_exp: u32,
  gem1Id: u32,
  gem2Id: u32,
  gem3Id: u32,
  id: text,
  rune_list: list(StruckGoodsAddInfo),
  rune_holes: u8,
}) {}

/** The state of all that a hero wears. */
export class Rqst12800 extends request(12800, ['general_id', text]) {}
export class Rspd12800 extends reply(12800, { general_id: text, equips: list(StruckEquipInfo) }) {}

/** An equipment instance id and its new strengthen level. */
export class StruckMapList extends record({ key: text, value: u32 }) {}

/** Strengthens; `id` is a piece, or for `ALL_WORN` a hero. The reply has the new levels. */
export class Rqst12801 extends inTurn(request(12801, ['type', u8], ['id', text])) {}
export class Rspd12801 extends reply(12801, { equip_list: list(StruckMapList) }) {}

/** Puts on or takes off; `change` is the worn piece that is replaced. */
export class Rqst12802 extends claim(
  request(12802, ['type', u8], ['id', text], ['general', text], ['change', text]),
) {}
export class Rspd12802 extends reply(12802, { general: text, equip_info: list(StruckStringList) }) {}

/** Refines with material 1, 2 or 3. */
export class Rqst12803 extends request(12803, ['id', text], ['type', u8]) {}
export class Rspd12803 extends reply(12803, { id: text, lv: u16, exp: u32 }) {}

/** Fills or empties socket 1, 2 or 3. */
export class Rqst12804 extends request(12804, ['type', u8], ['id', text], ['gem_id', u32], ['pos', u8]) {}
export class Rspd12804 extends reply(12804, { id: text, gem_id: u32, pos: u8 }) {}

/** Splits one gem. */
export class Rqst10806 extends request(10806, ['id', u32]) {}
export class Rspd10806 extends reply(10806, {}) {}

/** Compounds all gems of a type. */
export class Rqst10807 extends request(10807, ['type', u8]) {}
export class Rspd10807 extends reply(10807, {}) {}

/** Opens the next rune hole. */
export class Rqst12805 extends inTurn(request(12805, ['equip_id', text])) {}
export class Rspd12805 extends reply(12805, { equip_id: text }) {}

/** An attribute line of a rune with its last change. */
export class StruckRuneBaseInfo extends record({ type: u8, value: u32, state: u8, addValue: u32, pos: u8 }) {}

/** One rune; it also follows baptizing, quenching and breaking. `count`: how often it was broken. */
export class Rqst12806 extends request(12806, ['id', u32]) {}
export class Rspd12806 extends reply(12806, {
  id: u32,
  list: list(StruckRuneBaseInfo),
  count: u16,
  break_add: list(StruckNatureVo),
}) {}

/** Baptizes: all lines but the locked ones, counted from 1, are rolled again. */
export class Rqst12807 extends inTurn(request(12807, ['id', u32], ['locks', list(StruckIdList)]), {
  until: [12806],
}) {}
export class Rspd12807 extends reply(12807, {}) {}

/** Quenches one line. */
export class Rqst12808 extends inTurn(request(12808, ['id', u32], ['pos', u8]), { until: [12806] }) {}
export class Rspd12808 extends reply(12808, {}) {}

/** Breaks through. */
export class Rqst12809 extends inTurn(request(12809, ['id', u32]), { until: [12806] }) {}
export class Rspd12809 extends reply(12809, {}) {}

/** Fills or empties a hole. The piece is the one of the rune's kind on the hero in that slot. */
export class Rqst12810 extends request(12810, ['type', u8], ['pos', u8], ['id', u32], ['general_pos', u8]) {}
export class Rspd12810 extends reply(12810, { type: u8, equipId: text, pos: u8, runeId: u32 }) {}

/** A rune in the rune bag. */
export class StruckRuneInfo extends record({
  num: u16,
  values: list(StruckNatureVo),
  id: u32,
  breakTimes: u8,
  break_add: list(StruckNatureVo),
}) {}

/** The spare runes of a kind, and in `num` its fragments. */
export class Rqst12811 extends inTurn(request(12811, ['type', u8], ['pos', u8]), {
  free: ({ type }) => type === RuneBag.LOOK,
  onlyLast: true,
}) {}
export class Rspd12811 extends reply(12811, { num: u32, runes: list(StruckRuneInfo) }) {}

/** A rune worn in a hole of an equipment item. */
export class StruckRuneDetail extends record({
  pos: u8,
  attr_info: list(StruckGoodsAddInfo),
  break: u16,
  break_add: list(StruckNatureVo),
}) {}

/** The runes in a piece. */
export class Rqst12812 extends vagueQuestion(request(12812, ['equip_id', text])) {}
export class Rspd12812 extends reply(12812, { detail: list(StruckRuneDetail) }) {}
