import { assign } from '../../../basics/assign';
import type { EquipmentVo, GemstoneVo } from '../../../config/items';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { showAttributes, tintCard } from '../../../core/screens/show';
import { levelText } from '../../../core/values/levelText';
import { GoodsModel } from '../../../items/GoodsModel';
import { equipBaseUI, equipGemUI } from '../../../layouts/equipmentUIUI';
import { ink, qualityInk, starSkins } from '../../../layouts/kit/look';
import { EQUIP_POSITIONS } from '../../../protocol/forging';
import type { StruckGeneral } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { attributeCaption, showCell } from '../showForge';

/** How strongly what a set still lacks is drawn. */
const LACKING = 0.7;

const model = ForgingModel.instance;

const GemLine = rowOf(equipGemUI, (row, gem: GemstoneVo) => {
  showCell(row.spr_gem, gem, { small: true });
  tintCard(row.img_bg, gem.quality);
  row.lb_name2.text = `【${gem.name}】`;
  row.lb_sx3.text = gem.des;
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
    for (const number of [1, 2, 3] as const)
      view[`lb_tips${number}`].parent!.visible = this._gems.length < number;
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
      assign(showCell(view[`spr_zb${pos}`], piece, { small: true }), lit(isWorn));
      assign(view[`lb_zb${pos}`], {
        text: piece?.name ?? '',
        color: qualityInk[isWorn ? piece.quality : 0],
        ...lit(isWorn),
      });
    }
    const tiers = [
      [view.img_tier1, view.lb_sl1, view.lb_sx4],
      [view.img_tier2, view.lb_sl2, view.lb_sx5],
      [view.img_tier3, view.lb_sl3, view.lb_sx6],
    ] as const;
    tiers.forEach(([star, ...labels], index) => {
      const tier = model.getSuitsByType(level)[index];
      const isReached = count >= tier?.count;
      star.skin = isReached ? starSkins.lit : starSkins.dark;
      labels[1].color = isReached ? ink.lightGain : ink.light;
      for (const [part, label] of labels.entries())
        assign(label, { text: tier?.getNatures()[part] ?? '', ...lit(isReached) });
    });
  }
}

const lit = (isLit?: boolean) => ({ gray: !isLit, alpha: isLit ? 1 : LACKING });
