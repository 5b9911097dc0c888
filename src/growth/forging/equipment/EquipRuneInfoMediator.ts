import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { equipRunesUI, equipRuneUI } from '../../../layouts/equipmentUIUI';
import { Rqst12812 } from '../../../protocol/forging';
import type { StruckRuneDetail } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { breaksText, byHole, runeValue, showBreakBonus } from '../runes/showRune';
import { attributeCaption } from '../showForge';

const model = ForgingModel.instance;

const HoleRow = rowOf(equipRuneUI, (row, { name, rune }: { name: string; rune?: StruckRuneDetail }) => {
  const lines = [...(rune?.attr_info ?? [])].sort((a, b) => a.pos - b.pos);
  const labels = [
    [row.lb_sx01, row.lb_sx07],
    [row.lb_sx02, row.lb_sx08],
    [row.lb_sx03, row.lb_sx09],
    [row.lb_sx04, row.lb_sx10],
  ];
  row.lb_bt1.text = `【${name}】`;
  row.lb_wxq.visible = !rune;
  labels.forEach(([caption, value], index) => {
    const line = lines[index];
    caption.text = line ? attributeCaption(line.add_module) : '';
    value.text = line ? `+${runeValue(line.add_module, line.add_num)}` : '';
  });
  row.lb_sx11.text = breaksText(rune?.break);
  showBreakBonus(row.lb_sx12, row.lb_sx13, rune?.break_add);
  for (const label of [row.lb_sx05, row.lb_sx06, row.lb_sx11, row.lb_sx12]) label.visible = !!rune;
});

/** The four rune holes of a piece, to be read. */
export class EquipRuneInfoMediator extends screen(equipRunesUI) {
  private _equipPos = 0;
  private readonly _holes = rows(this.view.list_fw, HoleRow);

  protected override subscribe() {
    this.hear(EventEnum.EQUIP_RUNE_DETAIL, ({ detail }) => this.updateRuneInfo(detail));
  }

  override flushData(equipId: string) {
    this._equipPos = model.recordOf(equipId).pos;
    this.updateRuneInfo([]);
    new Rqst12812(equipId).send();
  }

  private updateRuneInfo(runes: StruckRuneDetail[]) {
    const name = model.runeNames[this._equipPos - 1];
    this._holes.array = byHole(runes).map((rune) => ({ name, rune }));
  }
}
