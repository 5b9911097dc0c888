/** The mall: its articles, and the summons on its first tab. */
import { list, u8, u16, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { StruckIdList, StruckMallList } from './records';

/** How often each article with a limit was bought. */
export class Rqst11100 extends request(11100) {}
export class Rspd11100 extends reply(11100, { MallList: list(StruckMallList) }) {}

/** Buys an article `amount` times; `times` are the purchases made so far. */
export class Rqst11101 extends request(11101, ['id', u32], ['amount', u32]) {}
export class Rspd11101 extends reply(11101, { id: u32, times: u16 }) {}

/** The free normal and high summons that are left, and the seconds until the next free high one. */
export class Rqst11102 extends request(11102) {}
export class Rspd11102 extends reply(11102, { n_count: u32, s_count: u32, s_cd: u32, left: u8 }) {}

/** Summons heroes. `type`: 1 normal, 2 high, 3 ten at once; `code` 1 during the guide. The reply lists hero records. */
export class Rqst11103 extends inTurn(request(11103, ['type', u8], ['code', u8]), {
  until: [11103, 11102],
}) {}
export class Rspd11103 extends reply(11103, { list: list(StruckIdList) }) {}

/** Today's summons of each kind. The client never asks. */
export class Rqst11110 extends request(11110) {}
export class Rspd11110 extends reply(11110, { count1: u8, count2: u8, count3: u8 }) {}
