/** Skills and buffs: how they look, sound and reach; what they do is the server's affair. */
import { text, u8, u16 } from '../formats/kinds';
import { joined } from './kinds';
import { table } from './table';

export class SkillVo extends table('skill', {
  id: u16,
  icon: u16,
  /** How the fighter approaches and strikes, 0 to 12. */
  act: u8,
  effect: u16,
  name: text,
  des: text,
  /** Milliseconds that one use takes. */
  life: u16,
  /** Reach in cells. */
  distance: u8,
  /** 1 ordinary, 2 rage. */
  type: u8,
  /** The most targets in the world. */
  limit: u8,
  /** Into how many numbers, and how many milliseconds apart, an amount is split. */
  count: u8,
  interval: u16,
  sound: u16,
  /** Pixels by which the effect moves on either side of a fight: x and y. */
  attack_correct: joined(','),
  def_correct: joined(','),
}) {
  /** Healing skills reach the fighter's own side. */
  get isMedical(): boolean {
    return (this.id > 1500 && this.id < 1600) || (this.id > 2500 && this.id < 2600);
  }
}

export class BuffVo extends table('buff', {
  id: u16,
  type: u8,
  icon: u16,
  is_add: u8,
  res: u16,
  is_good: u16,
  /** Not 0: the effect plays for as long as the buff lasts. */
  continued: u8,
}) {}
