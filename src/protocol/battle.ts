/** Fights: the server fights them and sends the report, the client plays it and comes back. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { record } from '../formats/record';

/** One effect on a target: hit kind 1 to 10 or a buff id (above 10, 301 revives); buff strength; amount. */
export class StruckHurt_Info extends record({ type: u16, raio: u16, number: u64 }) {}

/** One target of an attack, with life and anger in percent afterwards. */
export class StruckBattle_Def extends record({
  pos: u8,
  hurt_info: list(StruckHurt_Info),
  hp: u8,
  anger: u8,
}) {}

/** One attack: everybody it reaches. */
export class StruckBattleReport extends record({ report: list(StruckBattle_Def) }) {}

/** One action of one fighter. */
export class StruckBattle_Att extends record({
  round: u8,
  pos: u8,
  skill: u32,
  battle: list(StruckBattleReport),
}) {}

/** A fighter: position 0 to 13, record id, 1 hero, 2 monster, 3 talisman, life and anger in percent, soul form, deified. */
export class StruckBattleArrayInfo extends record({
  pos: u8,
  mod_id: u32,
  type: u8,
  hp: u8,
  anger: u8,
  form: u8,
  warrior: u8,
}) {}

/** One side of a fight (`pos` 0 left, 1 right). */
export class StruckBattleArray extends record({
  pos: u8,
  head: u32,
  name: text,
  info: list(StruckBattleArrayInfo),
}) {}

/** A whole fight: its map, both sides, and every action in order. */
export class Rspd10200 extends reply(10200, {
  map: u16,
  array: list(StruckBattleArray),
  report: list(StruckBattle_Att),
  /** Not 0: who holds a month card may skip it. */
  skip: u8,
  /** See `BattleResult`; anything but 0 counts as won. */
  result: u8,
}) {}
export class Rqst10200 extends request(10200) {}

/** Back to the scene after a fight; the answer is the scene itself. */
export class Rqst10111 extends request(10111) {}
export class Rspd10111 extends reply(10111, {}) {}

/** The same on the battlefield, by the battle server's connection. */
export class Rqst14609 extends request(14609) {}

/** The story's fight is made by the client and comes from no server. */
export const BattleResult = { LOST: 0, WON: 1, STORY: 2 } as const;

/** Which table a fighter's `mod_id` belongs to. */
export const FighterType = { HERO: 1, MONSTER: 2, TALISMAN: 3 } as const;

/** What happens to a target. Numbers above these are buffs, by their ids. */
export const HurtType = {
  HIT: 1,
  CRITICAL: 2,
  /** The attacker's element beats the target's. */
  RESTRAINT: 3,
  HEAL: 4,
  /** Damage that falls back on the attacker. */
  REBOUND: 5,
  /** The target's anger becomes the number. */
  ANGER: 6,
  DODGE: 7,
  COUNTER: 8,
  /** The attacker heals. */
  DRAIN: 9,
  PRESSURE: 10,
} as const;

/** The buff that brings the fallen back. */
export const REVIVE = 301;

/** Life and anger are told in percent. */
export const FULL = 100;

/**
 * Positions 1 to 3 are the front of the left side and 4 to 6 its back; 7 to 12 the same on the right. The talismans
 * hover at the two ends.
 */
export const LEFT_TALISMAN = 0;
export const RIGHT_TALISMAN = 13;
export const SIDE = 6;

export const isLeft = (pos: number) => pos <= SIDE;
export const isTalisman = (pos: number) => pos === LEFT_TALISMAN || pos === RIGHT_TALISMAN;

/** An attack with a flag (no message carries it). */
export class StruckBattle_Report extends record({ report: list(StruckBattle_Def), continue: u8 }) {}
