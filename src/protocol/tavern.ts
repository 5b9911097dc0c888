/** The tavern: cards are dealt and turned, the hero on one is sealed, waits in the storage and is claimed. */
import { list, u8, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList } from './records';

/** A hero in the tavern's storage, by hero record id, and the seconds until it can be claimed. */
export class StruckSearchFairyReward extends record({ general: u32, time: u32 }) {}

/** `code`: 0, or the kind of the drop whose hero shall be the one to seal. */
export class Rqst13700 extends request(13700, ['code', u8]) {}
export class Rspd13700 extends reply(13700, {
  /** The storage. */
  fairy_reward: list(StruckSearchFairyReward),
  /** The quality that one card of the deal is sure to have; 0: no cards are dealt. */
  quality_info: u8,
  /** The record of the hero who waits to be sealed, or 0. */
  general: u32,
  /** The cards that were turned. */
  pos_list: list(StruckIdList),
  leftTimes: u8,
  freeTimes: u8,
}) {}

/** Turns a card, 1 to 5. A reply with `pos` 0 ends the deal. */
export class Rqst13701 extends inTurn(request(13701, ['pos', u8])) {}
export class Rspd13701 extends reply(13701, { general: u32, pos: u8 }) {}

/** The `state` of a seal that held. */
export const SEALED = 1;

/** Tries a seal with stone 0, 1 or 2. */
export class Rqst13702 extends inTurn(request(13702, ['type', u8])) {}
export class Rspd13702 extends reply(13702, { state: u8, fairy_list: list(StruckSearchFairyReward) }) {}

/** Deals new cards. */
export class Rqst13703 extends inTurn(request(13703)) {}
export class Rspd13703 extends reply(13703, { quality_info: u8 }) {}

/** Claims the hero at a place of the storage, from 1. */
export class Rqst13704 extends inTurn(request(13704, ['pos', u8])) {}
export class Rspd13704 extends reply(13704, { pos: u8 }) {}

/** The count of second turns. The client never asks. */
export class Rqst13705 extends request(13705) {}
export class Rspd13705 extends reply(13705, { number: u8 }) {}
