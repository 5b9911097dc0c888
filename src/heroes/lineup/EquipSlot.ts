import { showDot } from '../../core/screens/show';
import { layout } from '../../engine/build';
import { GoodsAddRender } from '../../items/cells/forms';
import { equipSlotUI } from '../../layouts/generalUI/generalUIUI';
import type { StruckGoods } from '../../protocol/records';
import { heroNeighbours } from '../heroNeighbours';

/** What is worn in a hero's four slots. */
export const EQUIP_SLOTS = ['武器', '护甲', '戒指', '项链'];

/** A worn piece with its level, or a plus and the name of what belongs there. */
export class EquipSlot extends layout(equipSlotUI) {
  private readonly _cell = this.spr_zb.addChild(new GoodsAddRender());

  draw(piece: StruckGoods | undefined, index: number) {
    this._cell.dataSource = piece;
    this.lb_qhlv.text = piece ? `Lv.${piece.lv}` : EQUIP_SLOTS[index];
    showDot(this, piece && heroNeighbours.forge?.checkEquipRed(piece));
  }
}
