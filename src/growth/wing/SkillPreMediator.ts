/*
 * Gives the shared preview the skill's ladder, a title and the current rank, read as 0 while the
 * state is unknown.
 */
import { SkillPreview } from '../companions/SkillPreview';
import { WingsModel } from './WingsModel';

/** All ranks of the wing's skill. */
export class SkillPreMediator extends SkillPreview {
  protected readonly skill = WingsModel.instance.skill;
  protected readonly title = '羽技';

  constructor() {
    super();
    this.name = 'SkillPreMediator';
  }

  protected get rank() {
    return WingsModel.instance.WingSkillInfo?.skill_stage ?? 0;
  }
}
