/**
 * The battlefield that several servers share. 14600 and 14601 go to the game server, all else to the battle server.
 * What the player's figure asks for is in `scene.ts`.
 */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request, vagueQuestion } from '../formats/message';
import { record } from '../formats/record';

/** Health is counted in percent. */
export const FULL_HEALTH = 100;
/** Of a line of chat, where a wide character counts two. */
export const WIDEST_LINE = 23;

export const Revival = { ON_THE_SPOT: 0, ANYWHERE: 1 } as const;
export const LogPage = { RANKING: 0, RECORD: 1 } as const;
/** `type` of a line of the record. A duel has `rank` 1 when it was won, and in `num` the streak that it ended. */
export const LogLine = { DUEL: 1, BOSS: 2 } as const;
export const Cheering = { ASK: 0, CHEER: 1 } as const;
/** `code` of 14607. */
export const AttackCount = { BOUGHT: 0, CHANGED: 1 } as const;

export class Rqst14600 extends request(14600) {}
export class Rspd14600 extends reply(14600, { kill_count: u32 }) {}

/** Enters; 10400 follows. `time`: seconds of income left. `boss_skill`: attacks on bosses that the player holds. */
export class Rqst14601 extends request(14601, ['activityid', u8]) {}
export class Rspd14601 extends reply(14601, {
  area: u8,
  hp: u8,
  kill_count: u16,
  time: u16,
  exp: u64,
  boss_skill: u8,
  buy_count: u8,
}) {}

export class Rspd14602 extends reply(14602, { kill_count: u32 }) {}

/** Sprints. */
export class Rqst14603 extends request(14603) {}

/** Collecting has begun (`code` 1) or is refused; and it is broken off. */
export class Rspd14604 extends reply(14604, { code: u8, mon_id: u32 }) {}
export class Rspd14605 extends reply(14605, {}) {}

/** The player's own health after the duel that is about to be shown. */
export class Rspd14606 extends reply(14606, { attack_hp: u8 }) {}

/** Buys an attack on a boss. The reply also comes whenever their number changes. */
export class Rqst14607 extends inTurn(request(14607)) {}
export class Rspd14607 extends reply(14607, { count: u8, code: u8 }) {}

export class Rqst14608 extends request(14608, ['str', text]) {}
export class Rspd14608 extends reply(14608, { playerid: u32, sex: u8, str: text }) {}

/** By `Revival`. The reply says only that it was done. */
export class Rqst14610 extends inTurn(request(14610, ['type', u8])) {}
export class Rspd14610 extends reply(14610, {}) {}

/** Experience that was just gained. */
export class Rspd14611 extends reply(14611, { exp: u64 }) {}

/** A row of the battlefield's kill ranking or of the player's own record. */
export class StruckEscapeBattleRank extends record({ rank: u8, nickname: text, num: u16, type: u8 }) {}

/** By `LogPage`. */
export class Rqst14612 extends request(14612, ['code', u8]) {}
export class Rspd14612 extends reply(14612, {
  type: u8,
  self_rank: u8,
  self_kill: u16,
  list: list(StruckEscapeBattleRank),
}) {}

/** A battlefield boss with a number: seconds until it is back (14613) or cheers given (14614). */
export class StruckEscapeBoosInfo extends record({ boosid: u32, time: u32 }) {}

/** When the bosses of the zone are back. */
export class Rqst14613 extends request(14613) {}
export class Rspd14613 extends reply(14613, { bossInfo: list(StruckEscapeBoosInfo) }) {}

/** By `Cheering`. */
export class Rqst14614 extends request(14614, ['type', u8], ['boss_id', u32]) {}
export class Rspd14614 extends reply(14614, { cheer: list(StruckEscapeBoosInfo) }) {}

/** A row of a battlefield boss's damage ranking. */
export class StruckEscapeHurtRank extends record({ rank: u8, name: text, count: u8, hurt: u64 }) {}

/** Who has hurt a boss most. */
export class Rqst14615 extends vagueQuestion(request(14615, ['bossid', u32])) {}
export class Rspd14615 extends reply(14615, { rank: u8, hurt: u64, list: list(StruckEscapeHurtRank) }) {}

/** The day so far, on leaving. `count`: attacks on bosses. */
export class Rspd14617 extends reply(14617, { rank: u8, kill_count: u16, count: u8, time: u16 }) {}

/** The dice before a duel: the player's own, and that of the named opponent. */
export class Rspd14618 extends reply(14618, { num: u8, num2: u8, name: text }) {}
