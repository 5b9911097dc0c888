import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../config/items';
import { follow } from '../../core/screens/follow';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import type { GoodsRecord } from '../../core/values/goods';
import { explainUIUI } from '../../layouts/popupUI/explainUIUI';
import { GoodsModel } from '../GoodsModel';
import { showTitle } from './title';

/** The tip of an item, a piece of equipment or a gem: what it is and how many the player has. */
export class GoodsInfoMediator extends screen(explainUIUI) {
  private static _instance: GoodsInfoMediator | undefined;

  static get instance(): GoodsInfoMediator {
    GoodsInfoMediator._instance ??= new GoodsInfoMediator();
    return GoodsInfoMediator._instance;
  }

  constructor() {
    // Cells are tapped on the results of battles too, which lie above the pop-ups.
    super(Layers.topContainer);
    this.view.name = 'GoodsInfoMediator';
    // There is nothing to do here but to read: a tap beside the panel closes it, one on the panel doesn't.
    this.onTap(this.view.img_black, this.hide);
    this.view.box_panel.mouseEnabled = true;
  }

  /** A record, or the id of an item or a gem. */
  override flushData(data: GoodsRecord | number) {
    const model = GoodsModel.install;
    const record = typeof data === 'number' ? model.getBase([data]) : data;
    if (!record) return;
    showTitle(this.view, record);
    follow(this.view.lb_num, () => {
      this.view.lb_num.text = model.getOwned(record);
    });
    this.view.lb_tips.text = descriptionOf(record);
    this.show();
  }
}

function descriptionOf(record: GoodsRecord): string {
  if (record instanceof GemstoneVo) return record.tips;
  if (record instanceof EquipmentVo) return record.tips_des;
  return record instanceof BaseItemVo ? record.des : '';
}
