import type { EquipmentVo, GemstoneVo } from '../../../config/items';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { showAttributes } from '../../../core/screens/show';
import { levelText } from '../../../core/values/levelText';
import { GoodsModel } from '../../../items/GoodsModel';
import { equipBaseUI, equipGemUI } from '../../../layouts/equipmentUIUI';
import { qualityInk } from '../../../layouts/kit/look';
import { EQUIP_POSITIONS } from '../../../protocol/forging';
import type { StruckGeneral } from '../../../protocol/records';
import { ForgingModel, SMALLEST_SET } from '../ForgingModel';
import { attributeCaption } from '../showForge';

/** How strongly what a set still lacks is drawn. */
const LACKING = 0.5;

const model = ForgingModel.instance;

const GemLine = rowOf(equipGemUI, (row, { name, des }: GemstoneVo) => {
  row.lb_name2.text = `【${name}】`;
  row.lb_sx3.text = des;
});

/** A piece's levels and gems, and the set that its hero wears. */
export class EquipBaseInfoMediator extends screen(equipBaseUI) {
  private readonly _gems = rows(this.view.list_sx3, GemLine);

  override flushData(equipId: string, hero: StruckGeneral) {
    const { view } = this;
    const record = model.recordOf(equipId);
    const info = model.getEquipById(equipId);
    view.lb_qhdj.text = info ? levelText(info.strength_lv) : '';
    view.lb_sx1.text = attributeCaption(record.getNatureType());
    view.lb_sz1.text = info ? model.strengthText(record, info.strength_lv) : '';
    view.lb_jldj.text = info ? levelText(info.refine_lv) : '';
    showAttributes(view.list_sx2, info ? model.refineBonuses(record.pos, info.refine_lv) : [], {
      decimals: 1,
    });
    this._gems.array = model.gemsIn(info);
    for (const number of [1, 2, 3] as const) view[`lb_tips${number}`].visible = this._gems.length < number;
    this._drawSet(
      record,
      hero.equip.map(({ Id }) => model.recordOf(Id)),
    );
  }

  private _drawSet(own: EquipmentVo, worn: EquipmentVo[]) {
    const { view } = this;
    const { level, count } = model.getSuit(
      own.lv,
      worn.map(({ lv }) => lv),
    );
    view.lb_jd.text = `${count}/${EQUIP_POSITIONS.length}`;
    for (const pos of [1, 2, 3, 4] as const) {
      const piece = GoodsModel.install.getEquipByTypeLevel(pos, level - 1);
      const isWorn = piece && worn.includes(piece);
      Object.assign(view[`lb_zb${pos}`], {
        text: piece?.name ?? '',
        color: qualityInk[isWorn ? piece.quality : 0],
        ...lit(isWorn),
      });
    }
    const tiers = [
      [view.lb_sl1, view.lb_sx4],
      [view.lb_sl2, view.lb_sx5],
      [view.lb_sl3, view.lb_sx6],
    ];
    tiers.forEach((labels, index) => {
      const tier = model.getSuitsByType(level)[index];
      for (const [part, label] of labels.entries())
        Object.assign(label, { text: tier?.getNatures()[part] ?? '', ...lit(count >= SMALLEST_SET + index) });
    });
  }
}

const lit = (isLit?: boolean) => ({ gray: !isLit, alpha: isLit ? 1 : LACKING });
