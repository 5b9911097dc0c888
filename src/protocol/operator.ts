/** What operators and developers ask of the server; it does so only for those who may. The replies are empty. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/** Sets the level. */
export class Rqst12600 extends request(12600, ['lv', u16]) {}
export class Rspd12600 extends reply(12600, {}) {}

/** Adds an item: kind, id, count. */
export class Rqst12601 extends request(12601, ['type', u8], ['item_id', u32], ['num', u32]) {}
export class Rspd12601 extends reply(12601, {}) {}

/** Adds money. */
export class Rqst12602 extends request(12602, ['type', u8], ['num', u32]) {}
export class Rspd12602 extends reply(12602, {}) {}

/** Sets the server's clock, as `2016-12-14 18:00:00`. */
export class Rqst12603 extends request(12603, ['modifytime', text]) {}
export class Rspd12603 extends reply(12603, {}) {}

/** Acts as if the player had paid. `type`: 1 a top-up, 2 a privilege card, 3 an exclusive offer, 4 a gift pack. */
export class Rqst12604 extends request(12604, ['money', u32], ['type', u8]) {}
export class Rspd12604 extends reply(12604, {}) {}

/** Sets when the server opened. */
export class Rqst12605 extends request(12605, ['open_time', text]) {}
export class Rspd12605 extends reply(12605, {}) {}

/** Jumps to a main task. */
export class Rqst12606 extends request(12606, ['taskId', u32]) {}
export class Rspd12606 extends reply(12606, {}) {}

/** Sets the VIP level. */
export class Rqst12607 extends request(12607, ['lv', u8]) {}
export class Rspd12607 extends reply(12607, {}) {}

/** Passes the sutra road up to a chapter. */
export class Rqst12608 extends request(12608, ['chapter', u8]) {}
export class Rspd12608 extends reply(12608, {}) {}

/**
 * Adds to a counter: 1 legion technology points, 2 legion contribution, 4 ordinary and 5 controlled dice, 6 eight-gates
 * cultivation.
 */
export class Rqst12609 extends request(12609, ['type', u16], ['num', u32]) {}
export class Rspd12609 extends reply(12609, {}) {}

/** Builds a building of the main city. */
export class Rqst12610 extends request(12610, ['type', u8]) {}
export class Rspd12610 extends reply(12610, {}) {}

/**
 * Trains the hero at a place of the lineup. `module`: 0 all, 1 level, 2 culture, 3 soul form, 4 deification, 5
 * aptitude; `lv` 0 undoes it.
 */
export class Rqst12611 extends request(12611, ['pos', u8], ['module', u8], ['lv', u8]) {}
export class Rspd12611 extends reply(12611, {}) {}

/** Raises a camp of the question mode: `code` 1 its bond, 2 a skill. */
export class Rqst12612 extends request(12612, ['code', u8], ['type', u8], ['lv', u8], ['skill', u8]) {}
export class Rspd12612 extends reply(12612, {}) {}

/** Changes a soul-equipment beast. `type`: 0 activate, 1 set its level, else refine. */
export class Rqst12613 extends request(12613, ['id', u8], ['type', u8], ['raio', u16]) {}
export class Rspd12613 extends reply(12613, {}) {}

/** The event of descending gods. `type`: 1 refresh, 2 remove, 3 recruit, 4 remove the recruit, 5 guide. */
export class Rqst12614 extends request(12614, ['type', u8]) {}
export class Rspd12614 extends reply(12614, {}) {}

/** Spare. */
export class Rqst12615 extends request(12615) {}
export class Rspd12615 extends reply(12615, {}) {}

/**
 * A line for the client's console, such as `open bagUI` or `alert 5 The bridge is out`. Only developer commands send
 * it, and only development pages listen.
 */
export class Rspd12616 extends reply(12616, { line: text }) {}
