/*
 * Feeds the shared preview with the sharpening ladder, its title and the rank reached, which is 0
 * until a state has come.
 */
import { SkillPreview } from '../companions/SkillPreview';
import { WingsModel } from './WingsModel';

/** All ranks of sharpening. */
export class RuihuaPreMediator extends SkillPreview {
  protected readonly skill = WingsModel.instance.sharpening;
  protected readonly title = '锐化';

  constructor() {
    super();
    this.name = 'RuihuaPreMediator';
  }

  protected get rank() {
    return WingsModel.instance.WingRuihuaInfo?.rank ?? 0;
  }
}
