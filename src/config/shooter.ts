import { text, u8, u16 } from '../formats/kinds';
import { iconPath } from './folders';
import { milliseconds } from './kinds';
import { table } from './table';

/** A weapon. Its id is also that of its skill. */
export class FpsBaseVo extends table('fps', {
  id: u8,
  name: text,
  range: text,
  hurt: u8,
  res_id: u16,
  /** Rounds of a full load. */
  ammunition: u8,
  /** Milliseconds between two loadings. */
  time: u8,
  icon: u16,
}) {
  get skin(): string {
    return `${iconPath}prop/${this.icon}.png`;
  }
}

export class FpsConfigVo extends table('fps_config', {
  id: u8,
  lv: u8,
  partake_time: u8,
  enroll_time: u8,
  partake_min: u8,
  partake_max: u8,
  hp: u16,
  reward: text,
  map_id: u8,
}) {}

/** Something that lies about, to be picked up. */
export class CollectVo extends table('collect', {
  id: u16,
  name: text,
  isall: u8,
  res: u16,
  map: u16,
  destory: u8,
  des: text,
  /** That picking it up takes. */
  time: milliseconds(u16),
  pause: u8,
}) {
  get skin(): string {
    return `${iconPath}prop/${this.res}.png`;
  }
}
