/**
 * The training of a hero. Every reply names the hero as it is now and as it was asked for. In `info` entries 0 to 2
 * are attack, defence and life, 3 to 5 are never shown, and from `FIRST_GAIN` on follow the gains of the next step.
 */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request, vagueQuestion } from '../formats/message';
import { StruckGoodsAddInfo, StruckIdList } from './records';

export const FIRST_GAIN = 6;

/** The parts of the hero function that open later. */
export const TrainingFunction = { APTITUDE: 20, DEIFYING: 26 } as const;

const info = list(StruckGoodsAddInfo);

/** The three experience cards are 1 to 3. */
export const Feeding = { ASK: 0, FIRST_CARD: 1, ALL: 4 } as const;

export class Rqst10905 extends request(10905, ['type', u8], ['id', text]) {}
export class Rspd10905 extends reply(10905, { id: text, lv: u8, exp: u64, info, old_id: text }) {}

export const Culture = { ASK: 0, PLAIN: 1, ADVANCED: 2, BREAKTHROUGH: 3 } as const;

export class Rqst10906 extends inTurn(request(10906, ['type', u8], ['id', text]), {
  free: ({ type }) => type === Culture.ASK,
}) {}
export class Rspd10906 extends reply(10906, {
  id: text,
  lv: u8,
  /** The kind of the next step, and the progress made in it. */
  type: u8,
  count: u8,
  info,
  old_id: text,
  /** Copies of the hero that a breakthrough could consume. */
  num: u16,
}) {}

export const Rising = { ASK: 0, STAR: 1, SOUL: 2 } as const;
export const SoulStep = { STAR: 0, RANK: 1 } as const;

export class Rqst10907 extends inTurn(request(10907, ['id', text], ['type', u8]), {
  free: ({ type }) => type === Rising.ASK,
}) {}
export class Rspd10907 extends reply(10907, {
  id: text,
  /** Of the soul: its rank, its next `SoulStep`, and the stars within the rank. */
  rank: u8,
  way: u8,
  star: u8,
  general_id: u32,
  info,
  old_id: text,
}) {}

export const Refining = {
  NORMAL: 0,
  ADVANCED: 1,
  RESET: 2,
  KEEP: 3,
  AUTO: 4,
  STOP: 5,
  ASK: 6,
  BREAK_BY_DIAMONDS: 7,
  BREAK_BY_COPIES: 8,
} as const;

/** Only `AUTO` has a list: the aptitudes that must not get worse (1 attack, 2 defence, 3 life), 0 for the others. */
export class Rqst10908 extends inTurn(
  request(10908, ['type', u8], ['id', text], ['idlist', list(StruckIdList)]),
  { free: ({ type }) => type !== Refining.NORMAL && type !== Refining.ADVANCED },
) {}
/** The values of a `NORMAL` reply are only on offer, until `KEEP`. */
export class Rspd10908 extends reply(10908, {
  id: text,
  hp: u32,
  att: u32,
  def: u32,
  type: u8,
  old_id: text,
  /** 0 before the breakthrough; after it, the factor of the limits. */
  isbreak: u8,
}) {}

/** What a reset of the aptitudes gives back: items of normal and advanced refining, diamonds, hero copies. */
export class Rqst10909 extends vagueQuestion(request(10909, ['id', text])) {}
export class Rspd10909 extends reply(10909, { normal: u32, total: u32, money: u16, general: u8 }) {}

export const Deifying = { ASK: 0, DEIFY: 1 } as const;

export class Rqst10911 extends inTurn(request(10911, ['general_id', text], ['code', u8]), {
  free: ({ code }) => code === Deifying.ASK,
}) {}
export class Rspd10911 extends reply(10911, { id: text, info, old: text, isGod: u8 }) {}

/** A hero's refining count. Reserved for the review edition: no screen asks for it. */
export class Rqst10912 extends request(10912, ['id', text]) {}
export class Rspd10912 extends reply(10912, { number: u8 }) {}
