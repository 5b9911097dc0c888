/** The five star maps. */
import { list, u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** Gold, wood, earth, water, fire. */
export const ELEMENTS = [1, 2, 3, 4, 5] as const;
export const ALL_MAPS = 0;

/** A star map: element, rank, star. */
export class StruckConstellation extends record({ id: u8, lv: u8, star: u8 }) {}

/** 信息. `id` is an element, or `ALL_MAPS`. */
export class Rqst13400 extends request(13400, ['id', u8]) {}
export class Rspd13400 extends reply(13400, { info: list(StruckConstellation) }) {}

/** 升级/突破. `stste` is 1 when a new rank was reached. */
export class Rqst13401 extends inTurn(request(13401, ['id', u8])) {}
export class Rspd13401 extends reply(13401, { stste: u8, info: list(StruckConstellation) }) {}
