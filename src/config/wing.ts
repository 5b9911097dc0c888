/** The wing: its ranks and stars, its skill and its sharpening. Ratios are hundredths of a percent. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { extrasOf, Ladder, pairedNatures, ratioNatures } from './ladder';
import { table } from './table';

export class WingsVo extends table('wings', {
  rank: u8,
  star: u8,
  res_id: u16,
  name: text,
  exp: u32,
  cost: u8,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
}) {
  get natures() {
    return ratioNatures([this.att_ratio, this.def_ratio, this.life_ratio]);
  }

  /** Those that it has, each as `type|value`. */
  getNatures(): string[] {
    return this.natures.filter(([, value]) => value > 0).map((nature) => nature.join('|'));
  }
}

const common = {
  rank: u8,
  lv: u8,
  cost: u16,
  add_att: u32,
  add_def: u32,
  add_life: u32,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
};
const rare = {
  crit_ratio: u16,
  freecrit_ratio: u16,
  dodge_ratio: u16,
  hit_ratio: u16,
  resist_chaos_ratio: u16,
};

const naturesOf = (vo: Record<keyof typeof common, number>) =>
  pairedNatures([vo.add_att, vo.add_def, vo.add_life], [vo.att_ratio, vo.def_ratio, vo.life_ratio]);

const rareOf = (vo: Record<keyof typeof rare, number>) => ({
  crit: vo.crit_ratio,
  critResist: vo.freecrit_ratio,
  dodge: vo.dodge_ratio,
  hit: vo.hit_ratio,
  confuseResist: vo.resist_chaos_ratio,
});

export class Wings_skillVo extends table('wings_skill', {
  ...common,
  increasesdmg_ratio: u16,
  reducesdmg_ratio: u16,
  ...rare,
}) {
  get natures() {
    return naturesOf(this);
  }

  get extras() {
    return extrasOf({ damage: this.increasesdmg_ratio, reduction: this.reducesdmg_ratio, ...rareOf(this) });
  }
}

export class Wings_ruihuaVo extends table('wings_ruihua', { ...common, ...rare }) {
  get natures() {
    return naturesOf(this);
  }

  get extras() {
    return extrasOf(rareOf(this));
  }
}

export class Wings_configVo extends table('wings_config', {
  wings_item_id: u16,
  skill_item_id: u16,
  ruihua_item_id: u16,
  wings_max_rank: u8,
  wings_max_star: u8,
  skill_max_rank: u8,
  skill_max_lv: u8,
  ruihua_max_rank: u8,
  ruihua_max_lv: u8,
  tips: text,
  tipskills: text,
  tipruihua: text,
}) {
  get ladder() {
    return new Ladder(this.wings_max_rank, this.wings_max_star);
  }

  get skillLadder() {
    return new Ladder(this.skill_max_rank, this.skill_max_lv);
  }

  get ruihuaLadder() {
    return new Ladder(this.ruihua_max_rank, this.ruihua_max_lv);
  }
}
