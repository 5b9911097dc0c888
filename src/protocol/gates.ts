/** The eight gates and their array chart. Rates are hundredths of a percent. */
import { list, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { StruckNatureVo } from './records';

/** Training pays once in this many seconds. */
export const CYCLE = 5;
export const CERTAIN = 10000;

/** `figure` is the level of the chart, `time` the seconds of training left, `exp` the cultivation points. */
export class Rqst14700 extends request(14700) {}
export class Rspd14700 extends reply(14700, {
  lv: u32,
  star: u32,
  figure: u32,
  state: u8,
  time: u32,
  exp: u64,
  list: list(StruckNatureVo),
  rate: u16,
}) {}

/** Steps up; `state` 1 is a success. */
export class Rqst14701 extends inTurn(request(14701), { until: [14701, 14700] }) {}
export class Rspd14701 extends reply(14701, { state: u8 }) {}

/** Upgrades the chart. */
export class Rqst14702 extends inTurn(request(14702), { until: [14702, 14700] }) {}
export class Rspd14702 extends reply(14702, {}) {}

/** Starts training. */
export class Rqst14703 extends inTurn(request(14703)) {}
export class Rspd14703 extends reply(14703, { time: u32 }) {}

/** Raises the rate of the next step with the gate's item. */
export class Rqst14704 extends inTurn(request(14704)) {}
export class Rspd14704 extends reply(14704, { rate: u16 }) {}
