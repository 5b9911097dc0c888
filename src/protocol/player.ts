/** The player's own record, and every change of it that the server tells. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckIdList, StruckReward } from './records';

/** Enters the game. */
export class Rqst10002 extends request(10002) {}
/** The player's record; changes arrive by the messages below. */
export class Rspd10002 extends reply(10002, {
  playerid: u32,
  nickname: text,
  status: u8,
  scene: u32,
  /** The role's cell on the map. */
  x: u32,
  y: u32,
  lv: u16,
  exp: u64,
  gold: u32,
  chip: u32,
  coin: u64,
  vip: u8,
  power: u64,
  title_id: u32,
  fight_coin: u32,
  general_coin: u32,
  god_coin: u32,
  equip_coin: u32,
  rank_coin: u32,
  corps_coin: u32,
  /** The stage to be challenged next. */
  stage: u32,
  /** The chosen talisman; 0 before the first choice. */
  lingbao: u32,
  sex: u8,
  wing_stge: u8,
  mounts_stage: u8,
  /** The legion; 0 for none. */
  corps: u8,
  /** Month card and lifelong card: above 0 while held. */
  month: u8,
  privilege: u8,
}) {}

/** When this server opened, in seconds. */
export class Rqst10004 extends request(10004) {}
export class Rspd10004 extends reply(10004, { opentime: u32 }) {}

/** When the role was created, in seconds. */
export class Rqst10006 extends request(10006) {}
export class Rspd10006 extends reply(10006, { time: u32 }) {}

/** When this server was last merged with another, in seconds. */
export class Rqst10008 extends request(10008) {}
export class Rspd10008 extends reply(10008, { combineTime: u32 }) {}

/** A money kind and the player's new amount. */
export class StruckMoney extends record({ type: u8, value: u64 }) {}

/** New amounts of money. */
export class Rspd10700 extends reply(10700, { moneylist: list(StruckMoney) }) {}

/** The new level. */
export class Rspd10701 extends reply(10701, { lv: u16 }) {}

/** The new power, what the team gained of attack, defence and life, as decimal texts, and the fate bonds that caused it. */
export class Rspd10702 extends reply(10702, {
  power: u64,
  att: text,
  def: text,
  hp: text,
  causelist: list(StruckIdList),
}) {}

/** Money that an automatic battle brought: the gains, not the new amounts. */
export class Rspd10703 extends reply(10703, { moneylist: list(StruckMoney) }) {}

/** Changes the role's name for one rename item. */
export class Rqst10705 extends request(10705, ['name', text]) {}
export class Rspd10705 extends reply(10705, { name: text }) {}

/** Redeems a gift code. */
export class Rqst10706 extends inTurn(request(10706, ['code', text])) {}
export class Rspd10706 extends reply(10706, {}) {}

/** A notice from the server: a tip's id and its parameters, joined by commas. */
export class Rspd11800 extends reply(11800, { id: u32, param: text }) {}

/** Gained things. `code`: 0 show them at once, 1 in the pop-up of rewards, 2 with the battle's result. */
export class Rspd11801 extends reply(11801, { goods: list(StruckReward), code: u8 }) {}

/** A red dot: function id, tab from 1, 1 on or 0 off. */
export class StruckReddot extends record({ id: u32, page: u8, state: u8 }) {}

/** The red dots that the server computes. */
export class Rqst11803 extends request(11803) {}
export class Rspd11803 extends reply(11803, { list: list(StruckReddot) }) {}

/** Income while the player was away: seconds, experience, coin. */
export class Rqst11802 extends request(11802) {}
export class Rspd11802 extends reply(11802, { time: u32, exp: u32, coin: u32 }) {}

/** A new day has begun. */
export class Rspd11804 extends reply(11804, {}) {}

/** The new VIP level. */
export class Rspd12201 extends reply(12201, { level: u8 }) {}
