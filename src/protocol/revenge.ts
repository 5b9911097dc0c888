/** Revenge: scores to settle, nemeses, and the chests that both bring. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request, vagueQuestion } from '../formats/message';
import { record } from '../formats/record';
import { StruckReward } from './records';

export const RevengeList = { REVENGE: 1, NEMESES: 2 } as const;
export const NemesisOrder = { MARK: 1, REMOVE: 2 } as const;
export const ChestKey = { GOLD: 1, SILVER: 2 } as const;
/** Gold for a new list. */
export const REFRESH_PRICE = 30;

const stock = { caseNum: u16, goldKeyNum: u16, silverKeyNum: u16 };

/** A player of the revenge or nemesis list. */
export class StruckRevengeInfo extends record({
  playerId: u32,
  playerName: text,
  power: u64,
  level: u16,
  server: u16,
  isEnemy: u8,
  state: u8,
  isPass: u8,
  times: u8,
  sex: u8,
  fashionId: u32,
  vip: u16,
}) {}

/** 复仇列表. `type` is a `RevengeList`; the reply doesn't name it, so it never comes unasked. */
export class Rqst13200 extends vagueQuestion(request(13200, ['type', u8])) {}
export class Rspd13200 extends reply(13200, { ...stock, list: list(StruckRevengeInfo) }) {}

/** 标记或移除仇敌. `type` is a `NemesisOrder`; `state` 1 is a nemesis. */
export class Rqst13201 extends request(13201, ['type', u8], ['playerId', u32]) {}
export class Rspd13201 extends reply(13201, { state: u8, playerId: u32 }) {}

/** 开启宝箱. `type` is a `ChestKey`. */
export class Rqst13202 extends inTurn(request(13202, ['type', u8])) {}
export class Rspd13202 extends reply(13202, { ...stock, rewards: list(StruckReward) }) {}

/** 挑战. `type` is a `RevengeList`, `state` 1 a victory. The report follows. */
export class Rqst13203 extends inTurn(request(13203, ['playerID', u32], ['type', u8])) {}
export class Rspd13203 extends reply(13203, { type: u8, goods: list(StruckReward), state: u8 }) {}

/** 刷新复仇列表. */
export class Rqst13205 extends inTurn(request(13205), { until: [13205, 13200] }) {}
export class Rspd13205 extends reply(13205, {}) {}

/** Spare. */
export class Rqst13206 extends request(13206) {}
export class Rspd13206 extends reply(13206, {}) {}
