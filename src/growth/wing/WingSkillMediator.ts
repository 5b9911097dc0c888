/*
 * Shows the wing's skill on the shared skill page, with steps for the level. State and upgrade
 * come as two different replies, but `WingProxy` brings both into the one `WingSkillInfo` before
 * it raises an event. A single handler can therefore serve both events by reading the model.
 */
import type { Place } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { skillUIUI } from '../../layouts/modules/companions';
import { Rqst11302, Rqst11303 } from '../../protocol/wing';
import { SkillPage, showSteps } from '../companions/SkillPage';
import { RoleTab } from '../role/roleTabs';
import { SkillPreMediator } from './SkillPreMediator';
import { WingsModel } from './WingsModel';

const AT_THE_TOP = 78;
const RANK_AND_LEVEL = 137;

const model = WingsModel.instance;

/** The wing's skill. */
export class WingSkillMediator extends SkillPage<LayoutOf<typeof skillUIUI>> {
  constructor(container: Control) {
    super(
      build(skillUIUI),
      container,
      model.skill,
      AT_THE_TOP,
      [UIEnum.WING, RoleTab.WING_SKILL],
      SkillPreMediator,
    );
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.WINGSKILL_MESSAGE, this.updateWingSkill);
    this.hear(EventEnum.WINGSKILL_UPGRADE, this.updateWingSkill);
    // Asks for the state once both handlers are registered; until it comes, `WingSkillInfo` may be
    // missing.
    new Rqst11302().send();
  }

  protected drawPlace([rank, level]: Place, isTop: boolean) {
    this.view.lb_lv2.text = LanguageManager.getLang(RANK_AND_LEVEL, rank, level);
    showSteps(this.view, level, isTop);
  }

  protected upgrade(kind: number) {
    new Rqst11303(kind).send();
  }

  /**
   * Takes no argument on purpose of the two events: one carries `skill_stage` and `skill_level`,
   * the other `stage` and `level`. The `!` holds because neither is raised by `WingProxy` without
   * a stored state.
   */
  private updateWingSkill() {
    const { skill_stage, skill_level } = model.WingSkillInfo!;
    this.updateData([skill_stage, skill_level]);
  }
}
