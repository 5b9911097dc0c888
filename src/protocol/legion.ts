/** The player's legion. What a request doesn't use is 0 or empty. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { claim, inTurn, question, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckMallList, StruckReward } from './records';

export const Duty = { MEMBER: 1, ELITE: 2, DEPUTY: 3, LEADER: 4 } as const;

/** War flags and totems are numbered from 1 to this. */
export const EMBLEMS = 8;

// The own legion, and the others

export const InfoCode = { CREATE: 1, ASK: 2 } as const;
export class Rqst13600 extends claim(
  request(13600, ['code', u8], ['name', text], ['icon', u8], ['skin', u8], ['notive', text]),
  { free: ({ code }) => code === InfoCode.ASK },
) {}
export class Rspd13600 extends reply(13600, {
  id: u32,
  name: text,
  lv: u8,
  /** Gathered towards the next level. */
  donate: u32,
  member: u16,
  /** The notice. */
  manifest: text,
  /** The leader. */
  player_name: text,
  duty: u8,
  /** War flag and totem. */
  icon: u8,
  skin: u8,
  crystal: u32,
}) {}

/** A legion in the legion list. */
export class StruckLegionList extends record({
  rank: u16,
  id: u32,
  name: text,
  lv: u16,
  col_id: u32,
  col_name: text,
  menber: u16,
  manifest: text,
  state: u8,
  icon: u8,
  skin: u8,
  power: u64,
}) {}

export class Rqst13601 extends request(13601) {}
export class Rspd13601 extends reply(13601, { list: list(StruckLegionList) }) {}

export const ApplyCode = { APPLY: 1, WITHDRAW: 2 } as const;
export const ApplyState = { OPEN: 0, PENDING: 1, CLOSED: 2 } as const;
export class Rqst13602 extends claim(request(13602, ['code', u8], ['legion_id', u32])) {}
export class Rspd13602 extends reply(13602, { legion_id: u32, state: u8 }) {}

export class Rqst13617 extends request(13617) {}
/** The player's legion from now on; 0 for none. */
export class Rspd13617 extends reply(13617, { player_id: u32, legion_id: u32 }) {}

// Its people

/** A legion member or applicant (`state` 0 online, else the time of going offline). */
export class StruckMemberList extends record({
  rank: u16,
  player_id: u32,
  name: text,
  sex: u8,
  head: u32,
  vip: u8,
  state: u32,
  lv: u16,
  duty: u8,
  s_donate: u32,
  d_donate: u32,
  power: u64,
}) {}

export const Roster = { MEMBERS: 1, APPLICANTS: 2 } as const;
export class Rqst13603 extends request(13603, ['code', u8], ['legion_id', u32]) {}
export class Rspd13603 extends reply(13603, {
  code: u8,
  deputy: u8,
  elite: u16,
  member: u32,
  list: list(StruckMemberList),
  /** 1: whoever applies is accepted. */
  auto: u8,
}) {}

export const LegionEnum = {
  APPLY: 1,
  APPOINT: 2,
  REMOVE: 3,
  ASSIGNOR: 4,
  RENAME: 6,
  NOTICE: 7,
  MAILL: 8,
  DISSOLVE: 9,
  OUT: 10,
  ACCUSE: 11,
  AUTO_ADD: 13,
  AUTO_STATE: 14,
  /** Only in a reply. */
  NOTICE_FAIL: 15,
} as const;
/** The `type` that accepts or appoints, and the one that refuses or dismisses. */
export const Verdict = { YES: 1, NO: 2 } as const;

/** An operation of `LegionEnum` on the legion, or on the member or applicant `id`. */
export class Rqst13604 extends claim(
  request(13604, ['code', u8], ['id', u32], ['type', u8], ['duty', u8], ['str', text]),
) {}
/** The operation that was carried out. */
export class Rspd13604 extends reply(13604, { code: u8 }) {}

/** A line of the legion log. */
export class StruckLegionLog extends record({
  rank: u16,
  name: text,
  time: u32,
  type: u8,
  item_id: u32,
  item_num: u32,
}) {}

export const LogKind = { PEOPLE: 1, DONATIONS: 2, SKILLS: 3, DEPOT: 4 } as const;
export const PeopleEvent = { JOINED: 1, LEFT: 2, APPOINTED: 3 } as const;
export class Rqst13618 extends request(13618, ['legion_id', u32], ['type', u8]) {}
export class Rspd13618 extends reply(13618, { type: u8, log: list(StruckLegionLog) }) {}

// Donations, shop and depot

export const DonateCode = { ASK: 0, GIVE: 1 } as const;
/** Types 1 to 3 give money. */
export const HERO_DONATION = 4;
export class Rqst13605 extends inTurn(request(13605, ['code', u8], ['type', u8], ['id', text]), {
  free: ({ code }) => code === DonateCode.ASK,
}) {}
export class Rspd13605 extends reply(13605, {
  lv: u32,
  donate: u32,
  num: u32,
  /** The player's crystals. */
  st_point: u32,
  /** Donations left today. */
  coin_count: u8,
  general_count: u8,
}) {}

export class Rqst13606 extends request(13606) {}
export class Rspd13606 extends reply(13606, { list: list(StruckMallList) }) {}

/** Buys an article of the legion's shop `amount` times. */
export class Rqst13607 extends request(13607, ['id', u32], ['amount', u32]) {}
export class Rspd13607 extends reply(13607, { id: u32, num: u32, count: u32 }) {}

/** An item of the legion depot or of a chest: item kind, item id, count. */
export class StruckWareHouseInfo extends record({ type: u8, id: u32, num: u32 }) {}

export class Rqst13608 extends question(request(13608)) {}
export class Rspd13608 extends reply(13608, { list: list(StruckWareHouseInfo) }) {}

/** Hands something of the depot to a member. It names no item type, so the depot holds every id once. */
export class Rqst13609 extends request(13609, ['player_id', u32], ['item_id', u32], ['num', u32]) {}
export class Rspd13609 extends reply(13609, {}) {}

// Skills

export const SkillSort = { PERSONAL: 1, LEGION: 2 } as const;

/** A legion skill, its level, the donation gathered for the next one. */
export class StruckStInfo extends record({ id: u32, lv: u32, donate: u64 }) {}

/** The legion skill that raises the experience of a stage's income, where the others raise attributes. */
export const STUDY = 1;
export class Rqst13610 extends request(13610) {}
export class Rspd13610 extends reply(13610, {
  st_point: u32,
  p_st: list(StruckStInfo),
  l_st: list(StruckStInfo),
}) {}

export class Rqst13611 extends inTurn(request(13611, ['type', u8], ['id', u32], ['donate', u64])) {}
export class Rspd13611 extends reply(13611, { st_point: u32, type: u8, id: u32, lv: u32, donate: u64 }) {}

// Welfare

/** A welfare chest given to the legion. */
export class StruckTreasureBox extends record({
  id: u32,
  quality: u8,
  surplus: u16,
  time: u32,
  name: text,
  sex: u8,
  fashion: u32,
  duty: u8,
  state: u8,
  vip: u8,
}) {}

export class Rqst13612 extends request(13612) {}
export class Rspd13612 extends reply(13612, { list: list(StruckTreasureBox) }) {}

/** Who opened a legion chest, when, and what came out. */
export class StruckBoxGetRecord extends record({
  name: text,
  sex: u8,
  fashion: u32,
  time: u32,
  list: list(StruckWareHouseInfo),
  lv: u8,
}) {}

/** Opens a chest. One at a time: each brings up what was in it. */
export class Rqst13613 extends inTurn(request(13613, ['id', u32])) {}
export class Rspd13613 extends reply(13613, {
  /** Not 0: the list of chests has changed. */
  code: u8,
  reward: list(StruckReward),
  log: list(StruckBoxGetRecord),
  quality: u8,
}) {}

// The boss

/** Any other code is the id of the boss to challenge. */
export const BossCode = { ASK: 0, SUMMON: 1 } as const;
export class Rqst13615 extends claim(request(13615, ['code', u16]), {
  free: ({ code }) => code === BossCode.ASK,
}) {}
export class Rspd13615 extends reply(13615, {
  /** Not 0 once a boss is summoned. */
  state: u8,
  boss: u32,
  /** In percent; 0 when it is beaten. */
  life: u32,
  /** Members who took part. */
  num: u32,
  /** When the player may challenge again. */
  time: u32,
}) {}

/** A row of the legion boss's damage ranking. */
export class StruckBossHurtRank extends record({ rank: u16, name: text, hurt: u64, count: u32 }) {}

export class Rqst13616 extends request(13616, ['boss', u32]) {}
export class Rspd13616 extends reply(13616, {
  boss: u32,
  list: list(StruckBossHurtRank),
  rank: u32,
  count: u32,
  hurt: u64,
}) {}

// Reserved: neither side uses these

export class Rqst13614 extends request(13614, ['code', u8]) {}
export class Rspd13614 extends reply(13614, { code: u8, count: u32 }) {}
export class Rqst13619 extends request(13619) {}
export class Rspd13619 extends reply(13619, {}) {}
