import { text, u8, u16, u32 } from '../formats/kinds';
import { milliseconds, numbers } from './kinds';
import { table } from './table';

const TOP_LEVEL = 200;
/** Milliseconds by which the bar of collecting outlasts the server's wait. */
const COLLECT_LAG = 200;

export class RunningConfigVo extends table('kf_battle_config', {
  /** Seconds of income a day. */
  act_time: u16,
  /** The lowest level of each of the four brackets. */
  gold_limit: u16,
  plat_limit: u16,
  dia_limit: u16,
  master_limit: u16,
  collect_time: milliseconds(u8, COLLECT_LAG),
  map_id: u32,
  /** What is collected. */
  monster_id: u32,
  /** Seconds between two sprints. */
  cool_time: u32,
  /** Gold for reviving on the spot, and for a cheer. */
  revive: u16,
  cheer: u8,
  cheer_max: u8,
  /** Gold for one more attack on a boss, by how many were bought. */
  _attack_cost: numbers,
  attack_max: u8,
  explain: text,
  buy_max: u8,
}) {
  get danGrading(): [lowest: number, highest: number][] {
    const from = [this.gold_limit, this.plat_limit, this.dia_limit, this.master_limit, TOP_LEVEL + 1];
    return from.slice(0, -1).map((lowest, index) => [lowest, from[index + 1] - 1]);
  }

  /** The bracket of a level; -1 below the first. */
  danOf(level: number): number {
    return this.danGrading.findLastIndex(([lowest]) => level >= lowest);
  }

  getAttackCost(bought: number): number {
    return this._attack_cost[Math.min(bought, this.buy_max - 1)] ?? 0;
  }
}

/** A boss of a war zone. Its id is also that of its monster. */
export class RunningBossVo extends table('kf_boss', { id: u16, name: text, area: u8, _pos: numbers }) {
  get posX(): number {
    return this._pos[0];
  }

  get posY(): number {
    return this._pos[1] ?? 0;
  }
}
