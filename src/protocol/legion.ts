/** The player's legion. */
import { text, u8, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/**
 * An operation on the legion, its members or applicants; a new name is `code` 6 with the name in `str`. What an
 * operation doesn't use is 0 or empty.
 */
export class Rqst13604 extends request(
  13604,
  ['code', u8],
  ['id', u32],
  ['type', u8],
  ['duty', u8],
  ['str', text],
) {}
/** The operation that was carried out; 15 when a notice could not be changed. */
export class Rspd13604 extends reply(13604, { code: u8 }) {}

/** Buys an article of the legion's shop so many times. */
export class Rqst13607 extends request(13607, ['id', u32], ['amount', u32]) {}
