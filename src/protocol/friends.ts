/** Friends: who they are, who wants to be one, gifts and spars. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';
import { record } from '../formats/record';

export const FriendOperation = {
  DELETE: 0,
  APPLY: 1,
  ACCEPT: 2,
  REFUSE: 3,
  ACCEPT_ALL: 4,
  REFUSE_ALL: 5,
} as const;

/** Stands for a player's id where all are meant. */
export const EVERYBODY = 0;

export const LogOrder = { FETCH: 0, CLEAR: 1 } as const;
export const LogType = { GIFT: 3, SPAR: 4 } as const;
export const GiftCode = { GIVEN: 0, RECEIVED: 1 } as const;
/** Who challenged, and how it ended for the challenger. */
export const SparCode = { I_LOST: 0, I_WON: 1, THEY_LOST: 2, THEY_WON: 3 } as const;

/** The tabs that have a red dot. */
export const FriendsDot = { APPLICATIONS: 3, LOG: 4 } as const;

/** A friend, applicant, recommended or found player. */
export class StruckFriendInfo extends record({
  playerid: u32,
  nickname: text,
  lv: u8,
  vip: u8,
  is_online: u8,
  iconId: u16,
  is_send: u8,
  fight: u64,
}) {}

const people = list(StruckFriendInfo);

export class Rqst11400 extends request(11400) {}
export class Rspd11400 extends reply(11400, { friendLists: people }) {}

/** Those who have applied to the player. */
export class Rqst11401 extends request(11401) {}
export class Rspd11401 extends reply(11401, { applyFriendLists: people }) {}

/** A line of the friends log: 3 gift, 4 spar. */
export class StruckFellowSend extends record({
  type: u8,
  playerName: text,
  code: u8,
  playerid: u32,
  vip: u8,
  iconId: u16,
  time: u32,
  lv: u8,
  is_online: u8,
}) {}

/** `type`: a `LogOrder`. */
export class Rqst11402 extends request(11402, ['type', u8]) {}
export class Rspd11402 extends reply(11402, { logLists: list(StruckFellowSend) }) {}

/** `code` and `type`: a `FriendOperation`. */
export class Rqst11403 extends claim(request(11403, ['player_id', u32], ['code', u8])) {}
export class Rspd11403 extends reply(11403, { type: u8, playerId: u32 }) {}

export class Rqst11404 extends request(11404) {}
export class Rspd11404 extends reply(11404, { recommendLists: people }) {}

/** Looks for exactly this name. */
export class Rqst11405 extends request(11405, ['player_name', text]) {}
export class Rspd11405 extends reply(11405, { friendList: people }) {}

/** A player's profile (11406 only, which nobody sends). */
export class StruckPersonalInformation extends record({
  playerid: u32,
  nickname: text,
  lv: u8,
  vip: u8,
  iconId: u16,
  fight: u64,
}) {}

/** A player's profile. No screen asks for it. */
export class Rqst11406 extends request(11406, ['player_id', u32]) {}
export class Rspd11406 extends reply(11406, { playerInformation: list(StruckPersonalInformation) }) {}

/** A spar with a friend; the fight's report follows. */
export class Rqst11407 extends request(11407, ['player_id', u32]) {}
export class Rspd11407 extends reply(11407, {}) {}

/** The day's gift, to a friend or to `EVERYBODY` who hasn't had it. */
export class Rqst11408 extends claim(request(11408, ['player_id', u32]), { until: [11400] }) {}
export class Rspd11408 extends reply(11408, {}) {}

/** Shows a spar of the log again. */
export class Rqst11409 extends claim(request(11409, ['playerid', u32], ['time', u32])) {}
export class Rspd11409 extends reply(11409, {}) {}

/** A friend came or went. No screen hears it: the lists say so when they are fetched. */
export class Rqst11410 extends request(11410) {}
export class Rspd11410 extends reply(11410, { playerid: u32, is_online: u8 }) {}
