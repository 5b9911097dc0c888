/** Talismans: three rows of them, and the steps of their level and god power. */

import { sumOf } from '../basics/numbers';
import { text, u8, u16 } from '../formats/kinds';
import { iconPath } from './folders';
import { decimal, numbers } from './kinds';
import { table } from './table';

/** Attack, defence and life. */
export const TALISMAN_TYPES = 3;
/** Whoever fights with a talisman of life has the first strike. */
export const FIRST_STRIKE_TYPE = 3;

export class TalismanVo extends table('talisman', {
  id: u16,
  type: u16,
  /** Its place in the row of its type, from 1. */
  pos: u16,
  name: text,
  res: u16,
  /** Items that activate it. */
  cost: u16,
  cost_change: u16,
  /** Items that undo its activation. */
  reset_cost: u16,
  des: text,
  skill: u16,
  icon: u16,
}) {
  get skin(): string {
    return `${iconPath}talisman/${this.res}.png`;
  }
}

/** The reset items that undoing these activations takes, and the activation items that come back. */
export const resetFigures = (owned: readonly TalismanVo[]) => ({
  cost: sumOf(owned, ({ reset_cost }) => reset_cost),
  count: sumOf(owned, ({ cost }) => cost),
});

export class TalismanConfigVo extends table('talisman_config', {
  /** The items that activate, change the type, raise the god power and raise the level. */
  item_id: u16,
  change_id: u16,
  god_id: u16,
  upgrade_id: u16,
  god_max: u8,
  god_max_star: u8,
  max_lv: u8,
  rest_id: u16,
  /** The items whose pictures stand for the types. */
  choice_res: numbers,
  tips: text,
}) {
  /** The stage and star that follow; nothing at the top. */
  stepAfter(stage: number, star: number): [stage: number, star: number] | undefined {
    if (star < this.god_max_star) return [stage, star + 1];
    return stage < this.god_max ? [stage + 1, 1] : undefined;
  }
}

export const PromoteType = { LEVEL: 1, GOD_POWER: 2 } as const;

/** A level of a talisman type, which then stands in `star`, or a star of god power. `cost` leads to the next. */
export class TalismanPromoteVo extends table('talisman_promote', {
  type: u8,
  lv: u8,
  star: u8,
  cost: u16,
  att: decimal,
  def: decimal,
  life: decimal,
  att_ratio: u16,
  crit_ratio: u16,
  hit_ratio: u16,
  def_ratio: u16,
  mian_crit_ratio: u16,
  dodge_ratio: u16,
  life_ratio: u16,
}) {
  /** Every type but that of levels is god power. */
  get kind(): number {
    return this.type === PromoteType.LEVEL ? PromoteType.LEVEL : PromoteType.GOD_POWER;
  }

  /** Attribute types with their amounts: attack, defence and life, then on request the ratios that it has. */
  getNature(withRatios = false): [type: number, value: number][] {
    const ratios: [number, number][] = [
      [4, this.att_ratio],
      [9, this.crit_ratio],
      [7, this.hit_ratio],
      [5, this.def_ratio],
      [11, this.mian_crit_ratio],
      [8, this.dodge_ratio],
      [6, this.life_ratio],
    ];
    return [
      [1, this.att],
      [2, this.def],
      [3, this.life],
      ...ratios.filter(([, value]) => withRatios && value),
    ];
  }

  /** A level's attributes together with the flat ones of a god power. */
  withGodPower(power: TalismanPromoteVo): [type: number, value: number][] {
    const flat = power.getNature();
    return this.getNature(true).map(([type, value], index) => [type, value + (flat[index]?.[1] ?? 0)]);
  }
}
