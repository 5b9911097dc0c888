import type { MindPromoteVo } from '../../config/mind';
import { LanguageManager } from '../../core/data/LanguageManager';
import { showStars } from '../../core/screens/show';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { buildingUIUI } from '../../layouts/modules/roleUI/mindUI/mindUIUI';
import { MindOrder } from '../../protocol/mind';
import { MindModel } from './MindModel';

import { MindPage } from './MindPage';

export const STAGE_UNIT = 125;

const model = MindModel.instance;

/** The mind is built star by star, and then to its next stage. */
export class MindBuildingMediator extends MindPage<LayoutOf<typeof buildingUIUI>> {
  protected readonly order = MindOrder.BUILD;

  constructor(container: Control) {
    super(build(buildingUIUI), container);
  }

  protected get track() {
    return model.building;
  }

  protected rowsOf(record: MindPromoteVo) {
    return record.getBuildingVos();
  }

  override flushData() {
    super.flushData();
    if (!model.info) return;
    this.view.lb_lv.text = model.info.mind_stage + LanguageManager.getLang(STAGE_UNIT);
    showStars(this.view.list_xx, model.info.mind_star);
  }
}
