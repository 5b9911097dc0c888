import { TipManager } from '../../core/prompts/TipManager';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { upgradeUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11903, TalismanRise } from '../../protocol/talisman';
import { LingBaoModel } from './LingBaoModel';
import { StepPage } from './StepPage';

const STAGE_TOO_LOW = 68;

const model = LingBaoModel.instance;

/** The talisman's level. */
export class LingBaoUpgrade extends StepPage<LayoutOf<typeof upgradeUIUI> & Control> {
  constructor(container: Control) {
    super(build(upgradeUIUI), container);
  }

  protected override get step() {
    return model.level;
  }

  protected override get item() {
    return model.configVo.upgrade_id;
  }

  protected override rise() {
    if (model.isLevelHeld) TipManager.install.showTip(STAGE_TOO_LOW);
    else new Rqst11903(TalismanRise.ONCE).send();
  }
}
