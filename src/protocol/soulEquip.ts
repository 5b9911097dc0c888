/** The soul equipment of the six beasts. `type` is always the beast's number. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, question, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckGoodsAddInfo, StruckIdList, StruckReward } from './records';

export const BEASTS = [1, 2, 3, 4, 5, 6] as const;
/** The positions of the attributes that refining rolls. */
export const SOUL_LINES = [1, 2, 3, 4, 5] as const;
/** The stacks that can be melted at once. */
export const MELT_CELLS = 8;

/** One beast's experience within its level, and its refined attributes. */
export class Rqst12700 extends question(request(12700, ['type', u8])) {}
export class Rspd12700 extends reply(12700, { exp: u32, nature: list(StruckGoodsAddInfo), type: u8 }) {}

/** Melts things, named by their record ids, into experience. */
export class Rqst12701 extends inTurn(request(12701, ['type', u8], ['cost_list', list(StruckReward)])) {}
export class Rspd12701 extends reply(12701, { type: u8, lv: u16, exp: u32 }) {}

export const RefinePay = { GOLD: 1, ITEM: 2 } as const;

/** Rolls the lines that aren't locked; the reply lists those. */
export class Rqst12702 extends inTurn(
  request(12702, ['type', u8], ['cost', u8], ['lock', list(StruckIdList)]),
) {}
export class Rspd12702 extends reply(12702, { type: u8, nature: list(StruckGoodsAddInfo) }) {}

export const Dress = { OFF: 0, ON: 1 } as const;

export class Rqst12703 extends claim(request(12703, ['type', u8], ['dress', u8], ['general', text])) {}
export class Rspd12703 extends reply(12703, { type: u8, general_id: text }) {}

/** An activated soul-equipment beast, its level, the instance id of the hero who wears it ("" for nobody). */
export class StruckArtifactInfo extends record({ type: u8, lv: u16, general: text }) {}

/** All activated beasts. */
export class Rqst12704 extends request(12704) {}
export class Rspd12704 extends reply(12704, { list: list(StruckArtifactInfo) }) {}

/** Activates a beast. Here alone the experience has 8 bits. */
export class Rqst12705 extends inTurn(request(12705, ['type', u8])) {}
export class Rspd12705 extends reply(12705, {
  lv: u16,
  exp: u8,
  nature: list(StruckGoodsAddInfo),
  type: u8,
}) {}
