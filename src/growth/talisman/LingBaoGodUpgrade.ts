import { LanguageManager } from '../../core/data/LanguageManager';
import { showStars } from '../../core/screens/show';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { manaUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11902 } from '../../protocol/talisman';
import { LingBaoModel } from './LingBaoModel';
import { StepPage } from './StepPage';
import { STAGE_TEXT } from './showTalisman';

const model = LingBaoModel.instance;

/** The god power: star by star to the next stage. */
export class LingBaoGodUpgrade extends StepPage<LayoutOf<typeof manaUIUI> & Control> {
  constructor(container: Control) {
    super(build(manaUIUI), container);
  }

  protected override get step() {
    return model.godPower;
  }

  protected override get item() {
    return model.configVo.god_id;
  }

  protected override draw() {
    super.draw();
    if (!model.rspd) return;
    showStars(this.view.list_xx, model.rspd.pstar - 1);
    this.view.lb_lv.text = `${model.rspd.plv}${LanguageManager.getLang(STAGE_TEXT)}`;
  }

  protected override rise() {
    new Rqst11902().send();
  }
}
