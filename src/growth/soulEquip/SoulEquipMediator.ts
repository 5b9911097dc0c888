/*
 * Draws the level of the selected beast, the two bonuses of that level and the refined lines. The
 * level comes from the model and looks up the bonuses, while the lines come from the server's
 * details; details of another beast are dropped.
 */
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { StringUtils } from '../../core/values/StringUtils';
import { previewUIUI, soulLineCellUI } from '../../layouts/modules/soulUI/soulUI';
import { type Rspd12700, SOUL_LINES } from '../../protocol/soulEquip';
import { refinedLine } from './refinedLine';
import { SoulEquipModel } from './SoulEquipModel';

const EMPTY_ICON = 'soulUI/img_quality0.png';

const model = SoulEquipModel.install;

const LineCell = rowOf(soulLineCellUI, (cell, { record, colour, value }: ReturnType<typeof refinedLine>) => {
  cell.img_icon.skin = record.icon || EMPTY_ICON;
  cell.lb_sx.text = record.name;
  // A record without an id has no description to fill the value into.
  cell.lb_detail.text = record.id ? StringUtils.replace(record.des, value) : '';
  cell.lb_sx.color = cell.lb_detail.color = colour;
});

/** All that a beast gives to its wearer. */
export class SoulEquipMediator extends screen(previewUIUI) {
  private readonly _lines = rows(this.view.list_sx, LineCell);

  override flushData({ type, nature }: Rspd12700) {
    if (type !== model.selectID) return;
    const lv = model.getInfoByID(type)?.lv ?? 0;
    const { att = 0, life = 0 } = model.levelVos.get(lv) ?? {};
    this.view.lb_qhdj.text = lv;
    this.view.lb_sz1.text = att;
    this.view.lb_sz2.text = life;
    // The rows follow SOUL_LINES, whatever the order of the reply; a position that the reply lacks
    // reaches refinedLine as undefined and still gets its row.
    this._lines.array = SOUL_LINES.map((pos) => refinedLine(nature.find((line) => line.pos === pos)));
    this.show();
  }
}
