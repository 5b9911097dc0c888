/** The two tracks of the mind: building by stages and stars, and levels. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

export class MindConfigVo extends table('mind_config', {
  /** What building and levels are paid with. */
  soul_item_id: u16,
  level_item_id: u16,
  mind_max_rank: u8,
  mind_max_star: u8,
  mind_max_lv: u8,
  tips: text,
}) {
  /** The stage and star that follow; nothing at the top. */
  stepAfter(stage: number, star: number): [stage: number, star: number] | undefined {
    if (star < this.mind_max_star) return [stage, star + 1];
    return stage < this.mind_max_rank ? [stage + 1, 0] : undefined;
  }
}

type Natures = [type: number, value: number][];

/** A level, or a stage (`lv`) and star. The cost is the price of leaving it. */
export class MindPromoteVo extends table('mind_promote', {
  type: u8,
  lv: u8,
  star: u8,
  cost: u16,
  add_att: u32,
  add_def: u32,
  add_life: u32,
  team_att_ratio: u16,
  team_def_ratio: u16,
  team_hp_ratio: u16,
  team_crit_ratio: u16,
  team_hit_ratio: u16,
  team_dodge: u16,
}) {
  get isUpgrade(): boolean {
    return this.type === 1;
  }

  /** What a level gives. */
  getUpdateVos(): Natures {
    return [
      [1, this.add_att],
      [2, this.add_def],
      [3, this.add_life],
      [9, this.team_crit_ratio],
      [7, this.team_hit_ratio],
      [8, this.team_dodge],
    ];
  }

  /** What a stage and star give. */
  getBuildingVos(): Natures {
    return [
      [4, this.team_att_ratio],
      [5, this.team_def_ratio],
      [6, this.team_hp_ratio],
    ];
  }
}
