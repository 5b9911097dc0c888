/*
 * Holds the wing's three server states and looks up in the config tables what they stand for: the
 * current record, the next one, and the ladders of skill and sharpening. `WingProxy` fills the
 * fields and then calls the matching tip method, which works out the next step for the dot of its
 * tab. Nothing here notices a changed field by itself, so whoever writes one must call that method
 * afterwards.
 */
import { renewed } from '../../account/player/renewed';
import type { Skill } from '../../config/ladder';
import { Wings_configVo, Wings_ruihuaVo, Wings_skillVo, WingsVo } from '../../config/wing';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import {
  Rqst11300,
  Rqst11302,
  Rqst11305,
  type Rspd11300,
  type Rspd11302,
  type Rspd11305,
  Sharpening,
} from '../../protocol/wing';
import { nextStepOf, updateStepDot } from '../companions/dots';
import { RoleTab } from '../role/roleTabs';

/** The player's wing: its rank and star, its skill and its sharpening. */
export class WingsModel {
  static readonly instance = renewed(new WingsModel());

  /** Nothing until the server has told them. */
  wingsInfo: Rspd11300 | undefined;
  WingSkillInfo: Rspd11302 | undefined;
  WingRuihuaInfo: Rspd11305 | undefined;

  get wingConfigVo(): Wings_configVo {
    return Tables.one(Wings_configVo);
  }

  get skill(): Skill {
    const { skillLadder, skill_item_id } = this.wingConfigVo;
    // A place is a pair of rank and level that is spread into the lookup: `[3, 5]` finds the
    // record under `3_5`.
    return { ladder: skillLadder, itemId: skill_item_id, at: (place) => this.getWingSkillVo(...place) };
  }

  get sharpening(): Skill {
    const { ruihuaLadder, ruihua_item_id } = this.wingConfigVo;
    return { ladder: ruihuaLadder, itemId: ruihua_item_id, at: (place) => this.getWingRuihuaVo(...place) };
  }

  getCurrentVo(): WingsVo | undefined {
    return this.wingsInfo && this.getWingVo(this.wingsInfo.wing_stage, this.wingsInfo.wing_star);
  }

  /** A rank above the top counts as the first. */
  getWingVo(rank: number, star: number): WingsVo | undefined {
    // Only the rank is replaced, and the star stays: with a top rank of 12, rank 13 and star 4
    // look up `1_4`.
    return Tables.by(WingsVo, 'rank', 'star').get(
      `${rank > this.wingConfigVo.wings_max_rank ? 1 : rank}_${star}`,
    );
  }

  /** Nothing at the top. */
  getNextVo({ rank, star }: WingsVo): WingsVo | undefined {
    const next = this.wingConfigVo.ladder.after([rank, star]);
    return next && this.getWingVo(...next);
  }

  getWingSkillVo(rank: number, level: number): Wings_skillVo | undefined {
    // Unlike `getWingVo`, this doesn't replace a rank above the top: a place that the table lacks
    // gives nothing.
    return Tables.by(Wings_skillVo, 'rank', 'lv').get(`${rank}_${level}`);
  }

  getWingRuihuaVo(rank: number, level: number): Wings_ruihuaVo | undefined {
    return Tables.by(Wings_ruihuaVo, 'rank', 'lv').get(`${rank}_${level}`);
  }

  updateTip() {
    const own = this.getCurrentVo();
    // Three cases reach the dot: no step at all while the state is unknown, a step without a cost
    // at the top, and otherwise the cost of the current record. The next record is only asked for
    // to learn whether there is one; its own cost plays no part.
    const step = this.wingsInfo && {
      itemId: this.wingConfigVo.wings_item_id,
      cost: own && this.getNextVo(own) && own.cost,
    };
    // The request is wrapped in a function, so it is created and sent only if `updateStepDot`
    // calls it.
    updateStepDot(UIEnum.WING, RoleTab.WING, step, () => new Rqst11300().send());
  }

  updateSkillTip() {
    const info = this.WingSkillInfo;
    const step = info && nextStepOf(this.skill, [info.skill_stage, info.skill_level]);
    updateStepDot(UIEnum.WING, RoleTab.WING_SKILL, step, () => new Rqst11302().send());
  }

  updateRuihuaTip() {
    const info = this.WingRuihuaInfo;
    const step = info && nextStepOf(this.sharpening, [info.rank, info.lv]);
    // This must stay `ASK`: the same request with `UPGRADE` would ask for a step instead of the
    // state.
    updateStepDot(UIEnum.WING, RoleTab.WING_SHARPENING, step, () => new Rqst11305(Sharpening.ASK).send());
  }
}
