import { assign } from '../../../basics/assign';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { equipRunesUI, equipRuneUI } from '../../../layouts/equipmentUIUI';
import { ink } from '../../../layouts/kit/look';
import { runeSkin } from '../../../layouts/modules/forgingUI/runes';
import { Rqst12812, type StruckRuneDetail } from '../../../protocol/forging';
import { ForgingModel } from '../ForgingModel';
import { breaksText, byHole, runeValue, showBreakBonus } from '../runes/showRune';
import { attributeCaption } from '../showForge';

/** How strongly the sign of an empty hole is drawn. */
const VACANT = 0.3;

const model = ForgingModel.instance;

const HoleRow = rowOf(equipRuneUI, (row, { kind, rune }: { kind: number; rune?: StruckRuneDetail }) => {
  const lines = [...(rune?.attr_info ?? [])].sort((a, b) => a.pos - b.pos);
  const labels = [
    [row.lb_sx01, row.lb_sx07],
    [row.lb_sx02, row.lb_sx08],
    [row.lb_sx03, row.lb_sx09],
    [row.lb_sx04, row.lb_sx10],
  ];
  assign(row.img_fw, { skin: runeSkin(kind), gray: !rune, alpha: rune ? 1 : VACANT });
  row.lb_bt1.text = `【${model.runeNames[kind - 1]}】`;
  row.lb_bt1.color = rune ? ink.heading : ink.faint;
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
    this._holes.array = byHole(runes).map((rune) => ({ kind: this._equipPos, rune }));
  }
}
