/** Fashions. */
import { list, u8, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { StruckIdList, StruckNatureVo } from './records';

/** What all activated fashions add. */
export class Rqst11004 extends request(11004) {}
export class Rspd11004 extends reply(11004, { natures: list(StruckNatureVo) }) {}

/** The activated fashions of one type. */
export class Rqst11005 extends request(11005, ['type', u8]) {}
export class Rspd11005 extends reply(11005, { type: u8, ids: list(StruckIdList) }) {}

/**
 * The `type` of 11006, compared in its `free` test; in 11005 the field of the same name is a type
 * of fashion instead.
 */
export const FashionAction = { ACTIVATE: 0, WEAR: 1 } as const;

export class Rqst11006 extends inTurn(request(11006, ['type', u8], ['id', u32]), {
  // Wearing (1) makes this true, activating (0) false, so an activation isn't exempt from the
  // turn-taking.
  free: ({ type }) => type === FashionAction.WEAR,
}) {}
export class Rspd11006 extends reply(11006, { type: u8, id: u32 }) {}
