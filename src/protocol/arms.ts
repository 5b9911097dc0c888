/** Emblems. */
import { list, u8 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { StruckNatureVo } from './records';

/** `type` is always 0: tiers come by payment alone. `id` is the highest one bought. */
export class Rqst12900 extends request(12900, ['type', u8]) {}
export class Rspd12900 extends reply(12900, { list: list(StruckNatureVo), id: u8 }) {}
