/** The six buildings of the main city. */
import { list, u8 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { StruckGoodsAddInfo } from './records';

export class Rqst13100 extends request(13100) {}
export class Rspd13100 extends reply(13100, { build_info: list(StruckGoodsAddInfo) }) {}

/** `type`: 0 build or upgrade, 1 finish the running work for gold. */
export class Rqst13101 extends request(13101, ['type', u8], ['build_type', u8]) {}
export class Rspd13101 extends reply(13101, { build_info: list(StruckGoodsAddInfo) }) {}
