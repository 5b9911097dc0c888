/** Travel and its jigsaws. `count` is the stamina, `time` the seconds to its next point, `idlist` the claimable maps. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList, StruckMallList } from './records';

export const MAPS = [1, 2, 3, 4] as const;
export const FRAGMENTS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
/** What one purchase adds to the stamina limit. */
export const LIMIT_STEP = 10;

export const JigsawOrder = { ASK: 0, CLAIM: 1 } as const;
export const TravelKind = { ONCE: 0, ONE_KEY: 1 } as const;
export const GiftWay = { GIVEN: 0, RECEIVED: 1 } as const;

export class Rqst14100 extends request(14100) {}
export class Rspd14100 extends reply(14100, {
  count: u16,
  limit: u16,
  time: u32,
  idlist: list(StruckIdList),
}) {}

/** A map's fragments with their counts. */
export class Rqst14101 extends claim(request(14101, ['map', u8], ['type', u8]), {
  free: ({ type }) => type === JigsawOrder.ASK,
}) {}
export class Rspd14101 extends reply(14101, { map: u8, splices: list(StruckMallList) }) {}

/** Travels; `splices` are the maps that were visited, each with the number of fragments found there. */
export class Rqst14102 extends inTurn(request(14102, ['type', u8])) {}
export class Rspd14102 extends reply(14102, {
  count: u16,
  splices: list(StruckMallList),
  time: u32,
  idlist: list(StruckIdList),
}) {}

/** Buys a higher stamina limit. */
export class Rqst14103 extends inTurn(request(14103), { until: [14103, 14100] }) {}
export class Rspd14103 extends reply(14103, { limit: u16, count: u16 }) {}

/** A map-fragment gift: 0 given, 1 received; map, fragment, time, other player. */
export class StruckDebrisLog extends record({
  type: u8,
  spliceType: u8,
  spliceId: u8,
  time: u32,
  playerName: text,
}) {}

export class Rqst14104 extends request(14104) {}
export class Rspd14104 extends reply(14104, { records: list(StruckDebrisLog) }) {}

/** Gives a friend fragment `spliceType` of map `type`. */
export class Rqst14105 extends request(14105, ['playerId', u32], ['type', u8], ['spliceType', u8]) {}
export class Rspd14105 extends reply(14105, { type: u8, id: u8 }) {}
