/** The five camps of the question mode. Their `type` runs metal, wood, water, fire, earth: not as heroes' factions do. */
import { list, u8, u16 } from '../formats/kinds';
import { claim, inTurn, question, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** The `code` of 14203: what wins a camp's friendship. */
export const Favour = { GRAIN: 0, WEAPONS: 1, WINE: 2, SPAR: 3 } as const;

/** Today's gifts of grain and of weapons, and today's sparring. */
const today = { fs_count: u8, ws_count: u8, compare: u8 };

/** An unlocked camp of the question mode. */
export class StruckAskTaoInfo extends record({ type: u8 }) {}

/** The camps that are unlocked. */
export class Rqst14200 extends request(14200) {}
export class Rspd14200 extends reply(14200, { list: list(StruckAskTaoInfo) }) {}

export class Rqst14201 extends question(request(14201, ['type', u8])) {}
export class Rspd14201 extends reply(14201, {
  type: u8,
  /** What friendship adds to the camp's heroes, in hundredths of a percent. */
  add: u16,
  /** The levels of the three skills; 0 before one is learned. */
  fs_lv: u8,
  ss_lv: u8,
  ts_lv: u8,
  friendship_lv: u8,
  friendship_exp: u16,
  ...today,
}) {}

/** Unlocks a camp. */
export class Rqst14202 extends inTurn(request(14202, ['type', u8])) {}
export class Rspd14202 extends reply(14202, { type: u8 }) {}

/** A gift may be repeated at once; a bout is the day's only one. */
export class Rqst14203 extends claim(request(14203, ['type', u8], ['code', u8]), {
  free: ({ code }) => code !== Favour.SPAR,
  until: [14201],
}) {}
export class Rspd14203 extends reply(14203, { type: u8, lv: u8, exp: u16, ...today }) {}

/** Learns or raises the skill `code`, 1 to 3. */
export class Rqst14204 extends inTurn(request(14204, ['type', u8], ['code', u8]), {
  until: [14204, 14201],
}) {}
export class Rspd14204 extends reply(14204, { type: u8, code: u8, lv: u8 }) {}
