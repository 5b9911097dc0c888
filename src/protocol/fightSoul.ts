/** The fight-soul hall: opponents, winning streaks, the log, revenge and the ranking. Its shop is in copyShop.ts. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request, vagueQuestion } from '../formats/message';
import { record } from '../formats/record';
import { StruckRankInfo } from './records';

/** An opponent of the fight-soul hall, or a row of its revenge list. */
export class StruckFigthSoulEnemy extends record({
  pos: u32,
  name: text,
  head: u8,
  vip: u8,
  lv: u16,
  cup: u8,
  power: u64,
  state: u8,
}) {}

export class Rqst14400 extends request(14400) {}
export class Rspd14400 extends reply(14400, {
  /** Soul cups held. */
  soul_count: u8,
  integral: u16,
  /** Challenges left. */
  count: u8,
  /** When the opponents may next be changed. */
  time: u32,
  /** Wins in a row. */
  win: u8,
  list: list(StruckFigthSoulEnemy),
  /** Purchases of a challenge left. */
  refresh_count: u8,
}) {}

/** Challenges an opponent. `win`: the wins in a row after the fight. */
export class Rqst14401 extends inTurn(request(14401, ['pos', u8])) {}
export class Rspd14401 extends reply(14401, { win: u8 }) {}

/** Changes the opponents. Has no reply: the client asks for them. */
export class Rqst14402 extends inTurn(request(14402), { until: [14400] }) {}

/** A line of the fight-soul log. */
export class StruckFightSoulReport extends record({ nickname: text, state: u8, win: u8, time: u32 }) {}

export class Rqst14403 extends request(14403) {}
export class Rspd14403 extends reply(14403, { list: list(StruckFightSoulReport) }) {}

/** The ranking; a row's `value` is its integral, and `myrank` 0 is not on it. */
export class Rqst14405 extends request(14405) {}
export class Rspd14405 extends reply(14405, { list: list(StruckRankInfo), myrank: u16, integral: u16 }) {}

/** Those on whom the player can take revenge. */
export class Rqst14406 extends request(14406) {}
export class Rspd14406 extends reply(14406, { list: list(StruckFigthSoulEnemy) }) {}

/** Takes revenge on the row with this `pos`. */
export class Rqst14407 extends inTurn(request(14407, ['id', u32])) {}
export class Rspd14407 extends reply(14407, { integral: u32, result: u8, report_id: u32 }) {}

/** The looks of whoever holds a place of the ranking; `tear_name` is their legion. */
export class Rqst14409 extends vagueQuestion(request(14409, ['rank', u8])) {}
export class Rspd14409 extends reply(14409, {
  wings: u32,
  mount: u32,
  title: u32,
  head: u32,
  sex: u8,
  tear_name: text,
}) {}

/** Buys a challenge: the challenges and the purchases that are left. */
export class Rqst14410 extends inTurn(request(14410)) {}
export class Rspd14410 extends reply(14410, { fight_num: u8, buy_num: u8 }) {}
