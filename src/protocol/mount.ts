/** The mount. A look's id is the level that brings it, or a fashion's. */
import { u8, u16, u32 } from '../formats/kinds';
import { inTurn, question, reply, request } from '../formats/message';

/** 坐骑信息. `exp` counts within the level. */
export class Rqst11500 extends question(request(11500)) {}
export class Rspd11500 extends reply(11500, { level: u16, exp: u32, app_id: u32 }) {}

/** 坐骑升级. `auto_buy` 1 buys what is missing; `auto_type` 0 is one step, 1 as many as can be had. */
export class Rqst11501 extends inTurn(request(11501, ['auto_buy', u8], ['auto_type', u8])) {}
export class Rspd11501 extends reply(11501, { level: u16, exp: u32 }) {}

/** 坐骑技能信息. `level` is the rank. */
export class Rqst11502 extends question(request(11502)) {}
export class Rspd11502 extends reply(11502, { level: u16, star: u8 }) {}

/** 坐骑技能升级. `type` 0 is one step, 1 as many as can be had. */
export class Rqst11503 extends inTurn(request(11503, ['type', u8])) {}
export class Rspd11503 extends reply(11503, { stage: u8, star: u8 }) {}

/** 更换坐骑外观. */
export class Rqst11504 extends request(11504, ['app_id', u32]) {}
export class Rspd11504 extends reply(11504, { app_id: u32 }) {}
