import { clamp } from '../../basics/numbers';
import { rowOf, rows } from '../../core/screens/rows';
import type { Control } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import { beastCellUI } from '../../layouts/modules/soulUI/soulUI';
import { BEASTS } from '../../protocol/soulEquip';
import { SoulEquipModel } from './SoulEquipModel';

const IN_VIEW = 4;

const model = SoulEquipModel.install;

/** The six beasts in a row between two arrows. */
export class BeastRow {
  private readonly _list: List<number>;
  private _beast = 0;

  /** `chosen` hears a tap on another beast than the marked one, or on an arrow. */
  constructor(
    list: List,
    private readonly _arrows: { btn_zuo: Control; btn_you: Control },
    chosen: (beast: number) => void,
  ) {
    const Cell = rowOf(beastCellUI, (cell, beast: number) => {
      cell.img_xzk.visible = beast === this._beast;
      cell.img_qht.skin = model.config.getIcon(beast, !!model.getInfoByID(beast));
      cell.img_ypd.visible = !!model.wearerOf(beast);
      cell.lb_qhm.text = model.getName(beast);
    });
    this._list = rows(list, Cell, (beast) => beast !== this._beast && chosen(beast));
    this._list.array = [...BEASTS];
    _arrows.btn_zuo.listen('tap', this, () => chosen(this._beast - 1));
    _arrows.btn_you.listen('tap', this, () => chosen(this._beast + 1));
  }

  /** Marks a beast, and brings it into view with the one before it. */
  show(beast: number) {
    this._beast = beast;
    this._list.refresh();
    this._list.scrollTo(clamp(beast - 2, 0, BEASTS.length - IN_VIEW));
    this._arrows.btn_zuo.disabled = beast === BEASTS[0];
    this._arrows.btn_you.disabled = beast === BEASTS.length;
  }
}
