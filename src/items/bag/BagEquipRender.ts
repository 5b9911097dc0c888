import type { EquipmentVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { build, type LayoutOf } from '../../engine/build';
import { equipmentUIUI } from '../../layouts/modules/bagUI/rows';
import { GoodsModel } from '../GoodsModel';
import { GoodsTool } from '../GoodsTool';
import { BagRow } from './BagRow';

/** The name of slot n is the text of this number plus n. */
const SLOT_NAMES = 14;

/** A piece of equipment, with the hero who wears it. Only a picker shows its button. */
export class BagEquipRender extends BagRow<LayoutOf<typeof equipmentUIUI>, EquipmentVo> {
  protected readonly canAct = false;

  constructor() {
    const view = build(equipmentUIUI);
    super(view, view.btn_zz);
  }

  protected updateView() {
    const { view, entry, record } = this;
    view.lb_bw.text = LanguageManager.getLang(SLOT_NAMES + record.pos);
    view.lb_lv.text = `Lv.${entry.lv}`;
    view.lb_sx.text = record.des;
    const wearer = GoodsTool.filterData(GoodsModel.install.goodslist.get(entry.cell));
    view.box_pd.visible = !!wearer;
    view.img_head.skin = wearer?.skin ?? '';
    view.lb_pd.text = wearer?.name ?? '';
  }
}
