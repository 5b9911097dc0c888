/** VIP levels, their packs, and the marks of first top-ups. A new level comes as message 12201. */
import { list, text, u8, u32 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { StruckIdList } from './records';

/** Levels up to this one are given for playing. */
export const LAST_FREE_VIP = 3;

/** The level, the yuan paid so far, and the levels whose pack was bought. */
export class Rqst12200 extends request(12200) {}
export class Rspd12200 extends reply(12200, {
  level: u8,
  now_pay: u32,
  month: u8,
  year: u8,
  life: u8,
  id_list: list(StruckIdList),
}) {}

/** Buys the pack of a level; `state` 1: bought. */
export class Rqst12202 extends claim(request(12202, ['reward_id', u8]), { until: [12200] }) {}
export class Rspd12202 extends reply(12202, { state: u8 }) {}

/** Claims the next free level. */
export class Rqst12204 extends claim(request(12204)) {}
export class Rspd12204 extends reply(12204, {}) {}

/** The top-ups that no longer count double. */
export class Rqst12205 extends request(12205) {}
export class Rspd12205 extends reply(12205, { id_list: list(StruckIdList) }) {}

/** The player's stars on the QQ mini-game host. The key is a secret: it belongs in no log. */
export class Rqst12206 extends request(12206, ['session_key', text]) {}
export class Rspd12206 extends reply(12206, { count: u32 }) {}
