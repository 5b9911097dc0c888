/** Fills what the screens of revenge share. */
import { StringUtils } from '../../core/values/StringUtils';
import type { Control } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { GoodsTool } from '../../items/GoodsTool';
import type { StruckRevengeInfo } from '../../protocol/revenge';
import { SceneModel } from '../../world/SceneModel';
import { showHeadOf, showVip } from '../showPerson';
import { RevengeModel } from './RevengeModel';

type FoeRow = Record<'lb_name' | 'lb_lv' | 'fc_num', Label> & { img_head: Image; img_vip: Control };
type Stock = Record<'lb_sl' | 'lb_sl1' | 'lb_sl2', Label> & Record<'img_ys1' | 'img_ys2', Image>;

export function showFoe(row: FoeRow, { playerName, level, vip, sex, fashionId, power }: StruckRevengeInfo) {
  showHeadOf(row.img_head, fashionId, sex);
  showVip(row.img_vip, vip);
  row.lb_name.text = playerName;
  row.lb_lv.text = `Lv.${level}`;
  row.fc_num.text = StringUtils.getNumberLabel(power);
}

/** The player's chests and keys. */
export function showStock(view: Stock) {
  const { boxNum, goldKeyNum, silverKeyNum } = RevengeModel.instance;
  const { gold_key, sliver_key } = SceneModel.install.encounterConfigVo;
  view.img_ys1.skin = GoodsTool.getGoodsIconPath([gold_key]);
  view.img_ys2.skin = GoodsTool.getGoodsIconPath([sliver_key]);
  view.lb_sl.text = boxNum;
  view.lb_sl1.text = goldKeyNum;
  view.lb_sl2.text = silverKeyNum;
}
