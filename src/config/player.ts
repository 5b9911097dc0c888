/** What a player's level, screens and open functions go by. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { iconPath } from './folders';
import { decimal, joined, rewards } from './kinds';
import { table } from './table';

/** The experience that fills a level. */
export class AttraddBaseVo extends table('attradd', { lv: u8, exp: decimal }) {}

/** Settings of the game; the table holds this one record. */
export class GameConfigVo extends table('game_config', {
  /** The item that a new name costs. */
  name_item: u16,
  role_speed: u16,
  monster_speed: u16,
  generals: joined(','),
  /** Levels from which the VIP levels 1 to 3 are free. */
  free_vip1: u16,
  free_vip2: u16,
  free_vip3: u16,
  autoMonsters: text,
  /** Gold for every started minute by which a building is finished sooner: kind, id and count joined by "*". */
  cost: text,
  month_taskId: u32,
}) {
  /** The player level from which the VIP level after this one is free; nothing when it never is. */
  levelOfFreeVip(vip: number): number | undefined {
    return [this.free_vip1, this.free_vip2, this.free_vip3][vip];
  }
}

/** Which screens close each other: a screen closes its slot and the next four. */
export class ModuleMutexVo extends table('module_mutex', { id: u8, name: text, arrangement: u8 }) {}

/** When a function, or one of its pages, opens, and which button leads to it. */
export class FunctionOpenVo extends table('function_open', {
  id: u8,
  /** 1 the function itself, above 1 its page or slot of that number. */
  sub: u8,
  /** Hundreds: the row of buttons. The rest: the place in it. */
  pos: u16,
  name: text,
  /**
   * What `condition` holds: 1 and 4 a level, 2 a level and with it the city's building, 3 first and last day of the
   * server's life and a level, 5 two dates, 6 a main task, 7 as 3, counted from a merge.
   */
  conditionType: u8,
  condition: joined('-'),
  btn: text,
  module: text,
}) {}

/** A function to come and the reward for reaching its level. */
export class SystemPreviewVo extends table('function_prevrew', {
  id: u8,
  lv: u16,
  explan: text,
  reward: rewards,
  _skin: u16,
}) {
  get skin(): string {
    return `${iconPath}preview/${this._skin}.png`;
  }
}
