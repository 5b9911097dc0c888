/** The wing. A look's id is the rank that brings it, or a fashion's. */
import { u8, u32 } from '../formats/kinds';
import { inTurn, question, reply, request } from '../formats/message';

/** 羽翼信息. `wing_stage` is the rank, `wing_app` the look that is worn. */
export class Rqst11300 extends question(request(11300)) {}
export class Rspd11300 extends reply(11300, {
  wing_stage: u8,
  wing_star: u8,
  wing_exp: u32,
  wing_app: u32,
}) {}

/** 羽翼升级. `auto_buy` 1 buys what is missing; `auto_type` 0 is one step, 1 as many as can be had. */
export class Rqst11301 extends inTurn(request(11301, ['auto_buy', u8], ['auto_type', u8])) {}
export class Rspd11301 extends reply(11301, { stage: u8, star: u8, exp: u32 }) {}

/** 羽技信息. */
export class Rqst11302 extends question(request(11302)) {}
export class Rspd11302 extends reply(11302, { skill_stage: u8, skill_level: u8 }) {}

/** 羽技升级. */
export class Rqst11303 extends inTurn(request(11303, ['auto_type', u8])) {}
export class Rspd11303 extends reply(11303, { stage: u8, level: u8 }) {}

/** 更换羽翼外观. */
export class Rqst11304 extends request(11304, ['app_id', u32]) {}
export class Rspd11304 extends reply(11304, { app_id: u32 }) {}

export const Sharpening = { ASK: 0, UPGRADE: 1 } as const;

/** 羽翼锐化. */
export class Rqst11305 extends inTurn(request(11305, ['type', u8]), {
  free: ({ type }) => type === Sharpening.ASK,
}) {}
export class Rspd11305 extends reply(11305, { rank: u32, lv: u32 }) {}

/** 锐化升级. Its number is taken, but nobody sends it. */
export class Rqst11306 extends request(11306) {}
export class Rspd11306 extends reply(11306, { rank: u32, lv: u32 }) {}
