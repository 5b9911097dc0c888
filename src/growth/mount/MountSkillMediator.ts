import type { Place } from '../../config/ladder';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { skillUIUI } from '../../layouts/modules/companions';
import { Rqst11502, Rqst11503 } from '../../protocol/mount';
import { SkillPage, showSteps } from '../companions/SkillPage';
import { RoleTab } from '../role/roleTabs';
import { MountModel } from './MountModel';
import { PreviewMediator } from './PreviewMediator';

const AT_THE_TOP = 58;
/** The texts of the skill's name, of a rank, of a level, and the one before the star. */
const TEXTS = [124, 125, 7, 45];

const model = MountModel.instance;

/** The mount's skill. */
export class MountSkillMediator extends SkillPage<LayoutOf<typeof skillUIUI>> {
  constructor(container: Control) {
    super(
      build(skillUIUI),
      container,
      model.skill,
      AT_THE_TOP,
      [UIEnum.MOUNT, RoleTab.MOUNT_SKILL],
      PreviewMediator,
    );
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.MOUNTSKILL_MESSAGE, this._told);
    this.hear(EventEnum.MOUNTSKILL_UPGRADE, this._told);
    new Rqst11502().send();
  }

  protected drawPlace([rank, star]: Place, isTop: boolean) {
    const [skill, ranks, levels, caption] = TEXTS.map((id) => LanguageManager.getLang(id));
    this.view.lb_lv2.text = skill + rank + ranks + star + levels;
    this.view.lb_bt1.text = caption + star;
    showSteps(this.view, star, isTop);
  }

  protected upgrade(kind: number) {
    new Rqst11503(kind).send();
  }

  private _told() {
    const { level, star } = model.mountSkillInfo!;
    this.updateData([level, star]);
  }
}
