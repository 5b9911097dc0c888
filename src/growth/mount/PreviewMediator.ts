import { LanguageManager } from '../../core/data/LanguageManager';
import { SkillPreview } from '../companions/SkillPreview';
import { MountModel } from './MountModel';

const MOUNT_SKILL = 124;

/** All ranks of the mount's skill. */
export class PreviewMediator extends SkillPreview {
  protected readonly skill = MountModel.instance.skill;
  protected readonly title = LanguageManager.getLang(MOUNT_SKILL);

  constructor() {
    super();
    this.name = 'PreviewMediator';
  }

  protected get rank() {
    return MountModel.instance.mountSkillInfo?.level ?? 0;
  }
}
