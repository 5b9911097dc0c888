/** The timed boss. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckReward } from './records';

/** `OVER`: it won't come again in these hours. `RESTING`: it is between two appearances. */
export const BossState = { OVER: 0, UP: 1, RESTING: 2 } as const;

/** A row of the timed boss's damage ranking. */
export class StruckBossRank extends record({ rank: u16, name: text, hurt: u64 }) {}

export class Rqst13500 extends request(13500) {}
export class Rspd13500 extends reply(13500, {
  state: u8,
  /** Seconds until it leaves, or until it comes. */
  left_time: u32,
  /** Who dealt the most damage at its last appearance, and who the final blow. */
  frist_name: text,
  kill_name: text,
  rank_info: list(StruckBossRank),
  rank: u16,
  hurt: u64,
  boss_lv: u8,
  /** Percent. */
  boss_hp: u8,
  player_cd: u32,
}) {}

export const BossAttack = { NORMAL: 0, MULTIPLE: 1 } as const;

export class Rqst13501 extends inTurn(request(13501, ['type', u8])) {}
export class Rspd13501 extends reply(13501, { hurt: u64, reward: list(StruckReward) }) {}
