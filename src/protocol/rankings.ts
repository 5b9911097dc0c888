/** The rankings of a server. */
import { list, text, u8, u32 } from '../formats/kinds';
import { claim, question, reply, request, vagueQuestion } from '../formats/message';
import { StruckIdList, StruckRankInfo } from './records';

/** From `HEROES` on come the eight classes of heroes, in the order of their `career`. */
export const RankType = { POWER: 1, LEVEL: 2, TALISMAN: 3, MOUNT: 4, WING: 5, HEROES: 6 } as const;
export const RANK_TYPES = 13;
export const RankDeed = { SHARE: 0, WORSHIP: 1 } as const;
/** Places travel in one byte. */
export const LAST_PLACE = 255;

/** One worship covers all classes of heroes. */
export const worshipType = (type: number) => Math.min(type, RankType.HEROES);

/** 排行榜信息. `myrank` 0 is not on it. */
export class Rqst12300 extends question(request(12300, ['rank_type', u8])) {}
export class Rspd12300 extends reply(12300, { rank_type: u8, rank_list: list(StruckRankInfo), myrank: u8 }) {}

/** 分享或膜拜. `type` is a `RankDeed`; only a success is answered. */
export class Rqst12301 extends claim(request(12301, ['rank_type', u8], ['type', u8])) {}
export class Rspd12301 extends reply(12301, { rank_type: u8, type: u8 }) {}

/** 一键分享. `state` 0 is refused. */
export class Rqst12302 extends claim(request(12302)) {}
export class Rspd12302 extends reply(12302, { state: u8 }) {}

/** 今日分享和膜拜过的排行榜. */
export class Rqst12303 extends request(12303) {}
export class Rspd12303 extends reply(12303, {
  share_list: list(StruckIdList),
  worship: list(StruckIdList),
}) {}

/** 上榜玩家的外观. `tear_name` is the legion's. */
export class Rqst12304 extends vagueQuestion(request(12304, ['type', u8], ['rank', u8])) {}
export class Rspd12304 extends reply(12304, {
  wings: u32,
  mount: u32,
  title: u32,
  head: u32,
  sex: u8,
  tear_name: text,
}) {}
