/** The six buildings of the main city. */
import { list, u8 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { StruckGoodsAddInfo } from './records';

export class Rqst13100 extends request(13100) {}
export class Rspd13100 extends reply(13100, { build_info: list(StruckGoodsAddInfo) }) {}

export const CityWork = { BUILD: 0, HURRY: 1 } as const;

/** Builds or upgrades a building, or finishes its running work for gold. */
export class Rqst13101 extends request(13101, ['type', u8], ['build_type', u8]) {}
export class Rspd13101 extends reply(13101, { build_info: list(StruckGoodsAddInfo) }) {}
