import type { MindPromoteVo } from '../../config/mind';
import { build, type LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { upgradeUIUI } from '../../layouts/modules/roleUI/mindUI/mindUIUI';
import { MindOrder } from '../../protocol/mind';
import { MindModel } from './MindModel';

import { MindPage } from './MindPage';

const model = MindModel.instance;

/** The mind's level. */
export class MindUpgradeMediator extends MindPage<LayoutOf<typeof upgradeUIUI>> {
  protected readonly order = MindOrder.UPGRADE;

  constructor(container: Control) {
    super(build(upgradeUIUI), container);
  }

  protected get track() {
    return model.upgrade;
  }

  protected rowsOf(record: MindPromoteVo) {
    return record.getUpdateVos();
  }
}
