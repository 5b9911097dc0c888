/** A new player's role. */
import { text, u8, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/** `sex` 1 male, 2 female; `pos` 1 to 3, the chosen first hero. */
export class Rqst10001 extends request(10001, ['sex', u8], ['name', text], ['pos', u8]) {}
/**
 * `code`: 0 failed, 1 created, 2 the name is taken, 3 it holds characters that are not allowed, 4 it is too long, 5 it
 * holds a sensitive word, 6 there are too many new roles from the same address today.
 */
export class Rspd10001 extends reply(10001, { code: u8, id: u32 }) {}
