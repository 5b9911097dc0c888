/** Titles. */
import { list, u8, u32 } from '../formats/kinds';
import { inTurn, question, reply, request } from '../formats/message';
import { StruckIdList, StruckNatureVo } from './records';

/** What all activated titles add. */
export class Rqst11000 extends request(11000) {}
export class Rspd11000 extends reply(11000, { natures: list(StruckNatureVo) }) {}

/** The activated titles; `code` is the kind that was asked for. */
export class Rqst11001 extends question(request(11001, ['code', u8])) {}
export class Rspd11001 extends reply(11001, { code: u8, lst: list(StruckIdList) }) {}

export const TitleAction = { ACTIVATE: 0, WEAR: 1 } as const;

export class Rqst11002 extends inTurn(request(11002, ['id', u32], ['type', u8]), {
  free: ({ type }) => type === TitleAction.WEAR,
}) {}
export class Rspd11002 extends reply(11002, { id: u32, type: u8 }) {}

/** The progress towards a title that is earned. */
export class Rqst11003 extends request(11003, ['id', u32]) {}
export class Rspd11003 extends reply(11003, { id: u32, value: u32 }) {}
