/** Talismans: which are owned, which one fights, their level and their god power. */
import { list, u8, u16, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** An owned talisman. */
export class StruckGuardList extends record({ id: u32 }) {}

export class Rqst11900 extends request(11900) {}
/** `plv` and `pstar` are stage and star of the god power; star 1 lights none. `id` is the one that fights. */
export class Rspd11900 extends reply(11900, {
  type: u8,
  lv: u32,
  plv: u32,
  pstar: u32,
  id: u16,
  list: list(StruckGuardList),
}) {}

/** The first choice is an activation too. */
export const TalismanDeed = { ACTIVATE: 1, CHANGE_TYPE: 2, RESET: 3, FIGHT: 4 } as const;

export class Rqst11901 extends inTurn(request(11901, ['code', u8], ['id', u16]), {
  free: ({ code }) => code === TalismanDeed.FIGHT,
}) {}
export class Rspd11901 extends reply(11901, { type: u8, id: u16, list: list(StruckGuardList) }) {}

/** One step of god power. */
export class Rqst11902 extends inTurn(request(11902)) {}
export class Rspd11902 extends reply(11902, { lv: u32, star: u32 }) {}

export const TalismanRise = { ONCE: 1, ALL_THE_WAY: 2 } as const;

export class Rqst11903 extends inTurn(request(11903, ['type', u8])) {}
export class Rspd11903 extends reply(11903, { lv: u32 }) {}
