import { GameConfig } from '../../core/GameConfig';
import type { GoodsRecord } from '../../core/values/goods';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { GoodsAddTipRender } from '../cells/forms';
import { showGoods } from '../cells/strip';

/** The head of a pop-up about one thing: its cell, and its name in the colour of its quality. Operators see its id. */
export function showTitle({ spr_item, lb_name }: { spr_item: Control; lb_name: Label }, record: GoodsRecord) {
  const [cell] = showGoods(spr_item, [record], { form: GoodsAddTipRender });
  lb_name.text = GameConfig.isGM ? `${record.name}(${record.id})` : record.name;
  lb_name.color = cell.nameColor;
}
