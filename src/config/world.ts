/** The maps and who lives on them. */

import { numbersIn } from '../basics/numbers';
import { text, u8, u16, u32 } from '../formats/kinds';
import { iconPath, monsterPath } from './folders';
import { decimal, joined, points } from './kinds';
import { table } from './table';

const point = (stored: string): [number, number] => points.parse(stored)[0];

export class MapBaseVo extends table('map', {
  id: u16,
  res: u16,
  name: text,
  lv: u8,
  /** 0 world, 1 fight, 2 idle scene, 3 cross-server battlefield. */
  type: u8,
  /** Where the player's mark stands on the map button and on the world map. */
  _min_pos: joined(','),
  brothPos: text,
  revivePos: joined('-'),
  mon_pos: points,
  /** 1: fighting starts by itself. */
  assist: u8,
  /** 1: the player may steer. */
  control: u8,
  sound: u8,
  /** The way of the player's mark on the idle screen. */
  move_point: points,
}) {
  /** The cell in which a player appears. */
  get brithPos(): [number, number] {
    return point(this.brothPos);
  }

  get iconPos(): [number, number] {
    return point(this._min_pos[0]);
  }

  get minPos(): [number, number] {
    return point(this._min_pos[1]);
  }
}

export class MonsterBaseVo extends table('monster', {
  id: u32,
  name: text,
  /** Grade, counted from 0. */
  star: u8,
  faction: u8,
  career: u8,
  hp: decimal,
  at: decimal,
  df: decimal,
  power: decimal,
  res: u16,
  icon: u16,
  is_boss: u8,
  spine: u16,
  /** Milliseconds before the effect of the normal attack and of the skill. */
  normal_min_sec: u16,
  skill_min_sec: u16,
}) {
  get cardStar(): number {
    return this.star + 1;
  }

  get actionPath(): string {
    return `${monsterPath}${this.res}.atlas`;
  }

  get skin(): string {
    return `${iconPath}general/${this.icon}.png`;
  }

  get nameSkin(): string {
    return `${iconPath}general/n${this.icon}.png`;
  }

  /** The timed boss's plate bears the name of his figure. */
  get plateSkin(): string {
    return `${iconPath}general/n${this.res}.png`;
  }
}

/** Encounters and revenge: the items that are the chest and its keys, and the challenges a day against one player. */
export class EncounterConfigVo extends table('encounter_config', {
  gold_key: u16,
  sliver_key: u16,
  box_id: u16,
  maxTimes: u8,
  itemInfos: text,
}) {
  /** The ids of the items that an encounter promises. */
  get items(): number[] {
    return numbersIn(this.itemInfos);
  }
}
